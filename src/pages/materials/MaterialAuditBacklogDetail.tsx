import { AuditHistoryBase } from '../audits/AuditHistoryBase';

/** How a purchase request was audited. */
export class MaterialAuditBacklogDetail extends AuditHistoryBase {
  override itemPath = '/biz/material/purchase/get';
  override itemIdKey = 'purchaseId';
}
