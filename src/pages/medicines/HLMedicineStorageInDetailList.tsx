/*
 * Shows the saved lines of one storage-in, with all the papers' numbers and dates that the short
 * view in the form leaves out. The base does the work; this class gives it the path, the keys and
 * the rows to draw.
 */
import type { Routes } from '../../common';
import type { Fact } from '../supplies/Facts';
import { SavedLinesBase } from '../supplies/SavedLinesBase';
import type { HlMedicineStorageInDetailDTO } from './records';

export class HLMedicineStorageInDetailList extends SavedLinesBase<
  HlMedicineStorageInDetailDTO,
  Routes['HLMedicineStorageInDetailList']
> {
  override title = '入库明细';
  override idKey = 'medicineId' as const;
  override path = '/biz/hl/medicine/storage/in/detail';
  /**
   * The same name under which the list of storage-ins passes the id along.
   */
  override parentKey = 'storageInId' as const;
  /**
   * Each entry pairs a label with a key of the line, which the type checks against the record.
   */
  override facts: Fact<HlMedicineStorageInDetailDTO>[] = [
    ['名称', 'medicineName', ''],
    ['规格型号', 'medicineSpec'],
    ['单位', 'unitName'],
    ['数量', 'amount', ''],
    ['指导总价', 'guidingPrice', ''],
    ['零售总价', 'salePrice'],
    ['送货单号', 'deliveryNumber'],
    ['资金来源', 'fundSource'],
    ['发票号', 'invoiceNo'],
    ['发票日期', 'invoiceDate', ''],
    ['生产地址', 'productionAddr'],
    ['生产批号', 'productionBatchNumber'],
    ['生产日期', 'productDate', ''],
    ['失效日期', 'productExpDate', ''],
    ['灭菌批号', 'sterilizationBatchNumber'],
  ];
}
