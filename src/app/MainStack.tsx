/*
 * Builds the bottom tabs for the role that logged in. `tabCodes` turns the role's menu into codes,
 * and each code picks its title, icons and routes from `tabs`; behind each tab lies a `RouteStack`
 * of its own. The library's own tab bar is kept, but wrapped in a horizontal scroll view.
 */
import { useState } from 'react';
import { Image, ScrollView, useWindowDimensions, View } from 'react-native';
import {
  BottomTabBar,
  createBottomTabNavigator,
  type BottomTabBarProps,
  type BottomTabNavigationOptions,
} from '@react-navigation/bottom-tabs';
import { PlatformPressable } from '@react-navigation/elements';
import type { ParamListBase } from '@react-navigation/native';
import { constants, edges, ifIphoneXTabBarOptionHeight, tenantColour } from '../common';
import { noHeader, RouteStack } from './RouteStack';
import { tabCodes, tabs } from './tabs';

const Tab = createBottomTabNavigator<ParamListBase>();

const looks: BottomTabNavigationOptions = {
  tabBarActiveTintColor: '#ffffff',
  tabBarInactiveTintColor: '#b6b6b6',
  // The bar keeps its height, and its tabs their width.
  tabBarAllowFontScaling: false,
  // The padding comes last in the style array because later entries win over what the bar passes
  // in.
  tabBarButton: ({ style, ...props }) => (
    <PlatformPressable {...props} style={[style, { paddingHorizontal: 0 }]} pressColor="#823453" pressOpacity={0.8} />
  ),
};

/** Five characters fit the narrowest tab too. */
const labelStyle = (title: string) => ({ fontSize: title.length > 4 ? 14 : 15, margin: 1, marginBottom: 2 });

const tabIcon = (code: string) =>
  function TabIcon({ focused, size }: { focused: boolean; size: number }) {
    const icon = (
      <Image source={focused ? tabs[code].lighted : tabs[code].icon} style={{ width: size, height: size }} />
    );
    // Only the home icon gets a fixed box: 24 wide plus a margin of 5 on each side, so it takes 34
    // whatever `size` is.
    return code === 'HomeStackScreen' ? <View style={{ width: 24, height: 24, margin: 5 }}>{icon}</View> : icon;
  };

const LEAST_WIDTH = 72;

/** Scrolls sideways when a role has more tabs than the window is wide. */
function ScrollingTabBar(props: BottomTabBarProps) {
  // Six tabs need 6 × 72 = 432, so a window 375 wide scrolls; five need 360 and are stretched to
  // the full 375.
  const width = Math.max(useWindowDimensions().width, props.state.routes.length * LEAST_WIDTH);
  return (
    <ScrollView
      horizontal
      alwaysBounceHorizontal={false}
      showsHorizontalScrollIndicator={false}
      style={{ flexGrow: 0 }}
    >
      <View style={{ width }}>
        <BottomTabBar {...props} />
      </View>
    </ScrollView>
  );
}

/** The tab bar of the role that logged in; it stays as it is until the next login. */
export function MainStack() {
  // The initialiser runs on the first render only, so a later change of `roleInfo` doesn't swap
  // the tabs of an open navigator.
  const [codes] = useState(() => tabCodes(constants.roleInfo?.menuDTOList));
  const tabBarStyle = {
    height: ifIphoneXTabBarOptionHeight(85, 62, 65) + edges.bottom,
    borderTopWidth: 1,
    borderTopColor: '#ebebeb',
    backgroundColor: tenantColour(constants.loginUser?.mobileStyleBottomNavigateBackgroundColor, '#353B45'),
  };
  // Going back from another tab leads to the initial one: home where the role has it, otherwise
  // its first tab.
  return (
    <Tab.Navigator
      initialRouteName={codes.includes('HomeStackScreen') ? 'HomeStackScreen' : codes[0]}
      backBehavior="initialRoute"
      screenOptions={{ ...noHeader, ...looks, tabBarStyle }}
      tabBar={(props) => <ScrollingTabBar {...props} />}
    >
      {codes.map((code) => (
        <Tab.Screen
          key={code}
          name={code}
          options={{
            title: tabs[code].title,
            tabBarLabelStyle: labelStyle(tabs[code].title),
            tabBarIcon: tabIcon(code),
          }}
        >
          {({ route }) => <RouteStack route={route} names={tabs[code].routes} />}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}
