import { randomBytes } from 'node:crypto';
import type {
  OrderDTO,
  OrderStateRecordDTO,
  OutSourcingProgressDTO,
  OutSourcingTrackDTO,
} from '../../src/pages/orders/records';
import { ensure, isEmpty, type Call, type Routes } from '../core/call';
import { contracts, customers, ownSale } from '../contracts/contracts';
import type { Db, Stored } from '../core/db';
import { isCounted } from '../production/drying';
import { membersOf } from '../core/links';
import { brickSeries, brickTypes, positions } from '../masterdata/bricks';
import { movements } from '../materials/materials';
import { workshops } from '../organisation/departments';
import { asNumber, page, records, unique, type RecordKind } from '../core/records';
import { sampleOrders } from './samples';
import { madeFor, stages, sumOf, type Made, type Stage } from './stages';
import { isInStock, stockOf } from '../stock/dispatches';
import { enterprises, outsourcing, tenants } from '../organisation/tenants';
import { timeText } from '../core/time';

/** The states of an order; those from "C" on are the stages of production. */
const states: Record<string, string> = {
  A: '待排产',
  B: '已排产',
  C: '开始加工半成品',
  D: '开始装窑',
  E: '开始烧制',
  F: '开始打包入库',
  J: '开始装车发运',
  K: '订单关闭',
  '0XX': '订单作废',
};

const newCode = () => `DD${timeText().slice(2, 10).replaceAll('-', '')}${randomBytes(4).toString('hex').toUpperCase()}`;

/** The names behind an order's ids; the order can belong to another tenant. */
export function orderFacts(order: OrderDTO, db: Db) {
  const contract = db.find(contracts, order.contractId);
  const type = db.find(brickTypes, order.brickTypeId);
  const enterprise = db.find(enterprises, contract?.partyB);
  const producer = db.find(tenants, order.outsourcingTenantId);
  return {
    contractName: contract?.contractName,
    customerName: db.find(customers, order.customerId)?.customerName,
    brickTypeName: type?.brickTypeName,
    standardSize: type?.standardSize,
    standardWeight: type?.standardWeight,
    seriesName: db.find(brickSeries, type?.seriesId)?.seriesName,
    positionName: db.find(positions, order.positionId)?.positionName,
    orderStateName: states[order.orderState],
    contractAmountUnit: '￥',
    outsourcingTenantName: producer?.tenantAbbreviation || producer?.tenantName,
    enterpriseName: enterprise?.enterpriseName,
    enterpriseAbbreviation: enterprise?.enterpriseAbbreviation,
    sinteringAmount: sumOf(madeFor(db, order, 'E')),
    storageInAmount: sumOf(madeFor(db, order, 'F')),
  };
}

const listOf = (value: unknown) => (Array.isArray(value) ? value : isEmpty(value) ? [] : [value]);

/** When anything last happened to an order. */
function lastChange(order: Stored<OrderDTO>, db: Db) {
  const made = stages.flatMap((stage) => madeFor(db, order, stage)).map(({ gmtCreated }) => gmtCreated);
  return new Date([order.gmtModified ?? order.gmtCreated, ...made].sort().at(-1)!).getTime();
}

/** The bounds of a window of time are the wall clock of UTC+8, whatever zone their texts name. */
const boundOf = (text: unknown) => new Date(String(text)).getTime() - 8 * 3_600_000;

function matches(order: Stored<OrderDTO>, { db, body }: Call) {
  const { orderState } = order;
  const excluded = [body.excludeOrderStateList, body.excludeOrderStateListOther, body.excludeOrderState].flatMap(
    listOf,
  );
  if (excluded.includes(orderState)) return false;
  if (body.semiCheck === 'Y' && !madeFor(db, order, 'C').length) return false;
  if (body.encastage === 'Y' && !madeFor(db, order, 'D').length) return false;
  if (isEmpty(body.qryStartTime) && isEmpty(body.qryEndTime)) return true;
  const changed = lastChange(order, db);
  if (!isEmpty(body.qryStartTime) && changed < boundOf(body.qryStartTime)) return false;
  return isEmpty(body.qryEndTime) || changed <= boundOf(body.qryEndTime);
}

/** Who only produces an order reads it and no more. */
const ensureOwn = (order: Stored<OrderDTO>, { tenantId }: Call) =>
  ensure(order.tenantId === tenantId, '该订单由其他租户委托生产，不能修改或删除');

export const orders: RecordKind<OrderDTO> = records('/biz/order', {
  id: 'orderId',
  noun: '订单',
  numbers: ['contractId', 'customerId', 'brickTypeId', 'positionId', 'brickAmount', 'orderWeight', 'contractAmont'],
  filters: ['display', 'orderState', 'contractId', 'customerId', 'productionLineId', 'outsourcingTenantId'],
  matches,
  search: ['customerName', 'contractName', 'orderName'],
  byName: ['getOrderByName', 'orderName'],
  shown: (order, { db, body }) => ({
    ...orderFacts(order, db),
    ...(body.brickTypeInventory === 'YES' && { brickTypeStaticSum: stockOf(db, order.brickTypeId) }),
  }),
  shared: ({ outsourcingTenantId }, tenantId) => outsourcingTenantId === tenantId,
  readOnly: [
    'orderCode',
    'orderState',
    'outsourcingTenantId',
    'productionLineId',
    'schedulingTime',
    'schedulingProductionTime',
    'schedulingCompletedTime',
    'plannedProductionQuantity',
    'theorySingleWeight',
    'theoryTotalWeight',
  ],
  beforeSave: (order, others, call, replaced) => {
    const { db, tenantId } = call;
    if (replaced) ensureOwn(replaced, call);
    const contract = ownSale(order.contractId, call, '请选择合同');
    ensure(db.find(brickTypes, order.brickTypeId)?.tenantId === tenantId, '请选择砖型');
    const own = others.filter((other) => (other as Stored<OrderDTO>).tenantId === tenantId);
    unique<OrderDTO>('orderName', '该订单名称已存在')(order, own);
    order.customerId = contract.partyA;
    order.orderState ??= 'A';
    order.orderCode ??= newCode();
  },
  beforeDelete: (order, call) => {
    ensureOwn(order, call);
    const hasBegun = isCounted(call.db, order) || stages.some((stage) => madeFor(call.db, order, stage).length);
    ensure(!hasBegun, '该订单已开始生产，不能删除');
    const takesMaterial = call.db.rows(movements).some(({ orderId }) => orderId === order.orderId);
    ensure(!takesMaterial, '该订单已有原料出库，不能删除');
    ensure(!isInStock(call.db, { orderId: order.orderId }), '该订单已有出库记录，不能删除');
  },
  sample: sampleOrders,
});

function find({ db, body, tenantId }: Call) {
  const order = db.find(orders, body.orderId);
  ensure(order && (order.tenantId === tenantId || order.outsourcingTenantId === tenantId), '该订单不存在');
  return order;
}

function findOwn(call: Call) {
  const order = find(call);
  ensureOwn(order, call);
  return order;
}

/** Plans an order, or changes its plan: only one that waits for it moves on. */
function schedule(call: Call) {
  const { db, body, tenantId } = call;
  const order = find(call);
  ensure(!['K', '0XX'].includes(order.orderState), '该订单已关闭，不能排产');
  const producer = isEmpty(body.outsourcingTenantId) ? null : Number(body.outsourcingTenantId);
  if (order.tenantId !== tenantId) ensure(producer === tenantId, '委托生产的订单不能更换生产单位');
  else if (producer !== null) {
    ensure(membersOf(db, outsourcing, tenantId).includes(producer), '请选择有效的外协单位');
  }
  const workshop = db.find(workshops, body.productionLineId);
  ensure(isEmpty(body.productionLineId) || workshop?.tenantId === (producer ?? tenantId), '该车间不属于所选的生产单位');
  ensure(!isEmpty(body.schedulingProductionTime), '请选择预计生产时间');
  ensure(!isEmpty(body.schedulingCompletedTime), '请选择预计完成时间');
  db.change(orders, order, {
    outsourcingTenantId: producer,
    productionLineId: workshop?.productionLineId ?? null,
    schedulingProductionTime: String(body.schedulingProductionTime),
    schedulingCompletedTime: String(body.schedulingCompletedTime),
    plannedProductionQuantity: asNumber(body.plannedProductionQuantity),
    theorySingleWeight: asNumber(body.theorySingleWeight),
    theoryTotalWeight: asNumber(body.theoryTotalWeight),
    schedulingTime: order.schedulingTime ?? timeText(),
    ...(order.orderState === 'A' && { orderState: 'B' }),
  });
  return true;
}

/** The order's steps so far, the latest last. */
export function steps(order: Stored<OrderDTO>, db: Db): OrderStateRecordDTO[] {
  const step = (name: string, ordinal: number, count: number, begun: string, changed = begun) => ({
    recordId: order.orderId * 10 + ordinal,
    checkId: order.orderId * 10 + ordinal,
    orderStateName: name,
    orderStatorOrdinal: ordinal,
    completeNumber: count,
    gmtCreated: begun,
    gmtModified: changed,
  });
  const begun = (['C', 'D', 'E', 'F'] as const).flatMap((stage, i) => {
    const rows = madeFor(db, order, stage);
    // What is stored is counted in the unit it is sold by.
    const ordinal = stage === 'F' ? 6 : 2 + i;
    return rows.length ? step(states[stage], ordinal, sumOf(rows), rows[0].gmtCreated, rows.at(-1)!.gmtCreated) : [];
  });
  return [
    step('订单录入', 0, Number(order.brickAmount), order.gmtCreated),
    ...(order.schedulingTime ? [step('完成排产', 1, 0, order.schedulingTime)] : []),
    ...begun,
  ];
}

function shipped(call: Call) {
  const order = find(call);
  const rows = madeFor(call.db, order, 'J');
  const weight = Number(orderFacts(order, call.db).standardWeight) || 0;
  const amount = sumOf(rows);
  return {
    storageOutAmountSum: amount,
    storageOutWeightSum: Math.round(amount * weight) / 1000,
    gmtModified: rows.at(-1)?.gmtCreated,
  };
}

/** The tenant's orders that other tenants produce, narrowed to a word in their names. */
function outsourced({ db, tenantId }: Call, word: unknown, keys: string[]) {
  return db
    .rows(orders)
    .filter((order) => order.tenantId === tenantId && order.outsourcingTenantId !== null)
    .map((order) => ({ ...order, ...orderFacts(order, db), unit: db.find(tenants, order.outsourcingTenantId)! }))
    .filter((order) => {
      const names = { ...order, ...order.unit } as Record<string, unknown>;
      return isEmpty(word) || keys.some((key) => String(names[key] ?? '').includes(String(word)));
    })
    .toReversed();
}

const daysOf = (rows: Made[]) => {
  const days = [...new Set(rows.map(({ productionTime }) => productionTime))].sort();
  return days.map((productionTime) => ({
    productionTime,
    completeAmount: sumOf(rows.filter((row) => row.productionTime === productionTime)),
  }));
};

const categories: Record<string, Stage> = { semifinished: 'C', encastage: 'D', goods: 'F' };

function progress(call: Call) {
  const { db, body } = call;
  const names = ['tenantName', 'tenantAbbreviation', 'customerName', 'contractName', 'orderName'];
  const found = outsourced(call, body.searchKeyWord, names);
  return page(found, body, (order): OutSourcingProgressDTO => {
    const figures = (category: string) => {
      const rows = madeFor(db, order, categories[category]);
      return { amount: sumOf(rows), days: daysOf(rows) };
    };
    const asked = String(body.category ?? 'all');
    const one = asked in categories ? figures(asked) : null;
    const [semi, encastage, goods] = Object.keys(categories).map((category) => (one ? null : figures(category)));
    const contractAmount = Number(order.brickAmount) || 0;
    const info = {
      brickTypeName: order.brickTypeName ?? '',
      outsourcingTenantName: order.outsourcingTenantName ?? '',
      contractAmount,
      owingAmount: Math.max(0, contractAmount - figures('goods').amount),
      completeAmount: one?.amount,
      detailList: one?.days,
      semifinishedAmount: semi?.amount,
      semiDetailList: semi?.days,
      encastageAmount: encastage?.amount,
      encastageDetailList: encastage?.days,
      goodsAmount: goods?.amount,
      goodsDetailList: goods?.days,
    };
    return {
      orderName: order.orderName,
      customerName: order.customerName ?? '',
      contractName: order.contractName ?? '',
      spOutSourcingProgressProductDTOList: [
        { seriesName: order.seriesName ?? '', spOutSourcingProgressInfoDTOList: [info] },
      ],
    };
  });
}

function track(call: Call) {
  const { db, body } = call;
  const found = outsourced(call, body.searchOutsourcingTenantName, ['tenantName', 'tenantAbbreviation']);
  const newest = (order: OrderDTO, stage: Stage) => madeFor(db, order, stage).at(-1)?.gmtCreated;
  return page(found, body, (order): OutSourcingTrackDTO => ({
    orderName: order.orderName,
    outsourcingName: order.unit.tenantName,
    outsourcingAbbreviation: order.unit.tenantAbbreviation,
    semiNewestTime: newest(order, 'C'),
    encastageNewestTime: newest(order, 'D'),
    goodsNewestTime: newest(order, 'F'),
  }));
}

export const orderRoutes: Routes = {
  ...orders.routes,
  'POST /biz/order/delete': orders.remove,
  'POST /biz/order/scheduling': schedule,
  'POST /biz/order/update_order_display': (call) => {
    call.db.change(orders, findOwn(call), { display: call.body.display === 'Y' ? 'Y' : 'N' });
    return true;
  },
  'POST /biz/order/finish_order': (call) => {
    const { orderState } = call.body;
    ensure(orderState === 'K' || orderState === 'J', '订单状态不正确');
    call.db.change(orders, findOwn(call), { orderState });
    return true;
  },
  'POST /biz/order/state/record/list': (call) => page(steps(find(call), call.db), call.body),
  'POST /biz/order/qryCheckOutAmountSpOrderById': shipped,
  'POST /biz/out/sourcing/progress/get': progress,
  'POST /biz/out/sourcing/progress/findTrack': track,
};
