/*
 * Shows the saved lines of one dispensing. Loading and drawing belong to the base, which gets the
 * path, the keys and the rows from here.
 */
import type { Routes } from '../../common';
import type { Fact } from '../supplies/Facts';
import { SavedLinesBase } from '../supplies/SavedLinesBase';
import type { HlMedicineStorageOutDetailDTO } from './records';

export class HLMedicineStorageOutDetailList extends SavedLinesBase<
  HlMedicineStorageOutDetailDTO,
  Routes['HLMedicineStorageOutDetailList']
> {
  override title = '出库明细';
  override idKey = 'medicineId' as const;
  override path = '/biz/hl/medicine/storage/out/detail';
  /**
   * Matches the param that the list of dispensings passes when it opens this screen.
   */
  override parentKey = 'storageOutId' as const;
  override facts: Fact<HlMedicineStorageOutDetailDTO>[] = [
    ['药品名称', 'medicineName', ''],
    ['规格', 'medicineSpec'],
    ['单位', 'unitName'],
    ['出库总量', 'totalAmount'],
    ['用药频率', 'frequency'],
    ['每次用量', 'everyTimeAmount'],
    ['用法', 'medicineUsage'],
    ['金额', 'moneyAmount', ''],
  ];
}
