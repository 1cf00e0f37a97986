/*
 * Lists arrivals at a department's store, with the department filter coming from
 * DepartmentListBase. The sources table drives both halves of a row: it names the kind on the
 * badge and, together with storageOutId, decides whether the arrival can be edited.
 */
import { Badge, Card, Line } from '../../common';
import { DepartmentListBase } from './DepartmentListBase';
import { LinesButton } from './LinesButton';
import type { HlStorageInDTO } from './records';

/**
 * Keyed by sourceId; a key added here also lets arrivals of that kind be edited.
 */
const sources: { [sourceId: string]: { name: string; giver: string; colour?: string } } = {
  1: { name: '采购入库', giver: '领用人', colour: 'green' },
  2: { name: '归还入库', giver: '归还人' },
};
/**
 * Stands in for a sourceId that the table lacks, so 3 or null is shown as 物资出库.
 */
const arrival = { name: '物资出库', giver: '领用人', colour: 'green' };

/** What came into a department's store. */
export class HLStorageInDList extends DepartmentListBase<HlStorageInDTO> {
  override title = '科室入库';
  override noun = '入库信息';
  override idKey = 'storageInId' as const;
  override path = '/biz/hl/storage/in';
  override formRoute = 'HLStorageInDAdd' as const;

  private renderButtons(storageIn: HlStorageInDTO) {
    const { storageInId, sourceId, storageOutId } = storageIn;
    const openLines = () => this.open('HLStorageInListDetail', { storageInId, refresh: this.callBackFunction });
    // What the server booked by itself has no form.
    const isEntered = String(sourceId) in sources && !storageOutId;
    return (
      <>
        <LinesButton onPress={openLines} />
        {this.deleteButton(storageIn)}
        {isEntered && this.editButton(storageIn)}
      </>
    );
  }

  override renderRow(storageIn: HlStorageInDTO) {
    // Whether backPeople is filled picks the first line, not the kind: with it the giver's label
    // from the table is used, without it the supplier is shown.
    const { backPeople } = storageIn;
    const { name, giver, colour } = sources[storageIn.sourceId] ?? arrival;
    const badge = <Badge text={name} colour={colour} />;
    return (
      <Card buttons={this.renderButtons(storageIn)}>
        {backPeople ? (
          <Line label={giver} value={backPeople} badge={badge} />
        ) : (
          <Line label="供货单位" value={storageIn.supplierName} badge={badge} />
        )}
        <Line label="科室名称" value={storageIn.departmentName} />
        <Line label="入库类型" value={name} />
        <Line label="经办人" value={storageIn.operator} />
        <Line label="入库日期" value={storageIn.storageInDate} />
        <Line label="单据备注" value={storageIn.receiptRemark} />
      </Card>
    );
  }
}
