/*
 * Lists the inventory records of one material in the direction that a subclass sets as `io`.
 */
import { MaterialListBase } from './MaterialListBase';
import type { MaterialInventoryDTO } from './records';

/** The user's movements of material in one direction. */
export abstract class MovementListBase extends MaterialListBase<MaterialInventoryDTO> {
  abstract io: 'I' | 'O';
  override idKey = 'inventoryId' as const;
  override path = '/biz/material/inventory';
  override historyRoute = 'InventoryAuditBacklogDetail' as const;

  override listPath() {
    return `${this.path}/inventoryList`;
  }

  /**
   * `io` is spread first, so a base filter of the same name would win.
   */
  override requestFilters() {
    return { io: this.io, ...super.requestFilters() };
  }

  /**
   * Without a movement the form gets only the class, and no inventoryId.
   */
  override formParams(movement?: MaterialInventoryDTO) {
    const { classifyId, classifyName } = this.params;
    return { ...(movement && { inventoryId: movement.inventoryId }), classifyId, classifyName };
  }
}
