/*
 * Registers the production screens under their route names and gives each the type of its params.
 * Every module is required inside a function, so it is loaded when that function is called and not
 * with this table. The paths have to stay literal strings, as Metro resolves them while bundling.
 * A new screen needs an entry here before its name is known as a route.
 */
import { screen, type FormParams } from '../../common/routes';

/** The workshop of the record to edit. */
interface OfWorkshop {
  /**
   * Null is allowed because some records, such as those of the drying tunnels, may have no
   * workshop.
   */
  productionLineId?: number | null;
}

/** The area's screens by their route names, each with the params that it is opened with. */
export const productionScreens = {
  SemiFinishedList: screen(() => require('./SemiFinishedList')),
  SemiFinishedAdd: screen<
    FormParams<'checkId'> & OfWorkshop & { shiftName?: string | null; shiftId?: number | string | null }
  >(() => require('./SemiFinishedAdd')),
  EncastageList: screen(() => require('./EncastageList')),
  EncastageAdd: screen<{ refresh?: () => void }>(() => require('./EncastageAdd')),
  SinteringList: screen(() => require('./SinteringList')),
  SinteringAdd: screen<{ refresh?: () => void }>(() => require('./SinteringAdd')),
  WarmRecordList: screen(() => require('./WarmRecordList')),
  AddWarmRecord: screen<{ refresh?: () => void }>(() => require('./AddWarmRecord')),
  FireRecord: screen(() => require('./FireRecord')),
  UnLoadedKilnList: screen(() => require('./UnLoadedKilnList')),
  UnLoadedKilnAdd: screen<{ refresh?: () => void }>(() => require('./UnLoadedKilnAdd')),
  DryKoleMgrList: screen(() => require('./DryKoleMgrList')),
  DryKoleMgrAdd: screen<FormParams<'dryHoleId'>>(() => require('./DryKoleMgrAdd')),
  DryKoleInMgrList: screen(() => require('./DryKoleInMgrList')),
  DryKoleInMgrAdd: screen<FormParams<'recordId'> & OfWorkshop>(() => require('./DryKoleInMgrAdd')),
  DryKoleOutMgrList: screen(() => require('./DryKoleOutMgrList')),
  DryKoleOutMgrAdd: screen<FormParams<'recordId'> & OfWorkshop>(() => require('./DryKoleOutMgrAdd')),
  DryKoleWasteCauseMgrList: screen(() => require('./DryKoleWasteCauseMgrList')),
  DryKoleWasteCauseMgrAdd: screen<FormParams<'causeId'>>(() => require('./DryKoleWasteCauseMgrAdd')),
  ProductCheckMgrList: screen(() => require('./ProductCheckMgrList')),
  ProductCheckMgrAdd: screen<FormParams<'checkId'> & OfWorkshop>(() => require('./ProductCheckMgrAdd')),
};

/**
 * Merges the params of this table into the shared Routes type, so that a form can write
 * Routes['UnLoadedKilnAdd'] and get what is declared above. Renaming a key therefore breaks the
 * typing of the screens that name it in listRoute or formRoute, and the compiler points to them.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof productionScreens> {}
}
