/*
 * Works out how far sales contracts have come, and serves it as a list, as a single contract in
 * detail and as two PDF sheets. Nothing is stored here: tonnes come from the orders and what the
 * stages booked for them, money from the plan and actual lists. The detail takes the same figures
 * as a list entry and adds the orders and the contract's own money. Both sheets lay out that
 * detail, so they show the same numbers and refuse the same contracts.
 */
import type {
  ContractDTO,
  ContractProgressDTO,
  ContractProgressOrderDTO,
  SubContractDTO,
} from '../../src/pages/contracts/records';
import { DRIED } from '../../src/pages/masterdata/weights';
import type { OrderDTO } from '../../src/pages/orders/records';
import { isEmpty, same, type Call, type Routes } from '../core/call';
import type { Db, Stored } from '../core/db';
import { sum } from '../core/numbers';
import { facts, pdf, table } from '../core/pdf';
import { allRows, page } from '../core/records';
import { brickClasses, brickSeries, brickTypes } from '../masterdata/tables';
import { orderFacts, steps, weighBricks } from '../orders/facts';
import { bricksOf, lastChangeOf, madeFor, type Stage } from '../orders/stages';
import { orders } from '../orders/tables';
import { acceptances, returns } from '../outsourcing/tables';
import { contractKind } from './contracts';
import { ownSale } from './facts';
import { hasMoved, moneyActualKind, moneyPlanKind } from './money';
import { contracts } from './tables';

/**
 * Rounds to hundredths of a tonne: 12.346 becomes 12.35.
 */
const rounded = (tonnes: number) => Math.round(tonnes * 100) / 100;

const ordersOf = (db: Db, { contractId }: ContractDTO) =>
  db.rows(orders).filter((row) => row.contractId === contractId);

/** What was done at a stage for these orders, in tonnes by the planned weight of their bricks. */
const tonnesAt = (db: Db, all: OrderDTO[], stage: Stage) =>
  sum(all.map((order) => weighBricks(db, order.orderId, bricksOf(madeFor(db, order, stage)))));

/** The ordered weight of each class of bricks. */
function materialsOf(db: Db, all: OrderDTO[]) {
  // Keyed by class id, so two orders of 30 t and 20 t in one class give a single entry of 50 t.
  // Orders whose type, series or class can't be found gather under 0 instead of dropping out of
  // the total.
  const weights = new Map<number, number>();
  for (const order of all) {
    const series = db.find(brickSeries, db.find(brickTypes, order.brickTypeId)?.seriesId);
    const id = series?.brickClassId ?? 0;
    // An order weight that is empty or 0 falls back to the weight worked out from its number of
    // bricks.
    const weight = Number(order.orderWeight) || weighBricks(db, order.orderId, order.brickAmount);
    weights.set(id, (weights.get(id) ?? 0) + weight);
  }
  return [...weights].map(([detailId, materialWeight]) => ({
    detailId,
    materialName: db.find(brickClasses, detailId)?.brickClassName ?? '',
    materialWeight,
  }));
}

/**
 * The body is replaced by the contract's id alone, so that filters and paging of the outer request
 * don't cut the money lists short. User and db stay those of the call.
 */
const moneyOf = (call: Call, contractId: number) => {
  const asked = { ...call, body: { contractId } };
  return { planList: allRows(moneyPlanKind.list, asked), actualList: allRows(moneyActualKind.list, asked) };
};

/**
 * The expenditure contracts that name this one as their parent, each with its own plans and
 * payments.
 */
const subContracts = (call: Call, { contractId }: ContractDTO): SubContractDTO[] =>
  call.db
    .rows(contracts)
    .filter(({ parentContractId }) => parentContractId === contractId)
    .map((contract) => ({
      contractId: contract.contractId,
      contractName: contract.contractName,
      ...moneyOf(call, contract.contractId),
    }));

/**
 * A contract without a weight counts as 0 t. With 120 t agreed and 50 t formed, 70 t are owed,
 * while semiFinishedWeight shows 50 times DRIED. If more is made than agreed, the owed weight
 * falls below 0 and is passed on like that.
 */
function progressOf(contract: Stored<ContractDTO>, call: Call): ContractProgressDTO {
  const { db } = call;
  const all = ordersOf(db, contract);
  const total = Number(contract.contractWeight ?? 0);
  const formed = tonnesAt(db, all, 'C');
  const shipped = tonnesAt(db, all, 'J');
  return {
    ...contract,
    materialInfoList: materialsOf(db, all),
    semiFinishedWeight: rounded(formed * DRIED),
    // At full weight, or a finished contract would never reach 0.
    semiFinishedOwedWeight: rounded(total - formed),
    goodsWeight: rounded(tonnesAt(db, all, 'F')),
    storageOutWeight: rounded(shipped),
    storageOutOwedWeight: rounded(total - shipped),
    subContractList: subContracts(call, contract),
  };
}

function progressOfOrder(order: Stored<OrderDTO>, db: Db): ContractProgressOrderDTO {
  // These two are taken out of the names because the answer carries them under other keys:
  // orderState, and outSourcingTenantName with its capital S.
  const { orderStateName = '', outsourcingTenantName, ...names } = orderFacts(order, db);
  const shipped = madeFor(db, order, 'J');
  // Inside this callback `table` is a database table and hides the imported function that lays out
  // PDF tables.
  const [accepted, returned] = [acceptances, returns].map((table) =>
    db.rows(table).filter(({ orderId }) => orderId === order.orderId),
  );
  // Later keys win: the names go over the order's own fields, and the keys below over both.
  // Returns keep their count in acceptanceAmount as well, which is why backAmount sums that field.
  return {
    ...order,
    ...names,
    orderState: orderStateName,
    gmtOrderCreated: order.gmtCreated,
    outSourcingTenantName: outsourcingTenantName ?? '本厂',
    orderStateList: steps(order, db),
    orderCheckOutAmount: bricksOf(shipped),
    orderGmtModified: lastChangeOf(shipped) ?? null,
    acceptanceAmount: sum(accepted.map(({ acceptanceAmount }) => acceptanceAmount)),
    acceptanceGmtModified: lastChangeOf(accepted) ?? null,
    backAmount: sum(returned.map(({ acceptanceAmount }) => acceptanceAmount)),
    backGmtModified: lastChangeOf(returned) ?? null,
  };
}

/** The sales contracts with their progress; by their contact, those that one user looks after. */
function list(call: Call) {
  const { body } = call;
  const all = allRows(contractKind.list, call, { contractType: null });
  // The contact is applied before paging; filtering a finished page would leave it short and its
  // total wrong.
  const found = isEmpty(body.partyBContact)
    ? all
    : all.filter(({ partyBContact }) => same(partyBContact, body.partyBContact));
  return page(found, body, (contract) => progressOf(contract, call));
}

/**
 * ownSale is called for its refusal alone: an expenditure contract stands in the same table, but
 * has no progress to show.
 */
function get(call: Call): ContractProgressDTO {
  const contract = contractKind.get(call);
  ownSale(contract.contractId, call, '该合同不存在');
  const orderList = ordersOf(call.db, contract).map((order) => progressOfOrder(order, call.db));
  return { ...progressOf(contract, call), ...moneyOf(call, contract.contractId), orderList };
}

/**
 * Finds a step by its displayed name. The names passed in the column sheet must match those that
 * steps() gives, letter for letter: a step that isn't found shows 0 and raises no error.
 */
const amountAt = (name: string) => (order: ContractProgressOrderDTO) =>
  order.orderStateList?.find(({ orderStateName }) => orderStateName === name)?.completeNumber ?? 0;

export const progressRoutes: Routes = {
  'POST /biz/contract/progress/list': list,
  'POST /biz/contract/progress/get': get,
  'POST /biz/generate/pdf/contract_progress_detail': pdf('合同进度单', (call) => {
    const contract = get(call);
    // The sum of money received leaves out entries whose receipt is 'N', though the table of
    // payments further down still lists them. The two can therefore differ.
    const about = facts({
      合同名称: contract.contractName,
      客户名称: contract.customerName,
      合同编号: contract.contractCode,
      合同金额: contract.contractAmount,
      '合同重量(吨)': contract.contractWeight,
      已收金额: sum((contract.actualList ?? []).filter(hasMoved).map(({ actualAmount }) => actualAmount)),
      已生产吨位: contract.semiFinishedWeight,
      正品吨位: contract.goodsWeight,
      发运吨位: contract.storageOutWeight,
      签订时间: contract.signingTime,
    });
    return [
      about,
      '收款计划',
      table(contract.planList, {
        节点: 'pointName',
        日期: 'planDate',
        '比例(%)': 'planProportion',
        金额: 'planAmount',
      }),
      '实际收款',
      table(contract.actualList, {
        节点: 'pointName',
        日期: 'actualDate',
        '比例(%)': 'actualProportion',
        金额: 'actualAmount',
      }),
    ];
  }),
  'POST /biz/generate/pdf/contract_progress_detail_column': pdf('合同进度明细表', (call) => {
    // Each column takes either a field of the order or a function of it; amountAt supplies the
    // functions for stages that have no field of their own.
    const contract = get(call);
    return [
      facts({ 合同名称: contract.contractName, 客户名称: contract.customerName }),
      table(contract.orderList, {
        订单: 'orderName',
        砖型: 'brickTypeName',
        数量: 'brickAmount',
        生产单位: 'outSourcingTenantName',
        状态: 'orderState',
        成型: amountAt('开始加工半成品'),
        装窑: amountAt('开始装窑'),
        烧制: amountAt('开始烧制'),
        入库: amountAt('开始打包入库'),
        发运: 'orderCheckOutAmount',
      }),
    ];
  }),
};
