/*
 * Answers the paths for logging in and out, changing a password and keeping one's own workshop and
 * photo. A login finds the account by its code, checks the password, refuses one that is due for a
 * change, then counts the login, notes the device and starts the session. The noted devices let
 * latestLogin show a tenant's looks before anyone logs in. Replies that carry an account pass it
 * through withoutSecrets.
 */
import app from '../../app.json';
import type { LoginUser } from '../../src/common/records';
import type { LatestLoginRecord } from '../../src/pages/account/records';
import { ensure, ensureFilled, isEmpty, Refusal, same, type Call, type OpenCall, type Routes } from '../core/call';
import type { Db, Stored } from '../core/db';
import { isPassword } from '../core/password';
import { ownRecord } from '../core/records';
import { hoursAgo, timeText } from '../core/time';
import { departmentsOf, jobsOf } from '../organisation/facts';
import { rightsOf } from '../organisation/rights';
import { roles, tenants, workshops } from '../organisation/tables';
import { newPassword } from './accounts';
import { accounts, logins, type Account } from './tables';

/**
 * The tenant must exist: callers read its properties without a check.
 */
const tenantOfAccount = (db: Db, account: Stored<Account>) => db.find(tenants, account.tenantId)!;

/** Leads a user whose password is due to its change. */
function ensureCurrentPassword(db: Db, account: Stored<Account>) {
  const { userId, userNbr, tenantId, isFirstPassword, passwordTime } = account;
  const days = tenantOfAccount(db, account).passwordEffectDuration;
  // An empty duration means no expiry. Otherwise times are compared as text: with 90 days, a
  // passwordTime from more than 2160 hours ago has expired.
  const hasExpired = !isEmpty(days) && passwordTime < hoursAgo(Number(days) * 24);
  const facts = { userId, userNbr, tenantId };
  // Comes before the expiry, so an account to which both apply gets this code.
  if (isFirstPassword) throw new Refusal('首次登录，请先修改密码', 110000100, facts);
  if (hasExpired) throw new Refusal('密码已过期，请修改密码', 110000101, facts);
}

function login({ db, body, session }: OpenCall): LoginUser {
  const account = db.rows(accounts).find(({ userCode }) => userCode === body.userCode);
  // One message covers an unknown code and a wrong password, so the reply doesn't tell whether the
  // account exists.
  ensure(account && isPassword(body.userPwd, account.password), '用户名或密码错误');
  // Runs after the password matched, since a refusal carries the user's id and phone number, and
  // before anything is counted or a session starts.
  ensureCurrentPassword(db, account);

  const now = timeText();
  // Must be read before lastLoginTime is overwritten below. A second login on the same day counts
  // 2, the first on another day 1 again; an empty time equals no day.
  const again = account.lastLoginTime.slice(0, 10) === now.slice(0, 10);
  account.todayLoginTimes = again ? account.todayLoginTimes + 1 : 1;
  account.loginTimes++;
  account.lastLoginTime = now;
  db.add(logins, account.tenantId, { userId: account.userId, deviceId: String(body.deviceId ?? '') });
  session.start(account.userId);

  const tenant = tenantOfAccount(db, account);
  const role = db.find(roles, account.roleId);
  return {
    ...withoutSecrets(account),
    roleEnterpriseId: role?.enterpriseId,
    // A role that has no menus yet could load no other screen.
    welcomePage: rightsOf(account, db).size ? role?.welcomePage : 'Home',
    equipmentMgr: tenant.userId === account.userId,
    portalDepartmentDTOList: departmentsOf(db, account.userId),
    portalJobDTOList: jobsOf(db, account.userId),
    tenantName: tenant.tenantName,
    editDeleteTimeLimit: tenant.editDeleteTimeLimit,
    mobileStyleHeadBackgroundColor: tenant.mobileStyleHeadBackgroundColor,
    mobileStyleBottomNavigateBackgroundColor: tenant.mobileStyleBottomNavigateBackgroundColor,
    tenantExtAttrJSON: { continue_storage_out_btn_flag: tenant.continueStorageOutFlag ?? '' },
  };
}

/** An account as its own user may see it. */
const withoutSecrets = ({ password, passwordTime, isFirstPassword, provenNbr, ...account }: Stored<Account>) => account;

/** Who logged in last on a device, with the looks of the tenant. */
function latestLogin({ db, body }: OpenCall): LatestLoginRecord | undefined {
  // The newest row wins. Logins without a device are stored with an empty deviceId, which must not
  // match a request that sends an empty one too.
  const latest = db.rows(logins).findLast(({ deviceId }) => deviceId && deviceId === body.deviceId);
  const account = latest && db.find(accounts, latest.userId);
  if (!account) return undefined;
  const { tenantAbbreviation, tenantLogo, tenantLoginBackground, tenantStyleTitle } = tenantOfAccount(db, account);
  return { userCode: account.userCode, tenantAbbreviation, tenantLogo, tenantLoginBackground, tenantStyleTitle };
}

/** The session's user changes their own password; one who can't log in yet is named by the login's reply. */
function changePassword({ db, body, session }: OpenCall) {
  const isForced = !isEmpty(body.modifyPWDUserId);
  ensure(isForced || session.userId, '登录已失效，请重新登录', 401);
  const userId = isForced ? body.modifyPWDUserId : session.userId;
  const account = db.find(accounts, userId);
  // Both ways ask for the old password; in a forced change it is what proves the user, as no
  // session is needed.
  ensure(account && isPassword(body.oldUserPwd, account.password), '当前密码错误');
  ensureFilled(body, { userPwd: '请输入新密码' });
  ensure(body.userPwd !== body.oldUserPwd, '新密码不能与当前密码相同');
  Object.assign(account, newPassword(body.userPwd, false));
  session.endOthers(account.userId);
  return true;
}

function keepOwnWorkshop(call: Call) {
  const { body, user } = call;
  // Puts the account's own tenant in place of the call's, so the workshop is looked up there.
  const own = { ...call, tenantId: user.tenantId };
  const workshop = ownRecord(workshops, body.productionLineId, own, '该车间不存在');
  // Replaces the whole object, so adding and modifying can share this function.
  user.spUserExtDTO = { userId: user.userId, productionLineId: workshop.productionLineId };
  return true;
}

/**
 * Handlers under beforeLogin take a call without a user; the plain functions rely on call.user.
 */
export const loginRoutes: Routes = {
  'POST /biz/version/get_latest_version': { beforeLogin: () => ({ appVersion: app.expo.version }) },
  'POST /biz/user/get_latest_login_record': { beforeLogin: latestLogin },
  'POST /biz/user/login': { beforeLogin: login },
  'GET /biz/user/logout': {
    beforeLogin: ({ session }) => {
      session.end();
      return true;
    },
  },
  'POST /biz/user/account/change/pwd': { beforeLogin: changePassword },
  'POST /biz/user/ext/sp_add': keepOwnWorkshop,
  'POST /biz/user/ext/sp_modify': keepOwnWorkshop,
  'POST /biz/portal/user/get': ({ body, user }) => {
    ensure(same(body.userId, user.userId), '只能查看自己的账号');
    return withoutSecrets(user);
  },
  'POST /biz/portal/user/modify_user_photo': ({ db, body, user }) => {
    const name = String(body.userPhoto);
    ensure(db.pictures.has(name), '该图片不存在，请重新上传');
    user.userPhoto = name;
    return true;
  },
};
