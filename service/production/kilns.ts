/*
 * Leads kiln cars through their work: a loading turns a free car from F to R, a push into the kiln
 * turns it to W, and an unloading sets it back to F. The check before each save tests the car's
 * state and the step after it moves the state on, so the records of a car have to be made in that
 * order. Temperature records need a car in state R but leave it as it is. None of the four kinds
 * can be edited, and pushes and unloadings can't be deleted either. Loadings and pushes also bring
 * the stages of their orders up to date.
 */
import type { EncastageRecordDTO, WarmAreaDTO, WarmValue } from '../../src/pages/production/records';
import { ensure, ensureFilled, same, type Call, type Routes } from '../core/call';
import { countOf, roundToKilogram, sum } from '../core/numbers';
import { facts, pdf, table } from '../core/pdf';
import { allRows, ownRecord, page, records } from '../core/records';
import { kilnCars } from '../masterdata/tables';
import { followStage, orderAtWork } from '../orders/stages';
import { workshops } from '../organisation/tables';
import { ensureEnough } from './enough';
import { isFired, isOut, loadedLines, loadOf, weightOf } from './loads';
import { loadings, pushes, unloadings, warmRecords } from './tables';

const ordersOn = ({ spEncastageDetailDTOList }: EncastageRecordDTO) =>
  spEncastageDetailDTOList.map(({ orderId }) => orderId);

const loadingKind = records('/biz/encastage/record', loadings, {
  noun: '装窑记录',
  numbers: ['kilnCarId'],
  filters: ['encastageTime'],
  readOnly: ['kilnCarName', 'kilnRoadName'],
  // Names, running totals and weight are worked out on each reading rather than stored, so they
  // follow later changes in the other tables.
  shown: (loading, { db }) => ({
    spEncastageDetailDTOList: loadedLines(db, loading),
    totalWeight: roundToKilogram(weightOf(db, loading.spEncastageDetailDTOList)),
  }),
  beforeSave: (loading, _, call, replaced) => {
    const { db } = call;
    ensure(!replaced, '装窑记录不能修改');
    const car = ownRecord(kilnCars, loading.kilnCarId, call, '请选择窑车');
    ensure(car.kilnCarState === 'F', `窑车${car.kilnCarName}不是空闲状态，不能装窑`);
    ensureFilled(loading, { encastageTime: '请选择装窑日期' });
    // Anything but a list counts as empty and is refused by the next line.
    const lines = Array.isArray(loading.spEncastageDetailDTOList) ? loading.spEncastageDetailDTOList : [];
    ensure(lines.length, '装窑至少指定一种砖型');
    // Lines of the same order are added up before the check. With room for 1000 bricks, lines of
    // 600 and 500 would each pass alone, but their 1100 is refused.
    const amounts = new Map<number, number>();
    loading.spEncastageDetailDTOList = lines.map((line) => {
      const { orderId, brickTypeId } = orderAtWork(line.orderId, call);
      const brickAmount = countOf(line.brickAmount, '砖的数量');
      ensure(brickAmount > 0, '砖的数量不合法');
      amounts.set(orderId, (amounts.get(orderId) ?? 0) + brickAmount);
      // Keeps just these three fields, so whatever else the request put on a line is dropped. The
      // brick type comes from the order.
      return { orderId, brickTypeId, brickAmount };
    });
    for (const [orderId, amount] of amounts) ensureEnough(call, orderId, { loaded: amount });
    loading.kilnCarName = car.kilnCarName;
    loading.kilnRoadName = db.find(workshops, car.productionLineId)?.kilnRoadName;
  },
  afterSave: (loading, { db }) => {
    // From here on the car is no longer free, which keeps a second loading off it.
    db.change(kilnCars, db.find(kilnCars, loading.kilnCarId)!, { kilnCarState: 'R' });
    followStage(db, 'D', ordersOn(loading));
  },
  beforeDelete: (loading, call) => {
    ensure(!isFired(call.db, loading), '该窑车已入窑，不能删除');
    for (const { orderId, brickAmount } of loading.spEncastageDetailDTOList) {
      ensureEnough(call, orderId, { loaded: -Number(brickAmount) });
    }
  },
  afterDelete: (loading, { db }) => {
    const car = db.find(kilnCars, loading.kilnCarId);
    // A later loading of the same car means that the car now carries that one. With loadings 4 and
    // 9 on a car in state R, deleting 4 leaves the state alone, while deleting 9 frees the car.
    const hasOther = db
      .rows(loadings)
      .some((row) => row.kilnCarId === loading.kilnCarId && row.encastageId > loading.encastageId);
    if (car?.kilnCarState === 'R' && !hasOther) db.change(kilnCars, car, { kilnCarState: 'F' });
    followStage(db, 'D', ordersOn(loading));
    // Fired amounts are read through the loading. A load that was pushed in can still be deleted
    // if its car was set free by hand, and then stage E loses bricks too.
    followStage(db, 'E', ordersOn(loading));
  },
});

const pushKind = records('/biz/sintering/record', pushes, {
  noun: '烧结记录',
  numbers: ['inKilnCarId', 'outKilnCarId'],
  filters: ['gmtCreated'],
  readOnly: ['inKilnCarName', 'outKilnCarName', 'encastageId'],
  beforeSave: (push, _, call, replaced) => {
    const { db } = call;
    ensure(!replaced, '烧结记录不能修改');
    const inCar = ownRecord(kilnCars, push.inKilnCarId, call, '请选择入窑车号');
    const load = loadOf(db, inCar);
    // A load is found for a car in state W as well, so the state has to be tested beside it to
    // keep a car from going in twice.
    ensure(inCar.kilnCarState === 'R' && load, `窑车${inCar.kilnCarName}没有装窑，不能入窑`);
    push.inKilnCarName = inCar.kilnCarName;
    push.encastageId = load.encastageId;
    // The car coming out is optional. Clearing its name first leaves null on a push that only
    // takes a car in.
    push.outKilnCarName = null;
    if (!push.outKilnCarId) return;
    const outCar = ownRecord(kilnCars, push.outKilnCarId, call, '请选择出窑车号');
    // A car that came out keeps state W until it is unloaded, so the state alone can't tell; the
    // latest push that names the car does.
    ensure(outCar.kilnCarState === 'W' && !isOut(db, outCar), `窑车${outCar.kilnCarName}不在窑内，不能出窑`);
    ensure(outCar.productionLineId === inCar.productionLineId, '入窑车和出窑车不在同一窑道');
    push.outKilnCarName = outCar.kilnCarName;
  },
  afterSave: (push, { db }) => {
    // Only the car going in changes state. For the one coming out, this push itself is the sign
    // that it has left the kiln.
    db.change(kilnCars, db.find(kilnCars, push.inKilnCarId)!, { kilnCarState: 'W' });
    followStage(db, 'E', ordersOn(db.find(loadings, push.encastageId)!));
  },
  beforeDelete: () => ensure(false, '烧结记录不能删除'),
});

/** No screen keeps them: every plant has these. */
const warmAreas: WarmAreaDTO[] = ['预热带', '升温带', '烧成一区', '烧成二区', '保温带', '冷却带'].map((name, i) => ({
  warmAreaId: i + 1,
  warmAreaName: name,
}));

/**
 * Turns the JSON text of the request into one value for each area, in the areas' own order.
 * Unreadable text counts as an empty list and so fails at the first area, and entries for unknown
 * areas are ignored.
 */
function valuesIn(text: unknown): WarmValue[] {
  let values: unknown;
  try {
    values = JSON.parse(String(text));
  } catch {
    values = undefined;
  }
  const entered: Partial<WarmValue>[] = Array.isArray(values) ? values : [];
  return warmAreas.map((area) => {
    // A missing entry becomes NaN and null becomes 0, and both are refused below. The text "850"
    // passes as 850, but 850.5 doesn't. If an area was entered twice, the first entry counts.
    const warmValue = Number(entered.find((value) => same(value?.warmAreaId, area.warmAreaId))?.warmValue);
    ensure(Number.isInteger(warmValue) && warmValue > 0, `${area.warmAreaName}，温度值不正确`);
    return { ...area, warmValue };
  });
}

const warmRecordKind = records('/biz/warm/record', warmRecords, {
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
});

const unloadingKind = records('/biz/unloaded/kiln/record', unloadings, {
  noun: '卸窑记录',
  numbers: ['kilnCarId'],
  readOnly: ['kilnCarName', 'encastageId'],
  // Line ids are made from the record's id and the line's place: the second line of record 12 gets
  // 1201. They stay distinct for up to 100 lines in a record.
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
    const lines = loadedLines(call.db, load);
    // Lines are matched by place, so the request must list the orders just as the loading does.
    // This test looks only as far as the loaded lines; the length test below catches surplus ones.
    const isItsLoad = lines.every(({ orderId }, place) => same(orderId, entered[place]?.orderId));
    ensure(isItsLoad && entered.length === lines.length, `窑车${car.kilnCarName}的装窑记录已变更，请重新选择窑车`);
    record.kilnCarName = car.kilnCarName;
    record.encastageId = load.encastageId;
    // Order, type and amount are taken from the loading, and only the waste from the request.
    // Waste may equal the whole amount but not exceed it.
    record.spUnloadedKilnDetailDTOList = lines.map(({ brickTypeId, brickTypeName, orderId, brickAmount }, place) => {
      const wasteAmount = countOf(entered[place].wasteAmount, '废品数');
      ensure(wasteAmount <= Number(brickAmount), '废品数不能大于块数');
      return { brickTypeId, brickTypeName, orderId, amount: brickAmount, wasteAmount };
    });
  },
  // In state F the car has no load any more, though its loading record stays.
  afterSave: ({ kilnCarId }, { db }) => db.change(kilnCars, db.find(kilnCars, kilnCarId)!, { kilnCarState: 'F' }),
  beforeDelete: () => ensure(false, '卸窑记录不能删除'),
});

/** Whether so many bricks more of an order can go on a car. */
function compareChecked(call: Call) {
  // Runs the check of a loading without saving anything. It sees a single amount, so several lines
  // of one order are added up only when the loading is saved.
  const { orderId } = orderAtWork(call.body.orderId, call);
  ensureEnough(call, orderId, { loaded: countOf(call.body.encastageAmount, '砖的数量') });
  return true;
}

const loadingPdf = {
  装窑日期: 'encastageTime',
  窑车: 'kilnCarName',
  窑道: 'kilnRoadName',
  // Needs the loading as the list shows it, because the stored lines have no order name.
  砖型: (loading: EncastageRecordDTO) =>
    loading.spEncastageDetailDTOList.map((line) => `${line.orderName} ${line.brickAmount}块`).join('\n'),
  '重量(吨)': 'totalWeight',
} as const;

export const kilnWorkRoutes: Routes = {
  ...loadingKind.routes,
  'POST /biz/encastage/record/compareChecked': compareChecked,
  // Its day is the loading day too, as on the list.
  'POST /biz/generate/pdf/encastage': pdf('装窑明细', (call) => [
    table(allRows(loadingKind.list, call, { encastageTime: call.body.gmtCreated }), loadingPdf),
  ]),
  'POST /biz/generate/pdf/encastage_report': pdf('装窑报表', (call) => {
    const lines = allRows(loadingKind.list, call).flatMap((loading) => loading.spEncastageDetailDTOList);
    // Groups by name, not by order: lines of 300 and 200 under one name become a single row of
    // 500, and lines without a name share one row.
    const names = [...new Set(lines.map(({ orderName }) => orderName))];
    const total = (orderName?: string) =>
      sum(lines.filter((line) => line.orderName === orderName).map(({ brickAmount }) => brickAmount));
    return [
      facts({ 装窑日期: call.body.encastageTime }),
      table(
        names.map((orderName) => ({ orderName, amount: total(orderName) })),
        { 砖型: 'orderName', '数量(块)': 'amount' },
      ),
    ];
  }),
  ...pushKind.routes,
  'POST /biz/generate/pdf/sintering': pdf('烧结记录', (call) => [
    table(allRows(pushKind.list, call), {
      记录时间: 'gmtCreated',
      入窑车号: 'inKilnCarName',
      出窑车号: 'outKilnCarName',
    }),
  ]),
  'POST /biz/warm/area/list': ({ body }) => page(warmAreas, body),
  ...warmRecordKind.routes,
  ...unloadingKind.routes,
};
