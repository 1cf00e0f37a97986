/*
 * Shows how the stock of one material in one store moved. The params name material and store, and
 * they feed both the request and the summary above the list. The reply is taken as one whole page,
 * and movementOf brings its rows into the shape that the base draws.
 */
import { Line, MovementList, pageOfAll, rowsOf, withoutPageKeys, type Reply, type Routes } from '../../common';
import type { HlMaterialInventoryDetailDTO } from './records';

export class HlMaterialInventoryDetailList extends MovementList<
  HlMaterialInventoryDetailDTO,
  Routes['HlMaterialInventoryDetailList']
> {
  override idKey = 'storageInId' as const;
  override path = '/biz/hl/material/inventory';

  override listPath() {
    return `${this.path}/detailList`;
  }

  /**
   * Without a material and a store flag there is nothing to ask for, so no request is due.
   */
  override canLoad() {
    const { materialId, storageOutFlag } = this.params;
    return !!materialId && !!storageOutFlag;
  }

  /** The movements come whole. */
  override requestFilters() {
    // An absent departmentId becomes null, so the key is still sent.
    const { materialId, storageOutFlag, departmentId = null } = this.params;
    return { ...withoutPageKeys, materialId, storageOutFlag, departmentId };
  }

  override pageOf(data: Reply<HlMaterialInventoryDetailDTO>['data']) {
    return pageOfAll(rowsOf(data));
  }

  override summary() {
    const { departmentName, materialName, materialModal, materialPrice, unitName } = this.params;
    return [
      ...(departmentName ? [`科室名称：${departmentName}`] : []),
      `物资名称：${materialName ?? ''}`,
      `规格型号：${materialModal || '-'}`,
      `单价：${materialPrice || '-'}      单位：${unitName || '-'}`,
    ];
  }

  /**
   * An amount that came in decides the direction. With 5 in, the row is inbound with amount 5;
   * with null or 0 in and 3 out, it is outbound with amount 3. If neither is given, it counts as 0
   * going out.
   */
  override movementOf(movement: HlMaterialInventoryDetailDTO) {
    const { storageInAmount, storageOutAmount } = movement;
    return {
      isIn: !!storageInAmount,
      amount: storageInAmount || (storageOutAmount ?? 0),
      before: movement.beforeInventoryAmount,
      after: movement.afterInventoryAmount,
      time: movement.gmtCreated,
    };
  }

  override renderDetails({ bookKeeper, recipient, carrier, operator }: HlMaterialInventoryDetailDTO) {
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
