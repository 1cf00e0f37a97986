/*
 * Holds the menu tiles of the material area as plain data in two groups, one for the store with
 * its gas readings and one for the auditors' backlog and finished work.
 */
import type { AreaMenus } from '../menus';

/**
 * Each tile is a tuple read by position: a key, the label, an icon, a colour and the name of a
 * list screen, so the items can't be reordered. The two audit tiles carry a sixth item,
 * 'refractory', that the others leave out.
 */
export const tiles: AreaMenus = {
  tiles: {
    materialMenuDataSource: [
      ['material_purchase', '原料采购', 'shopping-cart', 'blue', 'CheckClassifyMaterialPurchaseList'],
      ['material_in', '原料入库', 'package-plus', 'blue', 'CheckClassifyMaterialStorageList'],
      ['material_out', '原料出库', 'package-minus', 'blue', 'CheckClassifyMaterialCheckoutList'],
      ['material_stock', '原料库存', 'scale', 'green', 'CheckClassifyMaterialInventoryList'],
      ['material_classify', '原料类别', 'list-tree', 'violet', 'MaterialClassifyList'],
      ['material_small', '原料小类', 'tags', 'violet', 'MaterialSmallClassifyList'],
      ['material_spec', '原料规格', 'ruler', 'violet', 'MaterialSpecList'],
      ['plain_storage', '大类入库', 'log-in', 'orange', 'MaterialStorageList'],
      ['plain_checkout', '大类出库', 'log-out', 'orange', 'MaterialCheckoutList'],
      ['sorting_storage', '分选入库', 'log-in', 'orange', 'SortingStorageList'],
      ['sorting_checkout', '分选出库', 'log-out', 'orange', 'SortingCheckoutList'],
      ['spec_storage', '规格入库', 'log-in', 'orange', 'SpecStorageList'],
      ['spec_checkout', '规格出库', 'log-out', 'orange', 'SpecCheckoutList'],
      ['gas_flow', '天燃气流量', 'gauge', 'red', 'NaturalGasFlowMgrList'],
      ['gas_purchase', '天燃气购进', 'fuel', 'red', 'NaturalGasPurchaseList'],
    ],
    auditMgrMenuDataSource: [
      ['audit_backlog', '我的待办', 'inbox', 'orange', 'MaterialAuditBacklogList', 'refractory'],
      ['audit_done', '我的已办', 'check-check', 'green', 'MaterialAuditDoneList', 'refractory'],
    ],
  },
};
