/*
 * Lists the pushes into the kiln by the day they were recorded, six to a page, with a day picker
 * and an export.
 */
import { Card, Line } from '../../common';
import { DayListBase } from './DayListBase';
import type { SinteringRecordDTO } from './records';

export class SinteringList extends DayListBase<SinteringRecordDTO> {
  override title = '烧结管理';
  override idKey = 'recordId' as const;
  override path = '/biz/sintering/record';
  override formRoute = 'SinteringAdd' as const;
  override dayKey = 'gmtCreated';
  override pageSize = 6;

  override renderFloating() {
    return (
      <>
        {this.dayButton()}
        {this.exportButton('sintering')}
      </>
    );
  }

  /**
   * The card is given no buttons, so a row offers neither edit nor delete.
   */
  override renderRow(push: SinteringRecordDTO) {
    return (
      <Card>
        <Line label="记录时间" value={push.gmtCreated} />
        <Line label="入窑车号" value={push.inKilnCarName} />
        <Line label="出窑车号" value={push.outKilnCarName} />
      </Card>
    );
  }
}
