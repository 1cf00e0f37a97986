/*
 * Lists what a department gave out, with the department filter coming from DepartmentListBase. A
 * row leads to its lines, can be deleted and, for one kind of usage, can be brought back; it has
 * no edit button.
 */
import { Badge, Card, Line } from '../../common';
import { DepartmentListBase } from './DepartmentListBase';
import { LinesButton } from './LinesButton';
import type { HlStorageOutDTO } from './records';
import { ReturnButton, returnOf, whenReturned } from './ReturnButton';

/** What left a department's store. */
export class HLStorageOutDList extends DepartmentListBase<HlStorageOutDTO> {
  override title = '科室出库';
  override noun = '出库信息';
  override idKey = 'storageOutId' as const;
  override path = '/biz/hl/storage/out';
  override formRoute = 'HLStorageOutDAdd' as const;

  override renderRow(storageOut: HlStorageOutDTO) {
    const { storageOutId, storageOutUsage, usageName } = storageOut;
    // Posts the body made by returnOf to the return path; whenReturned is handed the screen and
    // the document to deal with the outcome.
    const bringBack = () =>
      this.postChange(storageOut, `${this.path}/returnDAdd`, returnOf(storageOut), whenReturned(this, storageOut));
    const openLines = () => this.open('HLStorageOutListDetail', { storageOutId, refresh: this.callBackFunction });
    // Only usage 'D' offers a return; a document without a usageName also gets no badge.
    const buttons = (
      <>
        {storageOutUsage === 'D' && <ReturnButton storageOut={storageOut} onPress={bringBack} />}
        <LinesButton onPress={openLines} />
        {this.deleteButton(storageOut)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="科室名称" value={storageOut.departmentDName} badge={!!usageName && <Badge text={usageName} />} />
        <Line label="领用人" value={storageOut.recipient} />
        <Line label="经办人" value={storageOut.operator} />
        <Line label="出库日期" value={storageOut.storageOutDate} />
        <Line label="备注说明" value={storageOut.receiptRemark} />
      </Card>
    );
  }
}
