/*
 * Draws the root of the app: the login and the main stack in one outer navigator, with the overlay
 * host beside the container rather than inside a screen. The container fills `navigationRef`,
 * which the browser's back button uses to navigate from outside the screens.
 */
import type { ComponentProps } from 'react';
import { StatusBar, View } from 'react-native';
import { NavigationContainer } from '@react-navigation/native';
import { constants, OverlayHost } from '../common';
import { navigationRef } from '../common/navigation';
import { useBrowser } from './browser';
import { noHeader, RouteStack, Stack } from './RouteStack';
import { loginRoutes } from './screens';

/**
 * Required only once `MainStack` is to be drawn, so the login doesn't wait for the tabs to load.
 */
const getMainStack = () => (require('./MainStack') as typeof import('./MainStack')).MainStack;

/** The login stays below the tabs for the end of the session; going back from there leaves the app. */
const withoutWayBack: ComponentProps<typeof Stack.Navigator>['UNSTABLE_router'] = ({ getStateForAction }) => ({
  // Null means unhandled to React Navigation, so `canGoBack` is false here unless a nested
  // navigator can go back.
  getStateForAction: (state, action, options) =>
    action.type === 'GO_BACK' ? null : getStateForAction(state, action, options),
});

export function AppNavigator() {
  useBrowser();
  // The browser's style rule for hidden tabs matches the id `app`.
  return (
    <>
      <StatusBar barStyle="light-content" />
      <View id="app" style={{ flex: 1 }}>
        <NavigationContainer ref={navigationRef} documentTitle={{ formatter: () => constants.appName }}>
          <Stack.Navigator screenOptions={noHeader} UNSTABLE_router={withoutWayBack}>
            <Stack.Screen name="LoginStack">
              {({ route }) => <RouteStack route={route} names={loginRoutes} />}
            </Stack.Screen>
            <Stack.Screen name="MainStack" getComponent={getMainStack} options={{ gestureEnabled: false }} />
          </Stack.Navigator>
        </NavigationContainer>
      </View>
      <OverlayHost />
    </>
  );
}
