import type { PageResult } from '../../src/common/records';
import type {
  AuditCcConfigDTO,
  AuditCcRecordDTO,
  AuditConfigDTO,
  AuditFillDataDTO,
  AuditNodeDTO,
  AuditNodeRecordDTO,
  AuditTypeDTO,
} from '../../src/pages/audits/records';
import { accounts, nameNow } from '../account/login';
import { ensure, ensureRight, isEmpty, same, type Body, type Call, type Routes } from '../core/call';
import type { Db, Stored, Table } from '../core/db';
import { saveSelection, unlink } from '../core/links';
import { purchaseAudit, movementAudit } from '../materials/materials';
import type { Line } from '../menus';
import { ccUsers } from '../organisation/departments';
import { paymentAudit } from './payments';
import { asNumber, ownRecord, ownRows, page, records, savedByAdd, type Kind, type RecordKind } from '../core/records';
import { sampleConfigs, sampleCopies, sampleNodes, sampleTasks } from './samples/audits';
import { linesOf } from '../organisation/tenants';

/** How records of one kind are audited, and by which keys they tell of it. */
export interface Audit<T> {
  kind: () => RecordKind<T>;
  types: readonly string[];
  /** Tells the type of an item, where the kind has several. */
  typeOf?: (item: Partial<T>) => string;
  submitter: readonly [id: keyof T & string, name: keyof T & string];
  auditor: readonly [id: keyof T & string, name: keyof T & string];
  /** The key under which lists tell the state in words. */
  stateKey: keyof T & string;
  /** The key under which a task carries its item. */
  itemKey: keyof AuditNodeRecordDTO;
  /** Makes an item count, once all auditors agreed. */
  approve?: (item: Stored<T>, call: Call) => void;
}

export type Task = Omit<AuditNodeRecordDTO, 'fillDataList'> & { auditConfigId: number };

export interface Copy extends AuditCcRecordDTO {
  auditItemId: number;
  auditTypeCode: string;
  userId: number;
}

const audits = () => [paymentAudit, purchaseAudit, movementAudit] as unknown as Audit<Body>[];

/** The audited types of each business. */
const types: { [business in Line]?: AuditTypeDTO[] } = {
  refractory: [
    { auditTypeCode: 'PAYMENT_AUDIT', auditTypeName: '付款申请' },
    { auditTypeCode: 'MATERIAL_PURCHASE', auditTypeName: '原料采购' },
    { auditTypeCode: 'MATERIAL_INVENTORY_I', auditTypeName: '原料入库' },
    { auditTypeCode: 'MATERIAL_INVENTORY_O', auditTypeName: '原料出库' },
  ],
};

const typesFor = ({ db, tenantId }: Call) => linesOf(tenantId, db).flatMap((business) => types[business] ?? []);

const typeName = (code: string) =>
  Object.values(types)
    .flat()
    .find(({ auditTypeCode }) => auditTypeCode === code)?.auditTypeName;

/** What auditors of a type can be asked to add, each under a key of the item. */
const fillData = [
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

const states: Record<string, string> = { 1: '发起审核', 2: '审核中', 3: '审核通过', 4: '审核驳回' };

export const configs: RecordKind<AuditConfigDTO> = records('/biz/audit/config', {
  id: 'auditConfigId',
  noun: '配置',
  numbers: ['auditConfigSort'],
  readOnly: ['auditTypeName'],
  shown: ({ auditTypeCode }) => ({ auditTypeName: typeName(auditTypeCode) }),
  beforeSave: (config, _, call) => {
    ensureRight(call, 'AuditConfigMgrList');
    ensure(!isEmpty(config.auditConfigName), '请输入审核名称');
    ensure(
      typesFor(call).some(({ auditTypeCode }) => auditTypeCode === config.auditTypeCode),
      '请选择审核类型',
    );
  },
  beforeDelete: ({ auditConfigId }, call) => {
    ensureRight(call, 'AuditConfigMgrList');
    const isUsed = waitingTasks(call.db).some((task) => task.auditConfigId === auditConfigId);
    ensure(!isUsed, '该配置下还有待审核的记录，不能删除');
  },
  afterDelete: ({ auditConfigId }, { db }) => {
    for (const node of nodesOf(db, auditConfigId)) db.remove(nodes, node);
    unlink(db, ccUsers, 'ownerId', auditConfigId);
  },
  sample: sampleConfigs,
});

export const nodes: RecordKind<AuditNodeDTO> = records('/biz/audit/node', {
  id: 'nodeId',
  noun: '节点',
  numbers: ['userId', 'nodeSort', 'auditConfigId'],
  filters: ['auditConfigId'],
  sort: 'nodeSort',
  readOnly: ['userName'],
  shown: ({ userId }, { db }) => ({ userName: db.find(accounts, userId)?.userName }),
  beforeSave: (node, _, call, replaced) => {
    ensureRight(call, 'AuditConfigMgrList');
    ownRecord(configs, node.auditConfigId, call, '该配置不存在');
    if (replaced) ensure(same(node.auditConfigId, replaced.auditConfigId), '节点不能移到其他配置');
    ensure(!isEmpty(node.nodeName), '请输入节点名称');
    ownRecord(accounts, node.userId, call, '请选择审核人');
    const ids = Array.isArray(node.fillDataIdList) ? node.fillDataIdList : [];
    node.fillDataIdList = ids.map(({ fillDataId }) => ({ fillDataId: Number(fillDataId) }));
  },
  // A new auditor takes over what waits at the node.
  afterSave: ({ nodeId, userId }, { db }) => {
    for (const task of waitingTasks(db).filter((row) => row.nodeId === nodeId)) {
      db.change(tasks, task, auditorOf(db, userId));
    }
  },
  beforeDelete: ({ nodeId }, call) => {
    ensureRight(call, 'AuditConfigMgrList');
    const isUsed = waitingTasks(call.db).some((task) => task.nodeId === nodeId);
    ensure(!isUsed, '该节点还有待审核的记录，不能删除');
  },
  sample: sampleNodes,
});

const tasks: Table<Task> = { id: 'recordId', sample: sampleTasks };
const copies: Table<Copy> = { id: 'recordId', sample: sampleCopies };

const waitingTasks = (db: Db) => db.rows(tasks).filter(({ auditResult }) => auditResult === 'I');

const auditorOf = (db: Db, userId: number) => ({
  auditUserId: userId,
  userName: db.find(accounts, userId)?.userName ?? '',
});

/** The nodes of a flow in the order in which items pass them. */
const nodesOf = (db: Db, auditConfigId: number) =>
  db
    .rows(nodes)
    .filter((node) => node.auditConfigId === auditConfigId)
    .sort((a, b) => Number(a.nodeSort) - Number(b.nodeSort));

/** The tenant's flows in the order in which an item looks for its own: the first of its type that has nodes. */
const configsInOrder = (call: Call) =>
  ownRows(configs, call)
    .reverse()
    .sort((a, b) => Number(a.auditConfigSort) - Number(b.auditConfigSort));

/** The first node that an item of this type passes. */
function firstNode(call: Call, auditTypeCode: string) {
  const flows = configsInOrder(call).filter((config) => config.auditTypeCode === auditTypeCode);
  const node = flows.flatMap(({ auditConfigId }) => nodesOf(call.db, auditConfigId))[0];
  ensure(node, `“${typeName(auditTypeCode)}”还没有审核流程，请先在审核配置中设置节点`);
  return node;
}

/** No user leaves while a flow leads to them. */
export function ensureNoAuditor(db: Db, userId: number) {
  const node = db.rows(nodes).find((row) => row.userId === userId);
  ensure(!node, `该用户是审核节点“${node?.nodeName}”的审核人，不能删除`);
}

type ItemName = Pick<Task, 'auditItemId' | 'auditTypeCode'>;

const of =
  ({ auditItemId, auditTypeCode }: ItemName) =>
  (row: ItemName) =>
    same(row.auditItemId, auditItemId) && row.auditTypeCode === auditTypeCode;

const tasksOf = (db: Db, item: ItemName) => db.rows(tasks).filter(of(item));

/** How far an item has come, told by its tasks. */
function stateOf(answers: Pick<Task, 'auditResult'>[]) {
  const isAnswered = (result: string) => answers.some(({ auditResult }) => auditResult === result);
  if (isAnswered('N')) return '4';
  if (!isAnswered('I')) return '3';
  return isAnswered('Y') ? '2' : '1';
}

const typeOf = <T>({ types: [type], typeOf: told }: Audit<T>, item: Partial<T>) => told?.(item) ?? type;

function addTask(call: Call, item: ItemName, { nodeId, nodeName, userId, auditConfigId }: AuditNodeDTO) {
  const auditor = auditorOf(call.db, userId);
  call.db.add(tasks, call.tenantId, { ...item, nodeId, nodeName, auditConfigId, ...auditor, auditResult: 'I' });
}

/**
 * Lets the records of a kind count only once every auditor agreed. Until the first has answered, their submitter may
 * change and delete them.
 */
export function audited<T>(audit: Audit<T>, kind: Kind<T>): Kind<T> {
  const [submitterId, submitterName] = audit.submitter;
  const [auditorId, auditorName] = audit.auditor;
  const nameOf = (item: Partial<T>): ItemName => ({
    auditItemId: Number(item[kind.id]),
    auditTypeCode: typeOf(audit, item),
  });
  const copyFor = ({ db, user }: Call, item: T) =>
    db.rows(copies).find((copy) => copy.userId === user.userId && of(nameOf(item))(copy));
  const ensureOpen = (item: Stored<T>, { db, user }: Call) => {
    ensure(same(item[submitterId], user.userId), `只能修改或删除自己提交的${kind.noun}`);
    ensure(stateOf(tasksOf(db, nameOf(item))) === '1', `该${kind.noun}已开始审核，不能修改或删除`);
  };

  return {
    ...kind,
    readOnly: [
      ...(kind.readOnly ?? []),
      ...[submitterId, submitterName, auditorId, auditorName, audit.stateKey],
      ...(['auditState', 'auditConfigId'] as (keyof T & string)[]),
    ],
    matches: (item, call) => {
      const { auditState } = call.body;
      const isOwn = same(item[submitterId], call.user.userId);
      const isInState = isEmpty(auditState) || stateOf(tasksOf(call.db, nameOf(item))) === auditState;
      return isInState && (isOwn || !!copyFor(call, item)) && (kind.matches?.(item, call) ?? true);
    },
    shown: (item, call) => {
      const answers = tasksOf(call.db, nameOf(item));
      const waiting = answers.find(({ auditResult }) => auditResult === 'I');
      const copy = copyFor(call, item);
      return {
        ...kind.shown?.(item, call),
        auditState: stateOf(answers),
        auditConfigId: answers[0]?.auditConfigId ?? null,
        [submitterName]: nameNow(call.db, item[submitterId], item[submitterName]),
        [auditorId]: waiting?.auditUserId ?? null,
        [auditorName]: waiting ? nameNow(call.db, waiting.auditUserId, waiting.userName) : null,
        ccRecordId: copy?.recordId ?? null,
        ccRecordState: copy?.ccRecordState ?? null,
      };
    },
    beforeSave: (item, others, call, replaced) => {
      const { user } = call;
      if (replaced) ensureOpen(replaced, call);
      else Object.assign(item as object, { [submitterId]: user.userId, [submitterName]: user.userName });
      kind.beforeSave?.(item, others, call, replaced);
      if (!replaced) firstNode(call, typeOf(audit, item));
    },
    afterSave: (item, call, replaced) => {
      kind.afterSave?.(item, call, replaced);
      if (replaced) return;
      const name = nameOf(item);
      const node = firstNode(call, name.auditTypeCode);
      addTask(call, name, node);
      for (const { ownerId, memberId: userId } of call.db.rows(ccUsers)) {
        if (ownerId !== node.auditConfigId || userId === call.user.userId) continue;
        call.db.add(copies, call.tenantId, { ...name, userId, ccRecordState: '0AA' });
      }
    },
    beforeDelete: (item, call) => {
      ensureOpen(item, call);
      kind.beforeDelete?.(item, call);
    },
    afterDelete: (item, call) => {
      const isOfItem = of(nameOf(item));
      for (const task of call.db.rows(tasks).filter(isOfItem)) call.db.remove(tasks, task);
      for (const copy of call.db.rows(copies).filter(isOfItem)) call.db.remove(copies, copy);
      kind.afterDelete?.(item, call);
    },
  };
}

const inWords = <T>({ stateKey }: Audit<T>, item: object) => ({
  ...item,
  [stateKey]: states[(item as { auditState: string }).auditState],
});

// Other areas call these while the files still load: only functions that are declared exist by then.

/** Answers a list of the user's own items and those copied to them. */
export function listItems<T>(audit: Audit<T>) {
  return (call: Call): PageResult<object> => {
    const found = audit.kind().list(call);
    return { ...found, dataList: found.dataList.map((item) => inWords(audit, item as object)) };
  };
}

/** Tells a submitter who will audit first. */
export function reviewer<T>(audit: Audit<T>) {
  return (call: Call): object => {
    const { userId } = firstNode(call, typeOf(audit, call.body as Partial<T>));
    return { userId, userName: auditorOf(call.db, userId).userName };
  };
}

/** The item of a task, with how its kind is audited. */
function itemOf({ auditItemId, auditTypeCode }: ItemName, db: Db) {
  const audit = audits().find(({ types: ownTypes }) => ownTypes.includes(auditTypeCode))!;
  return { audit, item: db.find(audit.kind(), auditItemId)! };
}

/** What a node's auditor has to add. */
function askedOf({ nodeId, auditTypeCode }: Task, db: Db) {
  const ids = db.find(nodes, nodeId)?.fillDataIdList.map(({ fillDataId }) => fillDataId) ?? [];
  return fillData.filter(({ type, fillDataId }) => type === auditTypeCode && ids.includes(fillDataId));
}

function withItem(task: Stored<Task>, call: Call) {
  const { audit, item } = itemOf(task, call.db);
  const kind = audit.kind();
  const shown = kind.get({ ...call, body: { [kind.id]: item[kind.id] } });
  const fillDataList = askedOf(task, call.db).map((asked) => asked.fillData);
  return { ...task, fillDataList, [audit.itemKey]: [inWords(audit, shown)] };
}

/** The user's tasks on items of these types, the newest first. */
const listTasks =
  (auditTypes: readonly string[]) =>
  (call: Call): PageResult<object> => {
    const { db, body, user } = call;
    const found = db
      .rows(tasks)
      .filter(({ auditUserId, auditTypeCode }) => auditUserId === user.userId && auditTypes.includes(auditTypeCode))
      .filter(({ auditResult }) => isEmpty(body.auditResult) || auditResult === body.auditResult)
      .filter(({ auditResult }) => auditResult !== body.excludeAuditResult);
    return page(found.reverse(), body, (task) => withItem(task, call));
  };

function ownTask({ db, body, user }: Call) {
  const task = db.find(tasks, body.recordId);
  ensure(task?.auditUserId === user.userId, '该审核任务不存在');
  return task;
}

/** What an agreeing auditor adds to an item; what it holds already stays. */
function addedTo(item: Body, task: Task, { db, body }: Call) {
  const missing = askedOf(task, db).filter(({ key }) => isEmpty(item[key]) || Number(item[key]) === 0);
  return missing.map(({ key, fillDataDesc }) => {
    ensure(!isEmpty(body[key]), `请填写${fillDataDesc}`);
    return [key, numericKeys.includes(key) ? asNumber(body[key]) : String(body[key])] as const;
  });
}

/** Takes the one answer to a task, and leads its item on to the next node or to its end. */
function answer(call: Call) {
  const { db, body } = call;
  const { auditResult } = body;
  const task = ownTask(call);
  ensure(task.auditResult === 'I', '该任务已审核，不能再次审核');
  ensure(auditResult === 'Y' || auditResult === 'N', '请选择审核批复');
  const { audit, item } = itemOf(task, db);
  const added = auditResult === 'Y' ? addedTo(item, task, call) : [];
  if (added.length) db.change(audit.kind(), item, Object.fromEntries(added));
  db.change(tasks, task, { auditResult, auditOpinion: String(body.auditOpinion ?? '') });
  if (auditResult === 'N') return true;

  const passed = tasksOf(db, task).map(({ nodeId }) => nodeId);
  const next = nodesOf(db, task.auditConfigId).find(({ nodeId }) => !passed.includes(nodeId));
  if (next) addTask(call, { auditItemId: task.auditItemId, auditTypeCode: task.auditTypeCode }, next);
  else audit.approve?.(item, call);
  return true;
}

function listAnswers(call: Call) {
  const { auditItemId, auditTypeCode, excludeAuditResult } = call.body;
  const isOfItem = of({ auditItemId, auditTypeCode } as ItemName);
  return ownRows(tasks, call)
    .filter((task) => isOfItem(task) && task.auditResult !== excludeAuditResult)
    .map((task) => ({ ...task, userName: nameNow(call.db, task.auditUserId, task.userName) }))
    .reverse();
}

function markCopy({ db, body, user }: Call) {
  const copy = db.find(copies, body.recordId);
  ensure(copy?.userId === user.userId, '该抄送记录不存在');
  return db.change(copies, copy, { ccRecordState: body.ccRecordState === '0AB' ? '0AB' : '0AA' });
}

function listCopied(call: Call) {
  const { auditConfigId } = ownRecord(configs, call.body.auditConfigId, call, '该配置不存在');
  const links = call.db.rows(ccUsers).filter(({ ownerId }) => ownerId === auditConfigId);
  return page(links, call.body, ({ linkId, memberId, gmtCreated }): AuditCcConfigDTO => {
    const { userName } = auditorOf(call.db, memberId);
    return { ccConfigId: linkId, auditConfigId, userName, gmtCreated };
  });
}

function saveCopied(call: Call) {
  ensureRight(call, 'AuditConfigMgrList');
  const { auditConfigId } = ownRecord(configs, call.body.auditConfigId, call, '该配置不存在');
  const isUser = (id: number) => call.db.find(accounts, id)?.tenantId === call.tenantId;
  return saveSelection(call, ccUsers, auditConfigId, ['selUserIdList', 'oldSelUserIdList'], isUser);
}

function removeCopied(call: Call) {
  ensureRight(call, 'AuditConfigMgrList');
  call.db.remove(ccUsers, ownRecord(ccUsers, call.body.ccConfigId, call, '该员工已不在抄送人中'));
  return true;
}

function auditorNamed(call: Call) {
  const found = ownRows(accounts, call).find(({ userName }) => userName === call.body.userName);
  ensure(found, '该员工不存在');
  return { userId: found.userId, userName: found.userName };
}

const tasksPath = '/biz/audit/node/record';

export const auditsRoutes: Routes = {
  ...configs.routes,
  ...savedByAdd(nodes, '/biz/audit/node'),
  'POST /biz/audit/config/listDesc': (call) =>
    page(configsInOrder(call), call.body, (config) => ({ ...config, auditTypeName: typeName(config.auditTypeCode) })),
  'POST /biz/audit/type/list': typesFor,
  'POST /biz/audit/type/getAuditTypeByName': (call) => {
    const type = typesFor(call).find(({ auditTypeName }) => auditTypeName === call.body.auditTypeName);
    ensure(type, '该审核类型不存在');
    return type;
  },
  'POST /biz/audit/fill/data/list': ({ body }) =>
    page(
      fillData.filter(({ type }) => type === body.auditTypeCode),
      body,
      ({ type, key, ...data }): AuditFillDataDTO => data,
    ),
  'POST /biz/audit/node/getAuditStaffByName': auditorNamed,
  'POST /biz/audit/cc/config/list': listCopied,
  'POST /biz/audit/cc/config/add': saveCopied,
  'DELETE /biz/audit/cc/config/delete': removeCopied,
  'POST /biz/audit/cc/record/modify': markCopy,
  [`POST ${tasksPath}/paymentAuditList`]: (call) => listTasks(paymentAudit.types)(call),
  [`POST ${tasksPath}/auditList`]: (call) => listTasks([...purchaseAudit.types, ...movementAudit.types])(call),
  [`POST ${tasksPath}/get`]: (call) => withItem(ownTask(call), call),
  [`POST ${tasksPath}/auditListByItemId`]: listAnswers,
  [`POST ${tasksPath}/paymentAuditAdd`]: answer,
  [`POST ${tasksPath}/auditAdd`]: answer,
  [`POST ${tasksPath}/inventoryAuditAdd`]: answer,
};
