/*
 * Lists the reports that wait for the user's review. The class sets the request's constants and
 * draws each row's mark and button; the base does the rest.
 */
import { Badge, RowButton } from '../../common';
import { DailyTaskListBase } from './DailyTaskListBase';
import type { DailyAuditTaskDTO, DailyDTO } from './records';
import { isScored } from './ReviewLines';

export class MyBacklogDailyList extends DailyTaskListBase {
  override title = '我的待办';
  override asked = { my_backlog: 'Y', dailyState: '0AA' };

  override renderMark(daily: Partial<DailyDTO>) {
    // A scored report gets false, which draws nothing.
    return !isScored(daily) && <Badge text="未审核" />;
  }

  /**
   * The button dims by the score on the task itself, while the mark above looks at the report.
   */
  override renderButtons(task: DailyAuditTaskDTO) {
    return (
      <RowButton
        text="审核"
        look="edit"
        icon={require('../../assets/icon/iconfont/audit.png')}
        dimmed={isScored(task)}
        onPress={() => this.openReview(task, 'audit')}
      />
    );
  }
}
