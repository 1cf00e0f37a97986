/*
 * Lists the reviews the user has done, with a button to look at one and another to score again.
 * Both open the review through openReview and differ in the mode they pass.
 */
import { Badge, RowButton } from '../../common';
import { DailyTaskListBase } from './DailyTaskListBase';
import type { DailyAuditTaskDTO, DailyDTO } from './records';
import { isScored, Score } from './ReviewLines';

export class MyDoneDailyList extends DailyTaskListBase {
  override title = '我的已办';
  override asked = { my_done: 'Y' };

  override renderMark(daily: Partial<DailyDTO>) {
    // A score of 0 is shown as a score, not as 未审核.
    return isScored(daily) ? <Score value={daily.auditScore} /> : <Badge text="未审核" />;
  }

  /**
   * MyBacklogDailyAdd gives 'detail' and 'edit_audit' titles of their own, and only 'detail' locks
   * its fields.
   */
  override renderButtons(task: DailyAuditTaskDTO) {
    return (
      <>
        <RowButton
          text="详情"
          look="detail"
          icon={require('../../assets/icon/iconfont/show.png')}
          onPress={() => this.openReview(task, 'detail')}
        />
        <RowButton
          text="审核"
          look="edit"
          icon={require('../../assets/icon/iconfont/restart.png')}
          dimmed={isScored(task)}
          onPress={() => this.openReview(task, 'edit_audit')}
        />
      </>
    );
  }
}
