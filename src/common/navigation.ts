import { useEffect } from 'react';
import {
  CommonActions,
  StackActions,
  createNavigationContainerRef,
  type NavigationAction,
  type NavigationState,
  type ParamListBase,
  type PartialState,
} from '@react-navigation/native';
import type { RouteName, Routes } from './routes';

type Stack = NavigationState | PartialState<NavigationState>;

interface Parent {
  isFocused(): boolean;
  getParent(): Parent | undefined;
  /** Gives the function that removes the listener. */
  addListener(event: 'focus', listener: () => void): () => void;
}

/** What a screen gets as its `navigation`, as far as we use it. */
export interface ScreenNavigation extends Parent {
  getState(): Stack;
  dispatch(action: NavigationAction): void;
}

export const navigationRef = createNavigationContainerRef<ParamListBase>();

// Keys of the tabs whose stacks have been built, oldest first. The keys of an earlier login match nothing.
const builtTabs: string[] = [];

export function useBuiltTab(key: string) {
  useEffect(() => {
    if (!builtTabs.includes(key)) builtTabs.push(key);
  }, [key]);
}

/** The login stack, then the stacks of the tabs, the latest built first. */
function builtStacks(): (Stack | undefined)[] {
  const [login, main] = navigationRef.getRootState()?.routes ?? [];
  const tabs = main?.state?.routes ?? [];
  return [login?.state, ...builtTabs.map((key) => tabs.find((tab) => tab.key === key)?.state).reverse()];
}

// A screen's parent is its tab, and that tab's parent the main stack, which loses the focus once its login has ended.
export const hasEnded = (from: ScreenNavigation) => from.getParent()?.getParent()?.isFocused() === false;

/** The ids and texts among a screen's params: they tell which record it shows. */
function recordOf(params: object = {}) {
  const told = Object.entries(params).filter(([, value]) => ['string', 'number'].includes(typeof value));
  return JSON.stringify(told.sort(([one], [other]) => (one < other ? -1 : 1)));
}

/**
 * Opens a route by its name, wherever it lies: in the screen's own stack, else in the other stacks built so far.
 * Returns to a screen of that name, with its state and its own params, when no params are given or they name the
 * same record; else, or when `asNew` is set, a new screen goes on top. A name that no stack holds opens nothing.
 */
export function openRoute<N extends RouteName>(
  from: ScreenNavigation,
  name: N,
  params?: Routes[N],
  { asNew = false } = {},
) {
  if (hasEnded(from)) return;
  const own = from.getState();
  const stack = [own, ...builtStacks()].find((one) => one?.routeNames?.includes(name));
  if (!stack) return;

  const isWanted = (route: { name: string; params?: object }) =>
    route.name === name && !asNew && (!params || recordOf(route.params) === recordOf(params));
  const place = stack.routes.findLastIndex(isWanted);
  const above = stack.routes.length - 1 - place;
  const via = stack === own ? from : navigationRef;
  const inStack = { target: stack.key };
  if (place < 0) via.dispatch({ ...StackActions.push(name, params), ...inStack });
  else if (above > 0) via.dispatch({ ...StackActions.pop(above), ...inStack });
  // The screen is on top now; this brings its tab, or the login stack, to the front.
  if (stack !== own) via.dispatch({ ...CommonActions.navigate(name, undefined, { merge: true }), ...inStack });
}

/** Shows the tab bar of the user who has just logged in. */
export const openMainStack = (from: ScreenNavigation) => from.dispatch(CommonActions.navigate('MainStack'));

/** Closes one screen, wherever it lies in its stack by now; one that is closed already, or its stack's first, stays. */
export function closeScreen(from: ScreenNavigation, key: string) {
  const { key: target, routes } = from.getState();
  if (hasEnded(from) || routes.length < 2 || !routes.some((route) => route.key === key)) return;
  from.dispatch({ ...CommonActions.goBack(), source: key, target });
}
