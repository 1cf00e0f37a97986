/*
 * Adapts the shared account list to one role, with its own title, labels and form.
 */
import { titleOf, type Routes } from '../../common';
import type { RoleUserDTO } from './records';
import { RoleUserListBase } from './RoleUserListBase';

/** The accounts of one role. */
export class RoleUserList extends RoleUserListBase<Routes['RoleUserList']> {
  override title = titleOf(this.params.roleName, '员工管理');
  override noun = '用户';
  override hint = '员工姓名或联系电话';
  override nameLabel = '员工姓名';
  override formRoute = 'RoleUserAdd' as const;
  override parentKey = 'roleId' as const;

  /**
   * An existing user is opened with the roleId of its own record; a new one gets the base's
   * params.
   */
  override formParams(user?: RoleUserDTO) {
    return user ? { userId: user.userId, roleId: user.roleId } : super.formParams();
  }
}
