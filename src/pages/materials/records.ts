import type { CompressFileDTO } from '../../common';
import type { Copied } from '../audits/records';

/** A category, a material of one, or a class of a flat list. */
export interface MaterialClassifyDTO {
  classifyId: number;
  classifyName: string;
  /** Null for a category and in flat lists. */
  parentClassifyId: number | null;
  classifySort: number | string | null;
  /** "B", "S" or "G" in flat lists. */
  classifyType: string | null;
  gmtCreated?: string;
  gmtModified?: string | null;
}

/** What every audited record of one material holds. */
interface OfMaterial extends Copied {
  classifyId: number;
  classifyName?: string;
  parentClassifyId?: number;
  parentClassifyName?: string;
  operator: string;
  operatorId: number;
  currentAuditUserId?: number | string | null;
  currentAuditUserName?: string | null;
  /** In lists its name, else its code. */
  auditState?: string;
  auditConfigId?: number | null;
  gmtCreated: string;
  gmtModified?: string | null;
}

export interface MaterialPurchaseDTO extends OfMaterial {
  purchaseId: number;
  /** In tonnes. */
  amount: number | string;
  supplier: string | null;
  unitPrice: number | string | null;
  budget: number | string | null;
  summation: number | string | null;
}

/** Material that came into the store, "I", or left it, "O". */
export interface MaterialInventoryDTO extends OfMaterial {
  inventoryId: number;
  io: string;
  /** In tonnes. */
  weight: number | string;
  ioDate: string | null;
  compressFileList: CompressFileDTO[] | null;
  seriesId: number | null;
  seriesName?: string | null;
  orderId: number | null;
  orderName?: string | null;
  customerName?: string | null;
  /** "Y" 定型, "N" 不定型. */
  materialType: string | null;
  beforeInventoryWeight?: number;
  afterInventoryWeight?: number;
}

/** A plain movement, under the keys of all six kinds. */
export interface PlainMovementDTO {
  checkoutId?: number;
  storageId?: number;
  sortingId?: number;
  classifyId: number;
  classifyName?: string;
  amount: number | string;
  supplier?: string;
  actualCast?: number | string;
  operator: string;
  checkoutTime?: string;
  storageTime?: string;
  gmtCreated: string;
}

/** A reading of a kiln road's gas counter or, with the type "I", a purchase of gas. */
export interface NaturalGasFlowDTO {
  flowId: number;
  flowType: string | null;
  addTime: string;
  flowValue: number | string;
  productionLineId: number | null;
  kilnRoadName?: string | null;
  shiftId: number | '' | null;
  shiftName: string | null;
  staffId: number | '' | null;
  staffName: string | null;
  flowStartValue: number | string | null;
  flowEndValue: number | string | null;
  supplier: string | null;
  operator: string | null;
  leftValue?: number;
  consumeValue?: number;
  gmtCreated: string;
  gmtModified?: string | null;
}
