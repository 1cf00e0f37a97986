import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {};
