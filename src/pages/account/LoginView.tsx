/*
 * Logs a user in and opens the main stack. The mount reads the stored look and consent, asks for
 * the latest version and calls logout. A tap then runs login, loginCallBack, startSession and
 * loadRole in that order: the first request is for the user, whose data fills constants, and the
 * second for the role with its menu. Both go through ask, which ties them to the current attempt,
 * so that a late answer to an earlier tap doesn't begin another session.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import {
  ActivityIndicator,
  Image,
  KeyboardAvoidingView,
  Pressable,
  ScrollView,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import {
  constants,
  getFailToastOpts,
  getSuccessToastOpts,
  httpPost,
  IconButton,
  Input,
  isNumber,
  logout,
  red,
  Screen,
  sessionEnded,
  showAlert,
  showToast,
  tenantColour,
  usualEditHours,
  type ApiResponse,
  type LoginUser,
  type RoleDTO,
} from '../../common';
import { getDeviceId, getSystem } from '../../common/device/device';
import { openMainStack } from '../../common/navigation';
import { ConsentBar, ConsentDialog } from './Consent';
import type { LatestLoginRecord } from './records';

/**
 * Milliseconds between two taps that count: one 3349 after the last is turned away, one 3350 after
 * it goes on.
 */
const TOO_SOON = 3350;
/**
 * Reply codes at which loginCallBack opens ModifyPwd, provided that the reply has data.
 */
const mustChangePassword = [110000100, 110000101];

/** Who wants to log in, and what ends the requests for it. */
const attemptOf = (userCode: string) => ({ userCode, requests: new AbortController() });

/** A stored record; one that can't be read counts as absent. */
async function readStored<T>(key: string): Promise<T | null> {
  // The await stands inside the try, so a failed read ends in the catch just as a text that isn't
  // JSON does. A key that was never set gives null, which is parsed from the text 'null'.
  try {
    return JSON.parse((await AsyncStorage.getItem(key)) ?? 'null');
  } catch {
    return null;
  }
}

/** What the login screen shows of a tenant; what that lacks is the app's own, not left over from another. */
const lookOf = ({ tenantAbbreviation, tenantLogo, tenantLoginBackground }: Partial<LatestLoginRecord>) => ({
  title: tenantAbbreviation || constants.appName,
  logo: tenantLogo || constants.defaultLogoUrl,
  background: tenantColour(tenantLoginBackground, '#303F58'),
});

/**
 * The title, logo and background come from lookOf, so a field added there belongs to the state
 * too.
 */
interface State extends ReturnType<typeof lookOf> {
  userCode: string;
  userPwd: string;
  isPwdShown: boolean;
  /** Whether a login is on its way, until the workbench opens. */
  isBusy: boolean;
  /** None until the stored consent was read. */
  hasConsent?: boolean;
}

export class LoginView extends Screen<undefined, State> {
  override state: State = {
    userCode: '',
    userPwd: '',
    isPwdShown: false,
    isBusy: false,
    ...lookOf({}),
  };

  /**
   * The time of the last tap that was let through. It is also that tap's mark: login compares it
   * after its wait to see whether another tap came.
   */
  private lastLogin = 0;
  /**
   * Compared by identity, so putting a new object here makes work begun under the old one give
   * way.
   */
  private attempt = attemptOf('');

  override componentDidMount() {
    void this.readBranding();
    void this.readConsent();
    httpPost<{ appVersion?: string }>('/biz/version/get_latest_version', {}, this.checkVersion);
    // A login tapped soon after this waits for sessionEnded before it sends its request.
    logout();
  }

  private checkVersion = ({ code, data }: ApiResponse<{ appVersion?: string }>) => {
    const { currentVersion } = constants;
    // Any difference counts, not only a higher number. A failed reply or one without a version
    // shows nothing.
    if (code !== 200 || !data?.appVersion || data.appVersion === currentVersion) return;
    const text = `最新的版本号是${data.appVersion},当前App版本为：${currentVersion}，请重新下载并安装`;
    showAlert('确认', text, [
      { text: '取消', onPress: () => showToast('点击了取消') },
      { text: '确定', onPress: () => showToast('点击了确定') },
    ]);
  };

  private async readBranding() {
    const tenantAbbreviation = await AsyncStorage.getItem('tenantAbbreviation').catch(() => null);
    const branding = await readStored<LatestLoginRecord>('tenantExtInfo');
    // The abbreviation stored under its own key comes after the spread, so it wins over the
    // record's even when it is null; the title is then the app's name.
    this.setState(lookOf({ ...branding, tenantAbbreviation }));
  }

  private async readConsent() {
    const stored = await readStored<{ privacyIsChecked: string }>('clientInfoStorage');
    const hasConsent = stored?.privacyIsChecked === 'Y';
    // False is set as well as true: only an exact false shows the dialog, so it doesn't flash up
    // while the storage is still being read.
    this.setState({ hasConsent });
    // Without stored consent this ends before the device id is read. A later agree doesn't make up
    // for it; the latest login is asked for at the next mount.
    if (!hasConsent) return;
    const deviceId = await getDeviceId();
    httpPost('/biz/user/get_latest_login_record', { deviceId }, this.loadLatestLoginRecord);
  }

  private loadLatestLoginRecord = async ({ code, data }: ApiResponse<LatestLoginRecord>) => {
    if (code !== 200 || !data) return;
    const { userCode, tenantAbbreviation, tenantLogo, tenantLoginBackground, tenantStyleTitle } = data;
    // The user may have typed a name while the request was on its way. The updater sees the newest
    // state, and only an empty field is filled.
    this.setState((typed) => ({ userCode: typed.userCode || userCode }));
    const branding = { tenantAbbreviation, tenantLogo, tenantLoginBackground, tenantStyleTitle };
    // A missing abbreviation has to be removed, since one left from another tenant would win in
    // readBranding at the next start.
    if (tenantAbbreviation) await AsyncStorage.setItem('tenantAbbreviation', tenantAbbreviation);
    else await AsyncStorage.removeItem('tenantAbbreviation');
    await AsyncStorage.setItem('tenantExtInfo', JSON.stringify(branding));
    this.setState(lookOf(branding));
  };

  private agree = async () => {
    // Written before the state changes: if the write fails, hasConsent stays false and the dialog
    // stays open.
    await AsyncStorage.setItem('clientInfoStorage', JSON.stringify({ privacyIsChecked: 'Y' }));
    this.setState({ hasConsent: true });
  };

  /**
   * Leaves hasConsent as it is, so the dialog remains after the toast.
   */
  private refuse = () => {
    showToast('只有同意并继续才能享有我们的服务噢');
    void AsyncStorage.removeItem('clientInfoStorage');
  };

  private login = async () => {
    const { userCode, userPwd } = this.state;
    if (!userCode) return showToast(getFailToastOpts('请输入用户名'));
    if (!userPwd) return showToast(getFailToastOpts('请输入密码'));
    const now = Date.now();
    // The absolute value keeps a clock that was set back from blocking the button: an hour back
    // gives 3600000, which passes, where the plain difference would be negative and count as too
    // soon.
    if (Math.abs(now - this.lastLogin) < TOO_SOON) return showToast('请不要频繁点击登录');
    // Set after the checks for empty fields, so a tap that fails those doesn't make the next one
    // wait.
    this.lastLogin = now;
    // The phone may change hands while the login before is still on its way.
    if (this.attempt.userCode !== userCode) {
      // Only another user name ends the requests at once. Taps for the same name share one
      // controller, and the first of them to get a 200 ends the others.
      this.attempt.requests.abort();
      this.attempt = attemptOf(userCode);
    }
    const { attempt } = this;
    this.setState({ isBusy: true });
    const [deviceId] = await Promise.all([getDeviceId(), sessionEnded()]);
    // Another tap, or the answer to the one before, may have come meanwhile.
    if (this.lastLogin !== now || this.attempt !== attempt) return;
    this.ask('/biz/user/login', { userCode, userPwd, deviceId, ...getSystem() }, this.loginCallBack);
  };

  /**
   * Asks for a step of the login. The first answer that brings it on ends what else was asked for, as by a second tap: a
   * late answer would begin another session here, and its cookie would take the place of the one that counts.
   */
  private ask<T>(path: string, body: object, callBack: (reply: ApiResponse<T>) => void) {
    // Taken when the request is sent, so take later aborts the requests of its own attempt and not
    // those of the one that replaced it.
    const { userCode, requests } = this.attempt;
    const take = (reply: ApiResponse<T>) => {
      // A refusal leaves the attempt as it is, so another request for it may still succeed.
      if (reply.code !== 200) return callBack(reply);
      // The new attempt must be in place before callBack runs, because startSession calls ask
      // again from within it. The role request thus gets a fresh signal, which the abort of the
      // old controller below can't reach.
      this.attempt = attemptOf(userCode);
      callBack(reply);
      requests.abort();
    };
    httpPost(path, body, take, this.endWait, requests.signal);
  }

  private endWait = () => this.setState({ isBusy: false });

  private loginCallBack = (reply: ApiResponse<LoginUser>) => {
    const { code, message, data } = reply;
    // The wait isn't ended here: isBusy stays true through the second request, until loadRole.
    if (code === 200 && data) return this.startSession(data);
    this.endWait();
    // ModifyPwd needs the ids in data, so a reply with such a code but no data gets the plain
    // toast below.
    if (mustChangePassword.includes(code) && data) {
      showToast(getFailToastOpts(message));
      this.setState({ userPwd: '' });
      const { userId, userNbr, tenantId } = data;
      return this.open('ModifyPwd', { userId, userNbr, tenantId });
    }
    showToast(message);
    if (code === 401) logout();
  };

  private startSession(user: LoginUser) {
    showToast(getSuccessToastOpts('登录成功'));
    this.setState({ userPwd: '' });
    constants.loginUser = user;
    constants.currentTime = user.lastLoginTime;
    const { editDeleteTimeLimit: hours } = user;
    // A number and its text both count: 48 and '48' give 48, while null, '' and '1.5' give
    // usualEditHours.
    constants.editDeleteTimeLimit = isNumber(hours) ? Number(hours) : usualEditHours;
    constants.tenantExtAttrJSON = user.tenantExtAttrJSON;
    // Emptied before the request, so that the menu of an earlier login can't stay in force if no
    // new role arrives.
    constants.roleInfo = undefined;
    this.ask('/biz/role/get', { roleId: user.roleId, menuClass: 'C' }, this.loadRole);
  }

  private loadRole = ({ code, message, data }: ApiResponse<RoleDTO>) => {
    this.endWait();
    // Missing data counts as no menu too, but an empty list passes, since an array is truthy.
    if (code === 200 && !data?.menuDTOList) {
      showToast('登录账号所属角色没有菜单');
      return logout();
    }
    // After the check above, a 200 has data here, so the toast is for other codes.
    if (code === 200 && data) constants.roleInfo = data;
    else showToast(message || '菜单加载失败，请重新登录');
    openMainStack(this.props.navigation);
  };

  /**
   * A consent not yet read shows as an empty tick. The tick changes the state alone and not the
   * storage, and taking it away makes hasConsent false, which brings up the dialog.
   */
  override render() {
    const { userCode, userPwd, isPwdShown, isBusy, hasConsent, title, logo, background } = this.state;
    const openPolicy = { openAgreement: () => this.open('UserAgreement'), openPrivacy: () => this.open('Privacy') };
    return (
      <KeyboardAvoidingView behavior="padding" style={[styles.screen, { backgroundColor: background }]}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.form} keyboardShouldPersistTaps="handled">
          <Image source={{ uri: logo }} style={styles.logo} />
          <Text role="heading" style={styles.title}>
            {title}
          </Text>
          <View style={styles.row}>
            <Text style={styles.label}>用户名</Text>
            <Input
              style={styles.input}
              placeholder="请输入用户名"
              placeholderTextColor="#9AA5B8"
              autoCorrect={false}
              value={userCode}
              onChangeText={(text) => this.setState({ userCode: text })}
            />
          </View>
          <View style={styles.row}>
            <Text style={styles.label}>{'密    码'}</Text>
            <Input
              style={styles.input}
              placeholder="请输入密码"
              placeholderTextColor="#9AA5B8"
              secureTextEntry={!isPwdShown}
              value={userPwd}
              onChangeText={(text) => this.setState({ userPwd: text })}
              onSubmitEditing={this.login}
            />
            <IconButton
              name={isPwdShown ? '隐藏密码' : '显示密码'}
              icon={isPwdShown ? shownIcon : hiddenIcon}
              onPress={() => this.setState({ isPwdShown: !isPwdShown })}
            />
          </View>
          <Pressable role="button" aria-busy={isBusy} style={styles.button} onPress={this.login}>
            {isBusy && <ActivityIndicator color="#ffffff" />}
            <Text style={styles.buttonText}>{'登  录'}</Text>
          </Pressable>
          <Text role="link" style={styles.link} onPress={() => this.open('Register')}>
            没有账号，去注册
          </Text>
        </ScrollView>
        <ConsentBar isTicked={!!hasConsent} onTick={() => this.setState({ hasConsent: !hasConsent })} {...openPolicy} />
        {hasConsent === false && <ConsentDialog onAgree={this.agree} onRefuse={this.refuse} {...openPolicy} />}
      </KeyboardAvoidingView>
    );
  }
}

/**
 * The icon shows how the password stands now, while the button's name tells what a tap will do.
 */
const shownIcon = require('../../assets/icon/password_show.png');
const hiddenIcon = require('../../assets/icon/password_hide.png');

/**
 * The fixed label width lines up the two inputs, and minWidth 0 lets an input shrink to leave room
 * for the button beside it.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  scroll: { flex: 1 },
  form: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 30 },
  logo: { width: 100, height: 100, borderRadius: 50 },
  title: { marginTop: 15, marginBottom: 35, color: '#ffffff', fontSize: 30, fontWeight: 'bold', textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    maxWidth: 420,
    height: 50,
    marginBottom: 15,
    borderBottomWidth: 1,
    borderBottomColor: 'rgba(255,255,255,0.4)',
  },
  label: { flexShrink: 0, width: 70, color: '#ffffff', fontSize: 16 },
  input: { flex: 1, minWidth: 0, height: 45, color: '#ffffff', fontSize: 16 },
  button: {
    flexDirection: 'row',
    gap: 10,
    width: '100%',
    maxWidth: 420,
    height: 48,
    marginTop: 25,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: red,
  },
  buttonText: { color: '#ffffff', fontSize: 18 },
  link: { marginTop: 20, padding: 5, color: '#ffffff', fontSize: 15 },
});
