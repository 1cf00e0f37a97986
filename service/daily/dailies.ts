/*
 * Sets the rules for daily reports, harvests and shares, and gathers their routes, PDF exports
 * included. The hooks given to records check and complete a row before it is saved, then send
 * reminders, or clear up what hung on a deleted row. A report moves from draft to submitted to
 * scored, and scoring arrives through the same save as editing, told apart by an auditScore in the
 * body. Most other handlers go through a kind's get or list instead of reading the tables
 * themselves.
 */
import type { DailyAuditTaskDTO } from '../../src/pages/daily/records';
import { nameNow } from '../account/accounts';
import { ensure, ensureFilled, ensureRight, same, type Call, type Routes } from '../core/call';
import type { Stored } from '../core/db';
import { asNumber } from '../core/numbers';
import { pdf, table } from '../core/pdf';
import { allRows, ownRecord, page, records } from '../core/records';
import { isSince, timeText } from '../core/time';
import { dropShares, earnByShare } from '../learning/ledger';
import { isOfDepartment } from '../organisation/facts';
import { commentsOn, dailyIdIn, DRAFT, dropComments, dropReminders, remind, reviewerOf, SUBMITTED } from './facts';
import { dailies, harvests, shares, type Daily } from './tables';

/** A score is given by the report's reviewer, and everything else by its author. */
const isScored = (call: Call) => call.body.auditScore !== undefined;

export const dailyKind = records('/biz/daily', dailies, {
  noun: '日报',
  filters: ['userId', 'dailyState'],
  readOnly: ['userId', 'userName', 'auditUserId', 'auditOperator', 'auditTime', 'messageNum'],
  // A draft is for its author alone; even the reviewer sees the report only once it is submitted.
  hidden: ({ dailyState, userId }, { user }) => dailyState === DRAFT && userId !== user.userId,
  matches: ({ userId, dailyDate }, { db, body }) =>
    isOfDepartment(db, userId, body.departmentId) && isSince(dailyDate, body.qryStartTime),
  shown: ({ dailyId, userId, userName, auditUserId, auditOperator }, { db }) => ({
    userName: nameNow(db, userId, userName),
    auditOperator: nameNow(db, auditUserId, auditOperator),
    messageNum: commentsOn(db, 'D', dailyId).length,
  }),
  beforeSave: (daily, _, call, replaced) => {
    const { db, user } = call;
    if (replaced && isScored(call)) {
      // Whoever scored the report before may correct the score, even if the department has a new
      // head since.
      const isReviewer = [reviewerOf(db, replaced), replaced.auditUserId].includes(user.userId);
      ensure(replaced.dailyState === SUBMITTED && isReviewer, '您不是该日报的审核人');
      const auditScore = asNumber(daily.auditScore);
      ensure(typeof auditScore === 'number', '请输入审核得分');
      const review = { auditScore, auditOpinion: daily.auditOpinion };
      const auditor = { auditUserId: user.userId, auditOperator: user.userName };
      // Order matters: the stored report goes over everything that was sent, so a reviewer can't
      // alter the author's text, and then the score goes on top. The score and opinion had to be
      // picked out before this, as the stored values overwrite them in daily.
      Object.assign(daily, replaced, review, auditor, { auditTime: timeText() });
      return;
    }
    if (replaced) {
      ensure(replaced.userId === user.userId, '只能修改自己的日报');
      ensure(replaced.auditScore === null, '该日报已审核，不能修改');
      // A submitted report never becomes a draft again.
      if (replaced.dailyState === SUBMITTED) daily.dailyState = SUBMITTED;
    } else Object.assign(daily, { userId: user.userId, userName: user.userName });
    // Authors can't score themselves: a new report sent with an auditScore also comes this way and
    // loses it.
    Object.assign(daily, { auditScore: null, auditOpinion: null });
    ensureFilled(daily, { dailyDate: '请选择提交日期' });
    ensure(daily.dailyState === SUBMITTED || daily.dailyState === DRAFT, '日报状态不正确');
    // A draft needs a date and a valid state, but its work and plan may still be empty.
    if (daily.dailyState === DRAFT) return;
    ensureFilled(daily, { finishedWork: '请输入完成的工作', workPlan: '请输入工作计划' });
  },
  afterSave: (daily, call, replaced) => {
    if (replaced && isScored(call)) return remind(call, 'B', daily.dailyId, daily.userId);
    // True for a report first saved as submitted and for a draft handed in, but not for later
    // edits of a submitted one, so the reviewer is told once.
    const isNew = replaced?.dailyState !== SUBMITTED && daily.dailyState === SUBMITTED;
    if (isNew) remind(call, 'A', daily.dailyId, reviewerOf(call.db, daily));
  },
  beforeDelete: (daily, { user }) => {
    ensure(daily.userId === user.userId, '只能删除自己的日报');
    ensure(daily.auditScore === null, '该日报已审核，不能删除');
  },
  afterDelete: ({ dailyId }, { db }) => {
    // The comments take their own reminders with them; kinds A and B point at the report itself
    // and need the next call.
    dropComments(db, 'D', dailyId);
    dropReminders(db, ['A', 'B'], dailyId);
    dropShares(db, dailyId);
  },
});

export const taskOf = (daily: Stored<Daily>, call: Call): DailyAuditTaskDTO => {
  const { dailyId, auditScore } = daily;
  return { taskId: dailyId, dailyId, auditScore, zqDailyDTO: dailyKind.get({ ...call, body: { dailyId } }) };
};

/** The reports that wait for the user's score, or those that the user has scored. */
function listTasks(call: Call) {
  const { db, body, tenantId, user } = call;
  // This reads the table directly, so the tenant has to be checked by hand.
  const submitted = db.rows(dailies).filter((daily) => daily.tenantId === tenantId && daily.dailyState === SUBMITTED);
  // Finished tasks stay with the person who scored them, while open ones follow whoever is
  // reviewer now: a new head of department takes over the unscored reports but not the scored
  // ones.
  const isOwn = (daily: Stored<Daily>) =>
    body.my_done === 'Y'
      ? daily.auditUserId === user.userId
      : daily.auditScore === null && reviewerOf(db, daily) === user.userId;
  return page(submitted.filter(isOwn).reverse(), body, (daily) => taskOf(daily, call));
}

export const harvestKind = records('/biz/harvest', harvests, {
  noun: '成果',
  filters: ['userId', 'visible', 'harvestState', 'score'],
  readOnly: [
    ...(['userId', 'userName', 'score', 'scoreOperator', 'scoreTime', 'messageNum'] as const),
    ...(['auditScore', 'auditOpinion', 'auditOperator', 'auditTime'] as const),
  ],
  // Others see a harvest only if it is both visible and submitted; its author sees it in any
  // state.
  hidden: ({ visible, harvestState, userId }, { user }) =>
    userId !== user.userId && (visible !== 'Y' || harvestState === DRAFT),
  // Where gmtCreated carries a time, it sorts as text after the bare day, so posts of the starting
  // day itself are included.
  matches: ({ userId, gmtCreated }, { db, body }) =>
    isOfDepartment(db, userId, body.departmentId) && isSince(gmtCreated, body.qryStartTime),
  shown: ({ harvestId, userId, userName }, { db }) => ({
    userName: nameNow(db, userId, userName),
    messageNum: commentsOn(db, 'C', harvestId).length,
  }),
  beforeSave: (harvest, _, { user }, replaced) => {
    if (replaced) {
      ensure(replaced.userId === user.userId, '只能修改自己的成果');
      if (replaced.harvestState === SUBMITTED) harvest.harvestState = SUBMITTED;
    } else Object.assign(harvest, { userId: user.userId, userName: user.userName });
    ensure(harvest.visible === 'Y' || harvest.visible === 'N', '请选择谁可以看');
    ensure(harvest.harvestState === SUBMITTED || harvest.harvestState === DRAFT, '成果状态不正确');
    if (harvest.harvestState === DRAFT) return;
    ensureFilled(harvest, { harvestTitle: '请输入标题', harvestContent: '请输入内容' });
  },
  beforeDelete: ({ userId }, { user }) => ensure(userId === user.userId, '只能删除自己的成果'),
  afterDelete: ({ harvestId }, { db }) => {
    dropComments(db, 'C', harvestId);
    dropReminders(db, ['E'], harvestId);
  },
});

/** Marks a post as excellent, or takes the mark back. */
function markExcellent(call: Call) {
  ensureRight(call, 'HarvestGoodMgrList');
  const { db, body, user } = call;
  const harvest = harvestKind.get(call);
  ensure(harvest.visible === 'Y' && harvest.harvestState === SUBMITTED, '只能评优已公开的成果');
  // The kind's get stands for what the user may see; the change is made on the stored record,
  // hence the second lookup.
  const record = db.find(harvests, harvest.harvestId)!;
  // Dropping the old reminder before either branch means that marking twice leaves one reminder,
  // and taking the mark back leaves none.
  dropReminders(db, ['E'], record.harvestId);
  if (same(body.score, 1)) {
    db.change(harvests, record, { score: 1, scoreOperator: user.userName, scoreTime: timeText() });
    remind(call, 'E', record.harvestId, record.userId);
  } else db.change(harvests, record, { score: 0, scoreOperator: null, scoreTime: null });
  return true;
}

/** A report of the user's own, which alone they may share. */
function ownDaily(dailyId: unknown, call: Call) {
  const daily = ownRecord(dailies, dailyId, call, '该日报不存在');
  ensure(daily.userId === call.user.userId && daily.dailyState === SUBMITTED, '只能分享自己已提交的日报');
  return daily;
}

const shareKind = records('/biz/portal/share/record', shares, {
  noun: '分享记录',
  owner: 'userId',
  filters: ['shareAddr', 'shareScen'],
});

/** Books the first share of a page in each way. */
function addShare(call: Call) {
  // The id is cut from the end of the address, so "/dailyShare.html?dailyId=12" must name a report
  // 12 that is the user's own and submitted. This has to come before booking, because isShared
  // takes a booked row as leave for anyone to read that report.
  ownDaily(dailyIdIn(call.body.shareAddr), call);
  const { shareAddr, shareScen } = call.body;
  // The body is replaced by these two fields alone, so nothing else in the request can narrow the
  // search and hide an earlier booking. A repeated share adds no row but still succeeds.
  const booked = shareKind.list({ ...call, body: { shareAddr, shareScen } });
  if (!booked.totalRecord) {
    const { tenantId, user } = call;
    const share = { shareAddr: String(shareAddr), shareScen: String(shareScen), userId: user.userId };
    call.db.add(shares, tenantId, share);
  }
  return true;
}

const dailyColumns = {
  提交日期: 'dailyDate',
  提交人: 'userName',
  完成的工作: 'finishedWork',
  工作计划: 'workPlan',
  未完成工作: 'unfinishedWork',
  需协调工作: 'requiresCoordinationWork',
  审核得分: 'auditScore',
} as const;

const harvestColumns = {
  提交时间: 'gmtCreated',
  提交人: 'userName',
  标题: 'harvestTitle',
  内容: 'harvestContent',
} as const;

const dailyPdf = (title: string, filters = {}) =>
  pdf(title, (call) => [table(allRows(dailyKind.list, call, filters), dailyColumns)]);

const harvestPdf = (title: string, filters = {}) =>
  pdf(title, (call) => [table(allRows(harvestKind.list, call, filters), harvestColumns)]);

/**
 * Of shareKind only the list is offered here, not its ready-made routes, so that adding goes
 * through addShare and its ownership check.
 */
export const reportRoutes: Routes = {
  ...dailyKind.routes,
  ...harvestKind.routes,
  'POST /biz/daily/audit/task/list': listTasks,
  'POST /biz/daily/addDailySharePoint': (call) => {
    const { scen } = call.body;
    ensure(scen === '0' || scen === '1', '分享方式不正确');
    // ownDaily runs before anything is earned, and the id passed on is that of the checked report.
    earnByShare(call, ownDaily(call.body.dailyId, call).dailyId, scen);
    return true;
  },
  'POST /biz/harvest/modify_score': markExcellent,
  'POST /biz/portal/share/record/list': shareKind.list,
  'POST /biz/portal/share/record/add': addShare,
  'POST /biz/generate/pdf/daily': dailyPdf('我的日报'),
  'POST /biz/generate/pdf/daily_query': dailyPdf('日报', { dailyState: SUBMITTED }),
  'POST /biz/generate/pdf/harvest': harvestPdf('我的成果'),
  'POST /biz/generate/pdf/harvest_circle': harvestPdf('成果圈', { harvestState: SUBMITTED }),
  'POST /biz/generate/pdf/harvest_query': harvestPdf('成果', { harvestState: SUBMITTED }),
};
