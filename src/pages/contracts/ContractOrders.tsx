/*
 * Shows a contract's orders as coloured labels inside a fold, and opens the progress screen of the
 * one that is pressed. The component keeps no state: it borrows open and callBackFunction from the
 * list screen around it.
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Fold, joinNames, type PagedListScreen } from '../../common';
import type { OrderDTO } from '../orders/records';

interface Props {
  /** The list that the contract stands in. */
  screen: Pick<PagedListScreen<object>, 'open' | 'callBackFunction'>;
  /**
   * Null, missing and an empty array all count as no orders.
   */
  orders?: readonly OrderDTO[] | null;
}

/** The orders of a contract, folded away; each leads to its progress. */
export const ContractOrders = ({ screen, orders }: Props) => (
  <Fold label="合同内容" empty="暂无内容" isEmpty={!orders?.length}>
    <View style={styles.orders}>
      {orders?.map((order, place) => (
        <Pressable
          key={order.orderId}
          role="link"
          style={[styles.order, place % 2 ? styles.green : styles.red]}
          onPress={() => {
            // Taken at the press and passed on as refresh, which gives the opened screen a way to
            // call back into this list.
            const { callBackFunction: refresh } = screen;
            screen.open('OrderStateTracking', { orderId: order.orderId, _orderItem: order, refresh });
          }}
        >
          <Text style={styles.text}>{joinNames(order.seriesName, order.brickTypeName)}</Text>
        </Pressable>
      ))}
    </View>
  </Fold>
);

/**
 * The colours alternate by place, not by anything in the order: the first label is red, the second
 * green, the third red again.
 */
const styles = StyleSheet.create({
  orders: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  order: { paddingHorizontal: 10, paddingVertical: 6, borderRadius: 4 },
  red: { backgroundColor: 'rgba(203, 65, 57, 0.15)' },
  green: { backgroundColor: 'rgba(58, 178, 64, 0.15)' },
  text: { fontSize: 15 },
});
