/*
 * Lists the drying records of one direction. The recordType goes out with the requests and also
 * decides whether a card shows the tunnel, so both follow from the one value a subclass sets.
 * Path, id and card are common to the two directions.
 */
import { Card, Columns, Line, PagedListScreen } from '../../common';
import type { DryHoleRecordDTO } from './records';

/** What went into the drying tunnels, or came out. */
export abstract class DryKoleRecordListBase extends PagedListScreen<DryHoleRecordDTO> {
  abstract recordType: DryHoleRecordDTO['recordType'];
  override idKey = 'recordId' as const;
  override path = '/biz/dry/hole/record';
  override dropsSurplus = true;

  override requestFilters() {
    return { recordType: this.recordType };
  }

  /**
   * Without a record this returns undefined, so the form gets no id. With one, the form also
   * learns the workshop through productionLineId.
   */
  override formParams(record?: DryHoleRecordDTO) {
    return record && { recordId: record.recordId, productionLineId: record.productionLineId };
  }

  override renderRow(record: DryHoleRecordDTO) {
    return (
      <Card buttons={this.rowButtons(record)}>
        <Line label="砖型" value={record.orderName} />
        <Line label="正品数量（块）" value={record.qualityGoodsNumber} />
        {record.spDryHoleWasteDetailDTOList?.map((line) => (
          <Columns key={line.detailId}>
            <Line label="废品原因" value={line.causeTitle} />
            <Line label="数量" value={line.wasteNumber} empty="" />
          </Columns>
        ))}
        {this.recordType === 'I' && <Line label="干燥洞号" value={record.dryHoleName} />}
        <Line label="创建时间" value={record.gmtCreated} />
      </Card>
    );
  }
}
