import { Component, type ReactNode } from 'react';
import { closeScreen, openRoute, type ScreenNavigation } from './navigation';
import { IconButton } from './IconButton';
import { showToast } from './overlay';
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

  renderLeftItem(): ReactNode {
    const isFirst = this.props.navigation.getState().routes[0].key === this.props.route.key;
    return isFirst ? null : (
      <IconButton name="返回" icon={require('../assets/icon/iconfont/back.png')} onPress={this.close} />
    );
  }

  renderRightItem(): ReactNode {
    return null;
  }
}
