/*
 * Makes the sample plans of `brickPlant` and the notes on them. Ids, owners and states follow from
 * the row's index, so they are the same at every call, while the times are counted back from now.
 * `sampleNotes` calls `samplePlans` afresh and takes over each plan's id, owner and creation time,
 * so a change to the plans also moves their notes.
 */
import { taskClasses } from '../../../src/pages/sales/records';
import type { Sample } from '../../core/db';
import { daysAgo, hoursAgo } from '../../core/time';
import { brickPlant } from '../../organisation/samples/tenants';
import type { Note, Plan } from '../tables';

const brick = { userId: 2, userName: '周建国' };
const sales = { userId: 6, userName: '钱桂芳' };
const planner = { userId: 7, userName: '孙立军' };

const tasks = [
  ['整理老客户名单', '按行业和窑型分类，标出三年没有下单的客户。'],
  ['回访上月发货的客户', '记录尺寸、强度和包装的反馈，交质检部。'],
  ['准备行业展会资料', '样砖两箱，彩页三百份，提前一周寄出。'],
  ['学习新的报价模板', '用上个季度的合同试填一遍。'],
  ['跟进逾期回款', '每周一核对一次，列出未开票的部分。'],
];

/** The salesperson's fill more than a page; the first are past their time for edits. */
export const samplePlans = (): Sample<Plan>[] =>
  Array.from({ length: 23 }, (_, i) => {
    // The age in days falls from 33.2 for the first plan to 0.2 for the last. `age - 7` sets the
    // planned day a week after creation, a future day when negative.
    const age = (22 - i) * 1.5 + 0.2;
    const [planTitle, planContent] = tasks[i % tasks.length];
    const isDone = i % 3 === 0;
    return {
      tenantId: brickPlant,
      planId: i + 1,
      planTitle,
      belongClass: taskClasses[i % taskClasses.length].value,
      planContent,
      plannedCompletionTime: i % 7 === 5 ? null : daysAgo(age - 7),
      completionState: isDone ? 'C' : 'I',
      actualCompletionTime: isDone ? hoursAgo(age * 12) : null,
      ...(i % 8 === 3 ? brick : i % 8 === 6 ? planner : sales),
      gmtCreated: hoursAgo(age * 24),
    };
  });

const remarks = ['已完成一半，其余等销售部的数据。', '和客户约在下周三。', '资料已发给各车间。'];

/** Two tasks in three have some. */
export const sampleNotes = (): Sample<Note>[] =>
  samplePlans()
    .flatMap(({ planId, userId, userName, gmtCreated }) =>
      remarks.slice(0, planId % 3).map((trackRemark) => ({
        tenantId: brickPlant,
        trackType: 'PP',
        trackFkId: planId,
        trackRemark,
        userId,
        operator: userName,
        gmtCreated,
      })),
    )
    .map((note, i) => ({ trackId: i + 1, ...note }));
