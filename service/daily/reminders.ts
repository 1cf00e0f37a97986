import type { SuggestFeedbackDTO } from '../../src/pages/account/records';
import { ensure, isEmpty, type Call, type Routes } from '../core/call';
import { commentById } from './comments';
import { dailies, harvests, taskOf } from './dailies';
import type { Db } from '../core/db';
import { records, type RecordKind } from '../core/records';
import { sampleFeedback, sampleReminders } from './samples/reminders';

export interface Reminder {
  messageId: number;
  messageToUserId: number;
  messageFkType: keyof typeof subjects;
  messageFkId: number;
  /** "0" unread, "1" read. */
  messageFlag: '0' | '1';
}

/** What the reminders of each kind are about: a report to score or scored, a comment, a message, an excellent post. */
const subjects = {
  A: (dailyId: number, call: Call) => ({ zqDailyAuditTaskDTO: taskOf(call.db.find(dailies, dailyId)!, call) }),
  B: (dailyId: number, call: Call) => ({ zqDailyDTO: dailies.get({ ...call, body: { dailyId } }) }),
  C: (id: number, { db }: Call) => ({ zqHarvestDiscussDTO: commentById(db, id) }),
  D: (id: number, { db }: Call) => ({ portalMessageBoardDTO: commentById(db, id) }),
  E: (harvestId: number, call: Call) => ({ zqHarvestDTO: harvests.get({ ...call, body: { harvestId } }) }),
};

export const reminders: RecordKind<Reminder> = records('/biz/portal/message/remind', {
  id: 'messageId',
  noun: '消息',
  owner: 'messageToUserId',
  filters: ['messageFlag', 'messageToUserId'],
  readOnly: ['messageFkType', 'messageFkId'],
  shown: ({ messageFkType, messageFkId }, call) => subjects[messageFkType](messageFkId, call),
  sample: sampleReminders,
});

/** Tells a user of something that another has done. */
export function remind(call: Call, messageFkType: Reminder['messageFkType'], messageFkId: number, userId?: number) {
  if (!userId || userId === call.user.userId) return;
  const reminder = { messageFkType, messageFkId, messageToUserId: userId, messageFlag: '0' } as const;
  call.db.add(reminders, call.tenantId, reminder);
}

/** A reminder goes with what it is about. */
export function dropReminders(db: Db, kinds: Reminder['messageFkType'][], id: number) {
  const gone = db
    .rows(reminders)
    .filter(({ messageFkType, messageFkId }) => kinds.includes(messageFkType) && messageFkId === id);
  for (const reminder of gone) db.remove(reminders, reminder);
}

export const feedback: RecordKind<SuggestFeedbackDTO> = records('/biz/suggest/feedback', {
  id: 'feedbackId',
  noun: '反馈',
  owner: 'userId',
  readOnly: ['reply'],
  matches: ({ gmtCreated }, { body }) => isEmpty(body.qryStartTime) || gmtCreated.startsWith(String(body.qryStartTime)),
  beforeSave: ({ feedbackContent, reply }) => {
    ensure(!isEmpty(feedbackContent), '请输入意见反馈');
    ensure(!reply, '该反馈已回复，不能修改');
  },
  sample: sampleFeedback,
});

const path = '/biz/portal/message/remind';

// Nobody but the service makes reminders.
export const messageRoutes: Routes = {
  [`POST ${path}/list`]: reminders.routes[`POST ${path}/list`],
  [`POST ${path}/modify`]: reminders.routes[`POST ${path}/modify`],
  ...feedback.routes,
};
