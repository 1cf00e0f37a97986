/*
 * Makes the sample point rules, the rewards and the ledger that records points gained and spent.
 * `sampleLedger` merges the lines of `shares` with one line per reward from `sampleRewards`, and
 * numbers them only after sorting, so that record ids follow time.
 */
import type { PointConfigDTO, PointRewardDTO } from '../../src/pages/learning/records';
import type { Sample } from '../db';
import type { LedgerLine } from '../points';
import { hoursAgo } from '../time';
import { brickPlant, college } from './tenants';

/**
 * The first rule must stay first: it gets `pointConfigId` 1, which `shares` refers to by number.
 */
const rules: [tenantId: number, pointClassId: number, alias: string, value: number][] = [
  [brickPlant, 1, '分享日报', 5],
  [brickPlant, 4, '合理化建议被采纳', 30],
  [college, 1, '分享学习日报', 2],
  [college, 2, '学完一门课程', 10],
  [college, 3, '通过技能考试', 50],
];

export const samplePointRules = (): Sample<PointConfigDTO>[] =>
  rules.map(([tenantId, pointClassId, pointConfigAlias, pointConfigValue], i) => ({
    pointConfigId: i + 1,
    tenantId,
    pointClassId,
    pointConfigAlias,
    pointConfigValue,
    pointConfigSort: (i + 1) * 10,
  }));

/** Who gets the rewards in turn. */
const rewarded = [
  { tenantId: brickPlant, userId: 7, staffId: 8 },
  { tenantId: brickPlant, userId: 6, staffId: 6 },
  { tenantId: brickPlant, userId: 3, staffId: 2 },
  { tenantId: brickPlant, userId: 2, staffId: 1 },
];

/**
 * Five reasons against four people in turn: over 20 rewards each person gets each reason once.
 */
const reasons = ['提前完成当月任务', '带教新员工', '发现安全隐患', '参加技能比武获奖', '全月无差错'];

export const sampleRewards = (): Sample<PointRewardDTO>[] =>
  Array.from({ length: 20 }, (_, i) => ({
    rewardId: i + 1,
    ...rewarded[i % rewarded.length],
    rewardPointValue: 10 + (i % 3) * 10,
    rwardPointDesc: reasons[i % reasons.length],
    gmtCreated: hoursAgo((20 - i) * 30),
  }));

/** What `planner` earned by sharing reports, and spent. */
const shares = (): Omit<Sample<LedgerLine>, 'recordId'>[] =>
  Array.from({ length: 14 }, (_, i) => ({
    tenantId: brickPlant,
    staffId: 8,
    ...(i % 7 === 6
      ? { pointRewardAlias: '兑换保温杯', pointValue: -20 }
      : { pointConfigId: 1, pointConfigAlias: '分享日报', pointValue: 5 }),
    gmtCreated: hoursAgo((14 - i) * 41),
  }));

export const sampleLedger = (): Sample<LedgerLine>[] => {
  // Keeps only the link to the reward; its value and reason stay in the reward's own row.
  const awarded = sampleRewards().map(({ tenantId, staffId, rewardId, gmtCreated }) => ({
    tenantId,
    staffId,
    rewardId,
    gmtCreated,
  }));
  // Compares the times as text. Rewards start 600 hours back and shares 574, so the first line is
  // a reward and the second a share.
  const lines = [...shares(), ...awarded].sort((a, b) => (a.gmtCreated! < b.gmtCreated! ? -1 : 1));
  return lines.map((line, i) => ({ recordId: i + 1, ...line }));
};
