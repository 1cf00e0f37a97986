import { Line, MovementCard, MovementsHead, PagedListScreen, twoDecimals } from '../../common';
import type { OfMaterial } from './MaterialListBase';
import type { MaterialInventoryDTO } from './records';

/** What came and went of one material, with the stock before and after. */
export class MaterialInventoryList extends PagedListScreen<MaterialInventoryDTO, OfMaterial> {
  override title = '原料库存';
  override idKey = 'inventoryId' as const;
  override path = '/biz/material/inventory';
  override pageSize = 30;

  override requestFilters() {
    return { classifyId: this.params.classifyId, io: null, searchInventory: 'Y' };
  }

  override renderFilters() {
    return <MovementsHead lines={[`原料名称：${this.params.classifyName ?? ''}`, '重量单位：吨']} />;
  }

  override renderRow(movement: MaterialInventoryDTO) {
    const isInbound = movement.io === 'I';
    const word = isInbound ? '入库' : '出库';
    return (
      <MovementCard isIn={isInbound}>
        <Line label="库存重量" value={twoDecimals(movement.beforeInventoryWeight)} />
        <Line label={`${word}重量`} value={movement.weight} />
        <Line label="结余库存" value={twoDecimals(movement.afterInventoryWeight)} />
        <Line label={`${word}时间`} value={movement.ioDate} />
        <Line label="经办人" value={movement.operator} />
        {!isInbound && (
          <>
            <Line label="客户名称" value={movement.customerName} />
            <Line label="需求订单" value={movement.orderName} />
          </>
        )}
        <Line label="更新时间" value={movement.gmtModified || movement.gmtCreated} />
      </MovementCard>
    );
  }
}
