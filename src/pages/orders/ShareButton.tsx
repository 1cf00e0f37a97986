import { constants, copyUrlAndOpen, RowButton } from '../../common';
import type { OrderDTO } from './records';

interface Props {
  order: Partial<OrderDTO>;
  /** What stands after the address in the question. */
  end: string;
}

/** Hands out the address of an order's public page. */
export function ShareButton({ order, end }: Props) {
  const url = `${constants.service_addr}/html/order/track.html?orderCode=${order.orderCode ?? ''}`;
  const icon = require('../../assets/icon/iconfont/export.png');
  return <RowButton text="分享" look="detail" icon={icon} onPress={() => copyUrlAndOpen(url, { end })} />;
}
