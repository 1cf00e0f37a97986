import type {
  PointClassDTO,
  PointConfigDTO,
  PointExchangeConfigDTO,
  PointRecordDTO,
  PointRewardDTO,
} from '../../src/pages/learning/records';
import { accounts } from '../account/login';
import { ensure, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Db, Table } from '../core/db';
import { staff } from '../organisation/departments';
import { attachPicture } from '../core/pictures';
import { ownRecord, page, records, type RecordKind } from '../core/records';
import { sampleGoods, sampleLedger, samplePointRules, sampleRewards } from './samples/points';

const dailyShares = '日报分享';

const pointClasses: PointClassDTO[] = [dailyShares, '课程学习', '技能考试', '合理化建议'].map((pointClassName, i) => ({
  pointClassId: i + 1,
  pointClassName,
}));

const classOf = ({ pointClassId }: PointConfigDTO) => pointClasses.find((one) => same(one.pointClassId, pointClassId));

export const pointRules: RecordKind<PointConfigDTO> = records('/biz/point/config', {
  id: 'pointConfigId',
  noun: '积分设置',
  numbers: ['pointClassId', 'pointConfigValue', 'pointConfigSort'],
  sort: 'pointConfigSort',
  shown: (rule) => ({ pointClassName: classOf(rule)?.pointClassName }),
  beforeSave: (rule) => {
    ensure(classOf(rule), '请选择积分类别');
    ensure(!isEmpty(rule.pointConfigValue), '请输入对应积分');
  },
  sample: samplePointRules,
});

/** A line as it is kept: one for a reward has its words and value from there. */
export interface LedgerLine extends Omit<PointRecordDTO, 'pointValue' | 'pointBalance' | 'gmtCreated'> {
  rewardId: number | null;
  pointValue: number | null;
  /** The daily report whose share earned the points, and the way it was shared. */
  dailyId: number | null;
  scen: string | null;
}

const ledger: Table<LedgerLine> = { id: 'recordId', sample: sampleLedger };

/** A staff member's lines, oldest first, each with the balance after it. */
function ledgerOf(db: Db, staffId: unknown): PointRecordDTO[] {
  let pointBalance = 0;
  const lines = db.rows(ledger).filter((line) => same(line.staffId, staffId));
  return lines.map((line) => {
    const reward = db.find(rewards, line.rewardId);
    const pointValue = Number(reward?.rewardPointValue ?? line.pointValue);
    pointBalance = Number((pointBalance + pointValue).toPrecision(15)); // without the noise of binary fractions
    return { ...line, pointRewardAlias: reward?.rwardPointDesc ?? line.pointRewardAlias, pointValue, pointBalance };
  });
}

export const pointsOf = (db: Db, staffId: unknown) => ledgerOf(db, staffId).at(-1)?.pointBalance ?? 0;

export const rewards: RecordKind<PointRewardDTO> = records('/biz/point/reward', {
  id: 'rewardId',
  noun: '积分奖励',
  numbers: ['staffId', 'userId', 'rewardPointValue'],
  shown: ({ staffId, userId }, { db }) => ({
    staffName: db.find(accounts, userId)?.userName ?? db.find(staff, staffId)?.staffName,
  }),
  beforeSave: (reward, _, call, replaced) => {
    ensure(!isEmpty(reward.rewardPointValue), '请输入奖励积分');
    if (replaced) return ensure(same(reward.staffId, replaced.staffId), '不能更改已奖励的员工');
    const user = ownRecord(accounts, reward.userId, call, '请选择员工');
    ensure(call.db.find(staff, user.staffId), '该用户没有员工档案，不能奖励积分');
    ensure(same(user.staffId, reward.staffId), '该员工不存在');
  },
  afterSave: ({ rewardId, staffId, tenantId }, { db }, replaced) => {
    if (!replaced) db.add(ledger, tenantId, { staffId, rewardId });
  },
  beforeDelete: ({ rewardId }, { db }) => {
    for (const line of db.rows(ledger).filter((row) => row.rewardId === rewardId)) db.remove(ledger, line);
  },
  sample: sampleRewards,
});

/** Books the points for the first share of a daily report by the session's user in this way; further ones earn none. */
export function earnByShare(call: Call, dailyId: number, scen: string) {
  const { db, tenantId, user } = call;
  const { staffId } = user;
  if (!staffId) return;
  const isBooked = (line: LedgerLine) => line.dailyId === dailyId && line.scen === scen && line.staffId === staffId;
  const rules = pointRules.list({ ...call, body: {} }).dataList;
  const rule = rules.find(({ pointClassName }) => pointClassName === dailyShares);
  if (!rule || db.rows(ledger).some(isBooked)) return;
  const { pointConfigId, pointConfigAlias } = rule;
  const pointValue = Number(rule.pointConfigValue);
  db.add(ledger, tenantId, { staffId, pointConfigId, pointConfigAlias, pointValue, dailyId, scen });
}

const goods: RecordKind<PointExchangeConfigDTO> = records('/biz/point/exchange/config', {
  id: 'exchangeConfigId',
  noun: '商品',
  numbers: ['exchangePointValue', 'exchangeGoodsSort'],
  sort: 'exchangeGoodsSort',
  beforeSave: ({ exchangeGoodsName, exchangePointValue }) => {
    ensure(!isEmpty(exchangeGoodsName), '请输入商品名称');
    ensure(!isEmpty(exchangePointValue), '请输入需要兑换的积分');
  },
  sample: sampleGoods,
});

export const pointRoutes: Routes = {
  ...pointRules.routes,
  ...rewards.routes,
  ...goods.routes,
  'POST /biz/point/exchange/config/uploading_image': attachPicture(goods, 'exchangeGoodsImage'),
  'POST /biz/point/class/list': () => pointClasses,
  'POST /biz/point/class/getPointClassByName': ({ body }) => {
    const found = pointClasses.find(({ pointClassName }) => pointClassName === body.pointClassName);
    ensure(found, '该积分类别不存在');
    return found;
  },
  // Everyone's own ledger: the body can only repeat whose it is.
  'POST /biz/point/record/list': ({ db, body, user }) => {
    const isOwn = isEmpty(body.staffId) || same(body.staffId, user.staffId);
    return page(isOwn ? ledgerOf(db, user.staffId).reverse() : [], body);
  },
};
