import { Line, MovementCard, MovementsHead, numberOf, PagedListScreen, twoDecimals, type Routes } from '../../common';
import type { InventoryDetailDTO } from './records';

/** Every movement in the stock of one brick type. */
export class InventoryDetailList extends PagedListScreen<InventoryDetailDTO, Routes['InventoryDetailList']> {
  override title = '库存明细';
  override idKey = 'storageInId' as const;
  override path = '/biz/inventory';
  override parentKey = 'brickTypeId' as const;
  override pageSize = 6;
  override onPull = { asks: 'never' } as const;

  override listPath() {
    return `${this.path}/detail`;
  }

  override renderFilters() {
    const { seriesName, brickTypeName, standardSize, standardWeight } = this.params;
    const lines = [
      `产品全称：[${seriesName ?? ''}]-${brickTypeName ?? ''}`,
      `尺寸：${standardSize || '-'}      单重(Kg)：${standardWeight || '-'}`,
    ];
    return <MovementsHead lines={lines} />;
  }

  override renderRow(movement: InventoryDetailDTO) {
    const { storageInAmount, storageOutAmount, afterInventoryAmount, customerName } = movement;
    const weight = numberOf(this.params.standardWeight);
    return (
      <MovementCard isIn={!!storageInAmount}>
        <Line label="库存数量" value={movement.beforeInventoryAmount} />
        {storageInAmount ? (
          <Line label="入库数量" value={storageInAmount} />
        ) : (
          <Line label="出库数量" value={storageOutAmount} />
        )}
        <Line label="结余库存" value={afterInventoryAmount} />
        <Line label="库区" value={movement.locationAreaName} />
        <Line label="库位" value={movement.locationName} />
        <Line label="库存总重(吨)" value={weight ? twoDecimals((afterInventoryAmount * weight) / 1000) : '-'} />
        <Line label="操作人" value={movement.operatorName} />
        {customerName && <Line label="客户名称" value={customerName} />}
        <Line label="更新时间" value={movement.gmtCreated} />
      </MovementCard>
    );
  }
}
