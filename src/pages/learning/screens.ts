import { screen, type FormParams } from '../../common/routes';

/** The area's screens by their route names, each with the params that it is opened with. */
export const learningScreens = {
  ExamConfig: screen(() => require('./ExamConfig')),
  ExamConfigAdd: screen<FormParams<'examId'>>(() => require('./ExamConfigAdd')),
  ExamApply: screen<{ tenantId?: number }>(() => require('./ExamApply')),
  ExamApplyAdd: screen<FormParams<'applyId'>>(() => require('./ExamApplyAdd')),
  ExamApplyAudit: screen(() => require('./ExamApplyAudit')),

  PointConfig: screen(() => require('./PointConfig')),
  PointConfigAdd: screen<FormParams<'pointConfigId'>>(() => require('./PointConfigAdd')),
  PointRecord: screen(() => require('./PointRecord')),
  PointReward: screen(() => require('./PointReward')),
  PointRewardAdd: screen<FormParams<'rewardId'>>(() => require('./PointRewardAdd')),
  PointExchange: screen(() => require('./PointExchange')),
  PointExchangeAdd: screen<FormParams<'exchangeConfigId'>>(() => require('./PointExchangeAdd')),
  ZQPointMall: screen(() => require('./ZQPointMall')),

  FormCollection: screen(() => require('./FormCollection')),
  ZQContactUs: screen(() => require('./ZQContactUs')),
};

declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof learningScreens> {}
}
