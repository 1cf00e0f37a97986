/*
 * Shows the stock movements for one customer, contract and position, all three taken from the
 * route params. The ids decide whether anything may load and are sent as filters, while the names
 * only fill the summary. Each record is turned by movementOf into the common shape that
 * MovementList works with.
 */
import { Line, MovementList, type Routes } from '../../common';
import type { BlockworkInventoryDetailDTO } from './records';

/** Every movement in the stock of the sets for one part of a customer's building. */
export class InventoryBlockWorkDetailList extends MovementList<
  BlockworkInventoryDetailDTO,
  Routes['InventoryBlockWorkDetailList']
> {
  override idKey = 'inventoryDetailId' as const;
  override path = '/biz/blockwork/inventory';
  override measure = '套数';

  override listPath() {
    return `${this.path}/detail`;
  }

  override canLoad() {
    const { customerId, contractId, positionId } = this.params;
    // The names are not required here, as the summary puts "-" for a missing one.
    return !!customerId && !!contractId && !!positionId;
  }

  override requestFilters() {
    const { customerId, contractId, positionId } = this.params;
    return { customerId, contractId, positionId };
  }

  override summary() {
    const { customerName, contractName, positionName } = this.params;
    return [`客户名称：${customerName || '-'}`, `合同名称：${contractName || '-'}`, `部位名称：${positionName || '-'}`];
  }

  override movementOf(movement: BlockworkInventoryDetailDTO) {
    const { storageInSetNumber, storageOutSetNumber } = movement;
    // An in number that is neither null nor 0 makes the movement an entry: in 5 gives isIn true
    // and amount 5. With in null and out 3 it is a removal of 3, and with both null a removal of
    // 0.
    return {
      isIn: !!storageInSetNumber,
      amount: storageInSetNumber || (storageOutSetNumber ?? 0),
      before: movement.beforeInventorySetNumber,
      after: movement.afterInventorySetNumber,
      time: movement.gmtCreated,
    };
  }

  override renderDetails(movement: BlockworkInventoryDetailDTO) {
    return (
      <>
        <Line label="库位" value={movement.locationName} />
        <Line label="操作人" value={movement.operatorName} />
      </>
    );
  }
}
