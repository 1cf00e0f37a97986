/*
 * Shows the audit history of an outgoing document through AuditHistoryBase, fetched by
 * storageOutId.
 */
import { AuditHistoryBase } from '../audits/AuditHistoryBase';

export class HLStorageOutAuditDetail extends AuditHistoryBase {
  override auditTypeCode = 'STORAGE_OUT_M';
  override itemPath = '/biz/hl/storage/out/get';
  override itemIdKey = 'storageOutId';
}
