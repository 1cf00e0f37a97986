import { constants } from './constants';
import { showAlert } from './device/showAlert';
import type { ApiResponse } from './records';

type Callback<T> = (reply: ApiResponse<T>) => void;

const json = { Accept: 'application/json', 'Content-Type': 'application/json' };

// The envelope tells the outcome, not the HTTP status. A fault inside the callback counts as a failure too.
async function send<T>(path: string, init: RequestInit, callback: Callback<T>, onFailure: (error: unknown) => void) {
  const { loginUser } = constants;
  // Whoever logs in next hears nothing of what was asked for before, such as a save that hung.
  const isForgotten = () => init.signal?.aborted || (!!loginUser && constants.loginUser !== loginUser);
  try {
    const response = await fetch(constants.service_addr + path, init);
    const reply = JSON.parse(await response.text());
    if (!isForgotten()) callback(reply);
  } catch (error) {
    if (!isForgotten()) onFailure(error);
  }
}

let isTelling = false;

/** Shows why a request got lost: one alert at a time, since a lost connection fails all that are on their way. */
function tellFailure(text: string) {
  if (isTelling) return;
  isTelling = true;
  const onDismiss = () => {
    isTelling = false;
  };
  showAlert('', text, [{ text: '确定', onPress: onDismiss }], { onDismiss });
}

const bodySender =
  (method: 'POST' | 'DELETE') =>
  <T>(path: string, body: object, callback: Callback<T>, onFailure?: () => void, signal?: AbortSignal) => {
    void send(path, { method, headers: json, body: JSON.stringify(body), signal }, callback, (error) => {
      tellFailure(`Error: 数据请求异常：接口【${path}】，异常：${error}`);
      onFailure?.();
    });
  };

/**
 * `onFailure` runs after the alert when the request got lost on its way or its reply could not be used; of one that
 * `signal` ends nothing is heard.
 */
export const httpPost = bodySender('POST');
export const httpDelete = bodySender('DELETE');

export function httpGet<T>(path: string, callback: Callback<T>, onFailure?: () => void, signal?: AbortSignal) {
  void send(path, { method: 'GET', signal }, callback, (error) => {
    console.log(`==接口：${path}`);
    tellFailure(`Error: 数据请求异常：${error}`);
    onFailure?.();
  });
}

const LONGEST_WAIT = 5000;

let ending = Promise.resolve();
/** Ends the latest logout, answered or not. */
let cancel = () => {};
/** When the wait of a logout is over; 0 while there is none. */
let deadline = 0;

/**
 * Ends the login on the server. Without an answer it counts as done after a while, so that the phone can be handed on;
 * further taps send it anew, but don't prolong the wait.
 */
export function logout(callback = () => {}, onFailure = () => {}) {
  cancel();
  deadline ||= Date.now() + LONGEST_WAIT;
  const request = new AbortController();
  ending = new Promise((resolve) => {
    const end = (next: () => void) => () => {
      cancel();
      deadline = 0;
      next();
    };
    const timer = setTimeout(end(callback), deadline - Date.now());
    cancel = () => {
      clearTimeout(timer);
      request.abort();
      resolve();
    };
    httpGet('/biz/user/logout?a=123&b=234', end(callback), end(onFailure), request.signal);
  });
}

/** Resolves when no logout is on its way: one that arrives late would end a new login. */
export const sessionEnded = () => ending;
