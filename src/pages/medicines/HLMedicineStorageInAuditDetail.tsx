/*
 * Points the shared audit history at medicine storage-ins by type code, path and id.
 */
import { AuditHistoryBase } from '../audits/AuditHistoryBase';

export class HLMedicineStorageInAuditDetail extends AuditHistoryBase {
  override auditTypeCode = 'MEDICINE_STORAGE_IN';
  override itemPath = '/biz/hl/medicine/storage/in/get';
  override itemIdKey = 'storageInId';
}
