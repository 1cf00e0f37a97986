/*
 * Builds the web page of a sales contract from the number in the query and, if given, the id,
 * listing its orders with their state.
 */
import { isEmpty, same } from '../core/call';
import type { Db } from '../core/db';
import { factLines, webPage } from '../core/webPage';
import { orderFacts } from '../orders/facts';
import { orders } from '../orders/tables';
import { contracts } from './tables';

export function contractPage(db: Db, query: URLSearchParams) {
  const code = query.get('contractCode');
  const id = query.get('contractXY');
  // Contracts with a type are dropped first, so the number of an expenditure contract finds
  // nothing.
  const found = db
    .rows(contracts)
    .filter(({ contractType }) => isEmpty(contractType))
    .filter(({ contractCode, contractId }) => same(contractCode, code) && (isEmpty(id) || same(contractId, id)));
  // Tenants can use the same number, and neither should show the other's contract.
  if (found.length !== 1) return undefined;
  const [contract] = found;
  const contents = db
    .rows(orders)
    .filter(({ contractId }) => contractId === contract.contractId)
    .map((order) => ({ ...order, ...orderFacts(order, db) }));
  const about = factLines([
    ['合同编号', contract.contractCode],
    ['签订时间', contract.signingTime],
    ['交付日期', contract.deliveryDate],
  ]);
  // An order of 500 bricks reads "500 块，" followed by its state; without an amount the state
  // stands alone.
  const goods = factLines(
    contents.map(({ seriesName, brickTypeName, brickAmount, orderStateName }) => [
      `${seriesName}-${brickTypeName}`,
      (isEmpty(brickAmount) ? '' : `${brickAmount} 块，`) + orderStateName,
    ]),
  );
  return webPage(contract.contractName, `${about}\n<h2>合同内容</h2>\n${goods || '<p>暂无内容</p>'}`);
}
