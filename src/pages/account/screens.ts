/*
 * Maps route names to screens and to the types of their params. Each `require` sits in a function,
 * so a screen's module is loaded when that function is first called and not together with this
 * map.
 */
import { screen, type FormParams } from '../../common/routes';

/** The area's screens by their route names, each with the params that it is opened with. */
export const accountScreens = {
  LoginView: screen(() => require('./LoginView')),
  Privacy: screen(() => require('./Privacy')),
  UserAgreement: screen(() => require('./UserAgreement')),
  Register: screen(() => require('./Register')),
  ModifyPwd: screen<{ userId: number; userNbr: string; tenantId: number }>(() => require('./ModifyPwd')),
  Home: screen(() => require('./Home')),
  SettingHome: screen(() => require('./SettingHome')),
  Profile: screen(() => require('./Profile')),
  ResetPwd: screen(() => require('./ResetPwd')),
  BelongsProductionLineSetting: screen(() => require('./BelongsProductionLineSetting')),
  SuggestionFeedbackList: screen(() => require('./SuggestionFeedbackList')),
  SuggestionFeedbackAdd: screen<FormParams<'feedbackId'>>(() => require('./SuggestionFeedbackAdd')),
  HelpCenterList: screen(() => require('./HelpCenterList')),
};

/**
 * Merges the params of these screens into the shared `Routes`, so a new entry above is typed
 * without a change here. `ParamsOf` needs no import, as it is looked up in the module being
 * extended.
 */
declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof accountScreens> {}
}
