import { ensure } from '../core/call';
import type { Db } from '../core/db';
import { bricksOf, madeFor } from '../orders/stages';
import { orders } from '../orders/tables';
import { bricksSorted } from './facts';

/** An order never has more bricks at a stage than at the one before. */
export function ensureEnough(db: Db, orderId: number, change: { formed?: number; loaded?: number; good?: number }) {
  const order = db.find(orders, orderId);
  if (!order) return;
  const formedBricks = bricksOf(madeFor(db, order, 'C')) + (change.formed ?? 0);
  const loadedBricks = bricksOf(madeFor(db, order, 'D')) + (change.loaded ?? 0);
  const goodBricks = bricksOf(bricksSorted(db, orderId)) + (change.good ?? 0);
  const name = `订单“${order.orderName}”`;
  if (change.formed !== undefined || change.loaded !== undefined) {
    ensure(loadedBricks <= formedBricks, `${name}的装窑数量(${loadedBricks})不能大于半成品数量(${formedBricks})`);
  }
  if (change.loaded !== undefined || change.good !== undefined) {
    ensure(goodBricks <= loadedBricks, `${name}的正品数量(${goodBricks})不能大于装窑数量(${loadedBricks})`);
  }
}
