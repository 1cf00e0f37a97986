import { exact } from '../../src/common/numbers';
import type {
  CheckInRecordDTO,
  CheckOutRecordDTO,
  ConsigneeDTO,
  InventoryDetailDTO,
  InventoryDTO,
  LocationAreaDTO,
  StorageInDTO,
  StorageLocationDTO,
  StorageOutDetailDTO,
  StorageOutDTO,
} from '../../src/pages/stock/records';
import { ensure, isEmpty, same, type Body, type Call, type Routes } from '../core/call';
import { contracts, customers, ownSale } from '../contracts/contracts';
import type { Db, Stored, Table } from '../core/db';
import { brickSeries, brickTypes } from '../masterdata/bricks';
import { orders } from '../orders/orders';
import { allRows, facts, pdf, table } from '../core/pdf';
import { asNumber, ownRecord, ownRows, page, records, unique, type RecordKind } from '../core/records';
import { sampleAreas, sampleCheckOuts, sampleLocations, sampleStorageIns, sampleStorageOuts } from './samples';
import { followStage, orderAtWork, type Made } from '../orders/stages';
import { timeText } from '../core/time';

export const areas: RecordKind<LocationAreaDTO> = records('/biz/storage/location/area', {
  id: 'locationAreaId',
  noun: '库区',
  numbers: ['locationAreaSort'],
  sort: 'locationAreaSort',
  beforeSave: unique('locationAreaName', '该库区名称已存在'),
  beforeDelete: ({ locationAreaId }, { db }) =>
    ensure(!db.rows(locations).some((row) => row.locationAreaId === locationAreaId), '该库区下还有库位，不能删除'),
  sample: sampleAreas,
});

export const locations: RecordKind<StorageLocationDTO> = records('/biz/storage/location', {
  id: 'locationId',
  noun: '库位',
  numbers: ['locationSort', 'locationAreaId'],
  filters: ['locationAreaId'],
  sort: 'locationSort',
  byName: ['getLocationByName', 'locationName'],
  beforeSave: (location, others, call) => {
    ownRecord(areas, location.locationAreaId, call, '请选择库区');
    unique<StorageLocationDTO>('locationName', '该库位名称已存在')(location, others);
  },
  beforeDelete: ({ locationId }, { db }) =>
    ensure(!movements(db).some((row) => row.locationId === locationId), '该库位已有出入库记录，不能删除'),
  sample: sampleLocations,
});

/** Bricks that came into a location or, below 0, left it. */
interface Movement {
  tenantId: number;
  brickTypeId: number;
  locationId: number;
  amount: number;
  operator: string;
  customerId?: number;
  gmtCreated: string;
}

/** Every movement of all tenants, the oldest first. */
function movements(db: Db): Movement[] {
  const stored = db.rows(storageIns).map((row) => ({
    ...row,
    amount: Number(row.inAmount),
    customerId: db.find(orders, row.orderId)?.customerId,
  }));
  const sent = dispatchLines(db).map(({ dispatch, ...line }) => ({
    ...line,
    tenantId: dispatch.tenantId,
    amount: -Number(line.outAmount),
    operator: dispatch.operator,
    customerId: dispatch.customerId,
    gmtCreated: line.gmtCreated ?? dispatch.gmtCreated,
  }));
  return [...stored, ...sent].sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated));
}

const sumOf = (rows: Movement[], sign: 1 | -1 = 1) =>
  exact(rows.reduce((sum, { amount }) => sum + Math.max(0, amount * sign), 0));

/** Refuses a change that would leave a location with fewer bricks of a type than none. */
function ensureStock(call: Call, changes: Pick<Movement, 'brickTypeId' | 'locationId' | 'amount'>[]) {
  const all = movements(call.db).filter(({ tenantId }) => tenantId === call.tenantId);
  for (const { brickTypeId, locationId } of changes) {
    const isHere = (row: Pick<Movement, 'brickTypeId' | 'locationId'>) =>
      row.brickTypeId === brickTypeId && row.locationId === locationId;
    const here = all.filter(isHere);
    const before = exact(sumOf(here) - sumOf(here, -1));
    const after = exact(changes.filter(isHere).reduce((sum, { amount }) => sum + amount, before));
    const name = call.db.find(locations, locationId)?.locationName;
    ensure(after >= 0 || after >= before, `出库数量不能大于库位“${name}”的库存数量[${before}]`);
  }
}

/** The names behind the ids of a type and a location; the type can be another tenant's. */
function namesOf(db: Db, { brickTypeId, locationId }: { brickTypeId: number; locationId: number }) {
  const type = db.find(brickTypes, brickTypeId);
  const location = db.find(locations, locationId);
  return {
    seriesId: type?.seriesId,
    seriesName: db.find(brickSeries, type?.seriesId)?.seriesName,
    brickTypeName: type?.brickTypeName,
    standardSize: type?.standardSize ?? null,
    locationName: location?.locationName,
    locationAreaId: location?.locationAreaId,
    locationAreaName: db.find(areas, location?.locationAreaId)?.locationAreaName,
  };
}

function quantityOf(value: unknown) {
  const amount = Number(asNumber(value));
  ensure(amount > 0, '数量应大于 0');
  return amount;
}

export const storageIns: RecordKind<StorageInDTO> = records('/biz/storage/in', {
  id: 'storageInId',
  noun: '入库记录',
  numbers: [
    'brickTypeId',
    'orderId',
    'inAmount',
    'packageAmount',
    'actualSingleWeight',
    'actualTotalWeight',
    'locationId',
  ],
  filters: ['gmtCreated', 'brickTypeId'],
  shown: (row, { db }) => {
    const order = db.find(orders, row.orderId);
    return {
      ...namesOf(db, row),
      orderName: order?.orderName,
      productionLineId: order?.productionLineId,
      customerName: db.find(customers, order?.customerId)?.customerName,
      contractName: db.find(contracts, order?.contractId)?.contractName,
    };
  },
  beforeSave: (row, _, call, replaced) => {
    const amount = quantityOf(row.inAmount);
    ownRecord(locations, row.locationId, call, '请选择库位');
    if (!same(row.orderId, replaced?.orderId) && !isEmpty(row.orderId)) {
      row.brickTypeId = orderAtWork(row.orderId, call).brickTypeId;
    } else if (row.brickTypeId !== replaced?.brickTypeId) {
      ensure(isEmpty(row.orderId), '不能更改订单的砖型');
      ownRecord(brickTypes, row.brickTypeId, call, '请选择要入库的砖型');
    }
    ensureStock(call, [
      { brickTypeId: row.brickTypeId, locationId: row.locationId, amount },
      ...(replaced ? [{ ...replaced, amount: -Number(replaced.inAmount) }] : []),
    ]);
  },
  afterSave: ({ orderId }, { db }) => followStage(db, 'F', orderId ? [orderId] : []),
  beforeDelete: (row, call) => ensureStock(call, [{ ...row, amount: -Number(row.inAmount) }]),
  afterDelete: ({ orderId }, { db }) => followStage(db, 'F', orderId ? [orderId] : []),
  sample: sampleStorageIns,
});

export const stored = (db: Db): Made[] =>
  db
    .rows(storageIns)
    .flatMap(({ orderId, storageInTime, inAmount, gmtCreated }) =>
      orderId ? { orderId, productionTime: storageInTime, amount: Number(inAmount), gmtCreated } : [],
    );

const deliveryModes: Record<string, string> = { T: '来车自提', E: '本厂车送', R: '火车运输' };
const carModels: Record<string, string> = { A: '13米半挂', B: '4.2米' };
const packageStyles: Record<string, string> = { T: '托盘', D: '吨包', N: '无' };

/** A line as it is kept; one that was added to a dispatch later has a time of its own. */
type DispatchLine = StorageOutDetailDTO & { gmtCreated?: string };

const dispatchLines = (db: Db) =>
  db
    .rows(dispatches)
    .flatMap((dispatch) =>
      ((dispatch.spStorageOutDetailDTOList ?? []) as DispatchLine[]).map((line) => ({ ...line, dispatch })),
    );

/** The lines of a save, checked against the stock all together. */
function linesIn(call: Call): DispatchLine[] {
  const entered = call.body.spStorageOutDetailDTOList;
  ensure(Array.isArray(entered) && entered.length, '至少出库一个产品');
  const lines = entered.map((line: Body) => {
    const { brickTypeId } = ownRecord(brickTypes, line.brickTypeId, call, '请选择产品');
    const { locationId } = ownRecord(locations, line.locationId, call, '请选择库位');
    const packageStyle = String(line.packageStyle);
    ensure(packageStyle in packageStyles, '请选择包装形式');
    return {
      brickTypeId,
      locationId,
      outAmount: quantityOf(line.outAmount),
      packageAmount: asNumber(line.packageAmount) ?? '',
      outWeight: asNumber(line.outWeight) ?? '',
      packageStyle,
    };
  });
  ensureStock(
    call,
    lines.map((line) => ({ ...line, amount: -line.outAmount })),
  );
  return lines;
}

const followDispatches = (db: Db) => {
  const begun = db.rows(orders).filter(({ orderState }) => orderState === 'J');
  followStage(
    db,
    'J',
    [...shipped(db), ...begun].map(({ orderId }) => orderId),
  );
};

export const dispatches: RecordKind<StorageOutDTO> = records('/biz/storage/out', {
  id: 'storageOutId',
  noun: '出库记录',
  numbers: ['customerId', 'contractId'],
  filters: ['customerId'],
  // The list of the own stock shows one day; that of the partners' stock begins with it.
  matches: ({ storageOutType, checkOutTime }, { body }) => {
    if ((storageOutType ?? '') !== String(body.storageOutType ?? '')) return false;
    if (isEmpty(body.checkOutTime)) return true;
    return storageOutType === 'B' ? checkOutTime >= String(body.checkOutTime) : checkOutTime === body.checkOutTime;
  },
  shown: (dispatch, { db }) => ({
    customerName: db.find(customers, dispatch.customerId)?.customerName,
    contractName: db.find(contracts, dispatch.contractId)?.contractName ?? null,
    deliveryModeName: deliveryModes[dispatch.deliveryMode],
    carModelsName: carModels[dispatch.carModels ?? ''],
    spStorageOutDetailDTOList: (dispatch.spStorageOutDetailDTOList ?? []).map((line, place) => ({
      ...line,
      ...namesOf(db, line),
      detailId: dispatch.storageOutId * 100 + place,
      packageStyleName: packageStyles[line.packageStyle],
    })),
  }),
  beforeSave: (dispatch, _, call, replaced) => {
    ensure(!replaced, '出库记录不能修改');
    const { customerId } = ownRecord(customers, dispatch.customerId, call, '请选择需货单位');
    if (isEmpty(dispatch.contractId)) dispatch.contractId = null;
    else {
      const contract = ownSale(dispatch.contractId, call, '该合同不存在');
      ensure(contract.partyA === customerId, '该合同不属于所选的需货单位');
    }
    ensure(dispatch.deliveryMode in deliveryModes, '请选择运输方式');
    dispatch.spStorageOutDetailDTOList = linesIn(call);
  },
  afterSave: (_, { db }) => followDispatches(db),
  afterDelete: (_, { db }) => followDispatches(db),
  sample: sampleStorageOuts,
});

/** Saves a new dispatch; with an id the lines go to that one, whose head stays as it is. */
function dispatch(call: Call): unknown {
  const { db, body } = call;
  if (isEmpty(body.storageOutId)) return (dispatches.routes['POST /biz/storage/out/add'] as typeof dispatch)(call);
  const record = ownRecord(dispatches, body.storageOutId, call, '该出库记录不存在');
  const added = linesIn(call).map((line) => ({ ...line, gmtCreated: timeText() }));
  const spStorageOutDetailDTOList = [...(record.spStorageOutDetailDTOList ?? []), ...added];
  const pictures = Array.isArray(body.compressFileList) && { compressFileList: body.compressFileList };
  db.change(dispatches, record, { spStorageOutDetailDTOList, ...pictures });
  followDispatches(db);
  return record;
}

/**
 * What left for each order. A line names none: it counts for the orders of its contract with that type, the oldest
 * first, and a surplus for the last.
 */
export function shipped(db: Db): Made[] {
  const wanted = new Map(db.rows(orders).map((order) => [order.orderId, Number(order.brickAmount ?? 0)]));
  return dispatchLines(db).flatMap(({ dispatch: { contractId, checkOutTime, gmtCreated }, brickTypeId, outAmount }) => {
    const fitting = db
      .rows(orders)
      .filter((order) => same(order.contractId, contractId) && order.brickTypeId === brickTypeId);
    let left = Number(outAmount);
    return fitting.flatMap(({ orderId }, place) => {
      const open = wanted.get(orderId)!;
      const amount = place === fitting.length - 1 ? left : Math.min(left, Math.max(0, open));
      wanted.set(orderId, exact(open - amount));
      left = exact(left - amount);
      return amount ? { orderId, productionTime: checkOutTime, amount, gmtCreated } : [];
    });
  });
}

/** What 库存调整 added to the totals of a type. */
interface Correction {
  brickTypeId: number;
  checkInAmount: number;
  checkOutAmount: number;
}

const corrections: Table<Correction> = { id: 'brickTypeId' };

/** How many bricks of a type came in and went out in all; what a partner makes of it lies in the partner's store. */
export function totalsOf(db: Db, brickTypeId: number) {
  const owner = db.find(brickTypes, brickTypeId)?.tenantId;
  const ofType = movements(db).filter((row) => row.brickTypeId === brickTypeId && row.tenantId === owner);
  const correction = db.find(corrections, brickTypeId);
  return {
    checkInAmount: exact(sumOf(ofType) + (correction?.checkInAmount ?? 0)),
    checkOutAmount: exact(sumOf(ofType, -1) + (correction?.checkOutAmount ?? 0)),
  };
}

/** Keeps by how much typed totals differ from the records. */
export function correctTotals(brickTypeId: number, { db, body, tenantId }: Call) {
  const typed = { checkInAmount: asNumber(body.checkInAmount), checkOutAmount: asNumber(body.checkOutAmount) };
  if (isEmpty(typed.checkInAmount) && isEmpty(typed.checkOutAmount)) return;
  const before = db.find(corrections, brickTypeId);
  const now = totalsOf(db, brickTypeId);
  const corrected = (key: keyof typeof now) =>
    (before?.[key] ?? 0) + (isEmpty(typed[key]) ? 0 : Number(typed[key]) - now[key]);
  if (before) db.remove(corrections, before);
  db.rows(corrections).push({
    brickTypeId,
    tenantId,
    gmtCreated: timeText(),
    checkInAmount: corrected('checkInAmount'),
    checkOutAmount: corrected('checkOutAmount'),
  });
}

export const stockOf = (db: Db, brickTypeId: number) => {
  const { checkInAmount, checkOutAmount } = totalsOf(db, brickTypeId);
  return exact(checkInAmount - checkOutAmount);
};

/** Whether the stock's records name a brick type, customer, contract or order. */
export const isInStock = (
  db: Db,
  named: Partial<Pick<Movement, 'brickTypeId' | 'customerId'> & { contractId: number; orderId: number }>,
) => {
  const handedOver = db.rows(checkOuts).flatMap((record) => [record, ...(record.spCheckOutDetailDTOList ?? [])]);
  return [...movements(db), ...db.rows(dispatches), ...handedOver].some((row) =>
    Object.entries(named).every(([key, id]) => (row as unknown as Body)[key] === id),
  );
};

/** What each location has of each type. */
function inventory(call: Call) {
  const { db, body, tenantId } = call;
  const groups = new Map<string, Movement[]>();
  for (const row of movements(db).filter((one) => one.tenantId === tenantId)) {
    const key = `${row.brickTypeId}/${row.locationId}`;
    groups.set(key, [...(groups.get(key) ?? []), row]);
  }
  const rows = [...groups.values()].map((group, i): InventoryDTO => {
    const { brickTypeId, locationId, gmtCreated } = group[0];
    const { seriesId, ...names } = namesOf(db, group[0]);
    return {
      inventoryId: i + 1,
      brickTypeId,
      locationId,
      ...names,
      standardWeight: Number(db.find(brickTypes, brickTypeId)?.standardWeight) || null,
      storageInAmount: sumOf(group),
      storageOutAmount: sumOf(group, -1),
      gmtCreated,
      gmtModified: group.length > 1 ? group.at(-1)!.gmtCreated : null,
    };
  });
  const asked = (['brickTypeId', 'locationAreaId', 'locationId'] as const).filter((key) => !isEmpty(body[key]));
  const word = String(body.searchKeyWord ?? '');
  const found = rows.filter(
    (row) =>
      asked.every((key) => same(row[key], body[key])) &&
      [row.brickTypeName, row.standardSize].some((text) => (text ?? '').includes(word)),
  );
  return page(found, body);
}

/** The movements of a type with its stock before and after each, the newest first. */
function inventoryDetail({ db, body, tenantId }: Call) {
  let stock = 0;
  const ofType = movements(db).filter((row) => row.tenantId === tenantId && same(row.brickTypeId, body.brickTypeId));
  const rows = ofType.map((row, i): InventoryDetailDTO => {
    const before = stock;
    stock = exact(stock + row.amount);
    const { locationName, locationAreaName } = namesOf(db, row);
    return {
      storageInId: i + 1,
      beforeInventoryAmount: before,
      storageInAmount: row.amount > 0 ? row.amount : null,
      storageOutAmount: row.amount < 0 ? -row.amount : null,
      afterInventoryAmount: stock,
      locationName,
      locationAreaName,
      operatorName: row.operator,
      customerName: db.find(customers, row.customerId)?.customerName ?? null,
      gmtCreated: row.gmtCreated,
    };
  });
  return page(rows.reverse(), body);
}

/** No screen keeps them: every plant has these. */
const consignees: ConsigneeDTO[] = ['贾师傅', '段师傅', '武师傅'].map((consigneeName, i) => ({
  consigneeId: i + 1,
  consigneeName,
}));

const checkOuts: RecordKind<CheckOutRecordDTO> = records('/biz/check/out/record', {
  id: 'checkOutId',
  noun: '出库记录',
  numbers: ['customerId', 'consigneeId'],
  shown: ({ customerId, consigneeId, spCheckOutDetailDTOList }, { db }) => ({
    customerName: db.find(customers, customerId)?.customerName,
    consigneeName: consignees.find((one) => one.consigneeId === consigneeId)?.consigneeName,
    spCheckOutDetailDTOList: (spCheckOutDetailDTOList ?? []).map((line) => ({
      ...line,
      brickTypeName: db.find(brickTypes, db.find(orders, line.orderId)?.brickTypeId)?.brickTypeName,
    })),
  }),
  beforeSave: (record, _, call) => {
    ownRecord(customers, record.customerId, call, '请选择客户');
    ensure(
      consignees.some(({ consigneeId }) => consigneeId === record.consigneeId),
      '请选择运送人',
    );
    const lines = record.spCheckOutDetailDTOList;
    ensure(Array.isArray(lines) && lines.length, '出库至少出库一个订单');
    record.spCheckOutDetailDTOList = lines.map(({ orderId, orderCheckOutAmount }) => {
      const order = ownRecord(orders, orderId, call, '请选择订单');
      ensure(order.customerId === record.customerId, '该订单不属于所选的客户');
      return { orderId: order.orderId, orderCheckOutAmount: asNumber(orderCheckOutAmount) ?? 0 };
    });
  },
  sample: sampleCheckOuts,
});

const goodsOf = ({ seriesName, brickTypeName }: { seriesName?: string; brickTypeName?: string }) =>
  [seriesName, brickTypeName].filter(Boolean).join('-');

const stockColumns = {
  砖型: goodsOf,
  库区: 'locationAreaName',
  库位: 'locationName',
  入库总数: 'storageInAmount',
  出库总数: 'storageOutAmount',
  现有库存: (row: InventoryDTO) => exact(Number(row.storageInAmount) - Number(row.storageOutAmount)),
} as const;

const lineColumns = {
  产品: goodsOf,
  件数: 'packageAmount',
  数量: 'outAmount',
  '重量(吨)': 'outWeight',
  包装形式: 'packageStyleName',
} as const;

export const stockRoutes: Routes = {
  ...areas.routes,
  ...locations.routes,
  ...storageIns.routes,
  'POST /biz/generate/pdf/storage_in': pdf('入库管理', (call) => [
    table(allRows(storageIns.list, call), {
      入库日期: 'storageInTime',
      砖型: (row) => row.orderName ?? goodsOf(row),
      件数: 'packageAmount',
      数量: 'inAmount',
      '总重(吨)': (row) => Number(row.actualTotalWeight) / 1000,
      库区: 'locationAreaName',
      库位: 'locationName',
      备注: 'location',
    }),
  ]),
  ...dispatches.routes,
  'POST /biz/storage/out/add': dispatch,
  'POST /biz/generate/pdf/storage_out': pdf('出库管理', (call) => [
    table(allRows(dispatches.list, call), {
      发货日期: 'checkOutTime',
      需货单位: 'customerName',
      运输车号: 'licensePlate',
      联系电话: 'driverTel',
      产品: (row) => row.spStorageOutDetailDTOList?.map((line) => `${goodsOf(line)} ${line.outAmount}块`).join('\n'),
    }),
  ]),
  'POST /biz/generate/pdf/storage_out_detail': pdf('出库单', (call) => {
    const record = dispatches.get(call);
    const about = facts({
      发货日期: record.checkOutTime,
      需货单位: record.customerName,
      客户合同: record.contractName,
      运输方式: record.deliveryModeName,
      运输车号: record.licensePlate,
      承运人: record.driverName,
      联系电话: record.driverTel,
      收货人: record.consignee,
      备注: record.remark,
    });
    return [about, table(record.spStorageOutDetailDTOList, lineColumns)];
  }),
  'POST /biz/inventory/list': inventory,
  'POST /biz/inventory/detail': inventoryDetail,
  'POST /biz/generate/pdf/inventory_brick_type': pdf('库存清单', (call) => [
    table(allRows(inventory, call), stockColumns),
  ]),
  'POST /biz/generate/pdf/inventory_location': pdf('清点库存', (call) => [
    table(allRows(inventory, call), stockColumns),
  ]),
  'POST /biz/generate/pdf/inventory_query': pdf('库存查询', (call) => [
    table(allRows(brickTypes.list, call), {
      砖型: goodsOf,
      入库总数: 'checkInAmount',
      出库总数: 'checkOutAmount',
      现有库存: (type) => exact(Number(type.checkInAmount) - Number(type.checkOutAmount)),
    }),
  ]),
  // What the store took in: no screen enters check-ins of their own.
  'POST /biz/check/in/record/list': (call) =>
    page(ownRows(storageIns, call).reverse(), call.body, (row: Stored<StorageInDTO>): CheckInRecordDTO => {
      const { brickTypeName, locationName } = namesOf(call.db, row);
      const { storageInId: checkId, inAmount, gmtCreated } = row;
      return {
        checkId,
        brickTypeName: brickTypeName!,
        amount: Number(inAmount),
        locationName: locationName!,
        gmtCreated,
      };
    }),
  ...checkOuts.routes,
  'POST /biz/consignee/list': ({ body }) => page(consignees, body),
};
