/*
 * Narrows the shared list of role users to one enterprise, which `parentKey` names among the
 * params.
 */
import type { Routes } from '../../common';
import type { RoleUserDTO } from '../organisation/records';
import { RoleUserListBase } from '../organisation/RoleUserListBase';

/** Who recruits for one enterprise. */
export class EnterpriseRecruiterList extends RoleUserListBase<Routes['EnterpriseRecruiterList']> {
  override title = '专员管理';
  override noun = '专员';
  override hint = '搜索专员姓名/联系电话';
  override nameLabel = '专员姓名';
  override formRoute = 'EnterpriseRecruiterAdd' as const;
  override parentKey = 'enterpriseId' as const;

  override formParams(user?: RoleUserDTO) {
    // A new recruiter takes the enterprise and the role that this list was opened with, an
    // existing one brings its own.
    if (!user) return { ...this.parent, roleId: this.params.roleId };
    const { userId, roleId, enterpriseId } = user;
    return { userId, roleId, enterpriseId };
  }
}
