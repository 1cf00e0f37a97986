import type { ComponentType, ReactElement } from 'react';
import type { NavigationProp, ParamListBase } from '@react-navigation/native';

import type { RouteName } from '../common';
import { openRoute, useBuiltTab } from '../common/navigation';
import { createStack } from './createStack';
import { ScreenGuard } from './ScreenGuard';
import { screens } from './screens';

export const Stack = createStack();

/** Every screen draws its own header. */
export const noHeader = { headerShown: false };

interface GuardProps {
  children: ReactElement;
  navigation: NavigationProp<ParamListBase>;
}

/** A screen that failed leads back; where that would leave the app, to the login. */
const guard = ({ children, navigation }: GuardProps) => {
  const leave = () => (navigation.canGoBack() ? navigation.goBack() : openRoute(navigation, 'LoginView'));
  return <ScreenGuard onLeave={leave}>{children}</ScreenGuard>;
};

const getScreen = (name: RouteName) => () => {
  const exported = screens[name]() as Record<string, ComponentType>;
  return exported[name];
};

interface Props {
  route: { key: string };
  /** The screens that the stack holds; it opens on the first. */
  names: RouteName[];
}

/** The stack behind the login and behind every tab. */
export function RouteStack({ route, names }: Props) {
  useBuiltTab(route.key);
  return (
    <Stack.Navigator screenOptions={noHeader} screenLayout={guard}>
      {names.map((name) => (
        <Stack.Screen key={name} name={name} getComponent={getScreen(name)} />
      ))}
    </Stack.Navigator>
  );
}
