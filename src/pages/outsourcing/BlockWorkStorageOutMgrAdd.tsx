/*
 * Fills in a dispatch of pre-laid sets on top of the shared dispatch form. It adds the customer
 * and the contract, and has the lines entered on a screen of their own, which gets both and a
 * callback for handing its lines back. Customer and contract must therefore be chosen before lines
 * can be entered.
 */
import { Line, RecordField, SearchField, showToast, type Check, type Routes } from '../../common';
import { contractWheel, customerSearch } from '../contracts/contractChoice';
import { StorageOutAddBase, type DispatchFields } from '../stock/StorageOutAddBase';
import type { BlockworkStorageOutDetailDTO } from './records';
import { SetLine } from './SetLine';

type Fields = DispatchFields<BlockworkStorageOutDetailDTO>;

/** Sends pre-laid sets to a customer. */
export class BlockWorkStorageOutMgrAdd extends StorageOutAddBase<
  BlockworkStorageOutDetailDTO,
  Routes['BlockWorkStorageOutMgrAdd']
> {
  override title = '新增预砌出库';
  override path = '/biz/blockwork/storage/out';
  override listRoute = 'BlockWorkStorageOutMgrList' as const;
  override listTitle = '预砌出库';
  override cancelQuestion = '您确定要取消吗？';
  override linesKey = 'spBlockWorkStorageOutDetailDTOList';
  override addText = '+ 出库部位';

  override hasCarModels() {
    return true;
  }

  /**
   * The two parties are put before the base class's own checks, in the order in which they are
   * chosen.
   */
  override checks(dispatch: Fields): Check[] {
    return [
      [!dispatch.customerId, '请选择需货单位'],
      [!dispatch.contractId, '请选择客户合同'],
      ...super.checks(dispatch),
    ];
  }

  /**
   * The base body is kept and the pictures are added to it.
   */
  override saveBody(dispatch: Fields) {
    return { ...super.saveBody(dispatch), compressFileList: dispatch.compressFileList };
  }

  override openLines() {
    const { customerId, customerName, contractId, contractName } = this.state.fields;
    if (!customerId) return showToast('请先选择需货单位');
    if (!contractId) return showToast('请先选择客户合同');
    // The change handler of `lines` goes along as `refresh`, so what the entry screen passes to it
    // becomes this form's lines.
    const refresh = this.field('lines').onChange;
    this.open('BlockWorkStorageOutMgrAddDetail', { customerId, customerName, contractId, contractName, refresh });
  }

  override renderLine(line: BlockworkStorageOutDetailDTO) {
    return (
      <SetLine line={line}>
        <Line label="重量" value={line.outWeight} unit="吨" />
      </SetLine>
    );
  }

  /**
   * Without a customer the empty `rows`, spread last, override the contract wheel's own, and the
   * hint asks for the customer first.
   */
  override renderParties() {
    const { customerId } = this.state.fields;
    const search = customerSearch(this, { clears: true, filters: { qryContent: 'contract' } });
    return (
      <>
        <SearchField label="需货单位" required placeholder="选择需货单位" {...search} />
        <RecordField
          label="客户合同"
          required
          kind="Contract"
          noRows={customerId ? '请先添加合同' : '请先选择需货单位'}
          {...contractWheel(this)}
          {...(!customerId && { rows: [] })}
        />
      </>
    );
  }
}
