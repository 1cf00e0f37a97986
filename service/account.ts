/*
 * Answers the calls about a user's account: logging in and out, who used a device last, reading a
 * user, changing the photo and deleting one's own account. `accountRoutes` ties each path to its
 * handler, and those under `beforeLogin` serve people who haven't logged in yet. A login checks
 * the password, updates the counters in the stored account, notes the device in `logins` and
 * starts the session. `latestLogin` later finds that note by the device, so that the tenant's
 * looks can be shown.
 */
import type { LatestLoginRecord, LoginUser } from '../src/common/records';
import { ensure, same, type Call, type OpenCall, type Routes } from './call';
import type { Db, Stored, Table } from './db';
import { matches } from './password';
import { roles } from './roles';
import { accountsOfSample } from './samples/accounts';
import { tenants } from './tenants';
import { timeText } from './time';

export interface Account extends Pick<
  LoginUser,
  | 'userId'
  | 'userCode'
  | 'userName'
  | 'userNbr'
  | 'userPhoto'
  | 'roleId'
  | 'staffId'
  | 'lastLoginTime'
  | 'loginTimes'
  | 'todayLoginTimes'
  | 'portalDepartmentDTOList'
  | 'portalJobDTOList'
> {
  /** Salt and hash. */
  password: string;
}

interface Login {
  loginId: number;
  userId: number;
  deviceId: string;
}

export const accounts: Table<Account> = { id: 'userId', sample: accountsOfSample };
const logins: Table<Login> = { id: 'loginId' };

/**
 * Counts on the tenant being there: the callers read its fields without a check.
 */
const tenantOfAccount = (db: Db, account: Stored<Account>) =>
  db.rows(tenants).find(({ tenantId }) => tenantId === account.tenantId)!;

function login({ db, body, session }: OpenCall): LoginUser {
  const account = db.rows(accounts).find(({ userCode }) => userCode === body.userCode);
  // An unknown code and a wrong password get the same message, so the reply doesn't tell which it
  // was.
  ensure(account && matches(body.userPwd, account.password), '用户名或密码错误');

  const now = timeText();
  // Compares the first ten characters, the day, and so has to come before `lastLoginTime` is
  // overwritten. A count of 3 becomes 4 on the same day and 1 on another.
  const again = account.lastLoginTime.slice(0, 10) === now.slice(0, 10);
  account.todayLoginTimes = again ? account.todayLoginTimes + 1 : 1;
  account.loginTimes++;
  account.lastLoginTime = now;
  db.add(logins, account.tenantId, { userId: account.userId, deviceId: String(body.deviceId ?? '') });
  session.start(account.userId);

  const tenant = tenantOfAccount(db, account);
  return {
    ...withoutPassword(account),
    welcomePage: db.rows(roles).find(({ roleId }) => roleId === account.roleId)?.welcomePage,
    tenantName: tenant.tenantName,
    editDeleteTimeLimit: tenant.editDeleteTimeLimit,
    mobileStyleHeadBackgroundColor: tenant.mobileStyleHeadBackgroundColor,
    mobileStyleBottomNavigateBackgroundColor: tenant.mobileStyleBottomNavigateBackgroundColor,
    tenantExtAttrJSON: tenant.tenantExtAttrJSON,
  };
}

/**
 * Gives a copy without the hash; the stored row keeps it.
 */
const withoutPassword = ({ password, ...account }: Stored<Account>) => account;

/** Who logged in last on a device, with the looks of the tenant. */
function latestLogin({ db, body }: OpenCall): LatestLoginRecord | undefined {
  // Logins without a device id are noted as empty and skipped here, or they would all match each
  // other.
  const latest = db.rows(logins).findLast(({ deviceId }) => deviceId && deviceId === body.deviceId);
  const account = latest && db.rows(accounts).find(({ userId }) => userId === latest.userId);
  if (!account) return undefined;
  const { tenantAbbreviation, tenantLogo, tenantLoginBackground, tenantStyleTitle } = tenantOfAccount(db, account);
  return { userCode: account.userCode, tenantAbbreviation, tenantLogo, tenantLoginBackground, tenantStyleTitle };
}

function getUser({ db, body, tenantId }: Call) {
  // An id from another tenant is treated like one that doesn't exist.
  const account = db.rows(accounts).find((row) => row.tenantId === tenantId && same(row.userId, body.userId));
  ensure(account, '该用户不存在');
  return withoutPassword(account);
}

export const accountRoutes: Routes = {
  'POST /biz/version/get_latest_version': { beforeLogin: () => ({ appVersion: '1.0.11' }) },
  'POST /biz/user/get_latest_login_record': { beforeLogin: latestLogin },
  'POST /biz/user/login': { beforeLogin: login },
  'GET /biz/user/logout': {
    beforeLogin: ({ session }) => {
      session.end();
      return true;
    },
  },
  'POST /biz/portal/user/get': getUser,
  'POST /biz/portal/user/modify_user_photo': ({ db, body, user }) => {
    const name = String(body.userPhoto);
    ensure(db.pictures.has(name), '该图片不存在，请重新上传');
    user.userPhoto = name;
    return true;
  },
  'DELETE /biz/role/role_user_delete': ({ db, body, user, session }) => {
    ensure(same(body.userId, user.userId), '没有权限删除其他用户');
    db.remove(accounts, user);
    session.end();
    return true;
  },
};
