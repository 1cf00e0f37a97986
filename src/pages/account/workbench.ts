import { constants, type MenuDTO } from '../../common';

export interface Tile {
  code: string;
  title: string;
  icon?: string;
  route?: string | null;
}

export interface Section {
  heading: string;
  tiles: Tile[];
}

/** The sections that a role can be granted, in the order of the screen. */
const headings = {
  tenantMenuDataSource: '租户管理',
  digitalEmployeesMenuDataSource: '数字化管理',
  courseSchedulingSettingDataSource: '排课设置',
  examManageDataSource: '考试管理',
  pointManageDataSource: '积分管理',
  saleManageMenuDataSource: '销售管理',
  collegeRecruitingMenuDataSource: '就业实习平台',
  hlSuppliesMgrDataSource: '物资管理',
  hlMedicineDataSource: '药品管理',
  hlSickPersonDataSource: '病患管理',
  hospitalLogisticsDataSource: '平台设置',
  customerMenuDataSource: '客户管理',
  contractMenuDataSource: '收入管理',
  contractOutMenuDataSource: '外协管理',
  paymentMgrMenuDataSource: '付款管理',
  orderMenuDataSource: '订单管理',
  materialMenuDataSource: '原料管理',
  auditMgrMenuDataSource: '审核管理',
  simeFinishedMenuDataSource: '半成品管理',
  dryKoleDataSource: '干燥洞管理',
  encastagedMenuDataSource: '装窑管理',
  temperatureMenuDataSource: '隧道窑高温区管理',
  sinteringDataSource: '烧结管理',
  unloadedMenuDataSource: '卸窑管理',
  checkInMenuDataSource: '砖料出入库',
  verifyInternalMenuDataSource: '自检管理',
  verifyExternalMenuDataSource: '质检管理',
  productCheckDataSource: '成品检选',
  storageMenuDataSource: '库存管理',
  reportDataSource: '报表',
  equipmentInspectionMenuDataSource: '设备巡检',
  systemSettingMenuDataSource: '系统设置',
  settingMenuDataSource: '个人设置',
};

const iconPrefix = '../../assets/icon';

const tileOf = (menu: MenuDTO): Tile => ({
  code: menu.menuCode,
  title: menu.menuName,
  icon: menu.menuIcon?.replace(iconPrefix, () => constants.workbenchIconBaseUrl),
  route: menu.menuUrl,
});

/** The sections of a role's workbench with their tiles; of two with one code the later counts. */
export function sectionsOf(menus?: MenuDTO[] | null): Section[] {
  const workbench = menus?.find((menu) => menu.menuCode === 'HomeStackScreen');
  const granted = new Map<string, Tile[]>();
  for (const { menuCode, menuDTOList: tiles } of workbench?.menuDTOList ?? []) {
    if (tiles?.length) granted.set(menuCode, tiles.map(tileOf));
  }
  return Object.entries(headings)
    .filter(([code]) => granted.has(code))
    .map(([code, heading]) => ({ heading, tiles: granted.get(code)! }));
}

/** The sections that begin within a height: each is a heading of 50 above rows of 110 with three tiles. */
export function firstSections(sections: Section[], height: number) {
  let end = 0;
  return sections.filter(({ tiles }) => {
    const start = end;
    end += 50 + 110 * Math.ceil(tiles.length / 3);
    return start < height;
  });
}
