/*
 * Keeps the equipment of the departments and the inspection records made on it. The state of a
 * piece of equipment is not stored with it but read from its last inspection, so saving an
 * inspection changes what the equipment list shows. Deleting equipment removes its inspections as
 * well.
 */
import { labelOf } from '../../src/common/text';
import { equipmentStates } from '../../src/pages/masterdata/records';
import { ensure, ensureFilled, isEmpty, same } from '../core/call';
import { ownRecord, records } from '../core/records';
import { departments } from '../organisation/tables';
import { equipment, inspections } from './tables';

export const equipmentKind = records('/biz/equipment', equipment, {
  noun: '设备',
  numbers: ['departmentId', 'equipmentSort'],
  sort: 'equipmentSort',
  nullKeeps: true,
  // The equipment of one department, or of those that the user belongs to: none for a user without any.
  matches: ({ departmentId }, { body }) => {
    // A single departmentId wins over departmentList. The body itself then serves as a list of
    // one, since it has the field that is compared.
    const list = isEmpty(body.departmentId) ? body.departmentList : [body];
    return Array.isArray(list) && list.some((department) => same(department?.departmentId, departmentId));
  },
  shown: ({ equipmentId }, { db }) => {
    // The last row in table order counts as the latest; no dates are compared. Equipment without
    // an inspection is shown with the state 0AA.
    const latest = db.rows(inspections).findLast((record) => record.equipmentId === equipmentId);
    return { equipmentStateName: labelOf(equipmentStates, latest?.equipmentState ?? '0AA') };
  },
  beforeSave: (one, _, call) => {
    ownRecord(departments, one.departmentId, call, '请从部门进入后新增设备');
    ensureFilled(one, { equipmentName: '请输入设备名称' });
  },
  afterDelete: ({ equipmentId }, { db }) => db.removeWhere(inspections, (record) => record.equipmentId === equipmentId),
});

export const inspectionKind = records('/biz/equipment/record', inspections, {
  noun: '巡检记录',
  numbers: ['equipmentId'],
  filters: ['equipmentId', 'equipmentState'],
  nullKeeps: true,
  shown: ({ equipmentState }) => ({ equipmentStateName: labelOf(equipmentStates, equipmentState) }),
  beforeSave: (record, _, call) => {
    ownRecord(equipment, record.equipmentId, call, '该设备不存在');
    // A state without a label in equipmentStates is refused, which also catches a missing one.
    ensure(labelOf(equipmentStates, record.equipmentState), '请勾选设备状态');
  },
});
