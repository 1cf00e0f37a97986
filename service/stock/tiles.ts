/*
 * Lists the tabs and menu tiles of the stock area as plain data, grouped by the menu they belong
 * to.
 */
import type { AreaMenus } from '../menus';

/**
 * Entries are tuples, so the order of their elements matters. StorageInList and StorageOutList
 * each stand in a tab and in a tile; renaming one means changing both places, and tiles with equal
 * labels elsewhere, such as 入库记录, may lead to another screen.
 */
export const tiles: AreaMenus = {
  tabs: [
    ['StorageInListStackScreen', '入库管理', 'refractory', 'StorageInList'],
    ['StorageOutListStackScreen', '出库管理', 'refractory', 'StorageOutList'],
  ],
  tiles: {
    checkInMenuDataSource: [
      ['check_in', '入库记录', 'package-plus', 'green', 'CheckInList'],
      ['check_out', '领料出库', 'package-minus', 'green', 'CheckOutList'],
    ],
    storageMenuDataSource: [
      ['location_area', '库区管理', 'warehouse', 'blue', 'LocationAreaList'],
      ['storage_in', '成品入库', 'package-plus', 'blue', 'StorageInList'],
      ['storage_out', '成品出库', 'truck', 'blue', 'StorageOutList'],
      ['inventory_query', '库存查询', 'search', 'green', 'InventoryQuery'],
      ['inventory_brick_type', '库存清单', 'list', 'green', 'InventoryBrickTypeQuery'],
      ['inventory_location', '清点库存', 'clipboard-check', 'green', 'InventoryLocationQuery'],
      ['inventory_detail', '库存明细', 'scroll-text', 'green', 'InventoryDetailBrickClassifyList'],
      ['inventory_adjust', '库存调整', 'sliders-horizontal', 'violet', 'InventoryAdjust'],
    ],
    reportDataSource: [['yield', '成品率查询', 'percent', 'violet', 'YieldQuery']],
  },
};
