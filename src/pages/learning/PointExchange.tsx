/*
 * Lists the goods that points can be exchanged for, for those who manage them. Rows carry the
 * inherited buttons, and `formRoute` names the form for an item. The mall screen reads from the
 * same path, so both show the same kind of record.
 */
import { StyleSheet, View } from 'react-native';
import { Card, Line, PagedListScreen, Picture } from '../../common';
import type { PointExchangeConfigDTO } from './records';

export class PointExchange extends PagedListScreen<PointExchangeConfigDTO> {
  override title = '积分兑换';
  override idKey = 'exchangeConfigId' as const;
  override path = '/biz/point/exchange/config';
  override formRoute = 'PointExchangeAdd' as const;

  override deleteQuestion() {
    return '确定要删除该商品吗？';
  }

  override renderRow(item: PointExchangeConfigDTO) {
    return (
      <Card buttons={this.rowButtons(item)}>
        <View style={styles.row}>
          <View style={styles.lines}>
            <Line label="商品名称" value={item.exchangeGoodsName} />
            <Line label="所需积分" value={item.exchangePointValue} />
            <Line label="排序" value={item.exchangeGoodsSort} />
          </View>
          <Picture file={item.exchangeGoodsImage} byTapOnly style={styles.picture} />
        </View>
      </Card>
    );
  }
}

/**
 * `lines` takes whatever width the fixed 80 by 80 picture leaves, so long names cannot push the
 * picture out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  lines: { flex: 1 },
  picture: { width: 80, height: 80 },
});
