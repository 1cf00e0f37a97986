/*
 * Manages the kiln cars and machines of the workshops. Both are numbered within their workshop and
 * share one check for that. A car also has a state, which a plain save may set only to F or B; R
 * and W are left to the records of loading and firing. The list of cars in the kiln is reordered
 * by what those records tell.
 */
import { ensure, type Call, type Routes } from '../core/call';
import { allRows, page, records, unique } from '../core/records';
import { workshopName } from '../organisation/facts';
import { workshops } from '../organisation/tables';
import { firingFacts, isOut } from '../production/loads';
import { kilnCars, machines } from './tables';

const carStates = { F: '空闲', R: '已装窑', W: '窑内烧制', B: '故障' };

/** A workshop's own machines and cars have a number each. */
function ensureNumber<T extends { productionLineId: number }>(record: T, others: T[], name: keyof T, call: Call) {
  const workshop = call.db.find(workshops, record.productionLineId);
  // An operator may choose a workshop of any tenant, others only their own.
  ensure(workshop && (call.isOperator || workshop.tenantId === call.tenantId), '请选择生产车间');
  // Numbers compete only within one workshop, so a car 101 may exist in two workshops.
  const rivals = others.filter((other) => other.productionLineId === record.productionLineId);
  unique<T>(name, '该车间已有相同的编号')(record, rivals);
}

const kilnCarKind = records('/biz/kiln/car', kilnCars, {
  noun: '窑车',
  numbers: ['productionLineId'],
  filters: ['productionLineId', 'kilnCarState'],
  nullKeeps: true,
  shown: (car, { db }) => ({
    productionLineName: workshopName(db, car.productionLineId),
    kilnCarStateName: carStates[car.kilnCarState],
    ...firingFacts(db, car),
  }),
  beforeSave: (car, others, call, replaced) => {
    car.kilnCarState ??= 'F';
    // Only its own records load a car and bring it into the kiln.
    const isByHand = car.kilnCarState === 'F' || car.kilnCarState === 'B';
    // R and W pass only when the car already had that state, so other fields of a loaded car can
    // still be edited. A new car has no replaced record and is refused with either.
    ensure(isByHand || car.kilnCarState === replaced?.kilnCarState, '窑车状态不正确');
    ensureNumber(car, others, 'kilnCarName', call);
  },
  // A car in state R or W carries bricks; F and B may be deleted.
  beforeDelete: ({ kilnCarState }) => ensure(!'RW'.includes(kilnCarState), '窑车上还有产品，不能删除'),
});

/** Of the cars in the kiln those that have left it come first: they wait to be unloaded. */
function listCars(call: Call) {
  // The other states need no special order and use the plain list.
  if (call.body.kilnCarState !== 'W') return kilnCarKind.list(call);
  const cars = allRows(kilnCarKind.list, call);
  // Splits the full list before paging. Sorting a single page would leave waiting cars hidden on
  // later pages.
  return page([...cars.filter((car) => isOut(call.db, car)), ...cars.filter((car) => !isOut(call.db, car))], call.body);
}

const machineKind = records('/biz/machine', machines, {
  noun: '机台',
  numbers: ['productionLineId'],
  filters: ['productionLineId'],
  nullKeeps: true,
  shown: ({ productionLineId }, { db }) => ({ productionLineName: workshopName(db, productionLineId) }),
  beforeSave: (machine, others, call) => ensureNumber(machine, others, 'machineName', call),
});

export const kilnRoutes: Routes = {
  ...kilnCarKind.routes,
  'POST /biz/kiln/car/list': listCars,
  ...machineKind.routes,
};
