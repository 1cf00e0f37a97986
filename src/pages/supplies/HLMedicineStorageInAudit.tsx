import type { HlMedicineStorageInDTO } from '../medicines/records';
import { StorageAuditBase } from './StorageAuditBase';

export class HLMedicineStorageInAudit extends StorageAuditBase<HlMedicineStorageInDTO> {
  override itemKey = 'medicineStorageInDTOList' as const;
  override itemIdKey = 'storageInId' as const;
  override answerPath = '/medicineStorageInAuditAdd';

  override head({ backPeople, supplierName, storageInDate, operator }: Partial<HlMedicineStorageInDTO>) {
    return { 供货单位: backPeople || supplierName, 入库日期: storageInDate, 经办人: operator };
  }
}
