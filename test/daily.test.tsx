import { screen } from '@testing-library/react-native';
import { reviewerOf } from '../service/daily/facts';
import { dailies, harvests, reminders } from '../service/daily/tables';
import { constants, dayAfter, monthsBefore } from '../src/common';
import {
  alertText,
  answer,
  idle,
  login,
  post,
  press,
  pressBackKey,
  pull,
  refused,
  request,
  scrollToEnd,
  sent,
  service,
  shown,
  signIn,
  texts,
  type,
} from './harness';

const [brick, worker, sales, planner] = [2, 3, 6, 7];

const newest = () => service.db.rows(dailies).at(-1)!;
const balance = async () => (await post('/biz/portal/staff/get', { staffId: 8 })).data.pointTotalValue;

const hasUnread = () => {
  const marked = require('../src/assets/icon/workbench/message_icon_no_read_tip.png');
  return screen.UNSAFE_queryAllByProps({ source: marked }).length > 0;
};

test('a report is kept as a draft, submitted, shared for points, and scored by its reviewer', async () => {
  await signIn('planner');
  await press('写日报');
  await press('暂存');
  const draft = {
    dailyDate: dayAfter(0),
    finishedWork: '',
    unfinishedWork: '',
    requiresCoordinationWork: '',
    workPlan: '',
  };
  expect(sent('POST /biz/daily/add')).toEqual([{ dailyId: '', ...draft, dailyState: '0BB' }]);
  await press('我的日报');
  expect(sent('POST /biz/daily/list')).toEqual([{ currentPage: 1, pageSize: 15, userId: planner, qryStartTime: null }]);
  expect(texts(/^(草稿|未审核)$/).slice(0, 2)).toEqual(['草稿', '草稿']);
  await press('编辑');
  await press('提交');
  expect(shown('请输入完成的工作')).toBe(true);
  type('请输入完成的工作', '排产');
  type('请输入工作计划', '巡查');
  await press('提交');
  const { dailyId } = newest();
  expect(sent('POST /biz/daily/modify')).toEqual([
    { dailyId, ...draft, finishedWork: '排产', workPlan: '巡查', dailyState: '0AA' },
  ]);

  const before = await balance();
  await press('分享');
  await press('微信朋友圈');
  expect(alertText()).toContain('不支持分享到微信');
  await press('微信朋友圈');
  await press('微信好友');
  const shareAddr = `${constants.service_addr}/html/share/dailyShare.html?dailyId=${dailyId}`;
  expect(sent('POST /biz/portal/share/record/add')).toEqual([
    { shareAddr, userId: planner, shareScen: '1' },
    { shareAddr, userId: planner, shareScen: '0' },
  ]);
  expect(sent('POST /biz/daily/addDailySharePoint')).toEqual([
    { dailyId, scen: '1' },
    { dailyId, scen: '0' },
  ]);
  expect(await balance()).toBe(before + 10);
  expect(await (await fetch(shareAddr)).text()).toContain('排产');
  expect((await fetch(shareAddr.replace(/\d+$/, '1'))).status).toBe(404);

  screen.unmount();
  await signIn('brick');
  await press('日报待办');
  expect(sent('POST /biz/daily/audit/task/list')).toEqual([
    { currentPage: 1, pageSize: 15, userId: brick, my_backlog: 'Y', dailyState: '0AA' },
  ]);
  await press('审核');
  await press('完成');
  expect(shown('请输入审核得分')).toBe(true);
  type('请输入审核得分', '0');
  await press('完成');
  expect(sent('POST /biz/daily/modify').at(-1)).toEqual({ dailyId, auditScore: '0', auditOpinion: '无' });
  expect(newest()).toMatchObject({ auditScore: 0, auditOperator: '周建国', finishedWork: '排产' });
  await press('返回');
  await press('日报已办');
  await press('审核');
  expect(shown('重新审核')).toBe(true);

  screen.unmount();
  await signIn('planner');
  await press('我的日报');
  expect(texts(/^审核(人|意见|时间)/)[0]).toBe('审核人：周建国');
  await press('编辑');
  expect(shown('编辑日报')).toBe(false);
  await post('/biz/daily/modify', { dailyId, ...draft, dailyState: '0AA' });
  expect(newest().finishedWork).toBe('排产');
});

test('a way of sharing that is tapped again is booked once, also on a new panel', async () => {
  await signIn('planner');
  const before = await balance();
  await press('我的日报');
  await press('分享');
  service.interfere('/biz/portal/share/record/list', 'late');
  await press('微信朋友圈');
  await press('取消');
  await press('分享');
  await press('微信朋友圈');
  expect(sent('POST /biz/portal/share/record/list')).toHaveLength(1);
  await idle();
  const [{ shareAddr }] = sent('POST /biz/portal/share/record/list');
  const dailyId = /\d+$/.exec(shareAddr)![0];
  await Promise.all([1, 2].map(() => post('/biz/daily/addDailySharePoint', { dailyId, scen: '1' })));
  expect(await balance()).toBe(before + 5);
});

test('a share whose booking hung is booked after the next login', async () => {
  const share = async () => {
    await signIn('planner');
    await press('我的日报');
    await press('分享');
    await press('微信好友');
  };
  service.interfere('/biz/portal/share/record/list', 'late');
  await share();
  screen.unmount();
  await share();
  expect(sent('POST /biz/portal/share/record/add')).toHaveLength(1);
});

test.each([
  ['sales', '我的任务'],
  ['planner', '我的日报'],
  ['planner', '我的成果'],
])('what %s wrote in %s is locked by the limit of the login', async (user, tile) => {
  await signIn(user);
  constants.loginUser!.editDeleteTimeLimit = -1;
  await press(tile);
  await press('编辑');
  expect(shown('取消')).toBe(false);
});

test('drafts and private posts are the author’s alone, and others’ records stay as they are', async () => {
  const draft = service.db.rows(dailies).find(({ dailyState }) => dailyState === '0BB')!;
  const secret = service.db.rows(harvests).find(({ visible }) => visible === 'N')!;
  await login('brick');
  expect(await post('/biz/daily/get', { dailyId: draft.dailyId })).toMatchObject(refused);
  expect(await post('/biz/harvest/get', { harvestId: secret.harvestId })).toMatchObject(refused);
  expect(await post('/biz/harvest/discuss/add', { harvestId: secret.harvestId, discussContent: '？' })).toMatchObject(
    refused,
  );
  const [waiting] = service.db
    .rows(dailies)
    .filter(({ userId, auditScore }) => userId === sales && auditScore === null);
  expect(await post('/biz/daily/modify', { dailyId: waiting.dailyId, finishedWork: 'x' })).toMatchObject(refused);
  expect(await request('DELETE', '/biz/daily/delete', { dailyId: waiting.dailyId })).toMatchObject(refused);
  await login('planner');
  expect(await post('/biz/daily/modify', { dailyId: waiting.dailyId, auditScore: 10 })).toMatchObject(refused);
  expect(await post('/biz/harvest/modify_score', { harvestId: 4, score: 1 })).toMatchObject(refused);
  expect(
    await post('/biz/portal/share/record/add', { shareAddr: `x/dailyShare.html?dailyId=${waiting.dailyId}` }),
  ).toMatchObject(refused);
});

test('comments are read by those who may read what they are about', async () => {
  const report = service.db.rows(dailies).find(({ tenantId, dailyState }) => tenantId === 2 && dailyState === '0AA')!;
  const read = () => post('/biz/portal/message/board/list', { messageFkId: report.dailyId });
  await login('worker');
  expect(await read()).toMatchObject({ code: 200 });
  await login('college');
  expect(await read()).toMatchObject(refused);
});

test.each([
  ['the weightiest job around the author', planner, brick],
  ['the administrator, for who holds that job', sales, brick],
  ['the administrator, for who has no job', worker, brick],
  ['nobody, for the administrator', brick, undefined],
])('a report is scored by %s', (_, userId, reviewer) => {
  expect(reviewerOf(service.db, { userId, tenantId: 2 })).toBe(reviewer);
});

test('messages are answered in threads, and the author hears of them', async () => {
  await signIn('sales');
  await press('日报查询', 0);
  const asked = { departmentId: null, userId: null, qryStartTime: monthsBefore(1), dailyState: '0AA' };
  expect(sent('POST /biz/daily/list')).toEqual([{ currentPage: 1, pageSize: 5, ...asked }]);
  await press('查看留言', 1);
  const [{ messageFkId }] = sent('POST /biz/portal/message/board/list');
  await press('新增');
  await press('保存');
  expect(shown('请输入留言内容')).toBe(true);
  type('请输入留言内容', '明天一起看');
  await press('保存');
  const message = { messageContent: '明天一起看', messageFkId, parentMessageId: '', messageFkType: 'D' };
  expect(sent('POST /biz/portal/message/board/add')).toEqual([message]);
  expect(texts(/^留言内容/)[0]).toBe('留言内容：明天一起看');
  await press('留言', 0);
  type('请输入留言内容', '好的');
  await press('保存');
  const { parentMessageId } = sent('POST /biz/portal/message/board/add')[1];
  expect(sent('POST /biz/portal/message/board/add')[1]).toMatchObject({ messageFkId: '' });
  await press('查看留言', 0);
  expect(sent('POST /biz/portal/message/board/list').at(-1)).toEqual({
    currentPage: 1,
    pageSize: 15,
    messageFkType: 'D',
    messageFkId: null,
    parentMessageId,
  });
  expect(texts(/^留言内容/)).toEqual(['留言内容：好的']);
  expect(screen.queryByLabelText('新增')).toBeNull();
  for (let i = 0; i < 15; i++) await post('/biz/portal/message/board/add', { parentMessageId, messageContent: '好' });
  await press('返回');
  await press('查看留言', 0);
  await scrollToEnd();
  expect(sent('POST /biz/portal/message/board/list').at(-1)).toEqual({
    currentPage: 2,
    pageSize: 15,
    messageFkType: 'D',
    messageFkId: parentMessageId,
    parentMessageId,
  });

  const daily = service.db.find(dailies, messageFkId)!;
  const told = service.db
    .rows(reminders)
    .filter(({ messageFkType }) => messageFkType === 'D')
    .slice(-2);
  expect(told.map(({ messageToUserId }) => messageToUserId)).toEqual([daily.userId, daily.userId]);
});

test('reminders tell what they are about, and reading them puts out the mark', async () => {
  await signIn('planner');
  await press('个人中心');
  expect(hasUnread()).toBe(true);
  await press('消息提醒', 0);
  const asked = { currentPage: 1, pageSize: 15, messageToUserId: planner };
  expect(sent('POST /biz/portal/message/remind/list').at(-1)).toEqual({ ...asked, messageFlag: null });
  await press('未读');
  expect(texts(/^(日报审核|成果评优|1)$/)).toEqual(['日报审核', '1', '成果评优', '1']);
  await press('详情');
  expect(shown('审核完成的日报')).toBe(true);
  expect(shown('审核人：周建国')).toBe(true);
  await press('返       回');
  expect(texts(/^(日报审核|成果评优)$/)).toEqual(['成果评优']);
  await press('详情');
  expect(shown('标题：换模时间缩短了二十分钟')).toBe(true);
  await press('返       回');
  expect(shown('暂无数据')).toBe(true);
  await pressBackKey();
  expect(hasUnread()).toBe(false);
});

test('a dialog never shows the record of another reminder', async () => {
  await signIn('brick');
  await press('个人中心');
  await press('消息提醒');
  const kinds = texts(/^(日报留言|待审核|成果留言)$/);
  await press('详情', kinds.indexOf('成果留言'));
  expect(texts(/^标题：./)).toHaveLength(1);
  await press('返       回');
  service.interfere('/biz/daily/get', { code: 500, message: '系统繁忙' });
  await press('详情', kinds.indexOf('日报留言'));
  expect(shown('留言内容：辛苦了。')).toBe(true);
  expect(shown('提交人：')).toBe(true);
});

test('a post is published, discussed and marked as excellent', async () => {
  await signIn('sales');
  await press('发布成果');
  await press('保存');
  expect(shown('请输入标题')).toBe(true);
  type('请输入标题', '新客户');
  type('请输入内容', '三次拜访');
  await press('保存');
  const harvest = {
    harvestId: '',
    harvestTitle: '新客户',
    harvestContent: '三次拜访',
    visible: 'Y',
    harvestState: '0AA',
  };
  expect(sent('POST /biz/harvest/add')).toEqual([harvest]);

  screen.unmount();
  await signIn('planner');
  await press('成果圈');
  expect(texts(/^标题/)[0]).toBe('标题：新客户');
  await press('查看留言');
  await press('新增');
  type('请输入留言内容', '恭喜');
  await press('保存');
  const { harvestId } = service.db.rows(harvests).at(-1)!;
  expect(sent('POST /biz/harvest/discuss/add')).toEqual([{ discussContent: '恭喜', harvestId, parentDiscussId: '' }]);

  screen.unmount();
  await signIn('brick');
  await press('成果评优');
  await press('评优');
  expect(shown('评优完成')).toBe(true);
  expect(texts(/^是否被评优/)[0]).toBe('是否被评优：已评优');
  expect(sent('POST /biz/harvest/modify_score')).toEqual([{ harvestId, score: 1 }]);
  const kinds = () =>
    service.db.rows(reminders).flatMap((row) => (row.messageToUserId === sales ? row.messageFkType : []));
  expect(kinds()).toEqual(['C', 'E']);
  await press('不评优');
  expect(kinds()).toEqual(['C']);

  screen.unmount();
  await signIn('sales');
  await press('我的成果');
  await press('删除');
  await answer('确定');
  expect(kinds()).toEqual([]);
});

test('the query is narrowed by department and person, exported, and begins anew after a failed page', async () => {
  await signIn('brick');
  await press('日报查询');
  await press('选择部门');
  await press('生产部');
  await press('孙立军');
  await press('搜索');
  const chosen = { departmentId: 1, userId: planner, qryStartTime: monthsBefore(1) };
  expect(sent('POST /biz/daily/list')[1]).toEqual({ currentPage: 1, pageSize: 5, ...chosen, dailyState: '0AA' });
  expect(new Set(texts(/^提交人：/))).toEqual(new Set(['提交人：孙立军']));
  await press('导出');
  expect(alertText()).toBe('确认 您确定要导出PDF文件吗？');
  await answer('确定');
  expect(sent('POST /biz/generate/pdf/daily_query')).toEqual([{ currentPage: 1, pageSize: 1000, ...chosen }]);

  service.interfere('/biz/daily/list', { code: 500, message: '系统繁忙' });
  await scrollToEnd();
  expect(shown('系统繁忙')).toBe(true);
  expect(sent('POST /biz/daily/list').at(-1)).toMatchObject({ userId: planner });
  await pull();
  expect(texts(/^提交人：/).length).toBeGreaterThanOrEqual(5);
});
