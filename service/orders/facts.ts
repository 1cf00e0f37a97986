import { isAbove0, type Figure } from '../../src/common/numbers';
import { weigh } from '../../src/pages/masterdata/weights';
import type { OrderDTO, OrderStateRecordDTO } from '../../src/pages/orders/records';
import { contracts, customers } from '../contracts/tables';
import { isEmpty, same, type Call } from '../core/call';
import type { Db, Stored } from '../core/db';
import { brickSeries, brickTypes, positions } from '../masterdata/tables';
import { enterprises, tenants, workshops } from '../organisation/tables';
import { bricksOf, lastChangeOf, madeFor, stages } from './stages';
import { orders } from './tables';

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
    sinteringAmount: bricksOf(madeFor(db, order, 'E')),
    storageInAmount: bricksOf(madeFor(db, order, 'F')),
  };
}

/** What bricks of an order weigh in tonnes: each as recorded, else as planned, else as its type does. */
export function weighBricks(db: Db, orderId: number, bricks: Figure, recorded?: Figure) {
  const order = db.find(orders, orderId);
  const type = db.find(brickTypes, order?.brickTypeId);
  return weigh(bricks, [recorded, order?.theorySingleWeight, type?.standardWeight].find(isAbove0));
}

/** The tenant whose plant makes an order. */
export const plantOf = ({ outsourcingTenantId, tenantId }: Stored<OrderDTO>) => outsourcingTenantId ?? tenantId;

/** Whether a workshop makes an order; one that was given to none is for all those of its plant. */
const isMadeIn = (productionLineId: unknown, order: Stored<OrderDTO>, db: Db) =>
  isEmpty(order.productionLineId)
    ? db.find(workshops, productionLineId)?.tenantId === plantOf(order)
    : same(order.productionLineId, productionLineId);

const listOf = (value: unknown) => (Array.isArray(value) ? value : isEmpty(value) ? [] : [value]);

/** When anything last happened to an order. */
const lastChange = (order: Stored<OrderDTO>, db: Db) =>
  new Date(lastChangeOf([order, ...stages.flatMap((stage) => madeFor(db, order, stage))])!).getTime();

/** The bounds of a window of time are the wall clock of UTC+8, whatever zone their texts name. */
const boundOf = (text: unknown) => new Date(String(text)).getTime() - 8 * 3_600_000;

/** Whether the filters of an order list leave an order. */
export function isAsked(order: Stored<OrderDTO>, { db, body, tenantId }: Call) {
  const { orderState } = order;
  const excluded = [body.excludeOrderStateList, body.excludeOrderStateListOther, body.excludeOrderState].flatMap(
    listOf,
  );
  if (excluded.includes(orderState)) return false;
  if (!isEmpty(body.productionLineId) && !isMadeIn(body.productionLineId, order, db)) return false;
  // What is loaded next was formed in the same plant.
  if (body.semiCheck === 'Y' && !madeFor(db, order, 'C').some((made) => made.tenantId === tenantId)) return false;
  if (body.encastage === 'Y' && !madeFor(db, order, 'D').length) return false;
  if (isEmpty(body.qryStartTime) && isEmpty(body.qryEndTime)) return true;
  const changed = lastChange(order, db);
  if (!isEmpty(body.qryStartTime) && changed < boundOf(body.qryStartTime)) return false;
  return isEmpty(body.qryEndTime) || changed <= boundOf(body.qryEndTime);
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
    return rows.length ? step(states[stage], ordinal, bricksOf(rows), rows[0].gmtCreated, lastChangeOf(rows)) : [];
  });
  return [
    step('订单录入', 0, Number(order.brickAmount), order.gmtCreated),
    ...(order.schedulingTime ? [step('完成排产', 1, 0, order.schedulingTime)] : []),
    ...begun,
  ];
}
