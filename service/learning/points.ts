/*
 * Handles point rules, rewards and exchange goods, and lists the user's own ledger. A reward and
 * its ledger line belong together: a new reward adds the line and a deleted one takes it away.
 * Editing a reward leaves the line untouched, because `ledgerOf` reads value and text from the
 * reward.
 */
import { accounts } from '../account/tables';
import { ensure, ensureFilled, ensureRight, isEmpty, same, type Routes } from '../core/call';
import { countOf } from '../core/numbers';
import { attachPicture } from '../core/pictures';
import { byNameIn, ownRecord, page, records } from '../core/records';
import { staff } from '../organisation/tables';
import { classOf, ledgerOf, pointClasses } from './ledger';
import { goods, ledger, pointRules, rewards } from './tables';

const pointRuleKind = records('/biz/point/config', pointRules, {
  noun: '积分设置',
  numbers: ['pointClassId', 'pointConfigValue', 'pointConfigSort'],
  sort: 'pointConfigSort',
  shown: (rule) => ({ pointClassName: classOf(rule)?.pointClassName }),
  beforeSave: (rule) => {
    ensure(classOf(rule), '请选择积分类别');
    ensureFilled(rule, { pointConfigAlias: '请输入积分描述', pointConfigValue: '请输入对应积分' });
  },
});

const rewardKind = records('/biz/point/reward', rewards, {
  noun: '积分奖励',
  numbers: ['staffId', 'userId', 'rewardPointValue'],
  // The account's name comes first; the one in the staff record is used when no account is found.
  shown: ({ staffId, userId }, { db }) => ({
    staffName: db.find(accounts, userId)?.userName ?? db.find(staff, staffId)?.staffName,
  }),
  beforeSave: (reward, _, call, replaced) => {
    ensureRight(call, 'PointReward');
    ensureFilled(reward, { rewardPointValue: '请输入奖励积分', rwardPointDesc: '请输入积分描述' });
    // The ledger line was booked under the first staffId and would stay with that person, so the
    // receiver can't change. Returning here also skips the checks below, which are for new
    // rewards.
    if (replaced) {
      const isSame = same(reward.staffId, replaced.staffId) && same(reward.userId, replaced.userId);
      return ensure(isSame, '不能更改已奖励的员工');
    }
    const user = ownRecord(accounts, reward.userId, call, '请选择员工');
    ensure(call.db.find(staff, user.staffId), '该用户没有员工档案，请先在“员工管理”中以其手机号添加');
    // The body names both an account and a staff member. They must belong together, or the points
    // would go to one person under another's name.
    ensure(same(user.staffId, reward.staffId), '该员工不存在');
  },
  afterSave: ({ rewardId, staffId, tenantId }, { db }, replaced) => {
    // Holds no value or text of its own; copies would go stale when the reward is edited.
    if (!replaced) db.add(ledger, tenantId, { staffId, rewardId });
  },
  beforeDelete: (_, call) => ensureRight(call, 'PointReward'),
  // Without its reward, the line would have no value to add to the balance.
  afterDelete: ({ rewardId }, { db }) => db.removeWhere(ledger, (line) => line.rewardId === rewardId),
});

const goodsKind = records('/biz/point/exchange/config', goods, {
  noun: '商品',
  numbers: ['exchangePointValue', 'exchangeGoodsSort'],
  sort: 'exchangeGoodsSort',
  beforeSave: (item) => {
    ensureFilled(item, { exchangeGoodsName: '请输入商品名称', exchangePointValue: '请输入需要兑换的积分' });
    // Called for its check; the result isn't needed.
    countOf(item.exchangePointValue, '所需积分');
  },
});

export const pointRoutes: Routes = {
  ...pointRuleKind.routes,
  ...rewardKind.routes,
  ...goodsKind.routes,
  'POST /biz/point/exchange/config/uploading_image': attachPicture(goods, 'exchangeGoodsImage'),
  'POST /biz/point/class/list': () => pointClasses,
  'POST /biz/point/class/getPointClassByName': byNameIn(pointClasses, 'pointClassName', '该积分类别不存在'),
  // Everyone's own ledger: the body can only repeat whose it is.
  'POST /biz/point/record/list': ({ db, body, user }) => {
    const isOwn = isEmpty(body.staffId) || same(body.staffId, user.staffId);
    // Reversed only after the balances are summed, which needs the oldest line first. Another
    // person's id gives an empty page, not an error.
    return page(isOwn ? ledgerOf(db, user.staffId).reverse() : [], body);
  },
};
