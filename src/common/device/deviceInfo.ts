import { Dimensions, Platform } from 'react-native';

const { width, height } = Dimensions.get('window');

/** The window as it was when the app started; on Android less the status bar. */
export const deviceInfo = {
  deviceWidth: width,
  deviceHeight: Platform.OS === 'android' ? height - 24 : height,
  deviceOS: Platform.OS,
  mode: 'release',
};
