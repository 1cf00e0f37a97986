/*
 * Serves workshops, their working shifts and the staff who make up each shift's crew. Both record
 * kinds hand hooks to the shared records helper, which gives back their routes; the crew routes
 * are written by hand over the crews link table. A shift depends on its workshop, so saving one
 * looks the workshop up first, and a workshop cannot go while anything still names it.
 */
import type { ProductionLineDTO, WorkingShiftDTO, WorkingShiftTypeDTO } from '../../src/pages/organisation/records';
import { ensure, type Call, type Routes } from '../core/call';
import { membersOf, saveSelection, unlink } from '../core/links';
import { isOwnIn, ownRecord, ownRows, page, records, unique } from '../core/records';
import { carsOf, machinesOf } from '../masterdata/facts';
import { kilnCars, machines } from '../masterdata/tables';
import { gasFlows } from '../materials/tables';
import { orders } from '../orders/tables';
import { isOut } from '../production/loads';
import { checks } from '../production/tables';
import { workshopName } from './facts';
import { crews, shifts, staff, workshops } from './tables';

/** What a workshop's row carries for the forms that ask for its machines or kiln cars. */
function contentOf({ productionLineId }: ProductionLineDTO, { db, body }: Call) {
  // A list that was not asked for stays null, which differs from an empty list. 'sintering' fills
  // both state lists at once, and its W list leaves out cars for which isOut holds.
  const asked = body.qryIncludeContent;
  const cars = (state: string) => carsOf(db, productionLineId, state);
  return {
    machineDTOList: asked === 'machine' ? machinesOf(db, productionLineId) : null,
    kilnCarDTOList: asked === 'kilnCar' ? cars(String(body.kilnCarState ?? '')) : null,
    stateRKilnCarDTOList: asked === 'sintering' ? cars('R') : null,
    stateWKilnCarDTOList: asked === 'sintering' ? cars('W').filter((car) => !isOut(db, car)) : null,
  };
}

const workshopKind = records('/biz/production/line', workshops, {
  noun: '车间',
  // The oldest first: forms begin with the first, and a new one has no machines yet.
  sort: 'productionLineId',
  shown: contentOf,
  beforeSave: unique('productionLineName', '该车间名称已存在'),
  // Six tables hold a productionLineId, and one row in one of them is enough to refuse the
  // deletion.
  beforeDelete: ({ productionLineId }, { db }) => {
    const isUsed = db.isNamed(
      [machines, kilnCars, shifts, orders, checks, gasFlows],
      'productionLineId',
      productionLineId,
    );
    ensure(!isUsed, '该车间还有机台、窑车、班次、订单、点验或天然气记录，不能删除');
  },
});

/**
 * The type route, the name shown on a shift and the check on saving all read this list, so a code
 * added here is offered and accepted at once.
 */
const shiftTypes: WorkingShiftTypeDTO[] = [
  { shiftType: 'A', shiftTypeName: '成型部' },
  { shiftType: 'B', shiftTypeName: '装窑部' },
  { shiftType: 'C', shiftTypeName: '烧成部' },
];

const shiftKind = records('/biz/working/shift', shifts, {
  noun: '班次',
  numbers: ['productionLineId', 'shiftSort'],
  filters: ['productionLineId', 'shiftType'],
  sort: 'shiftSort',
  byName: ['getWorkingShiftByName', 'shiftName'],
  shown: ({ productionLineId, shiftType }, { db }) => ({
    productionLineName: workshopName(db, productionLineId),
    shiftTypeName: shiftTypes.find((type) => type.shiftType === shiftType)?.shiftTypeName,
  }),
  // The workshop and the department are checked before the name, as the name is compared only
  // within that pair.
  beforeSave: (shift, others, call) => {
    ownRecord(workshops, shift.productionLineId, call, '请选择生产车间');
    ensure(
      shiftTypes.some(({ shiftType }) => shiftType === shift.shiftType),
      '请填写所属部门',
    );
    // The same shift name may occur under types A and B of one workshop, but not twice under A.
    const rivals = others.filter(
      ({ productionLineId, shiftType }) => productionLineId === shift.productionLineId && shiftType === shift.shiftType,
    );
    unique<WorkingShiftDTO>('shiftName', '该班次名称已存在')(shift, rivals);
  },
  // The crew links go with the shift, so none stays behind under its id.
  beforeDelete: ({ shiftId }, { db }) => unlink(db, crews, 'ownerId', shiftId),
});

/**
 * Starts from the caller's own staff and keeps those whose ids are linked, so a link alone brings
 * nobody into the list.
 */
function listCrew(call: Call) {
  const ids = membersOf(call.db, crews, Number(call.body.shiftId));
  const crew = ownRows(staff, call).filter(({ staffId }) => ids.includes(staffId));
  return page(crew, call.body);
}

function saveCrew(call: Call) {
  const shift = ownRecord(shifts, call.body.shiftId, call, '该班次不存在');
  return saveSelection(call, crews, shift.shiftId, ['staffIdList', 'oldStaffIdList'], isOwnIn(staff, call));
}

export const workshopRoutes: Routes = {
  ...workshopKind.routes,
  ...shiftKind.routes,
  'POST /biz/working/shift/type/list': () => shiftTypes,
  'POST /biz/working/shift/staff/list': listCrew,
  'POST /biz/working/shift/staff/add': saveCrew,
};
