import settings from '../../settings.json';
import type { OutsourcingTenantDTO, TenantDTO } from '../../src/pages/organisation/records';
import { addAccount, isCodeTaken, newPassword, removeAccount } from '../account/accounts';
import { accounts } from '../account/tables';
import { ensure, ensureFilled, ensureRight, isEmpty, same, type Body, type Call, type Routes } from '../core/call';
import type { Db, Stored } from '../core/db';
import { membersOf, saveSelection, unlink } from '../core/links';
import { asNumber, countOf } from '../core/numbers';
import { page, records, unique } from '../core/records';
import { menusOf } from '../menus';
import { orders } from '../orders/tables';
import { linesOf } from './facts';
import { grants, orgs, producers, roles, tenants, type Tenant } from './tables';

const orgKind = records('/biz/org', orgs, {
  noun: '组织',
  numbers: ['orgSort'],
  sort: 'orgSort',
  byName: ['getOrgByName', 'orgName'],
  beforeSave: unique('orgName', '该组织名称已存在'),
  beforeDelete: ({ orgId }, { db }) => ensure(!db.isNamed([tenants], 'orgId', orgId), '该组织下还有租户，不能删除'),
});

const UNCHANGED = '********';

function withAdministrator(tenant: Stored<Tenant>, db: Db): TenantDTO {
  const org = db.find(orgs, tenant.orgId);
  const admin = db.find(accounts, tenant.userId);
  return { ...tenant, orgName: org?.orgName, userCode: admin?.userCode, userPwd: UNCHANGED };
}

const required = {
  tenantName: '请输入租户名称',
  tenantContact: '请输入联系人',
  tenantTel: '请输入联系电话',
  userCode: '请输入用户名',
  userPwd: '请输入密码',
  editDeleteTimeLimit: '请输入按钮时效',
  menuTypes: '请选择平台菜单',
};

/** A form's fields as the record keeps them. */
function given(body: Body): Partial<Tenant> {
  const { operateTenantId, tenantId, userId, userCode, userPwd, orgName, ...facts } = body;
  ensureFilled(body, required);
  ensure(String(body.tenantAbbreviation ?? '').length <= 6, '租户简称不可超过6位');
  const hours = Number(body.editDeleteTimeLimit);
  ensure(Number.isInteger(hours) && hours >= 0, '按钮时效应为整数小时');
  const days = isEmpty(body.passwordEffectDuration) ? null : Number(body.passwordEffectDuration);
  ensure(days === null || days > 0, '密码有效时长应为大于 0 的天数');
  const orgId = isEmpty(body.orgId) ? null : Number(body.orgId);
  const adjustFactor = asNumber(body.adjustFactor);
  countOf(adjustFactor, '调节系数');
  return { ...facts, orgId, adjustFactor, editDeleteTimeLimit: hours, passwordEffectDuration: days };
}

const isNew = (db: Db, name: unknown, tenantId?: number) =>
  !db.rows(tenants).some((row) => row.tenantId !== tenantId && row.tenantName === name);

/** A tenant's first account, with a role that holds every menu of the tenant's business lines. */
function addAdministrator(db: Db, tenant: Stored<Tenant>, { userCode, userPwd }: Body) {
  const { tenantId, tenantContact, tenantTel } = tenant;
  const role = { roleName: '管理员', roleSort: 1, enterpriseId: null, welcomePage: 'Home' };
  const { roleId } = db.add(roles, tenantId, role);
  for (const memberId of menuIdsOf(tenantId, db)) db.add(grants, tenantId, { ownerId: roleId, memberId });
  const password = userPwd === UNCHANGED ? settings.defaultTenantAdminPwd : String(userPwd);
  const account = { userCode: String(userCode), userName: tenantContact, userNbr: tenantTel, roleId };
  tenant.userId = addAccount(db, tenantId, account, password).userId;
}

function addTenant(call: Call) {
  const { db, body } = call;
  ensureOperator(call);
  ensure(isNew(db, body.tenantName), '该租户名称已存在');
  ensure(!isCodeTaken(db, body.userCode), '该用户名已被使用');
  const tenant = db.add(tenants, 0, given(body));
  addAdministrator(db, tenant, body);
  return true;
}

const menuIdsOf = (tenantId: number, db: Db) => menusOf(linesOf(tenantId, db)).map(({ menuId }) => menuId);

/** Takes menus of given up business lines from the tenant's roles, and gives new ones to its administrator's. */
function followMenuTypes(db: Db, { tenantId, userId }: Tenant, before: number[]) {
  const now = menuIdsOf(tenantId, db);
  db.removeWhere(grants, (grant) => grant.tenantId === tenantId && !now.includes(grant.memberId));
  const admin = db.find(accounts, userId);
  for (const memberId of now.filter((id) => !before.includes(id))) {
    if (admin) db.add(grants, tenantId, { ownerId: admin.roleId, memberId });
  }
}

function modifyTenant(call: Call) {
  const { db, body, session, tenantId } = call;
  ensureOperator(call);
  const tenant = db.find(tenants, tenantId)!;
  ensure(isNew(db, body.tenantName, tenantId), '该租户名称已存在');
  const changed = given(body);
  const admin = db.find(accounts, tenant.userId);
  ensure(!isCodeTaken(db, body.userCode, admin), '该用户名已被使用');
  const menuIds = menuIdsOf(tenantId, db);
  db.change(tenants, tenant, changed);
  followMenuTypes(db, tenant, menuIds);
  if (!admin) addAdministrator(db, tenant, body);
  else {
    admin.userCode = String(body.userCode);
    if (body.userPwd !== UNCHANGED) {
      Object.assign(admin, newPassword(body.userPwd, true));
      session.endOthers(admin.userId);
    }
  }
  return true;
}

function deleteTenant(call: Call) {
  const { db, tenantId, user } = call;
  ensureOperator(call);
  ensure(tenantId !== user.tenantId, '不能删除自己所在的租户');
  const produces = db.isNamed([orders], 'outsourcingTenantId', tenantId);
  ensure(!produces, '还有订单委托该租户生产，不能删除');
  for (const account of db.rows(accounts).filter((row) => row.tenantId === tenantId)) removeAccount(db, account);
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
    return isOperator ? withAdministrator(tenant, db) : tenant;
  },
  'POST /biz/tenant/getTenantByName': unitByName,
  'POST /biz/tenant/add': addTenant,
  'POST /biz/tenant/modify': modifyTenant,
  'DELETE /biz/tenant/delete': deleteTenant,
  'POST /biz/tenant/outsourcing/add': (call) => {
    ensureOperator(call);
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
