/*
 * Serves the check-outs of orders to customers, the list of check-ins and the list of consignees.
 * Check-outs have a table of their own, while check-ins are worked out from `storageIns` at each
 * request. On a save, `beforeSave` checks the record and cuts its lines down to order and amount;
 * on reading, `shown` puts the names back.
 */
import type { CheckInRecordDTO, ConsigneeDTO, StorageInDTO } from '../../src/pages/stock/records';
import { customers } from '../contracts/tables';
import { ensure, ensureFilled, type Routes } from '../core/call';
import type { Stored } from '../core/db';
import { countOf } from '../core/numbers';
import { ownRecord, ownRows, page, records } from '../core/records';
import { brickTypes } from '../masterdata/tables';
import { orderAtWork } from '../orders/stages';
import { orders } from '../orders/tables';
import { staff } from '../organisation/tables';
import { namesOf } from './facts';
import { checkOuts, storageIns } from './tables';

const checkOutKind = records('/biz/check/out/record', checkOuts, {
  noun: '出库记录',
  numbers: ['customerId', 'consigneeId'],
  readOnly: ['consigneeName'],
  // The consignee's current name wins, and the stored one stands in once the staff row is gone. A
  // line finds its brick type through its order, and a missing link on the way leaves the name
  // undefined.
  shown: ({ customerId, consigneeId, consigneeName, spCheckOutDetailDTOList }, { db }) => ({
    customerName: db.find(customers, customerId)?.customerName,
    consigneeName: db.find(staff, consigneeId)?.staffName ?? consigneeName,
    spCheckOutDetailDTOList: (spCheckOutDetailDTOList ?? []).map((line) => ({
      ...line,
      brickTypeName: db.find(brickTypes, db.find(orders, line.orderId)?.brickTypeId)?.brickTypeName,
    })),
  }),
  beforeSave: (record, _, call) => {
    ownRecord(customers, record.customerId, call, '请选择客户');
    // Stores a copy of the name from the staff row, which `shown` falls back on.
    record.consigneeName = ownRecord(staff, record.consigneeId, call, '请选择运送人').staffName;
    ensureFilled(record, {
      checkOutTime: '请选择出库时间',
      driverName: '请输入驾驶员',
      driverTel: '请输入联系电话',
      licensePlate: '请输入车牌',
    });
    const lines = record.spCheckOutDetailDTOList;
    ensure(Array.isArray(lines) && lines.length, '出库至少出库一个订单');
    // Builds each line anew from two fields, so names that `shown` added do not get stored when a
    // loaded record is sent back.
    record.spCheckOutDetailDTOList = lines.map(({ orderId, orderCheckOutAmount }) => {
      const order = orderAtWork(orderId, call);
      // One check-out goes to one customer, so a single line with another customer's order refuses
      // the whole save.
      ensure(order.customerId === record.customerId, '该订单不属于所选的客户');
      return { orderId: order.orderId, orderCheckOutAmount: countOf(orderCheckOutAmount, '出库数量') };
    });
  },
});

/**
 * The consignees are the tenant's own staff under other field names, which is why `beforeSave`
 * looks up `consigneeId` in `staff`.
 */
export const checkRoutes: Routes = {
  // What the store took in: no screen enters check-ins of their own.
  'POST /biz/check/in/record/list': (call) =>
    page(ownRows(storageIns, call).reverse(), call.body, (row: Stored<StorageInDTO>): CheckInRecordDTO => {
      const { brickTypeName, locationName } = namesOf(call.db, row);
      // The check-in takes the id of its `storageIns` row, so `checkId` points back to that table.
      const { storageInId: checkId, inAmount, gmtCreated } = row;
      return {
        checkId,
        brickTypeName: brickTypeName!,
        amount: Number(inAmount),
        locationName: locationName!,
        gmtCreated,
      };
    }),
  ...checkOutKind.routes,
  'POST /biz/consignee/list': (call) =>
    page(ownRows(staff, call), call.body, ({ staffId, staffName }): ConsigneeDTO => ({
      consigneeId: staffId,
      consigneeName: staffName,
    })),
};
