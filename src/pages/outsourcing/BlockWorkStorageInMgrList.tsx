/*
 * Shows the stored pre-laid sets page by page, one card for each record, with a product line for
 * each of its details. The path and id key tell the base class what to load, and the form route
 * names the screen for a single record.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { BlockworkStorageInDTO } from './records';

/** Sets of bricks that were laid out beforehand. */
export class BlockWorkStorageInMgrList extends PagedListScreen<BlockworkStorageInDTO> {
  override title = '预砌入库';
  override noun = '条预砌入库记录';
  override idKey = 'storageInId' as const;
  override path = '/biz/blockwork/storage/in';
  override formRoute = 'BlockWorkStorageInMgrAdd' as const;
  override dropsSurplus = true;

  /**
   * The order id is the React key of a product line, so an order should appear once in a record. A
   * null detail list shows no products.
   */
  override renderRow(row: BlockworkStorageInDTO) {
    return (
      <Card buttons={this.rowButtons(row)}>
        <Line label="客户名称" value={row.customerName} />
        <Line label="合同名称" value={row.contractName} />
        <Line label="使用部位" value={row.positionName} />
        {row.spBlockworkStorageInDetailDTOList?.map((line) => (
          <Line
            key={line.orderId}
            label="产品名称"
            value={line.orderName}
            badge={<Line label="数量" value={line.brickAmount} />}
          />
        ))}
        <Line label="完成套数" value={row.completedSetNumber} empty="" />
        <Line label="预砌工人" value={row.blockworkWorker} empty="" />
        <Line label="提交人" value={row.userName} empty="" />
        <Line label="入库时间" value={row.gmtCreated} empty="" />
      </Card>
    );
  }
}
