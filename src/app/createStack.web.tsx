import { useContext, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import {
  createNavigatorFactory,
  NavigationContext,
  StackActions,
  StackRouter,
  useNavigationBuilder,
  type DefaultNavigatorOptions,
  type EventMapBase,
  type NavigationProp,
  type ParamListBase,
  type StackNavigationState,
  type StackRouterOptions,
} from '@react-navigation/native';

type Props = DefaultNavigatorOptions<
  ParamListBase,
  string | undefined,
  StackNavigationState<ParamListBase>,
  object,
  EventMapBase,
  NavigationProp<ParamListBase>
> &
  StackRouterOptions;

/** A stack without header and transitions: it costs the browser half the start-up time of the phones' one. */
function StackNavigator(props: Props) {
  const { state, descriptors, navigation, NavigationContent } = useNavigationBuilder(StackRouter, props);
  const tab = useContext(NavigationContext) as BottomTabNavigationProp<ParamListBase> | undefined;
  const returnToFirst = () => {
    if (tab?.isFocused()) navigation.dispatch({ ...StackActions.popToTop(), target: state.key });
  };
  useEffect(() => tab?.addListener('tabPress', returnToFirst));
  return (
    <NavigationContent>
      {state.routes.map(({ key }, index) => (
        <View key={key} style={[StyleSheet.absoluteFill, index < state.index && styles.covered]}>
          {descriptors[key].render()}
        </View>
      ))}
    </NavigationContent>
  );
}

export const createStack = createNavigatorFactory(StackNavigator);

// Out of sight but laid out: a list that lost its height would report its end. React Native's types don't know the key.
const styles = StyleSheet.create({ covered: { visibility: 'hidden' } as object });
