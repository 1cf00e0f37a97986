/*
 * Lists orders with their planned times and opens the scheduling form for the one chosen. The base
 * class loads and pages the rows; the overrides here supply the request filters, the params for
 * the form and the look of a row.
 */
import { Card, EditDeleteTimeLock, Line } from '../../common';
import { OrderListBase } from './OrderListBase';
import type { OrderDTO } from './records';

/** The orders that have a plan. */
export class OrderSchedulingList extends OrderListBase {
  override title = '排产管理';
  override formRoute = 'OrderScheduling' as const;

  override requestFilters() {
    // The filters are spread last, so one with the same name would replace either fixed value.
    return { excludeOrderState: 'A', qry_scheduling_order_list: 'Y', ...this.state.filters };
  }

  /**
   * Without an order this returns undefined, so the form gets no params.
   */
  override formParams(order?: OrderDTO) {
    return (
      order && {
        orderId: order.orderId,
        productionLineId: order.productionLineId,
        contractName: order.contractName,
      }
    );
  }

  override renderRow(order: OrderDTO) {
    return (
      <Card buttons={this.editButton(order, EditDeleteTimeLock(order))}>
        <Line label="订单名称" value={order.orderName} />
        <Line label="客户名称" value={order.customerName} />
        <Line label="排产时间" value={order.schedulingTime} />
        <Line label="预计生产时间" value={order.schedulingProductionTime} />
        <Line label="预计完成时间" value={order.schedulingCompletedTime} />
      </Card>
    );
  }
}
