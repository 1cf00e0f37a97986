import { DRIED } from '../../src/pages/masterdata/weights';
import { customers } from '../contracts/tables';
import type { Call } from '../core/call';
import { sum } from '../core/numbers';
import { ownRows } from '../core/records';
import { gasUsed, isPurchase, materialNames } from '../materials/facts';
import { approvedMovements, gasFlows, materialMovements } from '../materials/tables';
import { weighBricks } from '../orders/facts';
import { orders } from '../orders/tables';
import { workshopName } from '../organisation/facts';
import { workshops } from '../organisation/tables';
import { weightOf } from '../production/loads';
import { checks, loadings, productChecks, pushes } from '../production/tables';
import { dispatches } from '../stock/tables';

// What the tenant did at each stage, for itself or for others: what partners did for it stands in their reports.

/** What was done on the day that its record names. */
export interface Work {
  day: string;
  /** The class of material, workshop, kiln road or customer that it is told under. */
  name?: string | null;
  tonnes: number;
}

export interface OrderWork extends Work {
  orderId: number;
}

/** Raw material counts once it is approved. */
export const moved = (call: Call, way: 'I' | 'O'): Work[] =>
  ownRows(approvedMovements, call)
    .map(({ inventoryId }) => call.db.find(materialMovements, inventoryId)!)
    .filter(({ io }) => io === way)
    .map(({ ioDate, classifyId, weight }) => ({
      day: ioDate ?? '',
      name: materialNames(call.db, classifyId).parentClassifyName,
      tonnes: Number(weight),
    }));

export const formed = (call: Call): OrderWork[] =>
  ownRows(checks, call).map((check) => ({
    day: check.productionTime,
    name: workshopName(call.db, check.productionLineId),
    orderId: check.orderId,
    tonnes: weighBricks(call.db, check.orderId, check.brickAmount, check.unitWeight) * DRIED,
  }));

/** The loads of kiln cars, each with its bricks by their orders. */
export const loaded = (call: Call) =>
  ownRows(loadings, call).map(({ encastageTime: day, kilnRoadName: name, spEncastageDetailDTOList: lines }) => ({
    day,
    name,
    tonnes: weightOf(call.db, lines),
    lines: lines.map((line): OrderWork => ({
      day,
      orderId: line.orderId,
      tonnes: weightOf(call.db, [line]),
    })),
  }));

/** The cars that went into a kiln, and whether another came out. */
export const fired = (call: Call) =>
  ownRows(pushes, call).flatMap(({ gmtCreated, encastageId, outKilnCarId }) => {
    const load = call.db.find(loadings, encastageId);
    // That of a car which was set free by hand can be deleted since, and counts no more.
    if (!load) return [];
    const tonnes = weightOf(call.db, load.spEncastageDetailDTOList);
    return { day: gmtCreated.slice(0, 10), name: load.kilnRoadName, tonnes, isOut: !!outKilnCarId };
  });

export const burned = (call: Call) =>
  ownRows(gasFlows, call)
    .filter((flow) => !isPurchase(flow))
    .map((flow) => ({
      day: flow.addTime,
      name: call.db.find(workshops, flow.productionLineId)?.kilnRoadName,
      gas: gasUsed(flow),
    }));

/** The fired bricks: `tonnes` are those of the good ones. */
export const sorted = (call: Call) =>
  ownRows(productChecks, call).map((check) => {
    const { checkTime, orderId, pieceWeight, goodsNumber, spProductCheckWasteDetailDTOList: causes } = check;
    const waste = sum((causes ?? []).map(({ wasteNumber }) => wasteNumber));
    return {
      day: checkTime,
      name: workshopName(call.db, call.db.find(orders, orderId)?.productionLineId),
      orderId,
      good: Number(goodsNumber ?? 0),
      waste,
      tonnes: weighBricks(call.db, orderId, goodsNumber, pieceWeight),
      wasteTonnes: weighBricks(call.db, orderId, waste, pieceWeight),
    };
  });

/** What left the own store. */
export const sent = (call: Call): Work[] =>
  ownRows(dispatches, call)
    .filter(({ storageOutType }) => storageOutType !== 'B')
    .map(({ checkOutTime, customerId, spStorageOutDetailDTOList }) => ({
      day: checkOutTime,
      name: call.db.find(customers, customerId)?.customerName,
      tonnes: sum((spStorageOutDetailDTOList ?? []).map(({ outWeight }) => outWeight)),
    }));

export const tonnesOf = (rows: Pick<Work, 'tonnes'>[]) => sum(rows.map(({ tonnes }) => tonnes));

/** What is told of the rows under each name, in the order in which the names first come. */
export const byName = <Row extends Pick<Work, 'name'>, Told>(
  rows: Row[],
  tell: (name: string | null, rows: Row[]) => Told,
) =>
  [...new Set(rows.map(({ name }) => name))].map((name) =>
    tell(
      name ?? null,
      rows.filter((row) => row.name === name),
    ),
  );
