/*
 * Shows the dispatches of pre-laid sets as cards, with transport details, pictures and the sets
 * sent. Loading and the delete button come from the shared dispatch list, and this class supplies
 * the path, the form and the card's layout.
 */
import { Card, EditDeleteTimeLock, FoldingPictures, Line } from '../../common';
import { StorageOutListBase } from '../stock/StorageOutListBase';
import type { BlockworkStorageOutDTO } from './records';
import { SetLine } from './SetLine';

/** Pre-laid sets that left for customers. */
export class BlockWorkStorageOutMgrList extends StorageOutListBase<BlockworkStorageOutDTO> {
  override title = '预砌出库';
  override path = '/biz/blockwork/storage/out';
  override formRoute = 'BlockWorkStorageOutMgrAdd' as const;
  override isExported = false;

  /**
   * The time lock is worked out for each dispatch and handed to its delete button. A null list of
   * details shows no sets.
   */
  override renderRow(dispatch: BlockworkStorageOutDTO) {
    return (
      <Card buttons={this.deleteButton(dispatch, EditDeleteTimeLock(dispatch))}>
        <Line label="发货日期" value={dispatch.checkOutTime} />
        <Line label="需货单位" value={dispatch.customerName} />
        {this.renderTransport(dispatch)}
        <FoldingPictures files={dispatch.compressFileList} />
        <Line label="出库时间" value={dispatch.gmtCreated} />
        {dispatch.spBlockWorkStorageOutDetailDTOList?.map((line) => (
          <SetLine key={line.detailId} line={line}>
            <Line label="重量(吨)" value={line.outWeight} />
          </SetLine>
        ))}
      </Card>
    );
  }
}
