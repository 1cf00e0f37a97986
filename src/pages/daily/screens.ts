import { screen, type FormParams } from '../../common/routes';

/** Whose comments are on show or written: a record's, or the answers to a comment. */
type OfDaily = FormParams<'messageFkId' | 'parentMessageId'>;
type OfHarvest = FormParams<'harvestId' | 'parentDiscussId'>;

/** The area's screens by their route names, each with the params that it is opened with. */
export const dailyScreens = {
  DailyList: screen(() => require('./DailyList')),
  DailyAdd: screen<FormParams<'dailyId'>>(() => require('./DailyAdd')),
  DailyMessageList: screen<OfDaily>(() => require('./DailyMessageList')),
  DailyMessageAdd: screen<OfDaily>(() => require('./DailyMessageAdd')),
  MyBacklogDailyList: screen(() => require('./MyBacklogDailyList')),
  MyDoneDailyList: screen(() => require('./MyDoneDailyList')),
  MyBacklogDailyAdd: screen<FormParams<'dailyId'> & { operate?: string }>(() => require('./MyBacklogDailyAdd')),
  QueryDaily: screen(() => require('./QueryDaily')),

  HarvestMgrList: screen(() => require('./HarvestMgrList')),
  HarvestMgrAdd: screen<FormParams<'harvestId'>>(() => require('./HarvestMgrAdd')),
  HarvestDiscussList: screen<OfHarvest>(() => require('./HarvestDiscussList')),
  HarvestDiscussAdd: screen<OfHarvest>(() => require('./HarvestDiscussAdd')),
  HarvestCircleList: screen(() => require('./HarvestCircleList')),
  GoodHarvestList: screen(() => require('./GoodHarvestList')),
  HarvestGoodMgrList: screen(() => require('./HarvestGoodMgrList')),
  QueryHarvest: screen(() => require('./QueryHarvest')),

  MessageRemind: screen<{ refresh?: () => void }>(() => require('./MessageRemind')),
};

declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof dailyScreens> {}
}
