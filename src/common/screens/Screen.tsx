import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { httpPost, logout } from '../http';
import { closeScreen, openRoute, type ScreenNavigation } from '../navigation';
import { CommonHeadScreen, HeadText } from '../pieces/CommonHeadScreen';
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

  /** From a save on, until the screen closes or the save has failed; the buttons say so. */
  protected isSaving = false;

  protected holdSave(isSaving: boolean) {
    this.isSaving = isSaving;
    this.forceUpdate();
  }

  protected allowSave = () => this.holdSave(false);

  /** Posts a save; further taps count once it has failed. */
  protected postSave(path: string, body: object, callBack: (reply: ApiResponse) => void) {
    this.sendOnce(httpPost, path, body, callBack, ({ code }) => code !== 200);
  }

  /** Asks the server whether a save may go on; the save itself can follow from `answered`. */
  protected askBeforeSave<T>(path: string, body: object, answered: (reply: ApiResponse<T>) => void) {
    this.sendOnce(httpPost, path, body, answered);
  }

  /** Sends a change, unless another is on its way. */
  protected sendOnce<T>(
    send: typeof httpPost,
    path: string,
    body: object,
    callBack: (reply: ApiResponse<T>) => void,
    allowsMore: (reply: ApiResponse<T>) => boolean = () => true,
  ) {
    if (this.isSaving) return;
    this.holdSave(true);
    send<T>(
      path,
      body,
      (reply) => {
        if (allowsMore(reply)) this.allowSave();
        callBack(reply);
      },
      this.allowSave,
    );
  }

  /** What is on its way, by its purpose. */
  protected latestRequests: { [purpose: string]: object } = {};

  /**
   * Asks for the data of one path. `otherwise` hears of a refusal, of an answer without data and, then without a reply,
   * of a lost connection. An answer doesn't count once something newer was asked for the same purpose: two lookups on
   * one path that stand side by side name theirs.
   */
  fetchData<T>(
    path: string,
    body: object,
    found: (data: T) => void,
    otherwise?: (reply?: ApiResponse) => void,
    purpose = path,
  ) {
    this.latestRequests[purpose] = body;
    const isLatest = () => this.latestRequests[purpose] === body && delete this.latestRequests[purpose];
    httpPost<T>(
      path,
      body,
      (reply) => {
        if (!isLatest()) return;
        const { code, data } = reply;
        if (code === 401) this.showFailure(reply);
        else if (code === 200 && data !== undefined && data !== null) found(data);
        else otherwise?.(reply);
      },
      () => isLatest() && otherwise?.(),
    );
  }

  /** Ends the login and leads to the login screen. */
  protected logout() {
    logout(() => this.open('LoginView'), this.allowSave);
  }

  private dialog?: (close: () => void) => ReactNode;

  /** Lays a `Dialog` or `EntryDialog` over the screen, until it calls `close`. It is drawn anew whenever the screen is. */
  openDialog(dialog?: (close: () => void) => ReactNode) {
    this.dialog = dialog;
    this.forceUpdate();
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
        {this.dialog?.(() => this.openDialog())}
      </View>
    );
  }

  /** What the header's arrow does. */
  leave() {
    this.close();
  }

  /** A few screens have the word 返回 in place of the arrow. */
  protected hasBackText = false;

  renderLeftItem(): ReactNode {
    const isFirst = this.props.navigation.getState().routes[0].key === this.props.route.key;
    if (this.hasBackText && !isFirst) return <HeadText text="返回" onPress={() => this.leave()} />;
    return isFirst ? null : (
      <IconButton name="返回" icon={require('../../assets/icon/iconfont/back.png')} onPress={() => this.leave()} />
    );
  }

  renderRightItem(): ReactNode {
    return null;
  }
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#ffffff' } });
