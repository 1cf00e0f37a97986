/*
 * Keeps what building sites received and sent back, and offers the tree of customers, contracts
 * and orders. Receipts and returns get their routes from one factory, so they share every check
 * and differ only in path, table and noun. The tree is put together afresh for each request from
 * the caller's own customers, sales contracts and orders.
 */
import type { EngineeringAcceptanceDTO } from '../../src/pages/outsourcing/records';
import { areLight } from '../../src/pages/outsourcing/siteKinds';
import { isExpense } from '../contracts/facts';
import { contracts, customers } from '../contracts/tables';
import { ensure, same, type Call, type Routes } from '../core/call';
import type { Table } from '../core/db';
import { quantityOf } from '../core/numbers';
import { ownRecord, ownRows, records } from '../core/records';
import { orderFacts } from '../orders/facts';
import { isRunning } from '../orders/stages';
import { orders } from '../orders/tables';
import { acceptances, returns } from './tables';

const siteRoutesOf = (path: string, table: Table<EngineeringAcceptanceDTO>, noun: string) =>
  records(path, table, {
    noun,
    numbers: ['orderId', 'acceptanceAmount', 'pieceWeight', 'totalWeight'],
    // Names are read through the order, so an order has to stay stored as long as a record names
    // it.
    shown: ({ orderId }, { db }) => {
      const order = db.find(orders, orderId)!;
      const { customerName, contractName, positionName } = orderFacts(order, db);
      return { orderName: order.orderName, customerName, contractName, positionName };
    },
    beforeSave: ({ orderId, acceptanceAmount, pieceWeight, totalWeight }, _, call, replaced) => {
      // The order must be the caller's own even when the record already names it; only the running
      // state is waived for an unchanged order.
      const { orderName, orderState } = ownRecord(orders, orderId, call, '请选择产品');
      // An order that was closed since keeps its records as they can be corrected.
      const isOffered = same(orderId, replaced?.orderId) || isRunning({ orderState });
      ensure(isOffered, `订单“${orderName}”未排产或已关闭，不能登记`);
      quantityOf(acceptanceAmount);
      quantityOf(pieceWeight, '单重');
      // A total of exactly 0 is accepted when areLight holds for the amount and piece weight, as
      // for a lot too light to show in the total. Everything else must pass quantityOf.
      if (totalWeight !== 0 || !areLight(acceptanceAmount, pieceWeight)) quantityOf(totalWeight, '总重');
    },
  }).routes;

/** A customer's sales contracts with their orders, the newest first. */
function contractsOf(customerId: number, call: Call) {
  // Expense contracts are left out, and partyA ties a contract to its customer. The filter yields
  // a new array, so reversing it leaves the source rows in order.
  const sales = ownRows(contracts, call).filter((contract) => !isExpense(contract) && contract.partyA === customerId);
  return sales.reverse().map(({ contractId, contractName }) => ({
    contractId,
    contractName,
    orderDTOList: ownRows(orders, call)
      .filter((order) => order.contractId === contractId)
      .reverse(),
  }));
}

/** The customers, the newest first; one without a contract has no list of them. */
const customerTree = (call: Call) =>
  ownRows(customers, call)
    .filter(({ customerType }) => !customerType)
    .reverse()
    .map(({ customerId, customerName }) => {
      const contractList = contractsOf(customerId, call);
      return { customerId, customerName, contractList: contractList.length ? contractList : null };
    });

export const siteRoutes: Routes = {
  ...siteRoutesOf('/biz/engineering/acceptance', acceptances, '接收记录'),
  ...siteRoutesOf('/biz/engineering/back/mgr', returns, '退货记录'),
  'POST /biz/tenant/customer/getCustomerContractOrderTree': customerTree,
};
