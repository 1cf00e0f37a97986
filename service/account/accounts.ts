import settings from '../../settings.json';
import type { PortalStaffDTO } from '../../src/pages/organisation/records';
import { ccUsers } from '../audits/tables';
import { resumes } from '../campus/tables';
import { ensure, ensureFilled, same } from '../core/call';
import type { Db, Stored } from '../core/db';
import { unlink } from '../core/links';
import { protect } from '../core/password';
import { timeText } from '../core/time';
import { storeKeepers } from '../hospital/tables';
import { scores } from '../learning/tables';
import { holders, roles, staff } from '../organisation/tables';
import { accounts, type Account } from './tables';

/** A user's name as it is now; one who has left keeps the last that was noted. */
export const nameNow = <Noted>(db: Db, userId: unknown, noted: Noted) => db.find(accounts, userId)?.userName ?? noted;

/** Whether another account has a login code, whichever its tenant: people log in without naming theirs. */
export const isCodeTaken = (db: Db, code: unknown, own?: Account) =>
  db.rows(accounts).some((other) => other !== own && same(other.userCode, code));

const ensureFree = (db: Db, code: string) => ensure(!isCodeTaken(db, code), '该登录账号已被使用');

/** What an account keeps of a new password; one that someone else chose has to be changed at the first login. */
export const newPassword = (password: unknown, isFirstPassword: boolean) => ({
  password: protect(String(password)),
  passwordTime: timeText(),
  isFirstPassword,
});

/**
 * An account without a staff record gets the one with its phone number, unless that is another's: points, and a
 * student's résumé, are kept by staff record.
 */
export function findStaff(db: Db, account: Stored<Account>) {
  const isFree = ({ staffId }: PortalStaffDTO) => !db.isNamed([accounts], 'staffId', staffId);
  const found = db.rows(staff).find((one) => one.tenantId === account.tenantId && same(one.staffTel, account.userNbr));
  if (found && isFree(found)) account.staffId ??= found.staffId;
}

type NewAccount = Pick<Account, 'userCode' | 'userName' | 'userNbr' | 'roleId'> & Partial<Account>;

/** Makes an account whose password was chosen by someone else, unless `isFirstPassword` is false. */
export function addAccount(db: Db, tenantId: number, account: NewAccount, password: string) {
  ensureFree(db, account.userCode);
  const facts = { userPhoto: '', lastLoginTime: '', loginTimes: 0, todayLoginTimes: 0 };
  const added = db.add(accounts, tenantId, {
    ...facts,
    ...account,
    ...newPassword(password, account.isFirstPassword ?? true),
  });
  findStaff(db, added);
  return added;
}

/** What the role of those who registered by themselves is called. */
export const strangerRoleName = '注册用户';

/**
 * Gives someone a role in a tenant. Those who registered there by themselves, and so proved their phone number, keep
 * their account and its password; all others get an account with the first password.
 */
export function addMember(db: Db, tenantId: number, account: NewAccount) {
  const registered = db
    .rows(accounts)
    .filter((one) => one.tenantId === tenantId && one.provenNbr === account.userNbr)
    .find(({ roleId }) => db.find(roles, roleId)?.roleName === strangerRoleName);
  if (!registered) return addAccount(db, tenantId, account, settings.defaultTenantAdminPwd);
  const { userCode, ...member } = account;
  return db.change(accounts, registered, { ...member, provenNbr: null });
}

export const accountOfStaff = (db: Db, id: number) => db.rows(accounts).find(({ staffId }) => staffId === id);

/** A student's account follows a corrected name and number, which is the login code too unless that was changed. */
export function followStudent(db: Db, before: PortalStaffDTO, now: PortalStaffDTO) {
  if (!db.find(resumes, before.staffId)) return;
  ensureFilled(now, { staffName: '请输入学生姓名', staffTel: '请输入联系电话' });
  const { staffName, staffTel } = now;
  const account = accountOfStaff(db, before.staffId);
  if (!account) return;
  if (account.userCode === before.staffTel && staffTel !== before.staffTel) {
    ensureFree(db, staffTel!);
    account.userCode = staffTel!;
  }
  Object.assign(account, { userName: staffName, userNbr: staffTel });
}

export function removeAccount(db: Db, account: Stored<Account>) {
  // Nobody sees them any more, yet their courses couldn't be deleted.
  db.removeWhere(scores, ({ userId }) => userId === account.userId);
  for (const table of [holders, ccUsers, storeKeepers]) unlink(db, table, 'memberId', account.userId);
  db.remove(accounts, account);
}
