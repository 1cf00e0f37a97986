import type { MenuDTO } from '../src/common/records';

/** A section of a business line is granted to the tenants of that line; `all` to everyone. */
type Line = 'platform' | 'digital' | 'refractory' | 'college' | 'hospital' | 'all';

const tabs = [
  ['HomeStackScreen', '工作台'],
  ['PersonalCenterStackScreen', '个人中心'],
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

/** One line a tile; only screens that exist stand here. */
const tiles: [section: string, code: string, name: string, icon: string, route?: string][] = [
  ['tenantMenuDataSource', 'org_mgr', '组织管理', 'workbench_org', 'OrgMgrList'],
  ['systemSettingMenuDataSource', 'staff_mgr', '员工管理', 'workbench_staff', 'PortalStaffMgrList'],
  ['settingMenuDataSource', 'user_info', '个人信息', 'workbench_user_info', 'Profile'],
  ['settingMenuDataSource', 'logout', '登出', 'workbench_logout'],
];

const workbenchId = 1;
const sectionId = (code: string) => 101 + sections.findIndex((section) => section[0] === code);

const tabMenus: MenuDTO[] = tabs.map(([menuCode, menuName], i) => ({
  menuId: workbenchId + i,
  menuParentId: 0,
  menuName,
  menuCode,
}));

const tileMenus: MenuDTO[] = tiles.map(([section, menuCode, menuName, icon, menuUrl], i) => ({
  menuId: 1001 + i,
  menuParentId: sectionId(section),
  menuName,
  menuCode,
  menuIcon: `../../assets/icon/workbench/${icon}.png`,
  menuUrl,
}));

const sectionMenus: MenuDTO[] = sections
  .map(([menuCode, menuName]) => ({ menuId: sectionId(menuCode), menuParentId: workbenchId, menuName, menuCode }))
  .filter(({ menuId }) => tileMenus.some((tile) => tile.menuParentId === menuId));

const menus = [...tabMenus, ...sectionMenus, ...tileMenus];

/** The ids of all tabs and of the sections and tiles that tenants of these lines use. */
export function menusOf(...lines: Line[]) {
  const used = sections.filter(([, , line]) => line === 'all' || lines.includes(line)).map(([code]) => sectionId(code));
  return menus
    .filter(({ menuId, menuParentId }) => menuParentId === 0 || used.includes(menuId) || used.includes(menuParentId))
    .map(({ menuId }) => menuId);
}

export const menusNamed = (...names: string[]) =>
  menus.filter(({ menuName }) => names.includes(menuName)).map(({ menuId }) => menuId);

/** The granted menus as a tree, in their order. */
export const menuTree = (granted: number[], parentId = 0): MenuDTO[] =>
  menus
    .filter(({ menuId, menuParentId }) => menuParentId === parentId && granted.includes(menuId))
    .map((menu) => ({ ...menu, menuDTOList: menuTree(granted, menu.menuId) }));
