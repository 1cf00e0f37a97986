/*
 * Keeps the roles with their menu ids and answers a user's request for their own role.
 */
import type { RoleDTO } from '../src/common/records';
import { ensure, same, type Routes } from './call';
import type { Table } from './db';
import { menuTree } from './menus';
import { sampleRoles } from './samples/roles';

export interface Role extends Omit<RoleDTO, 'menuDTOList'> {
  /** The menus granted to the role. */
  menuIds: number[];
}

export const roles: Table<Role> = { id: 'roleId', sample: sampleRoles };

export const roleRoutes: Routes = {
  'POST /biz/role/get': ({ db, body, user }): RoleDTO => {
    const found = db.rows(roles).find(({ roleId }) => roleId === user.roleId);
    ensure(found && same(body.roleId, user.roleId), '没有权限查看该角色');
    // The bare ids stay out of the answer; the menu tree made from them is added only for class
    // 'C'.
    const { menuIds, ...facts } = found;
    return body.menuClass === 'C' ? { ...facts, menuDTOList: menuTree(menuIds) } : facts;
  },
};
