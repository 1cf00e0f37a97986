import { useState } from 'react';
import { Platform } from 'react-native';
import { initialWindowMetrics, SafeAreaListener } from 'react-native-safe-area-context';
import { safeArea } from '../common/device/safeArea';
import { AppNavigator } from './AppNavigator';

/**
 * The app, once the phone has told what its bars take: Android may do so late. All styles count on it as soon as they
 * load, which they do with the navigator: `metro.config.js` has every module wait until it is used.
 */
export function Start() {
  const [isTold, setTold] = useState(Platform.OS === 'web' || !!initialWindowMetrics);
  if (isTold) return <AppNavigator />;
  return (
    <SafeAreaListener
      onChange={({ insets: { top, bottom } }) => {
        Object.assign(safeArea, { top, bottom });
        setTold(true);
      }}
    />
  );
}
