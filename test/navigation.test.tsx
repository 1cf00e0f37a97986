/*
 * Renders the real navigator with probe screens in place of the app's own and checks where
 * opening, closing, tabs and the back key lead. A probe puts itself into `live` as it mounts, so a
 * test can call open and close on a screen by its route name, even after that screen has gone.
 * Before each test the app is rendered and logged in, which leaves Home in front. The navigation
 * state is then compared as a path such as Home>OrderAdd5.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { AppNavigator } from '../src/app/AppNavigator';
import { Start } from '../src/app/Start';
import { constants, Screen, type MenuDTO, type RouteName } from '../src/common';
import { safeArea } from '../src/common/device/safeArea';
import { navigationRef, openMainStack } from '../src/common/navigation';

/**
 * Grows over the whole file, since beforeEach empties `left` alone; a test that reads it has to
 * clear it first.
 */
const mounted: string[] = [];
const left: string[] = [];
/**
 * Entries outlive their screens: a closed one stays until another of its name mounts, and of two
 * with one name the later wins. Late calls are tested through that.
 */
const live: Record<string, MockProbe> = {};

class MockProbe extends Screen<object, { typed: string }> {
  override state = { typed: '' };
  override componentDidMount() {
    live[this.props.route.name] = this;
    mounted.push(this.props.route.name);
  }
  override whenLeft() {
    left.push(this.props.route.name);
  }
  override render() {
    return <Text>{this.props.route.name}</Text>;
  }
}

// Every name of the four stacks below, bound to a screen that only tells its name.
jest.mock('../src/app/screens', () => {
  const names =
    'LoginView Register Home OrderList OrderAdd CustomerList TenantEnterpriseList TenantList OrderStateTracking SettingHome';
  // The real login routes are kept, while `screens` gets thunks: the factory runs as the imports
  // load, before MockProbe exists, so the class may be read only when a thunk is called.
  const { loginRoutes } = jest.requireActual('../src/app/screens');
  return {
    loginRoutes,
    screens: Object.fromEntries(names.split(' ').map((name) => [name, () => ({ [name]: MockProbe })])),
  };
});

type Step = string | [from: string, to: string, params?: object, options?: { asNew: boolean }];

const menus = (...codes: string[]) => codes.map((menuCode) => ({ menuCode }) as MenuDTO);
/**
 * Calls open on the screen `from`, in front or not, as a late tap would. The casts let names
 * through that are no routes.
 */
const open = (from: string, to: string, params?: object, options?: { asNew: boolean }) =>
  act(() => live[from].open(to as RouteName, params as never, options));
const tab = (title: string) => fireEvent.press(screen.getAllByText(title).at(-1)!);

function logIn(...codes: string[]) {
  // The menu has to be set before the main stack opens, because the tabs are built from it.
  constants.roleInfo = { roleId: 1, roleName: '', menuDTOList: menus(...codes) };
  act(() => openMainStack(live.LoginView.props.navigation));
}

interface State {
  index: number;
  routes: { name: string; params?: object; state?: State }[];
}

/** The focused stack's screens, the top one last, with the record that each was opened for. */
function where() {
  const root = navigationRef.getRootState() as unknown as State;
  const main = root.routes[1]?.state;
  const stack = main ? main.routes[main.index].state! : root.routes[0].state!;
  // filter(Number) drops functions, undefined and 0, so { orderId: 5, refresh } adds just the 5 to
  // OrderAdd.
  return stack.routes
    .map(
      ({ name, params }) =>
        name +
        Object.values(params ?? {})
          .filter(Number)
          .join(),
    )
    .join('>');
}

beforeEach(() => {
  left.length = 0;
  render(<AppNavigator />);
  logIn(
    'TenantStackScreen',
    'HomeStackScreen',
    'NoSuchStackScreen',
    'ContractStackScreen',
    'OrderListStackScreen',
    'PersonalCenterStackScreen',
  );
});

// Params name the same record when they agree apart from functions: after { orderId: 5, refresh }
// the call { refresh, orderId: 5 } goes back, while a screen opened without orderId counts as
// another record. In the quick taps row the second call comes from Home when Home is already
// covered. A tab has no stack before its first visit, so SettingHome opens nothing, and
// OrderStateTracking lands in the order tab, visited after Home.
test.each<[string, Step[], string]>([
  ['a new screen goes on top', [['Home', 'OrderList']], 'Home>OrderList'],
  [
    'back to a screen below',
    [
      ['Home', 'OrderList'],
      ['OrderList', 'OrderAdd'],
      ['OrderAdd', 'OrderList'],
    ],
    'Home>OrderList',
  ],
  [
    'back for the same record, whatever function comes with it',
    [
      ['Home', 'OrderAdd', { orderId: 5, refresh: () => {} }],
      ['OrderAdd', 'CustomerList'],
      ['CustomerList', 'OrderAdd', { refresh: () => {}, orderId: 5 }],
    ],
    'Home>OrderAdd5',
  ],
  [
    'a new screen for another record',
    [
      ['Home', 'OrderAdd', { refresh: () => {} }],
      ['OrderAdd', 'OrderList'],
      ['OrderList', 'OrderAdd', { orderId: 5 }],
    ],
    'Home>OrderAdd>OrderList>OrderAdd5',
  ],
  [
    'back past another record',
    [
      ['Home', 'OrderAdd', { orderId: 5 }],
      ['OrderAdd', 'OrderAdd', { orderId: 6 }],
      ['OrderAdd', 'OrderAdd', { orderId: 5 }],
    ],
    'Home>OrderAdd5',
  ],
  [
    'a new screen on demand',
    [
      ['Home', 'OrderList'],
      ['OrderList', 'OrderList', undefined, { asNew: true }],
    ],
    'Home>OrderList>OrderList',
  ],
  [
    'two quick taps open one screen',
    [
      ['Home', 'OrderAdd', { orderId: 5 }],
      ['Home', 'OrderAdd', { orderId: 5 }],
    ],
    'Home>OrderAdd5',
  ],
  ['an unknown name opens nothing', [['Home', 'Nothing']], 'Home'],
  ['a tab is no route', [['Home', 'TenantStackScreen']], 'Home'],
  ['a stack that was not built opens nothing', [['Home', 'SettingHome']], 'Home'],
  ['the login stack', [['Home', 'Register']], 'LoginView>Register'],
  [
    'another tab comes to the front',
    ['租户管理', ['TenantList', 'TenantEnterpriseList', { tenantId: 3 }]],
    'Home>TenantEnterpriseList3',
  ],
  [
    'the latest built tab first',
    ['订单管理', '租户管理', ['TenantList', 'OrderStateTracking', { orderId: 1 }]],
    'OrderList>OrderStateTracking1',
  ],
])('%s', (_, steps, end) => {
  for (const step of steps) {
    if (typeof step === 'string') tab(step);
    else open(...step);
  }
  expect(where()).toBe(end);
});

test('a screen that is returned to keeps its state and its own params', () => {
  const params = { orderId: 5, refresh: () => {} };
  open('Home', 'OrderAdd', params);
  const form = live.OrderAdd;
  act(() => form.setState({ typed: 'x' }));
  open('OrderAdd', 'OrderList');
  // Cleared after the first mounting, so an empty list proves that the return mounted nothing.
  mounted.length = 0;
  open('OrderList', 'OrderAdd', { orderId: 5, refresh: () => {} });
  expect(mounted).toEqual([]);
  expect(form.state.typed).toBe('x');
  // toBe compares identity: the second call brought another refresh, and the first params object
  // has to stay.
  expect(form.props.route.params).toBe(params);
});

test('the login screen ends the session; late calls of its screens do nothing', () => {
  open('Home', 'OrderAdd');
  const form = live.OrderAdd;
  open('OrderAdd', 'LoginView');
  expect([where(), left]).toEqual(['LoginView', []]);
  logIn('PersonalCenterStackScreen');
  // `form` belongs to the ended session. Were its calls still obeyed, the new session would land
  // on the login screen.
  act(() => {
    form.open('LoginView');
    form.open('Home');
    form.close();
  });
  expect(where()).toBe('SettingHome');
});

test('closing takes away only the screen itself', () => {
  open('Home', 'OrderList');
  open('OrderList', 'OrderAdd');
  act(() => live.OrderList.close());
  expect(where()).toBe('Home>OrderAdd');
  // `live` still holds the instance that was just removed; a close that simply popped the top
  // would take OrderAdd away.
  act(() => live.OrderList.close());
  expect(where()).toBe('Home>OrderAdd');
});

test('the back key leads to the screen below, from another tab to the workbench, and from there out of the app', () => {
  open('Home', 'OrderList');
  tab('个人中心');
  // The first step back changes the tab and finds its stack as it was; the second pops OrderList.
  // Changing tabs adds nothing to `left`.
  for (const place of ['Home>OrderList', 'Home']) {
    expect(navigationRef.canGoBack()).toBe(true);
    act(() => navigationRef.goBack());
    expect(where()).toBe(place);
  }
  expect(left).toEqual(['OrderList']);
  expect(navigationRef.canGoBack()).toBe(false);
});

// Tabs keep the menu's order, a repeated code counts once and an unknown one is skipped. Home is
// focused wherever it stands, otherwise the first tab; without a usable code the personal tab
// alone is shown.
test.each([
  [
    ['HomeStackScreen', 'OrderListStackScreen', 'PersonalCenterStackScreen'],
    ['工作台', '订单管理', '个人中心'],
    'Home',
  ],
  [['PersonalCenterStackScreen', 'HomeStackScreen'], ['个人中心', '工作台'], 'Home'],
  [['TenantStackScreen', 'OrderListStackScreen', 'TenantStackScreen'], ['租户管理', '订单管理'], 'TenantList'],
  [['NoSuchStackScreen'], ['个人中心'], 'SettingHome'],
  [[], ['个人中心'], 'SettingHome'],
])('the tabs of %j are %j', (codes, titles, first) => {
  open('Home', 'LoginView');
  logIn(...codes);
  const labels = screen.getAllByLabelText(/, tab, /).map((one) => one.props.accessibilityLabel.split(',')[0]);
  expect(labels).toEqual(titles);
  expect(where()).toBe(first);
});

test('the app starts as soon as the phone has told what its bars take', () => {
  screen.unmount();
  render(<Start />);
  expect(screen.queryByText('LoginView')).toBeNull();
  const insets = { top: 30, right: 0, bottom: 16, left: 0 };
  // Plays the native event that the login screen waits for; of its four insets top and bottom are
  // kept.
  fireEvent(screen.root, 'insetsChange', { nativeEvent: { insets, frame: {} } });
  expect(screen.getByText('LoginView')).toBeTruthy();
  expect(safeArea).toEqual({ top: 30, bottom: 16 });
});
