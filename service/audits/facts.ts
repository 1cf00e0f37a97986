import type { AuditTypeDTO } from '../../src/pages/audits/records';
import { accounts } from '../account/tables';
import { ensure, same, type Call } from '../core/call';
import type { Db } from '../core/db';
import { ownRows } from '../core/records';
import type { Line } from '../menus';
import { linesOf } from '../organisation/facts';
import { auditConfigs, auditNodes, auditTasks, type AuditTask } from './tables';

/** The audited types of each business. */
const types: { [business in Line]?: AuditTypeDTO[] } = {
  refractory: [
    { auditTypeCode: 'PAYMENT_AUDIT', auditTypeName: '付款申请' },
    { auditTypeCode: 'MATERIAL_PURCHASE', auditTypeName: '原料采购' },
    { auditTypeCode: 'MATERIAL_INVENTORY_I', auditTypeName: '原料入库' },
    { auditTypeCode: 'MATERIAL_INVENTORY_O', auditTypeName: '原料出库' },
  ],
  hospital: [
    { auditTypeCode: 'STORAGE_IN_M', auditTypeName: '物资入库' },
    { auditTypeCode: 'STORAGE_OUT_M', auditTypeName: '物资出库' },
    { auditTypeCode: 'MEDICINE_STORAGE_IN', auditTypeName: '药品入库' },
  ],
};

export const typesFor = ({ db, tenantId }: Call) => linesOf(tenantId, db).flatMap((business) => types[business] ?? []);

export const typeName = (code: string) =>
  Object.values(types)
    .flat()
    .find(({ auditTypeCode }) => auditTypeCode === code)?.auditTypeName;

export const waitingTasks = (db: Db) => db.rows(auditTasks).filter(({ auditResult }) => auditResult === 'I');

export const auditorOf = (db: Db, userId: number) => ({
  auditUserId: userId,
  userName: db.find(accounts, userId)?.userName ?? '',
});

/** The nodes of a flow in the order in which items pass them. */
export const nodesOf = (db: Db, auditConfigId: number) =>
  db
    .rows(auditNodes)
    .filter((node) => node.auditConfigId === auditConfigId)
    .sort((a, b) => Number(a.nodeSort) - Number(b.nodeSort));

/** The tenant's flows in the order in which an item looks for its own: the first of its type that has nodes. */
export const configsInOrder = (call: Call) =>
  ownRows(auditConfigs, call)
    .reverse()
    .sort((a, b) => Number(a.auditConfigSort) - Number(b.auditConfigSort));

/** The first node that an item of this type passes. */
export function firstNode(call: Call, auditTypeCode: string) {
  const flows = configsInOrder(call).filter((config) => config.auditTypeCode === auditTypeCode);
  const node = flows.flatMap(({ auditConfigId }) => nodesOf(call.db, auditConfigId))[0];
  ensure(node, `“${typeName(auditTypeCode)}”还没有审核流程，请先在审核配置中设置节点`);
  return node;
}

/** No user leaves while a flow leads to them. */
export function ensureNoAuditor(db: Db, userId: number) {
  const node = db.rows(auditNodes).find((row) => row.userId === userId);
  ensure(!node, `该用户是审核节点“${node?.nodeName}”的审核人，不能删除`);
}

export type ItemKey = Pick<AuditTask, 'auditItemId' | 'auditTypeCode'>;

export const isOf =
  ({ auditItemId, auditTypeCode }: ItemKey) =>
  (row: ItemKey) =>
    same(row.auditItemId, auditItemId) && row.auditTypeCode === auditTypeCode;

export const tasksOf = (db: Db, item: ItemKey) => db.rows(auditTasks).filter(isOf(item));

/** How far an item has come, told by its tasks. */
export function stateOf(answers: Pick<AuditTask, 'auditResult'>[]) {
  const isAnswered = (result: string) => answers.some(({ auditResult }) => auditResult === result);
  if (isAnswered('N')) return '4';
  if (!isAnswered('I')) return '3';
  return isAnswered('Y') ? '2' : '1';
}
