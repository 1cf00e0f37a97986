import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { logout } from '../http';
import { closeScreen, hasEnded, openRoute, type ScreenNavigation } from '../navigation';
import { CommonHeadScreen, HeadText } from '../pieces/CommonHeadScreen';
import { IconButton } from '../pieces/IconButton';
import { lookingUp, OptionLoads, type OptionLoad } from '../pieces/optionLoads';
import { getSuccessToastOpts, showToast } from '../pieces/overlay';
import type { ApiResponse } from '../records';
import type { RouteName, Routes } from '../routes';
import { Requests } from './Requests';

export interface ScreenProps<Params = unknown> {
  navigation: ScreenNavigation;
  route: { key: string; name: string; params?: Params };
}

interface OpenDialog {
  draw: (close: () => void) => ReactNode;
  key: number;
}

/** What every screen can do: read its params, load its choices, open other screens, close itself. */
export abstract class Screen<Params = unknown, State = object, Options extends object = object> extends Requests<
  ScreenProps<Params>,
  State,
  Options
> {
  get params(): Partial<NonNullable<Params>> {
    return this.props.route.params ?? {};
  }

  /** Asks for the lists behind the screen's choices, and for what else it shows beside its records. */
  loadChoices() {}

  override componentDidMount() {
    this.loadChoices();
  }

  open<N extends RouteName>(name: N, params?: Routes[N], options?: { asNew: boolean }) {
    openRoute(this.props.navigation, name, params, options);
  }

  close = () => closeScreen(this.props.navigation, this.props.route.key);

  /** Shows a failed reply's message; a lost session leads to the login screen. */
  showFailure({ code, message }: ApiResponse, withoutReason = '加载失败') {
    // A reply without what was asked for may call itself a success.
    const isReason = message && !(code === 200 && message === '操作成功');
    showToast(isReason ? message : withoutReason);
    if (code === 401) this.open('LoginView');
  }

  /** Tells how a save ended; one that succeeded reloads the list below and closes the screen. */
  finishSave(reply: ApiResponse, savedText = '保存完成') {
    // Even without a session the form stays open: what was typed would be lost.
    if (reply.code !== 200) return showToast(reply.message);
    (this.params as { refresh?: (() => void) | null }).refresh?.();
    showToast(getSuccessToastOpts(savedText));
    this.close();
  }

  /** Ends the login and leads to the login screen. */
  protected logout() {
    logout(() => this.open('LoginView'), this.allowSave);
  }

  private dialog?: OpenDialog;
  private lastDialog = 0;

  /**
   * Lays a `Dialog` or `EntryDialog` over the screen, until it calls `close`. It is drawn anew whenever the screen is.
   * What was asked for the purpose "dialog" no longer counts, and a screen that another one covers opens none.
   */
  openDialog(draw: OpenDialog['draw']) {
    this.forget('dialog');
    if (!this.props.navigation.isFocused()) return;
    this.dialog = { draw, key: ++this.lastDialog };
    this.forceUpdate();
  }

  private closeDialog(key: number) {
    if (this.dialog?.key !== key) return;
    this.forget('dialog');
    this.dialog = undefined;
    this.forceUpdate();
  }

  private renderDialog() {
    const { dialog } = this;
    return dialog && <Fragment key={dialog.key}>{dialog.draw(() => this.closeDialog(dialog.key))}</Fragment>;
  }

  /** A white screen has a bar with dark signs and, as a form, one 保存 at its foot. */
  protected isWhite = false;

  /** A few screens begin right under the phone's own signs. */
  protected hasBar = true;

  /** The header bar with this screen's items. */
  protected renderHead(title: string) {
    return (
      <CommonHeadScreen
        title={title}
        isWhite={this.isWhite}
        hasBar={this.hasBar}
        leftItem={() => this.renderLeftItem()}
        rightItem={() => this.renderRightItem()}
      />
    );
  }

  /** A page under the header bar. */
  protected renderPage(title: string, content: ReactNode) {
    const loads: OptionLoad[] = Object.values(this.loads);
    if (this.isLookingUp()) loads.push(lookingUp);
    return (
      <View style={styles.page}>
        {this.renderHead(title)}
        <OptionLoads value={loads}>{content}</OptionLoads>
        {this.renderDialog()}
      </View>
    );
  }

  /** Runs once the user has gone back from the screen, in whichever way, but not when the login ends. */
  whenLeft() {}

  override componentWillUnmount() {
    if (!hasEnded(this.props.navigation)) this.whenLeft();
  }

  /** A few screens have the word 返回 in place of the arrow. */
  protected hasBackText = false;

  renderLeftItem(): ReactNode {
    const isFirst = this.props.navigation.getState().routes[0].key === this.props.route.key;
    if (this.hasBackText && !isFirst) return <HeadText text="返回" onPress={this.close} />;
    return isFirst ? null : (
      <IconButton name="返回" icon={this.isWhite ? darkBackIcon : backIcon} onPress={this.close} />
    );
  }

  renderRightItem(): ReactNode {
    return null;
  }
}

const backIcon = require('../../assets/icon/iconfont/back.png');
const darkBackIcon = require('../../assets/icon/iconfont/back_dark.png');

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#ffffff' } });
