import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card, Line } from '../pieces/Card';
import { PagedListScreen } from './PagedListScreen';

type Amount = number | string | null;

interface Movement {
  /** Whether something came in, not out. */
  isIn: boolean;
  amount: Amount;
  /** The stock before and after it. */
  before: Amount;
  after: Amount;
  time?: string | null;
}

/** What came and went of one stock. */
export abstract class MovementList<Row extends object, Params = unknown> extends PagedListScreen<Row, Params> {
  override title = '库存明细';
  override pageSize = 6;
  override onPull: PagedListScreen<Row, Params>['onPull'] = { asks: 'never' };
  /** What the amounts are called. */
  measure = '数量';

  /** The lines above the list, which tell what the stock is of. */
  abstract summary(): string[];
  abstract movementOf(row: Row): Movement;
  /** What else is known of a movement. */
  abstract renderDetails(row: Row): ReactNode;

  override renderFilters() {
    return (
      <View style={styles.head}>
        <View style={styles.lines}>
          {this.summary().map((line) => (
            <Text key={line} style={styles.line}>
              {line}
            </Text>
          ))}
        </View>
        <View style={styles.legend}>
          <Text style={[styles.tag, { backgroundColor: tints.in }]}>入库</Text>
          <Text style={[styles.tag, { backgroundColor: tints.out }]}>出库</Text>
        </View>
      </View>
    );
  }

  override renderRow(row: Row) {
    const { isIn, amount, before, after, time } = this.movementOf(row);
    return (
      <Card tint={isIn ? tints.in : tints.out}>
        <Line label={`库存${this.measure}`} value={before} />
        <Line label={(isIn ? '入库' : '出库') + this.measure} value={amount} />
        <Line label="结余库存" value={after} />
        {this.renderDetails(row)}
        <Line label="更新时间" value={time} />
      </Card>
    );
  }
}

const tints = { in: 'rgba(203, 65, 57, 0.2)', out: 'rgba(58, 178, 64, 0.2)' };

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 8, padding: 10, backgroundColor: '#F6F9FA' },
  lines: { flex: 1 },
  line: { fontSize: 16, lineHeight: 26, fontWeight: 'bold' },
  legend: { gap: 4 },
  tag: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 10 },
});
