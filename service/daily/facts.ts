import type { DailyDTO } from '../../src/pages/daily/records';
import { same, type Call } from '../core/call';
import type { Db, Stored } from '../core/db';
import { membersOf } from '../core/links';
import { departmentsOf } from '../organisation/facts';
import { holders, jobs, tenants } from '../organisation/tables';
import { comments, reminders, shares, type Reminder, type Thread } from './tables';

export const SUBMITTED = '0AA';

export const DRAFT = '0BB';

/** Who scores an author's reports: the holder of the weightiest job in their department, else the administrator. */
export function reviewerOf(db: Db, { userId, tenantId }: Pick<Stored<DailyDTO>, 'userId' | 'tenantId'>) {
  const administrator = db.find(tenants, tenantId)?.userId;
  if (userId === administrator) return undefined;
  const [department] = departmentsOf(db, userId) ?? [];
  const [weightiest] = db
    .rows(jobs)
    .filter(({ departmentId }) => departmentId === department?.departmentId)
    .sort((a, b) => Number(b.powerLevel) - Number(a.powerLevel));
  const [head] = weightiest ? membersOf(db, holders, weightiest.jobId) : [];
  return head && head !== userId ? head : administrator;
}

/** The report whose page has this address. */
export const dailyIdIn = (address: unknown) => /\/dailyShare\.html\?dailyId=(\d+)$/.exec(String(address))?.[1];

/** Whether anyone may read a report on its page: its id is easily guessed. */
export const isShared = (db: Db, dailyId: number) =>
  db.rows(shares).some(({ shareAddr }) => same(dailyIdIn(shareAddr), dailyId));

/** The comments on a record itself, oldest first. */
export const commentsOn = (db: Db, thread: Thread, recordId: number) =>
  db.rows(comments).filter((row) => row.thread === thread && row.recordId === recordId && row.parentId === null);

export const answersTo = (db: Db, commentId: unknown) =>
  db.rows(comments).filter(({ parentId }) => same(parentId, commentId));

export function dropComments(db: Db, thread: Thread, recordId: number) {
  const gone = db.rows(comments).filter((row) => row.thread === thread && row.recordId === recordId);
  for (const comment of gone) {
    dropReminders(db, [thread], comment.commentId);
    db.remove(comments, comment);
  }
}

/** Tells a user of something that another has done. */
export function remind(call: Call, messageFkType: Reminder['messageFkType'], messageFkId: number, userId?: number) {
  if (!userId || userId === call.user.userId) return;
  const reminder = { messageFkType, messageFkId, messageToUserId: userId, messageFlag: '0' } as const;
  call.db.add(reminders, call.tenantId, reminder);
}

/** A reminder goes with what it is about. */
export const dropReminders = (db: Db, kinds: Reminder['messageFkType'][], id: number) =>
  db.removeWhere(reminders, ({ messageFkType, messageFkId }) => kinds.includes(messageFkType) && messageFkId === id);
