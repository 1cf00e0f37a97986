import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card, Line, PagedListScreen } from '../../common';

const tints = { in: 'rgba(203, 65, 57, 0.2)', out: 'rgba(58, 178, 64, 0.2)' };

export interface Amounts {
  before: number;
  /** What came in, or else what went out. */
  cameIn?: number;
  wentOut?: number;
  after: number;
}

/** The movements of one article in one store, each with the stock before and after it. */
export abstract class StockMovementsBase<
  Row extends { storageInId: number; gmtCreated: string },
  Params,
> extends PagedListScreen<Row, Params> {
  override title = '库存明细';
  override idKey = 'storageInId' as const;
  override pageSize = 6;
  override onPull = { asks: 'never' } as const;

  /** The lines above the list, which tell the store and the article. */
  abstract summary(): readonly string[];
  abstract amountsOf(movement: Row): Amounts;
  /** Who had to do with a movement. */
  abstract renderPeople(movement: Row): ReactNode;

  override listPath() {
    return `${this.path}/detailList`;
  }

  override renderFilters() {
    return (
      <View style={styles.summary}>
        <View style={styles.about}>
          {this.summary().map((line) => (
            <Text key={line} style={styles.text}>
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

  override renderRow(movement: Row) {
    const { before, cameIn, wentOut, after } = this.amountsOf(movement);
    const isInbound = cameIn !== undefined;
    return (
      <Card tint={isInbound ? tints.in : tints.out}>
        <Line label="库存数量" value={before} />
        <Line label={isInbound ? '入库数量' : '出库数量'} value={isInbound ? cameIn : wentOut} />
        <Line label="结余库存" value={after} />
        {this.renderPeople(movement)}
        <Line label="更新时间" value={movement.gmtCreated} />
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', gap: 8, padding: 10, backgroundColor: '#F6F9FA' },
  about: { flex: 1 },
  text: { fontSize: 16, lineHeight: 26 },
  legend: { gap: 4 },
  tag: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 10 },
});
