import type { AuditNodeDTO, AuditNodeRecordDTO } from '../../src/pages/audits/records';
import { nameNow } from '../account/accounts';
import { ensure, isEmpty, same, type Body, type Call, type Routes } from '../core/call';
import type { Db, Stored, Table } from '../core/db';
import { membersOf } from '../core/links';
import { records, type Kind, type RecordKind } from '../core/records';
import { auditorOf, firstNode, isOf, stateOf, tasksOf, type ItemKey } from './facts';
import { auditConfigs, auditCopies, auditTasks, ccUsers } from './tables';

/** How records of one kind are audited, and by which keys and paths they tell of it. */
export interface Audit<T> {
  types: readonly string[];
  /** Tells the type of an item, where the kind has several. */
  typeOf?: (item: Partial<T>) => string;
  /** Tells the audited records, where the table has others too. */
  covers?: (item: Partial<T>) => boolean;
  /** The keys of the submitter's id and name; a name that is typed belongs to `handlerKey`. */
  submitter: readonly [id: keyof T & string, name?: keyof T & string];
  /** The key of a typed name, whose user owns the item beside the submitter. */
  handlerKey?: keyof T & string;
  auditor: readonly [id: keyof T & string, name: keyof T & string];
  /** The key of the last answer's day: items that tell it name their last auditor too, once they are finished. */
  answeredKey?: keyof T & string;
  /** The key under which lists tell the state in words. */
  stateKey: keyof T & string;
  /** The key under which a task carries its item. */
  itemKey: keyof AuditNodeRecordDTO;
  /** The last word of the path that lists the user's own items and those copied to them, with their state in words. */
  listPath: string;
  /** Makes an item count when the last auditor agrees; nothing is noted yet, so that it can refuse. */
  approve?: (item: Stored<T>, call: Call) => void;
}

interface AuditedKind<T> {
  audit: Audit<T>;
  kind: RecordKind<T>;
}

/** The audited kinds by the types of their items; each area brings its own as it loads. */
const auditedKinds = new Map<string, AuditedKind<Body>>();

const states: Record<string, string> = { 1: '发起审核', 2: '审核中', 3: '审核通过', 4: '审核驳回' };

/** Leaves the records that nobody audits to the plain kind. */
function onlyCovered<T>(covers: (item: Partial<T>) => boolean, ofAudited: Kind<T>, plain: Kind<T>): Kind<T> {
  const kindOf = (item: Partial<T>) => (covers(item) ? ofAudited : plain);
  return {
    ...ofAudited,
    matches: (item, call) => kindOf(item).matches?.(item, call) ?? true,
    shown: (item, call) => kindOf(item).shown?.(item, call) ?? {},
    beforeSave: (item, others, call, replaced) => kindOf(replaced ?? item).beforeSave?.(item, others, call, replaced),
    afterSave: (item, call, replaced) => kindOf(item).afterSave?.(item, call, replaced),
    beforeDelete: (item, call) => kindOf(item).beforeDelete?.(item, call),
    afterDelete: (item, call) => kindOf(item).afterDelete?.(item, call),
  };
}

const typeOf = <T>({ types: [type], typeOf: told }: Audit<T>, item: Partial<T>) => told?.(item) ?? type;

export function addTask(call: Call, item: ItemKey, { nodeId, nodeName, userId, auditConfigId }: AuditNodeDTO) {
  const auditor = auditorOf(call.db, userId);
  call.db.add(auditTasks, call.tenantId, { ...item, nodeId, nodeName, auditConfigId, ...auditor, auditResult: 'I' });
}

/** Whether a user may change an item, and finds it among their own. */
export function isOwner<T>({ submitter: [submitterId], handlerKey }: Audit<T>, item: T, { db, user }: Call) {
  if (same(item[submitterId], user.userId)) return true;
  // Who bears the submitter's own name is somebody else.
  const isNamesake = nameNow(db, item[submitterId], null) === user.userName;
  return !!handlerKey && !isNamesake && same(item[handlerKey], user.userName);
}

function audited<T>(audit: Audit<T>, { id }: Table<T>, kind: Kind<T>): Kind<T> {
  const { answeredKey } = audit;
  const [submitterId, submitterName] = audit.submitter;
  const [auditorId, auditorName] = audit.auditor;
  const keyOf = (item: Partial<T>): ItemKey => ({
    auditItemId: Number(item[id]),
    auditTypeCode: typeOf(audit, item),
  });
  const copyFor = ({ db, user }: Call, item: T, userId = user.userId) =>
    db.rows(auditCopies).find((copy) => copy.userId === userId && isOf(keyOf(item))(copy));
  const ensureOpen = (item: Stored<T>, call: Call) => {
    ensure(isOwner(audit, item, call), `只能修改或删除自己提交的${kind.noun}`);
    ensure(stateOf(tasksOf(call.db, keyOf(item))) === '1', `该${kind.noun}已开始审核，不能修改或删除`);
  };

  const made: Kind<T> = {
    ...kind,
    readOnly: [
      ...(kind.readOnly ?? []),
      ...[submitterId, submitterName ?? submitterId, auditorId, auditorName, audit.stateKey],
      ...(['auditState', 'auditConfigId'] as (keyof T & string)[]),
    ],
    matches: (item, call) => {
      const { auditState } = call.body;
      const isInState = isEmpty(auditState) || stateOf(tasksOf(call.db, keyOf(item))) === auditState;
      return isInState && (isOwner(audit, item, call) || !!copyFor(call, item)) && (kind.matches?.(item, call) ?? true);
    },
    shown: (item, call) => {
      const answers = tasksOf(call.db, keyOf(item));
      const waiting = answers.find(({ auditResult }) => auditResult === 'I');
      const auditor = waiting ?? (answeredKey && answers.at(-1));
      const answered = answers.findLast(({ auditResult }) => auditResult !== 'I');
      const copy = copyFor(call, item);
      return {
        ...kind.shown?.(item, call),
        auditState: stateOf(answers),
        // A flow can be deleted once nothing waits in it.
        auditConfigId: call.db.find(auditConfigs, answers[0]?.auditConfigId)?.auditConfigId ?? null,
        ...(submitterName && { [submitterName]: nameNow(call.db, item[submitterId], item[submitterName]) }),
        [auditorId]: auditor ? auditor.auditUserId : null,
        [auditorName]: auditor ? nameNow(call.db, auditor.auditUserId, auditor.userName) : null,
        ...(answeredKey && answered && { [answeredKey]: answered.gmtModified!.slice(0, 10) }),
        ccRecordId: copy?.recordId ?? null,
        ccRecordState: copy?.ccRecordState ?? null,
      };
    },
    beforeSave: (item, others, call, replaced) => {
      const { user } = call;
      if (replaced) ensureOpen(replaced, call);
      else
        Object.assign(
          item as object,
          { [submitterId]: user.userId },
          submitterName && { [submitterName]: user.userName },
        );
      kind.beforeSave?.(item, others, call, replaced);
      firstNode(call, typeOf(audit, item));
    },
    afterSave: (item, call, replaced) => {
      kind.afterSave?.(item, call, replaced);
      const key = keyOf(item);
      // An edited item begins anew, with a new task: a form opened before shows what nobody asks for any more.
      call.db.removeWhere(auditTasks, isOf(key));
      const node = firstNode(call, key.auditTypeCode);
      addTask(call, key, node);
      const receivers = membersOf(call.db, ccUsers, node.auditConfigId).filter((id) => !same(id, item[submitterId]));
      call.db.removeWhere(auditCopies, (copy) => isOf(key)(copy) && !receivers.includes(copy.userId));
      for (const userId of receivers.filter((id) => !copyFor(call, item, id))) {
        call.db.add(auditCopies, call.tenantId, { ...key, userId, ccRecordState: '0AA' });
      }
    },
    beforeDelete: (item, call) => {
      ensureOpen(item, call);
      kind.beforeDelete?.(item, call);
    },
    afterDelete: (item, call) => {
      const isOfItem = isOf(keyOf(item));
      call.db.removeWhere(auditTasks, isOfItem);
      call.db.removeWhere(auditCopies, isOfItem);
      kind.afterDelete?.(item, call);
    },
  };
  return audit.covers ? onlyCovered(audit.covers, made, kind) : made;
}

export const inWords = <T>({ stateKey }: Audit<T>, item: object) => ({
  ...item,
  [stateKey]: states[(item as { auditState: string }).auditState],
});

/**
 * Answers a table's plain paths, whose records count only once every auditor agreed. Until the first has answered,
 * their submitter may change and delete them.
 */
export function auditedRecords<T extends object>(path: string, table: Table<T>, audit: Audit<T>, kind: Kind<T>) {
  const made = records(path, table, audited(audit, table, kind));
  for (const type of audit.types) auditedKinds.set(type, { audit, kind: made } as unknown as AuditedKind<Body>);
  const routes: Routes = {
    ...made.routes,
    [`POST ${path}/${audit.listPath}`]: (call) => {
      const found = made.list(call);
      return { ...found, dataList: found.dataList.map((item) => inWords(audit, item)) };
    },
    // Tells a submitter who will audit first.
    [`POST ${path}/reviewer`]: (call) => {
      const { userId } = firstNode(call, typeOf(audit, call.body as Partial<T>));
      return { userId, userName: auditorOf(call.db, userId).userName };
    },
  };
  return { ...made, routes };
}

/** The item of a task, with how its kind is audited. */
export function itemOf({ auditItemId, auditTypeCode }: ItemKey, db: Db) {
  const found = auditedKinds.get(auditTypeCode)!;
  return { ...found, item: db.find(found.kind.table, auditItemId)! };
}
