import { Platform, processColor } from 'react-native';
import app from '../../app.json';
import settings from '../../settings.json';
import { ownAddress } from './device/ownAddress';
import type { LoginUser, RoleDTO, TenantExtAttr } from './records';

/** An address of the settings; one that begins with "/" lies on the service. */
const address = (setting: string) => (setting.startsWith('/') ? constants.service_addr + setting : setting);

/** The hours of `editDeleteTimeLimit` for tenants that set none. */
export const usualEditHours = 168;

/** The configuration and the session of the user who logged in last. */
export const constants = {
  service_addr: settings.serviceAddr || ownAddress,
  get image_addr() {
    return address(settings.imageAddr);
  },
  get privacyUrl() {
    return address(settings.privacyUrl);
  },
  get userAgreementUrl() {
    return address(settings.userAgreementUrl);
  },
  get defaultLogoUrl() {
    return address(settings.defaultLogoUrl);
  },
  get workbenchIconBaseUrl() {
    return address(settings.workbenchIconBaseUrl);
  },
  get sharePageAddr() {
    return settings.sharePageAddr || constants.service_addr;
  },
  get shareImageUrl() {
    return address(settings.shareImageUrl);
  },
  get contactPageAddr() {
    return settings.contactPageAddr || constants.service_addr;
  },
  wechatShareAppId: settings.wechatShareAppId,
  wechatUniversalLink: settings.wechatUniversalLink,
  defaultTenantAdminPwd: settings.defaultTenantAdminPwd,
  appName: '岚序助手',
  currentVersion: app.expo.version,

  /** Only a login may replace this object: a reply is dropped when the object isn't the one of its request. */
  loginUser: undefined as LoginUser | undefined,
  roleInfo: undefined as RoleDTO | undefined,
  currentTime: undefined as string | undefined,
  /** Hours after its creation in which a record may be edited or deleted. */
  editDeleteTimeLimit: usualEditHours,
  tenantExtAttrJSON: undefined as TenantExtAttr | undefined,
};

/** Whether the settings give an option to the login user's tenant. */
export const hasTenantOption = (option: keyof typeof settings.tenantOptions) =>
  settings.tenantOptions[option].map(String).includes(String(constants.loginUser?.tenantId));

/** A colour as it was typed for a tenant, perhaps without "#"; one that is no colour counts as missing. */
export function tenantColour(typed: string | null | undefined, otherwise: string) {
  const colour = typed?.replace(/^[\da-f]{6}$/i, '#$&') ?? '';
  return processColor(colour) === undefined ? otherwise : colour;
}

/** The phone's operating system, as the platform names it. */
export const platformos = Platform.OS;
