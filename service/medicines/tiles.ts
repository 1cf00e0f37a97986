/*
 * Puts three tiles into the medicine section; naming no lines of their own, they take the
 * section's.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tiles: {
    hlMedicineDataSource: [
      ['medicine_in', '药品入库', 'pill-bottle', 'blue', 'HLMedicineStorageInList'],
      ['medicine_out', '药品出库', 'syringe', 'orange', 'HLMedicineStorageOutList'],
      ['medicine_stock', '药品库存', 'briefcase-medical', 'green', 'HLMedicineInventoryMList'],
    ],
  },
};
