import { constants, copyUrlAndOpen } from '../../common';
import type { OrderDTO } from './records';

/** Hands out the address of an order's public page. */
export const shareOrder = ({ orderCode }: Partial<OrderDTO>, end: string) =>
  copyUrlAndOpen(`${constants.service_addr}/html/order/track.html?orderCode=${orderCode ?? ''}`, { end });
