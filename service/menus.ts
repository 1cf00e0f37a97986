import type { MenuDTO } from '../src/common/records';
import type { RouteName } from '../src/common/routes';
import { headings } from '../src/pages/account/headings';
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

/** A line of business. Each menu is for the tenants in one or several of them, or for `all`. */
export type Line = 'platform' | 'digital' | 'refractory' | 'college' | 'hospital' | 'all';

/** A tab's code, name and first screen. */
type Tab = [code: string, name: string, line: Line, route?: RouteName];

/** A tile's code, name, picture with its colour, and screen; lines narrow it to tenants of those businesses. */
type Tile = [code: string, name: string, icon: string, colour: Colour, route?: RouteName, ...lines: Line[]];

type Colour = 'blue' | 'green' | 'orange' | 'red' | 'violet';

type SectionCode = keyof typeof headings;

/** Whom the workbench's sections are for; those that aren't named here are the brick plants'. */
const linesOfSections: { [Section in SectionCode]?: Line[] } = {
  tenantMenuDataSource: ['platform'],
  digitalEmployeesMenuDataSource: ['digital'],
  courseSchedulingSettingDataSource: ['college'],
  examManageDataSource: ['college'],
  pointManageDataSource: ['digital'],
  collegeRecruitingMenuDataSource: ['college'],
  hlSuppliesMgrDataSource: ['hospital'],
  hlMedicineDataSource: ['hospital'],
  hlSickPersonDataSource: ['hospital'],
  hospitalLogisticsDataSource: ['hospital'],
  auditMgrMenuDataSource: ['refractory', 'hospital'],
  systemSettingMenuDataSource: ['all'],
  settingMenuDataSource: ['all'],
};

/** What an area brings to the menus: only screens that exist. */
export interface AreaMenus {
  tabs?: Tab[];
  /** The area's tiles by their sections. */
  tiles?: { [Section in SectionCode]?: Tile[] };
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
for (const [menuCode, menuName] of Object.entries(headings) as [SectionCode, string][]) {
  const tiles = areaMenus.flatMap((area) => area.tiles?.[menuCode] ?? []);
  if (!tiles.length) continue;
  const sectionLines = linesOfSections[menuCode] ?? ['refractory'];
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

/** The names of the tiles that are of use only to the enterprises' recruiters. */
export const recruiterTiles = ['简历查询', '已邀面试', '我的收藏', '招聘岗位', '面试申请'];

/** What a tenant's administrator gets: the workbench with all tiles but the recruiters', and the personal centre. */
export const menusOfAdministrator = (businesses: Line[]) =>
  menusOf(businesses).filter(({ menuId, menuParentId, menuName }) =>
    menuParentId ? !recruiterTiles.includes(menuName) : [workbench.menuId, personalCentre].includes(menuId),
  );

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
