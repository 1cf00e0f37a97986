/*
 * Makes sample records for the steps bricks take through production: checks, loaded kiln cars,
 * cars pushed in, cars unloaded, and readings of kiln zones. Checks draw on the parts of orders
 * and on the latest work, while loadings, pushes and unloadings walk the same list from
 * `sampleLoads`. A load's place in that list, counted from 1, is its `encastageId`, so the list
 * must come in the same order each time. Orders, cars and brick types are found at their id minus
 * one, which needs sample lists ordered by id without gaps.
 */
import type {
  EncastageRecordDTO,
  SemiFinishedCheckDTO,
  SinteringRecordDTO,
  UnloadedKilnRecordDTO,
  WarmRecordDTO,
} from '../../../src/pages/production/records';
import { DRIED } from '../../../src/pages/masterdata/weights';
import type { Sample } from '../../core/db';
import { daysAgo, earlierToday } from '../../core/time';
import { sampleBrickTypes, sampleWeight } from '../../masterdata/samples/bricks';
import { sampleKilnCars, sampleMachines } from '../../masterdata/samples/kilns';
import { sampleOrders } from '../../orders/samples';
import { brickPlant, partner } from '../../organisation/samples/tenants';
import { halved, hourOf, latestWork, sampleLoads } from './loads';
import { partsAt } from './parts';

/**
 * Keyed by production line. A line without an entry has no crew, and its checks then lack the
 * shift and staff fields altogether.
 */
const crews: { [productionLineId: number]: [shiftId: number, shiftName: string, staffIds: string, names: string[]] } = {
  1: [1, '成型甲班', '4,5', ['王德发', '刘永胜']],
  2: [3, '成型甲班', '12,13', ['冯大伟', '彭丽华']],
};

/** The parts of all orders, the work of the latest days, and more than a page of today. */
export function sampleChecks(): Sample<SemiFinishedCheckDTO>[] {
  const orders = sampleOrders();
  const allMachines = sampleMachines();
  const today = daysAgo(0);
  // Works back from what was loaded to what was counted before: 150 loaded bricks give 154.5,
  // rounded up to 155.
  const latest = latestWork().map((work) => ({
    ...work,
    // Some break before they are loaded.
    amount: Math.ceil(work.loaded * 1.03),
    gmtCreated: hourOf(work.day, 17),
  }));
  const ofToday = latest.filter(({ day }) => day === today);
  // Small counts of 80 to 155 bricks, all under the 200 below which a check may lack its weight.
  // They belong to the outsourcing tenant where the order has one.
  const begun = [10, 11, 13, 14, 12, 16].map((orderId, i) => {
    const { outsourcingTenantId, tenantId } = orders[orderId - 1];
    return { tenantId: outsourcingTenantId ?? tenantId, orderId, amount: 80 + i * 15, day: today };
  });
  // The argument shrinks by 8 with each count, 180, 172, 164 and so on, and stays above zero for
  // the first 23.
  const counts = [...halved(ofToday), ...begun].map((count, i) => ({
    ...count,
    gmtCreated: earlierToday(180 - i * 8),
  }));
  // Today's work comes in through `counts` alone; without the filter it would be counted twice.
  // `i` runs over the joined list and gives the ids as well as the variations: at `i` 3 an amount
  // of 1000 has 1000 * 3 / 200 = 15 wasted.
  return [...partsAt(0), ...latest.filter(({ day }) => day < today), ...counts].map(
    ({ tenantId, orderId, amount, day, gmtCreated }, i) => {
      const { brickTypeId, productionLineId: ofOrder } = orders[orderId - 1];
      // The machines of the order's own line take turns. A line with orders needs at least one
      // machine, since `i % 0` is NaN and would leave nothing to destructure.
      const machines = allMachines.filter((machine) => machine.productionLineId === ofOrder);
      const { machineId, machineName, productionLineId } = machines[i % machines.length];
      // Every fifth check goes without a crew, whatever its line.
      const crew = i % 5 === 4 ? undefined : crews[productionLineId];
      const weight = sampleWeight(brickTypeId);
      return {
        checkId: i + 1,
        tenantId,
        orderId,
        brickTypeId,
        machineId,
        machineName,
        productionLineId,
        carrierId: 0,
        brickAmount: amount,
        productionTime: day,
        // The first few of an order aren't always weighed.
        unitWeight: amount < 200 && i % 3 === 0 ? null : Math.round((weight / DRIED) * 100) / 100,
        inspector: '周建国',
        checkState: '0AA',
        standIn: i % 7 === 3 ? '吴长河' : '',
        wasteNumber: String(Math.round((amount * (i % 4)) / 200)),
        samplingSize: '',
        hammerNumber: '',
        singleWeight: '',
        gmtCreated,
        ...(crew && { shiftId: crew[0], shiftName: crew[1], staffIds: crew[2], staffNameList: crew[3] }),
      };
    },
  );
}

const carNamed = (kilnCarId: number) => sampleKilnCars()[kilnCarId - 1];
const roads: { [productionLineId: number]: string } = { 1: '1号隧道窑', 2: '2号隧道窑', 4: '北辰隧道窑' };

/**
 * Numbers all loads, pushed or not, so that the other samples can refer to them by the same count.
 */
export const sampleLoadings = (): Sample<EncastageRecordDTO>[] =>
  sampleLoads().map(({ tenantId, kilnCarId, orderId, brickTypeId, amount, day, gmtCreated }, i) => ({
    encastageId: i + 1,
    tenantId,
    kilnCarId,
    kilnCarName: carNamed(kilnCarId).kilnCarName,
    kilnRoadName: roads[carNamed(kilnCarId).productionLineId],
    encastageTime: day,
    spEncastageDetailDTOList: [{ orderId, brickTypeId, brickAmount: amount }],
    gmtCreated,
  }));

/** Each car that went in brought out the one before it on its road that has been unloaded since, or waits for it. */
export function samplePushes(): Sample<SinteringRecordDTO & { encastageId: number }>[] {
  const waiting = sampleKilnCars().find((car) => car.kilnCarState === 'W' && car.productionLineId === 2)!.kilnCarId;
  // For each production line, the cars that a later push brings out, the first one in at the
  // front.
  const inside = new Map<number, number[]>();
  // The id is taken from the index before loads are dropped; counting after the filter would point
  // at the wrong loadings.
  const pushed = sampleLoads().flatMap((load, i) => (load.isPushed ? { ...load, encastageId: i + 1 } : []));
  return pushed.map(({ tenantId, kilnCarId, encastageId, isUnloaded, gmtCreated }, i) => {
    const { productionLineId, kilnCarName } = carNamed(kilnCarId);
    // The first car leaves the queue before the new one joins, so no car brings out itself. If
    // cars 5, 6 and 7 enter one road and only 6 isn't unloaded, 5 brings out none (0), 6 brings
    // out 5, and 7 again none.
    const leaving = inside.get(productionLineId) ?? [];
    const outKilnCarId = leaving.shift() ?? 0;
    inside.set(productionLineId, isUnloaded || kilnCarId === waiting ? [...leaving, kilnCarId] : leaving);
    return {
      recordId: i + 1,
      tenantId,
      encastageId,
      inKilnCarId: kilnCarId,
      inKilnCarName: kilnCarName,
      outKilnCarId,
      outKilnCarName: outKilnCarId ? carNamed(outKilnCarId).kilnCarName : null,
      gmtCreated,
    };
  });
}

/**
 * Keeps two counts: `encastageId` from the full list of loads, `unloadedKilnId` from the unloaded
 * ones alone. Waste goes round 0, 2, 4 and 6.
 */
export const sampleUnloadings = (): Sample<UnloadedKilnRecordDTO & { encastageId: number }>[] =>
  sampleLoads()
    .flatMap((load, i) => (load.isUnloaded ? { ...load, encastageId: i + 1 } : []))
    .map(({ tenantId, encastageId, kilnCarId, orderId, brickTypeId, amount, gmtCreated }, i) => ({
      unloadedKilnId: i + 1,
      tenantId,
      encastageId,
      kilnCarId,
      kilnCarName: carNamed(kilnCarId).kilnCarName,
      spUnloadedKilnDetailDTOList: [
        { orderId, brickTypeId, brickTypeName: nameOfType(brickTypeId), amount, wasteAmount: (i % 4) * 2 },
      ],
      gmtCreated,
    }));

/**
 * Being a constant declared below `sampleUnloadings`, it is there only once the module has loaded,
 * so that function can't be called earlier.
 */
const nameOfType = (brickTypeId: number) => sampleBrickTypes()[brickTypeId - 1].brickTypeName;

/**
 * Each record is 3 degrees hotter in all zones than the one before: the fourth zone reads 1420 in
 * the first and 1435 in the sixth. Car 23 alone belongs to the partner.
 */
export const sampleWarmRecords = (): Sample<WarmRecordDTO>[] =>
  [3, 7, 11, 23, 15, 19].map((kilnCarId, i) => ({
    warmRecordId: i + 1,
    tenantId: kilnCarId === 23 ? partner : brickPlant,
    kilnCarId,
    kilnCarName: carNamed(kilnCarId).kilnCarName,
    warmEaraRecordList: ['预热带', '升温带', '烧成一区', '烧成二区', '保温带', '冷却带'].map((warmAreaName, place) => ({
      warmAreaId: place + 1,
      warmAreaName,
      warmValue: [320, 860, 1380, 1420, 1180, 240][place] + i * 3,
    })),
    gmtCreated: earlierToday(150 - i * 20),
  }));
