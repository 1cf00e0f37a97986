/*
 * Lists the points awarded to staff by hand, each with its receiver, amount, reason and time. The
 * inherited screen loads the rows and supplies their buttons; the class adds the wording of the
 * delete question and the card.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { PointRewardDTO } from './records';

export class PointReward extends PagedListScreen<PointRewardDTO> {
  override title = '积分奖励';
  override idKey = 'rewardId' as const;
  override path = '/biz/point/reward';
  override formRoute = 'PointRewardAdd' as const;

  override deleteQuestion() {
    return '确定要删除该奖励积分吗？';
  }

  override renderRow(reward: PointRewardDTO) {
    return (
      <Card buttons={this.rowButtons(reward)}>
        <Line label="员工姓名" value={reward.staffName} />
        <Line label="奖励积分" value={reward.rewardPointValue} />
        <Line label="积分描述" value={reward.rwardPointDesc} />
        <Line label="奖励时间" value={reward.gmtCreated} />
      </Card>
    );
  }
}
