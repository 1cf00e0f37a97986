import { Card, exact, Line, PagedListScreen, twoDecimals } from '../../common';
import type { OrderDTO } from '../orders/records';

/** How many of the fired bricks became goods, in percent; the two rates make 100. */
export function yieldOf(sintered: number, stored: number) {
  if (!sintered) return { good: '100', waste: '0' };
  const good = twoDecimals((stored * 100) / sintered);
  return { good, waste: twoDecimals(exact(100 - Number(good))) };
}

/** Sets the stored bricks of each order against the fired ones. */
export class YieldQuery extends PagedListScreen<OrderDTO> {
  override title = '成品率查询';
  override idKey = 'orderId' as const;
  override path = '/biz/order';
  override pageSize = 6;

  override renderRow({ orderName, customerName, sinteringAmount, storageInAmount }: OrderDTO) {
    const [sintered, stored] = [Number(sinteringAmount ?? 0), Number(storageInAmount ?? 0)];
    const { good, waste } = yieldOf(sintered, stored);
    return (
      <Card>
        <Line label="订单名称" value={orderName} />
        <Line label="客户名称" value={customerName} />
        <Line label="烧结总数" value={sintered} />
        <Line label="成品总数" value={stored} />
        <Line label="废品总数" value={exact(sintered - stored)} />
        <Line label="成品率" value={`${good} %`} />
        <Line label="废品率" value={`${waste} %`} />
      </Card>
    );
  }
}
