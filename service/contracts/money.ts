import { exact } from '../../src/common/numbers';
import { labelOf } from '../../src/common/text';
import { invoiceTypes, type CollectMoneyActualDTO, type ContractDTO } from '../../src/pages/contracts/records';
import { amountOf, percentOf } from '../../src/pages/contracts/shares';
import { ensure, ensureFilled, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Db, Table } from '../core/db';
import { ensureCounts, sum } from '../core/numbers';
import { ownRecord, ownRows, records, unique } from '../core/records';
import { hasOption } from '../organisation/facts';
import { isExpense } from './facts';
import { contracts, contractTracks, moneyActuals, moneyPlans, moneyPoints, suppliers } from './tables';

const contractOf = (record: { contractId: number }, call: Call) =>
  ownRecord(contracts, record.contractId, call, '找不到对应的合同，请从合同进入后重试');

const supplierKind = records('/biz/supplier', suppliers, {
  noun: '供应商',
  numbers: ['supplierSort'],
  sort: 'supplierSort',
  byName: ['getSupplierByName', 'supplierName'],
  beforeSave: unique('supplierName', '该供应商名称已存在'),
  beforeDelete: ({ supplierId }, { db }) => {
    const isParty = db.rows(contracts).some((row) => row.contractType === 'E' && row.partyB === supplierId);
    ensure(!isParty, '该供应商已有外协合同，不能删除');
  },
});

const moneyPointKind = records('/biz/contract/collect/money/point', moneyPoints, {
  noun: '节点',
  numbers: ['pointSort'],
  sort: 'pointSort',
  // Without a type the list holds the nodes of sales contracts.
  matches: ({ pointType }, { body }) => (pointType ?? '') === String(body.pointType ?? ''),
  beforeSave: (point) => ensureFilled(point, { pointName: '请填写节点名称' }),
  beforeDelete: ({ pointId }, { db }) => {
    const isUsed = db.isNamed([moneyPlans, moneyActuals], 'pointId', pointId);
    ensure(!isUsed, '该节点已有计划或收付款记录，不能删除');
  },
});

interface Share {
  contractId: number;
  pointId: number;
}

/** Refuses a share at a node of the other side, and one that takes its contract past the whole amount. */
function checkShare<T extends Share>(share: T, others: T[], call: Call, percent: keyof T) {
  const contract = contractOf(share, call);
  const point = ownRecord(moneyPoints, share.pointId, call, '请选择节点');
  ensure((point.pointType ?? '') === (contract.contractType ?? ''), '请选择节点');
  const rivals = others.filter(({ contractId }) => contractId === share.contractId);
  const total = sum([share, ...rivals].map((row) => row[percent]));
  ensure(Number(total.toFixed(6)) <= 100, '比例超过100，请重新输入比例');
  return contract;
}

const pointName = (pointId: number, db: Db) => db.find(moneyPoints, pointId)?.pointName;

export const moneyPlanKind = records('/biz/contract/collect/money/plan', moneyPlans, {
  noun: '计划',
  numbers: ['contractId', 'pointId', 'planProportion', 'planAmount', 'planInvoiceAmount'],
  filters: ['contractId'],
  shown: ({ pointId, invoiceType }, { db }) => ({
    pointName: pointName(pointId, db),
    invoiceTypeName: labelOf(invoiceTypes, invoiceType),
  }),
  beforeSave: (plan, others, call) => {
    checkShare(plan, others, call, 'planProportion');
    ensureFilled(plan, {
      planProportion: '请输入计划比例',
      ...(!hasOption(call, 'customTenantId') && { planDate: '请选择计划日期' }),
    });
    ensureCounts(plan, { planProportion: '计划比例', planAmount: '计划金额', planInvoiceAmount: '计划开票金额' });
  },
});

/** Whether the money of a record has come or gone: a receipt can be entered before that. */
export const hasMoved = ({ receipt }: CollectMoneyActualDTO) => receipt !== 'N';

/** What had moved on a contract up to a record, the earlier entry first on the same day. */
function accumulated({ contractId, actualDate, actualId }: CollectMoneyActualDTO, db: Db) {
  const earlier = db
    .rows(moneyActuals)
    .filter((row) => row.contractId === contractId && hasMoved(row))
    .filter((row) => row.actualDate < actualDate || (row.actualDate === actualDate && row.actualId <= actualId));
  return {
    accumulatedActualProportion: sum(earlier.map((row) => row.actualProportion)),
    accumulatedActualAmount: sum(earlier.map((row) => row.actualAmount)),
  };
}

export const moneyActualKind = records('/biz/contract/collect/money/actual', moneyActuals, {
  noun: '收付款记录',
  numbers: ['contractId', 'pointId', 'actualProportion', 'actualAmount', 'actualInvoiceAmount', 'rate'],
  filters: ['contractId'],
  shown: (actual, { db }) => ({
    pointName: pointName(actual.pointId, db),
    invoiceTypeName: labelOf(invoiceTypes, actual.invoiceType),
    ...accumulated(actual, db),
  }),
  // Money that went back is a share below 0.
  beforeSave: (actual, others, call) => {
    const contract = checkShare(actual, others, call, 'actualProportion');
    ensureFilled(actual, { actualProportion: '请输入实际比例', actualDate: '请选择日期' });
    ensureCounts(actual, { rate: '税率' });
    if (!isExpense(contract)) return;
    ensure(labelOf(invoiceTypes, actual.invoiceType), '请选择发票类型');
    ensureFilled(actual, { invoiceDate: '请选择发票日期', actualAmount: '请输入付款金额' });
  },
});

const contractTrackKind = records('/biz/contract/track', contractTracks, {
  noun: '记录',
  numbers: ['contractId'],
  filters: ['contractId'],
  readOnly: ['operator'],
  beforeSave: (track, _, call) => {
    contractOf(track, call);
    ensureFilled(track, { trackRemark: '请输入进展说明' });
    track.operator ??= call.user.userName;
  },
});

/** What of a contract's amount is invoiced, and what isn't yet; a receipt marked as not invoiced counts nothing. */
export function invoicedOf({ contractId, contractAmount }: Pick<ContractDTO, 'contractId' | 'contractAmount'>, db: Db) {
  const invoiced = sum(
    db
      .rows(moneyActuals)
      .filter((row) => row.contractId === contractId && row.invoice !== 'N')
      .map((row) => row.actualInvoiceAmount),
  );
  const owed = isEmpty(contractAmount) ? null : sum([contractAmount, -invoiced]);
  return { actualInvoiceTotalAmount: invoiced, owedInvoiceTotalAmount: owed };
}

/** Refuses to give up a contract with plans, receipts or payments; its notes go with it. */
export function leaveContract(contractId: number, db: Db) {
  const hasMoney = db.isNamed([moneyPlans, moneyActuals], 'contractId', contractId);
  ensure(!hasMoney, '该合同已有收付款计划或记录，不能删除');
  db.removeWhere(contractTracks, (note) => note.contractId === contractId);
}

const sharesOf = <T extends Share>(db: Db, table: Table<T>, contractId: number) =>
  db.rows(table).filter((row) => row.contractId === contractId);

/** Refuses a contract's amount that is less than the receipts or payments booked on it. */
export function ensureCoversMoney({ contractId, contractAmount }: ContractDTO, db: Db) {
  const total = sum(sharesOf(db, moneyActuals, contractId).map(({ actualAmount }) => actualAmount));
  ensure(Number(contractAmount) >= total, `合同金额不能小于已登记的收付款金额 ${total}`);
}

/** Fits the shares of a contract to its new amount: plans keep their percent, receipts and payments their amount. */
export function followAmount({ contractId, contractAmount }: ContractDTO, db: Db) {
  for (const plan of sharesOf(db, moneyPlans, contractId)) {
    db.change(moneyPlans, plan, { planAmount: amountOf(plan.planProportion, contractAmount) });
  }
  // Rounded percents could pass the whole together: the last takes what is left.
  let left = 100;
  for (const actual of sharesOf(db, moneyActuals, contractId)) {
    const { actualAmount } = actual;
    // What was booked without an amount keeps its percent.
    const percent = Number(actualAmount) ? percentOf(actualAmount, contractAmount) : actual.actualProportion;
    const actualProportion = Math.min(Number(percent), left);
    left = exact(left - actualProportion);
    db.change(moneyActuals, actual, { actualProportion });
  }
}

/** The share of a contract that its records take together; none without records. */
const shareSum =
  <T extends Share>(table: Table<T>, percent: keyof T) =>
  (call: Call) => {
    const shares = ownRows(table, call).filter(({ contractId }) => same(contractId, call.body.contractId));
    return shares.length ? sum(shares.map((row) => row[percent])) : null;
  };

export const moneyRoutes: Routes = {
  ...supplierKind.routes,
  ...moneyPointKind.routes,
  ...moneyPlanKind.routes,
  'POST /biz/contract/collect/money/plan/sum': shareSum(moneyPlans, 'planProportion'),
  ...moneyActualKind.routes,
  'POST /biz/contract/collect/money/actual/sum': shareSum(moneyActuals, 'actualProportion'),
  ...contractTrackKind.routes,
};
