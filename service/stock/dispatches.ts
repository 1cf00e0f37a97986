import { carModels, deliveryModes, packageStyles } from '../../src/pages/stock/records';
import { ownSale } from '../contracts/facts';
import { contracts, customers } from '../contracts/tables';
import { ensure, ensureFilled, isEmpty, type Body, type Call, type Route, type Routes } from '../core/call';
import type { Db } from '../core/db';
import { allRows, facts, pdf, table } from '../core/pdf';
import { ownRecord, records } from '../core/records';
import { timeText } from '../core/time';
import { labelOf } from '../core/words';
import { brickTypes } from '../masterdata/tables';
import { followStage } from '../orders/stages';
import { hasOption } from '../organisation/facts';
import { bricksShipped, ensureStock, goodsOf, namesOf, quantityOf, type DispatchLine } from './facts';
import { dispatches, locations } from './tables';

/** The lines of a save, checked against the stock all together. */
function linesIn(call: Call): DispatchLine[] {
  const entered = call.body.spStorageOutDetailDTOList;
  ensure(Array.isArray(entered) && entered.length, '至少出库一个产品');
  const lines = entered.map((line: Body) => {
    const { brickTypeId } = ownRecord(brickTypes, line.brickTypeId, call, '请选择产品');
    const { locationId } = ownRecord(locations, line.locationId, call, '请选择库位');
    const packageStyle = String(line.packageStyle);
    ensure(labelOf(packageStyles, packageStyle), '请选择包装形式');
    return {
      brickTypeId,
      locationId,
      outAmount: quantityOf(line.outAmount),
      packageAmount: quantityOf(line.packageAmount, '件数'),
      outWeight: quantityOf(line.outWeight, '重量'),
      packageStyle,
    };
  });
  ensureStock(
    call,
    lines.map((line) => ({ ...line, amount: -line.outAmount })),
  );
  return lines;
}

/** How many bricks left for each order. */
function shippedByOrder(db: Db) {
  const amounts = new Map<number, number>();
  for (const { orderId, amount } of bricksShipped(db)) amounts.set(orderId, (amounts.get(orderId) ?? 0) + amount);
  return amounts;
}

/** Changes the dispatches; the orders of which it sends more or fewer bricks follow, and no others. */
const followed =
  (change: (call: Call) => unknown): Route =>
  (call) => {
    const before = shippedByOrder(call.db);
    const reply = change(call);
    const after = shippedByOrder(call.db);
    const changed = [...before.keys(), ...after.keys()].filter((id) => before.get(id) !== after.get(id));
    followStage(call.db, 'J', changed);
    return reply;
  };

const dispatchKind = records('/biz/storage/out', dispatches, {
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
    deliveryModeName: labelOf(deliveryModes, dispatch.deliveryMode),
    carModelsName: labelOf(carModels, dispatch.carModels),
    spStorageOutDetailDTOList: (dispatch.spStorageOutDetailDTOList ?? []).map((line, place) => ({
      ...line,
      ...namesOf(db, line),
      detailId: dispatch.storageOutId * 100 + place,
      packageStyleName: labelOf(packageStyles, line.packageStyle),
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
    ensureFilled(dispatch, {
      checkOutTime: '请选择发货日期',
      licensePlate: '请输入运输车号',
      driverTel: '请输入联系电话',
    });
    ensure(labelOf(deliveryModes, dispatch.deliveryMode), '请选择运输方式');
    const needsModel = isEmpty(dispatch.storageOutType) && hasOption(call, 'carModelTenantIdList');
    ensure(!needsModel || labelOf(carModels, dispatch.carModels), '请选择车型');
    dispatch.operator = call.user.userName;
    dispatch.spStorageOutDetailDTOList = linesIn(call);
  },
});

/** Saves a new dispatch; with an id the lines go to that one, whose head stays as it is. */
function dispatch(call: Call): unknown {
  const { db, body } = call;
  if (isEmpty(body.storageOutId)) return (dispatchKind.routes['POST /biz/storage/out/add'] as typeof dispatch)(call);
  const record = ownRecord(dispatches, body.storageOutId, call, '该出库记录不存在');
  const now = { gmtCreated: timeText(), operator: call.user.userName };
  const added = linesIn(call).map((line) => ({ ...line, ...now }));
  const spStorageOutDetailDTOList = [...(record.spStorageOutDetailDTOList ?? []), ...added];
  const pictures = Array.isArray(body.compressFileList) && { compressFileList: body.compressFileList };
  db.change(dispatches, record, { spStorageOutDetailDTOList, ...pictures });
  return record;
}

const lineColumns = {
  产品: goodsOf,
  件数: 'packageAmount',
  数量: 'outAmount',
  '重量(吨)': 'outWeight',
  包装形式: 'packageStyleName',
} as const;

export const dispatchRoutes: Routes = {
  ...dispatchKind.routes,
  'POST /biz/storage/out/add': followed(dispatch),
  'DELETE /biz/storage/out/delete': followed(dispatchKind.remove),
  'POST /biz/generate/pdf/storage_out': pdf('出库管理', (call) => [
    table(allRows(dispatchKind.list, call), {
      发货日期: 'checkOutTime',
      需货单位: 'customerName',
      运输车号: 'licensePlate',
      联系电话: 'driverTel',
      产品: (row) => row.spStorageOutDetailDTOList?.map((line) => `${goodsOf(line)} ${line.outAmount}块`).join('\n'),
    }),
  ]),
  'POST /biz/generate/pdf/storage_out_detail': pdf('出库单', (call) => {
    const record = dispatchKind.get(call);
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
};
