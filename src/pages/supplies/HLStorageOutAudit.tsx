/*
 * Answers an audit task on outgoing materials. StorageAuditBase finds the document through the
 * keys given here; head picks what is shown of it, with its own keys as the labels.
 */
import type { HlStorageOutDTO } from './records';
import { StorageAuditBase } from './StorageAuditBase';

export class HLStorageOutAudit extends StorageAuditBase<HlStorageOutDTO> {
  override itemKey = 'storageOutDTOList' as const;
  override itemIdKey = 'storageOutId' as const;
  override answerPath = '/storageOutAuditAdd';

  override head(storageOut: Partial<HlStorageOutDTO>) {
    return {
      出库科室: storageOut.departmentName,
      出库类型: storageOut.storageOutTypeName,
      出库日期: storageOut.storageOutDate,
      经办人: storageOut.operator,
      运送人: storageOut.carrier,
      领用人: storageOut.recipient,
    };
  }
}
