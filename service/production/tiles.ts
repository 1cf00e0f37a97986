/*
 * Lists the tabs and menu tiles of the production area as plain data. A tab names its screen,
 * label, icon and the list it opens; a tile has a key, label, icon, colour and target, grouped
 * under the name of a menu's data source.
 */
import type { AreaMenus } from '../menus';

/**
 * The target of each tab is also the target of a tile, so a renamed list has to be changed in both
 * places.
 */
export const tiles: AreaMenus = {
  tabs: [
    ['SemiFinishedStackScreen', '半成品管理', 'refractory', 'SemiFinishedList'],
    ['EncastageStackScreen', '装窑管理', 'refractory', 'EncastageList'],
    ['WarmManageStackScreen', '温度管理', 'refractory', 'WarmRecordList'],
    ['SinteringListStackScreen', '烧结管理', 'refractory', 'SinteringList'],
  ],
  tiles: {
    simeFinishedMenuDataSource: [['semi_finished', '半成品点验', 'blocks', 'orange', 'SemiFinishedList']],
    dryKoleDataSource: [
      ['dry_hole', '干燥洞', 'fan', 'orange', 'DryKoleMgrList'],
      ['dry_hole_in', '进干燥洞', 'log-in', 'orange', 'DryKoleInMgrList'],
      ['dry_hole_out', '出干燥洞', 'log-out', 'orange', 'DryKoleOutMgrList'],
      ['dry_hole_cause', '干燥废品原因', 'ban', 'red', 'DryKoleWasteCauseMgrList'],
    ],
    encastagedMenuDataSource: [['encastage', '窑车装窑', 'truck', 'red', 'EncastageList']],
    temperatureMenuDataSource: [
      ['warm_record', '温度记录', 'thermometer', 'red', 'WarmRecordList'],
      ['fire_record', '烧制记录', 'flame', 'red', 'FireRecord'],
    ],
    sinteringDataSource: [['sintering', '窑车烧结', 'flame-kindling', 'red', 'SinteringList']],
    unloadedMenuDataSource: [['unloaded', '窑车卸窑', 'package-open', 'red', 'UnLoadedKilnList']],
    productCheckDataSource: [['product_check', '检选记录', 'list-checks', 'green', 'ProductCheckMgrList']],
  },
};
