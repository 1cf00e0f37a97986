import { StatusBar, View } from 'react-native';
import { NavigationContainer } from '@react-navigation/native';
import { constants, OverlayHost } from '../common';
import { navigationRef } from '../common/navigation';
import { useBrowser } from './browser';
import { noHeader, RouteStack, Stack } from './RouteStack';
import { loginRoutes } from './screens';

const getMainStack = () => (require('./MainStack') as typeof import('./MainStack')).MainStack;

export function AppNavigator() {
  useBrowser();
  return (
    <>
      <StatusBar barStyle="light-content" />
      <View id="app" style={{ flex: 1 }}>
        <NavigationContainer ref={navigationRef} documentTitle={{ formatter: () => constants.appName }}>
          <Stack.Navigator screenOptions={noHeader}>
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
