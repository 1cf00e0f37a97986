/*
 * Reads the production tables as plain amounts by plant and order, so that the stages can be
 * compared and summed. Loadings hold several lines each and are flattened first, while pushes
 * borrow their amounts from the loading they name. Running totals are worked out from such rows on
 * demand.
 */
import type { OrderDTO } from '../../src/pages/orders/records';
import type { Db } from '../core/db';
import { sum } from '../core/numbers';
import type { Made } from '../orders/stages';
import { checks, dryingRecords, loadings, productChecks, pushes } from './tables';

export const bricksFormed = (db: Db): Made[] =>
  db.rows(checks).map(({ tenantId, orderId, productionTime, brickAmount, gmtCreated, gmtModified }) => ({
    tenantId,
    orderId,
    productionTime,
    amount: Number(brickAmount),
    gmtCreated,
    gmtModified,
  }));

/**
 * Builds new objects on each call, so a row and the list it is looked up in must come from the
 * same call.
 */
export const loadingLines = (db: Db) =>
  db
    .rows(loadings)
    .flatMap(({ tenantId, encastageId, encastageTime, gmtCreated, spEncastageDetailDTOList }) =>
      spEncastageDetailDTOList.map((line) => ({ ...line, tenantId, encastageId, encastageTime, gmtCreated })),
    );

export const bricksLoaded = (db: Db): Made[] =>
  loadingLines(db).map(({ tenantId, orderId, encastageTime, brickAmount, gmtCreated }) => ({
    tenantId,
    orderId,
    productionTime: encastageTime,
    amount: Number(brickAmount),
    gmtCreated,
  }));

export function bricksFired(db: Db): Made[] {
  // A push has no amounts of its own. One whose loading isn't found adds nothing.
  const loads = new Map(db.rows(loadings).map((loading) => [loading.encastageId, loading]));
  return db.rows(pushes).flatMap(({ tenantId, encastageId, gmtCreated }) =>
    (loads.get(encastageId)?.spEncastageDetailDTOList ?? []).map(({ orderId, brickAmount }) => ({
      tenantId,
      orderId,
      productionTime: gmtCreated.slice(0, 10),
      amount: Number(brickAmount),
      gmtCreated,
    })),
  );
}

/** The good bricks of an order in one plant. */
export const bricksSorted = (db: Db, { tenantId, orderId }: Pick<Made, 'tenantId' | 'orderId'>) =>
  db
    .rows(productChecks)
    .filter((check) => check.orderId === orderId && check.tenantId === tenantId)
    .map(({ goodsNumber }) => ({ amount: Number(goodsNumber ?? 0) }));

/** Whether bricks of an order were counted in drying or sorting. */
export const isCounted = (db: Db, { orderId }: Pick<OrderDTO, 'orderId'>) =>
  db.isNamed([dryingRecords, productChecks], 'orderId', orderId);

/** The total of an order's records up to one of them, by day, then by creation. */
export function totalUpTo<T>(rows: T[], row: T, dayOf: (row: T) => string, amountOf: (row: T) => number) {
  // Finds the row by identity: a copy gives -1, and then the rows of its own day drop out of the
  // total.
  const place = rows.indexOf(row);
  // Days are compared as text, and within a day the place in the list decides, so rows must come
  // in order of creation. For days 2, 1, 2 with amounts 10, 20, 30 the totals are 30, 20 and 60.
  const earlier = rows.filter((other, i) => dayOf(other) < dayOf(row) || (dayOf(other) === dayOf(row) && i <= place));
  return sum(earlier.map(amountOf));
}
