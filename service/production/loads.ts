import type { KilnCarDTO } from '../../src/pages/masterdata/records';
import type { EncastageDetailDTO, EncastageRecordDTO } from '../../src/pages/production/records';
import type { Db, Stored } from '../core/db';
import { sum } from '../core/numbers';
import { timeText } from '../core/time';
import { brickTypes, kilnCars } from '../masterdata/tables';
import { weighBricks } from '../orders/facts';
import { orders } from '../orders/tables';
import { loadingLines, totalUpTo } from './facts';
import { loadings, pushes, unloadings } from './tables';

export const loadedLines = (db: Db, loading: EncastageRecordDTO): EncastageDetailDTO[] => {
  const all = loadingLines(db);
  const own = all.filter(({ encastageId }) => encastageId === loading.encastageId);
  return loading.spEncastageDetailDTOList.map((line, place) => {
    const order = db.find(orders, line.orderId);
    const ofOrder = all.filter(({ orderId }) => orderId === line.orderId);
    return {
      ...line,
      detailId: loading.encastageId * 100 + place,
      orderName: order?.orderName,
      brickTypeName: db.find(brickTypes, order?.brickTypeId)?.brickTypeName,
      orderBrickAmount: Number(order?.brickAmount ?? 0),
      accumulateBrickAmount: totalUpTo(
        ofOrder,
        own[place],
        (row) => row.encastageTime,
        (row) => Number(row.brickAmount),
      ),
    };
  });
};

/** What some lines of a load weigh in tonnes. */
export const weightOf = (db: Db, lines: readonly EncastageDetailDTO[]) =>
  sum(lines.map(({ orderId, brickAmount }) => weighBricks(db, orderId, brickAmount)));

/** What a car carries: its latest loading, until it is free or broken down. */
export const loadOf = (db: Db, { kilnCarId, kilnCarState }: KilnCarDTO) =>
  'RW'.includes(kilnCarState) ? db.rows(loadings).findLast((loading) => loading.kilnCarId === kilnCarId) : undefined;

/** Whether a load is in the kiln or came out of it; that of a car which was set free by hand meanwhile did neither. */
export function isFired(db: Db, { encastageId, kilnCarId }: EncastageRecordDTO) {
  const car = db.find(kilnCars, kilnCarId);
  const isInKiln = car?.kilnCarState === 'W' && loadOf(db, car)?.encastageId === encastageId;
  return isInKiln || db.isNamed([unloadings], 'encastageId', encastageId);
}

const latestPush = (db: Db, { kilnCarId }: KilnCarDTO) =>
  db.rows(pushes).findLast((push) => push.inKilnCarId === kilnCarId || push.outKilnCarId === kilnCarId);

/** Whether a car has left the kiln and waits to be unloaded. */
export const isOut = (db: Db, car: KilnCarDTO) =>
  car.kilnCarState === 'W' && latestPush(db, car)?.outKilnCarId === car.kilnCarId;

/** How long a car is in the kiln. */
const FIRING = 36 * 3_600_000;

/** What a car's row tells of its load and its way through the kiln. */
export function firingFacts(db: Db, car: Stored<KilnCarDTO>) {
  const load = loadOf(db, car);
  if (!load) return {};
  const wentIn = db.rows(pushes).findLast(({ encastageId }) => encastageId === load.encastageId)?.gmtCreated;
  const lines = load.spEncastageDetailDTOList;
  return {
    spEncastageDetailDTOList: loadedLines(db, load),
    totalBrickAmount: sum(lines.map(({ brickAmount }) => brickAmount)),
    totalWeight: Math.round(weightOf(db, lines) * 1000),
    intoTheKilnTime: wentIn,
    estimatedTimeOfKilnDischarge: wentIn && timeText(new Date(new Date(wentIn).getTime() + FIRING)),
    ...(isOut(db, car) && { kilnCarStateName: '已出窑' }),
  };
}
