/*
 * Walks sales leads, opportunities and tasks through the app's screens and checks the requests
 * sent, the texts shown and the rows that the service has stored. Long tests follow one record
 * through several users, so each step builds on what the steps before it saved, and a change of
 * user mounts the app anew on the same data. Other tests hold back or replace replies to see how a
 * dialog copes, or post directly to show that the service itself refuses what the screens don't
 * offer. Fixed lead and opportunity numbers refer to rows that exist before a test starts, while
 * new records are read from the end of their table.
 */
import { screen } from '@testing-library/react-native';
import { leads, opportunities, plans, stages } from '../service/sales/tables';
import { dayAfter, monthsBefore } from '../src/common';
import {
  alertText,
  answer,
  late,
  login,
  open,
  post,
  press,
  pull,
  refused,
  request,
  scrollToEnd,
  sent,
  service,
  shown,
  signIn,
  texts,
  turnWheel,
  type,
  valueOf,
} from './harness';

/**
 * User ids as they appear in userId and claimUserId of the requests, for the accounts of the same
 * names.
 */
const [brick, sales] = [2, 6];
/**
 * Typed in once with the new lead. That later stages expect the same values without typing shows
 * that the dialogs fill them in from the record before.
 */
const contact = { contactPerson: '江一帆', jobTitle: '总工程师', contactTel: '0571-1234' };

/**
 * Relies on new rows being appended, so read it right after the save that created the lead.
 */
const newestLead = () => service.db.rows(leads).at(-1)!.leadId;
/**
 * Gives undefined while the lead hasn't reached that stage. Callers that put "!" behind it rely on
 * the row being there. A is the audit and V the visit.
 */
const stage = (leadId: number, operateType: string) =>
  service.db.rows(stages).find((one) => one.leadId === leadId && one.operateType === operateType);

/**
 * The old screens go first, so that nothing rendered for the former user can be found or pressed.
 * What was saved stays in the service, which lets the next user carry on with the same record.
 */
async function becomes(userCode: string, tile: string) {
  screen.unmount();
  await signIn(userCode);
  await press(tile);
}

// One lead goes all the way: sales enters and audits it and gives it up, brick claims it, follows
// it up and closes the opportunity made of it, and sales claims that in turn. No step can be moved
// or left out alone.
test('a lead is audited, given up, claimed by another and brought to a sale', async () => {
  await signIn('sales');
  await press('线索管理');
  const page = { currentPage: 1, pageSize: 15 };
  // The filter that a lead list starts with, reaching three months back. Later expectations spread
  // it and override only what differs on their page.
  const asked = { ...page, searchKeyWord: '', gmtCreated: monthsBefore(3) };
  expect(sent('POST /biz/customer/lead/list')).toEqual([{ ...asked, auditFlag: null }]);
  await press('新增');
  // Saving the empty form must only prompt. The check of the add requests further down expects
  // exactly one, so it also proves that this press sent nothing.
  await press('保存');
  expect(shown('请输入客户名称')).toBe(true);
  type('请输入客户名称', '梅坞钢厂');
  type('请输入联系人', contact.contactPerson);
  type('请输入联系电话', contact.contactTel);
  type('请输入职务', contact.jobTitle);
  await press('保存');
  expect(sent('POST /biz/customer/lead/add')).toEqual([
    { leadId: '', customerName: '梅坞钢厂', ...contact, customerSummary: '', remark: '', userId: sales },
  ]);
  const leadId = newestLead();
  // Texts come in the order of the screen, so the first three are the buttons of the top row, the
  // lead just added.
  expect(texts(/^(删除|编辑|详情)$/).slice(0, 3)).toEqual(['删除', '编辑', '详情']);

  await press('返回');
  await press('线索审核');
  expect(sent('POST /biz/customer/lead/list').at(-1)).toEqual({ ...asked, auditSearchLead: 'Y', auditFlag: null });
  await press('审核', 0);
  // Nobody typed the job title into this dialog; it comes from the lead.
  expect(screen.getByDisplayValue('总工程师')).toBeTruthy();
  type('请输入审核意见', '有意向');
  await press('保存');
  // No result was chosen, yet F is sent, so following up is what the audit dialog starts with.
  expect(sent('POST /biz/lead/operate/add')).toEqual([
    {
      operateId: '',
      ...contact,
      operateResult: 'F',
      operateOpinion: '有意向',
      operateType: 'A',
      userId: sales,
      leadId,
    },
  ]);
  expect(texts(/^审核结果/)[0]).toBe('审核结果：跟进');

  await press('返回');
  await press('电邀管理');
  // The telephone page lists audits that ended in F, that is, the results of the stage before it,
  // and not rows of its own stage.
  expect(sent('POST /biz/lead/operate/list').at(-1)).toEqual({
    ...asked,
    operateType: 'A',
    operateResult: 'F',
    isTel: null,
    searchKeyWord: null,
  });
  expect(texts(/^审核意见/)[0]).toBe('审核意见：有意向');
  await press('结果', 0);
  await press('放弃', -1);
  await press('保存');
  // The opinion was left empty, which the list shows as 无.
  expect(texts(/^(电邀结果|电邀意见)/).slice(0, 2)).toEqual(['电邀结果：放弃', '电邀意见：无']);
  // What has ended can only be saved as it is.
  await press('结果', 0);
  expect([shown('已放弃，不可编辑'), screen.getByPlaceholderText('请输入职务').props.editable]).toEqual([true, false]);
  await press('保存');
  // The save is reported as complete and the dialog has closed, as the locked notice is gone.
  expect([shown('保存完成'), shown('已放弃，不可编辑')]).toEqual([true, false]);

  await becomes('brick', '电邀管理');
  await press('待认领');
  await press('认领', 0);
  // The claim names the row of the audit, from which the telephone stage starts, and not the row
  // that was given up.
  const { operateId } = stage(leadId, 'A')!;
  expect(sent('POST /biz/lead/operate/telClaim')).toEqual([{ operateId, claimUserId: brick, leadId }]);
  await press('全部');
  // Claiming wipes the former result: the row that read 放弃 now counts as not yet telephoned, and
  // brick's name stands as the claimant.
  expect(texts(/^电邀(认领人|结果)/).slice(0, 2)).toEqual(['电邀认领人：周建国', '电邀结果：未电邀']);
  await press('结果', 0);
  // Unlike the audit dialog, this one starts without a result after a claim, so it can't be saved
  // until one is chosen.
  await press('保存');
  expect(shown('请选择拜访结果')).toBe(true);
  await press('跟进', -1);
  await press('保存');
  // The stage was saved once before it was given up, so the new result goes to modify instead of
  // adding a second row.
  expect(sent('POST /biz/lead/operate/modify').at(-1)).toMatchObject({ operateResult: 'F', userId: brick });
  await press('返回');
  await press('拜访管理');
  await press('结果', 0);
  await press('保存');
  // Saved without touching a field: the stored visit has the contact of the lead, the result F and
  // brick as its user.
  expect(stage(leadId, 'V')).toMatchObject({ ...contact, operateResult: 'F', userId: brick });

  await press('返回');
  await press('商机管理');
  await press('新增');
  await press('保存');
  type('请输入商机名称', '梅坞一期');
  await press('选择客户');
  type('请输入查询关键字', '梅坞');
  await press('查询');
  // Only customers whose visit ended in F can be chosen. The lookup asks for up to 1000 at once
  // instead of pages of 15, and sets no starting day.
  expect(sent('POST /biz/lead/operate/list').at(-1)).toEqual({
    ...page,
    pageSize: 1000,
    display: 'Y',
    operateType: 'V',
    operateResult: 'F',
    searchKeyWord: '梅坞',
  });
  await press('梅坞钢厂', -1);
  await press('确定');
  await press('保存');
  // Name, contact and customer come from the chosen lead. This is kept to compare with the request
  // after sales has edited the opportunity.
  const opportunity = { opportunityName: '梅坞一期', leadId, customerName: '梅坞钢厂', ...contact, userId: brick };
  expect(sent('POST /biz/sale/opportunity/add')).toEqual([{ opportunityId: '', ...opportunity }]);

  await press('进展', 0);
  await press('保存');
  // Here the contact isn't filled in, so the three fields have to be typed.
  expect(shown('请输入联系人')).toBe(true);
  type('请输入联系人', '江一帆');
  type('请输入职务', '总工程师');
  type('请输联系电话', '0571-1234');
  type('请输入进展说明', '样砖合格');
  await press('保存');
  const { opportunityId } = service.db.rows(opportunities).at(-1)!;
  expect(sent('POST /biz/sale/opportunity/track/add')).toEqual([
    { trackId: '', ...contact, trackExplain: '样砖合格', userId: brick, opportunityId },
  ]);
  await press('关闭', 1);
  expect(alertText()).toBe('确认 您确定要关闭吗？');
  await answer('确定');
  // Closing sends just the id and the flag, so the other fields can't be overwritten by what the
  // list happens to hold.
  expect(sent('POST /biz/sale/opportunity/modify')).toEqual([{ opportunityId, resultFlag: 'C' }]);
  expect([shown('状态修改完成'), texts(/^已关闭$/).length > 0]).toEqual([true, true]);

  await becomes('sales', '商机管理');
  await press('认领', 0);
  // An opportunity that its holder has closed is open to a claim by somebody else.
  expect(sent('POST /biz/sale/opportunity/opportunityClaim')).toEqual([{ opportunityId, claimUserId: sales, leadId }]);
  await press('编辑', 0);
  type('请输入商机名称', '梅坞二期');
  await press('保存');
  // Who found it stays: nobody else could change it any more.
  expect(sent('POST /biz/sale/opportunity/modify').at(-1)).toEqual({
    opportunityId,
    ...opportunity,
    opportunityName: '梅坞二期',
  });
  await press('详情', 0);
  expect(texts(/^进展说明/)).toEqual(['进展说明：样砖合格']);

  await becomes('brick', '商机管理');
  expect(texts(/^商机名称/)[0]).toBe('商机名称：梅坞二期');
  // The first of these buttons on the screen is 详情, so the top row offers brick nothing before it:
  // the claim has taken the right to change it away.
  expect(texts(/^(认领|进展|详情|编辑)$/)[0]).toBe('详情');
  // The screen hiding the buttons isn't enough; the service refuses the former holder as well.
  expect(await post('/biz/sale/opportunity/modify', { opportunityId, resultFlag: 'F' })).toMatchObject(refused);
  await press('返回');
  await press('拜访管理');
  await press('详情', 0);
  // The last ten matches leave out equal words higher up on the screen. The telephone stage
  // appears once, with its final result, although it was given up in between.
  expect(texts(/^(线索|审核|电邀|拜访|商机|进展1|商机名称：.*|(审核|电邀|拜访)结果：跟进)$/).slice(-10)).toEqual([
    '线索',
    '审核',
    '审核结果：跟进',
    '电邀',
    '电邀结果：跟进',
    '拜访',
    '拜访结果：跟进',
    '商机',
    '商机名称：梅坞二期',
    '进展1',
  ]);
});

test.each([
  ['sales', '线索审核', '已审核'],
  ['sales', '电邀管理', '已电邀'],
  ['brick', '拜访管理', '已拜访'],
  ['sales', '商机管理', '关闭'],
])('%s finds in %s what waits for a claim', async (user, tile, done) => {
  await signIn(user);
  await press(tile);
  await press(done, 0);
  // Loads the rest of the list first, since a count of the first page alone would miss offers
  // further down.
  await scrollToEnd();
  const offered = texts(/^认领$/).length;
  await press('待认领', 0);
  // Without this, a page that offers no claims at all would pass with zero equal to zero.
  expect(offered).toBeGreaterThan(0);
  // As many claim buttons as before, and one customer name for each: the filter loses no offer and
  // shows no row that can't be claimed.
  expect([texts(/^认领$/).length, texts(/^客户名称/).length]).toEqual([offered, offered]);
});

describe('the dialog of a result', () => {
  const person = () => valueOf('请输入联系人');
  const job = () => valueOf('请输入职务');

  beforeEach(async () => {
    await signIn('sales');
    await press('线索审核');
  });

  test('takes a contact that arrives late, for its own lead and where nothing was typed', async () => {
    // The table has the newest lead last but the list shows it first, so the last two rows are
    // taken in reverse: the newest is row 0 of the list, the one before it row 1.
    const [second, first] = service.db.rows(leads).slice(-2);
    const arrive = late('/biz/customer/lead/get');
    await press('审核', 0);
    // Cancelled while its contact is still on the way. When the reply comes, the dialog of the
    // other lead is open and must show its own contact.
    await press('取消');
    await press('审核', 1);
    await arrive();
    expect([person(), job()]).toEqual([second.contactPerson, second.jobTitle]);
    await press('取消');
    const arriveAgain = late('/biz/customer/lead/get');
    await press('审核', 0);
    // Typed before the reply, so it has to survive it. The person is left empty, which brings up
    // the prompt on saving.
    type('请输入职务', '副厂长');
    await press('保存');
    expect(shown('请输入联系人')).toBe(true);
    await arriveAgain();
    // The reply fills the empty person, leaves the typed job title alone and removes the prompt
    // that no longer applies.
    expect([person(), job(), shown('请输入联系人')]).toEqual([first.contactPerson, '副厂长', false]);
  });

  test('is locked after an end that the list doesn’t tell yet', async () => {
    await press('审核', 0);
    await press('入库', -1);
    // Held back only now, after the page has loaded, so that it is the reload after the save that
    // stays out. The row on show is then still the old one.
    const arrive = late('/biz/customer/lead/list');
    await press('保存');
    await press('审核', 0);
    expect(shown('已入库，不可编辑')).toBe(true);
    // Lets the held reply through, so that no request is left pending when the test ends.
    await arrive();
  });

  test('stays open where the page of the next stage has no list', async () => {
    type('客户名称/线索提交人', '飞云');
    await press('搜索');
    // Released at once, which lets the first request for this path pass, so that the reply set on
    // the next line meets the second.
    service.interfere('/biz/lead/operate/list', 'late')();
    // A successful reply without any dataList. The dialog must take it as no next stage instead of
    // failing or locking.
    service.interfere('/biz/lead/operate/list', { code: 200, message: '', data: { totalRecord: 0 } });
    await press('审核');
    expect([shown('审核结果'), shown('已电邀，不可编辑')]).toEqual([true, false]);
  });

  test('goes back to what was saved once it turns out that the next stage has begun', async () => {
    type('客户名称/线索提交人', '飞云');
    await press('搜索');
    service.interfere('/biz/lead/operate/list', 'late')();
    const arrive = late('/biz/lead/operate/list');
    await press('审核');
    // Typed while it isn't known yet that the next stage has begun. The arriving reply must undo
    // it, or the locked dialog would save a change.
    type('请输入联系人', '别人');
    await arrive();
    const { operateId, leadId, contactPerson, jobTitle, contactTel, operateOpinion } = service.db
      .rows(stages)
      .find((one) => one.operateType === 'A' && one.leadId === 22)!;
    expect([shown('已电邀，不可编辑'), person()]).toEqual([true, contactPerson]);
    await press('保存');
    const saved = { operateId, leadId, contactPerson, jobTitle, contactTel, operateOpinion };
    // What goes out is the stored row as it was, without the name typed above, and such an
    // unchanged save is accepted even though the lead has gone on.
    expect(sent('POST /biz/lead/operate/modify')).toEqual([
      { ...saved, operateResult: 'F', operateType: 'A', userId: sales },
    ]);
    expect(shown('保存完成')).toBe(true);
  });
});

test('old rows and dialogs change nothing that others hold or that has gone on', async () => {
  const idOf = (leadId: number, operateType: string) => stage(leadId, operateType)!.operateId;
  // Holds the result and contact fields that the form for a stage requires, so that a refusal is
  // due to the state of the lead and not to a missing field.
  const result = { ...contact, operateResult: 'G', operateOpinion: '' };
  const faults: [user: string, path: string, body: object][] = [
    // Before its turn, a second time, and by another than who brought the lead there.
    ['sales', '/biz/lead/operate/add', { leadId: 25, operateType: 'T', ...result }],
    ['sales', '/biz/lead/operate/add', { leadId: 22, operateType: 'A', ...result }],
    ['brick', '/biz/lead/operate/add', { leadId: 20, operateType: 'T', ...result }],
    // After the next stage, after its end, and after another's claim.
    ['sales', '/biz/lead/operate/modify', { operateId: idOf(22, 'A'), ...result }],
    ['sales', '/biz/lead/operate/modify', { operateId: idOf(7, 'A'), ...result }],
    ['brick', '/biz/lead/operate/modify', { operateId: idOf(19, 'T'), ...result }],
    // What goes on, is claimed already, or ended by one's own hand.
    ['brick', '/biz/lead/operate/auditClaim', { leadId: 22 }],
    ['brick', '/biz/lead/operate/telClaim', { leadId: 19 }],
    ['sales', '/biz/lead/operate/auditClaim', { leadId: 7 }],
    ['brick', '/biz/customer/lead/modify', { leadId: 25, remark: 'x' }],
    ['sales', '/biz/customer/lead/modify', { leadId: 22, remark: 'x' }],
    ['sales', '/biz/sale/opportunity/add', { leadId: 1, opportunityName: 'x' }],
    ['sales', '/biz/sale/opportunity/add', { leadId: 22, opportunityName: 'x' }],
    ['brick', '/biz/sale/opportunity/opportunityClaim', { opportunityId: 2 }],
    ['brick', '/biz/sale/opportunity/opportunityClaim', { opportunityId: 4 }],
    ['brick', '/biz/sale/opportunity/track/add', { opportunityId: 4, ...contact, trackExplain: 'x' }],
  ];
  // Logs in for each case because the users alternate. Path and body are repeated in the
  // expectation so that a failure names its case.
  for (const [user, path, body] of faults) {
    await login(user);
    expect({ path, body, reply: await post(path, body) }).toMatchObject({ path, body, reply: refused });
  }
});

test('a task is kept with its notes by its owner, found, closed and exported by who follows it', async () => {
  await signIn('sales');
  await press('我的任务');
  const page = { currentPage: 1, pageSize: 15 };
  // The owner's list has no starting day, while whoever follows tasks begins with the last month,
  // as checked further down.
  const own = { userId: sales, qryStartTime: null };
  await press('新增');
  await press('保存');
  expect(shown('请输入标题')).toBe(true);
  type('请输入标题', '走访三家老客户');
  await press('专业技能');
  type('请输入内容', '带上新样砖');
  await press('保存');
  const plan = { planTitle: '走访三家老客户', belongClass: '8', planContent: '带上新样砖' };
  // The day of completion wasn't touched, so the form starts with today.
  expect(sent('POST /biz/promotion/plan/add')).toEqual([{ planId: '', ...plan, plannedCompletionTime: dayAfter(0) }]);
  const { planId } = service.db.rows(plans).at(-1)!;
  await press('进展', 0);
  expect(shown('暂无数据')).toBe(true);
  await press('新增');
  type('请输入进展说明', '去了两家');
  await press('保存');
  // These two fields tie a note to its task: the kind of record and the id within that kind.
  const note = { trackType: 'PP', trackFkId: planId };
  expect(sent('POST /biz/track/detail/add')).toEqual([{ trackId: '', trackRemark: '去了两家', ...note }]);
  await press('编辑');
  type('请输入进展说明', '去了三家');
  await press('保存');
  expect(sent('POST /biz/track/detail/modify')).toEqual([
    { trackId: expect.any(Number), trackRemark: '去了三家', ...note },
  ]);
  await press('返回');

  await press('已完成', 0);
  await press('导出');
  expect(alertText()).toBe('确认 您确定要将查询到的任务导出为PDF文件吗？');
  await answer('确定');
  expect(sent('POST /biz/generate/pdf/promotion_plan')).toEqual([{ currentPage: 1, pageSize: 1000, ...own }]);
  await press('重置');
  // Four list requests in all, of which only the one for the filter 已完成 sends C; the reset goes
  // back to null.
  expect(sent('POST /biz/promotion/plan/list').map(({ completionState }) => completionState)).toEqual([
    ...[null, null, 'C', null],
  ]);
  expect(sent('POST /biz/promotion/plan/list').at(-1)).toEqual({ ...page, ...own, completionState: null });

  await becomes('brick', '任务跟踪');
  await press('选择部门');
  await press('销售部');
  await press('钱桂芳', -1);
  await press('搜索');
  const found = { departmentId: 3, userId: sales, qryStartTime: monthsBefore(1), completionState: null };
  expect(sent('POST /biz/promotion/plan/list').at(-1)).toEqual({ ...page, ...found });
  // Unfinished tasks show no time of completion, so there are fewer such lines than titles.
  expect(texts(/^实际完成时间/).length).toBeLessThan(texts(/^标题/).length);
  // Counted before closing and compared afterwards: the row takes on its new state without the
  // list being loaded again.
  const loads = sent('POST /biz/promotion/plan/list').length;
  await press('关闭', 0);
  expect(alertText()).toBe('确认 您确定要关闭该任务吗？');
  await answer('确定');
  const { actualCompletionTime } = service.db.rows(plans).at(-1)!;
  expect([shown('关闭完成'), texts(/^实际完成时间/)[0]]).toEqual([true, `实际完成时间：${actualCompletionTime}`]);
  expect(sent('POST /biz/promotion/plan/list')).toHaveLength(loads);
  await press('进展查询', 0);
  // Whoever follows a task can read its notes but finds no button to edit or add any.
  expect([shown('去了三家'), shown('编辑'), screen.queryByLabelText('新增')]).toEqual([true, false, null]);
  await press('返回');
  await press('重启', 0);
  await answer('确定');
  expect(sent('POST /biz/promotion/plan/modify')).toEqual([
    { planId, completionState: 'C' },
    { planId, completionState: 'I' },
  ]);
  // Restarting clears the time that closing had set and leaves the task's own text as it was.
  expect(service.db.rows(plans).at(-1)).toMatchObject({ ...plan, actualCompletionTime: null });
  await press('导出');
  await answer('确定');
  expect(sent('POST /biz/generate/pdf/promotion_plan_query')).toEqual([{ currentPage: 1, pageSize: 1000, ...found }]);

  // Whoever follows tasks writes nothing in them, and others don't even see them.
  expect(await post('/biz/promotion/plan/modify', { planId, planTitle: 'x' })).toMatchObject(refused);
  expect(await post('/biz/track/detail/add', { ...note, trackRemark: 'x' })).toMatchObject(refused);
  expect(await request('DELETE', '/biz/promotion/plan/delete', { planId })).toMatchObject(refused);
  await login('planner');
  expect(await post('/biz/promotion/plan/get', { planId })).toMatchObject(refused);
  // Asking for another's task is refused, whereas asking for its notes gets an ordinary reply with
  // an empty list.
  expect((await post('/biz/track/detail/list', note)).data.dataList).toEqual([]);
});

test('a list that is whole on show is pulled only from another day, back to the last three months', async () => {
  await signIn('sales');
  await press('商机管理');
  await pull();
  const day = monthsBefore(3);
  await press(day);
  turnWheel(0, 'decrement');
  await press('确认');
  await pull();
  await pull();
  const days = sent('POST /biz/sale/opportunity/list').map(({ gmtCreated }) => gmtCreated);
  // Three requests: the opening, the newly picked day and one pull back to the default. The first
  // pull and the last find the whole list on show already and send nothing. The picked day is
  // checked only for being different.
  expect(days).toEqual([day, expect.not.stringContaining(day), day]);
});

test('notes can’t be added without the record that they are about', async () => {
  await signIn('sales');
  // Opened directly with a title alone, so both fields of the link are null in the list request
  // and adding stops at the message.
  await open('PortalTrackingList', { listTitleName: '进展说明' });
  expect(sent('POST /biz/track/detail/list')).toMatchObject([{ trackFkId: null, trackType: null }]);
  await press('新增');
  expect(shown('数据错误，缺少参数-trackType/trackFkId')).toBe(true);
});
