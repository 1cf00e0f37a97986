import type { OrderDTO } from '../../src/pages/orders/records';
import type { Db } from '../core/db';
import type { Made } from '../orders/stages';
import { checks, dryingRecords, loadings, productChecks, pushes } from './tables';

export const bricksFormed = (db: Db): Made[] =>
  db.rows(checks).map(({ orderId, productionTime, brickAmount, gmtCreated, gmtModified }) => ({
    orderId,
    productionTime,
    amount: Number(brickAmount),
    gmtCreated,
    gmtModified,
  }));

export const loadingLines = (db: Db) =>
  db
    .rows(loadings)
    .flatMap(({ encastageId, encastageTime, gmtCreated, spEncastageDetailDTOList }) =>
      spEncastageDetailDTOList.map((line) => ({ ...line, encastageId, encastageTime, gmtCreated })),
    );

export const bricksLoaded = (db: Db): Made[] =>
  loadingLines(db).map(({ orderId, encastageTime, brickAmount, gmtCreated }) => ({
    orderId,
    productionTime: encastageTime,
    amount: Number(brickAmount),
    gmtCreated,
  }));

export const bricksFired = (db: Db): Made[] =>
  db.rows(pushes).flatMap(({ encastageId, gmtCreated }) =>
    (db.find(loadings, encastageId)?.spEncastageDetailDTOList ?? []).map(({ orderId, brickAmount }) => ({
      orderId,
      productionTime: gmtCreated.slice(0, 10),
      amount: Number(brickAmount),
      gmtCreated,
    })),
  );

/** The good bricks of an order. */
export const bricksSorted = (db: Db, orderId: number) =>
  db
    .rows(productChecks)
    .filter((check) => check.orderId === orderId)
    .map(({ goodsNumber }) => ({ amount: Number(goodsNumber ?? 0) }));

/** Whether bricks of an order were counted in drying or sorting. */
export const isCounted = (db: Db, { orderId }: Pick<OrderDTO, 'orderId'>) =>
  [dryingRecords, productChecks].some((table) =>
    db.rows<{ orderId: number }>(table as never).some((row) => row.orderId === orderId),
  );

/** The total of an order's records up to one of them, by day, then by creation. */
export function totalUpTo<T>(rows: T[], row: T, dayOf: (row: T) => string, amountOf: (row: T) => number) {
  const place = rows.indexOf(row);
  const earlier = rows.filter((other, i) => dayOf(other) < dayOf(row) || (dayOf(other) === dayOf(row) && i <= place));
  return earlier.reduce((sum, other) => sum + amountOf(other), 0);
}
