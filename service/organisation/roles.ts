/*
 * Manages roles, the menus granted to them and the accounts that act by them. Grants are links
 * from a role (ownerId) to menu ids (memberId), and menuTree turns those ids back into tabs,
 * sections and tiles. Handlers first fetch the role or user that the body names, then check the
 * caller's rights, and only then write. Two rules recur: callers can't change the role they act
 * by, and the right to keep enterprises reaches no further than their recruiters.
 */
import type { RoleDTO } from '../../src/common/records';
import type { RoleUserDTO } from '../../src/pages/organisation/records';
import { addMember, findStaff, isCodeTaken, removeAccount } from '../account/accounts';
import { accounts, type Account } from '../account/tables';
import { ensureNoAuditor } from '../audits/facts';
import { classes, resumes } from '../campus/tables';
import { ensure, ensureFilled, ensureRight, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Stored } from '../core/db';
import { membersOf, saveSelection, unlink } from '../core/links';
import { ownRecord, ownRows, page, records, unique } from '../core/records';
import { menusOf, menuTree, welcomePages } from '../menus';
import { linesOf } from './facts';
import { enterprises, grants, roles, staff } from './tables';

/** Nobody widens the role that they act by. */
const ensureNotOwn = ({ user }: Call, roleId: unknown) => ensure(!same(roleId, user.roleId), '不能修改自己的角色');

/**
 * The common gate for changing a role or its menus: the caller needs the RoleList right and must
 * act by another role.
 */
function ensureOther(call: Call, roleId: unknown) {
  ensureRight(call, 'RoleList');
  ensureNotOwn(call, roleId);
}

const roleKind = records('/biz/role', roles, {
  noun: '角色',
  numbers: ['roleSort', 'enterpriseId'],
  sort: 'roleSort',
  byName: ['getRoleByName', 'roleName'],
  // Without an array in the body no role is left out.
  matches: ({ roleId }, { body }) =>
    !Array.isArray(body.excludeRoleIdList) || !body.excludeRoleIdList.some((id) => same(id, roleId)),
  // These names are looked up on reading and stay undefined for a role without an enterprise or
  // welcome page.
  shown: ({ enterpriseId, welcomePage }, { db }) => {
    const enterprise = db.find(enterprises, enterpriseId);
    return {
      enterpriseName: enterprise?.enterpriseName,
      enterpriseAbbreviation: enterprise?.enterpriseAbbreviation,
      welcomePageName: welcomePages.find(({ pageComponentName }) => pageComponentName === welcomePage)?.pageName,
    };
  },
  beforeSave: (role, others, call) => {
    ensureOther(call, role.roleId);
    // The enterprise is optional, but one that is named has to be found for this call.
    if (!isEmpty(role.enterpriseId)) ownRecord(enterprises, role.enterpriseId, call, '该企业不存在');
    unique<RoleDTO>('roleName', '该角色名称已存在')(role, others);
  },
  // The grants are unlinked last, so a delete that one of the checks refuses leaves the role's
  // menus untouched.
  beforeDelete: ({ roleId }, call) => {
    ensureOther(call, roleId);
    ensure(!call.db.isNamed([accounts], 'roleId', roleId), '该角色下还有员工，不能删除');
    ensure(!call.db.isNamed([classes, enterprises], 'roleId', roleId), '还有班级或企业使用该角色，不能删除');
    unlink(call.db, grants, 'ownerId', roleId);
  },
});

/** The role that a call names, of the tenant that it is about. */
const roleOf = (call: Call) => ownRecord(roles, call.body.roleId, call, '该角色不存在');

function getRole(call: Call): RoleDTO {
  const role = roleOf(call);
  // Users may read the role they act by without the RoleList right; any other role needs it.
  if (role.roleId !== call.user.roleId) ensureRight(call, 'RoleList');
  return call.body.menuClass === 'C'
    ? { ...role, menuDTOList: menuTree(membersOf(call.db, grants, role.roleId)) }
    : role;
}

/** The menus that the role's tenant can grant, each with whether the role holds it. */
function offered(call: Call) {
  // The right is checked here, so the handlers that build on this list needn't ask for it
  // themselves.
  ensureRight(call, 'RoleList');
  const held = membersOf(call.db, grants, roleOf(call).roleId);
  return menusOf(linesOf(call.tenantId, call.db)).map((menu) => ({
    ...menu,
    selected: held.includes(menu.menuId) ? 'Y' : 'N',
  }));
}

/** Only tiles: with its last tile a section goes too. */
function tilesBelow(call: Call) {
  const menus = offered(call);
  // Goes down two levels from the tab that the body names. If tab 1 has section 10 with tiles 101
  // and 102, the result is 101 and 102, and the section only serves as the bridge.
  const sections = menus.filter(({ menuParentId }) => same(menuParentId, call.body.menuParentId));
  return menus.filter(({ menuParentId }) => sections.some(({ menuId }) => menuId === menuParentId));
}

function addMenus(call: Call) {
  const { roleId } = roleOf(call);
  ensureOther(call, roleId);
  // The test passed on accepts only menus from the tenant's own business lines, so a role can't be
  // given one that belongs to another line.
  const ids = offered(call).map(({ menuId }) => menuId);
  return saveSelection(call, grants, roleId, ['menuIdList', 'oldMenuIdList'], (id) => ids.includes(id));
}

function deleteMenu(call: Call) {
  const { roleId } = roleOf(call);
  ensureOther(call, roleId);
  // Only the top level of the role's own tree is searched, so the id has to be that of a tab it
  // holds.
  const tab = menuTree(membersOf(call.db, grants, roleId)).find(({ menuId }) => same(menuId, call.body.menuId));
  ensure(tab, '该菜单不存在');
  const sections = tab.menuDTOList ?? [];
  // The tab goes with its sections and their tiles, as their grants are separate links that would
  // otherwise stay behind.
  const gone = [tab, ...sections, ...sections.flatMap((section) => section.menuDTOList ?? [])];
  const isGone = (id: number) => gone.some(({ menuId }) => menuId === id);
  // The owner is compared as well, because other roles may hold the same menus.
  call.db.removeWhere(grants, ({ ownerId, memberId }) => ownerId === roleId && isGone(memberId));
  return true;
}

/**
 * Fields are picked one by one, so whatever else an account holds stays out of the answer.
 */
const roleUser = ({ userId, userName, userCode, roleId, enterpriseId }: Stored<Account>): RoleUserDTO => ({
  userId,
  userName,
  userCode,
  roleId,
  enterpriseId,
});

/** Who keeps the enterprises keeps their recruiters, who keeps the roles all users. */
function ensureKeeper(call: Call, enterpriseId: unknown) {
  // The enterprise right counts only where an enterprise is given. Callers pass null to insist on
  // the RoleList right.
  if (isEmpty(enterpriseId) || !call.rights.has('PortalEnterpriseList')) ensureRight(call, 'RoleList');
}

function listUsers(call: Call) {
  const { body } = call;
  // The filter below takes users who match the role or the enterprise. Once a role is named the
  // list can reach beyond recruiters, so null is passed even if an enterprise is named too.
  ensureKeeper(call, isEmpty(body.roleId) ? body.enterpriseId : null);
  const word = String(body.searchKeyWord ?? '');
  const users = ownRows(accounts, call)
    .filter((user) => same(user.roleId, body.roleId) || same(user.enterpriseId, body.enterpriseId))
    .filter(({ userName, userCode }) => userName.includes(word) || userCode.includes(word));
  return page(users.reverse(), body, roleUser);
}

function userOf(call: Call) {
  const user = ownRecord(accounts, call.body.userId, call, '该用户不存在');
  // The enterprise stored with the account decides, not one that the body claims.
  ensureKeeper(call, user.enterpriseId);
  return user;
}

/** What the form tells of an account, whose phone number is its login code. */
function given(call: Call, user?: Account) {
  const { userName, userCode, enterpriseId: named } = call.body;
  ensureFilled(call.body, { userName: '请输入员工姓名', userCode: '请输入员工手机号' });
  const enterprise = isEmpty(named) ? undefined : ownRecord(enterprises, named, call, '该企业不存在');
  // An enterprise without a role leaves the form's roleId empty, so this message comes before
  // roleOf would report a missing role.
  const lacksRole = enterprise && isEmpty(call.body.roleId);
  ensure(!lacksRole, '该企业还没有角色，请先在“招聘企业”中编辑该企业，选择企业角色');
  const { roleId } = roleOf(call);
  ensureNotOwn(call, roleId);
  const facts = { userName: String(userName), userCode: String(userCode), roleId };
  // The enterprise right covers the enterprise's role and the one the user already has. If these
  // are 5 and 7, choosing 9 passes null below and so needs the RoleList right.
  const isRecruiters = !!enterprise && [enterprise.roleId, user?.roleId].includes(roleId);
  ensureKeeper(call, isRecruiters ? named : null);
  // Without an enterprise the key is left out altogether, so modifyUser keeps the one an account
  // already has.
  return enterprise ? { ...facts, enterpriseId: enterprise.enterpriseId } : facts;
}

function addUser(call: Call) {
  const account = given(call);
  // A new account starts with its login code as its userNbr too.
  return roleUser(addMember(call.db, call.tenantId, { ...account, userNbr: account.userCode }));
}

function modifyUser(call: Call) {
  const { db } = call;
  const user = userOf(call);
  // The role is checked twice: the user's present one here, the wanted one in given.
  ensureNotOwn(call, user.roleId);
  const changed = given(call, user);
  ensure(!isCodeTaken(db, changed.userCode, user), '该手机号已被其他账号使用');
  // This has to come before the assignment below, which overwrites the old code. The number
  // follows only when the code changes, so a userNbr that differs survives other edits.
  if (changed.userCode !== user.userCode) user.userNbr = changed.userCode;
  Object.assign(user, changed);
  // A student's name and number are one with those of the résumé, whose next save would bring the old ones back.
  const { staffId, userName: staffName, userNbr: staffTel } = user;
  // Finding a résumé under the staffId is what marks the account as a student's.
  if (db.find(resumes, staffId)) db.change(staff, db.find(staff, staffId)!, { staffName, staffTel });
  findStaff(db, user);
  return true;
}

function deleteUser(call: Call) {
  const { db, body, user, session } = call;
  // Removing one's own account skips the keeper and role checks, but the auditor check below still
  // applies.
  const isSelf = same(body.userId, user.userId);
  const gone = isSelf ? user : userOf(call);
  if (!isSelf) ensureNotOwn(call, gone.roleId);
  ensureNoAuditor(db, gone.userId);
  removeAccount(db, gone);
  // The session ends only after the removal has gone through, so a refused request leaves the user
  // logged in.
  if (isSelf) session.end();
  return true;
}

export const roleRoutes: Routes = {
  ...roleKind.routes,
  'POST /biz/role/get': getRole,
  'POST /biz/portal/welcome/page/list': ({ db, body, tenantId }) => {
    // 'Home' is open to every tenant. The other pages are offered only if a menu of the tenant's
    // lines leads to them.
    const routes = menusOf(linesOf(tenantId, db)).map(({ menuUrl }) => menuUrl);
    return page(
      welcomePages.filter(({ pageComponentName: name }) => name === 'Home' || routes.includes(name)),
      body,
    );
  },
  'POST /biz/role/getMenuList': (call) => {
    // Unlike getRole, this asks for the right even when the role is the caller's own.
    ensureRight(call, 'RoleList');
    const role = roleOf(call);
    return { ...role, menuDTOList: menuTree(membersOf(call.db, grants, role.roleId)) };
  },
  'POST /biz/menu/list': (call) => offered(call).filter(({ menuParentId }) => menuParentId === 0),
  'POST /biz/menu/menu_list_by_top_2_menu_id': tilesBelow,
  'POST /biz/role/role_add_menu': addMenus,
  'DELETE /biz/role/role_delete_menu': deleteMenu,
  'POST /biz/role/role_user_list': listUsers,
  'POST /biz/role/get_role_user': (call) => roleUser(userOf(call)),
  'POST /biz/role/role_user_add': addUser,
  'POST /biz/role/role_user_modify': modifyUser,
  'DELETE /biz/role/role_user_delete': deleteUser,
};
