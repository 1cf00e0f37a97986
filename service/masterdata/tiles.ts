/*
 * Lists the menu entries for master data: three tabs, a group of tiles for equipment and one for
 * system settings. Entries are read by position. The three screens of the tabs also appear as
 * tiles of the second group, so a changed screen name concerns both lists.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tabs: [
    ['KilnCarMgrListStackScreen', '窑车管理', 'refractory', 'KilnCarMgrList'],
    ['MachineMgrListStackScreen', '机台管理', 'refractory', 'MachineMgrList'],
    ['BrickClassifyMgrListStackScreen', '产品管理', 'refractory', 'BrickClassifyMgrList'],
  ],
  tiles: {
    equipmentInspectionMenuDataSource: [
      ['equipment', '设备巡检', 'clipboard-check', 'orange', 'EquipmentMgrList'],
      ['equipment_check', '设备运况', 'monitor', 'orange', 'CheckDepartmentList'],
    ],
    systemSettingMenuDataSource: [
      ['kiln_car_mgr', '窑车管理', 'truck', 'orange', 'KilnCarMgrList', 'refractory'],
      ['machine_mgr', '机台管理', 'cog', 'orange', 'MachineMgrList', 'refractory'],
      ['brick_mgr', '产品管理', 'brick-wall', 'red', 'BrickClassifyMgrList', 'refractory'],
      ['cause_mgr', '废品原因', 'ban', 'red', 'UngradedCauseMgrList', 'refractory'],
      ['position_mgr', '部位管理', 'map-pin', 'red', 'OrderPositionMgrList', 'refractory'],
    ],
  },
};
