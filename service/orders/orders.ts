/*
 * Takes orders from entry through planning to closing, and guards what may still change once
 * bricks exist. An order has an owning tenant and perhaps another that produces it: both can read
 * and schedule it, but only the owner edits, hides, closes or deletes it. Plain saves run through
 * `orderKind`, where the planning fields and the state are read-only; `schedule` and the finishing
 * route set those directly by `db.change`. The single-order routes begin with `find`, or with
 * `findOwn` where ownership counts.
 */
import { randomBytes } from 'node:crypto';
import type { OrderDTO } from '../../src/pages/orders/records';
import { saleInForce } from '../contracts/facts';
import { ensure, ensureFilled, isEmpty, type Call, type Routes } from '../core/call';
import type { Stored } from '../core/db';
import { membersOf } from '../core/links';
import { asNumber, ensureCounts, roundToKilogram } from '../core/numbers';
import { ownRecord, page, records, unique } from '../core/records';
import { timeText } from '../core/time';
import { isInspected } from '../inspection/facts';
import { brickTypes, positions } from '../masterdata/tables';
import { materialMovements } from '../materials/tables';
import { producers, workshops } from '../organisation/tables';
import { isCounted } from '../production/facts';
import { followed } from '../stock/dispatches';
import { isInStock, stockOf } from '../stock/facts';
import { isAsked, orderFacts, plantOf, steps, weighBricks } from './facts';
import { bricksOf, isClosed, isWorkedOn, lastChangeOf, madeFor, stages } from './stages';
import { orders } from './tables';

/**
 * Characters 2 to 9 of a `YYYY-MM-DD` text are the date without its century. Four random bytes add
 * eight hex digits, which tell orders of the same day apart.
 */
const newCode = () => `DD${timeText().slice(2, 10).replaceAll('-', '')}${randomBytes(4).toString('hex').toUpperCase()}`;

/** Who only produces an order reads it and no more. */
const ensureOwn = (order: Stored<OrderDTO>, { tenantId }: Call) =>
  ensure(order.tenantId === tenantId, '该订单由其他租户委托生产，不能修改或删除');

const orderKind = records('/biz/order', orders, {
  noun: '订单',
  numbers: ['contractId', 'customerId', 'brickTypeId', 'positionId', 'brickAmount', 'orderWeight', 'contractAmont'],
  filters: ['display', 'orderState', 'contractId', 'customerId', 'outsourcingTenantId'],
  matches: isAsked,
  search: ['customerName', 'contractName', 'orderName'],
  byName: ['getOrderByName', 'orderName'],
  // The stock of the brick type is worked out only for callers that ask for it with `YES`.
  shown: (order, call) => ({
    ...orderFacts(order, call.db),
    ...(call.body.brickTypeInventory === 'YES' && { brickTypeStaticSum: stockOf(call, order.brickTypeId) }),
  }),
  // Lets the producing tenant see the order as well; `ensureOwn` then keeps it from changing or
  // deleting it.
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
    const contract = saleInForce(order.contractId, replaced?.contractId, call, '请选择合同');
    ensure(db.find(brickTypes, order.brickTypeId)?.tenantId === tenantId, '请选择砖型');
    // What is stored keeps its type: the order would lose its bricks.
    const isOther = replaced && order.brickTypeId !== replaced.brickTypeId;
    ensure(!isOther || !madeFor(db, replaced, 'F').length, '该订单已有入库，不能更换砖型');
    if (!isEmpty(order.positionId)) ownRecord(positions, order.positionId, call, '请选择部位');
    // Other tenants' orders are left out, so two tenants can use the same order name.
    const own = others.filter((other) => (other as Stored<OrderDTO>).tenantId === tenantId);
    unique<OrderDTO>('orderName', '该订单名称已存在')(order, own);
    ensureCounts(order, { brickAmount: '数量', orderWeight: '重量', contractAmont: '订单金额' });
    // The customer is the contract's `partyA`, whatever the client sent. The state and code are
    // only filled where absent, so editing an order at "B" doesn't send it back to "A".
    order.customerId = contract.partyA;
    order.orderState ??= 'A';
    order.orderCode ??= newCode();
  },
  beforeDelete: (order, call) => {
    ensureOwn(order, call);
    // Production, materials, stock and inspection are asked in turn, as each can refer to the
    // order without the others, and each refuses with its own reason.
    const hasBegun = isCounted(call.db, order) || stages.some((stage) => madeFor(call.db, order, stage).length);
    ensure(!hasBegun, '该订单已开始生产，不能删除');
    const takesMaterial = call.db.isNamed([materialMovements], 'orderId', order.orderId);
    ensure(!takesMaterial, '该订单已有原料出库，不能删除');
    ensure(!isInStock(call.db, { orderId: order.orderId }), '该订单已有出库、预砌或现场记录，不能删除');
    ensure(!isInspected(call.db, order.orderId), '该订单已有检验标准或结果，不能删除');
  },
});

function find(call: Call) {
  const order = call.db.find(orders, call.body.orderId);
  // An unknown order and one that the caller doesn't work on get the same answer.
  ensure(order && isWorkedOn(order, call), '该订单不存在');
  return order;
}

function findOwn(call: Call) {
  const order = find(call);
  ensureOwn(order, call);
  return order;
}

/** Keeps an order in the plant that made bricks for it: they could be neither finished nor sent elsewhere. */
function ensurePlant(order: Stored<OrderDTO>, producer: number | null, { db }: Call) {
  const plant = plantOf(order);
  // What lies finished in the own store leaves it whoever makes the rest.
  const made = [...madeFor(db, order, 'C'), ...(order.outsourcingTenantId ? madeFor(db, order, 'F') : [])];
  // A null producer means the owner's own plant. If tenant 1 has formed bricks for its own order,
  // naming producer 7 is refused, while null or 1 keeps the plant and passes. Only bricks made by
  // the present plant count.
  const leavesBricks = plant !== (producer ?? order.tenantId) && made.some(({ tenantId }) => tenantId === plant);
  ensure(!leavesBricks, `订单“${order.orderName}”已开始生产，不能更换生产单位`);
}

/** Plans an order, or changes its plan: only one that waits for it moves on. */
function schedule(call: Call) {
  const { db, body, tenantId } = call;
  const order = find(call);
  ensure(!isClosed(order), '该订单已关闭，不能排产');
  const producer = isEmpty(body.outsourcingTenantId) ? null : Number(body.outsourcingTenantId);
  // The producer can replan an order given to it, but must go on naming itself. The owner's choice
  // is checked against its partners only when it changes, so a plan can still be altered after the
  // partnership ended.
  if (order.tenantId !== tenantId) ensure(producer === tenantId, '委托生产的订单不能更换生产单位');
  else if (producer !== null && producer !== order.outsourcingTenantId) {
    ensure(membersOf(db, producers, tenantId).includes(producer), '请选择有效的外协单位');
  }
  ensurePlant(order, producer, call);
  const workshop = db.find(workshops, body.productionLineId);
  // No workshop is needed, but one that is named must exist and belong to the plant. `tenantId`
  // can stand for the owner here, as another tenant's order got this far only with a producer set.
  ensure(isEmpty(body.productionLineId) || workshop?.tenantId === (producer ?? tenantId), '该车间不属于所选的生产单位');
  ensureFilled(body, {
    schedulingProductionTime: '请选择预计生产时间',
    schedulingCompletedTime: '请选择预计完成时间',
  });
  ensureCounts(body, {
    plannedProductionQuantity: '计划生产数量',
    theorySingleWeight: '理论单重',
    theoryTotalWeight: '理论总重',
  });
  // All checks come before this one change, so a refused plan leaves the order as it was.
  // Replanning keeps the first `schedulingTime`, and only "A" becomes "B": an order already at "D"
  // stays there.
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

function shippedSums(call: Call) {
  const order = find(call);
  const rows = madeFor(call.db, order, 'J');
  // The weight is derived from this count, not from what was recorded on dispatch: the order's
  // `theorySingleWeight` if above 0, else the standard weight of its type.
  const amount = bricksOf(rows);
  return {
    storageOutAmountSum: amount,
    // By the plan, as in the contract's progress.
    storageOutWeightSum: roundToKilogram(weighBricks(call.db, order.orderId, amount)),
    gmtModified: lastChangeOf(rows),
  };
}

/**
 * The entries below the spread replace generic routes of the same path, so they must stay after
 * it.
 */
export const orderRoutes: Routes = {
  ...orderKind.routes,
  // What left for a contract counts for its orders.
  'POST /biz/order/modify': followed(orderKind.modify),
  'POST /biz/order/delete': orderKind.remove,
  'POST /biz/order/scheduling': schedule,
  'POST /biz/order/update_order_display': (call) => {
    // Anything but "Y" hides the order, a missing value included.
    call.db.change(orders, findOwn(call), { display: call.body.display === 'Y' ? 'Y' : 'N' });
    return true;
  },
  'POST /biz/order/finish_order': (call) => {
    const { orderState } = call.body;
    // "K" closes the order and "J" sets it to being shipped; no other state can be set by this
    // route.
    ensure(orderState === 'K' || orderState === 'J', '订单状态不正确');
    call.db.change(orders, findOwn(call), { orderState });
    return true;
  },
  'POST /biz/order/state/record/list': (call) => page(steps(find(call), call.db), call.body),
  'POST /biz/order/qryCheckOutAmountSpOrderById': shippedSums,
};
