/*
 * Declares the personal centre's tab and its setting tiles as plain data. The logout tile, unlike
 * the others, names no screen.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tabs: [['PersonalCenterStackScreen', '个人中心', 'all']],
  tiles: {
    settingMenuDataSource: [
      ['user_info', '个人信息', 'id-card', 'blue', 'Profile'],
      ['pwd_reset', '修改密码', 'key-round', 'orange', 'ResetPwd'],
      ['own_line', '所属车间', 'warehouse', 'orange', 'BelongsProductionLineSetting', 'refractory'],
      ['logout', '登出', 'log-out', 'red'],
    ],
  },
};
