import { SelectionChips, type MenuDTO, type Routes } from '../../common';

/** Grants a role its tabs, or the tiles below one of them. */
export class RoleMenuAdd extends SelectionChips<MenuDTO, Routes['RoleMenuAdd']> {
  override title = '菜单管理';
  override idKey = 'menuId' as const;
  override nameKey = 'menuName' as const;
  override flag = 'selected' as const;
  override path = '/biz/menu';
  override isPaged = false;
  override parentKey = 'roleId' as const;
  override savePath = '/biz/role/role_add_menu';
  override idLists = ['menuIdList', 'oldMenuIdList'] as const;

  override canLoad() {
    return this.params.menuParentId !== undefined;
  }

  override listPath() {
    return this.params.menuParentId ? '/biz/menu/menu_list_by_top_2_menu_id' : '/biz/menu/list';
  }

  override requestFilters() {
    const { menuParentId } = this.params;
    return { menuClass: 'C', ...(menuParentId ? { menuParentId } : { isRecursive: false }) };
  }

  // A tile's section comes with it and goes with its last tile.
  override idsOf({ menuId, menuParentId }: MenuDTO) {
    return [menuId, menuParentId];
  }
}
