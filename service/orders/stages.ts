import { exact } from '../../src/common/numbers';
import type { OrderDTO } from '../../src/pages/orders/records';
import { ensure, isEmpty, type Call } from '../core/call';
import type { Db, Stored } from '../core/db';
import { orders } from './orders';
import { formed, loaded, pushed } from '../production/kilns';
import { asNumber } from '../core/records';
import { shipped, stored } from '../stock/dispatches';

/** What the plant did for an order on one day. */
export interface Made {
  orderId: number;
  productionTime: string;
  amount: number;
  gmtCreated: string;
}

/** The stages of production, by the order's state that each begins, with the records that tell of them. */
const sources = {
  C: (db: Db) => formed(db),
  D: (db: Db) => loaded(db),
  E: (db: Db) => pushed(db),
  F: (db: Db) => stored(db),
  J: (db: Db) => shipped(db),
};

export type Stage = keyof typeof sources;
export const stages = Object.keys(sources) as Stage[];

/** What was done for an order at one stage, the oldest first. */
export const madeFor = (db: Db, { orderId }: Pick<OrderDTO, 'orderId'>, stage: Stage) =>
  sources[stage](db).filter((made) => made.orderId === orderId);

export const sumOf = (made: Pick<Made, 'amount'>[]) => exact(made.reduce((sum, { amount }) => sum + amount, 0));

/** The orders' states in their sequence. */
const sequence = ['A', 'B', ...stages, 'K', '0XX'];

/** Lets the states of orders follow their records of one stage: on with the first, back when the last is gone. */
export function followStage(db: Db, stage: Stage, orderIds: number[]) {
  for (const orderId of new Set(orderIds)) {
    const order = db.find(orders, orderId);
    if (!order) continue;
    const isBefore = sequence.indexOf(order.orderState) < sequence.indexOf(stage);
    const hasBegun = madeFor(db, order, stage).length > 0;
    const latest = stages.findLast((one) => madeFor(db, order, one).length > 0) ?? 'B';
    if (hasBegun && isBefore) db.change(orders, order, { orderState: stage });
    else if (!hasBegun && order.orderState === stage) db.change(orders, order, { orderState: latest });
  }
}

/** An order that the tenant works on: its own, or one that another gave it. */
export function orderAtWork(orderId: unknown, { db, tenantId }: Call): Stored<OrderDTO> {
  const order = db.find(orders, orderId);
  ensure(order && (order.tenantId === tenantId || order.outsourcingTenantId === tenantId), '请选择砖型');
  ensure(!['A', 'K', '0XX'].includes(order.orderState), `订单“${order.orderName}”未排产或已关闭，不能登记`);
  return order;
}

/** A count of bricks: a number that isn't below 0. */
export function countOf(value: unknown, name: string) {
  const count = isEmpty(value) ? 0 : Number(asNumber(value));
  ensure(count >= 0, `${name}不能小于 0`);
  return count;
}

/** The total of an order's records up to one of them, by day, then by creation. */
export function totalUpTo<T>(rows: T[], row: T, dayOf: (row: T) => string, amountOf: (row: T) => number) {
  const place = rows.indexOf(row);
  const earlier = rows.filter((other, i) => dayOf(other) < dayOf(row) || (dayOf(other) === dayOf(row) && i <= place));
  return earlier.reduce((sum, other) => sum + amountOf(other), 0);
}
