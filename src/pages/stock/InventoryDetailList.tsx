/*
 * Shows the movements of one brick type below a summary that is built from the route's params
 * alone, without a request. Each record is mapped to a direction, an amount and the stock before
 * and after.
 */
import { Line, MovementList, numberOf, twoDecimals, type Routes } from '../../common';
import { weigh } from '../masterdata/weights';
import type { InventoryDetailDTO } from './records';

/** Every movement in the stock of one brick type. */
export class InventoryDetailList extends MovementList<InventoryDetailDTO, Routes['InventoryDetailList']> {
  override idKey = 'storageInId' as const;
  override path = '/biz/inventory';
  override parentKey = 'brickTypeId' as const;

  override listPath() {
    return `${this.path}/detail`;
  }

  override summary() {
    const { seriesName, brickTypeName, standardSize, standardWeight } = this.params;
    return [
      `产品全称：[${seriesName ?? ''}]-${brickTypeName ?? ''}`,
      `尺寸：${standardSize || '-'}      单重(Kg)：${standardWeight || '-'}`,
    ];
  }

  /**
   * A record counts as incoming when its in amount is neither missing nor 0. In 50 gives `isIn`
   * true and amount 50; in null with out 30 gives false and 30.
   */
  override movementOf(movement: InventoryDetailDTO) {
    const { storageInAmount, storageOutAmount } = movement;
    return {
      isIn: !!storageInAmount,
      amount: storageInAmount || storageOutAmount,
      before: movement.beforeInventoryAmount,
      after: movement.afterInventoryAmount,
      time: movement.gmtCreated,
    };
  }

  override renderDetails({ afterInventoryAmount, customerName, ...movement }: InventoryDetailDTO) {
    const { standardWeight } = this.params;
    // Weighs the stock left after the movement, not the amount moved. Without a usable standard
    // weight a dash stands in for a misleading zero.
    const weight = numberOf(standardWeight) ? twoDecimals(weigh(afterInventoryAmount, standardWeight)) : '-';
    return (
      <>
        <Line label="库区" value={movement.locationAreaName} />
        <Line label="库位" value={movement.locationName} />
        <Line label="库存总重(吨)" value={weight} />
        <Line label="操作人" value={movement.operatorName} />
        {customerName && <Line label="客户名称" value={customerName} />}
      </>
    );
  }
}
