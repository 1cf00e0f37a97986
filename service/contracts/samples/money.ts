/*
 * Makes the sample suppliers, payment nodes, plans, payments and progress notes that belong to the
 * sample contracts. Plans and payments both come from shares(), which spreads each contract's
 * amount over a schedule, so a payment always agrees with its plan. Payments are sorted from
 * oldest to newest before they get their ids, because the accumulated totals use the id to order
 * entries of the same day.
 */
import type {
  CollectMoneyActualDTO,
  CollectMoneyPlanDTO,
  CollectMoneyPointDTO,
  ContractTrackDTO,
  SupplierDTO,
} from '../../../src/pages/contracts/records';
import type { Sample } from '../../core/db';
import { daysAgo, hoursAgo } from '../../core/time';
import { brickPlant } from '../../organisation/samples/tenants';
import { sampleAllContracts } from './contracts';

const own = { tenantId: brickPlant };

const suppliers =
  '鸿运耐材加工厂 顺达物流有限公司 立信筑炉工程队 恒通机械修配厂 瑞丰包装材料厂 开元模具有限公司 平安吊装服务部 ' +
  '宏图砌筑劳务公司 天成保温材料厂 金石矿业有限公司 东风运输车队 新源燃气设备公司 大成钢结构有限公司 德信检测中心 ' +
  '万利五金商行 百川水泥制品厂 华光电气安装公司';

/** One has only the name that the form asks for. */
export const sampleSuppliers = (): Sample<SupplierDTO>[] =>
  suppliers.split(' ').map((supplierName, i) => ({
    ...own,
    supplierId: i + 1,
    supplierName,
    supplierSort: (i + 1) * 10,
    ...(i !== 16 && {
      supplierAbbreviation: i % 4 === 3 ? '' : supplierName.slice(0, 4),
      supplierContact: i % 5 === 4 ? '' : ['郭永强', '杜美玲', '丁海峰'][i % 3],
      supplierTel: i % 5 === 4 ? '' : `1390003${1000 + i * 41}`,
      address: '',
      taxpayerIdNumber: '',
      bankAccountRealName: supplierName,
      openingAccountBank: '',
      bankAccount: '',
    }),
  }));

/**
 * The order counts: samplePoints numbers both lists in one run, so these nodes get 1 to 6 and the
 * expense nodes 7 to 11. The schedules below refer to those ids.
 */
const incomePoints = ['预付款', '备料款', '进度款', '到货款', '验收款', '质保金'];
const expensePoints = ['预付款', '进度款', '完工款', '结算款', '质保金'];

export const samplePoints = (): Sample<CollectMoneyPointDTO>[] =>
  [incomePoints, expensePoints]
    .flatMap((names, side) =>
      names.map((pointName, i) => ({ pointName, pointSort: (i + 1) * 10, pointType: side ? 'E' : null })),
    )
    .map((point, i) => ({ ...own, pointId: i + 1, ...point }));

/** What falls due of a contract: the node, the share in percent and the days after the signing. */
const income = [
  [1, 30, 3],
  [4, 40, 60],
  [5, 20, 100],
  [6, 10, 400],
];
/**
 * Uses nodes 7 to 11 only, as a share must stand at a node of its contract's own side. The
 * percents add up to 100, like those of the income.
 */
const expenses = [
  [7, 30, 5],
  [8, 40, 30],
  [10, 25, 70],
  [11, 5, 400],
];
/**
 * Five parts of 16.67 and one of 16.65 make exactly 100; six of 16.67 would come to 100.02 and
 * break the limit on shares.
 */
const sixths = [1, 2, 3, 4, 5, 6].map((part) => [3, part === 6 ? 16.65 : 16.67, part * 60]);
/** The contract that is paid in six equal parts; the last one is still to come. */
const inSixParts = 4;

/**
 * Whole days since the given day. The day must be set, since a missing one gives NaN.
 */
const daysSince = (day: string | null | undefined) => Math.round((Date.now() - Date.parse(day!)) / 86_400_000);

/**
 * Contracts without an amount, ids 19 and 116, get no shares. A `due` of 0 or more is the number
 * of days since the payment fell due; below 0 it is still ahead. Contract 4 was signed 338 days
 * ago, so its sixth part, due after 360, stands at -22.
 */
const shares = () =>
  sampleAllContracts()
    .filter(({ contractAmount }) => contractAmount)
    .flatMap(({ contractId, contractType, contractAmount, signingTime }) => {
      const isExpense = contractType === 'E';
      const isEqual = contractId === inSixParts;
      const schedule = isEqual ? sixths : isExpense ? expenses : income;
      // The equal parts are reckoned from 100 / 6, not from the rounded percent: 600600 gives
      // 100100 each, where 16.67 percent would give 100120.02. Dividing by 100 after rounding
      // keeps two decimals.
      return schedule.map(([pointId, percent, days]) => ({
        record: { ...own, contractId, pointId, invoiceType: isExpense ? ('V' as const) : null },
        percent,
        amount: Math.round(Number(contractAmount) * (isEqual ? 100 / 6 : percent)) / 100,
        signed: daysSince(signingTime),
        due: daysSince(signingTime) - days,
      }));
    });

export const samplePlans = (): Sample<CollectMoneyPlanDTO>[] =>
  shares().map(({ record, percent, amount, signed, due }, i) => ({
    ...record,
    planId: i + 1,
    planProportion: percent,
    planAmount: amount,
    planInvoiceAmount: record.invoiceType ? '' : amount,
    planDate: daysAgo(due),
    gmtCreated: hoursAgo(signed * 24),
  }));

/** All that is due has moved; the customers' first payments aren't invoiced yet. */
export const sampleActuals = (): Sample<CollectMoneyActualDTO>[] =>
  shares()
    .filter(({ due }) => due >= 0)
    .sort((one, other) => other.due - one.due)
    .map(({ record, percent, amount, due }, i) => ({
      ...record,
      actualId: i + 1,
      actualProportion: percent,
      actualAmount: amount,
      actualInvoiceAmount: record.pointId === 1 ? '' : amount,
      actualDate: daysAgo(due),
      invoiceDate: record.invoiceType && daysAgo(due),
      invoice: '',
      rate: '',
      receipt: '',
      gmtCreated: hoursAgo(due * 24),
    }));

/**
 * Note i is dated 15 * i days after the signing and left out while that day is ahead: contract 18,
 * 44 days old, has three notes, contract 17, at 65 days, all four. Contracts whose id divides by 5
 * get none.
 */
const notes = [
  '客户已确认图纸，等待首批排产',
  '预付款到账，通知车间备料',
  '首批砖已发运，客户反映包装完好',
  '与客户核对剩余数量，计划下月交清',
];

/** The older a contract, the more notes it has; some have none. */
export const sampleTracks = (): Sample<ContractTrackDTO>[] =>
  sampleAllContracts()
    .filter(({ contractType }) => contractType !== 'E')
    .flatMap(({ contractId, signingTime }) =>
      notes
        .map((trackRemark, i) => ({ trackRemark, age: daysSince(signingTime) - i * 15 }))
        .filter(({ age }) => age >= 0 && contractId % 5)
        .map(({ trackRemark, age }, i) => ({
          ...own,
          contractId,
          trackRemark,
          operator: i % 2 ? '周建国' : '钱桂芳',
          gmtCreated: hoursAgo(age * 24),
        })),
    )
    .map((track, i) => ({ trackId: i + 1, ...track }));
