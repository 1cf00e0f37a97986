import { constants, type MenuDTO } from '../../common';
import { headings } from './headings';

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
