/*
 * Plain menu data for the organisation area, with nothing that runs. Tabs and tiles are tuples, so
 * a value's position decides its role. Tile rows are grouped under the data source that shows
 * them, and two rows in system settings carry a sixth value, 'refractory'.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tabs: [
    ['TenantStackScreen', '租户管理', 'platform', 'TenantList'],
    ['RoleListStackScreen', '角色管理', 'all', 'RoleList'],
  ],
  tiles: {
    tenantMenuDataSource: [
      ['org_mgr', '组织管理', 'network', 'blue', 'OrgMgrList'],
      ['tenant_mgr', '租户管理', 'building', 'blue', 'TenantList'],
    ],
    systemSettingMenuDataSource: [
      ['role_mgr', '角色管理', 'user-cog', 'violet', 'RoleList'],
      ['department_mgr', '部门管理', 'list-tree', 'blue', 'DepartmentList'],
      ['staff_mgr', '员工管理', 'users-round', 'blue', 'PortalStaffMgrList'],
      ['enterprise_mgr', '企业管理', 'store', 'blue', 'TenantEnterpriseList'],
      ['tenant_param', '系统配置', 'sliders-horizontal', 'violet', 'PortalTenantParam'],
      ['line_mgr', '车间管理', 'factory', 'orange', 'ProductionLineMgrList', 'refractory'],
      ['shift_mgr', '班次管理', 'clock', 'orange', 'WorkingShiftMgrList', 'refractory'],
    ],
  },
};
