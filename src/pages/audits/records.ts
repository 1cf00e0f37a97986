import type { MaterialInventoryDTO, MaterialPurchaseDTO } from '../materials/records';
import type { HlMedicineStorageInDTO } from '../medicines/records';
import type { HlStorageInDTO, HlStorageOutDTO } from '../supplies/records';

export const paymentModes = [
  { value: 'E', label: '电子承兑' },
  { value: 'C', label: '现金支付' },
  { value: 'B', label: '银行转账' },
];

/** A named way from auditor to auditor, for items of one type. */
export interface AuditConfigDTO {
  auditConfigId: number;
  auditConfigName: string;
  auditTypeCode: string;
  auditTypeName?: string;
  auditConfigSort: number | string;
}

export interface AuditTypeDTO {
  auditTypeCode: string;
  auditTypeName: string;
}

/** One auditor's place on the way. */
export interface AuditNodeDTO {
  nodeId: number;
  nodeName: string;
  userId: number;
  userName?: string;
  nodeSort: number | string;
  auditConfigId: number;
  fillDataIdList: { fillDataId: number }[];
}

/** What an auditor can be asked to add to an item. */
export interface AuditFillDataDTO {
  fillDataId: number;
  fillData: string | null;
  fillDataDesc: string;
}

/** A user who gets a copy of every item that goes this way. */
export interface AuditCcConfigDTO {
  ccConfigId: number;
  auditConfigId: number;
  userName: string;
  gmtCreated: string;
}

/** One user's copy of one item: "0AA" unread or "0AB" read. */
export interface AuditCcRecordDTO {
  recordId: number;
  ccRecordState: string;
}

/** What lists of audited items tell of a copy, beside the item itself. */
export interface Copied {
  ccRecordId?: number | null;
  ccRecordState?: string | null;
}

/** What a node's auditor is asked about one item, and has answered: "I" while it waits, "Y" or "N". */
export interface AuditNodeRecordDTO {
  recordId: number;
  auditItemId: number;
  auditTypeCode: string;
  nodeId: number;
  nodeName: string;
  auditUserId: number;
  userName: string;
  auditResult: string;
  auditOpinion?: string | null;
  fillDataList?: string[] | null;
  gmtCreated: string;
  gmtModified?: string | null;
  /** The item, under the key of its kind. */
  paymentApplyAuditList?: PaymentApplyAuditDTO[] | null;
  materialPurchaseList?: MaterialPurchaseDTO[] | null;
  materialInventoryList?: MaterialInventoryDTO[] | null;
  storageInDTOList?: HlStorageInDTO[] | null;
  storageOutDTOList?: HlStorageOutDTO[] | null;
  medicineStorageInDTOList?: HlMedicineStorageInDTO[] | null;
}

export interface PaymentClassDTO {
  paymentClassId: number;
  paymentClassName: string;
  paymentClassSort: number | string;
}

/** An application for one payment. */
export interface PaymentApplyAuditDTO extends Copied {
  applyAuditId: number;
  paymentApplyName: string;
  customerId: number;
  paymentClassId: number;
  paymentDate: string;
  paymentAmount: number | string;
  paymentReason: string | null;
  paymentMode: string;
  applyUserId: number;
  applyUserName: string;
  customerName?: string;
  bankAccountHolder?: string;
  bankOfDeposit?: string;
  bankAccount?: string;
  paymentClassName?: string;
  paymentModeName?: string;
  auditState?: string;
  auditStateName?: string;
  auditUserId?: number | string | null;
  auditUserName?: string | null;
  auditPatchAttach?: string | null;
  auditConfigId?: number | null;
  gmtCreated: string;
  gmtModified?: string | null;
}
