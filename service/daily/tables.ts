import type { DailyDTO, HarvestDTO, ShareRecordDTO } from '../../src/pages/daily/records';
import type { Table } from '../core/db';
import { sampleComments, sampleDailies, sampleHarvests } from './samples/daily';
import { sampleReminders } from './samples/reminders';

/** A report as it is kept, with who gave its score. */
export type Daily = DailyDTO & { auditUserId: number | null };

export const dailies: Table<Daily> = { id: 'dailyId', sample: sampleDailies };
export const harvests: Table<HarvestDTO> = { id: 'harvestId', sample: sampleHarvests };
export const shares: Table<ShareRecordDTO> = { id: 'shareId' };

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

export const comments: Table<Comment> = { id: 'commentId', sample: sampleComments };

export interface Reminder {
  messageId: number;
  messageToUserId: number;
  /** What it is about: "A" a report to score, "B" a scored one, "C" a comment, "D" a message, "E" an excellent post. */
  messageFkType: 'A' | 'B' | 'C' | 'D' | 'E';
  messageFkId: number;
  /** "0" unread, "1" read. */
  messageFlag: '0' | '1';
}

export const reminders: Table<Reminder> = { id: 'messageId', sample: sampleReminders };
