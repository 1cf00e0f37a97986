/*
 * Shows the menus granted to one role, taken from a role record whose menuDTOList is treated as
 * the whole list. Each card holds one menu with the names of its children as small labels. Grants
 * are chosen in RoleMenuAdd, opened from the header for the tabs or from the workbench card for
 * its tiles. Deleting sends the role's ID along with the menu's, as the menu alone would not tell
 * whose grant is meant.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  Card,
  IconButton,
  Line,
  pageOfAll,
  PagedListScreen,
  RowButton,
  titleOf,
  type MenuDTO,
  type RoleDTO,
  type Routes,
} from '../../common';

/**
 * Matched against menuName to find the one tab that gets the 子菜单 button, so it has to equal the
 * name in the data exactly.
 */
const workbench = '工作台';

/** The tabs granted to a role, each with what it holds. */
export class RoleMenuList extends PagedListScreen<MenuDTO, Routes['RoleMenuList']> {
  override title = titleOf(this.params.roleName, '菜单管理');
  override idKey = 'menuId' as const;
  override path = '/biz/role';
  override parentKey = 'roleId' as const;
  override isPaged = false;

  override listPath() {
    return '/biz/role/getMenuList';
  }

  override requestFilters() {
    return { menuClass: 'C', menuId: 0 };
  }

  /**
   * A missing reply is passed on as it is, while a role without a menuDTOList gives a page with no
   * rows. The two cases stay distinct for the caller.
   */
  override pageOf(data: unknown) {
    const role = data as RoleDTO | null | undefined;
    return role && pageOfAll(role.menuDTOList ?? []);
  }

  private openChoice = (menuParentId: number) =>
    this.open('RoleMenuAdd', { roleId: this.params.roleId!, menuParentId, refresh: this.callBackFunction });

  override renderRightItem() {
    // RoleMenuAdd refuses to load while menuParentId is undefined, so a missing param has to
    // become 0 here, which it reads as the top level.
    const openTabs = () => this.openChoice(this.params.menuParentId ?? 0);
    return <IconButton name="新增" icon={require('../../assets/icon/iconfont/add.png')} onPress={openTabs} />;
  }

  override deleteQuestion({ menuName }: MenuDTO) {
    return `您确定要删除【${menuName}】菜单吗？`;
  }

  override deletePath() {
    return '/biz/role/role_delete_menu';
  }

  override deleteBody({ menuId }: MenuDTO) {
    return { roleId: this.params.roleId, menuId };
  }

  /**
   * Only direct children are drawn; anything nested deeper in menuDTOList would not appear on the
   * card.
   */
  override renderRow(menu: MenuDTO) {
    const buttons = (
      <>
        {this.deleteButton(menu)}
        {menu.menuName === workbench && (
          <RowButton text="子菜单" look="detail" onPress={() => this.openChoice(menu.menuId)} />
        )}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="菜单名称" value={menu.menuName} />
        <View style={styles.children}>
          {menu.menuDTOList?.map(({ menuId, menuName }) => (
            <Text key={menuId} style={styles.child}>
              {menuName}
            </Text>
          ))}
        </View>
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  children: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  child: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 4, color: '#606060', backgroundColor: '#EEEEEE' },
});
