/*
 * Plain menu data without tabs. Its tiles are spread over three data sources, for contracts,
 * orders and storage, so this area's entries appear among several menus. Each tile is a tuple
 * whose values are told apart by position.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tiles: {
    contractOutMenuDataSource: [
      ['outsourcing_storage_out', '外协出库', 'truck', 'orange', 'OutsourcingStorageOutList'],
    ],
    orderMenuDataSource: [
      ['engineering_acceptance', '工程接收', 'package-check', 'green', 'EngineeringAcceptanceMgrList'],
      ['engineering_back', '工程退货', 'package-x', 'green', 'EngineeringBackMgrList'],
    ],
    storageMenuDataSource: [
      ['blockwork_in', '预砌入库', 'package-plus', 'orange', 'BlockWorkStorageInMgrList'],
      ['blockwork_out', '预砌出库', 'package-minus', 'orange', 'BlockWorkStorageOutMgrList'],
      ['blockwork_inventory', '预砌库存', 'layers', 'orange', 'InventoryBlockWorkList'],
    ],
  },
};
