/*
 * Shows the movements of one material in both directions as a running account. The material comes
 * from the params, which feed both the filter and the heading. Each record is turned into the
 * neutral shape that `MovementList` works with by `movementOf`, while `renderDetails` adds lines
 * that depend on the direction.
 */
import { Line, MovementList, twoDecimals } from '../../common';
import type { OfMaterial } from './MaterialListBase';
import type { MaterialInventoryDTO } from './records';

/** What came and went of one material, with the stock before and after. */
export class MaterialInventoryList extends MovementList<MaterialInventoryDTO, OfMaterial> {
  override title = '原料库存';
  override idKey = 'inventoryId' as const;
  override path = '/biz/material/inventory';
  override pageSize = 30;
  override onPull = {};
  override measure = '重量';

  override requestFilters() {
    // `io` is null here because arrivals and outbounds are wanted together, whereas the forms and
    // the other lists name one direction.
    return { classifyId: this.params.classifyId, io: null, searchInventory: 'Y' };
  }

  override summary() {
    return [`原料名称：${this.params.classifyName ?? ''}`, '重量单位：吨'];
  }

  override movementOf(movement: MaterialInventoryDTO) {
    // Anything but `I` counts as going out. The two stock figures pass through `twoDecimals`; the
    // amount is handed on as it was recorded.
    return {
      isIn: movement.io === 'I',
      amount: movement.weight,
      before: twoDecimals(movement.beforeInventoryWeight),
      after: twoDecimals(movement.afterInventoryWeight),
      time: movement.gmtModified || movement.gmtCreated,
    };
  }

  override renderDetails(movement: MaterialInventoryDTO) {
    // The same test as in `movementOf`, so the wording agrees with the direction shown; customer
    // and order are drawn for outbounds only.
    const isInbound = movement.io === 'I';
    return (
      <>
        <Line label={isInbound ? '入库时间' : '出库时间'} value={movement.ioDate} />
        <Line label="经办人" value={movement.operator} />
        {!isInbound && (
          <>
            <Line label="客户名称" value={movement.customerName} />
            <Line label="需求订单" value={movement.orderName} />
          </>
        )}
      </>
    );
  }
}
