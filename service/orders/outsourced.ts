/*
 * Answers two reports on the orders that a tenant has given to other tenants to produce. Both
 * handlers get their orders from one helper, which joins each order with its derived facts and the
 * producing tenant's record, then hand the list to page. The callback given to page turns an order
 * into a row by reading the production records of its stages. Nothing here writes to the database.
 */
import type { OrderDTO, OutSourcingProgressDTO, OutSourcingTrackDTO } from '../../src/pages/orders/records';
import { isEmpty, type Call, type Routes } from '../core/call';
import { page } from '../core/records';
import { tenants } from '../organisation/tables';
import { orderFacts } from './facts';
import { bricksOf, lastChangeOf, madeFor, type Made, type Stage } from './stages';
import { orders } from './tables';

/** The tenant's orders that other tenants produce, narrowed to a word in their names. */
function outsourced({ db, tenantId }: Call, word: unknown, keys: string[]) {
  // Facts and unit are joined before the word is applied, because the search keys may name fields
  // of either.
  return db
    .rows(orders)
    .filter((order) => order.tenantId === tenantId && order.outsourcingTenantId !== null)
    .map((order) => ({ ...order, ...orderFacts(order, db), unit: db.find(tenants, order.outsourcingTenantId)! }))
    .filter((order) => {
      // The unit is spread last, so tenantName is read from the producing tenant. A key that
      // neither has counts as an empty text.
      const names = { ...order, ...order.unit } as Record<string, unknown>;
      return isEmpty(word) || keys.some((key) => String(names[key] ?? '').includes(String(word)));
    })
    .toReversed();
}

const daysOf = (rows: Made[]) => {
  // One entry per day, sorted as text. Rows of 200 and 300 on one day and 100 on the next give two
  // entries, 500 and 100.
  const days = [...new Set(rows.map(({ productionTime }) => productionTime))].sort();
  return days.map((productionTime) => ({
    productionTime,
    completeAmount: bricksOf(rows.filter((row) => row.productionTime === productionTime)),
  }));
};

/**
 * The order of these keys matters: progress takes the figures apart by position.
 */
const categories: Record<string, Stage> = { semifinished: 'C', encastage: 'D', goods: 'F' };

function progress(call: Call) {
  const { db, body } = call;
  const names = ['tenantName', 'tenantAbbreviation', 'customerName', 'contractName', 'orderName'];
  const found = outsourced(call, body.searchKeyWord, names);
  return page(found, body, (order): OutSourcingProgressDTO => {
    const figures = (category: string) => {
      const rows = madeFor(db, order, categories[category]);
      return { amount: bricksOf(rows), days: daysOf(rows) };
    };
    const asked = String(body.category ?? 'all');
    // One named category fills only completeAmount and detailList. Otherwise those two stay
    // undefined and the three pairs below are filled instead.
    const one = asked in categories ? figures(asked) : null;
    const [semi, encastage, goods] = Object.keys(categories).map((category) => (one ? null : figures(category)));
    // A missing amount becomes 0, so such an order owes nothing.
    const contractAmount = Number(order.brickAmount) || 0;
    // What is owed is measured by the goods stage whatever category was asked for, and it stops at
    // zero: 5000 ordered with 5200 stored owes 0, not -200.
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
  // Undefined while the stage has no records, so a card can lack some of its times.
  const newest = (order: OrderDTO, stage: Stage) => lastChangeOf(madeFor(db, order, stage));
  return page(found, body, (order): OutSourcingTrackDTO => ({
    orderName: order.orderName,
    outsourcingName: order.unit.tenantName,
    // The report heads a card with this alone: it must tell which of the unit's orders the card is about.
    outsourcingAbbreviation: `${order.outsourcingTenantName} ${order.orderName}`,
    semiNewestTime: newest(order, 'C'),
    encastageNewestTime: newest(order, 'D'),
    goodsNewestTime: newest(order, 'F'),
  }));
}

export const outsourcedRoutes: Routes = {
  'POST /biz/out/sourcing/progress/get': progress,
  'POST /biz/out/sourcing/progress/findTrack': track,
};
