import type { BrickTypeDTO } from '../../src/common/records';
import type {
  BrickClassDTO,
  BrickSeriesDTO,
  EquipmentDTO,
  EquipmentRecordDTO,
  KilnCarDTO,
  MachineDTO,
  OrderPositionDTO,
  UngradedCauseDTO,
} from '../../src/pages/masterdata/records';
import { ensure, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Db } from '../core/db';
import { orders } from '../orders/orders';
import { departments, workshopName, workshops } from '../organisation/departments';
import { allRows } from '../core/pdf';
import { firingFacts, isOut } from '../production/kilns';
import { ownRecord, ownRows, page, records, unique, type RecordKind } from '../core/records';
import { sampleBrickTypes, sampleClasses, sampleSeries } from './samples/bricks';
import { sampleCauses, sampleEquipment, sampleInspections, samplePositions } from './samples/equipment';
import { sampleKilnCars, sampleMachines } from '../organisation/samples/workshops';
import { correctTotals, isInStock, totalsOf } from '../stock/dispatches';

const carStates = { F: '空闲', R: '已装窑', W: '窑内烧制', B: '故障' };

/** A workshop's own machines and cars have a number each. */
function ensureNumber<T extends { productionLineId: number }>(record: T, others: T[], name: keyof T, call: Call) {
  const workshop = call.db.find(workshops, record.productionLineId);
  ensure(workshop && (call.isOperator || workshop.tenantId === call.tenantId), '请选择生产车间');
  const rivals = others.filter((other) => other.productionLineId === record.productionLineId);
  unique<T>(name, '该车间已有相同的编号')(record, rivals);
}

export const kilnCars: RecordKind<KilnCarDTO> = records('/biz/kiln/car', {
  id: 'kilnCarId',
  noun: '窑车',
  numbers: ['productionLineId'],
  filters: ['productionLineId', 'kilnCarState'],
  nullKeeps: true,
  shown: (car, { db }) => ({
    productionLineName: workshopName(db, car.productionLineId),
    kilnCarStateName: carStates[car.kilnCarState],
    ...firingFacts(db, car),
  }),
  beforeSave: (car, others, call) => {
    car.kilnCarState ??= 'F';
    ensure(car.kilnCarState in carStates, '窑车状态不正确');
    ensureNumber(car, others, 'kilnCarName', call);
  },
  beforeDelete: ({ kilnCarState }) => ensure(!'RW'.includes(kilnCarState), '窑车上还有产品，不能删除'),
  sample: sampleKilnCars,
});

export const carsOf = (db: Db, productionLineId: number, state: string) =>
  db
    .rows(kilnCars)
    .filter((car) => car.productionLineId === productionLineId && (!state || car.kilnCarState === state));

/** Of the cars in the kiln those that have left it come first: they wait to be unloaded. */
function listCars(call: Call) {
  if (call.body.kilnCarState !== 'W') return kilnCars.list(call);
  const cars = allRows(kilnCars.list, call);
  return page([...cars.filter((car) => isOut(call.db, car)), ...cars.filter((car) => !isOut(call.db, car))], call.body);
}

export const machines: RecordKind<MachineDTO> = records('/biz/machine', {
  id: 'machineId',
  noun: '机台',
  numbers: ['productionLineId'],
  filters: ['productionLineId'],
  nullKeeps: true,
  shown: ({ productionLineId }, { db }) => ({ productionLineName: workshopName(db, productionLineId) }),
  beforeSave: (machine, others, call) => ensureNumber(machine, others, 'machineName', call),
  sample: sampleMachines,
});

export const machinesOf = (db: Db, productionLineId: number) =>
  db.rows(machines).filter((machine) => machine.productionLineId === productionLineId);

export const brickClasses: RecordKind<BrickClassDTO> = records('/biz/brick/class', {
  id: 'brickClassId',
  noun: '产品分类',
  numbers: ['brickClassSort'],
  sort: 'brickClassSort',
  nullKeeps: true,
  beforeSave: unique('brickClassName', '该产品分类已存在'),
  beforeDelete: ({ brickClassId }, { db }) =>
    ensure(!db.rows(brickSeries).some((row) => row.brickClassId === brickClassId), '该分类下还有产品，不能删除'),
  sample: sampleClasses,
});

export const brickSeries: RecordKind<BrickSeriesDTO> = records('/biz/brick/class/series', {
  id: 'seriesId',
  noun: '产品',
  numbers: ['brickClassId', 'seriesSort'],
  filters: ['brickClassId'],
  sort: 'seriesSort',
  nullKeeps: true,
  beforeSave: (series, others, call) => {
    ownRecord(brickClasses, series.brickClassId, call, '请从产品分类进入后新增产品');
    unique<BrickSeriesDTO>('seriesName', '该产品名称已存在')(series, others);
  },
  beforeDelete: ({ seriesId }, { db }) =>
    ensure(!db.rows(brickTypes).some((row) => row.seriesId === seriesId), '该产品下还有型号，不能删除'),
  sample: sampleSeries,
});

export const brickTypes: RecordKind<BrickTypeDTO> = records('/biz/brick/series/type', {
  id: 'brickTypeId',
  noun: '砖型',
  numbers: ['seriesId', 'standardWeight', 'brickTypeSort'],
  filters: ['seriesId', 'brickTypeId'],
  sort: 'brickTypeSort',
  nullKeeps: true,
  readOnly: ['checkInAmount', 'checkOutAmount'],
  shown: ({ brickTypeId, seriesId }, { db }) => ({
    seriesName: db.find(brickSeries, seriesId)?.seriesName,
    ...totalsOf(db, brickTypeId),
  }),
  beforeSave: (type, others, call) => {
    ownRecord(brickSeries, type.seriesId, call, '请从产品进入后新增型号');
    const rivals = others.filter(({ seriesId }) => seriesId === type.seriesId);
    unique<BrickTypeDTO>('brickTypeName', '该产品已有相同的型号')(type, rivals);
  },
  afterSave: ({ brickTypeId }, call) => correctTotals(brickTypeId, call),
  beforeDelete: ({ brickTypeId }, { db }) => {
    ensure(!db.rows(orders).some((order) => order.brickTypeId === brickTypeId), '已有订单使用该砖型，不能删除');
    ensure(!isInStock(db, { brickTypeId }), '该砖型已有出入库记录，不能删除');
  },
  sample: sampleBrickTypes,
});

/** Each series that has types, with their names. */
function brickTree(call: Call) {
  const types = ownRows(brickTypes, call).sort((a, b) => Number(a.brickTypeSort) - Number(b.brickTypeSort));
  return ownRows(brickSeries, call)
    .sort((a, b) => a.seriesSort - b.seriesSort)
    .map(({ seriesId, seriesName }) => ({
      [seriesName]: types.filter((type) => type.seriesId === seriesId).map(({ brickTypeName }) => brickTypeName),
    }))
    .filter((series) => Object.values(series)[0].length);
}

function brickByName(call: Call) {
  const { seriesName, brickTypeName } = call.body;
  const series = ownRows(brickSeries, call).find((row) => row.seriesName === seriesName);
  const type = ownRows(brickTypes, call).find(
    (row) => row.seriesId === series?.seriesId && row.brickTypeName === brickTypeName,
  );
  ensure(type, '该砖型不存在');
  return type;
}

export const causes: RecordKind<UngradedCauseDTO> = records('/biz/ungraded/cause', {
  id: 'causeId',
  noun: '废品原因',
  numbers: ['causeSort'],
  filters: ['causeType'],
  sort: 'causeSort',
  nullKeeps: true,
  sample: sampleCauses,
});

export const positions: RecordKind<OrderPositionDTO> = records('/biz/order/position', {
  id: 'positionId',
  noun: '部位',
  numbers: ['positionSort'],
  sort: 'positionSort',
  nullKeeps: true,
  beforeSave: unique('positionName', '该部位名称已存在'),
  beforeDelete: ({ positionId }, { db }) =>
    ensure(!db.rows(orders).some((order) => order.positionId === positionId), '已有订单使用该部位，不能删除'),
  sample: samplePositions,
});

const equipmentStates: Record<string, string> = { '0AA': '正常', '0AB': '维修', '0AC': '保养' };

export const equipment: RecordKind<EquipmentDTO> = records('/biz/equipment', {
  id: 'equipmentId',
  noun: '设备',
  numbers: ['departmentId', 'equipmentSort'],
  sort: 'equipmentSort',
  nullKeeps: true,
  // The equipment of one department, or of those that the user belongs to: none for a user without any.
  matches: ({ departmentId }, { body }) => {
    const list = isEmpty(body.departmentId) ? body.departmentList : [body];
    return Array.isArray(list) && list.some((department) => same(department?.departmentId, departmentId));
  },
  shown: ({ equipmentId }, { db }) => {
    const latest = db.rows(inspections).findLast((record) => record.equipmentId === equipmentId);
    return { equipmentStateName: equipmentStates[latest?.equipmentState ?? '0AA'] };
  },
  beforeSave: (one, _, call) => ownRecord(departments, one.departmentId, call, '请从部门进入后新增设备'),
  beforeDelete: ({ equipmentId }, { db }) => {
    for (const record of db.rows(inspections).filter((row) => row.equipmentId === equipmentId)) {
      db.remove(inspections, record);
    }
  },
  sample: sampleEquipment,
});

export const inspections: RecordKind<EquipmentRecordDTO> = records('/biz/equipment/record', {
  id: 'recordId',
  noun: '巡检记录',
  numbers: ['equipmentId'],
  filters: ['equipmentId', 'equipmentState'],
  nullKeeps: true,
  shown: ({ equipmentState }) => ({ equipmentStateName: equipmentStates[equipmentState] }),
  beforeSave: (record, _, call) => {
    ownRecord(equipment, record.equipmentId, call, '该设备不存在');
    ensure(record.equipmentState in equipmentStates, '请勾选设备状态');
  },
  sample: sampleInspections,
});

export const masterdataRoutes: Routes = {
  ...kilnCars.routes,
  'POST /biz/kiln/car/list': listCars,
  ...machines.routes,
  ...brickClasses.routes,
  ...brickSeries.routes,
  ...brickTypes.routes,
  'POST /biz/brick/series/type/effBrickTreeCatalog': brickTree,
  'POST /biz/brick/series/type/getBrickByName': brickByName,
  ...causes.routes,
  ...positions.routes,
  ...equipment.routes,
  ...inspections.routes,
};
