import { requireOptionalNativeModule } from 'expo';
import { constants } from '../constants';

/** A page to hand on; the scene is 1 for everyone who follows the user, 0 for a friend. */
interface SharedPage {
  title: string;
  description: string;
  webpageUrl: string;
  thumbImageUrl: string;
  scene: 0 | 1;
}

interface Wechat {
  shareWebpage(page: Omit<SharedPage, 'thumbImageUrl'> & { coverUrl: string }): Promise<unknown>;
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

/** Hands a page to WeChat and answers as it does; without it the user hears why nothing happens. */
export async function shareWebpage({ thumbImageUrl: coverUrl, ...page }: SharedPage) {
  const wechat = loadWechat();
  if (!wechat) throw new Error('当前环境不支持分享到微信');
  return wechat.shareWebpage({ ...page, coverUrl });
}
