/*
 * Answers an audit task on a medicine arrival: StorageAuditBase does the work, told here where the
 * document lies and where the answer goes.
 */
import type { HlMedicineStorageInDTO } from '../medicines/records';
import { arrivalHead, StorageAuditBase } from './StorageAuditBase';

export class HLMedicineStorageInAudit extends StorageAuditBase<HlMedicineStorageInDTO> {
  override itemKey = 'medicineStorageInDTOList' as const;
  override itemIdKey = 'storageInId' as const;
  override answerPath = '/medicineStorageInAuditAdd';
  override head = arrivalHead;
}
