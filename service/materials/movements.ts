/*
 * Handles purchase requests, audited inbounds and outbounds, the stock ledger and the series on
 * offer. Stock is kept nowhere as a number: it is the sum of the approved movements, and changeOf
 * gives the stock check and the ledger the same signed weight. An outbound is checked at saving
 * and again at approval, as other approvals may come in between. A new outbound is tied to the
 * newest order on offer for its series.
 */
import settings from '../../settings.json';
import { exact } from '../../src/common/numbers';
import type { MaterialInventoryDTO } from '../../src/pages/materials/records';
import type { OrderDTO } from '../../src/pages/orders/records';
import { recentOrderWindow } from '../../src/pages/production/recentOrderWindow';
import { auditedRecords, type Audit } from '../audits/audited';
import { customers } from '../contracts/tables';
import { ensure, ensureFilled, isEmpty, same, type Body, type Call, type Routes } from '../core/call';
import type { Stored } from '../core/db';
import { ensureCounts } from '../core/numbers';
import { ownRecord, ownRows, page } from '../core/records';
import { ensureCovered } from '../core/stock';
import { brickSeries, brickTypes } from '../masterdata/tables';
import { isAsked } from '../orders/facts';
import { isWorkedOn } from '../orders/stages';
import { orders } from '../orders/tables';
import { materialNames } from './facts';
import { approvedMovements, classifies, materialMovements, purchases, type ApprovedMovement } from './tables';

/**
 * A category has no parent, so choosing one in place of a material under it is refused with the
 * same message as no choice.
 */
function ensureMaterial(classifyId: number, call: Call) {
  const material = ownRecord(classifies, classifyId, call, '请选择原料名称');
  ensure(!isEmpty(material.parentClassifyId), '请选择原料名称');
}

const ofMaterial = {
  submitter: ['operatorId', 'operator'],
  auditor: ['currentAuditUserId', 'currentAuditUserName'],
  stateKey: 'auditState',
} as const;

const purchaseKind = auditedRecords(
  '/biz/material/purchase',
  purchases,
  { ...ofMaterial, types: ['MATERIAL_PURCHASE'], itemKey: 'materialPurchaseList', listPath: 'purchaseList' },
  {
    noun: '采购申请',
    numbers: ['classifyId', 'amount', 'budget'],
    readOnly: ['unitPrice', 'summation'],
    shown: ({ classifyId }, { db }) => materialNames(db, classifyId),
    beforeSave: (purchase, _, call) => {
      ensureMaterial(purchase.classifyId, call);
      // Only the amount is required; the budget appears just in the check of the numbers below.
      ensureFilled(purchase, { amount: '请输入重量' });
      ensureCounts(purchase, { amount: '重量', budget: '预算' });
    },
  },
);

/** The workshops whose products take each type of material, where the tenant's outbounds tell it. */
function workshopsOf({ tenantId }: Call) {
  const workshops: { [tenantId: string]: { [materialType: string]: number } | undefined } = settings.materialWorkshops;
  // Undefined for a tenant without settings, which beforeSave takes to mean that an outbound needs
  // no material type.
  return workshops[tenantId];
}

/** The orders whose products take material, the newest first, each with its series. */
function ordersOnOffer(call: Call, filters: Body) {
  const body: Body = { display: 'Y', excludeOrderStateList: ['A', 'K'], ...filters };
  // An empty display lets shown and hidden orders pass alike. isAsked gets the merged body in
  // place of the request's own, so the defaults above count there too.
  const isOffered = (order: Stored<OrderDTO>) =>
    (isEmpty(body.display) || order.display === body.display) && isAsked(order, { ...call, body });
  // The filter makes a new array, so the reverse leaves the table's own order alone.
  return call.db
    .rows(orders)
    .filter((order) => isWorkedOn(order, call) && order.orderState !== '0XX' && isOffered(order))
    .reverse()
    .map(({ orderId, brickTypeId }) => {
      const seriesId = call.db.find(brickTypes, brickTypeId)?.seriesId;
      return { orderId, seriesId, seriesName: call.db.find(brickSeries, seriesId)?.seriesName ?? '' };
    });
}

function listSeries(call: Call) {
  const { startTime, endTime, searchSeriesKeyWord, display, excludeOrderStateList, productionLineId } = call.body;
  const times = { qryStartTime: startTime, qryEndTime: endTime };
  const word = String(searchSeriesKeyWord ?? '');
  const found = ordersOnOffer(call, { display, excludeOrderStateList, productionLineId, ...times });
  // Keyed by seriesId, so several orders of one series give one row, at the place of the newest.
  const series = new Map(found.map(({ seriesId, seriesName }) => [seriesId, seriesName]));
  return [...series]
    .filter(([, seriesName]) => seriesName.includes(word))
    .map(([seriesId, seriesName]) => ({ seriesId, seriesName }));
}

/** How a movement changes the stock of its material. */
const changeOf = ({ classifyId, io, weight }: MaterialInventoryDTO) => ({
  classifyId,
  amount: Number(weight) * (io === 'I' ? 1 : -1),
});

/** Refuses an outbound of more than there is; what nobody approved yet doesn't count. */
function ensureStock(movement: MaterialInventoryDTO, call: Call) {
  const { db } = call;
  // Only movements with an approval entry count: an approved inbound of 21 enters as +21, and an
  // outbound of 42.4 is held against the sum as -42.4.
  const approved = ownRows(approvedMovements, call).map(({ inventoryId }) => db.find(materialMovements, inventoryId)!);
  ensureCovered(approved.map(changeOf), [changeOf(movement)], ['classifyId'], ({ classifyId }, stock) => {
    const name = db.find(classifies, classifyId)?.classifyName;
    return `“${name}”库存数量不足，现有库存为 ${stock} 吨`;
  });
}

const movementAudit: Audit<MaterialInventoryDTO> = {
  ...ofMaterial,
  types: ['MATERIAL_INVENTORY_I', 'MATERIAL_INVENTORY_O'],
  typeOf: ({ io }) => (io === 'O' ? 'MATERIAL_INVENTORY_O' : 'MATERIAL_INVENTORY_I'),
  itemKey: 'materialInventoryList',
  listPath: 'inventoryList',
  approve: (movement, call) => {
    // Must come before the entry is added; afterwards the movement would be part of the approved
    // sum and count twice.
    ensureStock(movement, call);
    call.db.add(approvedMovements, call.tenantId, { inventoryId: movement.inventoryId });
  },
};

const materialMovementKind = auditedRecords('/biz/material/inventory', materialMovements, movementAudit, {
  noun: '出入库记录',
  numbers: ['classifyId', 'weight', 'seriesId'],
  filters: ['io'],
  readOnly: ['orderId'],
  shown: ({ classifyId, orderId, seriesId }, { db }) => {
    const order = db.find(orders, orderId);
    return {
      ...materialNames(db, classifyId),
      seriesName: db.find(brickSeries, seriesId)?.seriesName,
      orderName: order?.orderName,
      customerName: db.find(customers, order?.customerId)?.customerName,
    };
  },
  beforeSave: (movement, _, call, replaced) => {
    ensureMaterial(movement.classifyId, call);
    ensureFilled(movement, { weight: '请输入重量' });
    ensureCounts(movement, { weight: '重量' });
    // An outbound stays with the order that it was entered for, and with its type once it has one.
    if (replaced) {
      // A type sent now is taken only while none is stored, so an outbound saved without one can
      // still get it.
      const materialType = replaced.materialType ?? movement.materialType;
      // No return here: an edited outbound still passes the checks of stock and type below, with
      // its stored direction and series.
      Object.assign(movement, { io: replaced.io, seriesId: replaced.seriesId, materialType });
    }
    const { io, seriesId, materialType } = movement;
    ensure(io === 'I' || io === 'O', '出入库类型不正确');
    if (io === 'I') {
      // An inbound serves no series, so one that was sent along is cleared.
      movement.seriesId = null;
      return;
    }
    ensureStock(movement, call);
    const workshops = workshopsOf(call);
    // The type is demanded only where the tenant's settings divide the workshops by it.
    ensure(!workshops || !isEmpty(materialType), '请选择用料类型');
    // An edit keeps the order found when it was entered, so only a new outbound searches for one.
    if (replaced) return;
    const productionLineId = workshops?.[materialType ?? ''] ?? null;
    // Shaped bricks take their material while their order is new.
    const times = materialType === 'Y' && recentOrderWindow();
    // For a type other than 'Y' times is false, and spreading false adds no key, so the search has
    // no limit in time. The list runs newest first, so find gives the newest order of the series.
    const order = ordersOnOffer(call, { productionLineId, ...times }).find((one) => same(one.seriesId, seriesId));
    ensure(order, '没有需求产品,不能出库');
    movement.orderId = order.orderId;
  },
});

/** The approved movements, the latest first, each with its material's stock before and after it. */
function listLedger(call: Call) {
  const { db, body } = call;
  // Stock so far by classifyId. The entries must be walked in the order of approval and
  // unfiltered, or the figures before and after would be wrong.
  const stock = new Map<number, number>();
  const rows = ownRows(approvedMovements, call).map(({ inventoryId }) => {
    const movement = db.find(materialMovements, inventoryId)!;
    const { io } = movement;
    const { classifyId, amount } = changeOf(movement);
    const beforeInventoryWeight = stock.get(classifyId) ?? 0;
    // Each row starts where the last one of its material ended: 0 and +21 give 21, and a following
    // +21.5 gives 42.5.
    const afterInventoryWeight = exact(beforeInventoryWeight + amount);
    stock.set(classifyId, afterInventoryWeight);
    return { inventoryId, classifyId, io, beforeInventoryWeight, afterInventoryWeight };
  });
  const found = rows
    .filter(({ classifyId }) => isEmpty(body.classifyId) || same(classifyId, body.classifyId))
    .filter(({ io }) => isEmpty(body.io) || io === body.io);
  // Goes through the kind's own get, so a ledger row carries the same looked-up names as a single
  // movement.
  const shown = ({ inventoryId }: Pick<ApprovedMovement, 'inventoryId'>) =>
    materialMovementKind.get({ ...call, body: { inventoryId } });
  return page(found.reverse(), body, (row) => ({ ...shown(row), ...row }));
}

/**
 * The ledger's route comes after the spreads, so it stands over one of the same key among them.
 */
export const movementRoutes: Routes = {
  ...purchaseKind.routes,
  ...materialMovementKind.routes,
  'POST /biz/material/inventory/list': listLedger,
  'POST /biz/order/seriesList': listSeries,
};
