/*
 * Pages through the gas readings, filtered by a day that starts out a month back, and works out
 * each shift's use from its two counter values. A row opens the form with its ids and names, which
 * fill in what the loaded record leaves out. LOCK_HOURS limits how long a row can be edited or
 * deleted.
 */
import {
  Card,
  DayButton,
  dayAfter,
  EditDeleteTimeLock,
  exact,
  Line,
  monthsBefore,
  PagedListScreen,
} from '../../common';
import { LOCK_HOURS } from './gas';
import type { NaturalGasFlowDTO } from './records';

/** The same day a month ago, or that month's last where it is shorter. */
function monthAgo() {
  // Going back by today's day of the month lands on the last day of the month before: 31 days back
  // from 31 March is 28 February, or the 29th in a leap year.
  const lastOfMonth = dayAfter(-new Date().getDate());
  const sameDay = monthsBefore(1);
  // The earlier of the two wins. On 15 March that is 15 February; on 31 March a date that ran over
  // into March would lose to the end of February.
  return sameDay < lastOfMonth ? sameDay : lastOfMonth;
}

/** What the gas counters of the kiln roads read at each change of shift. */
export class NaturalGasFlowMgrList extends PagedListScreen<NaturalGasFlowDTO, undefined, { addTime: string }> {
  override title = '流量管理';
  override noun = '流量';
  override idKey = 'flowId' as const;
  override path = '/biz/natural/gas/flow';
  override formRoute = 'NaturalGasFlowMgrAdd' as const;

  override listPath() {
    return `${this.path}/page/list`;
  }

  override initialFilters() {
    return { addTime: monthAgo() };
  }

  override formParams(flow?: NaturalGasFlowDTO) {
    // A new reading has no row to take params from.
    if (!flow) return undefined;
    const { flowId, shiftId, shiftName, staffName, productionLineId } = flow;
    return { flowId, shiftId, shiftName, staffName, productionLineId };
  }

  override renderFloating() {
    return (
      <>
        <DayButton {...this.filter('addTime')} />
        {this.exportButton('natural_gas_flow')}
      </>
    );
  }

  override renderRow(flow: NaturalGasFlowDTO) {
    // A missing value counts as 0, and the sign is dropped: 120.5 to 130 gives 9.5.
    const used = exact(Math.abs(Number(flow.flowEndValue ?? 0) - Number(flow.flowStartValue ?? 0)));
    return (
      <Card buttons={this.rowButtons(flow, EditDeleteTimeLock(flow, LOCK_HOURS))}>
        <Line label="日期" value={flow.addTime} />
        <Line label="窑道名称" value={flow.kilnRoadName} />
        <Line label="班次" value={flow.shiftName} />
        <Line label="员工" value={flow.staffName} />
        <Line label="接班数字" value={flow.flowStartValue} />
        <Line label="交班数字" value={flow.flowEndValue} />
        <Line label="本班用气量" value={used} />
      </Card>
    );
  }
}
