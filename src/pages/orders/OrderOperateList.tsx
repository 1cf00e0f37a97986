/*
 * Lets the user switch an order's visibility and its closed state from the list. Each button reads
 * the order's current value, names the opposite action, asks for confirmation and then sends the
 * new value through `changeInPlace`.
 */
import { Card, confirm, Line, RowButton } from '../../common';
import { OrderListBase } from './OrderListBase';
import type { OrderDTO } from './records';

/** Hides orders from the production forms, and closes or restarts them; each row changes in its place. */
export class OrderOperateList extends OrderListBase {
  override title = '订单状态';

  override requestFilters() {
    // Asks for the list without state 'A', the state by which `OrderScheduling` requests orders
    // that wait for a plan. The filters are spread last, so one with the same key would replace
    // this exclusion.
    return { excludeOrderStateList: ['A'], ...this.state.filters };
  }

  private orderDisplaySetting(order: OrderDTO, action: string) {
    // Anything but 'Y' counts as hidden, a missing value included. `displayButton` uses the same
    // test, so the button's word and the value sent agree.
    const display = order.display === 'Y' ? 'N' : 'Y';
    this.changeInPlace(order, '/biz/order/update_order_display', { display }, `${action}设置完成`);
  }

  private finishOrder(order: OrderDTO, action: string) {
    // A closed order ('K') goes to 'J', whatever state it had before it was closed; every other
    // state goes to 'K'.
    const orderState = order.orderState === 'K' ? 'J' : 'K';
    // The card shows the state's name, not its code, so the name has to change with it: 'K' gives
    // 订单关闭, 'J' gives 开始装车发运.
    const orderStateName = orderState === 'K' ? '订单关闭' : '开始装车发运';
    this.changeInPlace(order, '/biz/order/finish_order', { orderState }, `${action}订单完成`, () => ({
      orderStateName,
    }));
  }

  private displayButton(order: OrderDTO) {
    const isShown = order.display === 'Y';
    const action = isShown ? '隐藏' : '显示';
    // One word serves the question and the final message: 隐藏 leads to 您确定要隐藏该订单吗？ and then 隐藏设置完成.
    const ask = () => confirm(`您确定要${action}该订单吗？`, () => this.orderDisplaySetting(order, action));
    return (
      <RowButton
        text={action}
        look={isShown ? 'delete' : 'detail'}
        ground={isShown ? undefined : '#E0A020'}
        icon={isShown ? hideIcon : showIcon}
        onPress={ask}
      />
    );
  }

  private stateButton(order: OrderDTO) {
    const isClosed = order.orderState === 'K';
    const action = isClosed ? '重启' : '关闭';
    const ask = () => confirm(`您确定要${action}该订单吗？`, () => this.finishOrder(order, action));
    return (
      <RowButton
        text={action}
        look={isClosed ? 'delete' : 'edit'}
        icon={isClosed ? restartIcon : closeIcon}
        onPress={ask}
      />
    );
  }

  override renderRow(order: OrderDTO) {
    const buttons = (
      <>
        {this.displayButton(order)}
        {this.stateButton(order)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="订单名称" value={order.orderName} />
        <Line label="客户名称" value={order.customerName} />
        <Line label="订单时间" value={order.gmtCreated} />
        <Line label="订单状态" value={order.orderStateName} />
      </Card>
    );
  }
}

const hideIcon = require('../../assets/icon/iconfont/hide.png');
const showIcon = require('../../assets/icon/iconfont/show.png');
const restartIcon = require('../../assets/icon/iconfont/restart_dark.png');
const closeIcon = require('../../assets/icon/iconfont/close.png');
