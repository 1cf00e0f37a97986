/*
 * Lists the notes of the contract named by the route, and lets the user add or delete them.
 */
import { Card, Line, PagedListScreen, showToast, type Routes } from '../../common';
import type { ContractTrackDTO } from './records';

/** The notes on how one contract is going; they are never edited. */
export class ContractTrackingList extends PagedListScreen<ContractTrackDTO, Routes['ContractTrackingList']> {
  override title = '合同跟踪';
  override noun = '条记录';
  override idKey = 'trackId' as const;
  override path = '/biz/contract/track';
  override parentKey = 'contractId' as const;
  override formRoute = 'ContractTrackingAdd' as const;

  /**
   * A new note has to belong to a contract, so canLoad is asked before the form opens. When it
   * says no, the form stays shut and a toast names the missing contractId.
   */
  override openForm() {
    if (this.canLoad()) super.openForm();
    else showToast('数据错误，缺少参数-contractId');
  }

  /**
   * The card gets a delete button and no edit button, which is what keeps a saved note as it was
   * written.
   */
  override renderRow(track: ContractTrackDTO) {
    return (
      <Card buttons={this.deleteButton(track)}>
        <Line label="进展说明" value={track.trackRemark} />
        <Line label="提交人" value={track.operator} />
        <Line label="提交时间" value={track.gmtCreated} />
      </Card>
    );
  }
}
