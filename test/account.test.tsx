/*
 * Plays through the app's account screens as a user would, from login and workbench to
 * registration, passwords and feedback, and checks what is shown, what was sent and what the
 * service stored. The harness types and taps, and the requests are answered from tables that the
 * tests read and change directly. A test bends the service before the tap that sends the request:
 * `interfere` sets the reply to one request, `late` holds one back until the function it returned
 * is called. Unmounting and starting again stands for a new launch, while `constants` carries the
 * logged-in user across screens.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, screen, waitFor } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { KeyboardAvoidingView, Linking, StatusBar, StyleSheet } from 'react-native';
import { samplePassword } from '../service/account/samples/accounts';
import { accounts, feedback, smsCodes } from '../service/account/tables';
import { hoursAgo } from '../service/core/time';
import { grants, tenants, workshops } from '../service/organisation/tables';
import { constants, type MenuDTO } from '../src/common';
import {
  alertText,
  answer,
  late,
  login,
  open,
  post,
  press,
  refused,
  sent,
  service,
  shown,
  signIn,
  start,
  texts,
  type,
  valueOf,
} from './harness';

/**
 * A tab's label starts with its name, as in "个人中心, tab, 1 of 2", so the part before the first
 * comma is the name. `getAllByLabelText` throws when nothing matches, so this also fails on a
 * screen without tabs.
 */
const tabs = () => screen.getAllByLabelText(/, tab, /).map((tab) => tab.props.accessibilityLabel.split(',')[0]);

/** Taps 登录 once more, when the app no longer takes that for a double tap. */
async function logInAgain() {
  // The argument is evaluated while the spy still calls through, so 3400 ms are added to the real
  // time. From then on the clock stands still until it is restored.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3400);
  await press('登  录');
  clock.mockRestore();
}

/** Logs in on a phone that somebody else has just used. */
async function logInNext(userCode: string) {
  // Needs the login form in front. The tap goes through `logInAgain` because the tap of the user
  // before may be less than the waiting time ago.
  type('请输入用户名', userCode);
  type('请输入密码', samplePassword);
  await logInAgain();
}

describe('login', () => {
  // Hides the imported `login` function inside this block; here it is the key by which `sent`
  // picks out the login requests.
  const login = 'POST /biz/user/login';

  test('asks for consent first, and fills in the last account the next time', async () => {
    await AsyncStorage.clear();
    await start();
    expect(shown('温馨提示')).toBe(true);
    // Until consent is given, not even the request for the last account may leave the phone.
    expect(sent('POST /biz/user/get_latest_login_record')).toEqual([]);
    await press('不同意');
    expect(shown('只有同意并继续才能享有我们的服务噢')).toBe(true);
    expect(shown('温馨提示')).toBe(true);
    await press('同意并继续');
    expect(shown('温馨提示')).toBe(false);

    type('请输入用户名', 'brick');
    type('请输入密码', samplePassword);
    await press('登  录');
    await press('登出');
    // The storage is not cleared this time, so the new launch finds the consent and goes straight
    // to the form. The name and the tenant come back, the password does not.
    screen.unmount();
    await start();
    expect(valueOf('请输入用户名')).toBe('brick');
    expect(valueOf('请输入密码')).toBe('');
    expect(shown('青岭耐材')).toBe(true);
  });

  test('leaves a name that was typed before the last account was known', async () => {
    await signIn('brick');
    screen.unmount();
    // Held back so that typing comes before the answer. The answer may then still set the tenant's
    // name, but must not overwrite the input.
    const arrive = late('/biz/user/get_latest_login_record');
    await start();
    type('请输入用户名', 'worker');
    await arrive();
    expect([valueOf('请输入用户名'), shown('青岭耐材')]).toEqual(['worker', true]);
  });

  test('shows no tenant’s name on the ground of another', async () => {
    const looks = async (tenant: object) => {
      const data = { userCode: 'brick', ...tenant };
      service.interfere('/biz/user/get_latest_login_record', { code: 200, message: '', data });
      await start();
      const { style } = screen.UNSAFE_getAllByType(KeyboardAvoidingView)[0].props;
      const title = screen.getByRole('heading').props.children;
      screen.unmount();
      return [title, StyleSheet.flatten(style).backgroundColor];
    };
    // Each look is a launch of its own. The second answer has no name and gets the app's name
    // instead of 甲, the third has no colour and gets the default instead of #445566: what is
    // missing is not filled from the tenant before.
    expect(await looks({ tenantAbbreviation: '甲', tenantLoginBackground: '#112233' })).toEqual(['甲', '#112233']);
    expect(await looks({ tenantLoginBackground: '#445566' })).toEqual([constants.appName, '#445566']);
    expect(await looks({ tenantAbbreviation: '丙' })).toEqual(['丙', '#303F58']);
  });

  test('the tick flips the consent for now', async () => {
    await start();
    // Consent was given already, so the first tap takes it back and brings up the question; the
    // second gives it again.
    await press('我已阅读并同意');
    expect(shown('温馨提示')).toBe(true);
    await press('我已阅读并同意');
    expect(shown('温馨提示')).toBe(false);
  });

  test('both policies open and lead back', async () => {
    await start();
    for (const [link, url] of [
      ['《用户协议》', constants.userAgreementUrl],
      ['《隐私政策》', constants.privacyUrl],
    ]) {
      await press(link);
      expect(screen.root.findByType('WebView' as never).props.source).toEqual({ uri: url });
      await press('返回');
    }
    expect(shown('没有账号，去注册')).toBe(true);
  });

  test.each([
    ['0.9.0', true],
    [constants.currentVersion, false],
    [undefined, false],
  ])('the latest version %s is announced: %s', async (appVersion, isAnnounced) => {
    // An answer without a version, the third case, must stay silent just as one that names the
    // version in use.
    service.interfere('/biz/version/get_latest_version', { code: 200, message: '', data: { appVersion } });
    await start();
    const text = `确认 最新的版本号是${appVersion},当前App版本为：${constants.currentVersion}，请重新下载并安装`;
    expect(alertText()).toBe(isAnnounced ? text : '');
  });

  test('needs both inputs and some patience', async () => {
    await start();
    await press('登  录');
    expect(shown('请输入用户名')).toBe(true);
    type('请输入用户名', 'brick');
    // The taps with a missing input don't start the waiting time, or this one and the next would
    // be turned away as too frequent.
    await press('登  录');
    expect(shown('请输入密码')).toBe(true);
    type('请输入密码', 'wrong');
    await press('登  录');
    expect(shown('用户名或密码错误')).toBe(true);
    const now = Date.now();
    // 3000 ms after the failed attempt a tap is still refused and sends nothing, so the count
    // stays at 1. At 3400 ms it goes through, which also shows that the refused tap did not start
    // the wait again.
    const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 3000);
    await press('登  录');
    expect(shown('请不要频繁点击登录')).toBe(true);
    expect(sent(login)).toHaveLength(1);
    clock.mockReturnValue(now + 3400);
    await press('登  录');
    expect(sent(login)).toHaveLength(2);
    clock.mockRestore();
  });

  test('waits for the logout before it', async () => {
    // The login form sends a logout of its own before the login. While that is held no login may
    // go out, and the two taps made meanwhile must end in one login, not two.
    const release = late('/biz/user/logout');
    await signIn('brick');
    await logInAgain();
    expect(sent(login)).toEqual([]);
    await release();
    expect([sent(login).length, shown('工作台')]).toEqual([1, true]);
  });

  test('keeps nothing of the user before, though the phone was handed on over a bad network', async () => {
    const log = jest.spyOn(console, 'log').mockImplementation(() => {});
    await signIn('brick');
    await press('登出');
    expect(valueOf('请输入密码')).toBe('');
    screen.unmount();
    // Both replies fail for the second user, so nothing replaces what the first one left behind.
    // Tabs of brick that were still kept would show up here; only the personal centre may.
    service.interfere('/biz/user/logout', 'broken');
    service.interfere('/biz/role/get', { code: 500, message: '' });
    await signIn('worker');
    expect(tabs()).toEqual(['个人中心']);
    log.mockRestore();
  });

  test('tells the next user nothing of a save that hung', async () => {
    await signIn('brick');
    await press('员工管理');
    await press('新增');
    type('请输入员工姓名', '苗小禾');
    await press('女');
    // The save is held while its form is left, the user logs out and another logs in. Its answer
    // then belongs to nobody on the screen: no message may appear, and the list request counted
    // below is the one that brick caused by opening the page.
    const release = late('/biz/portal/staff/add');
    await press('保存');
    await press('个人中心');
    await press('登出');
    await logInNext('worker');
    await release();
    expect([tabs()[0], shown('保存完成')]).toEqual(['半成品管理', false]);
    // Nor is the list below the form asked for anew.
    expect(sent('POST /biz/portal/staff/list')).toHaveLength(1);
  });

  test('gives up a logout that hangs, which then ends nothing more', async () => {
    // The timeouts are faked, but what drives promises and pending callbacks stays real, so
    // awaited steps can still finish while the time stands still.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
    const release = late('/biz/user/logout');
    await signIn('brick');
    // After 5000 ms the login stops waiting for the logout and goes ahead.
    act(() => jest.advanceTimersByTime(5000));
    jest.useRealTimers();
    await waitFor(() => expect(shown('工作台')).toBe(true));
    await release();
    // Opening the list needs a session that is still valid, so this would fail if the late logout
    // had ended the new one.
    await press('员工管理');
    expect(shown(/^员工姓名：/)).toBe(true);
    expect(alertText()).toBe('');
  });

  test.each(['/biz/user/login', '/biz/role/get'])('a late answer of %s counts for its own user only', async (path) => {
    const release = late(path);
    await signIn('brick');
    // Requests to one path take up their delays in the order in which these were made. When `path`
    // is the role request, brick's is held by the first delay and worker's by this one; otherwise
    // only worker's gets this far.
    const releaseNext = late('/biz/role/get');
    await logInNext('worker');
    await release();
    // Brick's answer has arrived and worker's has not, so a workbench at this point would have
    // been opened for the wrong user.
    expect(shown('工作台')).toBe(false);
    await releaseNext();
    expect(constants.loginUser!.userCode).toBe('worker');
    expect(constants.roleInfo!.roleName).toBe('车间工人');
    expect(tabs()[0]).toBe('半成品管理');
    // The session is the next user's, too.
    const { userId } = constants.loginUser!;
    // `constants` can name the right user while requests still run under another's session, so the
    // service is asked as well.
    expect(await post('/biz/portal/user/get', { userId })).toMatchObject({ code: 200 });
  });

  test('doesn’t begin anew with the answer to a tap that was repeated', async () => {
    // One delay for each of the two taps. The first answer opens the workbench, and after the
    // logout the second must neither open it again nor ask for the role, hence the single role
    // request.
    const releases = [late('/biz/user/login'), late('/biz/user/login')];
    await signIn('brick');
    await logInAgain();
    await releases[0]();
    expect(shown('工作台')).toBe(true);
    await press('登出');
    await releases[1]();
    expect([shown('工作台'), sent('POST /biz/role/get').length]).toEqual([false, 1]);
  });

  test('outlives each of the logouts that were tapped before it', async () => {
    await signIn('brick');
    const release = late('/biz/user/logout');
    await press('登出');
    await press('登出');
    await logInNext('worker');
    // The held logout was tapped before worker's login but finishes after it. It has to end
    // brick's session at most; the lookup below succeeds only if worker's is still alive.
    await release();
    const { userId } = constants.loginUser!;
    expect(await post('/biz/portal/user/get', { userId })).toMatchObject({ code: 200 });
  });

  test('comes soon after a logout that hangs, however often that was tapped, and outlives it', async () => {
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
    await signIn('brick');
    const releases = [late('/biz/user/logout'), late('/biz/user/logout')];
    await press('登出');
    // The limit of 5000 ms counts from the first tap: 4000 ms before the second and 1000 ms after
    // it. If the second tap started it anew, the next login would still be waiting.
    act(() => jest.advanceTimersByTime(4000));
    await press('登出');
    act(() => jest.advanceTimersByTime(1000));
    jest.useRealTimers();
    await logInNext('worker');
    for (const release of releases) await release();
    const { userId, userCode } = constants.loginUser!;
    expect(userCode).toBe('worker');
    expect(await post('/biz/portal/user/get', { userId })).toMatchObject({ code: 200 });
  });

  test('ends at once for a role without menus', async () => {
    // The reply has no list of menus at all, which counts as a role without menus and ends the
    // session. An empty list, as in the next test, is let in.
    service.interfere('/biz/role/get', { code: 200, message: '', data: { roleId: 2 } });
    await signIn('brick');
    expect(shown('登录账号所属角色没有菜单')).toBe(true);
    expect(service.db.sessions.size).toBe(0);
  });

  test.each([
    ['an empty list of menus', { code: 200, message: '', data: { roleId: 2, menuDTOList: [] } }, false],
    ['no answer for its role', { code: 500, message: '' }, true],
  ])('a user with %s gets the personal centre', async (_, reply, isFault) => {
    service.interfere('/biz/role/get', reply);
    await signIn('brick');
    // Both cases end with the same single tab, but the message is for a failed request only; an
    // empty list is a valid answer.
    expect([tabs(), shown('菜单加载失败，请重新登录')]).toEqual([['个人中心'], isFault]);
  });

  test('takes over the edit window of the tenant, and none of the one before', async () => {
    const data = { userId: 2, roleId: 2, lastLoginTime: '2026-01-01 08:00:00', editDeleteTimeLimit: 24 };
    service.interfere('/biz/user/login', { code: 200, message: '', data });
    await signIn('brick');
    expect([constants.editDeleteTimeLimit, constants.currentTime]).toEqual([24, '2026-01-01 08:00:00']);
    screen.unmount();
    // A limit of 1.5 is not accepted. The result must then be the default of 168 and not the 24
    // that the login before left in `constants`.
    service.interfere('/biz/user/login', { code: 200, message: '', data: { ...data, editDeleteTimeLimit: 1.5 } });
    await signIn('brick');
    expect(constants.editDeleteTimeLimit).toBe(168);
  });
});

describe('workbench', () => {
  const tile = (menuCode: string, menuName: string, menuUrl?: string) => ({ menuCode, menuName, menuUrl }) as MenuDTO;
  const section = (menuCode: string, ...menuDTOList: MenuDTO[]) => ({ menuCode, menuDTOList }) as MenuDTO;

  // Puts the sections below the workbench's own entry in the role's menus, then signs in. The
  // reply has to be set first because signing in asks for it.
  const signInWith = async (...sections: MenuDTO[]) => {
    const data = { roleId: 2, menuDTOList: [section('HomeStackScreen', ...sections)] };
    service.interfere('/biz/role/get', { code: 200, message: '', data });
    await signIn('brick');
  };

  test('shows the granted sections in its own order', async () => {
    // 租户管理 comes first although the settings were sent first. Of the two tenant sections the later
    // one counts, so 丙 stays and 乙 is gone. A section without tiles gets no heading, and one with
    // an unknown code is left out with its tile.
    await signInWith(
      section('settingMenuDataSource', tile('a', '甲')),
      section('tenantMenuDataSource', tile('b', '乙')),
      section('tenantMenuDataSource', tile('c', '丙')),
      section('orderMenuDataSource'),
      section('noSuchDataSource', tile('d', '丁')),
    );
    const order = screen.getAllByText(/^(个人设置|租户管理|订单管理|甲|乙|丙|丁)$/).map((text) => text.props.children);
    expect(order).toEqual(['租户管理', '丙', '个人设置', '甲']);
  });

  test('a tile without a screen opens nothing, the logout tile logs out', async () => {
    await signInWith(
      section(
        'settingMenuDataSource',
        tile('x', '没有', 'NoSuchScreen'),
        tile('y', '空'),
        tile('logout', '退出', 'Profile'),
      ),
    );
    await press('没有');
    await press('空');
    expect(shown('个人设置')).toBe(true);
    await press('退出');
    expect(shown('没有账号，去注册')).toBe(true);
  });

  test('hides the status bar only while it is in front', async () => {
    // Screens below the one in front can stay mounted with status bars of their own, so the
    // question is whether any of them hides it.
    const isBarHidden = () => screen.UNSAFE_queryAllByType(StatusBar).some(({ props }) => props.hidden);
    await signIn('brick');
    expect(isBarHidden()).toBe(true);
    await press('员工管理');
    expect(isBarHidden()).toBe(false);
    await press('返回');
    expect(isBarHidden()).toBe(true);
    await press('个人中心');
    expect(isBarHidden()).toBe(false);
  });

  test('a failed logout leaves the user where they are', async () => {
    const log = jest.spyOn(console, 'log').mockImplementation(() => {});
    await signIn('brick');
    // Set after signing in, because the login form's own logout would use up this reply before the
    // tap.
    service.interfere('/biz/user/logout', 'broken');
    await press('登出');
    log.mockRestore();
    expect(alertText()).toMatch(/^Error: 数据请求异常：TypeError/);
    expect(shown('系统设置')).toBe(true);
  });

  test('the welcome page lies over it', async () => {
    const data = { userId: 2, roleId: 2, lastLoginTime: '', welcomePage: 'PortalStaffMgrList' };
    // A real login opens a session in the service. The reply set below repeats its data with a
    // welcome page added, and the logout that the form sends first is answered here too, so that
    // it doesn't end the session which the staff list needs.
    const user = (await login('brick')).data;
    service.interfere('/biz/user/login', { code: 200, message: '', data: { ...user, ...data } });
    service.interfere('/biz/user/logout', { code: 200, message: '' });
    await signIn('brick');
    expect(shown(/^员工姓名：/)).toBe(true);
    await press('返回');
    expect(shown('系统设置')).toBe(true);
  });
});

describe('personal centre', () => {
  test('marks unread reminders', async () => {
    await signIn('worker');
    await press('个人中心');
    const marked = require('../src/assets/icon/workbench/message_icon_no_read_tip.png');
    expect(screen.UNSAFE_queryAllByProps({ source: marked })).not.toEqual([]);
    screen.unmount();
    await signIn('hospital');
    await press('个人中心');
    expect(screen.UNSAFE_queryAllByProps({ source: marked })).toEqual([]);
  });

  test('tells the facts of the account', async () => {
    await signIn('brick');
    await press('个人信息');
    for (const fact of ['周建国', '13900000201', '工厂管理员', '生产部', '质检部', '厂长'])
      expect(shown(fact)).toBe(true);
    await press('返回');
    screen.unmount();
    await signIn('worker');
    await press('个人中心');
    await press('个人信息');
    expect(shown('任职部门')).toBe(false);
  });

  test('an account is deleted only after the question', async () => {
    await signIn('worker');
    await press('个人中心');
    await press('个人信息');
    await press('注销');
    expect(alertText()).toBe('确认 您确定要注销吗？注销过后账号将被彻底清除，不可找回，请谨慎操作');
    await answer('取消');
    // Cancelling must send nothing; the account goes only with the second answer.
    expect(sent('DELETE /biz/role/role_user_delete')).toEqual([]);
    await press('注销');
    await answer('确定');
    expect(shown('账号已注销，退出系统')).toBe(true);
    expect(shown('没有账号，去注册')).toBe(true);
    expect(service.db.rows(accounts).some(({ userCode }) => userCode === 'worker')).toBe(false);
  });
});

test('a screen that fails while drawing leaves a way back', async () => {
  // React reports errors thrown while drawing on the console, and here one is provoked.
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  await signIn('brick');
  const { loginUser } = constants;
  // Without a user the profile cannot be drawn. The user is put back before returning, since the
  // screens behind it read the same object.
  constants.loginUser = undefined;
  await open('Profile');
  expect(shown(/暂时无法显示/)).toBe(true);
  act(() => void (constants.loginUser = loginUser));
  await press('返回');
  expect(shown('系统设置')).toBe(true);
  error.mockRestore();
});

describe('registration', () => {
  const send = '/biz/user/send_verification_sms_by_module_code';
  const smsButton = (text: string | RegExp) => screen.getByText(text);

  beforeEach(async () => {
    jest.spyOn(console, 'log').mockImplementation();
    await start();
    await press('没有账号，去注册');
  });

  async function chooseTenant() {
    await press('选择租户');
    await press('云溪职业技术学院');
    await press('确定');
  }

  test('a stranger gets into a tenant with the code that the phone got', async () => {
    type('登录账号，建议使用手机号', 'visitor');
    type('请输入密码', 'secret-1');
    type('请输入确认密码', 'secret-2');
    await press('注  册');
    expect(shown('确认密码和新密码不一致，请重新输入')).toBe(true);
    type('请输入确认密码', 'secret-1');
    await press('获取验证码');
    // The tenant is asked for before any code is sent, as is a valid phone number further down.
    // None of these taps reaches the service, so the first request found below is the complete
    // one.
    expect(shown('请选择租户')).toBe(true);
    await chooseTenant();
    type('请输入姓名', '江小满');
    type('请输入电话', '14200000000');
    await press('获取验证码');
    expect(shown('电话格式错误')).toBe(true);
    type('请输入电话', '13955550000');
    await press('获取验证码');
    expect(sent(`POST ${send}`)[0]).toMatchObject({ accNbr: '13955550000', moduleCode: 'R', tenantId: 3 });

    type('验证码', '000');
    await press('注  册');
    await answer('确定');
    expect(shown('验证码错误或已失效')).toBe(true);
    // Read from the table in place of the phone that would receive it.
    type('验证码', service.db.rows(smsCodes)[0].code);
    await press('注  册');
    await answer('确定');
    expect(alertText()).toBe('确认 注册成功，跳转到登录页面');
    await answer('确定');
    // The password must not be kept under the name it was sent by.
    expect(service.db.rows(accounts).at(-1)).not.toHaveProperty('userPwd');
    screen.unmount();
    await signIn('visitor', 'secret-1');
    expect(tabs()).toEqual(['个人中心']);
  });

  test('the chooser takes the first tenant at once and asks the server for others', async () => {
    await press('选择租户');
    await press('取消');
    // Cancelling doesn't leave the field empty: opening the chooser has already picked the first
    // tenant, and its name is now what opens the chooser again.
    expect(shown('青岭耐火材料有限公司')).toBe(true);
    await press('青岭耐火材料有限公司');
    type('请输入查询关键字', '学院');
    await press('查询');
    expect(shown('松湖康宁医院')).toBe(false);
    await press('云溪职业技术学院');
    await press('确定');
    expect(shown('云溪职业技术学院')).toBe(true);
  });

  test('a code is sent once a minute, and again after a failure', async () => {
    await chooseTenant();
    type('请输入电话', '13955550000');
    // Three ways to fail: no usable answer, a success that carries `false`, and a refusal with a
    // reason. None of them may start the countdown, so the button can be tapped again at once.
    service.interfere(send, 'broken');
    await press('获取验证码');
    service.interfere(send, { code: 200, message: '操作成功', data: false });
    await press('获取验证码');
    expect(shown('验证码发送失败')).toBe(true);
    service.interfere(send, { code: 400, message: '今日短信已达上限' });
    await press('获取验证码');
    expect(shown('今日短信已达上限')).toBe(true);

    // Faked just before the send that succeeds, so that its countdown runs on these timers. After
    // 2 of 60 seconds the button reads 58s and a tap on it sends nothing: the four requests are
    // three failures and one success.
    jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
    await press('获取验证码');
    act(() => jest.advanceTimersByTime(2000));
    await press('58s');
    expect(sent(`POST ${send}`)).toHaveLength(4);
    // One second per `act`, so that each tick is drawn before the next one is due.
    for (let second = 0; second < 58; second++) act(() => jest.advanceTimersByTime(1000));
    await press('重新获取');
    expect(sent(`POST ${send}`)).toHaveLength(5);
    expect(smsButton('重新获取')).toBeTruthy();
    jest.useRealTimers();
  });
});

describe('a code for a registration', () => {
  const userNbr = '13955550000';
  // Returns the stored row itself, not just the code, so a test can change its age before
  // registering with it.
  const getCode = async () => {
    await post('/biz/user/send_verification_sms_by_module_code', { tenantId: 2, accNbr: userNbr, moduleCode: 'R' });
    return service.db.rows(smsCodes).at(-1)!;
  };
  const register = (userCode: string, { code }: { code: string }) => {
    const stranger = { userCode, userPwd: 'secret', userName: '江小满', userNbr };
    return post('/biz/user/register', { tenantId: 2, ...stranger, verificationCode: code });
  };

  beforeEach(() => void jest.spyOn(console, 'log').mockImplementation());

  test.each([
    ['still counts', 9, { code: 200 }],
    ['is refused', 11, refused],
  ])('%s after %i minutes', async (_, minutes, reply) => {
    const sms = await getCode();
    // Moves the sending time back instead of waiting. 9 minutes are 0.15 hours and the code still
    // counts; at 11 minutes it is refused.
    sms.gmtCreated = hoursAgo(minutes / 60);
    expect(await register('visitor', sms)).toMatchObject(reply);
  });

  test('makes one account', async () => {
    const sms = await getCode();
    expect(await register('visitor', sms)).toMatchObject({ code: 200 });
    // The first registration has used up the code, so the same one can't make a second account.
    expect(await register('another', sms)).toMatchObject(refused);
  });

  test('makes an account that keeps its password when its number is given a role', async () => {
    await register('visitor', await getCode());
    // Somebody else's number as a login code proves nothing.
    await register('13955551111', await getCode());
    await login('brick');
    const add = (userCode: string) => post('/biz/role/role_user_add', { userName: '江小满', userCode, roleId: 3 });
    // An account with this login code exists, but the number was not proved by a code, so it may
    // not be given the role.
    expect(await add('13955551111')).toMatchObject(refused);
    // Nor does a number that was changed since.
    service.db.rows(accounts).at(-1)!.userNbr = '13955552222';
    expect(await add('13955552222')).toMatchObject({ data: { userCode: '13955552222' } });
    expect(await add(userNbr)).toMatchObject({ code: 200 });
    const entry = { userCode: 'visitor', userPwd: 'secret' };
    // The proved number leads to the visitor's own account: it gets role 3 and still opens with
    // the password chosen at registration.
    expect(await post('/biz/user/login', entry)).toMatchObject({ code: 200, data: { roleId: 3 } });
  });

  test('brings no rights that the role of earlier strangers was given since', async () => {
    await register('visitor', await getCode());
    const { roleId } = service.db.rows(accounts).at(-1)!;
    // Gives the first stranger's role a right it did not have. Later strangers must then get
    // another role, or they would inherit that right.
    service.db.add(grants, 2, { ownerId: roleId, memberId: 1 });
    expect(await register('another', await getCode())).toMatchObject({ code: 200 });
    expect(service.db.rows(accounts).at(-1)!.roleId).not.toBe(roleId);
  });
});

describe('passwords', () => {
  async function fillIn(current: string, next: string, again = next) {
    type('请输入当前密码', current);
    type('请输入新密码', next);
    // The two password screens word this hint differently. `queryBy` returns null instead of
    // throwing, so it can tell which of them is open.
    type(screen.queryByPlaceholderText('请输入确认新密码') ? '请输入确认新密码' : '请输入确认密码', again);
  }

  test.each([
    ['was chosen by someone else', { isFirstPassword: true }, '首次登录，请先修改密码'],
    ['is too old', { passwordTime: '2026-01-01 08:00:00' }, '密码已过期，请修改密码'],
  ])('one that %s is changed before the login', async (_, state, message) => {
    service.db.find(tenants, 2)!.passwordEffectDuration = 30;
    Object.assign(
      service.db.rows(accounts).find(({ userCode }) => userCode === 'brick')!,
      state,
    );
    await signIn('brick');
    expect(shown(message)).toBe(true);
    // The right password alone must not log the user in while the change is still due.
    expect(constants.loginUser).toBeUndefined();
    type('请输入电话', '13912345678');
    await press('获取验证码');
    // The number on record, 13900000201, is shown with its first six digits and its last one only.
    expect(shown('与预留的号码不一致(139000****1)')).toBe(true);

    await fillIn('wrong', 'new-secret');
    await press('修改密码', -1);
    await answer('确定');
    expect(shown('当前密码错误')).toBe(true);
    await fillIn(samplePassword, 'new-secret');
    await press('修改密码', -1);
    await answer('确定');
    expect(shown('没有账号，去注册')).toBe(true);
    expect(valueOf('请输入密码')).toBe('');
    screen.unmount();
    await signIn('brick', 'new-secret');
    expect(shown('工作台')).toBe(true);
  });

  test('one lasts for the days that the tenant set', async () => {
    service.db.find(tenants, 2)!.passwordEffectDuration = 30;
    // 29 days old with a limit of 30, so just inside it.
    service.db.rows(accounts).find(({ userCode }) => userCode === 'brick')!.passwordTime = hoursAgo(29 * 24);
    expect(await login('brick')).toMatchObject({ code: 200 });
  });

  test('the own one ends the login', async () => {
    await signIn('worker');
    await press('个人中心');
    await press('修改密码');
    await fillIn(samplePassword, 'new-secret', 'other');
    await press('确定');
    expect(shown('确认密码和新密码不一致，请重新输入')).toBe(true);
    await fillIn(samplePassword, 'new-secret');
    await press('确定');
    expect(alertText()).toBe('确认 您确定要修改密码吗？');
    await answer('确定');
    // The first request is already the one with matching passwords, so the mismatch before it was
    // not sent. The repeated password stays on the phone.
    expect(sent('POST /biz/user/account/change/pwd')[0]).toEqual({
      oldUserPwd: samplePassword,
      userPwd: 'new-secret',
    });
    expect(shown('没有账号，去注册')).toBe(true);
  });
});

test('the own workshop is chosen once and changed later', async () => {
  constants.loginUser = undefined;
  // Without a stored workshop the first save has to add one; the second finds it and has to modify
  // it, which the two requests at the end show.
  delete service.db.rows(accounts).find(({ userCode }) => userCode === 'brick')!.spUserExtDTO;
  await signIn('brick');
  // Confirming while the list is still on its way asks for patience; once it is there, confirming
  // without a choice asks for one. Neither may save anything.
  const arrive = late('/biz/production/line/list');
  await press('所属车间');
  await press('确定');
  expect(shown('正在加载，请稍候')).toBe(true);
  await arrive();
  await press('确定');
  expect(shown('请选择车间')).toBe(true);
  await press('一车间');
  await press('确定');
  expect(shown('所属车间修改成功')).toBe(true);
  await press('所属车间');
  expect(screen.getByRole('radio', { name: '一车间', checked: true })).toBeTruthy();
  await press('二车间');
  await press('确定');
  const [first, second] = service.db.rows(workshops);
  expect(sent('POST /biz/user/ext/sp_add')[0]).toEqual({ userId: 2, productionLineId: first.productionLineId });
  expect(sent('POST /biz/user/ext/sp_modify')[0]).toEqual({
    userId: 2,
    productionLineId: second.productionLineId,
  });
});

describe('help and feedback', () => {
  beforeEach(async () => {
    await signIn('brick');
    await press('个人中心', -1);
  });

  test('the documents open in the browser', async () => {
    // Replaced so that no browser is opened. The address also has to land on the clipboard.
    const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    await press('帮助中心');
    await press('隐私服务');
    expect(setStringAsync).toHaveBeenLastCalledWith(constants.privacyUrl);
    expect(openUrl).toHaveBeenLastCalledWith(constants.privacyUrl);
  });

  test('a suggestion is sent, changed while nobody answered, and deleted', async () => {
    await press('意见反馈');
    await press('提交');
    expect(shown('请输入意见反馈')).toBe(true);
    type('请输入意见反馈', '希望增加夜间模式');
    await press('提交');
    expect(shown('提交完成')).toBe(true);
    await press('意见反馈');
    await press('查看反馈');
    expect(texts(/^反馈：/)).toEqual(['反馈：', '反馈：', '反馈：']);
    expect(screen.getAllByText('删除')).toHaveLength(3);
    // One entry fewer than can be deleted: a suggestion that has been answered can no longer be
    // edited.
    expect(screen.getAllByText('编辑')).toHaveLength(2);
    await press('编辑');
    expect(shown('编辑意见反馈')).toBe(true);
    type('请输入意见反馈', '希望增加护眼模式');
    await press('提交');
    expect([shown('反馈：'), shown('希望增加护眼模式')]).toEqual([true, true]);
    await press('删除');
    await answer('确定');
    expect(service.db.rows(feedback)).toHaveLength(2);
  });
});
