/*
 * Runs the records of finished bricks coming into store, along with their printed list. Saving
 * checks the entry, settles which type it holds and tests the stock before the row is kept;
 * afterwards the order's stage is brought up to date. Deleting takes the same path, since removing
 * goods in can leave a location short of what has already gone out.
 */
import { contracts, customers } from '../contracts/tables';
import { ensure, ensureFilled, isEmpty, same, type Routes } from '../core/call';
import { ensureCounts, quantityOf } from '../core/numbers';
import { pdf, table } from '../core/pdf';
import { allRows, ownRecord, records } from '../core/records';
import { brickTypes } from '../masterdata/tables';
import { followStage, orderAtWork } from '../orders/stages';
import { orders } from '../orders/tables';
import { hasOption } from '../organisation/facts';
import { ensureStock, goodsOf, namesOf } from './facts';
import { locations, storageIns } from './tables';

const storageInKind = records('/biz/storage/in', storageIns, {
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
  // Names are looked up on reading and not stored; a row without an order has no order, customer
  // or contract name.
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
    // Overwrites whatever the body sent, so the record names the user who saved it last.
    row.operator = call.user.userName;
    const amount = quantityOf(row.inAmount);
    // Needs both the tenant's option and an order; goods without an order must state a package
    // count above 0.
    const isPackageOptional = hasOption(call, 'storageInByContractTenantIdList') && !isEmpty(row.orderId);
    ensure(isPackageOptional || Number(row.packageAmount) > 0, '请输入件数');
    ensureCounts(row, { packageAmount: '件数', actualSingleWeight: '实际单重', actualTotalWeight: '实际总重' });
    ensureFilled(row, { storageInTime: '请选择入库日期' });
    ownRecord(locations, row.locationId, call, '请选择库位');
    // The order decides the type, so a type sent along with a new order is replaced. This runs
    // only when the order changes, so an edit that keeps its order isn't held to orderAtWork
    // again.
    if (!same(row.orderId, replaced?.orderId) && !isEmpty(row.orderId)) {
      row.brickTypeId = orderAtWork(row.orderId, call).brickTypeId;
    } else if (row.brickTypeId !== replaced?.brickTypeId) {
      // The type changed while the order stayed, which is allowed only for a row without one.
      ensure(isEmpty(row.orderId), '不能更改订单的砖型');
      ownRecord(brickTypes, row.brickTypeId, call, '请选择要入库的砖型');
    }
    // The old entry is taken back and the new one added in one test. Cutting 100 to 60 in the same
    // location is a change of -40, refused if only 30 are left; a move to another location tests
    // both places.
    ensureStock(call, [
      { brickTypeId: row.brickTypeId, locationId: row.locationId, amount },
      ...(replaced ? [{ ...replaced, amount: -Number(replaced.inAmount) }] : []),
    ]);
  },
  afterSave: ({ orderId }, { db }) => followStage(db, 'F', orderId ? [orderId] : []),
  // Deleting takes the whole amount out again, so bricks already dispatched block it.
  beforeDelete: (row, call) => ensureStock(call, [{ ...row, amount: -Number(row.inAmount) }]),
  afterDelete: ({ orderId }, { db }) => followStage(db, 'F', orderId ? [orderId] : []),
});

export const storageInRoutes: Routes = {
  ...storageInKind.routes,
  'POST /biz/generate/pdf/storage_in': pdf('入库管理', (call) => [
    table(allRows(storageInKind.list, call), {
      入库日期: 'storageInTime',
      // Goods for an order are listed under its name, others under series and type.
      砖型: (row) => row.orderName ?? goodsOf(row),
      件数: 'packageAmount',
      数量: 'inAmount',
      '总重(吨)': (row) => Number(row.actualTotalWeight) / 1000,
      库区: 'locationAreaName',
      库位: 'locationName',
      备注: 'location',
    }),
  ]),
};
