/*
 * Shows the goods in two columns and answers a tap on the exchange button by comparing the price
 * with the user's balance. The base class loads that balance separately from the goods, and it can
 * be absent when the button is tapped.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyles, confirm, Picture, red, RowButton, tell, tellRetry } from '../../common';
import { PointBalanceBase } from './PointBalanceBase';
import type { PointExchangeConfigDTO } from './records';

export class ZQPointMall extends PointBalanceBase<PointExchangeConfigDTO> {
  override title = '积分商城';
  override idKey = 'exchangeConfigId' as const;
  override path = '/biz/point/exchange/config';

  override listProps() {
    return { numColumns: 2 };
  }

  /** Tells whether the points suffice; the goods themselves are handed out elsewhere. */
  private exchange({ exchangePointValue }: PointExchangeConfigDTO) {
    // Absent means that loading failed: the balance is asked for again, and the user has to tap
    // once more after it arrives. With 120 points a price of 200 is refused, while a price of
    // exactly 120 goes on to the question. `Number` is needed because the price may be text.
    const balance = this.pointTotalValue;
    if (balance === undefined) {
      tellRetry();
      this.loadBalance();
    } else if (balance < Number(exchangePointValue)) tell(`累计积分不足，您当前累计积分为${balance}`, '提示');
    else confirm(`您当前累计积分为${balance}，您确定要兑换吗？`, () => {});
  }

  override renderRow(item: PointExchangeConfigDTO) {
    return (
      <View style={styles.cell}>
        <Picture file={item.exchangeGoodsImage} byTapOnly style={styles.picture} />
        <Text numberOfLines={2} style={styles.name}>
          {item.exchangeGoodsName}
        </Text>
        <Text style={styles.cost}>{`￥${item.exchangePointValue}`}</Text>
        <View style={CommonStyles.alignCenterStyle}>
          <RowButton text="兑换" look="edit" onPress={() => this.exchange(item)} />
        </View>
      </View>
    );
  }
}

/**
 * Half the width matches the two columns. The name keeps 44, two lines of 22, even when it is
 * short, so that prices and buttons line up across a row.
 */
const styles = StyleSheet.create({
  cell: { width: '50%', padding: 10 },
  picture: { width: '100%', height: 'auto', aspectRatio: 1 },
  name: { minHeight: 44, marginTop: 6, fontSize: 16, lineHeight: 22 },
  cost: { color: red, fontSize: 18 },
});
