/*
 * Saves, lists and prints what leaves the stores. Type 'B' takes bricks a partner made for the
 * tenant's orders; other types take the tenant's own stock. A new dispatch runs from `dispatch`
 * through `dispatchKind.add` to `beforeSave` and `linesIn`, while one with an id goes to `linesIn`
 * directly and only gains lines. Add and delete are wrapped in `followed`, which compares the
 * bricks shipped per order before and after, and updates the orders that changed.
 */
import { labelOf } from '../../src/common/text';
import { packageStyles } from '../../src/pages/stock/records';
import { ensure, ensureFilled, isEmpty, same, type Body, type Call, type Route, type Routes } from '../core/call';
import type { Db } from '../core/db';
import { membersOf } from '../core/links';
import { quantityOf } from '../core/numbers';
import { facts, pdf, table } from '../core/pdf';
import { allRows, ownRecord, records } from '../core/records';
import { isSince, timeText } from '../core/time';
import { brickTypes } from '../masterdata/tables';
import { followStage, isRunning } from '../orders/stages';
import { orders } from '../orders/tables';
import { hasOption } from '../organisation/facts';
import { enterprises, producers, tenants } from '../organisation/tables';
import { deliveryNames, ensureDelivery } from './deliveries';
import { bricksShipped, ensureStock, goodsOf, namesOf, type DispatchLine } from './facts';
import { dispatches, locations } from './tables';

/** The bricks and the place of a line out of the own store. */
const ownGoods = (line: Body, call: Call) => ({
  brickTypeId: ownRecord(brickTypes, line.brickTypeId, call, '请选择产品').brickTypeId,
  locationId: ownRecord(locations, line.locationId, call, '请选择库位').locationId,
});

/** Those of a line out of a partner's store: what the partner made for one of the tenant's orders. */
function partnerGoods(line: Body, call: Call) {
  const { db, tenantId } = call;
  const order = ownRecord(orders, line.orderId, call, '请选择外协订单');
  const { orderId, orderName, brickTypeId, outsourcingTenantId } = order;
  // The order must be outsourced, and to a tenant that is still among this tenant's producers, not
  // just to the one named in the line.
  const isPartner = outsourcingTenantId && membersOf(db, producers, tenantId).includes(outsourcingTenantId);
  ensure(isPartner && same(outsourcingTenantId, line.outsourcingTenantId), '请选择外协仓库');
  const isOffered = order.display === 'Y' && isRunning(order);
  ensure(isOffered, `订单“${orderName}”未排产或已关闭，不能出库`);
  // The place belongs to the partner, so `ownRecord` with this call would not fit; the tenant is
  // compared by hand instead.
  const location = db.find(locations, line.locationId);
  ensure(location?.tenantId === outsourcingTenantId, '请选择库位');
  // The brick type is the order's, whatever the line sent.
  return { brickTypeId, locationId: location.locationId, orderId, outsourcingTenantId };
}

/** The lines of a save, checked against the stock all together. */
function linesIn(call: Call): DispatchLine[] {
  const entered = call.body.spStorageOutDetailDTOList;
  // `every(Boolean)` refuses null entries, which would throw once `map` reads their fields.
  ensure(Array.isArray(entered) && entered.length && entered.every(Boolean), '至少出库一个产品');
  const lines = entered.map((line: Body) => {
    const packageStyle = String(line.packageStyle);
    ensure(labelOf(packageStyles, packageStyle), '请选择包装形式');
    // The type of the whole request picks the check for every line, so one dispatch never mixes
    // own and partner goods. Fields not listed here are dropped.
    return {
      ...(call.body.storageOutType === 'B' ? partnerGoods : ownGoods)(line, call),
      outAmount: quantityOf(line.outAmount),
      packageAmount: quantityOf(line.packageAmount, '件数'),
      outWeight: quantityOf(line.outWeight, '重量'),
      packageStyle,
    };
  });
  // Amounts are negative because they leave the stock. Two lines of 60 from a place holding 100
  // would each fit alone, but not together.
  ensureStock(
    call,
    lines.map((line) => ({ ...line, amount: -line.outAmount })),
  );
  return lines;
}

/** How many bricks left for each order. */
function shippedByOrder(db: Db) {
  const amounts = new Map<number, number>();
  // Two lines of 300 and 200 for one order add up to 500; an order with nothing shipped has no
  // entry.
  for (const { orderId, amount } of bricksShipped(db)) amounts.set(orderId, (amounts.get(orderId) ?? 0) + amount);
  return amounts;
}

/** Wraps a change of what left the store: the orders whose shipped bricks it changes get the state that fits. */
export const followed =
  (change: (call: Call) => unknown): Route =>
  (call) => {
    // Has to be counted before the change runs. If the change throws, no order is touched.
    const before = shippedByOrder(call.db);
    const reply = change(call);
    const after = shippedByOrder(call.db);
    // Both key sets are needed: a first shipment is only in `after`, and an order whose only
    // shipment was deleted is only in `before`. An order going from 500 to 800 is in both and so
    // listed twice.
    const changed = [...before.keys(), ...after.keys()].filter((id) => before.get(id) !== after.get(id));
    followStage(call.db, 'J', changed);
    return reply;
  };

const dispatchKind = records('/biz/storage/out', dispatches, {
  noun: '出库记录',
  numbers: ['customerId', 'contractId', 'enterpriseId'],
  filters: ['customerId'],
  // The list of the own stock shows one day; that of the partners' stock begins with it.
  matches: ({ storageOutType, checkOutTime }, { body }) => {
    // A missing type counts as '' on both sides, so a request without one gets the dispatches
    // stored without one.
    if ((storageOutType ?? '') !== String(body.storageOutType ?? '')) return false;
    if (storageOutType === 'B') return isSince(checkOutTime, body.checkOutTime);
    return isEmpty(body.checkOutTime) || checkOutTime === body.checkOutTime;
  },
  shown: (dispatch, { db }) => {
    const { enterpriseName, enterpriseAbbreviation } = db.find(enterprises, dispatch.enterpriseId) ?? {};
    return {
      ...deliveryNames(dispatch, db),
      enterpriseName,
      enterpriseAbbreviation,
      spStorageOutDetailDTOList: (dispatch.spStorageOutDetailDTOList ?? []).map((line, place) => {
        const partner = db.find(tenants, line.outsourcingTenantId);
        // `detailId` is made from the line's place: the third line of dispatch 7 gets 702. Ids
        // stay distinct for up to 100 lines per dispatch.
        return {
          ...line,
          ...namesOf(db, line),
          detailId: dispatch.storageOutId * 100 + place,
          packageStyleName: labelOf(packageStyles, line.packageStyle),
          outsourcingTenantName: partner?.tenantName,
          outsourcingTenantAbbreviation: partner?.tenantAbbreviation,
          orderName: db.find(orders, line.orderId)?.orderName,
        };
      }),
    };
  },
  beforeSave: (dispatch, _, call, replaced) => {
    // Refuses any modify; more lines come in through `dispatch`, which changes the row without
    // passing here.
    ensure(!replaced, '出库记录不能修改');
    const isPartners = dispatch.storageOutType === 'B';
    if (isPartners) ensureFilled(dispatch, { contractId: '请选择需货合同' });
    ensureDelivery(dispatch, call, hasOption(call, isPartners ? 'customTenantId' : 'carModelTenantIdList'));
    // Only a partner dispatch names an enterprise; for the own stock whatever was sent is cleared.
    if (isPartners) ownRecord(enterprises, dispatch.enterpriseId, call, '请选择所属公司');
    else dispatch.enterpriseId = null;
    // `linesIn` reads the lines from the request body, and its checked result replaces those on
    // the record.
    dispatch.spStorageOutDetailDTOList = linesIn(call);
  },
});

/** Saves a new dispatch; with an id the lines go to that one, whose head stays as it is. */
function dispatch(call: Call) {
  const { db, body } = call;
  if (isEmpty(body.storageOutId)) return dispatchKind.add(call);
  const record = ownRecord(dispatches, body.storageOutId, call, '该出库记录不存在');
  // Both types are tested, since `linesIn` goes by the one in the body: a 'B' there would add
  // partner goods to an own dispatch.
  ensure(record.storageOutType !== 'B' && body.storageOutType !== 'B', '外协出库记录不能修改');
  // One time and one user for all lines added together; the head keeps its own.
  const now = { gmtCreated: timeText(), operator: call.user.userName };
  const added = linesIn(call).map((line) => ({ ...line, ...now }));
  // New lines go last, so the earlier ones keep their place and with it their `detailId`.
  const spStorageOutDetailDTOList = [...(record.spStorageOutDetailDTOList ?? []), ...added];
  // Without an array this is false, which spreads to nothing and leaves the stored pictures. An
  // array replaces them, even an empty one.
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

const listTitle = ({ storageOutType }: Body) => (storageOutType === 'B' ? '外协出库' : '出库管理');

/**
 * Add and delete must stand below the spread: the later key wins, and the plain versions would not
 * update the orders.
 */
export const dispatchRoutes: Routes = {
  ...dispatchKind.routes,
  'POST /biz/storage/out/add': followed(dispatch),
  'DELETE /biz/storage/out/delete': followed(dispatchKind.remove),
  'POST /biz/generate/pdf/storage_out': pdf(listTitle, (call) => [
    table(allRows(dispatchKind.list, call), {
      发货日期: 'checkOutTime',
      需货单位: 'customerName',
      运输车号: 'licensePlate',
      联系电话: 'driverTel',
      // One cell holds all products of a dispatch, one per line of text.
      产品: (row) => row.spStorageOutDetailDTOList?.map((line) => `${goodsOf(line)} ${line.outAmount}块`).join('\n'),
    }),
  ]),
  'POST /biz/generate/pdf/storage_out_detail': pdf('出库单', (call) => {
    const record = dispatchKind.get(call);
    const isPartners = record.storageOutType === 'B';
    const about = facts({
      发货日期: record.checkOutTime,
      需货单位: record.customerName,
      ...(isPartners && { 所属公司: record.enterpriseName }),
      客户合同: record.contractName,
      运输方式: record.deliveryModeName,
      运输车号: record.licensePlate,
      承运人: record.driverName,
      联系电话: record.driverTel,
      收货人: record.consignee,
      备注: record.remark,
    });
    // For the own stock this is false and adds no columns; for partners its two come before the
    // shared ones.
    const sources = isPartners && ({ 外协仓库: 'outsourcingTenantName', 订单名称: 'orderName' } as const);
    return [about, table(record.spStorageOutDetailDTOList, { ...sources, ...lineColumns })];
  }),
};
