/*
 * Serves the list of reminders and changes to them, each shown together with the thing it is
 * about. The type of a reminder picks an entry of subjects, and that entry looks up messageFkId in
 * its own table.
 */
import type { Call, Routes } from '../core/call';
import { records } from '../core/records';
import { commentById } from './comments';
import { dailyKind, harvestKind, taskOf } from './dailies';
import { dailies, reminders } from './tables';

/** What the reminders of each kind carry. */
const subjects = {
  A: (dailyId: number, call: Call) => ({ zqDailyAuditTaskDTO: taskOf(call.db.find(dailies, dailyId)!, call) }),
  // The kind's get reads its id from the body, so the call is copied with a body of just that id.
  // The caller's own body stays as it is.
  B: (dailyId: number, call: Call) => ({ zqDailyDTO: dailyKind.get({ ...call, body: { dailyId } }) }),
  C: (id: number, { db }: Call) => ({ zqHarvestDiscussDTO: commentById(db, id) }),
  D: (id: number, { db }: Call) => ({ portalMessageBoardDTO: commentById(db, id) }),
  E: (harvestId: number, call: Call) => ({ zqHarvestDTO: harvestKind.get({ ...call, body: { harvestId } }) }),
};

const reminderKind = records('/biz/portal/message/remind', reminders, {
  noun: '消息',
  owner: 'messageToUserId',
  filters: ['messageFlag', 'messageToUserId'],
  readOnly: ['messageFkType', 'messageFkId'],
  shown: ({ messageFkType, messageFkId }, call) => subjects[messageFkType](messageFkId, call),
});

const path = '/biz/portal/message/remind';

// Nobody but the service makes reminders.
export const reminderRoutes: Routes = {
  [`POST ${path}/list`]: reminderKind.list,
  [`POST ${path}/modify`]: reminderKind.modify,
};
