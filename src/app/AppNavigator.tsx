import { useState, type ComponentType, type ReactElement } from 'react';
import { Image, StatusBar, View } from 'react-native';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { NavigationContainer, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { constants, edges, ifIphoneXTabBarOptionHeight, OverlayHost, type RouteName } from '../common';
import { navigationRef, useBuiltTab } from '../common/navigation';
import { ScreenGuard } from './ScreenGuard';
import { screens } from './screens';
import { loginRoutes, tabCodes, tabs } from './tabs';

const Stack = createNativeStackNavigator<ParamListBase>();
const Tab = createBottomTabNavigator<ParamListBase>();
const noHeader = { headerShown: false };

const getScreen = (name: string) => () => (screens[name as RouteName]!() as Record<string, ComponentType>)[name];

const guard = ({ children, navigation }: { children: ReactElement; navigation: NavigationProp<ParamListBase> }) => (
  <ScreenGuard onLeave={() => navigation.goBack()}>{children}</ScreenGuard>
);

interface RouteStackProps {
  route: { key: string; name: string };
}

/** The stack behind the login and behind every tab; its own route's name tells which screens it holds. */
function RouteStack({ route }: RouteStackProps) {
  useBuiltTab(route.key);
  const names = route.name === 'LoginStack' ? loginRoutes : tabs[route.name].routes;
  return (
    <Stack.Navigator screenOptions={noHeader} screenLayout={guard}>
      {names
        .filter((name) => name in screens)
        .map((name) => (
          <Stack.Screen key={name} name={name} getComponent={getScreen(name)} />
        ))}
    </Stack.Navigator>
  );
}

const tabBar = {
  tabBarActiveTintColor: '#ffffff',
  tabBarInactiveTintColor: '#b6b6b6',
  tabBarLabelStyle: { fontSize: 15, margin: 1, marginBottom: 2 },
};

const tabIcon = (code: string) =>
  function TabIcon({ focused, size }: { focused: boolean; size: number }) {
    const icon = <Image source={focused ? tabs[code].lighted : tabs[code].icon} style={{ width: size, height: size }} />;
    return code === 'HomeStackScreen' ? <View style={{ width: 24, height: 24, margin: 5 }}>{icon}</View> : icon;
  };

/** The tab bar of the role that logged in; it stays as it is until the next login. */
function MainStack() {
  const [codes] = useState(() => tabCodes(constants.roleInfo?.menuDTOList));
  const tabBarStyle = {
    height: ifIphoneXTabBarOptionHeight(85, 62, 65) + edges.bottom,
    borderTopWidth: 1,
    borderTopColor: '#ebebeb',
    backgroundColor: constants.loginUser?.mobileStyleBottomNavigateBackgroundColor || '#353B45',
  };
  return (
    <Tab.Navigator
      initialRouteName={codes.includes('HomeStackScreen') ? 'HomeStackScreen' : codes[0]}
      screenOptions={{ ...noHeader, ...tabBar, tabBarStyle }}
    >
      {codes.map((code) => (
        <Tab.Screen key={code} name={code} component={RouteStack} options={{ title: tabs[code].title, tabBarIcon: tabIcon(code) }} />
      ))}
    </Tab.Navigator>
  );
}

export const AppNavigator = () => (
  <>
    <StatusBar barStyle="light-content" />
    <NavigationContainer ref={navigationRef} documentTitle={{ formatter: () => constants.appName }}>
      <Stack.Navigator screenOptions={noHeader}>
        <Stack.Screen name="LoginStack" component={RouteStack} />
        <Stack.Screen name="MainStack" component={MainStack} options={{ gestureEnabled: false }} />
      </Stack.Navigator>
    </NavigationContainer>
    <OverlayHost />
  </>
);
