/*
 * Draws dispatches as cards with their transport, pictures and brick lines. The day and customer
 * filters, the request body and the transport rows come from StorageOutListBase; this class
 * narrows the starting day and decides which buttons a card carries. One lock value per dispatch
 * reaches all the buttons of its card.
 */
import {
  Card,
  constants,
  dayAfter,
  EditDeleteTimeLock,
  FoldingPictures,
  hasTenantOption,
  joinNames,
  Line,
  RowButton,
} from '../../common';
import { DispatchedLine } from './DispatchLine';
import type { StorageOutDTO } from './records';
import { StorageOutListBase } from './StorageOutListBase';

/** The dispatches of one day. */
export class StorageOutList extends StorageOutListBase<StorageOutDTO> {
  override title = '出库管理';
  override path = '/biz/storage/out';
  override formRoute = 'StorageOutAdd' as const;
  /**
   * Switches two rows of the inherited renderTransport, 车型 and 司机, by a tenant option.
   */
  override hasCarModels = hasTenantOption('carModelTenantIdList');

  /**
   * Read once, when the list is created. Missing settings, a missing flag or a value other than
   * 'Y' all hide the button that reopens a dispatch.
   */
  private canContinue = constants.tenantExtAttrJSON?.continue_storage_out_btn_flag === 'Y';

  override initialFilters() {
    // Spreading the inherited filters keeps customer at null; only the day moves, from
    // dayAfter(-31) to dayAfter(0).
    return { ...super.initialFilters(), checkOutTime: dayAfter(0) };
  }

  override formParams(dispatch?: StorageOutDTO) {
    // Without a dispatch this yields undefined, so a new form gets no id. The pictures travel
    // beside the id, as the params of StorageOutAdd allow.
    return dispatch && { storageOutId: dispatch.storageOutId, compressFileList: dispatch.compressFileList };
  }

  private buttons(dispatch: StorageOutDTO) {
    const locked = EditDeleteTimeLock(dispatch);
    return (
      <>
        {this.canContinue && (
          <RowButton
            text="继续出库"
            look="edit"
            icon={require('../../assets/icon/iconfont/edit.png')}
            locked={locked}
            onPress={() => this.openForm(dispatch)}
          />
        )}
        {this.pdfButton(dispatch, locked)}
        {this.deleteButton(dispatch, locked)}
      </>
    );
  }

  override renderRow(dispatch: StorageOutDTO) {
    return (
      <Card buttons={this.buttons(dispatch)}>
        <Line label="发货日期" value={dispatch.checkOutTime} />
        <Line label="需货单位" value={dispatch.customerName} />
        {this.renderTransport(dispatch)}
        <Line label="出库时间" value={dispatch.gmtCreated} />
        <Line label="备注" value={dispatch.remark} />
        <FoldingPictures files={dispatch.compressFileList} />
        {dispatch.spStorageOutDetailDTOList?.map((line) => (
          <DispatchedLine key={line.detailId} line={line}>
            <Line label="产品" value={joinNames(line.seriesName, line.brickTypeName)} />
          </DispatchedLine>
        ))}
      </Card>
    );
  }
}
