/*
 * Answers how many tonnes were produced per contract between two dates, at one stage or at all
 * four. The stages table says where each stage gets its work and which two fields of the answer it
 * fills. The shared code then filters by day, names the contract, groups by that name and totals.
 */
import { changeTwoDecimal } from '../../src/common/numbers';
import type { OutputDTO, OutputRow } from '../../src/pages/inspection/records';
import { contracts } from '../contracts/tables';
import { isEmpty, type Call, type Routes } from '../core/call';
import { orders } from '../orders/tables';
import { byName, formed, loaded, sorted, tonnesOf, type OrderWork } from './work';

interface Stage {
  list: keyof OutputDTO;
  total: keyof OutputDTO;
  workOf: (call: Call) => OrderWork[];
}

/** The stages by the words that ask for one of them. */
const stages: { [category: string]: Stage } = {
  semifinished: { list: 'semiFinishedList', total: 'semiFinishedTotalWeight', workOf: formed },
  encastage: {
    list: 'encastageList',
    total: 'encastageTotalWeight',
    // A load can mix orders, so its lines are counted, each of which names one order.
    workOf: (call) => loaded(call).flatMap(({ lines }) => lines),
  },
  goods: { list: 'goodsList', total: 'goodsTotalWeight', workOf: sorted },
  waste: {
    list: 'wasteList',
    total: 'wasteTotalWeight',
    // Waste takes the place of the good tonnes, so the common filter and totals work unchanged.
    workOf: (call) => sorted(call).map((check) => ({ ...check, tonnes: check.wasteTonnes })),
  },
};

const weightOf = (work: OrderWork[]) => Number(changeTwoDecimal(tonnesOf(work)));

/** What was made for each contract over some days, at the stage that is asked for or at all. */
function output(call: Call): Partial<OutputDTO> {
  const { db, body } = call;
  // Days are compared as text, both ends included, which follows the calendar only while they are
  // written year first with leading zeros.
  const [start, end] = [String(body.qryStartDate), String(body.qryEndDate)];
  const nameOf = (orderId: number) => db.find(contracts, db.find(orders, orderId)?.contractId)?.contractName;
  const told = Object.entries(stages).map(([category, { list, total, workOf }]) => {
    // An empty category selects every stage; an unknown one matches none, and the answer is an
    // empty object.
    if (!isEmpty(body.category) && body.category !== category) return {};
    const found = workOf(call)
      .filter(({ day, tonnes }) => tonnes > 0 && day >= start && day <= end)
      .map((work) => ({ ...work, name: nameOf(work.orderId) }));
    const rows = byName(found, (contractName, work): OutputRow => ({ contractName, produceWeight: weightOf(work) }));
    // The total comes from the underlying work and not from the row figures, so the two may differ
    // slightly.
    return { [list]: rows, [total]: weightOf(found) };
  });
  // Stages fill different fields, so merging them overwrites nothing.
  return Object.assign({}, ...told);
}

export const outputRoutes: Routes = { 'POST /biz/output/get': output };
