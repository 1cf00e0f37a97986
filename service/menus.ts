import type { MenuDTO } from '../src/common/records';
import type { WelcomePageDTO } from '../src/pages/organisation/records';

/** A section of a business line is granted to the tenants of that line; `all` to everyone. */
export type Line = 'platform' | 'digital' | 'refractory' | 'college' | 'hospital' | 'all';

const tabs: [code: string, name: string, line: Line, route?: string][] = [
  ['HomeStackScreen', '工作台', 'all'],
  ['TenantStackScreen', '租户管理', 'platform', 'TenantList'],
  ['CustomerListStackScreen', '客户管理', 'refractory', 'CustomerList'],
  ['ContractStackScreen', '合同管理', 'refractory', 'ContractList'],
  ['OrderListStackScreen', '订单管理', 'refractory', 'OrderList'],
  ['OrderSchedulingListStackScreen', '排产管理', 'refractory', 'OrderSchedulingList'],
  ['KilnCarMgrListStackScreen', '窑车管理', 'refractory', 'KilnCarMgrList'],
  ['MachineMgrListStackScreen', '机台管理', 'refractory', 'MachineMgrList'],
  ['BrickClassifyMgrListStackScreen', '产品管理', 'refractory', 'BrickClassifyMgrList'],
  ['RoleListStackScreen', '角色管理', 'all', 'RoleList'],
  ['PersonalCenterStackScreen', '个人中心', 'all'],
];

const sections: [code: string, name: string, line: Line][] = [
  ['tenantMenuDataSource', '租户管理', 'platform'],
  ['digitalEmployeesMenuDataSource', '数字化管理', 'digital'],
  ['courseSchedulingSettingDataSource', '排课设置', 'college'],
  ['examManageDataSource', '考试管理', 'digital'],
  ['pointManageDataSource', '积分管理', 'digital'],
  ['saleManageMenuDataSource', '销售管理', 'refractory'],
  ['collegeRecruitingMenuDataSource', '就业实习平台', 'college'],
  ['hlSuppliesMgrDataSource', '物资管理', 'hospital'],
  ['hlMedicineDataSource', '药品管理', 'hospital'],
  ['hlSickPersonDataSource', '病患管理', 'hospital'],
  ['hospitalLogisticsDataSource', '平台设置', 'hospital'],
  ['customerMenuDataSource', '客户管理', 'refractory'],
  ['contractMenuDataSource', '收入管理', 'refractory'],
  ['contractOutMenuDataSource', '外协管理', 'refractory'],
  ['paymentMgrMenuDataSource', '付款管理', 'refractory'],
  ['orderMenuDataSource', '订单管理', 'refractory'],
  ['materialMenuDataSource', '原料管理', 'refractory'],
  ['auditMgrMenuDataSource', '审核管理', 'refractory'],
  ['simeFinishedMenuDataSource', '半成品管理', 'refractory'],
  ['dryKoleDataSource', '干燥洞管理', 'refractory'],
  ['encastagedMenuDataSource', '装窑管理', 'refractory'],
  ['temperatureMenuDataSource', '隧道窑高温区管理', 'refractory'],
  ['sinteringDataSource', '烧结管理', 'refractory'],
  ['unloadedMenuDataSource', '卸窑管理', 'refractory'],
  ['checkInMenuDataSource', '砖料出入库', 'refractory'],
  ['verifyInternalMenuDataSource', '自检管理', 'refractory'],
  ['verifyExternalMenuDataSource', '质检管理', 'refractory'],
  ['productCheckDataSource', '成品检选', 'refractory'],
  ['storageMenuDataSource', '库存管理', 'refractory'],
  ['reportDataSource', '报表', 'refractory'],
  ['equipmentInspectionMenuDataSource', '设备巡检', 'refractory'],
  ['systemSettingMenuDataSource', '系统设置', 'all'],
  ['settingMenuDataSource', '个人设置', 'all'],
];

/** One line a tile; only screens that exist stand here. A line narrows the tile to tenants of that business. */
const tiles: [section: string, code: string, name: string, icon: string, route?: string, line?: Line][] = [
  ['tenantMenuDataSource', 'org_mgr', '组织管理', 'workbench_org', 'OrgMgrList'],
  ['tenantMenuDataSource', 'tenant_mgr', '租户管理', 'workbench_tenant', 'TenantList'],

  ['customerMenuDataSource', 'customer_mgr', '客户管理', 'workbench_customer', 'CustomerList'],
  ['contractMenuDataSource', 'contract_mgr', '合同管理', 'workbench_contract', 'ContractList'],
  ['contractOutMenuDataSource', 'outsourcing_process', '外协进度', 'workbench_progress', 'OutsourcingProcess'],
  ['contractOutMenuDataSource', 'outsourcing_report', '外协报表', 'workbench_report', 'ExpenditureContractReport'],
  ['orderMenuDataSource', 'order_mgr', '订单管理', 'workbench_order', 'OrderList'],
  ['orderMenuDataSource', 'order_scheduling', '排产管理', 'workbench_scheduling', 'OrderSchedulingList'],
  ['orderMenuDataSource', 'order_operate', '订单状态', 'workbench_order_state', 'OrderOperateList'],
  ['equipmentInspectionMenuDataSource', 'equipment', '设备巡检', 'workbench_equipment', 'EquipmentMgrList'],
  [
    'equipmentInspectionMenuDataSource',
    'equipment_check',
    '设备运况',
    'workbench_equipment_state',
    'CheckDepartmentList',
  ],

  ['systemSettingMenuDataSource', 'role_mgr', '角色管理', 'workbench_role', 'RoleList'],
  ['systemSettingMenuDataSource', 'department_mgr', '部门管理', 'workbench_department', 'DepartmentList'],
  ['systemSettingMenuDataSource', 'staff_mgr', '员工管理', 'workbench_staff', 'PortalStaffMgrList'],
  ['systemSettingMenuDataSource', 'enterprise_mgr', '企业管理', 'workbench_enterprise', 'TenantEnterpriseList'],
  ['systemSettingMenuDataSource', 'tenant_param', '系统配置', 'workbench_param', 'PortalTenantParam'],
  ['systemSettingMenuDataSource', 'line_mgr', '车间管理', 'workbench_workshop', 'ProductionLineMgrList', 'refractory'],
  ['systemSettingMenuDataSource', 'shift_mgr', '班次管理', 'workbench_shift', 'WorkingShiftMgrList', 'refractory'],
  ['systemSettingMenuDataSource', 'kiln_car_mgr', '窑车管理', 'workbench_kiln_car', 'KilnCarMgrList', 'refractory'],
  ['systemSettingMenuDataSource', 'machine_mgr', '机台管理', 'workbench_machine', 'MachineMgrList', 'refractory'],
  ['systemSettingMenuDataSource', 'brick_mgr', '产品管理', 'workbench_brick', 'BrickClassifyMgrList', 'refractory'],
  ['systemSettingMenuDataSource', 'cause_mgr', '废品原因', 'workbench_cause', 'UngradedCauseMgrList', 'refractory'],
  [
    'systemSettingMenuDataSource',
    'position_mgr',
    '部位管理',
    'workbench_position',
    'OrderPositionMgrList',
    'refractory',
  ],

  ['settingMenuDataSource', 'user_info', '个人信息', 'workbench_user_info', 'Profile'],
  ['settingMenuDataSource', 'pwd_reset', '修改密码', 'workbench_modify_pwd', 'ResetPwd'],
  [
    'settingMenuDataSource',
    'own_line',
    '所属车间',
    'workbench_own_workshop',
    'BelongsProductionLineSetting',
    'refractory',
  ],
  ['settingMenuDataSource', 'logout', '登出', 'workbench_logout'],
];

const workbenchId = 1;
const sectionId = (code: string) => 101 + sections.findIndex((section) => section[0] === code);

interface Menu extends MenuDTO {
  line: Line;
}

const tabMenus: Menu[] = tabs.map(([menuCode, menuName, line, menuUrl], i) => ({
  menuId: workbenchId + i,
  menuParentId: 0,
  menuName,
  menuCode,
  menuUrl,
  line,
}));

const sectionMenus: Menu[] = sections
  .filter(([code]) => tiles.some(([section]) => section === code))
  .map(([menuCode, menuName, line]) => ({
    menuId: sectionId(menuCode),
    menuParentId: workbenchId,
    menuName,
    menuCode,
    line,
  }));

const tileMenus: Menu[] = tiles.map(([section, menuCode, menuName, icon, menuUrl, line], i) => ({
  menuId: 1001 + i,
  menuParentId: sectionId(section),
  menuName,
  menuCode,
  menuIcon: `../../assets/icon/workbench/${icon}.png`,
  menuUrl,
  line: line ?? sections.find(([code]) => code === section)![2],
}));

const menus = [...tabMenus, ...sectionMenus, ...tileMenus];

export const personalCentre = tabMenus.find(({ menuCode }) => menuCode === 'PersonalCenterStackScreen')!.menuId;

const withoutLine = ({ line, ...menu }: Menu): MenuDTO => menu;

/** All menus that tenants of these business lines use. */
export const menusOf = (lines: Line[]) =>
  menus.filter(({ line }) => line === 'all' || lines.includes(line)).map(withoutLine);

/** The granted menus as a tree, in their order. */
export const menuTree = (granted: number[], parentId = 0): MenuDTO[] =>
  menus
    .filter(({ menuId, menuParentId }) => menuParentId === parentId && granted.includes(menuId))
    .map((menu) => ({ ...withoutLine(menu), menuDTOList: menuTree(granted, menu.menuId) }));

/** The screens that a role can begin with: the workbench and what its tiles list. */
export const welcomePages: WelcomePageDTO[] = [
  { pageId: 1, pageName: '工作台', pageComponentName: 'Home' },
  ...tileMenus
    .filter(({ menuUrl }) => menuUrl?.endsWith('List'))
    .map(({ menuId, menuName, menuUrl }) => ({ pageId: menuId, pageName: menuName, pageComponentName: menuUrl! })),
];
