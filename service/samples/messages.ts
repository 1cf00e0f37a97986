/*
 * Makes sample reminders for three users in two tenants, and two feedback entries from user 2 of
 * `brickPlant`. Ids are written out for the reminders, but follow the list's order for the
 * feedback.
 */
import type { SuggestFeedbackDTO } from '../../src/pages/account/records';
import type { Sample } from '../db';
import type { Reminder } from '../messages';
import { hoursAgo } from '../time';
import { brickPlant, college } from './tenants';

export const sampleReminders = (): Sample<Reminder>[] => [
  { messageId: 1, tenantId: brickPlant, messageToUserId: 2, messageFkType: 'B', messageFlag: '1' },
  { messageId: 2, tenantId: brickPlant, messageToUserId: 2, messageFkType: 'A', messageFlag: '0' },
  { messageId: 3, tenantId: brickPlant, messageToUserId: 2, messageFkType: 'D', messageFlag: '0' },
  { messageId: 4, tenantId: brickPlant, messageToUserId: 3, messageFkType: 'B', messageFlag: '0' },
  { messageId: 5, tenantId: college, messageToUserId: 4, messageFkType: 'C', messageFlag: '0' },
];

/**
 * The second entry has no reply. Its `reply` is then undefined, and so is `gmtModified`, which
 * `sampleFeedback` sets only along with a reply.
 */
const feedback: [content: string, reply?: string][] = [
  ['希望列表可以按车间筛选。', '您好，该功能已列入计划，感谢您的建议。'],
  ['夜班时屏幕太亮，能否调暗一些？'],
];

export const sampleFeedback = (): Sample<SuggestFeedbackDTO>[] =>
  feedback.map(([feedbackContent, reply], i) => ({
    feedbackId: i + 1,
    tenantId: brickPlant,
    userId: 2,
    feedbackContent,
    reply,
    gmtModified: reply && hoursAgo(1),
  }));
