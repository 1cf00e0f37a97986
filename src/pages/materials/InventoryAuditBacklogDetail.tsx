import { AuditHistoryBase } from '../audits/AuditHistoryBase';

/** How an arrival or outbound of material was audited. */
export class InventoryAuditBacklogDetail extends AuditHistoryBase {
  override itemPath = '/biz/material/inventory/get';
  override itemIdKey = 'inventoryId';
}
