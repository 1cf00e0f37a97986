/** What a form takes: the record's id when it edits, and what to call after a save. */
export type FormParams<IdKey extends string> = { [K in IdKey]?: number } & { refresh?: () => void };

/** Every screen's route name, as the server's menus spell it, with the params that the screen reads. */
export interface Routes {
  // account
  LoginView: undefined;
  Privacy: undefined;
  UserAgreement: undefined;
  Register: undefined;
  ModifyPwd: { userId: number; userNbr: string; tenantId: number; refresh?: () => void };
  Home: undefined;
  SettingHome: undefined;
  Profile: undefined;
  ResetPwd: undefined;
  SuggestionFeedbackAdd: { refresh?: () => void };
  HelpCenterList: undefined;

  // daily
  MessageRemind: { refresh?: () => void };

  // organisation
  OrgMgrList: undefined;
  OrgMgrAdd: FormParams<'orgId'>;
  PortalStaffMgrList: undefined;
  PortalStaffMgrAdd: FormParams<'staffId'>;
}

export type RouteName = keyof Routes;
