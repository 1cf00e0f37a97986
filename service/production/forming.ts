/*
 * Keeps the records of formed bricks and prints them as a PDF. Before a save, the order, machine,
 * shift and staff are looked up and their names copied onto the record, then the amount is checked
 * against what was already loaded. After a save or delete, stage C of the order is brought up to
 * date. On an edit the hooks also get the record being replaced, which supplies what the new one
 * may keep.
 */
import type { SemiFinishedCheckDTO } from '../../src/pages/production/records';
import { ensure, ensureFilled, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Db } from '../core/db';
import { countOf, ensureCounts } from '../core/numbers';
import { pdf, table } from '../core/pdf';
import { allRows, ownRecord, records } from '../core/records';
import { machines } from '../masterdata/tables';
import { followStage, orderAtWork } from '../orders/stages';
import { orders } from '../orders/tables';
import { hasOption } from '../organisation/facts';
import { shifts, staff } from '../organisation/tables';
import { ensureEnough } from './enough';
import { totalUpTo } from './facts';
import { checks } from './tables';

/** The names of a shift's people; who was deleted since keeps the name on the record. */
function namesOf(staffIds: unknown, before: SemiFinishedCheckDTO | undefined, call: Call) {
  if (isEmpty(staffIds)) return null;
  // Ids and names match by place. With ids "4,7" and names A and B before, a new "7,9" takes B for
  // 7, while 9 isn't found, gets no name at -1, and is looked up among the staff.
  const known = before?.staffIds?.split(',') ?? [];
  return String(staffIds)
    .split(',')
    .map((id) => before?.staffNameList?.[known.indexOf(id)] ?? ownRecord(staff, id, call, '请选择员工').staffName);
}

const nameOf = (db: Db, orderId: number) => db.find(orders, orderId)?.orderName;

const checkKind = records('/biz/semi/finished/check', checks, {
  noun: '点验',
  numbers: ['orderId', 'brickTypeId', 'machineId', 'brickAmount', 'unitWeight'],
  filters: ['checkState', 'productionTime'],
  readOnly: ['checkState', 'machineName', 'shiftName', 'staffNameList', 'productionLineId'],
  shown: (check, { db }) => {
    const rows = db.rows(checks).filter(({ orderId }) => orderId === check.orderId);
    const completeBrickAmount = totalUpTo(
      rows,
      check,
      (row) => row.productionTime,
      (row) => Number(row.brickAmount),
    );
    return { orderName: nameOf(db, check.orderId), completeBrickAmount };
  },
  beforeSave: (check, _, call, replaced) => {
    const { db } = call;
    // An edit stays with the order of the earlier record, whatever order the request names. Only a
    // new record has to pass the test for an order at work.
    const order = replaced ? db.find(orders, replaced.orderId)! : orderAtWork(check.orderId, call);
    Object.assign(check, {
      orderId: order.orderId,
      brickTypeId: order.brickTypeId,
      checkState: '0AA',
      inspector: call.user.userName,
    });
    // The unit weight is demanded only where the option is on; spreading false adds no field.
    ensureFilled(check, {
      brickAmount: '请输入数量',
      productionTime: '请选择生产时间',
      ...(hasOption(call, 'requireUnitWeight') && { unitWeight: '请输入单重' }),
    });
    ensureCounts(check, { unitWeight: '单重', wasteNumber: '废品数' });
    // Only the difference is checked, because the stored total still holds the earlier amount: 500
    // edited to 450 counts as -50, a new record of 500 as 500.
    const added = countOf(check.brickAmount, '数量') - Number(replaced?.brickAmount ?? 0);
    // What was deleted since keeps its name on the record.
    if (!same(check.machineId, replaced?.machineId)) {
      const { machineName, productionLineId } = ownRecord(machines, check.machineId, call, '请选择机台');
      Object.assign(check, { machineName, productionLineId });
    }
    if (isEmpty(check.shiftId)) check.shiftName = null;
    else if (!same(check.shiftId, replaced?.shiftId)) {
      // Must follow the machine's step, which sets the production line that the shift is compared
      // with when the machine changes.
      const { shiftName, productionLineId } = ownRecord(shifts, check.shiftId, call, '请选择班次');
      ensure(productionLineId === check.productionLineId, '该班次不属于所选的车间');
      check.shiftName = shiftName;
    }
    check.staffNameList = namesOf(check.staffIds, replaced, call);
    ensureEnough(call, order.orderId, { formed: added });
  },
  afterSave: ({ orderId }, { db }) => followStage(db, 'C', [orderId]),
  // Tried as a negative change, so a record can't go while the bricks already loaded need it.
  beforeDelete: ({ orderId, brickAmount }, call) => ensureEnough(call, orderId, { formed: -Number(brickAmount) }),
  afterDelete: ({ orderId }, { db }) => followStage(db, 'C', [orderId]),
});

export const formingRoutes: Routes = {
  ...checkKind.routes,
  'POST /biz/generate/pdf/semi_finished_check': pdf('半成品点验', (call) => [
    table(allRows(checkKind.list, call), {
      生产时间: 'productionTime',
      机台: 'machineName',
      砖型: 'orderName',
      '数量(块)': 'brickAmount',
      '单重(Kg)': 'unitWeight',
      班次: 'shiftName',
      累计块数: 'completeBrickAmount',
    }),
  ]),
};
