/** "I" for the plant's own checks, "E" for inspections with a report. */
export type StandardType = 'I' | 'E';

/** What is inspected as a rule: new standards begin with it. */
export interface VerifyItemTemplateDTO {
  templateId: number;
  templateItemName: string;
  templateItemDefaultValue: string | null;
  standardType: StandardType;
  gmtCreated?: string;
}

/** One requirement of a standard. */
export interface VerifyItemDTO {
  itemId?: number;
  itemName: string;
  itemRefValue: string | null;
  /** "custome" where the name was typed by hand, and can be changed. */
  sourceBy?: 'custome' | null;
}

/** What standards and results have of their order. */
export interface OfInspectedOrder {
  standardType: StandardType;
  orderId: number;
  orderName?: string;
  orderState?: string;
  brickTypeId: number;
  brickTypeName?: string;
  seriesName?: string;
  customerName?: string;
  gmtCreated?: string;
}

/** What the bricks of one order have to be like. */
export interface VerifyStandardDTO extends OfInspectedOrder {
  standardId: number;
  spVerifyItemDTOList: VerifyItemDTO[] | null;
}

/** What one inspection found. */
export interface VerifyResultDTO extends OfInspectedOrder {
  resultId: number;
  standardId: number;
  verifyDate: string;
  reportDate: string;
  verifyAmount: number | string;
  /** A JSON list of `ItemResult`. */
  resultValue: string | null;
  remark: string | null;
  resultDeclare: string | null;
  organization: string | null;
  examine: string | null;
  approval: string | null;
}

/** A requirement with the value that was found for it. */
export interface ItemResult extends Omit<VerifyItemDTO, 'sourceBy'> {
  itemResultValue?: string | null;
}

/** What one class of material weighed in tonnes. */
export interface MaterialSumDTO {
  parentClassifyName: string | null;
  totalWeight: number | null;
}

/** What the plant did on one day, in tonnes where nothing else is said. */
export interface ProductionSummaryDTO {
  materialInList: MaterialSumDTO[] | null;
  materialInTotalWeight: number | null;
  materialInMonthTotalWeight: number | null;
  materialOutList: MaterialSumDTO[] | null;
  materialOutTotalWeight: number | null;
  materialOutMonthTotalWeight: number | null;
  semiFinishedList: { productionLineName: string | null; completeWeight: number | null }[] | null;
  dayCompleteWeight: number | null;
  monthCompleteWeight: number | null;
  spEncastageRecordList:
    { kilnRoadName: string | null; recordAmount: number | null; recordWeight: number | null }[] | null;
  /** Kiln cars. */
  dayRecordAmount: number | null;
  monthEncastageWeight: number | null;
  spSinteringRecordList:
    | {
        kilnRoadName: string | null;
        inCarAmount: number | null;
        outCarAmount: number | null;
        naturalGasValue: number | null;
        /** Cars a day. */
        kilnSpeed: number | null;
        consumption: number | null;
      }[]
    | null;
  /** Gas in cubic metres, and how many of them a tonne took. */
  dayNaturalGasValue: number | null;
  monthNaturalGasValue: number | null;
  dayConsumption: number | null;
  monthConsumption: number | null;
  spProductCheckList:
    | { productionLineName: string | null; productCheckTotalWeight: number | null; qualifiedRate: number | null }[]
    | null;
  dayQualifiedWeight: number | null;
  monthQualifiedWeight: number | null;
  /** From 0 to 1, as all rates are. */
  monthQualifiedRate: number | null;
  yearQualifiedRate: number | null;
  storageOutDetailList: { customerName: string | null; totalWeight: number | null }[] | null;
  storageOutTotalWeight: number | null;
  storageOutMonthTotalWeight: number | null;
}

/** What was made for one contract, in tonnes. */
export interface OutputRow {
  contractName: string | null;
  produceWeight: number;
}

/** What the plant made over some days, stage by stage; stages that weren't asked for lack theirs. */
export interface OutputDTO {
  semiFinishedList: OutputRow[] | null;
  semiFinishedTotalWeight: number | null;
  encastageList: OutputRow[] | null;
  encastageTotalWeight: number | null;
  goodsList: OutputRow[] | null;
  goodsTotalWeight: number | null;
  wasteList: OutputRow[] | null;
  wasteTotalWeight: number | null;
}
