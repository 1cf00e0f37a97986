/*
 * Lists the tiles that supplies adds to two menus, its own and the audit one. Rows are plain
 * tuples of code, label, icon, colour and target name, with a sixth entry on the audit tiles
 * alone, so the order within a row matters.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tiles: {
    hlSuppliesMgrDataSource: [
      ['supplies_in', '物资入库', 'package-plus', 'blue', 'HLStorageInMList'],
      ['supplies_out', '物资出库', 'package-minus', 'blue', 'HLStorageOutMList'],
      ['supplies_stock', '物资库存', 'warehouse', 'green', 'HLMaterialInventoryMList'],
      ['department_in', '科室入库', 'inbox', 'orange', 'HLStorageInDList'],
      ['department_out', '科室出库', 'hand-helping', 'orange', 'HLStorageOutDList'],
      ['department_stock', '科室库存', 'archive', 'green', 'HLMaterialInventoryDList'],
    ],
    auditMgrMenuDataSource: [
      ['storage_in_audit', '入库审核', 'stamp', 'orange', 'HLStorageInAuditList', 'hospital'],
      ['storage_out_audit', '出库审核', 'clipboard-check', 'orange', 'HLStorageOutAuditList', 'hospital'],
    ],
  },
};
