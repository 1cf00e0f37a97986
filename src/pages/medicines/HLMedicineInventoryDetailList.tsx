import { Line, numberOf, type Routes } from '../../common';
import { StockMovementsBase } from '../supplies/StockMovementsBase';
import type { HlMedicineInventoryDetailDTO } from './records';

const shown = (text?: string | null) => numberOf(text) ?? 0;

export class HLMedicineInventoryDetailList extends StockMovementsBase<
  HlMedicineInventoryDetailDTO,
  Routes['HLMedicineInventoryDetailList']
> {
  override path = '/biz/hl/medicine/inventory';

  override canLoad() {
    const { medicineId, hospitalId, pharmacyId } = this.params;
    return !!medicineId && !!hospitalId && !!pharmacyId;
  }

  override requestFilters() {
    const { medicineId, hospitalId, pharmacyId } = this.params;
    return { medicineId, hospitalId, pharmacyId };
  }

  override summary() {
    const { hospitalName, pharmacyName, medicineName = '', medicineSpec, guidingPrice, unitName } = this.params;
    return [
      `院区：${hospitalName || '-'}`,
      `药房：${pharmacyName || '-'}`,
      `物资名称：${medicineName}`,
      `规格型号：${medicineSpec || '-'}`,
      `单价：${guidingPrice || '-'}            单位：${unitName || '-'}`,
    ];
  }

  override amountsOf(movement: HlMedicineInventoryDetailDTO) {
    const { storageInAmountDisplay: cameIn, storageOutAmountDisplay: wentOut } = movement;
    return {
      before: shown(movement.beforeInventoryAmountDisplay),
      cameIn: cameIn ? shown(cameIn) : undefined,
      wentOut: shown(wentOut),
      after: shown(movement.afterInventoryAmountDisplay),
    };
  }

  override renderPeople({ bookKeeper, operator, doctorName }: HlMedicineInventoryDetailDTO) {
    return (
      <>
        {!!bookKeeper && <Line label="记账人" value={bookKeeper} />}
        {!!operator && <Line label="经办人" value={operator} />}
        {!!doctorName && <Line label="开立医生" value={doctorName} />}
      </>
    );
  }
}
