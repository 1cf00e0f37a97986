/*
 * Maps the area's route names to screens and gives the type checker the params of each route. An
 * entry hands screen a function that requires the module, so when that code is loaded is up to the
 * caller of the function. The type argument of an entry states its params, and ParamsOf carries
 * them from typeof learningScreens into the shared Routes interface, so a new entry needs no
 * second declaration. The paths have to stay literal strings, because React Native's bundler
 * resolves require calls at build time.
 */
import { screen, type FormParams } from '../../common/routes';
import type { CourseDTO, CourseVideoDTO } from './records';

/** The area's screens by their route names, each with the params that it is opened with. */
export const learningScreens = {
  CourseMgrList: screen(() => require('./CourseMgrList')),
  CourseMgrAdd: screen<FormParams<'courseId'> & { scene: CourseDTO['scene']; selCourseLevelCode?: string }>(() =>
    require('./CourseMgrAdd'),
  ),
  MyDocumentMgrList: screen(() => require('./MyDocumentMgrList')),
  DocumentLibraryMgrList: screen(() => require('./DocumentLibraryMgrList')),
  VideoLibraryMgrList: screen(() => require('./VideoLibraryMgrList')),
  VideoLibraryView: screen<Omit<CourseVideoDTO, 'gmtCreated'> & { refresh: () => void }>(() =>
    require('./VideoLibraryView'),
  ),
  ScoreMgrCourseList: screen(() => require('./ScoreMgrCourseList')),
  ScoreMgrList: screen<{ courseId: number; courseName: string }>(() => require('./ScoreMgrList')),
  ScoreMgrAdd: screen<{
    courseId: number;
    courseName?: string;
    /**
     * The key is required although its value may be null, so an opener must say outright that it
     * passes no department.
     */
    selDepartmentId: number | null;
    refresh: () => void;
  }>(() => require('./ScoreMgrAdd')),
  QueryMyScore: screen(() => require('./QueryMyScore')),
  CourseScheduling: screen(() => require('./CourseScheduling')),
  CourseSchedulingAdd: screen<FormParams<'schedulingId'>>(() => require('./CourseSchedulingAdd')),
  CourseSchedulingTable: screen(() => require('./CourseSchedulingTable')),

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

/**
 * Merges with the interface that common/routes declares. Inside this block the names of that
 * module are in scope, which is why ParamsOf needs no import.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof learningScreens> {}
}
