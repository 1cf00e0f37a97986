import { Line, pageOfAll, rowsOf, withoutPageKeys, type Reply, type Routes } from '../../common';
import type { HlMaterialInventoryDetailDTO } from './records';
import { StockMovementsBase } from './StockMovementsBase';

export class HlMaterialInventoryDetailList extends StockMovementsBase<
  HlMaterialInventoryDetailDTO,
  Routes['HlMaterialInventoryDetailList']
> {
  override path = '/biz/hl/material/inventory';

  override canLoad() {
    const { materialId, storageOutFlag } = this.params;
    return !!materialId && !!storageOutFlag;
  }

  /** The movements come whole. */
  override requestFilters() {
    const { materialId, storageOutFlag, departmentId = null } = this.params;
    return { ...withoutPageKeys, materialId, storageOutFlag, departmentId };
  }

  override pageOf(data: Reply<HlMaterialInventoryDetailDTO>['data']) {
    return pageOfAll(rowsOf(data));
  }

  override summary() {
    const { departmentName, materialName = '', materialModal, materialPrice, unitName } = this.params;
    return [
      ...(departmentName ? [`科室名称：${departmentName}`] : []),
      `物资名称：${materialName}`,
      `规格型号：${materialModal || '-'}`,
      `单价：${materialPrice || '-'}      单位：${unitName || '-'}`,
    ];
  }

  override amountsOf(movement: HlMaterialInventoryDetailDTO) {
    return {
      before: movement.beforeInventoryAmount,
      cameIn: movement.storageInAmount || undefined,
      wentOut: movement.storageOutAmount ?? 0,
      after: movement.afterInventoryAmount,
    };
  }

  override renderPeople({ bookKeeper, recipient, carrier, operator }: HlMaterialInventoryDetailDTO) {
    return (
      <>
        {!!bookKeeper && <Line label="记账人" value={bookKeeper} />}
        {!!recipient && <Line label="领用人" value={recipient} />}
        {!!carrier && <Line label="运送人" value={carrier} />}
        <Line label="经办人" value={operator} />
      </>
    );
  }
}
