/** What the plant makes for one sales contract: some bricks of one type. */
export interface OrderDTO {
  orderId: number;
  /** Names the order on its public page. */
  orderCode: string;
  orderName: string;
  contractId: number;
  contractName?: string;
  customerId: number;
  customerName?: string;
  brickTypeId: number;
  brickTypeName?: string;
  seriesName?: string;
  standardSize?: string | null;
  standardWeight?: number | string | null;
  brickAmount: number | string | null;
  orderWeight: number | string | null;
  contractAmont: number | string | null;
  contractAmountUnit?: string;
  positionId?: number | null;
  positionName?: string | null;
  /** "Y" when the production forms offer the order. */
  display: 'Y' | 'N';
  /** "A" entered, "B" scheduled, "C" to "G" in production, "J" dispatching, "K" closed, "0XX" void. */
  orderState: string;
  orderStateName?: string;
  orderContact?: string | null;
  orderContactTel?: string | null;
  outsourcingId?: number | null;
  /** The tenant that produces the order; null for the own plant. */
  outsourcingTenantId: number | null;
  outsourcingTenantName?: string | null;
  enterpriseName?: string;
  enterpriseAbbreviation?: string | null;
  productionLineId?: number | null;
  schedulingTime?: string | null;
  schedulingProductionTime?: string | null;
  schedulingCompletedTime?: string | null;
  plannedProductionQuantity?: number | string | null;
  /** In kilograms. */
  theorySingleWeight?: number | string | null;
  /** In tonnes. */
  theoryTotalWeight?: number | string | null;
  /** How many bricks went into the kiln, and how many are stored. */
  sinteringAmount?: number;
  storageInAmount?: number;
  /** What the store has of the order's brick type, where a request asks for it. */
  brickTypeStaticSum?: number;
  gmtCreated?: string;
}

/** One production step of an order. */
export interface OrderStateRecordDTO {
  recordId: number;
  checkId: number;
  orderStateName: string;
  /** The step's place among all steps. */
  orderStatorOrdinal: number;
  completeNumber: number | null;
  gmtCreated: string;
  gmtModified: string;
}

export interface OutSourcingProgressDetailDTO {
  productionTime: string;
  completeAmount: number;
}

/** How far an outsourcing unit is with one brick type. */
export interface OutSourcingProgressInfoDTO {
  brickTypeName: string;
  outsourcingTenantName: string;
  contractAmount: number;
  completeAmount?: number | null;
  owingAmount?: number | null;
  semifinishedAmount?: number | null;
  encastageAmount?: number | null;
  goodsAmount?: number | null;
  detailList?: OutSourcingProgressDetailDTO[] | null;
  semiDetailList?: OutSourcingProgressDetailDTO[] | null;
  encastageDetailList?: OutSourcingProgressDetailDTO[] | null;
  goodsDetailList?: OutSourcingProgressDetailDTO[] | null;
}

export interface OutSourcingProgressProductDTO {
  seriesName: string;
  spOutSourcingProgressInfoDTOList?: OutSourcingProgressInfoDTO[] | null;
}

export interface OutSourcingProgressDTO {
  orderName: string;
  customerName: string | null;
  contractName: string | null;
  spOutSourcingProgressProductDTOList?: OutSourcingProgressProductDTO[] | null;
}

/** When an outsourcing unit last recorded progress on an order. */
export interface OutSourcingTrackDTO {
  orderName: string;
  outsourcingName: string;
  outsourcingAbbreviation: string | null;
  semiNewestTime?: string | null;
  encastageNewestTime?: string | null;
  goodsNewestTime?: string | null;
}
