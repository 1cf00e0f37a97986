import { records } from './records';
import { sampleReminders } from './samples/messages';

export interface Reminder {
  messageId: number;
  messageToUserId: number;
  messageFkType: 'A' | 'B' | 'C' | 'D' | 'E';
  /** "0" unread, "1" read. */
  messageFlag: '0' | '1';
}

export const reminders = records<Reminder>('/biz/portal/message/remind', {
  id: 'messageId',
  noun: '消息',
  owner: 'messageToUserId',
  filters: ['messageFlag', 'messageToUserId'],
  sample: sampleReminders,
});

export const messageRoutes = reminders.routes;
