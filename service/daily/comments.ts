import type { HarvestDiscussDTO, MessageBoardDTO } from '../../src/pages/daily/records';
import { nameNow } from '../account/login';
import { ensure, isEmpty, same, type Call, type Routes } from '../core/call';
import { dailies, harvests } from './dailies';
import type { Db, Stored, Table } from '../core/db';
import { dropReminders, remind } from './reminders';
import { page } from '../core/records';
import { sampleComments } from './samples/daily';

/** What a comment stands on: "D" a daily report, "C" a post. */
export type Thread = 'D' | 'C';

export interface Comment {
  commentId: number;
  thread: Thread;
  recordId: number;
  parentId: number | null;
  content: string;
  userId: number;
  operatorName: string;
}

const comments: Table<Comment> = { id: 'commentId', sample: sampleComments };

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

/** The comments on a record itself, oldest first. */
export const commentsOn = (db: Db, thread: Thread, recordId: number) =>
  db.rows(comments).filter((row) => row.thread === thread && row.recordId === recordId && row.parentId === null);

const answersTo = (db: Db, commentId: unknown) => db.rows(comments).filter(({ parentId }) => same(parentId, commentId));

export function dropComments(db: Db, thread: Thread, recordId: number) {
  const gone = db.rows(comments).filter((row) => row.thread === thread && row.recordId === recordId);
  for (const comment of gone) {
    dropReminders(db, [thread], comment.commentId);
    db.remove(comments, comment);
  }
}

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
  thread === 'D' ? dailies.get({ ...call, body: { dailyId: id } }) : harvests.get({ ...call, body: { harvestId: id } });

/** A parent alone decides which comments are answers to it, whatever record is named beside it. */
function parentIn(thread: Thread, { db, body }: Call) {
  const asked = body[words[thread].parent];
  if (isEmpty(asked)) return undefined;
  const parent = db.find(comments, asked);
  ensure(parent?.thread === thread, '该留言不存在');
  return parent;
}

const listComments = (thread: Thread) => (call: Call) => {
  const { db, body } = call;
  const parent = parentIn(thread, call);
  const recordId = Number(parent?.recordId ?? body[words[thread].record]);
  recordOf(thread, recordId, call);
  const found = parent ? answersTo(db, parent.commentId) : commentsOn(db, thread, recordId);
  return page(found.reverse(), body, (comment) => shown(comment, db));
};

const addComment = (thread: Thread) => (call: Call) => {
  const { db, body, tenantId, user } = call;
  const parent = parentIn(thread, call);
  const record = recordOf(thread, parent?.recordId ?? body[words[thread].record], call);
  const content = body[words[thread].content];
  ensure(!isEmpty(content), '请输入留言内容');
  const { commentId } = db.add(comments, tenantId, {
    thread,
    recordId: 'dailyId' in record ? record.dailyId : record.harvestId,
    parentId: parent?.commentId ?? null,
    content: String(content),
    userId: user.userId,
    operatorName: user.userName,
  });
  remind(call, thread, commentId, record.userId);
  return true;
};

const routesOf = (thread: Thread): Routes => {
  const { path } = words[thread];
  return { [`POST ${path}/list`]: listComments(thread), [`POST ${path}/add`]: addComment(thread) };
};

export const commentRoutes: Routes = { ...routesOf('D'), ...routesOf('C') };
