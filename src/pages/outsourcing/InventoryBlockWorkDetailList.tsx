import { Line, MovementCard, MovementsHead, PagedListScreen, type Routes } from '../../common';
import type { BlockworkInventoryDetailDTO } from './records';

/** Every movement in the stock of the sets for one part of a customer's building. */
export class InventoryBlockWorkDetailList extends PagedListScreen<
  BlockworkInventoryDetailDTO,
  Routes['InventoryBlockWorkDetailList']
> {
  override title = '库存明细';
  override idKey = 'inventoryDetailId' as const;
  override path = '/biz/blockwork/inventory';
  override pageSize = 6;
  override onPull = { asks: 'never' } as const;

  override listPath() {
    return `${this.path}/detail`;
  }

  override canLoad() {
    const { customerId, contractId, positionId } = this.params;
    return !!customerId && !!contractId && !!positionId;
  }

  override requestFilters() {
    const { customerId, contractId, positionId } = this.params;
    return { customerId, contractId, positionId };
  }

  override renderFilters() {
    const { customerName, contractName, positionName } = this.params;
    const lines = [
      `客户名称：${customerName || '-'}`,
      `合同名称：${contractName || '-'}`,
      `部位名称：${positionName || '-'}`,
    ];
    return <MovementsHead lines={lines} />;
  }

  override renderRow(movement: BlockworkInventoryDetailDTO) {
    const { storageInSetNumber, storageOutSetNumber } = movement;
    return (
      <MovementCard isIn={!!storageInSetNumber}>
        <Line label="库存套数" value={movement.beforeInventorySetNumber} />
        {storageInSetNumber ? (
          <Line label="入库套数" value={storageInSetNumber} />
        ) : (
          <Line label="出库套数" value={storageOutSetNumber ?? 0} />
        )}
        <Line label="结余库存" value={movement.afterInventorySetNumber} />
        <Line label="库位" value={movement.locationName} />
        <Line label="操作人" value={movement.operatorName} />
        <Line label="更新时间" value={movement.gmtCreated} />
      </MovementCard>
    );
  }
}
