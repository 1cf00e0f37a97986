import type { HlStorageInDTO } from './records';
import { StorageAuditBase } from './StorageAuditBase';

export class HLStorageInAudit extends StorageAuditBase<HlStorageInDTO> {
  override itemKey = 'storageInDTOList' as const;
  override itemIdKey = 'storageInId' as const;
  override answerPath = '/storageInAuditAdd';

  override head({ backPeople, supplierName, storageInDate, operator }: Partial<HlStorageInDTO>) {
    return { 供货单位: backPeople || supplierName, 入库日期: storageInDate, 经办人: operator };
  }
}
