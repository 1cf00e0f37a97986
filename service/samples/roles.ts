/*
 * Makes the sample roles and the links that grant them their menus, both from the one list
 * `roles`. A role's id is its place in that list plus one, and `sampleGrants` counts the same way,
 * so a role put in the middle shifts the ids of those after it.
 */
import type { RoleDTO } from '../../src/common/records';
import type { Sample } from '../db';
import type { Link } from '../links';
import { menusOf, type Line } from '../menus';
import { brickPlant, college, hospital, partner, platform, smallPartner } from './tenants';

const own = ['工作台', '个人中心', '个人设置', '个人信息', '修改密码', '登出'];

/** All menus of these lines, but of the tabs only the workbench and the personal centre. */
const everything = (...lines: Line[]) =>
  menusOf(lines).filter(({ menuParentId, menuName }) => menuParentId !== 0 || own.includes(menuName));

/**
 * Matches exact names at any depth of the 'refractory' menus. A name that fits no menu is dropped
 * silently, and naming a parent does not bring its children.
 */
const named = (...names: string[]) => menusOf(['refractory']).filter(({ menuName }) => names.includes(menuName));

const roles = [
  { tenantId: platform, roleName: '平台管理员', menus: everything('platform', 'digital') },
  { tenantId: brickPlant, roleName: '工厂管理员', menus: everything('refractory', 'digital') },
  { tenantId: brickPlant, roleName: '车间工人', menus: named('个人中心') },
  { tenantId: college, roleName: '学院管理员', menus: everything('college', 'digital') },
  { tenantId: hospital, roleName: '后勤管理员', menus: everything('hospital', 'digital') },
  {
    tenantId: brickPlant,
    roleName: '销售员',
    menus: named(...own, '客户管理', '收入管理', '合同管理', '收款节点', '订单管理'),
  },
  {
    tenantId: brickPlant,
    roleName: '排产员',
    menus: named(...own, '订单管理', '排产管理', '订单状态', '外协管理', '外协进度', '外协报表'),
  },
  { tenantId: partner, roleName: '加工厂管理员', menus: everything('refractory') },
  { tenantId: smallPartner, roleName: '管理员', menus: everything('refractory') },
];

export const sampleRoles = (): Sample<RoleDTO>[] =>
  roles.map(({ tenantId, roleName }, i) => ({
    roleId: i + 1,
    tenantId,
    roleName,
    roleSort: (i + 1) * 10,
    enterpriseId: null,
    welcomePage: 'Home',
  }));

/**
 * A link joins a role as `ownerId` to a menu as `memberId`: those of the third role have `ownerId`
 * 3. `linkId` counts on across all roles.
 */
export const sampleGrants = (): Sample<Link>[] =>
  roles
    .flatMap(({ tenantId, menus }, i) => menus.map(({ menuId }) => ({ tenantId, ownerId: i + 1, memberId: menuId })))
    .map((link, i) => ({ linkId: i + 1, ...link }));
