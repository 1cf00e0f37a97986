import { readFileSync } from 'node:fs';
import AsyncStorage from '@react-native-async-storage/async-storage';
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen, type RenderAPI } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { samplePassword } from '../service/account/samples/accounts';
import { createService } from '../service/server';
import { AppNavigator } from '../src/app/AppNavigator';
import { constants, type ApiResponse, type RouteName, type Routes } from '../src/common';
import { navigationRef } from '../src/common/navigation';

// Runs the real app against the local service over real HTTP, as a phone would.

export let service: ReturnType<typeof createService>;
/** Every request of the running test, as "METHOD path", with its body. */
export let requests: { call: string; body: any }[];

const nodeFetch = globalThis.fetch;
const cookies = new Map<string, string>();
const pending = new Set<Promise<unknown>>();

// A phone keeps the cookies that the server sets; Node's fetch does not.
async function phoneFetch(input: RequestInfo | URL, init?: RequestInit) {
  const headers = new Headers(init?.headers);
  headers.set('cookie', [...cookies].map((pair) => pair.join('=')).join('; '));
  const response = await nodeFetch(input, { ...init, headers });
  for (const line of response.headers.getSetCookie()) {
    const [, name, value] = /^([^=]+)=([^;]*)/.exec(line)!;
    cookies.set(name, value);
  }
  return new Response(await response.arrayBuffer(), response);
}

globalThis.fetch = (input, init) => {
  const path = String(input).slice(constants.service_addr.length);
  const body = typeof init?.body === 'string' ? JSON.parse(init.body) : init?.body;
  requests.push({ call: `${init?.method ?? 'GET'} ${path}`, body });
  const reply = phoneFetch(input, init);
  pending.add(reply);
  const settle = () => pending.delete(reply);
  reply.then(settle, settle);
  return reply;
};

// A phone's form takes { uri, name, type } and reads the file itself. Node's own class is shared by all test files.
globalThis.FormData = class extends FormData {
  override append(name: string, value: any) {
    super.append(name, value?.uri ? new File([readFileSync(new URL(value.uri).pathname)], value.name, value) : value);
  }
} as typeof FormData;

beforeEach(async () => {
  requests = [];
  cookies.clear();
  await AsyncStorage.clear();
  await AsyncStorage.setItem('clientInfoStorage', JSON.stringify({ privacyIsChecked: 'Y' }));
  const alert = jest.spyOn(Alert, 'alert');
  // Those that the test before left open went with its app.
  for (const [, , , options] of alert.mock.calls) options?.onDismiss?.();
  alert.mockReset();
  service = createService();
  constants.service_addr = await service.listen();
  constants.loginUser = undefined;
  constants.roleInfo = undefined;
});

afterEach(async () => {
  await service.close();
});

const turn = () => new Promise((done) => setImmediate(done));

/** Waits until every request is answered, but for those that a test holds back, and its answer is on the screen. */
export async function idle() {
  do {
    await act(async () => {
      for (let turns = 0; turns < 5; turns++) await turn();
    });
  } while (pending.size > service.held);
  checkTexts(screen.toJSON());
}

/** A phone stops at a text that stands outside a Text; the test renderer does not. */
function checkTexts(node: ReturnType<RenderAPI['toJSON']>) {
  for (const one of Array.isArray(node) ? node : [node]) {
    for (const child of one?.children ?? []) {
      if (typeof child !== 'string') checkTexts(child);
      else if (one!.type !== 'Text') throw new Error(`"${child}" stands in a ${one!.type}, outside a Text`);
    }
  }
}

/** Shows the app from its start. */
export async function start() {
  render(<AppNavigator />);
  await idle();
}

/** Starts the app and logs in as one of the sample accounts. */
export async function signIn(userCode: string, password = samplePassword) {
  await start();
  type('请输入用户名', userCode);
  type('请输入密码', password);
  await press('登  录');
}

/** Opens a screen that no tile leads to, over the one on show. */
export async function open<N extends RouteName>(name: N, params?: Routes[N]) {
  act(() => navigationRef.dispatch(StackActions.push(name, params)));
  await idle();
}

const find = (text: string) => {
  const named = screen.queryAllByLabelText(text);
  return named.length ? named : screen.getAllByText(text);
};

/** Taps a button by its text or, where it shows only a picture, by its name; like a phone, with an event. */
export async function press(text: string, index = 0) {
  fireEvent.press(find(text).at(index)!, { nativeEvent: {} });
  await idle();
}

export const type = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

/** What stands in an input. */
export const valueOf = (placeholder: string) => screen.getByPlaceholderText(placeholder).props.value;

/** Goes back by the phone's own key. */
export async function pressBackKey() {
  act(() => navigationRef.goBack());
  await idle();
}

/** Turns one of the open wheels by a step. */
export const turnWheel = (wheel: number, actionName: 'increment' | 'decrement' = 'increment') =>
  fireEvent(screen.getAllByRole('slider')[wheel], 'accessibilityAction', { nativeEvent: { actionName } });

export async function pull() {
  act(() => screen.getByTestId('list').props.refreshControl.props.onRefresh());
  await idle();
}

export async function scrollToEnd() {
  const list = screen.getByTestId('list');
  fireEvent(list, 'endReached');
  const sizes = { contentSize: { height: 3000, width: 390 }, layoutMeasurement: { height: 700, width: 390 } };
  for (const y of [2000, 2300]) fireEvent.scroll(list, { nativeEvent: { contentOffset: { x: 0, y }, ...sizes } });
  await idle();
}

/** Holds back the next answer to a path; gives the function that lets it come. */
export function late(path: string) {
  const release = service.interfere(path, 'late');
  return async () => {
    release();
    await idle();
  };
}

/** Calls the service as whoever logged in last, past the app. */
export const request = async (method: string, path: string, body: object = {}): Promise<ApiResponse<any>> =>
  (await fetch(constants.service_addr + path, { method, body: JSON.stringify(body) })).json();
export const post = (path: string, body?: object) => request('POST', path, body);
export const login = (userCode: string) => post('/biz/user/login', { userCode, userPwd: samplePassword });

/** A reply that says in words why nothing was done. */
export const refused = { code: 400, message: expect.stringMatching(/[一-龥]/) };

/** The bodies of the requests of one kind, such as "POST /biz/org/list". */
export const sent = (call: string) => requests.filter((request) => request.call === call).map(({ body }) => body);

/** The latest alert's title and text, joined; empty when there was none. */
export const alertText = () => (jest.mocked(Alert.alert).mock.lastCall ?? []).slice(0, 2).join(' ').trim();

/** Taps a button of the latest alert. */
export async function answer(button: string) {
  const buttons = jest.mocked(Alert.alert).mock.lastCall![2]!;
  act(() => buttons.find(({ text }) => text === button)!.onPress!());
  await idle();
}

export const shown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

/** The texts of all elements that match, in their order. */
export const texts = (pattern: RegExp) =>
  screen.queryAllByText(pattern).map((element) => [element.props.children].flat().join(''));
