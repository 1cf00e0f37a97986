import { accounts, type Account } from '../account/tables';
import { ensure, isEmpty, same, type Actor, type Call, type OpenCall } from '../core/call';
import type { Db, Stored } from '../core/db';
import { membersOf } from '../core/links';
import { ownRecord } from '../core/records';
import { menuTree } from '../menus';
import { platform } from './samples/tenants';
import { grants, producers, roles, tenants } from './tables';

/** The screens that a role opens. */
export function rightsOf({ roleId }: Pick<Account, 'roleId'>, db: Db) {
  const granted = menuTree(membersOf(db, grants, roleId));
  const tiles = granted.flatMap((tab) => tab.menuDTOList ?? []).flatMap((section) => section.menuDTOList ?? []);
  return new Set([...granted, ...tiles].flatMap(({ menuUrl }) => menuUrl || []));
}

/** Keeps people from outside, such as students and recruiters, from roles by which they could widen their rights. */
export function ensureForOutsiders(roleId: unknown, call: Call, message: string) {
  const role = ownRecord(roles, roleId, call, message);
  ensure(!same(roleId, call.user.roleId), '不能选择自己的角色');
  const keepsRoles = rightsOf(role, call.db).has('RoleList');
  ensure(!keepsRoles, `角色“${role.roleName}”可以管理角色和权限，请选择其他角色`);
}

/** What the personal centre needs: all that a role without screens opens, such as that of who registered alone. */
const personal = /^\/biz\/(user|upload|suggest|role\/(get|role_user_delete)|portal\/(user|message\/remind))\b/;

/** What a tenant reads of those who produce for it. */
const openToCustomers = ['/biz/production/line/list', '/biz/storage/location/area/list'];

/** The tenant whose records a call is about: the user's own, or one that the user may act for. */
function tenantOf({ tenantId: own }: Stored<Account>, rights: Set<string>, { body, db }: OpenCall, path: string) {
  const isOperator = own === platform && rights.has('TenantList');
  const named = body.operateTenantId;
  if (isEmpty(named) || same(named, own)) return { tenantId: own, isOperator };
  const tenant = db.find(tenants, named);
  const producesForUser = openToCustomers.includes(path) && membersOf(db, producers, own).some((id) => same(id, named));
  ensure(tenant && (isOperator || producesForUser), '没有权限操作其他租户的数据');
  return { tenantId: tenant.tenantId, isOperator };
}

/** The session's user, with what they may do and for whom. */
export function actorOf(call: OpenCall, path: string): Actor {
  const user = call.db.find(accounts, call.session.userId);
  ensure(user, '登录已失效，请重新登录', 401);
  const rights = rightsOf(user, call.db);
  ensure(rights.size || personal.test(path), '没有权限进行该操作');
  return { user, rights, ...tenantOf(user, rights, call, path) };
}
