import type { OrderDTO } from '../../src/pages/orders/records';
import { ensure, type Call } from '../core/call';
import type { Db, Stored } from '../core/db';
import { sum } from '../core/numbers';
import { bricksFired, bricksFormed, bricksLoaded } from '../production/facts';
import { bricksShipped, bricksStored } from '../stock/facts';
import { orders } from './tables';

/** What the plant did for an order on one day. */
export interface Made {
  /** Whose plant did it: the customer's own, or one that produces for it. */
  tenantId: number;
  orderId: number;
  productionTime: string;
  amount: number;
  gmtCreated: string;
  gmtModified?: string;
}

/** The stages of production, by the order's state that each begins, with the records that tell of them. */
const sources = {
  C: bricksFormed,
  D: bricksLoaded,
  E: bricksFired,
  F: bricksStored,
  J: bricksShipped,
};

export type Stage = keyof typeof sources;

export const stages = Object.keys(sources) as Stage[];

/** What was done for an order at one stage, the oldest first. */
export const madeFor = (db: Db, { orderId }: Pick<OrderDTO, 'orderId'>, stage: Stage) =>
  sources[stage](db).filter((made) => made.orderId === orderId);

export const bricksOf = (made: Pick<Made, 'amount'>[]) => sum(made.map(({ amount }) => amount));

/** When anything was last added to some records or changed in them; nothing without records. */
export const lastChangeOf = (made: Pick<Made, 'gmtCreated' | 'gmtModified'>[]) =>
  made
    .map(({ gmtCreated, gmtModified }) => gmtModified ?? gmtCreated)
    .sort()
    .at(-1);

/** The states of planned orders in their sequence. */
const sequence = ['B', ...stages, 'K', '0XX'];

/**
 * Lets the states of orders follow their records of one stage: on with the first, back when the last is gone. An order
 * without a plan waits for it, whatever left the stock for it.
 */
export function followStage(db: Db, stage: Stage, orderIds: number[]) {
  for (const orderId of new Set(orderIds)) {
    const order = db.find(orders, orderId);
    if (!order || order.orderState === 'A') continue;
    const isBefore = sequence.indexOf(order.orderState) < sequence.indexOf(stage);
    const hasBegun = madeFor(db, order, stage).length > 0;
    const latest = stages.findLast((one) => madeFor(db, order, one).length > 0) ?? 'B';
    if (hasBegun && isBefore) db.change(orders, order, { orderState: stage });
    else if (!hasBegun && order.orderState === stage) db.change(orders, order, { orderState: latest });
  }
}

/** Whether an order is closed or void. */
export const isClosed = ({ orderState }: { orderState?: string }) => orderState === 'K' || orderState === '0XX';

/** Whether an order has its plan and isn't closed. */
export const isRunning = (order: Pick<OrderDTO, 'orderState'>) => order.orderState !== 'A' && !isClosed(order);

/** Whether the tenant works on an order: its own, or one that another gave it. */
export const isWorkedOn = (order: Stored<OrderDTO>, { tenantId }: Pick<Call, 'tenantId'>) =>
  order.tenantId === tenantId || order.outsourcingTenantId === tenantId;

/** An order that the tenant works on now. */
export function orderAtWork(orderId: unknown, call: Call): Stored<OrderDTO> {
  const order = call.db.find(orders, orderId);
  ensure(order && isWorkedOn(order, call), '请选择砖型');
  ensure(isRunning(order), `订单“${order.orderName}”未排产或已关闭，不能登记`);
  return order;
}
