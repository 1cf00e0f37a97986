/*
 * Serves the material catalogue, purchase requests, audited stock movements and plain movements as
 * one route map. Each kind is built by records, with audited wrapped around the two that need an
 * approval, and the hooks passed in check and complete a record. Approving a movement appends an
 * entry, and the stock ledger is not stored but summed from those entries on each request. An
 * outbound finds its order through the same search that lists the series on offer.
 */
import settings from '../../settings.json';
import { exact } from '../../src/common/numbers';
import type {
  MaterialClassifyDTO,
  MaterialInventoryDTO,
  MaterialPurchaseDTO,
  PlainMovementDTO,
} from '../../src/pages/materials/records';
import { audited, listItems, reviewer, type Audit } from '../audits/audited';
import { ensure, isEmpty, same, type Body, type Call, type Routes } from '../core/call';
import { customers } from '../contracts/contracts';
import type { Db, Table } from '../core/db';
import { brickSeries, brickTypes } from '../masterdata/bricks';
import { orders } from '../orders/orders';
import { allRows } from '../core/pdf';
import { ownRecord, ownRows, page, records, type RecordKind } from '../core/records';
import {
  sampleClassifies,
  sampleEntries,
  sampleMovements,
  samplePlainMovements,
  samplePurchases,
} from './samples/materials';
import { countOf } from '../orders/stages';

/** The flat lists beside the tree of categories and their materials; no screen keeps the big classes, which all tenants share. */
const flatTypes: Record<string, string> = { B: '原料大类', S: '原料小类', G: '材料规格' };

export const classifies: RecordKind<MaterialClassifyDTO> = records('/biz/material/classify', {
  id: 'classifyId',
  noun: '原料',
  numbers: ['parentClassifyId', 'classifySort'],
  sort: 'classifySort',
  // Without a classifyType in the body this picks the children of parentClassifyId, and a missing
  // parent counts as 0, so an empty body gives the top categories. With a classifyType it picks
  // that flat list and ignores the parent.
  matches: ({ classifyType, parentClassifyId }, { body }) =>
    isEmpty(body.classifyType)
      ? isEmpty(classifyType) && same(parentClassifyId ?? 0, body.parentClassifyId ?? 0)
      : classifyType === body.classifyType,
  shared: ({ classifyType }) => classifyType === 'B',
  beforeSave: (classify, others, call, replaced) => {
    // What a record is stays as it was first saved.
    if (replaced)
      Object.assign(classify, { classifyType: replaced.classifyType, parentClassifyId: replaced.parentClassifyId });
    // Read only after the restore above, so an update that sends another type or parent is checked
    // with the stored ones.
    const { classifyType, classifyName, parentClassifyId } = classify;
    ensure(classifyType !== 'B', '原料大类不能修改');
    ensure(isEmpty(classifyType) || classifyType! in flatTypes, '原料类型不正确');
    ensure(!isEmpty(classifyName), '名称不能为空');
    if (!isEmpty(parentClassifyId)) {
      // The tree is two levels deep: a parent must have neither a parent nor a type of its own, so
      // nothing can be put under a material or a flat type.
      const parent = ownRecord(classifies, parentClassifyId, call, '该原料类别不存在');
      ensure(isEmpty(parent.parentClassifyId) && isEmpty(parent.classifyType), '该原料类别不存在');
    }
    // A name must be unique only among records of the same type and parent. So 结合剂 can be both a
    // category, which has no type, and a big class of type B. Null and an empty type count as
    // equal, and a missing parent counts as 0.
    const isTaken = others.some(
      (other) =>
        other.classifyName === classifyName &&
        (other.classifyType || null) === (classifyType || null) &&
        same(other.parentClassifyId ?? 0, parentClassifyId ?? 0),
    );
    ensure(!isTaken, '该名称已存在');
  },
  beforeDelete: ({ classifyId, classifyType }, { db }) => {
    ensure(classifyType !== 'B', '原料大类不能删除');
    const names = (table: Table<{ classifyId: number }>) => db.rows(table).some((row) => row.classifyId === classifyId);
    const isParent = db.rows(classifies).some(({ parentClassifyId }) => parentClassifyId === classifyId);
    ensure(!isParent, '该类别下还有原料，不能删除');
    // These tables are declared further down; that works because the hook runs on a request, when
    // the module has long been loaded. The cast bridges their different record types, of which
    // only classifyId is read.
    ensure(![purchases, movements, ...plainKinds].some((table) => names(table as never)), '该原料已有记录，不能删除');
  },
  sample: sampleClassifies,
});

/** The names of a material and its category. */
function materialNames(db: Db, classifyId: number) {
  // Optional chaining leaves the names undefined where a lookup finds nothing, so a record can
  // still be shown.
  const material = db.find(classifies, classifyId);
  const category = db.find(classifies, material?.parentClassifyId);
  return {
    classifyName: material?.classifyName,
    parentClassifyId: category?.classifyId,
    parentClassifyName: category?.classifyName,
  };
}

/**
 * A record without a parent, such as a category, gets the same message as one that can't be found:
 * stock is kept for materials, not for categories.
 */
function ensureMaterial(classifyId: number, call: Call) {
  const material = ownRecord(classifies, classifyId, call, '请选择原料名称');
  ensure(!isEmpty(material.parentClassifyId), '请选择原料名称');
}

/**
 * The empty check comes first to give a blank its own message; countOf is called for its check
 * alone and its result is dropped.
 */
function ensureWeight(weight: number | string) {
  ensure(!isEmpty(weight), '请输入重量');
  countOf(weight, '重量');
}

/**
 * Spread into both audits, so purchases and movements keep submitter, auditor and state under the
 * same field names.
 */
const ofMaterial = {
  submitter: ['operatorId', 'operator'],
  auditor: ['currentAuditUserId', 'currentAuditUserName'],
  stateKey: 'auditState',
} as const;

export const purchaseAudit: Audit<MaterialPurchaseDTO> = {
  // A function and not the value, because purchases is declared below and takes this audit itself;
  // reading it here while the module loads would throw.
  kind: () => purchases,
  types: ['MATERIAL_PURCHASE'],
  itemKey: 'materialPurchaseList',
  ...ofMaterial,
};

export const purchases: RecordKind<MaterialPurchaseDTO> = records(
  '/biz/material/purchase',
  audited(purchaseAudit, {
    id: 'purchaseId',
    noun: '采购申请',
    numbers: ['classifyId', 'amount', 'budget'],
    readOnly: ['unitPrice', 'summation'],
    shown: ({ classifyId }, { db }) => materialNames(db, classifyId),
    beforeSave: ({ classifyId, amount }, _, call) => {
      ensureMaterial(classifyId, call);
      ensureWeight(amount);
    },
    sample: samplePurchases,
  }),
);

/** The workshop whose products take this type of material, where the tenant's outbounds tell it. */
const workshopOf = (tenantId: number, materialType: string | null) => {
  const workshops: { [tenantId: string]: { [materialType: string]: number } } = settings.materialWorkshops;
  // Null covers both a tenant without settings and a type that isn't listed for it.
  return workshops[tenantId]?.[materialType ?? ''] ?? null;
};

/** The orders whose products take material, the newest first, each with its series. */
function ordersOnOffer(call: Call, filters: Body) {
  // The filters are spread last, so a key that is present but undefined still replaces its
  // default. listSeries passes display as it came, so a request without it searches with
  // undefined, while an outbound, which passes only productionLineId, keeps 'Y'.
  const body = { display: 'Y', excludeOrderStateList: ['A', 'K'], ...filters };
  return allRows(orders.list, { ...call, body })
    .filter(({ orderState }) => orderState !== '0XX')
    .map(({ orderId, brickTypeId }) => {
      // An unknown series gets an empty name instead of undefined, because listSeries calls
      // includes on it.
      const seriesId = call.db.find(brickTypes, brickTypeId)?.seriesId;
      return { orderId, seriesId, seriesName: call.db.find(brickSeries, seriesId)?.seriesName ?? '' };
    });
}

function listSeries(call: Call) {
  const { startTime, endTime, searchSeriesKeyWord, display, excludeOrderStateList, productionLineId } = call.body;
  const times = { qryStartTime: startTime, qryEndTime: endTime };
  // A missing search word becomes the empty string, which every name includes, so no series is
  // dropped.
  const word = String(searchSeriesKeyWord ?? '');
  const found = ordersOnOffer(call, { display, excludeOrderStateList, productionLineId, ...times });
  // The Map folds the orders into one row for each seriesId, kept at the place where it first came
  // up. Two orders of one series give a single row, and the series of the newest order leads.
  const series = new Map(found.map(({ seriesId, seriesName }) => [seriesId, seriesName]));
  return [...series]
    .filter(([, seriesName]) => seriesName.includes(word))
    .map(([seriesId, seriesName]) => ({ seriesId, seriesName }));
}

/** A movement in the order of the approvals. */
interface Entry {
  entryId: number;
  /**
   * Weight, direction and material aren't copied here; the ledger reads them from the movement.
   */
  inventoryId: number;
}

const entries: Table<Entry> = { id: 'entryId', sample: sampleEntries };

export const movementAudit: Audit<MaterialInventoryDTO> = {
  kind: () => movements,
  types: ['MATERIAL_INVENTORY_I', 'MATERIAL_INVENTORY_O'],
  // Anything but 'O' is audited as an inbound; beforeSave lets only 'I' and 'O' through for a new
  // movement.
  typeOf: ({ io }) => (io === 'O' ? 'MATERIAL_INVENTORY_O' : 'MATERIAL_INVENTORY_I'),
  itemKey: 'materialInventoryList',
  // The approval, not the saving, brings a movement into the ledger. One entered first but
  // approved second therefore comes second there, and one still waiting is left out.
  approve: ({ inventoryId }, { db, tenantId }) => db.add(entries, tenantId, { inventoryId }),
  ...ofMaterial,
};

export const movements: RecordKind<MaterialInventoryDTO> = records(
  '/biz/material/inventory',
  audited(movementAudit, {
    id: 'inventoryId',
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
      ensureWeight(movement.weight);
      // An outbound stays with the order that it was entered for, and with its type once it has one.
      if (replaced) {
        // The stored type wins, and a sent one counts only while none is stored: null stored and
        // 'Y' sent gives 'Y', while a stored 'Y' outlasts whatever is sent.
        const materialType = replaced.materialType ?? movement.materialType;
        // Returning here skips the search for an order, so an old outbound can still be edited
        // when its order is no longer on offer.
        return Object.assign(movement, { io: replaced.io, seriesId: replaced.seriesId, materialType });
      }
      ensure(movement.io === 'I' || movement.io === 'O', '出入库类型不正确');
      if (movement.io === 'I') return;
      const { seriesId, materialType } = movement;
      const productionLineId = workshopOf(call.tenantId, materialType);
      // The offers run from the newest order to the oldest, so find takes the newest one of the
      // series.
      const order = ordersOnOffer(call, { productionLineId }).find((one) => same(one.seriesId, seriesId));
      ensure(order, '没有需求产品,不能出库');
      // The field is listed as readOnly, so the order is settled here from the series and not
      // picked by the client.
      movement.orderId = order.orderId;
    },
    sample: sampleMovements,
  }),
);

/** The approved movements, the latest first, each with its material's stock before and after it. */
function listLedger(call: Call) {
  const { db, body } = call;
  // The running stock of each material by classifyId. It is summed over all the tenant's entries
  // before any filter applies; filtering first would leave the hidden movements out of the
  // figures.
  const stock = new Map<number, number>();
  const rows = ownRows(entries, call).map(({ inventoryId }) => {
    const movement = db.find(movements, inventoryId)!;
    const { classifyId, io, weight } = movement;
    const beforeInventoryWeight = stock.get(classifyId) ?? 0;
    // The weight may be a string, hence Number. Inbounds add and outbounds subtract: after 63 in,
    // an outbound of 42.4 has 63 before it and 20.6 after it.
    const afterInventoryWeight = exact(beforeInventoryWeight + Number(weight) * (io === 'I' ? 1 : -1));
    stock.set(classifyId, afterInventoryWeight);
    return { inventoryId, classifyId, io, beforeInventoryWeight, afterInventoryWeight };
  });
  const found = rows
    .filter(({ classifyId }) => isEmpty(body.classifyId) || same(classifyId, body.classifyId))
    .filter(({ io }) => isEmpty(body.io) || io === body.io);
  const shown = ({ inventoryId }: Pick<Entry, 'inventoryId'>) => movements.get({ ...call, body: { inventoryId } });
  // The filters made a new array, so reversing it in place touches nothing else. The row is spread
  // last to let the ledger's own fields stand over those of the movement.
  return page(found.reverse(), body, (row) => ({ ...shown(row), ...row }));
}

/** The six kinds of movements that nobody audits. */
const plain: [path: string, id: keyof PlainMovementDTO, type: string][] = [
  ['/biz/material/checkout', 'checkoutId', 'B'],
  ['/biz/material/storage', 'storageId', 'B'],
  ['/biz/sorting/checkout', 'checkoutId', 'S'],
  ['/biz/sorting/storage', 'sortingId', 'S'],
  ['/biz/spec/checkout', 'checkoutId', 'G'],
  ['/biz/spec/storage', 'storageId', 'G'],
];

/**
 * Builds one record kind from each row of plain; the hooks close over its path, id and type, so
 * the six paths share this code.
 */
const plainKinds = plain.map(([path, id, type]) =>
  records<PlainMovementDTO>(path, {
    id,
    noun: '记录',
    numbers: ['classifyId', 'amount', 'actualCast'],
    shown: ({ classifyId }, { db }) => ({ classifyName: db.find(classifies, classifyId)?.classifyName }),
    beforeSave: (movement, _, { db, tenantId, user }) => {
      const found = db.find(classifies, movement.classifyId);
      // A big class is open to every tenant, while the other two types must belong to the caller's
      // own.
      const isOffered = found?.classifyType === type && (type === 'B' || found.tenantId === tenantId);
      ensure(isOffered, `请勾选${flatTypes[type]}`);
      ensure(!isEmpty(movement.amount), '请输入数量');
      countOf(movement.amount, '数量');
      ensure(path !== '/biz/material/storage' || !isEmpty(movement.supplier), '请输入供应商');
      // Set from the session on each save, whatever the body holds, so an edit puts the name of
      // its editor here.
      movement.operator = user.userName;
    },
    sample: () => samplePlainMovements(path, id, type),
  }),
);

/**
 * The routes written out by hand come last, so that they stand over a spread route with the same
 * key.
 */
export const materialsRoutes: Routes = {
  ...classifies.routes,
  ...purchases.routes,
  ...movements.routes,
  ...Object.assign({}, ...plainKinds.map(({ routes }) => routes)),
  'POST /biz/material/purchase/reviewer': reviewer(purchaseAudit),
  'POST /biz/material/purchase/purchaseList': listItems(purchaseAudit),
  'POST /biz/material/inventory/reviewer': reviewer(movementAudit),
  'POST /biz/material/inventory/inventoryList': listItems(movementAudit),
  'POST /biz/material/inventory/list': listLedger,
  'POST /biz/order/seriesList': listSeries,
};
