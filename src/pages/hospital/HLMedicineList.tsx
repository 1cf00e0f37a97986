/*
 * Lists the medicines by page, with buttons on each card to act on the row. The form it opens
 * works on the same path and id key.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { HlMedicineDTO } from './records';

export class HLMedicineList extends PagedListScreen<HlMedicineDTO> {
  override title = '药品目录';
  override noun = '条目录';
  override idKey = 'medicineId' as const;
  override path = '/biz/hl/medicine';
  override formRoute = 'HLMedicineAdd' as const;

  /**
   * The guiding price, which the form requires, passes '' as its own text for a missing value; the
   * other lines leave that to Line.
   */
  override renderRow(medicine: HlMedicineDTO) {
    return (
      <Card buttons={this.rowButtons(medicine)}>
        <Line label="名称" value={medicine.medicineName} />
        <Line label="规格型号" value={medicine.medicineSpec} />
        <Line label="注册证号" value={medicine.registrationNumber} />
        <Line label="单位" value={medicine.unitName} />
        <Line label="指导价格" value={medicine.guidingPrice} empty="" />
        <Line label="零售价格" value={medicine.salePrice} />
        <Line label="生产地址" value={medicine.productionAddr} />
        <Line label="关联标识" value={medicine.medicineCode} />
        <Line label="排序" value={medicine.medicingSort} />
      </Card>
    );
  }
}
