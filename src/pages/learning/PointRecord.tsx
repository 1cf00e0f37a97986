/*
 * Shows the user's own ledger of points below the current balance. The balance comes from the base
 * class by a request of its own, apart from the rows, so either can fail alone.
 */
import { StyleSheet, Text } from 'react-native';
import { Card, constants, Line, LoadFailed } from '../../common';
import { PointBalanceBase } from './PointBalanceBase';
import type { PointRecordDTO } from './records';

export class PointRecord extends PointBalanceBase<PointRecordDTO> {
  override title = '我的积分';
  override idKey = 'recordId' as const;
  override path = '/biz/point/record';

  /** Only staff have a ledger. */
  override canLoad() {
    return !!constants.loginUser?.staffId;
  }

  override requestFilters() {
    return { staffId: constants.loginUser?.staffId };
  }

  /**
   * Undefined means that the balance failed to load, and offers a retry of that request alone. A
   * balance of 0 is a real value and must not end up in that branch, hence the strict comparison.
   */
  override renderFilters() {
    const { pointTotalValue } = this;
    if (pointTotalValue === undefined) return <LoadFailed onRetry={this.loadBalance} />;
    return <Text style={styles.balance}>{`我的积分余额：${pointTotalValue}`}</Text>;
  }

  /**
   * A line that stems from a rule has a `pointConfigId` and takes the rule's description,
   * otherwise the reward's. A value of 10 is labelled as earned, and -10 as spent with its sign
   * kept.
   */
  override renderRow(line: PointRecordDTO) {
    return (
      <Card>
        <Line label="积分描述" value={line.pointConfigId ? line.pointConfigAlias : line.pointRewardAlias} />
        <Line label={line.pointValue > 0 ? '获得积分' : '消耗积分'} value={line.pointValue} />
        <Line label="积分余额" value={line.pointBalance} />
        <Line label="奖励时间" value={line.gmtCreated} />
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  balance: { padding: 12, backgroundColor: '#F6F9FA', fontSize: 18, fontWeight: 'bold' },
});
