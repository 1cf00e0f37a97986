/*
 * Records the natural gas that is bought and the meter readings of each shift, both in one table
 * told apart by flowType. Nothing stores how much gas is left: it is worked out on each request
 * from the purchases up to some point and the readings up to the end of a day. Both are first put
 * in order by day and id. A changed or deleted row therefore alters the figures of later days as
 * well.
 */
import { exact } from '../../src/common/numbers';
import type { NaturalGasFlowDTO } from '../../src/pages/materials/records';
import { ensure, ensureFilled, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Stored } from '../core/db';
import { ensureCounts, sum } from '../core/numbers';
import { pdf, table } from '../core/pdf';
import { allRows, ownRecord, ownRows, records } from '../core/records';
import { isSince } from '../core/time';
import { shifts, staff, workshops } from '../organisation/tables';
import { gasUsed, isPurchase } from './facts';
import { gasFlows } from './tables';

type Flow = Stored<NaturalGasFlowDTO>;

/** The tenant's readings or purchases by their day, then by their creation. */
const inOrder = (call: Call, purchases: boolean) =>
  ownRows(gasFlows, call)
    .filter((flow) => isPurchase(flow) === purchases)
    .sort((a, b) => a.addTime.localeCompare(b.addTime) || a.flowId - b.flowId);

/**
 * Adds up the shifts of one day: readings of 1200 and 1350 count as 150.
 */
const usedOn = (call: Call, day: string) =>
  sum(
    inOrder(call, false)
      .filter(({ addTime }) => addTime === day)
      .map(gasUsed),
  );

/** All gas bought by then less all used up to the end of the day. */
function leftAfter(call: Call, bought: Flow[], day: string) {
  // Days are compared as text, so addTime has to be in a form that sorts by date. The caller
  // chooses the purchases; only the readings are limited here. With 1000 and 500 bought and 300
  // used, 1200 is left.
  const used = inOrder(call, false).filter(({ addTime }) => addTime <= day);
  return exact(sum(bought.map(({ flowValue }) => Number(flowValue))) - sum(used.map(gasUsed)));
}

function volumesOf(purchase: Flow, call: Call) {
  const all = inOrder(call, true);
  // Counts purchases up to and including this one. indexOf compares by identity, so the purchase
  // must be the very row that inOrder returns; a copy would give -1 and an empty list.
  const bought = all.slice(0, all.indexOf(purchase) + 1);
  return {
    leftValue: leftAfter(call, bought, purchase.addTime),
    consumeValue: usedOn(call, purchase.addTime),
  };
}

const gasFlowKind = records('/biz/natural/gas/flow', gasFlows, {
  noun: '流量',
  numbers: ['productionLineId', 'flowStartValue', 'flowEndValue', 'flowValue', 'shiftId', 'staffId'],
  readOnly: ['shiftName', 'staffName', 'operator'],
  // Without a type the list holds readings; a day is the first that it shows.
  matches: (flow, { body }) => isPurchase(flow) === (body.flowType === 'I') && isSince(flow.addTime, body.addTime),
  // A purchase is worked out with the tenant it belongs to, which need not be the caller's. A
  // reading only gets the name of its kiln road.
  shown: (flow, call) =>
    isPurchase(flow)
      ? volumesOf(flow, { ...call, tenantId: flow.tenantId })
      : { kilnRoadName: call.db.find(workshops, flow.productionLineId)?.kilnRoadName },
  beforeSave: (flow, _, call, replaced) => {
    // The first save decides whether a record is a purchase or a reading; later requests cannot
    // change it.
    if (replaced) flow.flowType = replaced.flowType;
    ensureFilled(flow, { addTime: '请选择日期' });
    if (isPurchase(flow)) {
      ensureFilled(flow, { flowValue: '请输入购进量', supplier: '请输入供应商' });
      ensureCounts(flow, { flowValue: '购进量' });
      // The operator is readOnly for requests and becomes the user who saved the purchase last.
      // The return skips the checks on workshop, shift and staff, which concern readings only.
      flow.operator = call.user.userName;
      return;
    }
    flow.flowType = null;
    ownRecord(workshops, flow.productionLineId, call, '请选择窑道');
    ensureFilled(flow, { flowStartValue: '请填写接班数字', flowEndValue: '请填写交班数字' });
    ensureCounts(flow, { flowStartValue: '接班数字', flowEndValue: '交班数字' });
    // What was deleted since keeps its name on the reading.
    if (!same(flow.shiftId, replaced?.shiftId)) {
      const shift = isEmpty(flow.shiftId) ? undefined : ownRecord(shifts, flow.shiftId, call, '该班次不存在');
      // A shift belongs to one workshop, and the reading must be for the same one. Without a shift
      // the check passes and the name is cleared.
      ensure(!shift || same(shift.productionLineId, flow.productionLineId), '该班次不属于所选的窑道');
      flow.shiftName = shift?.shiftName ?? null;
    }
    // The name is copied only when the member changes, so an old reading can still be edited after
    // that member was deleted.
    if (!same(flow.staffId, replaced?.staffId)) {
      const member = isEmpty(flow.staffId) ? undefined : ownRecord(staff, flow.staffId, call, '该员工不存在');
      flow.staffName = member?.staffName ?? null;
    }
  },
});

/** What was left before a purchase, which its creation time names, or at the end of a day. */
function leftValue(call: Call) {
  const { qryCreatedTime, qryConsumeTime } = call.body;
  const all = inOrder(call, true);
  // Without a creation time the question is about a day: purchases and readings up to and
  // including it count.
  if (isEmpty(qryCreatedTime)) {
    const day = String(qryConsumeTime ?? '');
    return leftAfter(
      call,
      all.filter(({ addTime }) => addTime <= day),
      day,
    );
  }
  const place = all.findIndex(({ gmtCreated }) => gmtCreated === qryCreatedTime);
  ensure(place >= 0, '该购进记录不存在');
  // Leaves out the purchase itself but counts the gas used up to the end of its day. With 1000
  // bought earlier, 500 now and 300 used, this gives 700, while the list shows 1200 for the same
  // purchase.
  return leftAfter(call, all.slice(0, place), all[place].addTime);
}

/**
 * Two paths lead to the same list. The last end value is taken from the latest reading of the
 * workshop by day, and is undefined when there is none.
 */
export const gasRoutes: Routes = {
  ...gasFlowKind.routes,
  'POST /biz/natural/gas/flow/page/list': gasFlowKind.list,
  'POST /biz/natural/gas/flow/lastFlowEndValue': (call) =>
    inOrder(call, false).findLast(({ productionLineId }) => same(productionLineId, call.body.productionLineId))
      ?.flowEndValue,
  'POST /biz/natural/gas/flow/leftValue': leftValue,
  'POST /biz/natural/gas/flow/consumeValue': (call) => usedOn(call, String(call.body.qryConsumeTime)),
  'POST /biz/generate/pdf/natural_gas_flow': pdf('天然气流量', (call) => [
    table(allRows(gasFlowKind.list, call), {
      日期: 'addTime',
      // The road's name is added by shown and is not entered with the reading.
      窑道名称: (flow) => (flow as NaturalGasFlowDTO).kilnRoadName,
      班次: 'shiftName',
      员工: 'staffName',
      接班数字: 'flowStartValue',
      交班数字: 'flowEndValue',
      本班用气量: gasUsed,
    }),
  ]),
};
