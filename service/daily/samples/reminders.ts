/*
 * Builds the sample reminders by searching the sample reports, posts and comments for fitting
 * records, so that no record id is written down here. The searches take the last match and so rely
 * on samples that run from oldest to newest. Each must find something, since a field is read from
 * the result at once.
 */
import type { Sample } from '../../core/db';
import { brickPlant, college } from '../../organisation/samples/tenants';
import { type Reminder, type Thread } from '../tables';
import { sampleComments, sampleDailies, sampleHarvests } from './daily';

const [brick, worker, teacher, planner] = [2, 3, 4, 7];

/** The newest report or post of a user. */
const newest = <T extends { userId: number }>(records: T[], author: number) =>
  records.findLast(({ userId }) => userId === author)!;

/**
 * The id comes from a fresh build of the comments, whose numbering is the same each time. For
 * thread "C" and post 4 it is 21: nineteen on the board, one more on a report, then this one.
 */
const newestComment = (thread: Thread, recordId: number) =>
  sampleComments().findLast((comment) => comment.thread === thread && comment.recordId === recordId)!.commentId;

/** One of each kind, in the order in which they happened. */
export const sampleReminders = (): Sample<Reminder>[] => {
  const [dailies, harvests] = [sampleDailies(), sampleHarvests()];
  const scored = dailies.filter(({ auditTime }) => auditTime);
  // Drafts have no score either, so the state is checked too; otherwise user 7's newest would be
  // the draft and not the report of the day before.
  const waiting = dailies.filter(({ dailyState, auditTime }) => dailyState === '0AA' && !auditTime);
  // User 7's newest post is a draft without a score, so reminder "E" has to search the scored
  // ones, where it finds post 1.
  const excellent = harvests.filter(({ score }) => score === 1);
  const about: [tenantId: number, toUserId: number, kind: Reminder['messageFkType'], id: number, flag: '0' | '1'][] = [
    [brickPlant, brick, 'C', newestComment('C', newest(harvests, brick).harvestId), '1'],
    [brickPlant, planner, 'E', newest(excellent, planner).harvestId, '0'],
    [brickPlant, worker, 'B', newest(scored, worker).dailyId, '0'],
    [brickPlant, planner, 'B', newest(scored, planner).dailyId, '0'],
    [brickPlant, brick, 'A', newest(waiting, planner).dailyId, '0'],
    [brickPlant, brick, 'D', newestComment('D', newest(dailies, brick).dailyId), '0'],
    [college, teacher, 'C', newestComment('C', newest(harvests, teacher).harvestId), '0'],
  ];
  return about.map(([tenantId, messageToUserId, messageFkType, messageFkId, messageFlag], i) => ({
    messageId: i + 1,
    tenantId,
    messageToUserId,
    messageFkType,
    messageFkId,
    messageFlag,
  }));
};
