import type { KilnCarDTO, MachineDTO } from '../masterdata/records';
import type { ProductionLineDTO } from '../organisation/records';

/** A workshop with what a form asked for beside it. */
export interface WorkshopContentDTO extends ProductionLineDTO {
  machineDTOList?: MachineDTO[] | null;
  kilnCarDTOList?: KilnCarDTO[] | null;
  /** The loaded cars, and those in the kiln. */
  stateRKilnCarDTOList?: KilnCarDTO[] | null;
  stateWKilnCarDTOList?: KilnCarDTO[] | null;
}

/** A car with its load and its way through the kiln. */
export interface LoadedCarDTO extends KilnCarDTO {
  spEncastageDetailDTOList?: EncastageDetailDTO[] | null;
  totalBrickAmount?: number | null;
  /** In kilograms. */
  totalWeight?: number | null;
  intoTheKilnTime?: string | null;
  estimatedTimeOfKilnDischarge?: string | null;
}

/** How many bricks of an order one machine formed on one day. */
export interface SemiFinishedCheckDTO {
  checkId: number;
  orderId: number;
  orderName?: string;
  brickTypeId: number;
  machineId: number;
  machineName?: string;
  carrierId: number | null;
  brickAmount: number | string;
  /** All bricks of the order up to this check. */
  completeBrickAmount?: number;
  productionTime: string;
  /** In kilograms. */
  unitWeight: number | string | null;
  inspector: string;
  shiftId: number | string | null;
  shiftName?: string | null;
  /** Joined by ",". */
  staffIds: string | null;
  staffNameList?: string[] | null;
  standIn: string | null;
  wasteNumber: string | null;
  samplingSize: string | null;
  hammerNumber: string | null;
  singleWeight: string | null;
  productionLineId?: number;
  checkState?: string;
  gmtCreated?: string;
}

/** The bricks of one order on a kiln car. */
export interface EncastageDetailDTO {
  detailId?: number;
  orderId: number;
  orderName?: string;
  brickTypeId: number;
  brickTypeName?: string;
  brickAmount: number | string;
  /** What the contract asks for, and what was loaded of it so far. */
  orderBrickAmount?: number;
  accumulateBrickAmount?: number;
}

/** What was stacked on a free kiln car. */
export interface EncastageRecordDTO {
  encastageId: number;
  kilnCarId: number;
  kilnCarName?: string;
  kilnRoadName?: string | null;
  encastageTime: string;
  spEncastageDetailDTOList: EncastageDetailDTO[];
  /** In tonnes. */
  totalWeight?: number;
  gmtCreated?: string;
}

/** A loaded car went into the kiln; perhaps another came out. */
export interface SinteringRecordDTO {
  recordId: number;
  inKilnCarId: number;
  inKilnCarName?: string;
  outKilnCarId: number | null;
  outKilnCarName?: string | null;
  gmtCreated?: string;
}

/** A zone of the kiln. */
export interface WarmAreaDTO {
  warmAreaId: number;
  warmAreaName: string;
}

export interface WarmValue extends WarmAreaDTO {
  warmValue: number;
}

export interface WarmRecordDTO {
  warmRecordId: number;
  kilnCarId: number;
  kilnCarName?: string;
  warmEaraRecordList: WarmValue[];
  gmtCreated?: string;
}

export interface UnloadedKilnDetailDTO {
  detailId?: number;
  brickTypeId: number;
  brickTypeName?: string;
  orderId: number;
  amount: number | string;
  wasteAmount: number | string;
}

/** What came off a car, with the waste among it. */
export interface UnloadedKilnRecordDTO {
  unloadedKilnId: number;
  kilnCarId: number;
  kilnCarName?: string;
  spUnloadedKilnDetailDTOList: UnloadedKilnDetailDTO[];
  gmtCreated?: string;
}

/** A drying tunnel. */
export interface DryHoleDTO {
  dryHoleId: number;
  dryHoleName: string;
}

/** The waste of one cause. */
export interface WasteDetailDTO {
  detailId?: number;
  causeId: number;
  causeTitle?: string;
  wasteNumber: number | string;
}

/** Bricks that went into a drying tunnel or came out. */
export interface DryHoleRecordDTO {
  recordId: number;
  /** "I" in, "O" out. */
  recordType: 'I' | 'O';
  orderId: number;
  orderName?: string;
  qualityGoodsNumber: number | string;
  dryHoleId?: number | null;
  dryHoleName?: string | null;
  spDryHoleWasteDetailDTOList: WasteDetailDTO[] | null;
  productionLineId?: number | null;
  gmtCreated?: string;
}

/** How the fired bricks of an order were sorted. */
export interface ProductCheckDTO {
  checkId: number;
  orderId: number;
  orderName?: string;
  checkTime: string;
  /** In kilograms. */
  pieceWeight: number | string | null;
  goodsNumber: number | string | null;
  temperingNumber: number | string | null;
  secondLevelNumber: number | string | null;
  spProductCheckWasteDetailDTOList: WasteDetailDTO[] | null;
  userId: number;
  productionLineId?: number | null;
  accumulateGoodsNumber?: number;
  /** In tonnes. */
  goodsWeight?: number | null;
  owedAmount?: number | null;
}
