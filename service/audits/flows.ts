/*
 * Sets up how items are audited: a config for each flow, its ordered nodes with one auditor each,
 * and the users who get copies. The generic record routes do the storing, while the hooks given
 * here check rights and references and keep dependent rows in step. Waiting tasks tie this setup
 * to running audits: they block deletions and follow a node to its new auditor. The remaining
 * routes are lookups for forms and the upkeep of copied users.
 */
import type { AuditCcConfigDTO, AuditFillDataDTO } from '../../src/pages/audits/records';
import { accounts } from '../account/tables';
import { ensure, ensureFilled, ensureRight, same, type Call, type Routes } from '../core/call';
import { saveSelection, unlink } from '../core/links';
import { byNameIn, isOwnIn, ownRecord, ownRows, page, records } from '../core/records';
import { auditorOf, configsInOrder, typeName, typesFor, waitingTasks } from './facts';
import { auditConfigs, auditNodes, auditTasks, ccUsers } from './tables';
import { fillData } from './tasks';

const auditConfigKind = records('/biz/audit/config', auditConfigs, {
  noun: '配置',
  numbers: ['auditConfigSort'],
  readOnly: ['auditTypeName'],
  shown: ({ auditTypeCode }) => ({ auditTypeName: typeName(auditTypeCode) }),
  beforeSave: (config, _, call) => {
    ensureRight(call, 'AuditConfigMgrList');
    ensureFilled(config, { auditConfigName: '请输入审核名称' });
    // The list depends on the caller, so a type code that is not offered to this caller is refused
    // even if it exists.
    ensure(
      typesFor(call).some(({ auditTypeCode }) => auditTypeCode === config.auditTypeCode),
      '请选择审核类型',
    );
  },
  beforeDelete: ({ auditConfigId }, call) => {
    ensureRight(call, 'AuditConfigMgrList');
    // Answered tasks do not block the deletion. A waiting one does, because answer in tasks.ts
    // still has to find its next step among the config's nodes.
    const isUsed = waitingTasks(call.db).some((task) => task.auditConfigId === auditConfigId);
    ensure(!isUsed, '该配置下还有待审核的记录，不能删除');
  },
  afterDelete: ({ auditConfigId }, { db }) => {
    db.removeWhere(auditNodes, (node) => node.auditConfigId === auditConfigId);
    unlink(db, ccUsers, 'ownerId', auditConfigId);
  },
});

const auditNodeKind = records('/biz/audit/node', auditNodes, {
  noun: '节点',
  addReplaces: true,
  numbers: ['userId', 'nodeSort', 'auditConfigId'],
  filters: ['auditConfigId'],
  sort: 'nodeSort',
  readOnly: ['userName'],
  shown: ({ userId }, { db }) => ({ userName: db.find(accounts, userId)?.userName }),
  beforeSave: (node, _, call, replaced) => {
    ensureRight(call, 'AuditConfigMgrList');
    ownRecord(auditConfigs, node.auditConfigId, call, '该配置不存在');
    // Tasks carry auditConfigId beside nodeId, so a node that changed config would leave its tasks
    // pointing at the old flow.
    if (replaced) ensure(same(node.auditConfigId, replaced.auditConfigId), '节点不能移到其他配置');
    ensureFilled(node, { nodeName: '请输入节点名称' });
    ownRecord(accounts, node.userId, call, '请选择审核人');
    // A list that is missing or no array asks for nothing. The check for empty entries must
    // precede the destructuring, which would throw on null.
    const ids = Array.isArray(node.fillDataIdList) ? node.fillDataIdList : [];
    ensure(ids.every(Boolean), '请选择补充数据');
    // Ids become numbers because askedOf in tasks.ts compares them strictly: a stored "5" would
    // not match 5.
    node.fillDataIdList = ids.map(({ fillDataId }) => ({ fillDataId: Number(fillDataId) }));
  },
  // A new auditor takes over what waits at the node.
  afterSave: ({ nodeId, userId }, { db }) => {
    for (const task of waitingTasks(db).filter((row) => row.nodeId === nodeId)) {
      db.change(auditTasks, task, auditorOf(db, userId));
    }
  },
  beforeDelete: ({ nodeId }, call) => {
    ensureRight(call, 'AuditConfigMgrList');
    const isUsed = waitingTasks(call.db).some((task) => task.nodeId === nodeId);
    ensure(!isUsed, '该节点还有待审核的记录，不能删除');
  },
});

function listCopied(call: Call) {
  const { auditConfigId } = ownRecord(auditConfigs, call.body.auditConfigId, call, '该配置不存在');
  const links = call.db.rows(ccUsers).filter(({ ownerId }) => ownerId === auditConfigId);
  // The link's own id goes out as ccConfigId, the value that removeCopied takes back.
  return page(links, call.body, ({ linkId, memberId, gmtCreated }): AuditCcConfigDTO => {
    const { userName } = auditorOf(call.db, memberId);
    return { ccConfigId: linkId, auditConfigId, userName, gmtCreated };
  });
}

function saveCopied(call: Call) {
  ensureRight(call, 'AuditConfigMgrList');
  const { auditConfigId } = ownRecord(auditConfigs, call.body.auditConfigId, call, '该配置不存在');
  return saveSelection(call, ccUsers, auditConfigId, ['selUserIdList', 'oldSelUserIdList'], isOwnIn(accounts, call));
}

function removeCopied(call: Call) {
  ensureRight(call, 'AuditConfigMgrList');
  call.db.remove(ccUsers, ownRecord(ccUsers, call.body.ccConfigId, call, '该员工已不在抄送人中'));
  return true;
}

function auditorNamed(call: Call) {
  // Two matches decide it: none is an unknown name, one is the answer, and a second makes the name
  // ambiguous.
  const [found, namesake] = ownRows(accounts, call).filter(({ userName }) => userName === call.body.userName);
  ensure(found, '该员工不存在');
  // The phone names nothing else, and the wrong one would approve payments.
  ensure(!namesake, `有多名员工叫“${found.userName}”，请先在角色管理中区分姓名`);
  return { userId: found.userId, userName: found.userName };
}

/**
 * The literal keys follow the spreads, so they would win over a generated route of the same path.
 * The fill data list drops type and key, which serve only the matching in tasks.ts.
 */
export const auditFlowRoutes: Routes = {
  ...auditConfigKind.routes,
  ...auditNodeKind.routes,
  'POST /biz/audit/config/listDesc': (call) =>
    page(configsInOrder(call), call.body, (config) => ({ ...config, auditTypeName: typeName(config.auditTypeCode) })),
  'POST /biz/audit/type/list': typesFor,
  'POST /biz/audit/type/getAuditTypeByName': (call) =>
    byNameIn(typesFor(call), 'auditTypeName', '该审核类型不存在')(call),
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
};
