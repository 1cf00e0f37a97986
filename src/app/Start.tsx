import { useEffect, useState } from 'react';
import * as SplashScreen from 'expo-splash-screen';
import { Platform } from 'react-native';
import { initialWindowMetrics, SafeAreaListener } from 'react-native-safe-area-context';
import { safeArea } from '../common/device/safeArea';

// Loaded when drawn: all styles count on `safeArea` as soon as they load.
function drawApp() {
  const { AppNavigator } = require('./AppNavigator') as typeof import('./AppNavigator');
  return <AppNavigator />;
}

const isToldAtOnce = Platform.OS === 'web' || !!initialWindowMetrics;

// The splash screen goes with the first native view, which would be the listener below.
if (!isToldAtOnce) void SplashScreen.preventAutoHideAsync();

/** The app, once the phone has told what its bars take: Android may do so late. */
export function Start() {
  const [isTold, setTold] = useState(isToldAtOnce);
  useEffect(() => {
    if (isTold && !isToldAtOnce) SplashScreen.hide();
  }, [isTold]);
  if (isTold) return drawApp();
  return (
    <SafeAreaListener
      onChange={({ insets: { top, bottom } }) => {
        Object.assign(safeArea, { top, bottom });
        setTold(true);
      }}
    />
  );
}
