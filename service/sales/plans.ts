/*
 * Serves promotion tasks, the notes on their progress, and both as far as a user may see them:
 * one's own, or everyone's with the `tracking` right. Owners write the content of a task and its
 * notes, while followers only open or close it; `beforeSave` of `planKind` tells the two apart by
 * whether the request has a `completionState`. The PDFs are made from the same list of tasks.
 */
import { taskClasses } from '../../src/pages/sales/records';
import { nameNow } from '../account/accounts';
import { ensure, ensureFilled, ensureRight, same, type Call, type Routes } from '../core/call';
import { pdf, table } from '../core/pdf';
import { allRows, ownRecord, records } from '../core/records';
import { isSince, timeText } from '../core/time';
import { isOfDepartment } from '../organisation/facts';
import { notes, plans, type Note } from './tables';

/** The screen whose users follow everyone's tasks. */
const tracking = 'QueryPromotionPlan';

const isSeen = ({ userId }: { userId: number }, { user, rights }: Call) =>
  userId === user.userId || rights.has(tracking);

/**
 * Gives undefined for an unknown class, which `beforeSave` uses to refuse it.
 */
const nameOfClass = (belongClass: unknown) => taskClasses.find(({ value }) => same(value, belongClass))?.label;

const planKind = records('/biz/promotion/plan', plans, {
  noun: '任务',
  filters: ['userId', 'completionState'],
  readOnly: ['userId', 'userName', 'actualCompletionTime'],
  hidden: (plan, call) => !isSeen(plan, call),
  matches: (plan, { db, body }) =>
    isOfDepartment(db, plan.userId, body.departmentId) && isSince(plan.gmtCreated, body.qryStartTime),
  shown: ({ userId, userName, belongClass }, { db }) => ({
    userName: nameNow(db, userId, userName),
    belongClassName: nameOfClass(belongClass),
  }),
  beforeSave: (plan, _, call, replaced) => {
    const { body, user } = call;
    // Sending a state at all makes this a follower's change, even for the owner, who then needs
    // the right as well.
    if (replaced && body.completionState !== undefined) {
      ensureRight(call, tracking);
      // Read before `Object.assign` below puts the stored values back over it.
      const { completionState } = plan;
      ensure(completionState === 'I' || completionState === 'C', '任务状态不正确');
      // Closing a closed task again must not move its completion time. From 'C' to 'C' nothing is
      // assigned; from 'C' to 'I' the time becomes null.
      const isChanged = completionState !== replaced.completionState;
      const closedAt = completionState === 'C' ? timeText() : null;
      // Who follows a task changes nothing else of it.
      Object.assign(plan, replaced, isChanged && { completionState, actualCompletionTime: closedAt });
      // Leaves before the owner's check, which would refuse a follower.
      return;
    }
    // A new task starts as 'I', whatever state was sent with it.
    if (replaced) ensure(replaced.userId === user.userId, '只能修改自己的任务');
    else Object.assign(plan, { userId: user.userId, userName: user.userName, completionState: 'I' });
    ensureFilled(plan, { planTitle: '请输入标题', belongClass: '请选择所属类别', planContent: '请输入工作内容' });
    ensure(nameOfClass(plan.belongClass), '请选择所属类别');
  },
  beforeDelete: ({ userId }, { user }) => ensure(userId === user.userId, '只能删除自己的任务'),
  afterDelete: ({ planId }, { db }) => db.removeWhere(notes, ({ trackFkId }) => trackFkId === planId),
});

/** A task's notes are its owner's to write. */
function ensureOwner({ trackType, trackFkId }: Note, call: Call) {
  // Only notes of type 'PP' are taken, so `trackFkId` can be read as the id of a task.
  ensure(trackType === 'PP', '该任务不存在');
  const { userId } = ownRecord(plans, trackFkId, call, '该任务不存在');
  ensure(userId === call.user.userId, '只能填写自己任务的进展');
}

const noteKind = records('/biz/track/detail', notes, {
  noun: '进展',
  numbers: ['trackFkId'],
  readOnly: ['userId', 'operator'],
  // The task is sure to be found as long as deleting one also removes its notes, as `afterDelete`
  // of `planKind` does.
  hidden: ({ trackFkId }, call) => !isSeen(call.db.find(plans, trackFkId)!, call),
  // Without a record there are none.
  matches: ({ trackType, trackFkId }, { body }) => same(trackType, body.trackType) && same(trackFkId, body.trackFkId),
  shown: ({ userId, operator }, { db }) => ({ operator: nameNow(db, userId, operator) }),
  beforeSave: (note, _, call, replaced) => {
    // Puts the note back on its task before `ensureOwner` looks, so a note can't be moved to
    // another task by a change.
    if (replaced) Object.assign(note, { trackType: replaced.trackType, trackFkId: replaced.trackFkId });
    else Object.assign(note, { userId: call.user.userId, operator: call.user.userName });
    ensureFilled(note, { trackRemark: '请输入进展说明' });
    ensureOwner(note, call);
  },
  beforeDelete: ensureOwner,
});

/**
 * Makes a route handler. The two paths below differ in the title alone; who sees which tasks is
 * settled by `planKind.list`.
 */
const planPdf = (title: string) =>
  pdf(title, (call) => [
    table(allRows(planKind.list, call), {
      标题: 'planTitle',
      所属类别: ({ belongClass }) => nameOfClass(belongClass),
      内容: 'planContent',
      提交人: 'userName',
      计划完成时间: 'plannedCompletionTime',
      实际完成时间: 'actualCompletionTime',
      创建时间: 'gmtCreated',
    }),
  ]);

export const planRoutes: Routes = {
  ...planKind.routes,
  ...noteKind.routes,
  'POST /biz/generate/pdf/promotion_plan': planPdf('我的任务'),
  'POST /biz/generate/pdf/promotion_plan_query': planPdf('任务跟踪'),
};
