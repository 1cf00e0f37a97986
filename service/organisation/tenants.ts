/*
 * Lets the operator manage tenants and organisations, and lets tenants look up the units that
 * produce for them. A tenant form mixes facts about the tenant with the login of its
 * administrator: `given` checks and keeps the facts, while the login goes to an account that the
 * tenant names in `userId`. Adding a tenant therefore also creates an account and a role with
 * grants, and editing one adjusts the grants when its business lines change. `call.tenantId` is
 * the tenant worked on, which can differ from the user's own.
 */
import settings from '../../settings.json';
import type { MenuDTO } from '../../src/common/records';
import type { OutsourcingTenantDTO, TenantDTO } from '../../src/pages/organisation/records';
import { addAccount, isCodeTaken, newPassword, removeAccount } from '../account/accounts';
import { accounts } from '../account/tables';
import { ensure, ensureFilled, ensureRight, isEmpty, same, type Body, type Call, type Routes } from '../core/call';
import type { Db, Stored } from '../core/db';
import { membersOf, saveSelection, unlink } from '../core/links';
import { asNumber, countOf } from '../core/numbers';
import { page, records, shapedFor, unique } from '../core/records';
import { menusOf, menusOfAdministrator, type Line } from '../menus';
import { orders } from '../orders/tables';
import { linesOf } from './facts';
import { rightsOf } from './rights';
import { grants, orgs, producers, roles, tenants, type Tenant } from './tables';

const orgKind = records('/biz/org', orgs, {
  noun: '组织',
  numbers: ['orgSort'],
  sort: 'orgSort',
  byName: ['getOrgByName', 'orgName'],
  beforeSave: unique('orgName', '该组织名称已存在'),
  // Tenants refer to an organisation by id, so it can go only when none does.
  beforeDelete: ({ orgId }, { db }) => ensure(!db.isNamed([tenants], 'orgId', orgId), '该组织下还有租户，不能删除'),
});

/**
 * Stands in for the password in answers. When a form sends it back, the password was not edited.
 */
const UNCHANGED = '********';

/**
 * Both lookups may find nothing, as a tenant can lack an organisation and its administrator's
 * account can be gone; the fields are then undefined.
 */
function withAdministrator(tenant: Stored<Tenant>, db: Db): TenantDTO {
  const org = db.find(orgs, tenant.orgId);
  const admin = db.find(accounts, tenant.userId);
  return { ...tenant, orgName: org?.orgName, userCode: admin?.userCode, userPwd: UNCHANGED };
}

/**
 * The password is required on edits too; an untouched form meets this with the mask.
 */
const required = {
  tenantName: '请输入租户名称',
  tenantContact: '请输入联系人',
  tenantTel: '请输入联系电话',
  userCode: '请输入用户名',
  userPwd: '请输入密码',
  editDeleteTimeLimit: '请输入按钮时效',
  menuTypes: '请选择平台菜单',
};

const shaped = shapedFor(tenants);

/** A form's fields as the record keeps them. */
function given(body: Body): Partial<Tenant> {
  // Takes out the ids and the fields that belong to the account or the organisation, so a form
  // can't overwrite `tenantId` or `userId` in the record.
  const { operateTenantId, tenantId, userId, userCode, userPwd, orgName, ...facts } = shaped(body);
  ensureFilled(body, required);
  ensure(String(body.tenantAbbreviation ?? '').length <= 6, '租户简称不可超过6位');
  // The check for filled fields has to come first, since Number('') is 0 and 0 hours is allowed.
  // '168' becomes 168, while 1.5 and text are refused.
  const hours = Number(body.editDeleteTimeLimit);
  ensure(Number.isInteger(hours) && hours >= 0, '按钮时效应为整数小时');
  // Empty means no limit is set and is stored as null. Text becomes NaN, which fails `days > 0`
  // like 0 does.
  const days = isEmpty(body.passwordEffectDuration) ? null : Number(body.passwordEffectDuration);
  ensure(days === null || days > 0, '密码有效时长应为大于 0 的天数');
  const orgId = isEmpty(body.orgId) ? null : Number(body.orgId);
  const adjustFactor = asNumber(body.adjustFactor);
  countOf(adjustFactor, '调节系数');
  // The converted values come after the spread so that they replace the raw ones from the form.
  return { ...facts, orgId, adjustFactor, editDeleteTimeLimit: hours, passwordEffectDuration: days };
}

/**
 * When a tenant is added no id is given, so every row is compared; on an edit the tenant's own row
 * is passed over and it may keep its name.
 */
const isNew = (db: Db, name: unknown, tenantId?: number) =>
  !db.rows(tenants).some((row) => row.tenantId !== tenantId && row.tenantName === name);

const idsOf = (menus: MenuDTO[]) => menus.map(({ menuId }) => menuId);

/**
 * The menus depend on the tenant's business lines, so the tenant must be stored before this runs.
 */
function addAdministratorRole(db: Db, tenantId: number) {
  const role = db.add(roles, tenantId, { roleName: '管理员', roleSort: 1, enterpriseId: null, welcomePage: 'Home' });
  const menuIds = idsOf(menusOfAdministrator(linesOf(tenantId, db)));
  for (const memberId of menuIds) db.add(grants, tenantId, { ownerId: role.roleId, memberId });
  return role;
}

/** Adds the account of a tenant's administrator: the first, or one that takes over the role of who has left. */
function addAdministrator(db: Db, tenant: Stored<Tenant>, { userCode, userPwd }: Body) {
  const { tenantId, tenantContact, tenantTel } = tenant;
  // An administrator's role is known by the right to 'RoleList', not by its name. Reusing it keeps
  // the grants a tenant has adjusted.
  const found = db.rows(roles).find((role) => role.tenantId === tenantId && rightsOf(role, db).has('RoleList'));
  const { roleId } = found ?? addAdministratorRole(db, tenantId);
  // The mask comes in here when an edit finds the old administrator's account gone; it must not
  // become the password itself, so the default is used.
  const password = userPwd === UNCHANGED ? settings.defaultTenantAdminPwd : String(userPwd);
  const account = { userCode: String(userCode), userName: tenantContact, userNbr: tenantTel, roleId };
  tenant.userId = addAccount(db, tenantId, account, password).userId;
}

function addTenant(call: Call) {
  const { db, body } = call;
  ensureOperator(call);
  const facts = given(body);
  // Both checks stand before the first write, so a taken name or login leaves no half-made tenant
  // behind.
  ensure(isNew(db, facts.tenantName), '该租户名称已存在');
  ensure(!isCodeTaken(db, body.userCode), '该用户名已被使用');
  const tenant = db.add(tenants, 0, facts);
  addAdministrator(db, tenant, body);
  return true;
}

/** Takes menus of given up business lines from the tenant's roles, and gives new ones to its administrator's. */
function followMenuTypes(db: Db, { tenantId, userId }: Tenant, before: Line[]) {
  const now = linesOf(tenantId, db);
  const offered = idsOf(menusOf(now));
  // Applies to every role of the tenant, not just the administrator's.
  db.removeWhere(grants, (grant) => grant.tenantId === tenantId && !offered.includes(grant.memberId));
  // Relies on `userId` naming an existing account, so a missing administrator has to be replaced
  // before this is called.
  const { roleId } = db.find(accounts, userId)!;
  // Menus offered before count as known even if the role lacks them, so one that was taken from
  // the administrator on purpose isn't given back. Going from 'M' to 'M,D' grants only what 'D'
  // brings in, and the role's present grants are not doubled.
  const known = [...idsOf(menusOf(before)), ...membersOf(db, grants, roleId)];
  for (const memberId of idsOf(menusOfAdministrator(now)).filter((id) => !known.includes(id))) {
    db.add(grants, tenantId, { ownerId: roleId, memberId });
  }
}

function modifyTenant(call: Call) {
  const { db, body, session, tenantId } = call;
  ensureOperator(call);
  const tenant = db.find(tenants, tenantId)!;
  const changed = given(body);
  ensure(isNew(db, changed.tenantName, tenantId), '该租户名称已存在');
  const admin = db.find(accounts, tenant.userId);
  // Passing the present administrator lets the login stay the same.
  ensure(!isCodeTaken(db, body.userCode, admin), '该用户名已被使用');
  // The old phone number and business lines are read before `db.change` alters this same row;
  // afterwards there would be nothing to compare with.
  const { tenantTel } = tenant;
  const lines = linesOf(tenantId, db);
  db.change(tenants, tenant, changed);
  if (!admin) addAdministrator(db, tenant, body);
  else {
    admin.userCode = String(body.userCode);
    // The administrator is asked for it when a new password is due.
    if (tenant.tenantTel !== tenantTel) admin.userNbr = tenant.tenantTel;
    // With the mask sent back, neither the password nor any session is touched.
    if (body.userPwd !== UNCHANGED) {
      Object.assign(admin, newPassword(body.userPwd, true));
      session.endOthers(admin.userId);
    }
  }
  // Comes last because it needs the new `menuTypes` and an administrator's account that exists.
  followMenuTypes(db, tenant, lines);
  return true;
}

function deleteTenant(call: Call) {
  const { db, tenantId, user } = call;
  ensureOperator(call);
  ensure(tenantId !== user.tenantId, '不能删除自己所在的租户');
  const produces = db.isNamed([orders], 'outsourcingTenantId', tenantId);
  ensure(!produces, '还有订单委托该租户生产，不能删除');
  // `filter` makes a new array, so removing accounts doesn't disturb the loop.
  for (const account of db.rows(accounts).filter((row) => row.tenantId === tenantId)) removeAccount(db, account);
  // The tenant may stand on either side of these links. One left behind would lead the lists of
  // outsourcing units to a tenant that can't be found.
  unlink(db, producers, 'ownerId', tenantId);
  unlink(db, producers, 'memberId', tenantId);
  db.remove(tenants, db.find(tenants, tenantId)!);
  return true;
}

function ensureOperator(call: Call) {
  ensureRight(call, 'TenantList');
  ensure(call.isOperator, '没有权限进行该操作');
}

/** All tenants, or those that could produce for a named one. */
function listTenants(call: Call) {
  const { db, body, tenantId } = call;
  ensureOperator(call);
  // Turns a copy round, so the stored order stays as it is.
  const all = db.rows(tenants).toReversed();
  if (isEmpty(body.operateTenantId)) return page(all, body, (tenant) => withAdministrator(tenant, db));
  const units = membersOf(db, producers, tenantId);
  const others = all.filter((tenant) => tenant.tenantId !== tenantId);
  return page(others, body, (tenant) => ({
    ...withAdministrator(tenant, db),
    selected: units.includes(tenant.tenantId) ? 'Y' : 'N',
  }));
}

const outsourcingUnit = ({ tenantId, tenantName, tenantAbbreviation }: Tenant): OutsourcingTenantDTO => ({
  outsourcingTenantId: tenantId,
  outsourcingName: tenantName,
  outsourcingAbbreviation: tenantAbbreviation,
});

/** One of the tenant's outsourcing units by the name that choices show. */
function unitByName({ db, body, tenantId: own }: Call) {
  const units = membersOf(db, producers, own).map((id) => db.find(tenants, id)!);
  // Matches the abbreviation, or the full name where there is none: 北辰窑业 finds the first sample
  // producer, 江右高温材料加工厂 the second.
  const unit = units.find(({ tenantName, tenantAbbreviation }) =>
    same(tenantAbbreviation || tenantName, body.tenantName),
  );
  ensure(unit, '该外协单位不存在');
  const { tenantId, tenantName, tenantAbbreviation } = unit;
  return { tenantId, tenantName, tenantAbbreviation };
}

export const tenantRoutes: Routes = {
  'POST /biz/tenant/list': listTenants,
  'POST /biz/tenant/get': ({ db, tenantId, isOperator }) => {
    const tenant = db.find(tenants, tenantId)!;
    // Others get the bare record, without the organisation's name or the administrator's login.
    return isOperator ? withAdministrator(tenant, db) : tenant;
  },
  'POST /biz/tenant/getTenantByName': unitByName,
  'POST /biz/tenant/add': addTenant,
  'POST /biz/tenant/modify': modifyTenant,
  'DELETE /biz/tenant/delete': deleteTenant,
  'POST /biz/tenant/outsourcing/add': (call) => {
    ensureOperator(call);
    // A tenant can't be its own producer, and ids that no tenant has are turned down.
    const isOther = (id: number) => id !== call.tenantId && call.db.rows(tenants).some((row) => row.tenantId === id);
    return saveSelection(call, producers, call.tenantId, ['tenantIdList', 'oldTenantIdList'], isOther);
  },
  'POST /biz/tenant/outsourcing/list': ({ db, body, tenantId }) =>
    page(
      membersOf(db, producers, tenantId).map((id) => db.find(tenants, id)!),
      body,
      outsourcingUnit,
    ),
  ...orgKind.routes,
};
