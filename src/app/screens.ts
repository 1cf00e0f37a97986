import type { RouteName } from '../common';

/** The file behind each route name, which exports the screen under that name; loaded when it is first opened. */
export const screens: Partial<Record<RouteName, () => object>> = {
  // account
  LoginView: () => require('../pages/account/LoginView'),
  Privacy: () => require('../pages/account/Privacy'),
  UserAgreement: () => require('../pages/account/UserAgreement'),
  Home: () => require('../pages/account/Home'),
  SettingHome: () => require('../pages/account/SettingHome'),
  Profile: () => require('../pages/account/Profile'),

  // organisation
  OrgMgrList: () => require('../pages/organisation/OrgMgrList'),
  OrgMgrAdd: () => require('../pages/organisation/OrgMgrAdd'),
  PortalStaffMgrList: () => require('../pages/organisation/PortalStaffMgrList'),
  PortalStaffMgrAdd: () => require('../pages/organisation/PortalStaffMgrAdd'),
};

/** The stack before a login. */
export const loginRoutes = ['LoginView', 'Privacy', 'UserAgreement', 'Register', 'ModifyPwd'];
