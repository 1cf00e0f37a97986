/*
 * Checks the approval of payments from the setting up of a flow to the history of a finished item,
 * by screens and by bare requests to the service. Tests that press buttons begin with signIn and
 * compare what was sent with what is shown; the others change users with login and read the
 * answers of post and request. All of them work against the harness's service, whose tables are
 * also read or changed directly where a screen can't show or bring about a state. Order matters
 * within a test, because many expectations rely on the newest row or on who logged in last.
 */
import { screen } from '@testing-library/react-native';
import { accounts } from '../service/account/tables';
import { isOf } from '../service/audits/facts';
import { auditConfigs, auditCopies, auditNodes, auditTasks, paymentApplications } from '../service/audits/tables';
import { customers } from '../service/contracts/tables';
import { dayAfter, uploadImageLibrary } from '../src/common';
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
  sent,
  service,
  shown,
  signIn,
  texts,
  type,
  valueOf,
} from './harness';

// Jest hoists this above the imports, so the screens get the mock instead of a device's picture
// library. A test that adds a picture must give the mock an implementation first, since the bare
// one calls nobody back.
jest.mock('../src/common/device/images', () => ({ uploadImageLibrary: jest.fn() }));

/**
 * User ids of the accounts that log in under these same words, so that ids in requests and rows
 * can be compared with whoever is acting.
 */
const [brick, sales, planner, keeper] = [2, 6, 7, 21];

/**
 * A complete payment for tests that aren't about the form. The amount is a string, as the form
 * sends it, and the class is 1, so a test about keeping the class has to choose another.
 */
const payment = {
  paymentApplyName: '窑车配件',
  customerId: 101,
  paymentClassId: 1,
  paymentDate: dayAfter(0),
  paymentAmount: '1280.5',
  paymentReason: '',
  paymentMode: 'B',
};
/**
 * Submits a payment as whoever is logged in and gives back its new id. The changes are spread last
 * and so win over the defaults, as in file({ paymentAmount: 500 }).
 */
const file = async (change = {}) =>
  (await post('/biz/payment/apply/audit/add', { applyAuditId: '', ...payment, ...change })).data.applyAuditId;
/**
 * Lists the open tasks, those with the result 'I', of whoever is logged in: the request names no
 * auditor. It reads just the first page of 15.
 */
const waiting = async (path = 'paymentAuditList') =>
  (await post(`/biz/audit/node/record/${path}`, { currentPage: 1, pageSize: 15, auditResult: 'I' })).data.dataList;
/**
 * Answers a task, agreeing unless told otherwise. It returns the whole answer rather than its
 * data, so that callers can match a refusal as well as a success.
 */
const give = (recordId: number, auditResult = 'Y', added = {}) =>
  post('/biz/audit/node/record/paymentAuditAdd', { recordId, auditResult, auditOpinion: '', ...added });

describe('a flow', () => {
  test('is set up with its nodes, what they ask for, and who gets copies', async () => {
    await signIn('brick');
    await press('审核配置');
    await press('新增');
    // Saving before the fields are filled brings up one demand after the other, first for the name
    // and then for the type. The single request expected below also proves that these two attempts
    // sent nothing.
    await press('保存');
    expect(shown('请输入审核名称')).toBe(true);
    type('请输入审核名称', '大额付款');
    await press('保存');
    expect(shown('请选择审核类型')).toBe(true);
    await press('请选择申请类型');
    await press('确认');
    await press('保存');
    expect(sent('POST /biz/audit/config/add')).toEqual([
      { auditConfigId: '', auditConfigName: '大额付款', auditTypeCode: 'PAYMENT_AUDIT', auditConfigSort: 0 },
    ]);
    // New rows are appended, so the last one is the flow that was just saved. Its id is needed for
    // the requests that follow.
    const { auditConfigId } = service.db.rows(auditConfigs).at(-1)!;
    expect(texts(/^审核名称/)[0]).toBe('审核名称：大额付款');

    await press('节点');
    await press('新增');
    type('请输入节点名称', '总经理');
    // Choosing the attachment, taking it back with 不补充 and choosing it again must leave exactly
    // one entry in fillDataIdList, neither two nor none.
    await press('审核附件');
    await press('不补充');
    await press('审核附件');
    await press('请选择审核人');
    await press('确认');
    await press('保存');
    const node = {
      nodeName: '总经理',
      userId: brick,
      nodeSort: '',
      auditConfigId,
      fillDataIdList: [{ fillDataId: 5 }],
    };
    expect(sent('POST /biz/audit/node/add')).toEqual([{ nodeId: '', ...node }]);
    await press('编辑');
    // The field for the order is found by its placeholder, which is 0. Nothing had been typed
    // there before, which is why the first request carried an empty nodeSort.
    type('0', '20');
    await press('保存');
    const { nodeId } = service.db.rows(auditNodes).at(-1)!;
    // Adding and editing share one address. The filled nodeId makes this second request a change
    // of the stored node, while the first one sent an empty id.
    expect(sent('POST /biz/audit/node/add')[1]).toEqual({ nodeId, ...node, nodeSort: '20' });
    expect(texts(/^排序/)).toEqual(['排序：20']);

    await press('返回');
    await press('抄送');
    await press('新增');
    await press('员工姓名：钱桂芳');
    await press('保存');
    expect(sent('POST /biz/audit/cc/config/add')).toEqual([
      { auditConfigId, selUserIdList: [sales], oldSelUserIdList: [] },
    ]);
    await press('移除');
    expect(alertText()).toBe('确认 确定将该员工移除吗？');
    await answer('确定');
    expect(shown('暂无数据')).toBe(true);
  });

  test('is taken by new items, newest first among equals, and changes under those on their way', async () => {
    await login('brick');
    const config = { auditConfigName: '急付', auditTypeCode: 'PAYMENT_AUDIT', auditConfigSort: 10 };
    const { auditConfigId } = (await post('/biz/audit/config/add', config)).data;
    const reviewer = async () => (await post('/biz/payment/apply/audit/reviewer', {})).data;
    // The new flow has no nodes yet, so it is passed over and the auditor is still the one of the
    // existing flow. As soon as it gets a node, the same question leads to that node's user.
    expect(await reviewer()).toMatchObject({ userId: planner });
    const node = { nodeName: '财务', userId: sales, nodeSort: 5, auditConfigId, fillDataIdList: [] };
    const { nodeId } = (await post('/biz/audit/node/add', node)).data;
    expect(await reviewer()).toEqual({ userId: sales, userName: '钱桂芳' });

    // The request names the planner, yet the task turns up with sales: for a new item the flow
    // decides, not the auditor sent along.
    await file({ auditUserId: planner });
    await login('sales');
    expect(await waiting()).toHaveLength(1);
    // The same change is refused to sales and accepted from brick further down, so the refusal
    // hangs on who asks and not on the data.
    expect(await post('/biz/audit/node/add', { ...node, nodeId, userId: keeper })).toMatchObject(refused);
    await login('brick');
    expect(await post('/biz/audit/node/add', { ...node, nodeId, fillDataIdList: [null] })).toMatchObject(refused);
    // While an item waits at the node, neither the node, nor its flow, nor the account of its
    // auditor may be deleted, as the item would be left with nobody to answer it.
    expect(await request('DELETE', '/biz/audit/node/delete', { nodeId })).toMatchObject(refused);
    expect(await request('DELETE', '/biz/audit/config/delete', { auditConfigId })).toMatchObject(refused);
    expect(await request('DELETE', '/biz/role/role_user_delete', { userId: sales })).toMatchObject(refused);

    // Handing the node to keeper moves the open task along with it: keeper finds it in the list,
    // and sales is turned away from the same recordId. The second node sorts before the first, 3
    // against 5, to see what becomes of an item already on its way.
    await post('/biz/audit/node/add', { ...node, nodeId, userId: keeper });
    await post('/biz/audit/node/add', { ...node, nodeName: '总经理', userId: brick, nodeSort: 3 });
    await login('keeper');
    const [{ recordId }] = await waiting();
    await login('sales');
    expect(await give(recordId)).toMatchObject({ ...refused, message: '该申请已转给其他审核人' });
    await login('keeper');
    expect(await give(recordId)).toMatchObject({ code: 200 });
    // A task takes one answer; repeating it is refused even to the right auditor.
    expect(await give(recordId)).toMatchObject(refused);
    // The node that was added meanwhile comes first, but the item hasn't passed it.
    await login('brick');
    expect((await waiting())[0]).toMatchObject({ nodeName: '总经理', paymentApplyAuditList: [{ auditState: '2' }] });
  });
});

test('a payment to a new payee passes both auditors, and its copy is marked as read', async () => {
  // The upload succeeds at once with a fixed file name, which later has to come back as
  // auditPatchAttach.
  jest
    .mocked(uploadImageLibrary)
    .mockImplementation(async (_, __, callBack) =>
      callBack({ code: 200, message: '', data: { compressFile: 'paid.png' } }),
    );
  await signIn('keeper');
  await press('支付对象');
  expect(sent('POST /biz/tenant/customer/list')).toEqual([
    { currentPage: 1, pageSize: 15, customerType: 'P', searchKeyWord: '' },
  ]);
  await press('新增');
  type('请输入支付对象', '青岭检测所');
  for (const [placeholder, text] of [
    ['请输入开户名', '青岭检测所'],
    ['请输入开户银行', '农行青岭支行'],
    ['请输入账号', '6228'],
  ]) {
    // Each save comes before its field is filled, so it meets a form that still lacks something.
    // The list of one request expected below shows that none of these early saves got through.
    await press('保存');
    type(placeholder, text);
  }
  await press('保存');
  expect(sent('POST /biz/tenant/customer/add')).toMatchObject([{ customerId: '', customerType: 'P', tin: '' }]);
  const payee = service.db.rows(customers).at(-1)!;

  await press('返回');
  await press('付款申请');
  expect(sent('POST /biz/payment/apply/audit/paymentApplyList')).toEqual([
    { currentPage: 1, pageSize: 10, auditState: null, searchKeyWord: '', applyUserName: '吴长河', userId: keeper },
  ]);
  await press('新增');
  // The form names the auditor before anything is entered, because it asks the service who comes
  // first in the flow.
  expect(valueOf('请输入审核人')).toBe('孙立军');
  type('请输入付款名称', '抽检费');
  await press('保存');
  expect(shown('请选择支付对象')).toBe(true);
  await press('点击选择支付对象');
  await press('天成耐材原料厂');
  // Cancelling after a payee was picked must leave the field as it was. Only the confirmed choice
  // further down may fill it.
  await press('取消', -1);
  expect(shown('点击选择支付对象')).toBe(true);
  await press('点击选择支付对象');
  await press('青岭检测所');
  await press('确认');
  // The three fields share one placeholder and are therefore read together. Choosing the payee
  // filled them from the record that was saved a moment ago, without any typing.
  expect(screen.getAllByPlaceholderText('请先选择支付对象').map(({ props }) => props.value)).toEqual([
    '青岭检测所',
    '农行青岭支行',
    '6228',
  ]);
  type('请输入付款金额', '860.50');
  await press('保存');
  // The amount goes out as typed, with its trailing zero. The date, class 1 and mode 'E' were not
  // touched in the form, so they are its defaults.
  expect(sent('POST /biz/payment/apply/audit/add')).toEqual([
    {
      applyAuditId: '',
      paymentApplyName: '抽检费',
      customerId: payee.customerId,
      paymentClassId: 1,
      paymentDate: dayAfter(0),
      paymentAmount: '860.50',
      paymentReason: '',
      paymentMode: 'E',
      applyUserId: keeper,
      auditUserId: planner,
      auditState: '1',
    },
  ]);
  const { applyAuditId } = service.db.rows(paymentApplications).at(-1)!;
  expect(texts(/^(付款名称|审核状态|当前审核人|附件)：/).slice(0, 4)).toEqual([
    '付款名称：抽检费',
    '审核状态：发起审核',
    '当前审核人：孙立军',
    '附件：无',
  ]);

  // The screens of one user are taken down before the next one signs in. The service and its list
  // of sent requests live on, which is why later checks pick entries by index or from the end.
  screen.unmount();
  await signIn('planner');
  await press('付款审核');
  await press('待审核');
  expect(sent('POST /biz/audit/node/record/paymentAuditList').at(-1)).toEqual({
    currentPage: 1,
    pageSize: 15,
    auditUserId: planner,
    auditResult: 'I',
    excludeAuditResult: null,
  });
  await press('审核');
  type('请输入审核意见', '价格合适');
  await press('保存');
  expect(sent('POST /biz/audit/node/record/paymentAuditAdd')).toEqual([
    {
      recordId: expect.any(Number),
      applyAuditId,
      nodeId: 1,
      auditUserId: planner,
      auditTypeCode: 'PAYMENT_AUDIT',
      auditResult: 'Y',
      auditOpinion: '价格合适',
      auditPatchAttach: '',
    },
  ]);
  // An answered task leaves the list of those still waiting, though the payment itself goes on to
  // the second auditor.
  expect(texts(/^付款名称：抽检费/)).toEqual([]);

  screen.unmount();
  await signIn('brick');
  await press('付款审核');
  await press('审核');
  // The second node asks for an attachment, so agreeing without a picture is held back in the
  // form. The request is then found at index 1, right after the first auditor's, so the blocked
  // save sent none.
  await press('保存');
  expect(shown('请上传凭证截图')).toBe(true);
  await press('添加图片');
  await press('保存');
  expect(sent('POST /biz/audit/node/record/paymentAuditAdd')[1]).toMatchObject({ auditPatchAttach: 'paid.png' });

  screen.unmount();
  await signIn('keeper');
  await press('付款申请');
  expect(texts(/^审核状态/)[0]).toBe('审核状态：审核通过');
  // The second 详情 belongs to the next item in the list. The payment that has passed no longer
  // offers 编辑.
  expect(texts(/^(编辑|详情)$/).slice(0, 2)).toEqual(['详情', '详情']);
  await press('详情');
  // The answers stand in the order of the nodes, and an opinion left empty is shown as 无.
  expect(texts(/^审核人：/)).toEqual(['审核人：孙立军', '审核人：周建国']);
  expect(texts(/^审核意见：/)).toEqual(['审核意见：价格合适', '审核意见：无']);
  expect(shown(/抄送人：/)).toBe(true);
  expect(shown(/钱桂芳、周建国/)).toBe(true);

  screen.unmount();
  // Sales neither submitted nor audited this payment; it is in the list because the flow sends a
  // copy.
  await signIn('sales');
  await press('付款申请');
  expect(texts(/^(抄送|未读|已读)$/).slice(0, 2)).toEqual(['抄送', '未读']);
  await press('未读');
  expect(shown('成功标为已读')).toBe(true);
  expect(texts(/^(抄送|未读|已读)$/).slice(0, 2)).toEqual(['抄送', '已读']);
  // Counting first makes the check independent of how often the list was loaded before: a pull
  // must add exactly one request.
  const asked = sent('POST /biz/payment/apply/audit/paymentApplyList').length;
  await pull();
  expect(sent('POST /biz/payment/apply/audit/paymentApplyList')).toHaveLength(asked + 1);
});

test('only its submitter changes a payment, until the first auditor has answered', async () => {
  await login('keeper');
  const applyAuditId = await file();
  const change = (named = {}) => post('/biz/payment/apply/audit/modify', { applyAuditId, ...payment, ...named });
  expect(await change({ paymentAmount: 990 })).toMatchObject({ code: 200 });
  await login('planner');
  // Being the auditor of a payment doesn't give the right to change it.
  expect(await change()).toMatchObject(refused);
  const tasks = await waiting();
  expect(tasks[0]).toMatchObject({ auditItemId: applyAuditId, paymentApplyAuditList: [{ paymentAmount: 990 }] });
  // The change before must not have left a second task behind, or the auditor would be asked twice
  // about one payment.
  expect(tasks.filter((task: { auditItemId: number }) => task.auditItemId === applyAuditId)).toHaveLength(1);
  // A refusal ends the flow: the state becomes '4' and no auditor is left. From then on even the
  // submitter can neither change nor delete the payment.
  await give(tasks[0].recordId, 'N');
  await login('keeper');
  expect(await change()).toMatchObject(refused);
  expect(await request('DELETE', '/biz/payment/apply/audit/delete', { applyAuditId })).toMatchObject(refused);
  expect((await post('/biz/payment/apply/audit/get', { applyAuditId })).data).toMatchObject({
    auditState: '4',
    auditUserId: null,
  });
});

test('a deleted payment waits for nobody', async () => {
  await login('keeper');
  const applyAuditId = await file();
  const itemsOf = async () => (await waiting()).map(({ auditItemId }: { auditItemId: number }) => auditItemId);
  await login('planner');
  expect(await itemsOf()).toContain(applyAuditId);
  await login('keeper');
  await request('DELETE', '/biz/payment/apply/audit/delete', { applyAuditId });
  await login('planner');
  expect(await itemsOf()).not.toContain(applyAuditId);
});

test('nobody agrees to a payment that was changed after they had opened it', async () => {
  await login('keeper');
  const applyAuditId = await file({ paymentAmount: 500 });
  await signIn('planner');
  await press('付款审核');
  await press('审核');
  // The planner's form stays open on the amount of 500 while keeper raises it to 99500 by a bare
  // request. Logging in as planner again makes the save go out under the right user, so that it is
  // refused for the change and not for the person.
  await login('keeper');
  await post('/biz/payment/apply/audit/modify', { applyAuditId, ...payment, paymentAmount: 99500 });
  await login('planner');
  await press('保存');
  expect(shown('该申请已修改或删除，请返回后重新审核')).toBe(true);
  await press('返回');
  await press('审核');
  expect(valueOf('请输入付款金额')).toBe('99500');
  await press('保存');
  expect(shown('保存完成')).toBe(true);
});

test('who submitted and who audits are told by the names they have now', async () => {
  await login('keeper');
  const applyAuditId = await file();
  await login('brick');
  for (const [userId, userCode] of [
    [keeper, 'keeper'],
    [planner, 'planner'],
  ]) {
    // The role is read and sent back unchanged, so that the name is all that differs.
    const { roleId } = service.db.find(accounts, userId)!;
    await post('/biz/role/role_user_modify', { userId, userCode, roleId, userName: `新${userCode}` });
  }
  await login('keeper');
  // Newest items come first, so a page of one holds just the payment submitted above.
  const asked = { currentPage: 1, pageSize: 1 };
  expect((await post('/biz/payment/apply/audit/paymentApplyList', asked)).data.dataList).toMatchObject([
    { applyAuditId, applyUserName: '新keeper', auditUserName: '新planner' },
  ]);
});

test('an edited application goes to the auditor whom its form names, and to who gets copies by now', async () => {
  await login('keeper');
  const applyAuditId = await file();
  await login('brick');
  const config = { auditConfigName: '急付', auditTypeCode: 'PAYMENT_AUDIT', auditConfigSort: 10 };
  // This flow is made after the payment was submitted, so the payment still waits for the planner
  // of the older flow until it is saved again.
  const { auditConfigId } = (await post('/biz/audit/config/add', config)).data;
  await post('/biz/audit/node/add', {
    nodeName: '财务',
    userId: sales,
    nodeSort: 5,
    auditConfigId,
    fillDataIdList: [],
  });
  await post('/biz/audit/cc/config/add', { auditConfigId, selUserIdList: [brick], oldSelUserIdList: [] });

  await signIn('keeper');
  await press('付款申请');
  expect(texts(/^当前审核人：/)[0]).toBe('当前审核人：孙立军');
  await press('编辑');
  // The form already asks for the auditor of the newer flow, although the list still shows the
  // former one.
  expect(valueOf('请输入审核人')).toBe('钱桂芳');
  await press('保存');
  expect(sent('POST /biz/payment/apply/audit/modify')).toMatchObject([{ applyAuditId, auditUserId: sales }]);
  expect(texts(/^当前审核人：/)[0]).toBe('当前审核人：钱桂芳');
  // Saving twice must replace the task and the copies instead of adding to them. The lists below
  // match only if they hold exactly one row, the task for sales and the copy for brick.
  await press('编辑');
  await press('保存');
  const isOfItem = isOf({ auditItemId: applyAuditId, auditTypeCode: 'PAYMENT_AUDIT' });
  expect(service.db.rows(auditTasks).filter(isOfItem)).toMatchObject([{ auditUserId: sales, auditResult: 'I' }]);
  expect(service.db.rows(auditCopies).filter(isOfItem)).toMatchObject([{ userId: brick }]);
});

test('an edited application keeps its class, though the classes come after it', async () => {
  await signIn('keeper');
  const applyAuditId = await file({ paymentClassId: 2 });
  // The answer with the classes is held back until arrive is called, so the form first gets the
  // payment with class 2. If the late list chose a default, class 1 would be sent instead.
  const arrive = late('/biz/payment/class/list');
  await open('PaymentApplyAdd', { applyAuditId });
  await arrive();
  await press('保存');
  expect(sent('POST /biz/payment/apply/audit/modify')).toMatchObject([{ applyAuditId, paymentClassId: 2 }]);
});

test('a history without answers says so, and an unfinished one names no copies', async () => {
  await signIn('keeper');
  // Takes the newest payment in each of two states: '1' is submitted but unanswered, '2' has
  // passed an auditor and waits for another.
  const states = ['1', '2'].map(
    async (auditState) =>
      (await post('/biz/payment/apply/audit/paymentApplyList', { currentPage: 1, pageSize: 1, auditState })).data
        .dataList[0].applyAuditId,
  );
  const [filed, begun] = await Promise.all(states);
  await open('PaymengApplyDetail', { auditItemId: filed, auditTypeCode: 'PAYMENT_AUDIT' });
  expect(shown('暂无数据')).toBe(true);
  await open('PaymengApplyDetail', { auditItemId: begun, auditTypeCode: 'PAYMENT_AUDIT' });
  expect(texts(/^审核批复/)).toEqual(['审核批复：同意']);
  expect(shown(/抄送人/)).toBe(false);
});

test('a history names the copies also where its state comes as a number', async () => {
  await signIn('keeper');
  const finished = { currentPage: 1, pageSize: 1, auditState: '3' };
  const { applyAuditId } = (await post('/biz/payment/apply/audit/paymentApplyList', finished)).data.dataList[0];
  // The service tells the state as a string; here its answer is replaced by one with the number 3,
  // and the screen must still take the item for finished.
  service.interfere('/biz/payment/apply/audit/get', { code: 200, message: '', data: { auditState: 3 } });
  await open('PaymengApplyDetail', { auditItemId: applyAuditId, auditTypeCode: 'PAYMENT_AUDIT' });
  expect(shown(/抄送人：/)).toBe(true);
});

test('a history outlives the flow that it went through', async () => {
  await signIn('keeper');
  const finished = { currentPage: 1, pageSize: 1, auditState: '3' };
  const { applyAuditId } = (await post('/biz/payment/apply/audit/paymentApplyList', finished)).data.dataList[0];
  const [{ auditConfigId }] = service.db.rows(auditConfigs);
  await login('brick');
  // A flow with open tasks can't be deleted, so all tasks are marked as answered in the table
  // first.
  service.db.rows(auditTasks).forEach((task) => (task.auditResult = 'Y'));
  expect(await request('DELETE', '/biz/audit/config/delete', { auditConfigId })).toMatchObject({ code: 200 });
  await login('keeper');
  await open('PaymengApplyDetail', { auditItemId: applyAuditId, auditTypeCode: 'PAYMENT_AUDIT' });
  expect(texts(/^审核批复/)).toEqual(['审核批复：同意', '审核批复：同意']);
  // The history must neither ask for the deleted flow and show its error nor lose the names of
  // those who got copies.
  expect([shown('该配置不存在'), shown(/抄送人：/)]).toEqual([false, true]);
});

test('a namesake neither becomes an auditor by mistake nor owns another’s documents', async () => {
  await login('hospital');
  const documents = async () =>
    (await post('/biz/hl/storage/in/storageInList', { storageOutFlag: 'M', auditState: '1' })).data.dataList;
  const auditor = () => post('/biz/audit/node/getAuditStaffByName', { userName: '石磊' });
  expect((await auditor()).data.userId).toBe(22);
  // Once two accounts bear the name, it no longer points to one person, and the question is
  // refused rather than answered with either of them.
  await post('/biz/role/role_user_add', { userName: '石磊', userCode: '13911116666', roleId: 12 });
  expect(await auditor()).toMatchObject(refused);
  service.db.rows(accounts).at(-1)!.isFirstPassword = false;

  await login('store');
  // Takes a document that store may see. The namesake sends the same requests afterwards and must
  // get an empty list and a refusal, as ownership hangs on the account and not on the name.
  const [{ storageInId }] = await documents();
  await login('13911116666');
  expect(await documents()).toEqual([]);
  expect(await request('DELETE', '/biz/hl/storage/in/delete', { storageInId })).toMatchObject(refused);
});
