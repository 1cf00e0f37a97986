import { requireOptionalNativeModule } from 'expo';
import { constants } from '../constants';

interface Wechat {
  registerApp(app: { appid: string; universalLink: string }): Promise<boolean> | undefined;
}

/** The sharing module; only builds that were made with it have one. */
function loadWechat(): Wechat | undefined {
  if (!requireOptionalNativeModule('ExpoNativeWechat')) return undefined;
  try {
    return require('expo-native-wechat');
  } catch {
    return undefined;
  }
}

/** A failed registration only costs the sharing: the app starts all the same. */
export function registerWechat() {
  const app = { appid: constants.wechatShareAppId, universalLink: constants.wechatUniversalLink };
  loadWechat()
    ?.registerApp(app)
    ?.catch(() => {});
}
