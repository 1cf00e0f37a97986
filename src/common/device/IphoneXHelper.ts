import { Dimensions, Platform } from 'react-native';
import { safeArea } from './safeArea';

const xHeights = [812, 844, 896, 926];

/** A phone of the iPhone X family: its heights below already leave room for notch and home bar. */
export const isIphoneX = () =>
  Platform.OS === 'ios' && !Platform.isPad && !Platform.isTV && xHeights.includes(Dimensions.get('window').height);

/** What status bar, notch and home bar take on every other phone. */
export const edges = isIphoneX() ? { top: 0, bottom: 0 } : safeArea;

const H = Dimensions.get('window').height - edges.top - edges.bottom;

/** The first value on the iPhone X family, the second on other iOS devices, else the third, if absent the second. */
export function ifIphoneXTabBarOptionHeight<T>(iphoneX: T, ios: T, android: T = ios) {
  if (isIphoneX()) return iphoneX;
  return Platform.OS === 'ios' ? ios : android;
}

export const ifIphoneXHeaderHeight = () => (isIphoneX() ? 75 : 50);

/** The content's height between header and tab bar, less that of a block above it. */
export function ifIphoneXContentViewDynamicHeight(x: number) {
  const bars = isIphoneX() ? 160 : Platform.OS === 'android' ? 116 : 110;
  return H - (bars + x);
}

export const ifIphoneXContentViewHeight = () => ifIphoneXContentViewDynamicHeight(0);
