/*
 * Lets strangers register an account in a tenant after proving their phone number. sendCode stores
 * a code for the number, and register accepts only a recent one that was sent for a registration.
 * The new account gets a role that strangerRole finds or makes for the tenant, and the used code
 * is removed.
 */
import { randomInt } from 'node:crypto';
import { isMobileNumber } from '../../src/common/text';
import { ensure, ensureFilled, same, type OpenCall, type Routes } from '../core/call';
import type { Db } from '../core/db';
import { membersOf } from '../core/links';
import { hoursAgo } from '../core/time';
import { personalCentre } from '../menus';
import { platform } from '../organisation/samples/tenants';
import { grants, roles, tenants } from '../organisation/tables';
import { addAccount, strangerRoleName } from './accounts';
import { smsCodes } from './tables';

/** Companies that a stranger can register into. */
const openTenants = (db: Db) => db.rows(tenants).filter(({ tenantId }) => tenantId !== platform);

function sendCode({ db, body }: OpenCall) {
  const tenant = db.find(tenants, body.tenantId);
  ensure(tenant, '请选择租户');
  ensure(isMobileNumber(body.accNbr), '电话格式错误');
  // The upper bound is exclusive, so codes run from 100000 to 999999 and have six digits.
  const code = String(randomInt(100_000, 1_000_000));
  const accNbr = String(body.accNbr);
  db.add(smsCodes, tenant.tenantId, { accNbr, moduleCode: String(body.moduleCode), code });
  // The ten minutes promised here are enforced in register as hoursAgo(1 / 6); change both
  // together.
  console.log(`短信 ${accNbr}：您的验证码是 ${code}，10 分钟内有效`);
  return true;
}

/** The role of those who registered in a tenant by themselves: it opens the personal centre and nothing else. */
function strangerRole(db: Db, tenantId: number) {
  // A role that was given further menus no longer fits, so strangers get a new one instead of
  // those menus. A role without menus fits too, as every holds for an empty list.
  const isPlain = (roleId: number) => membersOf(db, grants, roleId).every((menuId) => menuId === personalCentre);
  const found = db
    .rows(roles)
    .find((role) => role.tenantId === tenantId && role.roleName === strangerRoleName && isPlain(role.roleId));
  if (found) return found.roleId;
  const { roleId } = db.add(roles, tenantId, { roleName: strangerRoleName, roleSort: 99, enterpriseId: null });
  db.add(grants, tenantId, { ownerId: roleId, memberId: personalCentre });
  return roleId;
}

function register({ db, body }: OpenCall) {
  const { userCode, userPwd, userName, userNbr, userEmail, verificationCode } = body;
  const tenant = openTenants(db).find(({ tenantId }) => same(tenantId, body.tenantId));
  ensure(tenant, '请选择租户');
  ensureFilled(body, {
    userCode: '请输入登录账号',
    userPwd: '请输入新密码',
    userName: '请输入姓名',
    userNbr: '请输入电话',
  });
  // While a newer code is stored for the number, an older one is refused even within its ten
  // minutes.
  const sent = db.rows(smsCodes).findLast((row) => row.moduleCode === 'R' && row.accNbr === userNbr);
  ensure(sent && sent.gmtCreated > hoursAgo(1 / 6) && same(sent.code, verificationCode), '验证码错误或已失效');

  const account = {
    userCode: String(userCode),
    userName: String(userName),
    userNbr: String(userNbr),
    provenNbr: String(userNbr),
    userEmail: String(userEmail ?? ''),
    roleId: strangerRole(db, tenant.tenantId),
    isFirstPassword: false,
  };
  addAccount(db, tenant.tenantId, account, String(userPwd));
  // Comes after addAccount, so that an error there leaves the code usable for another try.
  db.remove(smsCodes, sent);
  return true;
}

export const registrationRoutes: Routes = {
  'POST /biz/tenant/register_show_tenant_list': {
    // Without a search word the filter looks for an empty text, which every name includes.
    beforeLogin: ({ db, body }) =>
      openTenants(db)
        .filter(({ tenantName }) => tenantName.includes(String(body.searchKeyWord ?? '')))
        .map(({ tenantId, tenantName }) => ({ tenantId, tenantName })),
  },
  'POST /biz/user/send_verification_sms_by_module_code': { beforeLogin: sendCode },
  'POST /biz/user/register': { beforeLogin: register },
};
