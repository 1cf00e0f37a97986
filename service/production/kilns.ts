import type { KilnCarDTO } from '../../src/pages/masterdata/records';
import type {
  EncastageDetailDTO,
  EncastageRecordDTO,
  SemiFinishedCheckDTO,
  SinteringRecordDTO,
  UnloadedKilnRecordDTO,
  WarmAreaDTO,
  WarmRecordDTO,
  WarmValue,
} from '../../src/pages/production/records';
import { ensure, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Db, Stored } from '../core/db';
import { dryingRoutes, sorted } from './drying';
import { kilnCars, machines } from '../masterdata/bricks';
import { orderFacts, orders } from '../orders/orders';
import { shifts, staff, workshops } from '../organisation/departments';
import { allRows, facts, pdf, table } from '../core/pdf';
import { ownRecord, page, records, type RecordKind } from '../core/records';
import { sampleChecks, sampleLoadings, samplePushes, sampleUnloadings, sampleWarmRecords } from './samples/production';
import { countOf, followStage, madeFor, orderAtWork, sumOf, totalUpTo, type Made } from '../orders/stages';
import { timeText } from '../core/time';

/** An order never has more bricks at a stage than at the one before. */
export function ensureEnough(db: Db, orderId: number, change: { formed?: number; loaded?: number; good?: number }) {
  const order = db.find(orders, orderId);
  if (!order) return;
  const formedBricks = sumOf(madeFor(db, order, 'C')) + (change.formed ?? 0);
  const loadedBricks = sumOf(madeFor(db, order, 'D')) + (change.loaded ?? 0);
  const goodBricks = sumOf(sorted(db, orderId)) + (change.good ?? 0);
  const name = `订单“${order.orderName}”`;
  if (change.formed !== undefined || change.loaded !== undefined) {
    ensure(loadedBricks <= formedBricks, `${name}的装窑数量(${loadedBricks})不能大于半成品数量(${formedBricks})`);
  }
  if (change.loaded !== undefined || change.good !== undefined) {
    ensure(goodBricks <= loadedBricks, `${name}的正品数量(${goodBricks})不能大于装窑数量(${loadedBricks})`);
  }
}

/** The names of a shift's people; who was deleted since keeps the name on the record. */
function namesOf(staffIds: unknown, before: SemiFinishedCheckDTO | undefined, call: Call) {
  if (isEmpty(staffIds)) return null;
  const known = before?.staffIds?.split(',') ?? [];
  return String(staffIds)
    .split(',')
    .map((id) => before?.staffNameList?.[known.indexOf(id)] ?? ownRecord(staff, id, call, '请选择员工').staffName);
}

const nameOf = (db: Db, orderId: number) => db.find(orders, orderId)?.orderName;

export const checks: RecordKind<SemiFinishedCheckDTO> = records('/biz/semi/finished/check', {
  id: 'checkId',
  noun: '点验',
  numbers: ['orderId', 'brickTypeId', 'machineId', 'brickAmount', 'unitWeight'],
  filters: ['checkState', 'productionTime'],
  readOnly: ['checkState', 'machineName', 'shiftName', 'staffNameList', 'productionLineId'],
  shown: (check, { db }) => {
    const rows = db.rows(checks).filter(({ orderId }) => orderId === check.orderId);
    const completeBrickAmount = totalUpTo(
      rows,
      rows.find(({ checkId }) => checkId === check.checkId)!,
      (row) => row.productionTime,
      (row) => Number(row.brickAmount),
    );
    return { orderName: nameOf(db, check.orderId), completeBrickAmount };
  },
  beforeSave: (check, _, call, replaced) => {
    const { db } = call;
    const order = replaced ? db.find(orders, replaced.orderId)! : orderAtWork(check.orderId, call);
    Object.assign(check, { orderId: order.orderId, brickTypeId: order.brickTypeId, checkState: '0AA' });
    ensure(!isEmpty(check.brickAmount), '请输入数量');
    const formedBricks = countOf(check.brickAmount, '数量') - Number(replaced?.brickAmount ?? 0);
    // What was deleted since keeps its name on the record.
    if (!same(check.machineId, replaced?.machineId)) {
      const { machineName, productionLineId } = ownRecord(machines, check.machineId, call, '请选择机台');
      Object.assign(check, { machineName, productionLineId });
    }
    if (isEmpty(check.shiftId)) check.shiftName = null;
    else if (!same(check.shiftId, replaced?.shiftId)) {
      const { shiftName, productionLineId } = ownRecord(shifts, check.shiftId, call, '请选择班次');
      ensure(productionLineId === check.productionLineId, '该班次不属于所选的车间');
      check.shiftName = shiftName;
    }
    check.staffNameList = namesOf(check.staffIds, replaced, call);
    ensureEnough(db, order.orderId, { formed: formedBricks });
  },
  afterSave: ({ orderId }, { db }) => followStage(db, 'C', [orderId]),
  beforeDelete: ({ orderId, brickAmount }, { db }) => ensureEnough(db, orderId, { formed: -Number(brickAmount) }),
  afterDelete: ({ orderId }, { db }) => followStage(db, 'C', [orderId]),
  sample: sampleChecks,
});

export const formed = (db: Db): Made[] =>
  db.rows(checks).map(({ orderId, productionTime, brickAmount, gmtCreated }) => ({
    orderId,
    productionTime,
    amount: Number(brickAmount),
    gmtCreated,
  }));

const loadingLines = (db: Db) =>
  db
    .rows(loadings)
    .flatMap(({ encastageId, encastageTime, gmtCreated, spEncastageDetailDTOList }) =>
      spEncastageDetailDTOList.map((line) => ({ ...line, encastageId, encastageTime, gmtCreated })),
    );

const linesOf = (db: Db, loading: EncastageRecordDTO): EncastageDetailDTO[] => {
  const all = loadingLines(db);
  return loading.spEncastageDetailDTOList.map((line, place) => {
    const order = db.find(orders, line.orderId);
    const ofOrder = all.filter(({ orderId }) => orderId === line.orderId);
    const this_ = ofOrder.find(({ encastageId }) => encastageId === loading.encastageId)!;
    return {
      ...line,
      detailId: loading.encastageId * 100 + place,
      orderName: order?.orderName,
      brickTypeName: order && orderFacts(order, db).brickTypeName,
      orderBrickAmount: Number(order?.brickAmount ?? 0),
      accumulateBrickAmount: totalUpTo(
        ofOrder,
        this_,
        (row) => row.encastageTime,
        (row) => Number(row.brickAmount),
      ),
    };
  });
};

const weightOf = (db: Db, lines: readonly EncastageDetailDTO[]) =>
  lines.reduce((sum, { orderId, brickAmount }) => {
    const order = db.find(orders, orderId);
    return sum + Number(brickAmount) * (Number(order && orderFacts(order, db).standardWeight) || 0);
  }, 0);

const ordersOn = ({ spEncastageDetailDTOList }: EncastageRecordDTO) =>
  spEncastageDetailDTOList.map(({ orderId }) => orderId);

export const loadings: RecordKind<EncastageRecordDTO> = records('/biz/encastage/record', {
  id: 'encastageId',
  noun: '装窑记录',
  numbers: ['kilnCarId'],
  filters: ['encastageTime'],
  readOnly: ['kilnCarName', 'kilnRoadName'],
  shown: (loading, { db }) => ({
    spEncastageDetailDTOList: linesOf(db, loading),
    totalWeight: Math.round(weightOf(db, loading.spEncastageDetailDTOList)) / 1000,
  }),
  beforeSave: (loading, _, call, replaced) => {
    const { db } = call;
    ensure(!replaced, '装窑记录不能修改');
    const car = ownRecord(kilnCars, loading.kilnCarId, call, '请选择窑车');
    ensure(car.kilnCarState === 'F', `窑车${car.kilnCarName}不是空闲状态，不能装窑`);
    const lines = Array.isArray(loading.spEncastageDetailDTOList) ? loading.spEncastageDetailDTOList : [];
    ensure(lines.length, '装窑至少指定一种砖型');
    const amounts = new Map<number, number>();
    loading.spEncastageDetailDTOList = lines.map((line) => {
      const { orderId, brickTypeId } = orderAtWork(line.orderId, call);
      const brickAmount = countOf(line.brickAmount, '砖的数量');
      ensure(brickAmount > 0, '砖的数量不合法');
      amounts.set(orderId, (amounts.get(orderId) ?? 0) + brickAmount);
      return { orderId, brickTypeId, brickAmount };
    });
    for (const [orderId, amount] of amounts) ensureEnough(db, orderId, { loaded: amount });
    loading.kilnCarName = car.kilnCarName;
    loading.kilnRoadName = db.find(workshops, car.productionLineId)?.kilnRoadName;
  },
  afterSave: (loading, { db }) => {
    db.change(kilnCars, db.find(kilnCars, loading.kilnCarId)!, { kilnCarState: 'R' });
    followStage(db, 'D', ordersOn(loading));
  },
  beforeDelete: (loading, { db }) => {
    const wentIn = db.rows(pushes).some(({ encastageId }) => encastageId === loading.encastageId);
    ensure(!wentIn, '该窑车已入窑，不能删除');
    for (const { orderId, brickAmount } of loading.spEncastageDetailDTOList) {
      ensureEnough(db, orderId, { loaded: -Number(brickAmount) });
    }
  },
  afterDelete: (loading, { db }) => {
    const car = db.find(kilnCars, loading.kilnCarId);
    const hasOther = db
      .rows(loadings)
      .some((row) => row.kilnCarId === loading.kilnCarId && row.encastageId > loading.encastageId);
    if (car?.kilnCarState === 'R' && !hasOther) db.change(kilnCars, car, { kilnCarState: 'F' });
    followStage(db, 'D', ordersOn(loading));
  },
  sample: sampleLoadings,
});

export const loaded = (db: Db): Made[] =>
  loadingLines(db).map(({ orderId, encastageTime, brickAmount, gmtCreated }) => ({
    orderId,
    productionTime: encastageTime,
    amount: Number(brickAmount),
    gmtCreated,
  }));

/** What a car carries: its latest loading, until it is free or broken down. */
const loadOf = (db: Db, { kilnCarId, kilnCarState }: KilnCarDTO) =>
  'RW'.includes(kilnCarState) ? db.rows(loadings).findLast((loading) => loading.kilnCarId === kilnCarId) : undefined;

type Push = SinteringRecordDTO & {
  /** What the car that went in carried. */
  encastageId: number;
};

const pushes: RecordKind<Push> = records('/biz/sintering/record', {
  id: 'recordId',
  noun: '烧结记录',
  numbers: ['inKilnCarId', 'outKilnCarId'],
  filters: ['gmtCreated'],
  readOnly: ['inKilnCarName', 'outKilnCarName', 'encastageId'],
  beforeSave: (push, _, call, replaced) => {
    const { db } = call;
    ensure(!replaced, '烧结记录不能修改');
    const inCar = ownRecord(kilnCars, push.inKilnCarId, call, '请选择入窑车号');
    const load = loadOf(db, inCar);
    ensure(inCar.kilnCarState === 'R' && load, `窑车${inCar.kilnCarName}没有装窑，不能入窑`);
    push.inKilnCarName = inCar.kilnCarName;
    push.encastageId = load.encastageId;
    push.outKilnCarName = null;
    if (!push.outKilnCarId) return;
    const outCar = ownRecord(kilnCars, push.outKilnCarId, call, '请选择出窑车号');
    ensure(outCar.kilnCarState === 'W' && !isOut(db, outCar), `窑车${outCar.kilnCarName}不在窑内，不能出窑`);
    ensure(outCar.productionLineId === inCar.productionLineId, '入窑车和出窑车不在同一窑道');
    push.outKilnCarName = outCar.kilnCarName;
  },
  afterSave: (push, { db }) => {
    db.change(kilnCars, db.find(kilnCars, push.inKilnCarId)!, { kilnCarState: 'W' });
    followStage(db, 'E', ordersOn(db.find(loadings, push.encastageId)!));
  },
  beforeDelete: () => ensure(false, '烧结记录不能删除'),
  sample: samplePushes,
});

export const pushed = (db: Db): Made[] =>
  db.rows(pushes).flatMap(({ encastageId, gmtCreated }) =>
    (db.find(loadings, encastageId)?.spEncastageDetailDTOList ?? []).map(({ orderId, brickAmount }) => ({
      orderId,
      productionTime: gmtCreated.slice(0, 10),
      amount: Number(brickAmount),
      gmtCreated,
    })),
  );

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
    spEncastageDetailDTOList: linesOf(db, load),
    totalBrickAmount: lines.reduce((sum, { brickAmount }) => sum + Number(brickAmount), 0),
    totalWeight: Math.round(weightOf(db, lines)),
    intoTheKilnTime: wentIn,
    estimatedTimeOfKilnDischarge: wentIn && timeText(new Date(new Date(wentIn).getTime() + FIRING)),
    ...(isOut(db, car) && { kilnCarStateName: '已出窑' }),
  };
}

/** No screen keeps them: every plant has these. */
const warmAreas: WarmAreaDTO[] = ['预热带', '升温带', '烧成一区', '烧成二区', '保温带', '冷却带'].map((name, i) => ({
  warmAreaId: i + 1,
  warmAreaName: name,
}));

function valuesIn(text: unknown): WarmValue[] {
  let values: unknown;
  try {
    values = JSON.parse(String(text));
  } catch {
    values = undefined;
  }
  ensure(Array.isArray(values) && values.length, '请输入温度');
  return values.map((value: Partial<WarmValue>) => {
    const area = warmAreas.find(({ warmAreaId }) => same(warmAreaId, value?.warmAreaId));
    const warmValue = Number(value?.warmValue);
    ensure(area && Number.isInteger(warmValue) && warmValue !== 0, '温度值不正确');
    return { ...area, warmValue };
  });
}

const warmRecords: RecordKind<WarmRecordDTO> = records('/biz/warm/record', {
  id: 'warmRecordId',
  noun: '温度记录',
  numbers: ['kilnCarId'],
  readOnly: ['kilnCarName', 'warmEaraRecordList', 'warmEaraRecordJson' as never],
  beforeSave: (record, _, call, replaced) => {
    ensure(!replaced, '温度记录不能修改');
    const car = ownRecord(kilnCars, record.kilnCarId, call, '请选择已装窑的窑车');
    ensure(car.kilnCarState === 'R', `窑车${car.kilnCarName}没有装窑，不能记录温度`);
    record.kilnCarName = car.kilnCarName;
    record.warmEaraRecordList = valuesIn(call.body.warmEaraRecordJson);
  },
  sample: sampleWarmRecords,
});

const unloadings: RecordKind<UnloadedKilnRecordDTO> = records('/biz/unloaded/kiln/record', {
  id: 'unloadedKilnId',
  noun: '卸窑记录',
  numbers: ['kilnCarId'],
  readOnly: ['kilnCarName'],
  shown: ({ unloadedKilnId, spUnloadedKilnDetailDTOList }) => ({
    spUnloadedKilnDetailDTOList: spUnloadedKilnDetailDTOList.map((line, place) => ({
      ...line,
      detailId: unloadedKilnId * 100 + place,
    })),
  }),
  beforeSave: (record, _, call, replaced) => {
    ensure(!replaced, '卸窑记录不能修改');
    const car = ownRecord(kilnCars, record.kilnCarId, call, '请选择窑车');
    const load = loadOf(call.db, car);
    ensure(car.kilnCarState === 'W' && load, `窑车${car.kilnCarName}不在窑内，不能卸窑`);
    const entered = Array.isArray(record.spUnloadedKilnDetailDTOList) ? record.spUnloadedKilnDetailDTOList : [];
    const lines = linesOf(call.db, load);
    const isItsLoad = lines.every(({ orderId }, place) => same(orderId, entered[place]?.orderId));
    ensure(isItsLoad && entered.length === lines.length, `窑车${car.kilnCarName}的装窑记录已变更，请重新选择窑车`);
    record.kilnCarName = car.kilnCarName;
    record.spUnloadedKilnDetailDTOList = lines.map(({ brickTypeId, brickTypeName, orderId, brickAmount }, place) => {
      const wasteAmount = countOf(entered[place].wasteAmount, '废品数');
      ensure(wasteAmount <= Number(brickAmount), '废品数不能大于块数');
      return { brickTypeId, brickTypeName, orderId, amount: brickAmount, wasteAmount };
    });
  },
  afterSave: ({ kilnCarId }, { db }) =>
    db.change(kilnCars, db.find(kilnCars, kilnCarId)!, { kilnCarState: 'F' }) && undefined,
  beforeDelete: () => ensure(false, '卸窑记录不能删除'),
  sample: sampleUnloadings,
});

/** Whether so many bricks more of an order can go on a car. */
function compareChecked(call: Call) {
  const { orderId } = orderAtWork(call.body.orderId, call);
  ensureEnough(call.db, orderId, { loaded: countOf(call.body.encastageAmount, '砖的数量') });
  return true;
}

const loadingPdf = {
  装窑日期: 'encastageTime',
  窑车: 'kilnCarName',
  窑道: 'kilnRoadName',
  砖型: (loading: EncastageRecordDTO) =>
    loading.spEncastageDetailDTOList.map((line) => `${line.orderName} ${line.brickAmount}块`).join('\n'),
  '重量(吨)': 'totalWeight',
} as const;

export const productionRoutes: Routes = {
  ...checks.routes,
  'POST /biz/generate/pdf/semi_finished_check': pdf('半成品点验', (call) => [
    table(allRows(checks.list, call), {
      生产时间: 'productionTime',
      机台: 'machineName',
      砖型: 'orderName',
      '数量(块)': 'brickAmount',
      '单重(Kg)': 'unitWeight',
      班次: 'shiftName',
      累计块数: 'completeBrickAmount',
    }),
  ]),
  ...loadings.routes,
  'POST /biz/encastage/record/compareChecked': compareChecked,
  // Its day is the loading day too, as on the list.
  'POST /biz/generate/pdf/encastage': pdf('装窑明细', (call) => [
    table(allRows(loadings.list, call, { encastageTime: call.body.gmtCreated }), loadingPdf),
  ]),
  'POST /biz/generate/pdf/encastage_report': pdf('装窑报表', (call) => {
    const lines = allRows(loadings.list, call).flatMap((loading) => loading.spEncastageDetailDTOList);
    const names = [...new Set(lines.map(({ orderName }) => orderName))];
    const total = (orderName?: string) =>
      lines.filter((line) => line.orderName === orderName).reduce((sum, line) => sum + Number(line.brickAmount), 0);
    return [
      facts({ 装窑日期: call.body.encastageTime }),
      table(
        names.map((orderName) => ({ orderName, amount: total(orderName) })),
        { 砖型: 'orderName', '数量(块)': 'amount' },
      ),
    ];
  }),
  ...pushes.routes,
  'POST /biz/generate/pdf/sintering': pdf('烧结记录', (call) => [
    table(allRows(pushes.list, call), {
      记录时间: 'gmtCreated',
      入窑车号: 'inKilnCarName',
      出窑车号: 'outKilnCarName',
    }),
  ]),
  'POST /biz/warm/area/list': ({ body }) => page(warmAreas, body),
  ...warmRecords.routes,
  ...unloadings.routes,
  ...dryingRoutes,
};
