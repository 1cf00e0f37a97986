import type { DeliveryDTO } from '../stock/records';

/** Bricks of an order that its building site received or, on returns, sent back. */
export interface EngineeringAcceptanceDTO {
  acceptanceId: number;
  orderId: number;
  acceptanceAmount: number | string;
  /** In kilograms. */
  pieceWeight: number | string;
  /** In tonnes. */
  totalWeight: number | string;
  /** "O" on returns. */
  acceptanceType?: 'O' | null;
  customerName?: string;
  contractName?: string;
  orderName?: string;
  positionName?: string | null;
  gmtCreated?: string;
}

/** Where pre-laid sets belong: a customer, one of their contracts, and a part of the building. */
export interface SetPlace {
  customerId: number;
  contractId: number;
  positionId: number;
  customerName?: string;
  contractName?: string;
  positionName?: string;
}

/** What went of an order's bricks into some sets. */
export interface BlockworkStorageInDetailDTO {
  orderId: number;
  orderName?: string;
  brickAmount: number | string;
}

/** Sets of bricks that were laid out beforehand. */
export interface BlockworkStorageInDTO extends SetPlace {
  storageInId: number;
  spBlockworkStorageInDetailDTOList: BlockworkStorageInDetailDTO[] | null;
  completedSetNumber: number | string;
  blockworkWorker: string;
  /** Who saved it last. */
  userId: number;
  userName?: string;
  gmtCreated?: string;
}

export interface BlockworkStorageOutDetailDTO extends SetPlace {
  detailId?: number;
  outSetNumber: number | string;
  /** In tonnes. */
  outWeight: number | string;
  packageStyle: string;
  packageStyleName?: string;
}

/** Pre-laid sets on their way to a customer. */
export interface BlockworkStorageOutDTO extends DeliveryDTO {
  spBlockWorkStorageOutDetailDTOList: BlockworkStorageOutDetailDTO[] | null;
}

/** What the yard has of the sets for one place. */
export interface BlockworkInventoryDTO extends SetPlace {
  storageInSetNumber: number | null;
  storageOutSetNumber: number | null;
}

/** One movement in the stock of the sets for one place. */
export interface BlockworkInventoryDetailDTO {
  /** The movement's id, whichever way it went. */
  inventoryDetailId: number;
  beforeInventorySetNumber: number;
  storageInSetNumber: number | null;
  storageOutSetNumber: number | null;
  afterInventorySetNumber: number;
  locationName: string;
  operatorName?: string;
  gmtCreated: string;
}
