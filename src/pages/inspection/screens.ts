/*
 * Ties the route names of the inspection area to their screens, and adds the params of those
 * routes to the app's `Routes` type. Internal and external routes share six screens, which learn
 * their type from the route name.
 */
import { screen, type FormParams } from '../../common/routes';

/**
 * The `require` sits in a function, so the module isn't loaded until `screen` has that function
 * called.
 */
const settingList = screen(() => require('./VerifySettingList'));
const settingForm = screen<FormParams<'templateId'>>(() => require('./VerifySettingAdd'));
const standardList = screen(() => require('./VerifyStandardList'));
const standardForm = screen<FormParams<'standardId'>>(() => require('./VerifyStandardAdd'));
const resultList = screen(() => require('./VerifyResultList'));
const resultForm = screen<FormParams<'resultId'>>(() => require('./VerifyResultAdd'));

/** The area's screens by their route names, each with the params that it is opened with. */
export const inspectionScreens = {
  VerifyInternalSettingList: settingList,
  VerifyInternalSettingAdd: settingForm,
  VerifyInternalStandardList: standardList,
  VerifyInternalStandardAdd: standardForm,
  VerifyInternalResultList: resultList,
  VerifyInternalResultAdd: resultForm,
  VerifyExternalSettingList: settingList,
  VerifyExternalSettingAdd: settingForm,
  VerifyExternalStandardList: standardList,
  VerifyExternalStandardAdd: standardForm,
  VerifyExternalResultList: resultList,
  VerifyExternalResultAdd: resultForm,

  ProductSummart: screen(() => require('./ProductSummart')),
  ProductionQtyQuery: screen(() => require('./ProductionQtyQuery')),
};

/**
 * Merges these routes into the shared interface, which is what lets the forms write
 * `Routes['VerifyInternalResultAdd']`. A new entry above is typed without a change here.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof inspectionScreens> {}
}
