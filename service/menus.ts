import type { MenuDTO } from '../src/common/records';
import type { WelcomePageDTO } from '../src/pages/organisation/records';
import { areaMenus, sections, type Line } from './organisation/tiles';

export type { Line };

interface Menu extends MenuDTO {
  line: Line;
}

const areas = Object.values(areaMenus);
const workbench: Menu = { menuId: 1, menuParentId: 0, menuName: '工作台', menuCode: 'HomeStackScreen', line: 'all' };

const tabMenus: Menu[] = areas
  .flatMap(({ tabs = [] }) => tabs)
  .map(([menuCode, menuName, line, menuUrl], i) => ({
    menuId: 2 + i,
    menuParentId: 0,
    menuName,
    menuCode,
    menuUrl,
    line,
  }));

const sectionMenus: Menu[] = [];
const tileMenus: Menu[] = [];
for (const [menuCode, [menuName, sectionLine]] of Object.entries(sections)) {
  const tiles = areas.flatMap((area) => area.tiles?.[menuCode as keyof typeof sections] ?? []);
  if (!tiles.length) continue;
  const menuId = 101 + sectionMenus.length;
  sectionMenus.push({ menuId, menuParentId: workbench.menuId, menuName, menuCode, line: sectionLine });
  for (const [code, name, , , menuUrl, line = sectionLine] of tiles) {
    tileMenus.push({
      menuId: 1001 + tileMenus.length,
      menuParentId: menuId,
      menuName: name,
      menuCode: code,
      menuIcon: `../../assets/icon/workbench/workbench_${code}.png`,
      menuUrl,
      line,
    });
  }
}

const menus = [workbench, ...tabMenus, ...sectionMenus, ...tileMenus];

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
