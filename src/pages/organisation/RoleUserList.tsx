import { Card, Line, SearchList, titleOf, type Routes } from '../../common';
import type { RoleUserDTO } from './records';

/** The accounts of one role. */
export class RoleUserList extends SearchList<RoleUserDTO, Routes['RoleUserList']> {
  override title = titleOf(this.params.roleName, '员工管理');
  override noun = '用户';
  override hint = '员工姓名或联系电话';
  override idKey = 'userId' as const;
  override path = '/biz/role';
  override formRoute = 'RoleUserAdd' as const;
  override parentKey = 'roleId' as const;

  override listPath() {
    return '/biz/role/role_user_list';
  }

  override deletePath() {
    return '/biz/role/role_user_delete';
  }

  override confirmedText({ userId }: RoleUserDTO) {
    return `点击了确定${userId}`;
  }

  override initialFilters() {
    return { searchKeyWord: null };
  }

  override formParams(user?: RoleUserDTO) {
    return user ? { userId: user.userId, roleId: user.roleId } : super.formParams();
  }

  override renderRow(user: RoleUserDTO) {
    return (
      <Card buttons={this.rowButtons(user)}>
        <Line label="员工姓名" value={user.userName} />
        <Line label="联系电话" value={user.userCode} />
      </Card>
    );
  }
}
