import { SearchList } from '../../common';
import type { OrderDTO } from './records';

/** Orders with a search by their names. */
export abstract class OrderListBase extends SearchList<OrderDTO> {
  override noun = '订单';
  override idKey = 'orderId' as const;
  override path = '/biz/order';
  override hint = '客户/合同/订单';
  override whenEmpty = '请输入客户、合同或订单名称';
}
