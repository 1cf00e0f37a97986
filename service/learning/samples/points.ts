/*
 * Builds sample point rules, rewards, exchange goods and a ledger for the brick plant and the
 * college. `sampleLedger` brings the lines of shared reports and one line per reward into order of
 * time and only then numbers them. Reward lines carry just the rewardId, since `ledgerOf` takes
 * value and text from the reward.
 */
import type { PointConfigDTO, PointExchangeConfigDTO, PointRewardDTO } from '../../../src/pages/learning/records';
import type { Sample } from '../../core/db';
import { hoursAgo } from '../../core/time';
import { sampleStudents } from '../../organisation/samples/staff';
import { brickPlant, college } from '../../organisation/samples/tenants';
import type { LedgerLine } from '../tables';

/**
 * The order gives the ids: the sample shares name rule 1, 分享日报, so that one has to stay first.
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
const rewarded = () => [
  { tenantId: brickPlant, userId: 7, staffId: 8 },
  { tenantId: brickPlant, userId: 6, staffId: 6 },
  { tenantId: brickPlant, userId: 3, staffId: 2 },
  { tenantId: brickPlant, userId: 2, staffId: 1 },
  ...sampleStudents()
    .slice(0, 4)
    .map(({ staffId }, i) => ({ tenantId: college, userId: 10 + i, staffId })),
];

const reasons = ['技能比武获奖', '全月无缺勤', '参加志愿服务', '帮助新人熟悉环境', '提前完成当月任务'];

/**
 * Rewards lie 15 hours apart, from 600 hours back for the first to 15 for the last. The receivers
 * take turns by i % 8, so `rewarded` must give eight entries, which needs at least four sample
 * students; otherwise some rewards would have no tenant or receiver. Values go round as 10, 20,
 * 30.
 */
export const sampleRewards = (): Sample<PointRewardDTO>[] =>
  Array.from({ length: 40 }, (_, i) => ({
    rewardId: i + 1,
    ...rewarded()[i % 8],
    rewardPointValue: 10 + (i % 3) * 10,
    rwardPointDesc: reasons[i % reasons.length],
    gmtCreated: hoursAgo((40 - i) * 15),
  }));

const goods: [name: string, picture: string | null, cost: number][] = [
  ['保温杯', 'goods-cup.png', 60],
  ['折叠雨伞', 'goods-umbrella.png', 80],
  ['笔记本', 'goods-notebook.png', 20],
  ['双肩包', 'goods-backpack.png', 300],
  ['降噪耳机，佩戴舒适，适合在车间和图书馆里使用', 'goods-headphones.png', 800],
  ['食堂代金券', null, 50],
  ['免费洗衣一次', null, 0],
  ['毛巾礼盒', null, 40],
  ['台灯', null, 120],
  ['篮球', null, 150],
  ['羽毛球拍', null, 180],
  ['运动水壶', null, 45],
  ['签字笔一盒', null, 15],
  ['颈枕', null, 70],
  ['移动电源', null, 200],
  ['电影票', null, 90],
];

/**
 * Both tenants get the whole list. Ids run on, 1 to 16 for the brick plant and 17 to 32 for the
 * college, while the sort starts again at 0 for each.
 */
export const sampleGoods = (): Sample<PointExchangeConfigDTO>[] =>
  [brickPlant, college]
    .flatMap((tenantId) => goods.map((item, i) => ({ tenantId, item, exchangeGoodsSort: i * 10 })))
    .map(({ item: [exchangeGoodsName, exchangeGoodsImage, exchangePointValue], ...rest }, i) => ({
      exchangeConfigId: i + 1,
      ...rest,
      exchangeGoodsName,
      exchangeGoodsImage,
      exchangePointValue,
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

/**
 * Taken alone, the shares bring staff member 8 to 30 points, down to 10 after the first exchange,
 * up to 40 and down to 20 after the second. The same person's rewards fall in between and add to
 * that.
 */
export const sampleLedger = (): Sample<LedgerLine>[] => {
  const awarded = sampleRewards().map(({ tenantId, staffId, rewardId, gmtCreated }) => ({
    tenantId,
    staffId,
    rewardId,
    gmtCreated,
  }));
  // Sorted oldest first before numbering, since the running balance depends on the order of the
  // lines. Both kinds of line set gmtCreated, hence the `!`.
  const lines = [...shares(), ...awarded].sort((a, b) => (a.gmtCreated! < b.gmtCreated! ? -1 : 1));
  return lines.map((line, i) => ({ recordId: i + 1, ...line }));
};
