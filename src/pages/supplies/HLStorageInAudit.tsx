/*
 * Answers an audit task on a material arrival, giving StorageAuditBase the document's keys, the
 * answer path and the shared arrivalHead.
 */
import type { HlStorageInDTO } from './records';
import { arrivalHead, StorageAuditBase } from './StorageAuditBase';

export class HLStorageInAudit extends StorageAuditBase<HlStorageInDTO> {
  override itemKey = 'storageInDTOList' as const;
  override itemIdKey = 'storageInId' as const;
  override answerPath = '/storageInAuditAdd';
  override head = arrivalHead;
}
