/*
 * Lists and adds comments on daily reports (thread D) and harvests (thread C) with one set of
 * handlers. The words table gives each thread its path and field names, while stored comments keep
 * one common shape that is renamed on the way out. Both handlers settle the parent first, then
 * fetch the record as the calling user, and only then read or write comments.
 */
import type { HarvestDiscussDTO, MessageBoardDTO } from '../../src/pages/daily/records';
import { nameNow } from '../account/accounts';
import { ensure, ensureFilled, isEmpty, type Call, type Routes } from '../core/call';
import type { Db, Stored } from '../core/db';
import { page } from '../core/records';
import { dailyKind, harvestKind } from './dailies';
import { answersTo, commentsOn, remind } from './facts';
import { comments, type Comment, type Thread } from './tables';

/** What the two kinds of threads call the same things. */
const words = {
  D: {
    path: '/biz/portal/message/board',
    id: 'messageId',
    record: 'messageFkId',
    parent: 'parentMessageId',
    content: 'messageContent',
    operator: 'operatorName',
  },
  C: {
    path: '/biz/harvest/discuss',
    id: 'discussId',
    record: 'harvestId',
    parent: 'parentDiscussId',
    content: 'discussContent',
    operator: 'discussOperatorName',
  },
} as const;

/** A comment under the keys of its thread. */
function shown({ thread, ...comment }: Stored<Comment>, db: Db) {
  const { id, record, parent, content, operator } = words[thread];
  return {
    [id]: comment.commentId,
    [record]: comment.recordId,
    [parent]: comment.parentId,
    [content]: comment.content,
    [operator]: nameNow(db, comment.userId, comment.operatorName),
    ...(thread === 'D' && { messageFkType: 'D' }),
    messageNum: answersTo(db, comment.commentId).length,
    gmtCreated: comment.gmtCreated,
  } as unknown as MessageBoardDTO | HarvestDiscussDTO;
}

export function commentById(db: Db, commentId: number) {
  const comment = db.find(comments, commentId);
  return comment && shown(comment, db);
}

/** The record of a thread; a user reads and comments only what they may see. */
const recordOf = (thread: Thread, id: unknown, call: Call) =>
  thread === 'D'
    ? dailyKind.get({ ...call, body: { dailyId: id } })
    : harvestKind.get({ ...call, body: { harvestId: id } });

/** A parent alone decides which comments are answers to it, whatever record is named beside it. */
function parentIn(thread: Thread, { db, body }: Call) {
  const asked = body[words[thread].parent];
  if (isEmpty(asked)) return undefined;
  const parent = db.find(comments, asked);
  // Comments of both threads share one table, so an id from the other thread is refused here like
  // an unknown one.
  ensure(parent?.thread === thread, '该留言不存在');
  return parent;
}

const listComments = (thread: Thread) => (call: Call) => {
  const { db, body } = call;
  const parent = parentIn(thread, call);
  // If comment 7 belongs to report 3, asking for its answers while naming report 9 still checks
  // and reads report 3.
  const recordId = Number(parent?.recordId ?? body[words[thread].record]);
  // The result goes unused: the call is here so that a record the user can't get stops the list.
  recordOf(thread, recordId, call);
  // Both lookups filter into a fresh array, so reversing it in place below, to put the newest
  // first, leaves the table's order alone.
  const found = parent ? answersTo(db, parent.commentId) : commentsOn(db, thread, recordId);
  return page(found.reverse(), body, (comment) => shown(comment, db));
};

const addComment = (thread: Thread) => (call: Call) => {
  const { db, body, tenantId, user } = call;
  const parent = parentIn(thread, call);
  const record = recordOf(thread, parent?.recordId ?? body[words[thread].record], call);
  const { content } = words[thread];
  ensureFilled(body, { [content]: '请输入留言内容' });
  // The record's id is taken from the fetched record, not from the body, so the comment hangs on
  // exactly what was checked.
  const { commentId } = db.add(comments, tenantId, {
    thread,
    recordId: 'dailyId' in record ? record.dailyId : record.harvestId,
    parentId: parent?.commentId ?? null,
    content: String(body[content]),
    userId: user.userId,
    operatorName: user.userName,
  });
  // The record's author is told, even when this answers someone else's comment; remind skips
  // authors who comment on their own record. The thread letter doubles as the reminder's kind,
  // which dropComments relies on.
  remind(call, thread, commentId, record.userId);
  return true;
};

const routesOf = (thread: Thread): Routes => {
  const { path } = words[thread];
  return { [`POST ${path}/list`]: listComments(thread), [`POST ${path}/add`]: addComment(thread) };
};

export const commentRoutes: Routes = { ...routesOf('D'), ...routesOf('C') };
