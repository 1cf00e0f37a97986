/*
 * Shows how the stock of one medicine in one pharmacy went up and down. The route's params serve
 * twice: their ids decide whether a request may go out and are then sent as its filters, while
 * their names, price and unit fill the summary, so no medicine record is fetched for it. Each
 * record is reduced to a direction, an amount and the stock before and after.
 */
import { Line, MovementList, numberOf, type Routes } from '../../common';
import type { HlMedicineInventoryDetailDTO } from './records';

/**
 * Falls back to 0 when there is no text or numberOf finds no number in it.
 */
const shown = (text?: string | null) => numberOf(text) ?? 0;

export class HLMedicineInventoryDetailList extends MovementList<
  HlMedicineInventoryDetailDTO,
  Routes['HLMedicineInventoryDetailList']
> {
  override idKey = 'storageInId' as const;
  override path = '/biz/hl/medicine/inventory';

  override listPath() {
    return `${this.path}/detailList`;
  }

  /**
   * An id of 0 or an empty string counts as missing, just like an absent one.
   */
  override canLoad() {
    const { medicineId, hospitalId, pharmacyId } = this.params;
    return !!medicineId && !!hospitalId && !!pharmacyId;
  }

  override requestFilters() {
    const { medicineId, hospitalId, pharmacyId } = this.params;
    return { medicineId, hospitalId, pharmacyId };
  }

  override summary() {
    const { hospitalName, pharmacyName, medicineName, medicineSpec, guidingPrice, unitName } = this.params;
    return [
      `院区：${hospitalName || '-'}`,
      `药房：${pharmacyName || '-'}`,
      `物资名称：${medicineName ?? ''}`,
      `规格型号：${medicineSpec || '-'}`,
      `单价：${guidingPrice || '-'}            单位：${unitName || '-'}`,
    ];
  }

  override movementOf(movement: HlMedicineInventoryDetailDTO) {
    // Text in the storage-in amount makes it an arrival and is also the amount shown. With '5' in
    // and nothing out, isIn is true and '5' is read; with nothing in, the storage-out text is
    // read.
    const { storageInAmountDisplay: cameIn, storageOutAmountDisplay: wentOut } = movement;
    return {
      isIn: !!cameIn,
      amount: shown(cameIn || wentOut),
      before: shown(movement.beforeInventoryAmountDisplay),
      after: shown(movement.afterInventoryAmountDisplay),
      time: movement.gmtCreated,
    };
  }

  override renderDetails({ bookKeeper, operator, doctorName }: HlMedicineInventoryDetailDTO) {
    return (
      <>
        {!!bookKeeper && <Line label="记账人" value={bookKeeper} />}
        {!!operator && <Line label="经办人" value={operator} />}
        {!!doctorName && <Line label="开立医生" value={doctorName} />}
      </>
    );
  }
}
