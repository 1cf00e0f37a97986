/*
 * Keeps the reminders sent to users and the feedback they write, each as a kind of record owned by
 * a user, and joins their routes. Feedback has checks of its own before a save.
 */
import type { SuggestFeedbackDTO } from '../src/pages/account/records';
import { ensure, isEmpty, type Routes } from './call';
import { records, type RecordKind } from './records';
import { sampleFeedback, sampleReminders } from './samples/messages';

export interface Reminder {
  messageId: number;
  messageToUserId: number;
  messageFkType: 'A' | 'B' | 'C' | 'D' | 'E';
  /** "0" unread, "1" read. */
  messageFlag: '0' | '1';
}

export const reminders: RecordKind<Reminder> = records('/biz/portal/message/remind', {
  id: 'messageId',
  noun: '消息',
  owner: 'messageToUserId',
  filters: ['messageFlag', 'messageToUserId'],
  sample: sampleReminders,
});

export const feedback: RecordKind<SuggestFeedbackDTO> = records('/biz/suggest/feedback', {
  id: 'feedbackId',
  noun: '反馈',
  owner: 'userId',
  readOnly: ['reply'],
  // Compares texts, not times: whatever is asked for must be the beginning of `gmtCreated`, so a
  // day finds all feedback of that day. An empty filter lets everything through.
  matches: ({ gmtCreated }, { body }) => isEmpty(body.qryStartTime) || gmtCreated.startsWith(String(body.qryStartTime)),
  beforeSave: ({ feedbackContent, reply }) => {
    ensure(!isEmpty(feedbackContent), '请输入意见反馈');
    ensure(!reply, '该反馈已回复，不能修改');
  },
  sample: sampleFeedback,
});

export const messageRoutes: Routes = { ...reminders.routes, ...feedback.routes };
