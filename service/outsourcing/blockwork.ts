/*
 * Records pre-laid sets coming into the yard and being dispatched from it, and reports the stock
 * of each place, a contract and position together. No stock figure is stored: both record kinds
 * and both inventory routes rely on setMovements, which derives it from the saved rows. Each
 * change is therefore put to ensureSets as signed amounts before it is saved or deleted, positive
 * for sets coming in and negative for sets leaving.
 */
import { labelOf } from '../../src/common/text';
import type {
  BlockworkInventoryDetailDTO,
  BlockworkInventoryDTO,
  BlockworkStorageInDetailDTO,
  BlockworkStorageOutDetailDTO,
  SetPlace,
} from '../../src/pages/outsourcing/records';
import { packageStyles } from '../../src/pages/stock/records';
import { nameNow } from '../account/accounts';
import { ensureSaleTo } from '../contracts/facts';
import { ensure, ensureFilled, isEmpty, same, type Body, type Call, type Routes } from '../core/call';
import { countOf, quantityOf } from '../core/numbers';
import { ownRecord, page, records } from '../core/records';
import { cameIn, wentOut, withStock } from '../core/stock';
import { isSince } from '../core/time';
import { positions } from '../masterdata/tables';
import { orders } from '../orders/tables';
import { deliveryNames, ensureDelivery } from '../stock/deliveries';
import { ensureSets, isSamePlace, placeNames, setMovements } from './facts';
import { setIns, setOuts } from './tables';

/** Where the sets lie: it tells the place, and holds nothing else. */
const YARD = '预砌库位';

/**
 * The ids come back as numbers because isSamePlace compares them with ===, where '5' and 5 would
 * be two places.
 */
function placeIn({ customerId, contractId, positionId }: Body, call: Call): SetPlace {
  ensureSaleTo(customerId, contractId, call);
  ownRecord(positions, positionId, call, '请选择使用部位');
  return { customerId: Number(customerId), contractId: Number(contractId), positionId: Number(positionId) };
}

const setInKind = records('/biz/blockwork/storage/in', setIns, {
  noun: '预砌入库记录',
  addReplaces: true,
  numbers: ['customerId', 'contractId', 'positionId', 'completedSetNumber'],
  // Order and place names are looked up at each reading, so a renamed order appears under its new
  // name.
  shown: (row, { db }) => ({
    ...placeNames(db, row),
    userName: nameNow(db, row.userId, row.userName),
    spBlockworkStorageInDetailDTOList: row.spBlockworkStorageInDetailDTOList?.map((line) => ({
      ...line,
      orderName: db.find(orders, line.orderId)?.orderName,
    })),
  }),
  beforeSave: (row, _, call, replaced) => {
    const place = placeIn({ ...row }, call);
    const lines = row.spBlockworkStorageInDetailDTOList;
    ensure(Array.isArray(lines) && lines.length, '至少指定一种产品');
    // Each line is rebuilt from two fields, so names added for display are not stored with it.
    row.spBlockworkStorageInDetailDTOList = lines.map(({ orderId, brickAmount }): BlockworkStorageInDetailDTO => {
      const order = ownRecord(orders, orderId, call, '请选择产品');
      ensure(order.contractId === place.contractId, `订单“${order.orderName}”不属于所选的合同`);
      return { orderId: order.orderId, brickAmount: quantityOf(brickAmount) };
    });
    // Ids are compared as text, so 5 and '5' count as the same product.
    const isRepeated = new Set(lines.map(({ orderId }) => String(orderId))).size < lines.length;
    ensure(!isRepeated, '同一产品只能指定一次');
    ensureFilled(row, { completedSetNumber: '请输入完成套数', blockworkWorker: '请输入预砌工人' });
    const amount = countOf(row.completedSetNumber, '完成套数');
    Object.assign(row, { userId: call.user.userId, userName: call.user.userName });
    // An edit takes back the old amount at the old place and adds the new one. Cutting a record
    // from 4 sets to 3 passes +3 and -4, and moving it to another contract checks the place it
    // leaves as well.
    const before = replaced && { ...replaced, amount: -Number(replaced.completedSetNumber) };
    ensureSets(call, [{ ...place, amount }, ...(before ? [before] : [])]);
  },
  // Deleting an arrival withdraws its sets, which is refused if dispatches already need them.
  beforeDelete: (row, call) => ensureSets(call, [{ ...row, amount: -Number(row.completedSetNumber) }]),
});

/** The lines of a dispatch, checked against the stock all together. */
function setsIn(entered: unknown, call: Call): BlockworkStorageOutDetailDTO[] {
  ensure(Array.isArray(entered) && entered.length, '至少出库一个部位');
  const lines = entered.map((line: Body) => {
    const packageStyle = String(line.packageStyle);
    ensure(labelOf(packageStyles, packageStyle), '请选择包装形式');
    const outSetNumber = quantityOf(line.outSetNumber, '出库套数');
    return { ...placeIn(line, call), outSetNumber, outWeight: quantityOf(line.outWeight, '重量'), packageStyle };
  });
  // One call for all lines matters when two name the same place: with 3 sets in stock, two lines
  // of 2 would each pass alone, though together they need 4.
  ensureSets(
    call,
    lines.map((line) => ({ ...line, amount: -line.outSetNumber })),
  );
  return lines;
}

const setOutKind = records('/biz/blockwork/storage/out', setOuts, {
  noun: '出库记录',
  numbers: ['customerId', 'contractId'],
  filters: ['customerId'],
  matches: ({ checkOutTime }, { body }) => isSince(checkOutTime, body.checkOutTime),
  // The detailId is made up on reading from the dispatch and the line's position: dispatch 7 shows
  // 700, 701 and so on. It stays unique up to 100 lines.
  shown: (dispatch, { db }) => ({
    ...deliveryNames(dispatch, db),
    spBlockWorkStorageOutDetailDTOList: dispatch.spBlockWorkStorageOutDetailDTOList?.map((line, place) => ({
      ...line,
      ...placeNames(db, line),
      detailId: dispatch.storageOutId * 100 + place,
      packageStyleName: labelOf(packageStyles, line.packageStyle),
    })),
  }),
  // A dispatch is only ever added, so unlike an arrival it has no earlier amount to give back.
  beforeSave: (dispatch, _, call, replaced) => {
    ensure(!replaced, '出库记录不能修改');
    ensureFilled(dispatch, { contractId: '请选择客户合同' });
    ensureDelivery(dispatch, call, true);
    dispatch.spBlockWorkStorageOutDetailDTOList = setsIn(dispatch.spBlockWorkStorageOutDetailDTOList, call);
  },
});

/** The own movements of the sets for the places that the body asks for. */
function movementsOf({ db, body, tenantId }: Call) {
  // A key left empty in the body does not narrow the result. Since setMovements covers all
  // tenants, the filter below keeps a row only if its position belongs to the caller's tenant.
  const asked = (['customerId', 'contractId', 'positionId'] as const).filter((key) => !isEmpty(body[key]));
  return setMovements(db).filter(
    (row) =>
      db.find(positions, row.positionId)?.tenantId === tenantId && asked.every((key) => same(row[key], body[key])),
  );
}

function inventory(call: Call) {
  const all = movementsOf(call);
  // Keeps the first movement of each place. Movements run from the oldest, so places are listed in
  // the order in which they were first used.
  const places = all.filter((row, i) => all.findIndex((other) => isSamePlace(row, other)) === i);
  return page(places, call.body, (place): BlockworkInventoryDTO => {
    const ofPlace = all.filter((row) => isSamePlace(row, place));
    const { contractId, positionId } = place;
    return {
      contractId,
      positionId,
      ...placeNames(call.db, place),
      storageInSetNumber: cameIn(ofPlace),
      storageOutSetNumber: wentOut(ofPlace),
    };
  });
}

/** The movements of the sets for a place with the stock before and after each, the newest first. */
const inventoryDetail = (call: Call) =>
  page(withStock(movementsOf(call)), call.body, ({ amount, ...movement }): BlockworkInventoryDetailDTO => ({
    inventoryDetailId: movement.ordinal,
    beforeInventorySetNumber: movement.before,
    storageInSetNumber: amount >= 0 ? amount : null,
    storageOutSetNumber: amount < 0 ? -amount : null,
    afterInventorySetNumber: movement.after,
    locationName: YARD,
    operatorName: movement.operatorName,
    gmtCreated: movement.gmtCreated,
  }));

export const blockworkRoutes: Routes = {
  ...setInKind.routes,
  ...setOutKind.routes,
  'POST /biz/blockwork/inventory/list': inventory,
  'POST /biz/blockwork/inventory/detail': inventoryDetail,
};
