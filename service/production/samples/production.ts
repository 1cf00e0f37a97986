import type {
  EncastageRecordDTO,
  SemiFinishedCheckDTO,
  SinteringRecordDTO,
  UnloadedKilnRecordDTO,
  WarmRecordDTO,
} from '../../../src/pages/production/records';
import type { Sample } from '../../core/db';
import { daysAgo, earlierToday, hoursAgo, timeText } from '../../core/time';
import { sampleBrickTypes } from '../../masterdata/samples/bricks';
import { sampleKilnCars, sampleMachines } from '../../masterdata/samples/kilns';
import { sampleOrders } from '../../orders/samples';
import { brickPlant, partner } from '../../organisation/samples/tenants';
import { partsAt, type Part } from './parts';

const crews: { [productionLineId: number]: [shiftId: number, shiftName: string, staffIds: string, names: string[]] } = {
  1: [1, '成型甲班', '4,5', ['王德发', '刘永胜']],
  2: [3, '成型甲班', '12,13', ['冯大伟', '彭丽华']],
};

/** The parts of all orders, then two counts of yesterday and more than a page of today. */
export function sampleChecks(): Sample<SemiFinishedCheckDTO>[] {
  const orders = sampleOrders();
  const today = [10, 11, 6, 9, 10, 11, 13, 14, 12, 16, 6, 9, 10, 11, 13, 14].map((orderId, place) => {
    const i = place - 2;
    const { outsourcingTenantId, tenantId } = orders[orderId - 1];
    return {
      tenantId: outsourcingTenantId ?? tenantId,
      orderId,
      amount: 80 + i * 5,
      day: daysAgo(i < 0 ? 1 : 0),
      gmtCreated: i < 0 ? hoursAgo(24) : earlierToday(180 - i * 10),
    };
  });
  return [...partsAt(0), ...today].map(({ tenantId, orderId, amount, day, gmtCreated }, i) => {
    const ofOrder = orders[orderId - 1].productionLineId;
    const machines = sampleMachines().filter((machine) => machine.productionLineId === ofOrder);
    const { machineId, machineName, productionLineId } = machines[i % machines.length];
    const crew = i % 5 === 4 ? undefined : crews[productionLineId];
    return {
      checkId: i + 1,
      tenantId,
      orderId,
      brickTypeId: orders[orderId - 1].brickTypeId,
      machineId,
      machineName,
      productionLineId,
      carrierId: 0,
      brickAmount: amount,
      productionTime: day,
      unitWeight: i % 6 === 5 ? null : 4.2,
      inspector: '周建国',
      checkState: '0AA',
      standIn: i % 7 === 3 ? '吴长河' : '',
      wasteNumber: String(i % 4),
      samplingSize: '',
      hammerNumber: '',
      singleWeight: '',
      gmtCreated,
      ...(crew && { shiftId: crew[0], shiftName: crew[1], staffIds: crew[2], staffNameList: crew[3] }),
    };
  });
}

interface Load extends Pick<Part, 'tenantId' | 'orderId' | 'brickTypeId' | 'amount' | 'day' | 'gmtCreated'> {
  kilnCarId: number;
  /** Whether the car went into the kiln, and has come out since. */
  isPushed: boolean;
  isUnloaded: boolean;
}

/** The bricks of a part of an order car by car, up to a thousand on each. */
const loadsOf = (amount: number) => {
  const count = Math.ceil(amount / 1000);
  return Array.from({ length: count }, (_, i) => Math.floor((amount + i) / count));
};

/** Every load of a car. What orders in production loaded last still stands on the loaded cars and those in the kiln. */
function loads(): Load[] {
  const cars = (tenantId: number, state: string) =>
    sampleKilnCars().flatMap((car) => (car.tenantId === tenantId && car.kilnCarState === state ? car.kilnCarId : []));
  const next = new Map<string, number>();
  const takeCar = (tenantId: number, state: string) => {
    const key = `${tenantId}/${state}`;
    const place = next.get(key) ?? 0;
    next.set(key, place + 1);
    const fitting = cars(tenantId, state);
    return fitting[place % fitting.length];
  };
  const states = sampleOrders().map(({ orderState }) => orderState);
  const earlier = partsAt(1).flatMap((part) => {
    const isStanding = 'DE'.includes(states[part.orderId - 1]);
    const state = isStanding ? (part.isDone ? 'W' : 'R') : 'F';
    const begun = new Date(part.gmtCreated).getTime();
    // Of what isn't unloaded yet a part went no further than one car.
    const amounts = loadsOf(part.amount).slice(0, isStanding ? 1 : undefined);
    return amounts.map((amount, i) => {
      const gmtCreated = isStanding ? hoursAgo(part.isDone ? 28 : 25) : timeText(new Date(begun + i * 3_600_000));
      return {
        ...part,
        amount,
        day: isStanding ? daysAgo(1) : gmtCreated.slice(0, 10),
        gmtCreated,
        kilnCarId: takeCar(part.tenantId, state),
        isPushed: part.isDone,
        isUnloaded: !isStanding,
      };
    });
  });
  const inProduction = [6, 9];
  const today = [
    ...cars(brickPlant, 'F'),
    ...cars(brickPlant, 'F'),
    ...cars(brickPlant, 'W').slice(2),
    cars(brickPlant, 'R')[4],
  ];
  const orders = sampleOrders();
  return [
    ...earlier,
    ...today.map((kilnCarId, i) => {
      const orderId = inProduction[i % 2];
      return {
        tenantId: brickPlant,
        orderId,
        brickTypeId: orders[orderId - 1].brickTypeId,
        amount: 450 + i,
        day: daysAgo(0),
        gmtCreated: earlierToday(170 - i * 5),
        kilnCarId,
        isPushed: i < today.length - 1,
        isUnloaded: i < 2 * cars(brickPlant, 'F').length,
      };
    }),
  ];
}

const carNamed = (kilnCarId: number) => sampleKilnCars()[kilnCarId - 1];
const roads: { [productionLineId: number]: string } = { 1: '1号隧道窑', 2: '2号隧道窑', 4: '北辰隧道窑' };

export const sampleLoadings = (): Sample<EncastageRecordDTO>[] =>
  loads().map(({ tenantId, kilnCarId, orderId, brickTypeId, amount, day, gmtCreated }, i) => ({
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
  const inside = new Map<number, number[]>();
  const pushed = loads().flatMap((load, i) => (load.isPushed ? { ...load, encastageId: i + 1 } : []));
  return pushed.map(({ tenantId, kilnCarId, encastageId, isUnloaded, gmtCreated }, i) => {
    const { productionLineId, kilnCarName } = carNamed(kilnCarId);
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

export const sampleUnloadings = (): Sample<UnloadedKilnRecordDTO & { encastageId: number }>[] =>
  loads()
    .flatMap((load, i) => (load.isUnloaded ? { ...load, encastageId: i + 1 } : []))
    .map(({ tenantId, encastageId, kilnCarId, orderId, brickTypeId, amount, gmtCreated }, i) => ({
      unloadedKilnId: i + 1,
      tenantId,
      encastageId,
      kilnCarId,
      kilnCarName: carNamed(kilnCarId).kilnCarName,
      spUnloadedKilnDetailDTOList: [
        { orderId, brickTypeId, brickTypeName: nameOfType(brickTypeId), amount, wasteAmount: i % 4 },
      ],
      gmtCreated,
    }));

const nameOfType = (brickTypeId: number) => sampleBrickTypes()[brickTypeId - 1].brickTypeName;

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
