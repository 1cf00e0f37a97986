import { daysAgo, earlierToday, timeText } from '../../core/time';
import { sampleWeight } from '../../masterdata/samples/bricks';
import { sampleKilnCars } from '../../masterdata/samples/kilns';
import { sampleOrders } from '../../orders/samples';
import { brickPlant } from '../../organisation/samples/tenants';
import { partsAt, type Part } from './parts';

export interface Load extends Pick<Part, 'tenantId' | 'orderId' | 'brickTypeId' | 'amount' | 'day' | 'gmtCreated'> {
  kilnCarId: number;
  /** Whether the car went into the kiln, and has come out since. */
  isPushed: boolean;
  isUnloaded: boolean;
}

/** For so many days, today among them, there is a record of all that the plant made. */
export const workdays = 12;

/** The orders on the cars that each road takes in a day, in turn. */
const ordersOnRoad: { [productionLineId: number]: number[] } = {
  1: [7, 5, 9, 5, 5, 5, 5, 5],
  2: [6, 3, 1, 3, 3, 1, 3, 1, 3, 3, 1, 3],
};

/** An hour of an earlier day. */
export const hourOf = (day: string, hour: number) => `${day} ${String(hour).padStart(2, '0')}:00:00`;

/** A car carries about two tonnes. */
const perCar = (brickTypeId: number) => Math.round(2000 / sampleWeight(brickTypeId));

const roadOf = (kilnCarId: number) => sampleKilnCars()[kilnCarId - 1].productionLineId;

const carsIn = (state: string, tenantId = brickPlant) =>
  sampleKilnCars().flatMap((car) => (car.tenantId === tenantId && car.kilnCarState === state ? car.kilnCarId : []));

const fullCar = (kilnCarId: number, { orderId, brickTypeId }: Pick<Load, 'orderId' | 'brickTypeId'>) => ({
  tenantId: brickPlant,
  kilnCarId,
  orderId,
  brickTypeId,
  amount: perCar(brickTypeId),
});

/** The loads that each order's state calls for. The last load of one in production still stands on its car. */
function loadsOfOrders(): Load[] {
  const orders = sampleOrders();
  const next = new Map<string, number>();
  const takeCar = (tenantId: number, state: string) => {
    const key = `${tenantId}/${state}`;
    const place = next.get(key) ?? 0;
    next.set(key, place + 1);
    const fitting = carsIn(state, tenantId);
    return fitting[place % fitting.length];
  };
  return partsAt(1).flatMap((part) => {
    const isStanding = 'DE'.includes(orders[part.orderId - 1].orderState);
    const state = isStanding ? (part.isDone ? 'W' : 'R') : 'F';
    const begun = new Date(part.gmtCreated).getTime();
    // Of what isn't unloaded yet a part went no further than one car.
    const count = isStanding ? 1 : Math.ceil(part.amount / perCar(part.brickTypeId));
    return Array.from({ length: count }, (_, i) => {
      const gmtCreated = isStanding ? hourOf(daysAgo(1), 7) : timeText(new Date(begun + i * 3_600_000));
      return {
        ...part,
        amount: isStanding ? perCar(part.brickTypeId) : Math.floor((part.amount + i) / count),
        day: gmtCreated.slice(0, 10),
        gmtCreated,
        kilnCarId: takeCar(part.tenantId, state),
        isPushed: part.isDone,
        isUnloaded: !isStanding,
      };
    });
  });
}

/** The plant's loads of each workday before today, beside those of orders that are still in the kiln. */
function loadsOfWorkdays(inKiln: Load[]): Load[] {
  const orders = sampleOrders();
  const days = Array.from({ length: workdays - 1 }, (_, i) => daysAgo(workdays - 1 - i));
  return days.flatMap((day) =>
    Object.entries(ordersOnRoad).flatMap(([road, orderIds]) => {
      const cars = carsIn('F').filter((car) => roadOf(car) === Number(road));
      const taken = inKiln.filter((load) => load.day === day && roadOf(load.kilnCarId) === Number(road)).length;
      return orderIds.slice(taken).map((orderId, i) => ({
        ...fullCar(cars[i % cars.length], orders[orderId - 1]),
        day,
        gmtCreated: hourOf(day, 8 + i),
        isPushed: true,
        isUnloaded: true,
      }));
    }),
  );
}

/** Today the free cars went round twice; the others are in the kiln, and the last waits for it. */
function loadsOfToday(): Load[] {
  const orders = sampleOrders();
  const free = carsIn('F');
  const cars = [...free, ...free, ...carsIn('W').slice(2), carsIn('R')[4]];
  return cars.map((kilnCarId, i) => {
    const road = roadOf(kilnCarId);
    const place = cars.slice(0, i).filter((car) => roadOf(car) === road).length;
    return {
      ...fullCar(kilnCarId, orders[ordersOnRoad[road][place] - 1]),
      day: daysAgo(0),
      gmtCreated: earlierToday(170 - i * 5),
      isPushed: i < cars.length - 1,
      isUnloaded: i < 2 * free.length,
    };
  });
}

/** Every load of a car, the earliest first. */
export function sampleLoads(): Load[] {
  const ofOrders = loadsOfOrders();
  const inKiln = ofOrders.filter((load) => load.tenantId === brickPlant && load.isPushed && !load.isUnloaded);
  const past = [...ofOrders, ...loadsOfWorkdays(inKiln)].sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated));
  return [...past, ...loadsOfToday()];
}

/** What the plant's kilns took of an order on one of the latest days. */
export interface DaysWork extends Pick<Part, 'tenantId' | 'orderId' | 'brickTypeId' | 'day'> {
  loaded: number;
  fired: number;
}

/** The work of the latest days by order, the earliest first. The stages before and after keep pace with it. */
export function latestWork(): DaysWork[] {
  const first = daysAgo(workdays - 1);
  const work = new Map<string, DaysWork>();
  for (const { tenantId, orderId, brickTypeId, day, amount, isPushed } of sampleLoads()) {
    if (tenantId !== brickPlant || day < first) continue;
    const key = `${day}/${String(orderId).padStart(2, '0')}`;
    const soFar = work.get(key) ?? { tenantId, orderId, brickTypeId, day, loaded: 0, fired: 0 };
    work.set(key, { ...soFar, loaded: soFar.loaded + amount, fired: soFar.fired + (isPushed ? amount : 0) });
  }
  return [...work.keys()].sort().map((key) => work.get(key)!);
}

/** Counted twice, half each time. */
export const halved = <Row extends { amount: number }>(rows: Row[]): Row[] => [
  ...rows.map((row) => ({ ...row, amount: Math.ceil(row.amount / 2) })),
  ...rows.map((row) => ({ ...row, amount: Math.floor(row.amount / 2) })),
];
