/*
 * Lists roles as cards that lead on to the users and the menus of each role. The user's own role
 * is left out by a filter in the request, not by dropping rows after loading.
 */
import { Card, constants, Line, PagedListScreen, RowButton, type RoleDTO } from '../../common';

/** The tenant's roles but for the user's own, which nobody may widen for themselves. */
export class RoleList extends PagedListScreen<RoleDTO> {
  override title = '角色管理';
  override noun = '角色';
  override idKey = 'roleId' as const;
  override path = '/biz/role';
  override formRoute = 'RoleAdd' as const;

  override requestFilters() {
    return { excludeRoleIdList: [constants.loginUser?.roleId] };
  }

  override renderRow(role: RoleDTO) {
    const { roleId, roleName } = role;
    // A role without an enterpriseId belongs to the group company, matching the null choice in
    // RoleAdd.
    const company = role.enterpriseId ? role.enterpriseAbbreviation || role.enterpriseName : '集团公司';
    const openUsers = () => this.open('RoleUserList', { roleId, roleName });
    // The 0 stands for the top level: RoleMenuList passes it on to RoleMenuAdd, which then lists
    // tabs instead of the tiles below one.
    const openMenus = () => this.open('RoleMenuList', { roleId, roleName, menuParentId: 0 });
    const buttons = (
      <>
        <RowButton text="员工" look="detail" onPress={openUsers} />
        <RowButton text="菜单" look="detail" onPress={openMenus} />
        {this.rowButtons(role)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="角色名称" value={roleName} />
        <Line label="所属公司" value={company} />
        <Line label="主页面" value={role.welcomePageName} empty="工作台" />
        <Line label="排序" value={role.roleSort} />
      </Card>
    );
  }
}
