/*
 * Adds a proposed change to the plant's own totals of an order and refuses it if loaded bricks
 * would outnumber formed ones, or good bricks the loaded ones. A change is a difference on top of
 * the stored rows, so callers pass a negative number for bricks taken away. An order that isn't
 * found passes unchecked.
 */
import { ensure, type Call } from '../core/call';
import { bricksOf, madeFor, type Stage } from '../orders/stages';
import { orders } from '../orders/tables';
import { bricksSorted } from './facts';

/** A plant never has more bricks of an order at a stage than it had itself at the one before. */
export function ensureEnough(
  { db, tenantId }: Call,
  orderId: number,
  change: { formed?: number; loaded?: number; good?: number },
) {
  const order = db.find(orders, orderId);
  if (!order) return;
  const ownBricks = (stage: Stage) => bricksOf(madeFor(db, order, stage).filter((made) => made.tenantId === tenantId));
  const formedBricks = ownBricks('C') + (change.formed ?? 0);
  const loadedBricks = ownBricks('D') + (change.loaded ?? 0);
  const goodBricks = bricksOf(bricksSorted(db, { tenantId, orderId })) + (change.good ?? 0);
  const name = `订单“${order.orderName}”`;
  // The field's presence decides which pairs are compared, so a change of 0 is still checked. With
  // 1000 formed and 800 loaded, a formed change of -300 leaves 700 and is refused.
  if (change.formed !== undefined || change.loaded !== undefined) {
    ensure(loadedBricks <= formedBricks, `${name}的装窑数量(${loadedBricks})不能大于半成品数量(${formedBricks})`);
  }
  if (change.loaded !== undefined || change.good !== undefined) {
    ensure(goodBricks <= loadedBricks, `${name}的正品数量(${goodBricks})不能大于装窑数量(${loadedBricks})`);
  }
}
