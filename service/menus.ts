import type { MenuDTO } from '../src/common/records';
import type { WelcomePageDTO } from '../src/pages/organisation/records';
import { tiles as account } from './account/tiles';
import { tiles as audits } from './audits/tiles';
import { tiles as campus } from './campus/tiles';
import { tiles as contracts } from './contracts/tiles';
import { tiles as daily } from './daily/tiles';
import { tiles as hospital } from './hospital/tiles';
import { tiles as inspection } from './inspection/tiles';
import { tiles as learning } from './learning/tiles';
import { tiles as masterdata } from './masterdata/tiles';
import { tiles as materials } from './materials/tiles';
import { tiles as medicines } from './medicines/tiles';
import { tiles as orders } from './orders/tiles';
import { tiles as organisation } from './organisation/tiles';
import { tiles as outsourcing } from './outsourcing/tiles';
import { tiles as production } from './production/tiles';
import { tiles as sales } from './sales/tiles';
import { tiles as stock } from './stock/tiles';
import { tiles as supplies } from './supplies/tiles';

/** A section of business lines is granted to the tenants of those lines; `all` to everyone. */
export type Line = 'platform' | 'digital' | 'refractory' | 'college' | 'hospital' | 'all';

/** A tab's code, name and first screen. */
type Tab = [code: string, name: string, line: Line, route?: string];

/** A tile's code, name, picture with its colour, and screen; lines narrow it to tenants of those businesses. */
type Tile = [code: string, name: string, icon: string, colour: Colour, route?: string, ...lines: Line[]];

type Colour = 'blue' | 'green' | 'orange' | 'red' | 'violet';

/** The sections of the workbench in their order. */
export const sections = {
  tenantMenuDataSource: ['租户管理', 'platform'],
  digitalEmployeesMenuDataSource: ['数字化管理', 'digital'],
  courseSchedulingSettingDataSource: ['排课设置', 'college'],
  examManageDataSource: ['考试管理', 'college'],
  pointManageDataSource: ['积分管理', 'digital'],
  saleManageMenuDataSource: ['销售管理', 'refractory'],
  collegeRecruitingMenuDataSource: ['就业实习平台', 'college'],
  hlSuppliesMgrDataSource: ['物资管理', 'hospital'],
  hlMedicineDataSource: ['药品管理', 'hospital'],
  hlSickPersonDataSource: ['病患管理', 'hospital'],
  hospitalLogisticsDataSource: ['平台设置', 'hospital'],
  customerMenuDataSource: ['客户管理', 'refractory'],
  contractMenuDataSource: ['收入管理', 'refractory'],
  contractOutMenuDataSource: ['外协管理', 'refractory'],
  paymentMgrMenuDataSource: ['付款管理', 'refractory'],
  orderMenuDataSource: ['订单管理', 'refractory'],
  materialMenuDataSource: ['原料管理', 'refractory'],
  auditMgrMenuDataSource: ['审核管理', 'refractory', 'hospital'],
  simeFinishedMenuDataSource: ['半成品管理', 'refractory'],
  dryKoleDataSource: ['干燥洞管理', 'refractory'],
  encastagedMenuDataSource: ['装窑管理', 'refractory'],
  temperatureMenuDataSource: ['隧道窑高温区管理', 'refractory'],
  sinteringDataSource: ['烧结管理', 'refractory'],
  unloadedMenuDataSource: ['卸窑管理', 'refractory'],
  checkInMenuDataSource: ['砖料出入库', 'refractory'],
  verifyInternalMenuDataSource: ['自检管理', 'refractory'],
  verifyExternalMenuDataSource: ['质检管理', 'refractory'],
  productCheckDataSource: ['成品检选', 'refractory'],
  storageMenuDataSource: ['库存管理', 'refractory'],
  reportDataSource: ['报表', 'refractory'],
  equipmentInspectionMenuDataSource: ['设备巡检', 'refractory'],
  systemSettingMenuDataSource: ['系统设置', 'all'],
  settingMenuDataSource: ['个人设置', 'all'],
} satisfies Record<string, [name: string, ...lines: Line[]]>;

/** What an area brings to the menus: only screens that exist. */
export interface AreaMenus {
  tabs?: Tab[];
  /** The area's tiles by their sections. */
  tiles?: { [Section in keyof typeof sections]?: Tile[] };
}

/** In the order in which their tiles stand in a section. */
export const areaMenus: AreaMenus[] = [
  organisation,
  masterdata,
  contracts,
  orders,
  production,
  stock,
  audits,
  materials,
  inspection,
  outsourcing,
  daily,
  learning,
  sales,
  campus,
  hospital,
  supplies,
  medicines,
  account,
];

interface Menu extends MenuDTO {
  lines: Line[];
}

const workbench: Menu = { menuId: 1, menuParentId: 0, menuName: '工作台', menuCode: 'HomeStackScreen', lines: ['all'] };

const tabMenus: Menu[] = areaMenus
  .flatMap(({ tabs = [] }) => tabs)
  .map(([menuCode, menuName, line, menuUrl], i) => ({
    menuId: 2 + i,
    menuParentId: 0,
    menuName,
    menuCode,
    menuUrl,
    lines: [line],
  }));

const sectionMenus: Menu[] = [];
const tileMenus: Menu[] = [];
for (const [menuCode, [menuName, ...sectionLines]] of Object.entries(sections)) {
  const tiles = areaMenus.flatMap((area) => area.tiles?.[menuCode as keyof typeof sections] ?? []);
  if (!tiles.length) continue;
  const menuId = 101 + sectionMenus.length;
  sectionMenus.push({ menuId, menuParentId: workbench.menuId, menuName, menuCode, lines: sectionLines });
  for (const [code, name, , , menuUrl, ...lines] of tiles) {
    tileMenus.push({
      menuId: 1001 + tileMenus.length,
      menuParentId: menuId,
      menuName: name,
      menuCode: code,
      menuIcon: `../../assets/icon/workbench/workbench_${code}.png`,
      menuUrl,
      lines: lines.length ? lines : sectionLines,
    });
  }
}

const menus = [workbench, ...tabMenus, ...sectionMenus, ...tileMenus];

export const personalCentre = tabMenus.find(({ menuCode }) => menuCode === 'PersonalCenterStackScreen')!.menuId;

const withoutLines = ({ lines, ...menu }: Menu): MenuDTO => menu;

/** All menus that tenants of these business lines use. */
export const menusOf = (businesses: Line[]) =>
  menus.filter(({ lines }) => lines.some((line) => line === 'all' || businesses.includes(line))).map(withoutLines);

/** The granted menus as a tree, in their order. */
export const menuTree = (granted: number[], parentId = 0): MenuDTO[] =>
  menus
    .filter(({ menuId, menuParentId }) => menuParentId === parentId && granted.includes(menuId))
    .map((menu) => ({ ...withoutLines(menu), menuDTOList: menuTree(granted, menu.menuId) }));

/** The screens that a role can begin with: the workbench, the students' home and what the tiles list. */
export const welcomePages: WelcomePageDTO[] = [
  { pageId: 1, pageName: '工作台', pageComponentName: 'Home' },
  ...[
    ...tabMenus.filter(({ menuUrl }) => menuUrl === 'WelcomePage'),
    ...tileMenus.filter(({ menuUrl }) => menuUrl?.endsWith('List')),
  ].map(({ menuId, menuName, menuUrl }) => ({ pageId: menuId, pageName: menuName, pageComponentName: menuUrl! })),
];
