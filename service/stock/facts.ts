import { exact } from '../../src/common/numbers';
import type { StorageOutDetailDTO } from '../../src/pages/stock/records';
import { same, type Body, type Call } from '../core/call';
import type { Db } from '../core/db';
import { cameIn, ensureCovered, wentOut } from '../core/stock';
import { brickSeries, brickTypes } from '../masterdata/tables';
import type { Made } from '../orders/stages';
import { orders } from '../orders/tables';
import { recordsOutside } from '../outsourcing/facts';
import { checkOuts, corrections, dispatches, locationAreas, locations, storageIns } from './tables';

/** Bricks that came into a location or, below 0, left it. */
export interface Movement {
  tenantId: number;
  brickTypeId: number;
  locationId: number;
  amount: number;
  operator: string;
  customerId?: number;
  gmtCreated: string;
  gmtModified?: string;
}

/** Every movement of all tenants, the oldest first. */
export function movements(db: Db): Movement[] {
  const arrived = db.rows(storageIns).map((row) => ({
    ...row,
    amount: Number(row.inAmount),
    customerId: db.find(orders, row.orderId)?.customerId,
  }));
  const sent = dispatchLines(db).map(({ dispatch, ...line }) => ({
    ...line,
    tenantId: line.outsourcingTenantId ?? dispatch.tenantId,
    amount: -Number(line.outAmount),
    customerId: dispatch.customerId,
  }));
  return [...arrived, ...sent].sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated));
}

/** A line as it is kept; one that was added to a dispatch later has a time and a person of its own. */
export type DispatchLine = StorageOutDetailDTO & { gmtCreated?: string; operator?: string };

/** The lines of all dispatches, the earliest first. */
const dispatchLines = (db: Db) =>
  db
    .rows(dispatches)
    .flatMap((dispatch) =>
      ((dispatch.spStorageOutDetailDTOList ?? []) as DispatchLine[]).map((line) => ({
        ...line,
        gmtCreated: line.gmtCreated ?? dispatch.gmtCreated,
        operator: line.operator ?? dispatch.operator,
        dispatch,
      })),
    )
    .sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated));

/** What the store took in for each order. */
export const bricksStored = (db: Db): Made[] =>
  db
    .rows(storageIns)
    .flatMap(({ orderId, storageInTime, inAmount, ...row }) =>
      orderId ? { ...row, orderId, productionTime: storageInTime, amount: Number(inAmount) } : [],
    );

/**
 * What left for each order. Lines out of a partner's stock name theirs. A plain one names none: it counts for the
 * orders of its contract with that type, the oldest first, and a surplus for the last.
 */
export function bricksShipped(db: Db): Made[] {
  const wanted = new Map(db.rows(orders).map((order) => [order.orderId, Number(order.brickAmount ?? 0)]));
  const lines = dispatchLines(db);
  const namedFirst = [...lines.filter((line) => line.orderId), ...lines.filter((line) => !line.orderId)];
  return namedFirst.flatMap(({ dispatch, outAmount, gmtCreated, ...line }) => {
    const { tenantId, contractId, checkOutTime } = dispatch;
    const fitting = db
      .rows(orders)
      .filter((order) =>
        line.orderId
          ? order.orderId === line.orderId
          : same(order.contractId, contractId) && order.brickTypeId === line.brickTypeId,
      );
    let left = Number(outAmount);
    return fitting.flatMap(({ orderId }, place) => {
      const open = wanted.get(orderId)!;
      const amount = place === fitting.length - 1 ? left : Math.min(left, Math.max(0, open));
      wanted.set(orderId, exact(open - amount));
      left = exact(left - amount);
      return amount ? { tenantId, orderId, productionTime: checkOutTime, amount, gmtCreated } : [];
    });
  });
}

/** How many bricks of a type came in and went out in all; what a partner makes of it lies in the partner's store. */
export function totalsOf(db: Db, brickTypeId: number, keeper?: number) {
  const owner = db.find(brickTypes, brickTypeId)?.tenantId;
  const tenantId = keeper ?? owner;
  const ofType = movements(db).filter((row) => row.brickTypeId === brickTypeId && row.tenantId === tenantId);
  const correction = tenantId === owner ? db.find(corrections, brickTypeId) : undefined;
  return {
    checkInAmount: exact(cameIn(ofType) + (correction?.checkInAmount ?? 0)),
    checkOutAmount: exact(wentOut(ofType) + (correction?.checkOutAmount ?? 0)),
  };
}

/** Keeps by how much typed totals differ from the records. */
export function correctTotals(brickTypeId: number, { db, body, tenantId }: Call) {
  if (!('checkInAmount' in body)) return;
  const before = db.find(corrections, brickTypeId);
  const now = totalsOf(db, brickTypeId);
  const corrected = (key: keyof typeof now) => (before?.[key] ?? 0) + Number(body[key]) - now[key];
  const correction = { checkInAmount: corrected('checkInAmount'), checkOutAmount: corrected('checkOutAmount') };
  if (before) db.change(corrections, before, correction);
  else db.add(corrections, tenantId, correction, brickTypeId);
}

/** How many bricks of a type lie in a tenant's own store. */
export const stockOf = ({ db, tenantId }: Call, brickTypeId: number) => {
  const { checkInAmount, checkOutAmount } = totalsOf(db, brickTypeId, tenantId);
  return exact(checkInAmount - checkOutAmount);
};

type Named = 'brickTypeId' | 'customerId' | 'contractId' | 'orderId' | 'positionId' | 'enterpriseId';

/** Whether a record of what came, left or reached a building site names something, which then has to stay. */
export const isInStock = (db: Db, named: { [Key in Named]?: number }) => {
  const handedOver = db.rows(checkOuts).flatMap((record) => [record, ...(record.spCheckOutDetailDTOList ?? [])]);
  return [...movements(db), ...db.rows(dispatches), ...handedOver, ...recordsOutside(db)].some((row) =>
    Object.entries(named).every(([key, id]) => (row as Body)[key] === id),
  );
};

/** The names behind the ids of a type and a location; the type can be another tenant's. */
export function namesOf(db: Db, { brickTypeId, locationId }: { brickTypeId: number; locationId: number }) {
  const type = db.find(brickTypes, brickTypeId);
  const location = db.find(locations, locationId);
  return {
    seriesId: type?.seriesId,
    seriesName: db.find(brickSeries, type?.seriesId)?.seriesName,
    brickTypeName: type?.brickTypeName,
    standardSize: type?.standardSize ?? null,
    locationName: location?.locationName,
    locationAreaId: location?.locationAreaId,
    locationAreaName: db.find(locationAreas, location?.locationAreaId)?.locationAreaName,
  };
}

/** Refuses a change that would leave a location with fewer bricks of a type than none. */
export const ensureStock = ({ db }: Call, changes: Pick<Movement, 'brickTypeId' | 'locationId' | 'amount'>[]) =>
  ensureCovered(movements(db), changes, ['brickTypeId', 'locationId'], ({ locationId }, stock) => {
    const name = db.find(locations, locationId)?.locationName;
    return `出库数量不能大于库位“${name}”的库存数量[${stock}]`;
  });

export const goodsOf = ({ seriesName, brickTypeName }: { seriesName?: string; brickTypeName?: string }) =>
  [seriesName, brickTypeName].filter(Boolean).join('-');
