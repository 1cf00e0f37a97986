/*
 * Sets up the shared storage audit for medicines: the key of the records, their id and the path
 * for answers.
 */
import { arrivalHead, StorageAuditBase } from '../supplies/StorageAuditBase';
import type { HlMedicineStorageInDTO } from './records';

export class HLMedicineStorageInAudit extends StorageAuditBase<HlMedicineStorageInDTO> {
  override itemKey = 'medicineStorageInDTOList' as const;
  override itemIdKey = 'storageInId' as const;
  override answerPath = '/medicineStorageInAuditAdd';
  override head = arrivalHead;
}
