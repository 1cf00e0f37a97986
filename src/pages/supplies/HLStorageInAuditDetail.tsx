/*
 * Shows the audit history of a material arrival through AuditHistoryBase, fetched by storageInId.
 */
import { AuditHistoryBase } from '../audits/AuditHistoryBase';

export class HLStorageInAuditDetail extends AuditHistoryBase {
  override auditTypeCode = 'STORAGE_IN_M';
  override itemPath = '/biz/hl/storage/in/get';
  override itemIdKey = 'storageInId';
}
