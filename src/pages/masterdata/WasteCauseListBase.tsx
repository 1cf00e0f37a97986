/*
 * Lists the causes of one kind of waste, which the subclass sets through causeType. The kind goes
 * out as a request filter, so the rows aren't sorted out here.
 */
import { Card, EditDeleteTimeLock, Line, PagedListScreen } from '../../common';
import type { UngradedCauseDTO } from './records';

/** The causes of one kind of waste. */
export abstract class WasteCauseListBase extends PagedListScreen<UngradedCauseDTO> {
  abstract causeType: UngradedCauseDTO['causeType'];
  override noun = '废品原因';
  override idKey = 'causeId' as const;
  override path = '/biz/ungraded/cause';

  override requestFilters() {
    // Read at the time of the call, as a subclass's field isn't set yet while the base constructor
    // runs.
    return { causeType: this.causeType };
  }

  override renderRow(cause: UngradedCauseDTO) {
    return (
      <Card buttons={this.rowButtons(cause, EditDeleteTimeLock(cause))}>
        <Line label="废品原因" value={cause.causeTitle} />
        <Line label="原因描述" value={cause.causeDescribe} />
        <Line label="排序" value={cause.causeSort} />
        <Line label="最近更新时间" value={cause.gmtModified} />
      </Card>
    );
  }
}
