import type { Copied } from '../audits/records';

/** What a department's goods leave its store for. */
export const usages = [
  { value: 'A', label: '消耗' },
  { value: 'B', label: '归还' },
  { value: 'C', label: '报废' },
  { value: 'D', label: '借出' },
];

/** The central store "M" or a department's own "D". */
export type StoreFlag = 'M' | 'D';

/** One material of a document, its names as they stood in the catalogue. */
export interface HlStorageDetailDTO {
  materialId: number;
  materialName: string;
  materialModal: string | null;
  unitId: number | null;
  unitName: string | null;
  materialAmount: number | string;
  /** For one unit. */
  materialPrice: number | string | null;
  materialTotalPrice: number | string | null;
}

/** What every storage document tells of its filing; that of a department tells only who handles it, and the remark. */
export interface Filed extends Copied {
  /** Typed: whose name stands here owns the document, beside who submitted it. */
  operator: string;
  receiptRemark: string | null;
  bookKeeper?: string | null;
  bookKeepingDate?: string | null;
  /** The day of the last answer; until then that of the filing. */
  auditDate?: string | null;
  /** Who submitted it. */
  operatorId?: number | null;
  /** In lists in words, else "1" to "4". */
  auditState?: string | null;
  auditConfigId?: number | null;
  /** Who answers next or, at the end, who answered last. */
  currentAuditUserId?: number | null;
  auditUserName?: string | null;
  gmtCreated?: string;
  gmtModified?: string | null;
}

/** Materials that came into the central store or a department's. */
export interface HlStorageInDTO extends Filed {
  storageInId: number;
  storageOutFlag: StoreFlag;
  /** 1 for a purchase, 2 for goods that came back, else an arrival from the central store. */
  sourceId: number | string;
  supplierId: number | null;
  supplierName?: string | null;
  /** Who gave the goods back, or takes those that arrived. */
  backPeople: string | null;
  departmentId: number | null;
  departmentName?: string | null;
  storageInDate: string | null;
  /** The storage-out whose goods came back. */
  storageOutId?: number | null;
  hlStorageInDetailDTOList: HlStorageDetailDTO[] | null;
}

/** Materials that left the central store for a department, or a department's store. */
export interface HlStorageOutDTO extends Filed {
  storageOutId: number;
  storageOutFlag: StoreFlag;
  /** The central form sends 1. */
  sourceId?: number | null;
  toDepartmentId?: number | null;
  /** The department that gets the goods. */
  departmentName?: string | null;
  departmentId?: number | null;
  /** The department that gives them out. */
  departmentDName?: string | null;
  storageOutDate: string | null;
  storageOutTypeId?: number | null;
  storageOutTypeName?: string | null;
  storageOutUsage?: string | null;
  usageName?: string | null;
  carrier?: string | null;
  recipient: string;
  /** "0AB" once the goods came back. */
  storageOutState?: string | null;
  hlStorageOutDetailDTOList: HlStorageDetailDTO[] | null;
}

/** What one store has of one material. */
export interface HlMaterialInventoryDTO {
  materialId: number;
  storageInAmount: number;
  storageOutAmount: number;
}

/** One movement of a material in one store. */
export interface HlMaterialInventoryDetailDTO {
  /** The movement's id, whichever way it went. */
  storageInId: number;
  beforeInventoryAmount: number;
  storageInAmount: number | null;
  storageOutAmount: number | null;
  afterInventoryAmount: number;
  bookKeeper: string | null;
  recipient: string | null;
  carrier: string | null;
  operator: string;
  gmtCreated: string;
}
