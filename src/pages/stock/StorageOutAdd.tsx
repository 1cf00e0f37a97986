/*
 * Form that sends bricks out of the own store, built on the shared dispatch form. A new dispatch
 * takes customer, contract, transport and lines; an existing one keeps its head fixed and only
 * collects further lines. Lines are entered on another screen, which hands the list back through a
 * callback.
 */
import {
  dayAfter,
  hasTenantOption,
  Line,
  RecordField,
  SearchField,
  showToast,
  type Check,
  type Routes,
} from '../../common';
import { contractWheel, customerSearch } from '../contracts/contractChoice';
import { DispatchLine } from './DispatchLine';
import type { StorageOutDetailDTO } from './records';
import { StorageOutAddBase, type DispatchFields } from './StorageOutAddBase';

/** Dispatches bricks to a customer, or adds lines to a dispatch, whose head stays as it is. */
export class StorageOutAdd extends StorageOutAddBase<StorageOutDetailDTO, Routes['StorageOutAdd']> {
  override noun = '出库';
  override idKey = 'storageOutId' as const;
  override path = '/biz/storage/out';
  override listRoute = 'StorageOutList' as const;
  override linesKey = 'spStorageOutDetailDTOList';
  override lineNoun = '产品';
  override addText = '+ 出库产品';

  override get operate() {
    return this.isNew ? '新增' : '继续';
  }

  override hasCarModels() {
    return hasTenantOption('carModelTenantIdList');
  }

  override fieldsOf(record: object) {
    // An empty string counts as missing here too, so a record without a delivery day gets the one
    // five days ahead.
    const fields = super.fieldsOf(record);
    // Only the lines to add are entered and sent.
    return { ...fields, expectDeliveryTime: fields.expectDeliveryTime || dayAfter(5), lines: [] };
  }

  /**
   * Puts the missing customer ahead of the shared complaints.
   */
  override checks(dispatch: DispatchFields<StorageOutDetailDTO>): Check[] {
    return [[!dispatch.customerId, '请选择需货单位'], ...super.checks(dispatch)];
  }

  /**
   * The shared body leaves the pictures out, so they are put back here. They go only with a new
   * dispatch; a continued one sends null.
   */
  override saveBody(dispatch: DispatchFields<StorageOutDetailDTO>) {
    const compressFileList = this.isNew ? dispatch.compressFileList : null;
    return { ...super.saveBody(dispatch), compressFileList };
  }

  override openLines() {
    const { customerId, lines } = this.state.fields;
    if (!customerId) return showToast('请先选择需货单位');
    // The other screen gets the change handler of the lines field, so the list it hands back
    // replaces the one passed to it.
    const refresh = this.field('lines').onChange;
    this.open('StorageOutAddSelDetail', { spStorageOutDetailDTOList: lines, refresh });
  }

  override renderLine(line: StorageOutDetailDTO) {
    return (
      <DispatchLine line={line}>
        <Line label="重量(吨)" value={line.outWeight} />
      </DispatchLine>
    );
  }

  override renderParties() {
    const { customerId } = this.state.fields;
    // Used twice below. For the contract it is spread last, so that a fixed field also loses the
    // text that asks for a choice.
    const fixed = !this.isNew;
    return (
      <>
        <SearchField label="需货单位" required placeholder="选择需货单位" fixed={fixed} {...customerSearch(this)} />
        <RecordField
          label="客户合同"
          kind="Contract"
          noRows={customerId ? '请先添加合同' : '请先选择需货单位'}
          {...contractWheel(this)}
          {...(!customerId && { rows: [] })}
          {...(fixed && { noRows: undefined, fixed })}
        />
      </>
    );
  }
}
