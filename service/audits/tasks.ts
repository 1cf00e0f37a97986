/*
 * Runs the audits themselves: it lists a user's tasks, shows each with its item, and takes the
 * answers. Agreeing creates a task at the next node, and when no node is left the item's approve
 * step runs, if it has one. A refusal creates no further task. The kind of item comes from the
 * task through itemOf, so the same functions serve payments, materials and storage.
 */
import type { PageResult } from '../../src/common/records';
import { nameNow } from '../account/accounts';
import { ensure, ensureFilled, isEmpty, type Body, type Call, type Routes } from '../core/call';
import type { Db, Stored } from '../core/db';
import { countOf } from '../core/numbers';
import { ownRows, page } from '../core/records';
import { addTask, inWords, itemOf } from './audited';
import { isOf, nodesOf, tasksOf, type ItemKey } from './facts';
import { auditCopies, auditNodes, auditTasks, type AuditTask } from './tables';

/** What auditors of a type can be asked to add, each under a key of the item. */
export const fillData = [
  { fillDataId: 1, type: 'MATERIAL_PURCHASE', fillData: 'SUPPLIER', fillDataDesc: '供应商', key: 'supplier' },
  { fillDataId: 2, type: 'MATERIAL_PURCHASE', fillData: 'UNIT_PRICE', fillDataDesc: '单价', key: 'unitPrice' },
  { fillDataId: 3, type: 'MATERIAL_PURCHASE', fillData: 'BUDGET', fillDataDesc: '预计费用', key: 'budget' },
  { fillDataId: 4, type: 'MATERIAL_PURCHASE', fillData: 'SUMMATION', fillDataDesc: '合计费用', key: 'summation' },
  {
    fillDataId: 5,
    type: 'PAYMENT_AUDIT',
    fillData: 'AUDIT_PATCH_ATTACH',
    fillDataDesc: '审核附件',
    key: 'auditPatchAttach',
  },
];

const numericKeys = ['unitPrice', 'budget', 'summation'];

/** What a node's auditor has to add. */
function askedOf({ nodeId, auditTypeCode }: AuditTask, db: Db) {
  // The node is read as it stands now, so a change to its list also reaches waiting tasks, and a
  // node that is gone asks for nothing. The type filter ignores ids of another type, such as 5 in
  // a purchase flow.
  const ids = db.find(auditNodes, nodeId)?.fillDataIdList.map(({ fillDataId }) => fillDataId) ?? [];
  return fillData.filter(({ type, fillDataId }) => type === auditTypeCode && ids.includes(fillDataId));
}

function withItem(task: Stored<AuditTask>, call: Call) {
  const { audit, kind } = itemOf(task, call.db);
  // The item is fetched through its kind's own get, so the call is copied with a body that holds
  // just the item's id.
  const shown = kind.get({ ...call, body: { [kind.table.id]: task.auditItemId } });
  const fillDataList = askedOf(task, call.db).map((asked) => asked.fillData);
  return { ...task, fillDataList, [audit.itemKey]: [inWords(audit, shown)] };
}

/** The user's tasks on items of these types, the newest first. */
const listTasks =
  (auditTypes: readonly string[]) =>
  (call: Call): PageResult<object> => {
    const { db, body, user } = call;
    const found = db
      .rows(auditTasks)
      .filter(({ auditUserId, auditTypeCode }) => auditUserId === user.userId && auditTypes.includes(auditTypeCode))
      .filter(({ auditResult }) => isEmpty(body.auditResult) || auditResult === body.auditResult)
      .filter(({ auditResult }) => auditResult !== body.excludeAuditResult);
    // reverse works on the new array made by filter, so the table keeps its order.
    return page(found.reverse(), body, (task) => withItem(task, call));
  };

function ownTask({ db, body, user, tenantId }: Call) {
  const task = db.find(auditTasks, body.recordId);
  // An id that finds nothing is reported as changed or deleted; a request without an id passes
  // here and fails at the next check.
  ensure(task || isEmpty(body.recordId), '该申请已修改或删除，请返回后重新审核');
  ensure(task?.tenantId === tenantId, '该审核任务不存在');
  // The node may have got another auditor while the form was open.
  ensure(task.auditUserId === user.userId, '该申请已转给其他审核人');
  return task;
}

/** What an agreeing auditor adds to an item; what it holds already stays. */
function addedTo(item: Body, task: AuditTask, { db, body }: Call) {
  // Zero counts as not filled in: a unitPrice of 0 is asked for, 12 stays, and text such as a file
  // name gives NaN and stays too.
  const missing = askedOf(task, db).filter(({ key }) => isEmpty(item[key]) || Number(item[key]) === 0);
  return missing.map(({ key, fillDataDesc }) => {
    ensureFilled(body, { [key]: `请填写${fillDataDesc}` });
    return [key, numericKeys.includes(key) ? countOf(body[key], fillDataDesc) : String(body[key])] as const;
  });
}

/** Takes the one answer to a task, and leads its item on to the next node or to its end. */
function answer(call: Call) {
  const { db, body } = call;
  const { auditResult } = body;
  const task = ownTask(call);
  ensure(task.auditResult === 'I', '该任务已审核，不能再次审核');
  ensure(auditResult === 'Y' || auditResult === 'N', '请选择审核批复');
  const { audit, kind, item } = itemOf(task, db);
  const agrees = auditResult === 'Y';
  // A value the auditor failed to fill in throws here, before the first write, so task and item
  // stay unchanged.
  const added = agrees ? addedTo(item, task, call) : [];
  // With nodes 3 and 4, agreeing at 3 finds 4 without a task; at 4 both have one, so next is
  // undefined and the item is finished. A node added to the flow meanwhile still gets its turn.
  const passed = tasksOf(db, task).map(({ nodeId }) => nodeId);
  const next = agrees && nodesOf(db, task.auditConfigId).find(({ nodeId }) => !passed.includes(nodeId));
  // This comes before the writes below: if approve throws, the task stays open and the item does
  // not get the added values.
  if (agrees && !next) audit.approve?.(item, call);

  if (added.length) db.change(kind.table, item, Object.fromEntries(added));
  db.change(auditTasks, task, { auditResult, auditOpinion: String(body.auditOpinion ?? '') });
  if (next) addTask(call, { auditItemId: task.auditItemId, auditTypeCode: task.auditTypeCode }, next);
  return true;
}

function listAnswers(call: Call) {
  const { auditItemId, auditTypeCode, excludeAuditResult } = call.body;
  const isOfItem = isOf({ auditItemId, auditTypeCode } as ItemKey);
  return ownRows(auditTasks, call)
    .filter((task) => isOfItem(task) && task.auditResult !== excludeAuditResult)
    .map((task) => ({ ...task, userName: nameNow(call.db, task.auditUserId, task.userName) }))
    .reverse();
}

/**
 * A missing copy and one of another user fail alike. Any requested state other than '0AB' is
 * stored as '0AA'.
 */
function markCopy({ db, body, user }: Call) {
  const copy = db.find(auditCopies, body.recordId);
  ensure(copy?.userId === user.userId, '该抄送记录不存在');
  return db.change(auditCopies, copy, { ccRecordState: body.ccRecordState === '0AB' ? '0AB' : '0AA' });
}

const tasksPath = '/biz/audit/node/record';

/**
 * The answer paths all behave the same, since the task and not the path decides the item. The list
 * paths do fix their types.
 */
export const auditTaskRoutes: Routes = {
  'POST /biz/audit/cc/record/modify': markCopy,
  [`POST ${tasksPath}/paymentAuditList`]: listTasks(['PAYMENT_AUDIT']),
  [`POST ${tasksPath}/auditList`]: listTasks(['MATERIAL_PURCHASE', 'MATERIAL_INVENTORY_I', 'MATERIAL_INVENTORY_O']),
  [`POST ${tasksPath}/storageInAuditList`]: listTasks(['STORAGE_IN_M', 'MEDICINE_STORAGE_IN']),
  [`POST ${tasksPath}/storageOutAuditList`]: listTasks(['STORAGE_OUT_M']),
  [`POST ${tasksPath}/get`]: (call) => withItem(ownTask(call), call),
  [`POST ${tasksPath}/auditListByItemId`]: listAnswers,
  [`POST ${tasksPath}/paymentAuditAdd`]: answer,
  [`POST ${tasksPath}/auditAdd`]: answer,
  [`POST ${tasksPath}/inventoryAuditAdd`]: answer,
  [`POST ${tasksPath}/storageInAuditAdd`]: answer,
  [`POST ${tasksPath}/storageOutAuditAdd`]: answer,
  [`POST ${tasksPath}/medicineStorageInAuditAdd`]: answer,
};
