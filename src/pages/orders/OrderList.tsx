/*
 * Shows orders as cards with their badges, figures and buttons; the search itself is set up in
 * `OrderListBase`. For each row the order's outsourcing tenant is compared with the user's own
 * tenant. That decides the badge and whether the edit and delete buttons appear, while sharing and
 * progress are placed on every card.
 */
import { Badge, Card, constants, EditDeleteTimeLock, httpPost, isSame, Line, RowButton } from '../../common';
import { OrderListBase } from './OrderListBase';
import type { OrderDTO } from './records';
import { ShareButton } from './ShareButton';

/** The tenant's orders, and those that it produces for others. */
export class OrderList extends OrderListBase {
  override title = '订单管理';
  override formRoute = 'OrderAdd' as const;
  override deletedText = '成功删除';
  override sendDelete = httpPost;

  /**
   * The order itself goes along with its id, so the tracking screen has the row's data from the
   * start.
   */
  private openProgress = (order: OrderDTO) =>
    this.open('OrderStateTracking', { orderId: order.orderId, _orderItem: order, refresh: this.callBackFunction });

  override renderRow(order: OrderDTO) {
    const { outsourcingTenantId, outsourcingTenantName } = order;
    // With a user of tenant 7, an order whose outsourcing tenant is 7 gets the badge 协助 and no
    // edit or delete buttons. With 9 it shows that tenant's name and keeps the buttons; with null
    // it has no badge and keeps them too.
    const isForOthers = isSame(outsourcingTenantId, constants.loginUser?.tenantId);
    // A missing amount leaves the line blank, but an amount of 0 still shows with its unit.
    // Quantity and weight differ: there `||` turns 0 into a blank.
    const amount = order.contractAmont ?? '';
    const producer = outsourcingTenantId && <Badge text={isForOthers ? '协助' : (outsourcingTenantName ?? '')} />;
    const display =
      order.display === 'Y' ? <Badge text="显示" colour="#E0A020" /> : <Badge text="不显示" colour="#A0A0A0" />;
    const buttons = (
      <>
        <ShareButton order={order} end=" " />
        <RowButton text="进度" look="detail" icon={progressIcon} onPress={() => this.openProgress(order)} />
        {!isForOthers && this.rowButtons(order, EditDeleteTimeLock(order))}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label={'名  称'} value={order.orderName} badge={producer} />
        <Line label={'客  户'} value={order.customerName} />
        <Line label={'公  司'} value={order.enterpriseAbbreviation || order.enterpriseName} empty="暂未选择" />
        <Line label={'数  量'} value={order.brickAmount || ''} />
        <Line label={'重  量'} value={order.orderWeight || ''} badge={display} />
        <Line label={'金  额'} value={amount === '' ? '' : `${order.contractAmountUnit ?? ''}${amount}`} />
        <Line label={'状  态'} value={order.orderStateName} />
        <Line label="创建时间" value={order.gmtCreated} />
      </Card>
    );
  }
}

const progressIcon = require('../../assets/icon/iconfont/progress.png');
