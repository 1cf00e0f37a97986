import { ccUsers } from '../audits/tables';
import { ensure, same } from '../core/call';
import type { Db, Stored } from '../core/db';
import { unlink } from '../core/links';
import { protect } from '../core/password';
import { timeText } from '../core/time';
import { storeKeepers } from '../hospital/tables';
import { holders, staff } from '../organisation/tables';
import { accounts, type Account } from './tables';

/** A user's name as it is now; one who has left keeps the last that was noted. */
export const nameNow = <Noted>(db: Db, userId: unknown, noted: Noted) => db.find(accounts, userId)?.userName ?? noted;

/** An account without a staff record gets the one with its phone number: points are kept by staff record. */
export function findStaff(db: Db, account: Stored<Account>) {
  const found = db.rows(staff).find((one) => one.tenantId === account.tenantId && same(one.staffTel, account.userNbr));
  account.staffId ??= found?.staffId ?? null;
}

type NewAccount = Pick<Account, 'userCode' | 'userName' | 'userNbr' | 'roleId'> & Partial<Account>;

/** Makes an account whose password was chosen by someone else, unless `isFirstPassword` is false. */
export function addAccount(db: Db, tenantId: number, account: NewAccount, password: string) {
  ensure(!db.rows(accounts).some(({ userCode }) => userCode === account.userCode), '该登录账号已被使用');
  const facts = { userPhoto: '', lastLoginTime: '', loginTimes: 0, todayLoginTimes: 0, isFirstPassword: true };
  const added = db.add(accounts, tenantId, {
    ...facts,
    ...account,
    password: protect(password),
    passwordTime: timeText(),
  });
  findStaff(db, added);
  return added;
}

export function removeAccount(db: Db, account: Stored<Account>) {
  for (const table of [holders, ccUsers, storeKeepers]) unlink(db, table, 'memberId', account.userId);
  db.remove(accounts, account);
}
