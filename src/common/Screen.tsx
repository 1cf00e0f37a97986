import { Component, type ReactNode } from 'react';
import { closeScreen, openRoute, type ScreenNavigation } from './navigation';
import { httpPost } from './http';
import { IconButton } from './IconButton';
import { getSuccessToastOpts, showToast } from './overlay';
import type { ApiResponse } from './records';
import type { RouteName, Routes } from './routes';

export interface ScreenProps<Params = unknown> {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params?: Params };
}

/** What every screen can do: read its params, open other screens, close itself. */
export abstract class Screen<Params = unknown, State = object> extends Component<ScreenProps<Params>, State> {
  get params(): Partial<NonNullable<Params>> {
    return this.props.route.params ?? {};
  }

  open<N extends RouteName>(name: N, params?: Routes[N], options?: { asNew: boolean }) {
    openRoute(this.props.navigation, name, params, options);
  }

  close = () => closeScreen(this.props.navigation, this.props.route.key);

  /** Shows a failed reply's message; a lost session leads to the login screen. */
  showFailure(reply: ApiResponse) {
    showToast(reply.message);
    if (reply.code === 401) this.open('LoginView');
  }

  /** Tells how a save ended; one that succeeded reloads the list below and closes the screen. */
  finishSave(reply: ApiResponse, savedText = '保存完成') {
    if (reply.code !== 200) return showToast(reply.message);
    (this.params as { refresh?: (() => void) | null }).refresh?.();
    showToast(getSuccessToastOpts(savedText));
    this.close();
  }

  private latestLookups: { [path: string]: object } = {};

  /** Finds the record behind a picked name; the answer to an earlier pick no longer counts. */
  lookUp<T>(path: string, name: object, found: (record: T) => void, notFound?: (reply: ApiResponse) => void) {
    this.latestLookups[path] = name;
    httpPost<T>(path, name, (reply) => {
      if (this.latestLookups[path] !== name) return;
      if (reply.code === 401) this.showFailure(reply);
      else if (reply.code === 200 && reply.data) found(reply.data);
      else notFound?.(reply);
    });
  }

  /** What the header's arrow does. */
  leave() {
    this.close();
  }

  renderLeftItem(): ReactNode {
    const isFirst = this.props.navigation.getState().routes[0].key === this.props.route.key;
    return isFirst ? null : (
      <IconButton name="返回" icon={require('../assets/icon/iconfont/back.png')} onPress={() => this.leave()} />
    );
  }

  renderRightItem(): ReactNode {
    return null;
  }
}
