import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { closeScreen, openRoute, type ScreenNavigation } from '../navigation';
import { CommonHeadScreen } from '../pieces/CommonHeadScreen';
import { httpPost, logout } from '../http';
import { IconButton } from '../pieces/IconButton';
import { getSuccessToastOpts, showToast } from '../pieces/overlay';
import type { ApiResponse } from '../records';
import type { RouteName, Routes } from '../routes';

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
    // Even without a session the form stays open: what was typed would be lost.
    if (reply.code !== 200) return showToast(reply.message);
    (this.params as { refresh?: (() => void) | null }).refresh?.();
    showToast(getSuccessToastOpts(savedText));
    this.close();
  }

  /** Set from a save on, and taken back when the screen stays open. */
  protected isSaving = false;

  /** Posts a save; further taps count once it has failed. */
  protected postSave(path: string, body: object, callBack: (reply: ApiResponse) => void) {
    if (this.isSaving) return;
    this.isSaving = true;
    httpPost(
      path,
      body,
      (reply) => {
        if (reply.code !== 200) this.allowSave();
        callBack(reply);
      },
      this.allowSave,
    );
  }

  protected allowSave = () => {
    this.isSaving = false;
  };

  private latestRequests: { [path: string]: object } = {};

  /** Asks for the data of one path; the answer to an earlier request for it no longer counts. */
  fetchData<T>(path: string, body: object, found: (record: T) => void, otherwise?: (reply: ApiResponse) => void) {
    this.latestRequests[path] = body;
    httpPost<T>(path, body, (reply) => {
      if (this.latestRequests[path] !== body) return;
      if (reply.code === 401) this.showFailure(reply);
      else if (reply.code === 200 && reply.data) found(reply.data);
      else otherwise?.(reply);
    });
  }

  /** Ends the login and leads to the login screen. */
  protected logout() {
    logout(() => this.open('LoginView'), this.allowSave);
  }

  /** The header bar with this screen's items. */
  protected renderHead(title: string) {
    return (
      <CommonHeadScreen title={title} leftItem={() => this.renderLeftItem()} rightItem={() => this.renderRightItem()} />
    );
  }

  /** A page under the header bar. */
  protected renderPage(title: string, content: ReactNode) {
    return (
      <View style={styles.page}>
        {this.renderHead(title)}
        {content}
      </View>
    );
  }

  /** What the header's arrow does. */
  leave() {
    this.close();
  }

  renderLeftItem(): ReactNode {
    const isFirst = this.props.navigation.getState().routes[0].key === this.props.route.key;
    return isFirst ? null : (
      <IconButton name="返回" icon={require('../../assets/icon/iconfont/back.png')} onPress={() => this.leave()} />
    );
  }

  renderRightItem(): ReactNode {
    return null;
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#ffffff' } });
