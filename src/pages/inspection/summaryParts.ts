/*
 * Says which fields of the production summary belong to which request, so that a reply can be
 * matched to its part of the whole.
 */
import type { ProductionSummaryDTO } from './records';

/**
 * Partial because the fields are spread over several requests, so some may not be there yet.
 */
export type Summary = Partial<ProductionSummaryDTO>;

/** What each request for the production summary tells, by the last word of its path. */
export const summaryParts = {
  materialInList: ['materialInList', 'materialInTotalWeight', 'materialInMonthTotalWeight'],
  materialOutList: ['materialOutList', 'materialOutTotalWeight', 'materialOutMonthTotalWeight'],
  semiFinishedList: ['semiFinishedList', 'dayCompleteWeight', 'monthCompleteWeight'],
  encastageList: ['spEncastageRecordList', 'dayRecordAmount', 'monthEncastageWeight'],
  sinteringList: [
    'spSinteringRecordList',
    'dayNaturalGasValue',
    'monthNaturalGasValue',
    'dayConsumption',
    'monthConsumption',
  ],
  productCheckList: [
    'spProductCheckList',
    'dayQualifiedWeight',
    'monthQualifiedWeight',
    'monthQualifiedRate',
    'yearQualifiedRate',
  ],
  storageOutList: ['storageOutDetailList', 'storageOutTotalWeight', 'storageOutMonthTotalWeight'],
} satisfies { [path: string]: (keyof Summary)[] };

/**
 * `satisfies` checks the field names above but keeps the keys exact, so this is the union of those
 * keys and not just `string`.
 */
export type SummaryPart = keyof typeof summaryParts;
