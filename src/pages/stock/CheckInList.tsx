/*
 * Pages through the check-in records, asking for six at a time, and shows each as a card with
 * brick type, amount, location and creation time; `checkId` tells the rows apart.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { CheckInRecordDTO } from './records';

export class CheckInList extends PagedListScreen<CheckInRecordDTO> {
  override title = '入库管理';
  protected override hasBackText = true;
  override idKey = 'checkId' as const;
  override path = '/biz/check/in/record';
  override pageSize = 6;

  override renderRow(record: CheckInRecordDTO) {
    return (
      <Card>
        <Line label="砖型" value={record.brickTypeName} />
        <Line label="数量" value={record.amount} />
        <Line label="库位" value={record.locationName} />
        <Line label="时间" value={record.gmtCreated} />
      </Card>
    );
  }
}
