/*
 * Handles the documents for supplies entering and leaving the hospital's stores, both the central
 * store (flag M) and those of departments (flag D). Central documents are subject to audit,
 * department ones aren't. Approving a central issue books its lines into the receiving
 * department's store, and a return books a storage-out in again as a new storage-in. Such
 * generated entries can't be edited or deleted, and changes that draw on a stock are tested
 * against the movements first.
 */
import { labelOf } from '../../src/common/text';
import { usages, type HlStorageInDTO, type HlStorageOutDTO } from '../../src/pages/supplies/records';
import { auditedRecords, isOwner, type Audit } from '../audits/audited';
import { stateOf, tasksOf } from '../audits/facts';
import { ensure, ensureFilled, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Db, Stored } from '../core/db';
import { ownRecord, page } from '../core/records';
import { timeText } from '../core/time';
import { ensureSupplier } from '../hospital/facts';
import { hospitalDepartments, materials, storageOutTypes, suppliers } from '../hospital/tables';
import { documentAudit, isBack, moved, supplyMovements } from './facts';
import { ensureLines, ensureStock } from './ledger';
import { supplyIns, supplyOuts } from './tables';

const today = () => timeText().slice(0, 10);

const departmentName = (db: Db, id: unknown) => db.find(hospitalDepartments, id)?.departmentName;

/**
 * Changes are signed, as made by moved: 1 adds a document's lines and -1 takes them away. Only the
 * caller's tenant counts.
 */
function ensureMaterials({ db, tenantId }: Call, changes: ReturnType<typeof moved>) {
  const movements = supplyMovements(db).filter((one) => one.tenantId === tenantId);
  ensureStock(movements, changes, (id) => db.find(materials, id)?.materialName);
}

/** A document stays with the kind of store that it was entered for. */
function keepStore(
  document: HlStorageInDTO | HlStorageOutDTO,
  call: Call,
  replaced?: HlStorageInDTO | HlStorageOutDTO,
) {
  // On an edit the old flag wins over the one sent, and it has to be restored first because the
  // checks below depend on it.
  if (replaced) document.storageOutFlag = replaced.storageOutFlag;
  ensure(['M', 'D'].includes(document.storageOutFlag), '请选择库房');
  // Only a department's document keeps a departmentId; for a central one it is cleared, whatever
  // was sent.
  if (document.storageOutFlag === 'D') ownRecord(hospitalDepartments, document.departmentId, call, '请选择科室');
  else document.departmentId = null;
}

/** What the service booked by itself stays as it is. */
const ensureEntered = ({ sourceId, storageOutId }: HlStorageInDTO) =>
  ensure([1, 2].includes(Number(sourceId)) && isEmpty(storageOutId), '该入库单由系统生成，不能修改或删除');

const storageInKind = auditedRecords(
  '/biz/hl/storage/in',
  supplyIns,
  {
    ...documentAudit,
    types: ['STORAGE_IN_M'],
    // Only documents of the central store go through the audit.
    covers: ({ storageOutFlag }) => storageOutFlag === 'M',
    itemKey: 'storageInDTOList',
    listPath: 'storageInList',
  },
  {
    noun: '入库单',
    numbers: ['sourceId', 'supplierId', 'departmentId'],
    filters: ['storageOutFlag', 'departmentId'],
    readOnly: ['supplierName', 'departmentName', 'storageOutId'],
    shown: ({ supplierId, departmentId }, { db }) => ({
      supplierName: db.find(suppliers, supplierId)?.supplierName ?? null,
      departmentName: departmentName(db, departmentId) ?? null,
    }),
    beforeSave: (storageIn, _, call, replaced) => {
      // Tests the stored version, not the one sent, so a generated entry can't pass by changing
      // its sourceId.
      if (replaced) ensureEntered(replaced);
      keepStore(storageIn, call, replaced);
      const isCentral = storageIn.storageOutFlag === 'M';
      // A central entry accepts source 1 alone; a department's accepts 1 or 2.
      ensure(isCentral ? storageIn.sourceId === 1 : [1, 2].includes(Number(storageIn.sourceId)), '请选择入库类型');
      // The supplier is required for the central store and optional for a department, but is
      // checked whenever one is given.
      if (isCentral || !isEmpty(storageIn.supplierId)) ensureSupplier(storageIn.supplierId, 'P', call);
      ensureFilled(storageIn, isCentral ? { operator: '请输入经办人' } : { storageInDate: '请选择入库日期' });
      ensureLines(storageIn.hlStorageInDetailDTOList, 'materialAmount', materials, call, '请选择物资');
      // A new department entry only adds goods and can't cause a shortage, so just an edit needs
      // the test; central ones get none here.
      if (isCentral || !replaced) return;
      // New lines in and old lines out together give the net effect: 10 lowered to 6 needs 4 still
      // in the department's store.
      ensureMaterials(call, [
        ...moved(storageIn, storageIn.hlStorageInDetailDTOList, 1),
        ...moved(replaced, replaced.hlStorageInDetailDTOList, -1),
      ]);
    },
    beforeDelete: (storageIn, call) => {
      ensureEntered(storageIn);
      // As on saving, the stock test is for department stores only.
      if (storageIn.storageOutFlag === 'M') return;
      ensureMaterials(call, moved(storageIn, storageIn.hlStorageInDetailDTOList, -1));
    },
  },
);

/** Brings what a department was sent into its own store. */
function approveIssue(issue: Stored<HlStorageOutDTO>, call: Call) {
  const { hlStorageOutDetailDTOList: lines, toDepartmentId, recipient, operator } = issue;
  // Stock may have been drawn on since the issue was saved, so it is tested again here, before
  // anything is booked.
  ensureMaterials(call, moved(issue, lines, -1));
  // The lines are taken over unchanged. Source 3 lies outside the 1 and 2 that ensureEntered
  // accepts, which locks this entry against editing.
  call.db.add(supplyIns, call.tenantId, {
    storageOutFlag: 'D',
    sourceId: 3,
    backPeople: recipient,
    departmentId: toDepartmentId,
    storageInDate: today(),
    operator,
    hlStorageInDetailDTOList: lines,
  });
}

const issueAudit: Audit<HlStorageOutDTO> = {
  ...documentAudit,
  types: ['STORAGE_OUT_M'],
  // Issues of a department store skip the audit, so approveIssue doesn't run for them.
  covers: ({ storageOutFlag }) => storageOutFlag === 'M',
  itemKey: 'storageOutDTOList',
  listPath: 'storageOutList',
  approve: approveIssue,
};

/** Goods for use, or for anything else: the type's name tells, since no form enters its code. */
function isOfType({ storageOutTypeId }: HlStorageOutDTO, { db, body }: Call) {
  if (isEmpty(body.selStorageOutTypeCode)) return true;
  // An unknown or missing type counts as not for use.
  const isForUse = !!db.find(storageOutTypes, storageOutTypeId)?.storageOutTypeName.startsWith('领用');
  // The code 'use' selects goods for use; any other code selects all the rest.
  return isForUse === (body.selStorageOutTypeCode === 'use');
}

const storageOutKind = auditedRecords('/biz/hl/storage/out', supplyOuts, issueAudit, {
  noun: '出库单',
  numbers: ['toDepartmentId', 'departmentId', 'storageOutTypeId'],
  filters: ['storageOutFlag', 'departmentId', 'toDepartmentId'],
  search: ['materialNames'],
  matches: isOfType,
  readOnly: ['departmentName', 'departmentDName', 'storageOutTypeName', 'usageName', 'storageOutState'],
  // The two names differ in direction: departmentName is the receiving department, departmentDName
  // the one whose store the goods leave. The state is worked out from whether a return exists.
  shown: (row, { db }) => ({
    departmentName: departmentName(db, row.toDepartmentId) ?? null,
    departmentDName: departmentName(db, row.departmentId) ?? null,
    storageOutTypeName: db.find(storageOutTypes, row.storageOutTypeId)?.storageOutTypeName ?? null,
    usageName: labelOf(usages, row.storageOutUsage) ?? null,
    storageOutState: isBack(db, row.storageOutId) ? '0AB' : '0AA',
    materialNames: row.hlStorageOutDetailDTOList?.map(({ materialName }) => materialName).join('、'),
  }),
  beforeSave: (storageOut, _, call, replaced) => {
    // A return has copied the lines, so a later edit would make the two documents disagree.
    if (replaced) ensure(!isBack(call.db, replaced.storageOutId), '该出库单已归还，不能修改');
    keepStore(storageOut, call, replaced);
    const isCentral = storageOut.storageOutFlag === 'M';
    if (isCentral) {
      ownRecord(hospitalDepartments, storageOut.toDepartmentId, call, '请选择科室名称');
      ownRecord(storageOutTypes, storageOut.storageOutTypeId, call, '请选择出库类型名称');
      ensureFilled(storageOut, { carrier: '请填写运送人' });
    } else {
      // A department store issues to a person, not to another department, so values sent for these
      // two fields are dropped.
      Object.assign(storageOut, { toDepartmentId: null, storageOutTypeId: null });
    }
    ensureFilled(storageOut, { recipient: '请填写领用人', ...(!isCentral && { storageOutDate: '请选择出库日期' }) });
    ensureLines(storageOut.hlStorageOutDetailDTOList, 'materialAmount', materials, call, '请选择物资');
    // Only a department's document has to name a usage, and it must be one of the known list.
    ensure(isCentral || labelOf(usages, storageOut.storageOutUsage), '请选择用途');
    // Raising a department's line from 10 to 12 tests for just 2 more, as the old 10 are given
    // back; a central issue is tested for its full amount.
    ensureMaterials(call, [
      ...moved(storageOut, storageOut.hlStorageOutDetailDTOList, -1),
      // A central one doesn't count yet.
      ...(replaced && !isCentral ? moved(replaced, replaced.hlStorageOutDetailDTOList, 1) : []),
    ]);
  },
  beforeDelete: ({ storageOutId }, { db }) => ensure(!isBack(db, storageOutId), '该出库单已归还，不能删除'),
});

/** Books the goods of a storage-out in again, once. */
function bringBack(call: Call, flag: 'M' | 'D', mayReturn: (storageOut: Stored<HlStorageOutDTO>) => boolean) {
  const { db, tenantId, user } = call;
  // Finds the document within the caller's tenant before anything else is judged.
  const storageOut = ownRecord(supplyOuts, call.body.storageOutId, call, '该出库单不存在');
  // The flag must fit the route called, so neither route can return the other store's goods.
  ensure(storageOut.storageOutFlag === flag && mayReturn(storageOut), '该出库单不能归还');
  ensure(!isBack(db, storageOut.storageOutId), '该出库单已归还');
  // Source 2 is also open to entries typed by hand; it is the storageOutId that marks this one as
  // generated and ties it to its storage-out. The goods go back to the store they left, with the
  // department as returner for a central issue and the recipient for a department's.
  return db.add(supplyIns, tenantId, {
    storageOutFlag: flag,
    sourceId: 2,
    backPeople: flag === 'M' ? departmentName(db, storageOut.toDepartmentId) : storageOut.recipient,
    departmentId: storageOut.departmentId,
    storageInDate: today(),
    operator: user.userName,
    operatorId: user.userId,
    storageOutId: storageOut.storageOutId,
    hlStorageInDetailDTOList: storageOut.hlStorageOutDetailDTOList,
  });
}

/**
 * The type code goes with the id because other kinds of audited documents can have the same
 * number.
 */
const isAgreed = ({ storageOutId: auditItemId }: HlStorageOutDTO, db: Db) =>
  stateOf(tasksOf(db, { auditItemId, auditTypeCode: 'STORAGE_OUT_M' })) === '3';

/**
 * Adds the line lists and the two returns to the record routes. A central issue can be returned by
 * its owner once the audit is agreed; a department's needs usage D instead. A document without
 * lines gives an empty page.
 */
export const documentRoutes: Routes = {
  ...storageInKind.routes,
  ...storageOutKind.routes,
  'POST /biz/hl/storage/in/detail/list': (call) =>
    page(storageInKind.get(call).hlStorageInDetailDTOList ?? [], call.body),
  'POST /biz/hl/storage/out/detail/list': (call) =>
    page(storageOutKind.get(call).hlStorageOutDetailDTOList ?? [], call.body),
  'POST /biz/hl/storage/out/returnMAdd': (call) =>
    bringBack(call, 'M', (issue) => isOwner(issueAudit, issue, call) && isAgreed(issue, call.db)),
  'POST /biz/hl/storage/out/returnDAdd': (call) =>
    bringBack(call, 'D', ({ storageOutUsage }) => same(storageOutUsage, 'D')),
};
