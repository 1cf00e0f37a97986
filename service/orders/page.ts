/*
 * Builds the web page that tells how far one order is, found by the orderCode in the query. The
 * order's facts come first, followed by a headed block for each of its steps, under the order's
 * name as title.
 */
import { same } from '../core/call';
import type { Db } from '../core/db';
import { escape, factLines, webPage } from '../core/webPage';
import { orderFacts, steps } from './facts';
import { orders } from './tables';

export function trackPage(db: Db, query: URLSearchParams) {
  const code = query.get('orderCode');
  const order = db.rows(orders).find(({ orderCode }) => same(orderCode, code));
  // An unknown code gives undefined instead of a page, so the caller has to handle it.
  if (!order) return undefined;
  const facts = orderFacts(order, db);
  const about = factLines([
    ['客户', facts.customerName],
    ['合同', facts.contractName],
    ['砖型', `${facts.seriesName}-${facts.brickTypeName}`],
    ['数量(块)', order.brickAmount],
    ['预计生产时间', order.schedulingProductionTime],
    ['预计完成时间', order.schedulingCompletedTime],
  ]);
  // A step that counts 0 gets an empty quantity, just like one without a number.
  const progress = steps(order, db).map(
    ({ orderStateName, completeNumber, gmtCreated }) =>
      `<h2>${escape(orderStateName)}</h2>\n${factLines([
        ['数量', completeNumber || ''],
        ['时间', gmtCreated],
      ])}`,
  );
  return webPage(order.orderName, [about, ...progress].join('\n'));
}
