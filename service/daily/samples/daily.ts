/*
 * Builds the sample reports, posts and comments of two tenants, with times counted back from the
 * moment of the call. Comments point at reports by the ids that sampleDailies gives, and at posts
 * by fixed places in results. Each function builds its records anew, so references between them
 * hold only while the same input gives the same order and ids.
 */
import type { HarvestDTO } from '../../../src/pages/daily/records';
import type { Sample } from '../../core/db';
import { daysAgo, hoursAgo } from '../../core/time';
import { brickPlant, college } from '../../organisation/samples/tenants';
import { type Comment, type Daily } from '../tables';

/** Who reports, how many reports they wrote, and who scores them. */
const authors: [
  tenantId: number,
  userId: number,
  name: string,
  count: number,
  reviewer?: [id: number, name: string],
][] = [
  [brickPlant, 7, '孙立军', 18, [2, '周建国']],
  [brickPlant, 6, '钱桂芳', 4, [2, '周建国']],
  [brickPlant, 3, '陈志强', 2, [2, '周建国']],
  [brickPlant, 2, '周建国', 2],
  [college, 10, '罗子涵', 3, [4, '林婉清']],
  [college, 4, '林婉清', 1],
];

/** What is reported at the plant, and at the college. */
const plantWords = {
  work: [
    '排定二车间本周的生产顺序，核对了三份合同的交货期。',
    '跟进云岭项目的外协进度，整理缺货清单。',
    '巡查一号窑升温情况，更换两支热电偶。',
    '回访客户两家，记录了尺寸偏差的反馈。',
  ],
  plans: ['完成下周排产表。', '与质检部核对复检结果。', '去外协单位查看成型进度。'],
  unfinished: '两份订单的图纸还没有确认。',
  help: '需要设备部配合检修3号压机。',
};
/**
 * The lists here are shorter than the plant's, which is why texts are picked modulo the length of
 * the list.
 */
const collegeWords = {
  work: ['完成传感器安装实训，整理了接线记录。', '参加钳工基础课，交了零件测绘图。'],
  plans: ['复习电工基础，准备阶段测验。', '完成实训报告。', '预约实训室练习装调。'],
  unfinished: '测绘图还差两个视图。',
  help: '实训室的万用表需要更换电池。',
};
const opinions = ['写得很清楚', '无', '请补充数据'];

/** The planner's latest is a draft, the one before waits for its score; the first ones are too old to be edited. */
export const sampleDailies = (): Sample<Daily>[] =>
  authors
    .flatMap(([tenantId, userId, userName, count, reviewer]) =>
      Array.from({ length: count }, (_, i) => {
        // Days since the report: with a count of 18, i = 0 is 17 days old and i = 17 is today's.
        const age = count - 1 - i;
        const isDraft = userId === 7 && age === 0;
        // User 7's reports are scored from age 2 on, those of others with a reviewer from age 1.
        // Without a reviewer this is undefined, and spreading that below adds no score fields.
        const isScored = reviewer && age > (userId === 7 ? 1 : 0);
        const { work, plans, unfinished, help } = tenantId === college ? collegeWords : plantWords;
        const auditor = reviewer && { auditUserId: reviewer[0], auditOperator: reviewer[1] };
        // The id 0 only holds the place until the sorted list is numbered. A score falls a few
        // hours after its report: for user 7 at age 2, written 49.4 hours ago and scored 44 hours
        // ago.
        return {
          tenantId,
          dailyId: 0,
          userId,
          userName,
          dailyDate: daysAgo(age),
          finishedWork: work[(i + userId) % work.length],
          unfinishedWork: i % 4 === 1 ? unfinished : '',
          requiresCoordinationWork: i % 5 === 2 ? help : '',
          workPlan: plans[i % plans.length],
          dailyState: isDraft ? '0BB' : '0AA',
          ...(isScored && {
            auditScore: [8, 0, 9, 10][i % 4],
            auditOpinion: opinions[i % 3],
            auditTime: hoursAgo(age * 24 - 4),
            ...auditor,
          }),
          gmtCreated: hoursAgo(age * 24 + 1 + (userId % 5) / 5),
        };
      }),
    )
    .sort((a, b) => a.gmtCreated.localeCompare(b.gmtCreated))
    .map((daily, i) => ({ ...daily, dailyId: i + 1 }));

/**
 * A place in this list is the post's id less one. Comments name posts 1, 4 and 6, so a row put in
 * between would move them to other posts.
 */
const results: [tenantId: number, userId: number, name: string, title: string, state?: 'draft' | 'private' | 'good'][] =
  [
    [brickPlant, 7, '孙立军', '换模时间缩短了二十分钟', 'good'],
    [brickPlant, 6, '钱桂芳', '签下平湖窑炉的年度合同'],
    [brickPlant, 3, '陈志强', '压机漏油的临时处理办法', 'private'],
    [brickPlant, 2, '周建国', '二号窑烧成曲线的调整'],
    [brickPlant, 7, '孙立军', '排产表改为按窑车安排', 'draft'],
    [college, 4, '林婉清', '实训课分组的办法'],
  ];

const text = '先把做法写成步骤，试了两周，再和班组一起改进，现在每班都这样做。';

/**
 * Creation times run from 264 hours ago for the first post to 44 for the sixth, so the last match
 * for an author is also the newest.
 */
export const sampleHarvests = (): Sample<HarvestDTO>[] =>
  results.map(([tenantId, userId, userName, harvestTitle, state], i) => ({
    tenantId,
    harvestId: i + 1,
    userId,
    userName,
    harvestTitle,
    harvestContent: text,
    visible: state === 'private' ? 'N' : 'Y',
    harvestState: state === 'draft' ? '0BB' : '0AA',
    score: state === 'good' ? 1 : 0,
    ...(state === 'good' && { scoreOperator: '周建国', scoreTime: hoursAgo(30) }),
    gmtCreated: hoursAgo((results.length - i) * 44),
  }));

const remarks = ['收到，明天一起看。', '这个办法好。', '交货期要再确认一下。', '已转给设备部。'];
const writers = [
  { userId: 2, operatorName: '周建国' },
  { userId: 6, operatorName: '钱桂芳' },
  { userId: 3, operatorName: '陈志强' },
  { userId: 7, operatorName: '孙立军' },
  { userId: 10, operatorName: '罗子涵' },
];
const [brick, sales, , planner, student] = writers;

/** A long board on a report of the planner's, with answers, and a few comments elsewhere. */
export const sampleComments = (): Sample<Comment>[] => {
  const dailies = sampleDailies();
  // User 2 has no reviewer and so no scored report; any report will do there. For the others it is
  // the newest scored one, which passes over user 7's draft and the one still waiting.
  const newestOf = (author: number) =>
    dailies.findLast(({ userId, auditTime }) => userId === author && (author === 2 || auditTime))!;
  // Indexes 17 and 18 answer comment 17, which is the one at index 16. That holds only while the
  // board comes first in the numbering below.
  const board = Array.from({ length: 19 }, (_, i) => ({
    thread: 'D' as const,
    recordId: newestOf(7).dailyId,
    parentId: i > 16 ? 17 : null,
    content: remarks[i % 4],
    ...writers[i % 3],
  }));
  const others = [
    { thread: 'D' as const, recordId: newestOf(2).dailyId, content: '辛苦了。', ...sales },
    { thread: 'C' as const, recordId: 4, content: '曲线能发一份给我吗？', ...planner },
    { thread: 'C' as const, recordId: 1, content: '值得推广。', ...brick },
    { thread: 'C' as const, recordId: 6, content: '学到了。', ...student, tenantId: college },
  ];
  // The comment is spread after tenantId, so the student's own tenant replaces the plant. With 23
  // comments the times run from 23 hours ago to 1 hour ago; a 24th would be dated now, and later
  // ones in the future.
  return [...board, ...others].map((comment, i) => ({
    tenantId: brickPlant,
    commentId: i + 1,
    ...comment,
    gmtCreated: hoursAgo(23 - i),
  }));
};
