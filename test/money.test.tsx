/*
 * Checks how shares of a contract's amount are worked out, booked and kept within 100 percent:
 * first in plain functions, then through the plan, receipt and payment screens, and in direct
 * requests to the service. Payment points, suppliers and contract notes follow, with their rules
 * for adding and deleting. Several tests add a contract of their own, open a screen with its id
 * and amount, and compare the request sent, the stored row and the listed text. The tables and the
 * settings are shared state that some tests change directly.
 */
import {
  contracts,
  contractTracks,
  moneyActuals,
  moneyPlans,
  moneyPoints,
  suppliers,
} from '../service/contracts/tables';
import { brickPlant } from '../service/organisation/samples/tenants';
import settings from '../settings.json';
import { dayAfter, httpDelete, httpPost, type ApiResponse } from '../src/common';
import type { CollectMoneyActualDTO } from '../src/pages/contracts/records';
import { amountOf, percentLeft, percentOf, percentToBook } from '../src/pages/contracts/shares';
import {
  alertText,
  answer,
  idle,
  login,
  open,
  post,
  press,
  refused,
  sent,
  service,
  shown,
  signIn,
  texts,
  type,
  valueOf,
} from './harness';

const today = dayAfter(0);
/**
 * Gives the stored row itself, so assigning to it changes what the service returns later; the
 * running totals below depend on that for actualDate. For an empty table the result is undefined,
 * which the ! hides from the type checker.
 */
const newest = <T,>(table: { id: keyof T & string }) => service.db.rows<T>(table).at(-1)!;

/** A contract without money so far; one of type "E" is an expenditure contract. */
function newContract(contractAmount: number | null, contractType: string | null = null) {
  // Fields not named here come from the last contract. The copy also carries the old contractId,
  // so the id is read from the row that add returns.
  const contract = { ...newest(contracts), contractName: '试验合同', contractCode: null, contractAmount, contractType };
  return service.db.add(contracts, brickPlant, contract).contractId;
}

/**
 * Turns the app's callback-style request into an awaited reply: the callback stores the answer,
 * and idle has to come before it is read. If the callback didn't run, the caller would get
 * undefined. Passing httpDelete as send makes it a deletion.
 */
async function ask(path: string, body: object, send = httpPost) {
  let reply: ApiResponse | undefined;
  send(path, body, (answered) => (reply = answered));
  await idle();
  return reply!;
}

describe('shares', () => {
  // Amounts aren't rounded: 12.5 percent of 12345.67 stays 1543.20875. An empty percent or a
  // missing contract amount gives 0, but text that is no number gives an empty string. toBe
  // compares exactly, so a floating-point remainder in 1.1 percent of 100000 would fail.
  test.each([
    ['12.5', 12345.67, 1543.20875],
    ['1.1', 100000, 1100],
    ['12.5555', 12345.67, 1550.06059685],
    ['30', null, 0],
    ['', 1000, 0],
    ['1.2.3', 1000, ''],
  ])('%s percent of %s is %s', (percent, contractAmount, amount) => {
    expect(amountOf(percent, contractAmount)).toBe(amount);
  });

  // Percents are strings with two decimals: 1 / 800 is 0.125 percent and becomes 0.13. Without a
  // contract amount the result is NaN, also for 5 out of an empty string, where a plain division
  // would give Infinity.
  test.each([
    ['2000', 30000, '6.67'],
    ['1', 800, '0.13'],
    ['', 800, '0.00'],
    ['5', '', NaN],
    ['0', null, NaN],
  ])('%s out of %s makes %s percent', (amount, contractAmount, percent) => {
    expect(percentOf(amount, contractAmount)).toBe(percent);
  });

  // What is left is 100 minus the booked percent plus the entry's own: 70 booked with 30 of it
  // here leaves 60. A typed percent above that is refused. One worked out from an amount is cut
  // down if the excess is small, as from 16.67 to 16.65. An excess of 0.21 is too much, and
  // nothing is cut down to 0.
  test.each([
    // booked, own, wanted, worked out from an amount, booked then
    [64.4, 0, '35.6', false, '35.6'],
    [70, 0, '30.01', false, undefined],
    [70, 30, '60', false, '60'],
    [null, 0, '100.01', false, undefined],
    [83.35, 0, '16.67', true, '16.65'],
    [83.35, 0, '16.67', false, undefined],
    [83.35, 0, '16.86', true, undefined],
    [100, 0, '0.01', true, undefined],
    [0, 0, 'abc', false, undefined],
    [0, 0, NaN, true, undefined],
  ])(
    'with %s booked, %s of it here, %s (worked out: %s) is booked as %s',
    (booked, own, wanted, isWorkedOut, percent) => {
      expect(percentToBook(wanted, percentLeft(booked, own), isWorkedOut)).toBe(percent);
    },
  );
});

test('a contract is planned to its whole amount and no further', async () => {
  const contractId = newContract(12345.67);
  await signIn('sales');
  await open('CollectMoneyPlanList', { contractId, contractAmount: 12345.67 });
  await press('新增');
  expect(sent('POST /biz/contract/collect/money/point/list')).toEqual([{ currentPage: 1, pageSize: 30 }]);
  await press('保存');
  expect(shown('请选择收款节点')).toBe(true);
  await press('预付款');
  await press('保存');
  expect(shown('请输入计划收款比例')).toBe(true);
  type('请输入计划收款比例', '12.5');
  expect(valueOf('请输入计划收款金额')).toBe('1543.20875');
  await press('保存');
  const plan = { pointId: 1, planProportion: '12.5', planAmount: 1543.20875, planDate: today, contractId };
  expect(sent('POST /biz/contract/collect/money/plan/add')).toEqual([{ planId: '', ...plan, planInvoiceAmount: '' }]);
  expect(['计划收款比例：12.5%', '计划开票金额：无', '计划收款金额：1543.20875'].filter(shown)).toHaveLength(3);

  await press('新增');
  await press('质保金');
  type('请输入计划收款比例', '-1');
  await press('保存');
  expect(shown('计划收款比例不能小于 0')).toBe(true);
  // 12.5 is booked, so 87.5 is left and this is a hundredth too much.
  type('请输入计划收款比例', '87.51');
  await press('保存');
  expect(shown('比例超过100，请重新输入比例')).toBe(true);
  type('请输入计划收款比例', '87.5');
  // A planned amount doesn't recalculate the percent: 10800 is about 87.48 percent of the
  // contract, yet 87.5 is sent. On the receipt form the amount does set the percent.
  type('请输入计划收款金额', '10800');
  await press('保存');
  expect(sent('POST /biz/contract/collect/money/plan/add').at(-1)).toMatchObject({
    planProportion: '87.5',
    planAmount: '10800',
  });

  // The contract is fully planned now, so this save passes because the plan's own 87.5 is added
  // back to what is left. The percent is a number this time, as it comes from the stored row and
  // not from typing.
  await press('编辑');
  await press('保存');
  expect(sent('POST /biz/contract/collect/money/plan/modify')[0]).toMatchObject({ planProportion: 87.5, contractId });
  await press('删除');
  expect(alertText()).toBe('确认 您确定要删除该计划吗？');
  await answer('确定');
  expect(texts(/^收款节点/)).toEqual(['收款节点：预付款']);
});

test('six equal receipts pay a contract in full', async () => {
  // Five receipts of 16.67 percent are booked already, 83.35 together, which leaves 16.65 for the
  // sixth.
  const { contractId, contractAmount } = service.db.find(contracts, 4)!;
  await signIn('sales');
  await open('CollectMoneyActualList', { contractId, contractAmount });
  expect(texts(/^实际收款比例/)).toEqual(Array(5).fill('实际收款比例：16.67%'));
  await press('新增');
  await press('进度款');
  type('请输入实际收款金额', '100100');
  // The field shows the computed percent; the cut to 16.65 comes with saving, and the amount stays
  // as typed.
  expect(valueOf('请输入实际收款比例')).toBe('16.67');
  await press('保存');
  expect(sent('POST /biz/contract/collect/money/actual/add')).toEqual([
    {
      actualId: 0,
      pointId: 3,
      actualProportion: '16.65',
      actualAmount: '100100',
      actualDate: today,
      contractId,
      actualInvoiceAmount: '',
      invoice: '',
      invoiceType: '',
      receipt: '',
      rate: '',
    },
  ]);
  expect((await ask('/biz/contract/collect/money/actual/sum', { contractId })).data).toBe(100);

  await press('新增');
  await press('进度款');
  // Nothing is left, so even this small share is refused and not cut down to 0.
  type('请输入实际收款金额', '1000');
  await press('保存');
  expect(shown('比例超过100，请重新输入比例')).toBe(true);
});

test('without a contract amount a receipt is booked by its percent alone', async () => {
  const contractId = newContract(null);
  await signIn('sales');
  await open('CollectMoneyActualList', { contractId, contractAmount: null });
  await press('新增');
  await press('进度款');
  type('请输入实际收款金额', '500');
  // percentOf has no result without a contract amount, so the field stays empty. The save then
  // fails at the same check that holds the limit of 100.
  expect(valueOf('请输入实际收款比例')).toBe('');
  await press('保存');
  expect(shown('比例超过100，请重新输入比例')).toBe(true);
  // Typing a percent recalculates the amount, and 20 percent of a missing contract amount is 0,
  // which replaces the 500.
  type('请输入实际收款比例', '20');
  await press('保存');
  expect(newest(moneyActuals)).toMatchObject({ contractId, actualProportion: 20, actualAmount: 0 });
});

test('payments follow the same gate, with an invoice each', async () => {
  const contractId = newContract(1000, 'E');
  const ofContract = { contractId, contractAmount: 1000 };
  await signIn('brick');
  await open('ExpenditureMoneyPlanList', ofContract);
  await press('新增');
  // pointType asks for the points of the payment side; the collecting form leaves it out.
  const points = { currentPage: 1, pageSize: 30, pointType: 'E' };
  expect(sent('POST /biz/contract/collect/money/point/list')).toEqual([points]);
  await press('完工款');
  type('请输入计划付款比例', '40');
  await press('保存');
  // The amount follows from the percent, 40 percent of 1000, and the invoice type is P unless
  // another is chosen.
  const plan = { planId: '', pointId: 9, planProportion: '40', planAmount: 400, planDate: today, contractId };
  expect(sent('POST /biz/contract/collect/money/plan/add')).toEqual([
    { ...plan, planInvoiceAmount: '', invoiceType: 'P' },
  ]);
  expect(['付款节点：完工款', '发票类型：普通发票', '计划付款比例：40%'].filter(shown)).toHaveLength(3);

  await open('ExpenditureMoneyActualList', ofContract);
  await press('新增');
  await press('保存');
  expect(shown('请选择付款节点')).toBe(true);
  await press('完工款');
  await press('保存');
  expect(shown('请输入付款比例')).toBe(true);
  // 0 percent makes the amount 0, which counts as missing. The 250 entered next works the other
  // way round and sets the percent: 250 / 1000 = 25.00.
  type('请输入付款比例', '0');
  await press('保存');
  expect(shown('请输入付款金额')).toBe(true);
  type('请输入付款金额', '250');
  expect(valueOf('请输入付款比例')).toBe('25.00');
  await press('增值税专用发票');
  await press('保存');
  const payment = {
    actualId: 0,
    pointId: 9,
    actualProportion: '25.00',
    actualAmount: '250',
    actualDate: today,
    contractId,
  };
  expect(sent('POST /biz/contract/collect/money/actual/add')).toEqual([
    { ...payment, actualInvoiceAmount: '', invoiceType: 'V', invoiceDate: today },
  ]);
  expect(texts(/^(发票类型|发票金额|合同金额|付款比例|累计付款金额)/)).toEqual([
    '发票类型：增值税专用发票',
    '发票金额：无',
    '合同金额：1000',
    '付款比例：25%',
    '累计付款金额：250',
  ]);
});

test('the service holds the limits too', async () => {
  const contractId = newContract(1000);
  await signIn('sales');
  const path = '/biz/contract/collect/money/plan';
  const plan = { contractId, pointId: 1, planProportion: '64.4', planDate: today };
  // Gives true or the message of the refusal, so a failing comparison names its reason. change is
  // spread last and can replace the contract, the point or the percent.
  const add = async (change: object) => {
    const { code, message } = await ask(`${path}/add`, { ...plan, ...change });
    return code === 200 || message;
  };
  // No plans and no contract both give null, not 0, so percentLeft has to take null as nothing
  // booked.
  expect((await ask(`${path}/sum`, { contractId })).data).toBeNull();
  expect((await ask(`${path}/sum`, {})).data).toBeNull();
  expect(await add({})).toBe(true);
  // 64.4 leaves 35.6, so this goes over by a hundredth, while 35.6 makes exactly 100.
  expect(await add({ planProportion: '35.61' })).toBe('比例超过100，请重新输入比例');
  expect(await add({ planProportion: '35.6' })).toBe(true);
  expect((await ask(`${path}/sum`, { contractId })).data).toBe(100);
  expect(await add({ contractId: '' })).toBe('找不到对应的合同，请从合同进入后重试');
  // Point 7 is one of the payment side, so a contract without type E can't use it, and the answer
  // is as if no point had been chosen.
  expect(await add({ contractId: newContract(1000), pointId: 7 })).toBe('请选择节点');
});

test('plans and receipts follow a corrected contract amount, which can’t be less than what is booked', async () => {
  const contractId = newContract(1000);
  await login('sales');
  const path = '/biz/contract/collect/money';
  const share = { contractId, pointId: 1 };
  await post(`${path}/plan/add`, { ...share, planProportion: 100, planAmount: 1000, planDate: today });
  await post(`${path}/actual/add`, { ...share, actualProportion: 50, actualAmount: 500, actualDate: today });
  const correct = (contractAmount: number) => post('/biz/contract/modify', { contractId, contractAmount });
  // 500 has been received already, so 499 is one too few.
  expect(await correct(499)).toMatchObject(refused);
  expect(await correct(800)).toMatchObject({ code: 200 });
  // A plan keeps its percent and gets a new amount, 100 percent of 800. A receipt keeps its amount
  // and gets a new percent, 500 / 800 = 62.5.
  expect(newest(moneyPlans)).toMatchObject({ planProportion: 100, planAmount: 800 });
  expect(newest(moneyActuals)).toMatchObject({ actualProportion: 62.5, actualAmount: 500 });
  // Two thirds and a sixth are rounded up: the last takes what is left.
  for (const actualProportion of [16.67, 16.67]) {
    await post(`${path}/actual/add`, { ...share, actualProportion, actualAmount: 125, actualDate: today });
  }
  // The receipts add up to 500 + 125 + 125 = 750, so this amount is just enough. Rounded
  // separately, their percents would make 100.01, so the last one is booked as 16.66.
  await correct(750);
  const percents = service.db.rows(moneyActuals).filter((row) => row.contractId === contractId);
  expect(percents.map(({ actualProportion }) => actualProportion)).toEqual([66.67, 16.67, 16.66]);
});

test('a failed sum ends the save and tells why, and a later one goes through', async () => {
  await signIn('sales');
  await open('CollectMoneyPlanAdd', { contractId: newContract(1000), contractAmount: 1000 });
  await press('预付款');
  type('请输入计划收款比例', '10');
  // Saving asks for the sum first, so this reply has to stop it before the add request. The form
  // must not stay locked either: the second save gets a real sum and completes.
  service.interfere('/biz/contract/collect/money/plan/sum', { code: 401, message: '请重新登录' });
  await press('保存');
  expect(shown('请重新登录')).toBe(true);
  expect(sent('POST /biz/contract/collect/money/plan/add')).toEqual([]);
  await press('保存');
  expect(shown('保存完成')).toBe(true);
});

describe('the tenant with extended receipts', () => {
  beforeEach(() => {
    // Has to be set before a screen opens or a request is sent. The cast is needed because
    // TypeScript types the empty array in the JSON file as never[].
    settings.tenantOptions.customTenantId = [brickPlant] as never[];
  });
  afterEach(() => {
    // The settings object outlives a test, so without this the following tests would get the
    // extended forms too.
    settings.tenantOptions.customTenantId = [];
  });

  test('records invoice, tax rate and running totals', async () => {
    const contractId = newContract(1000);
    await signIn('sales');
    await open('CollectMoneyActualList', { contractId, contractAmount: 1000 });
    for (const [amount, day] of [
      ['100', today],
      ['250', dayAfter(-3)],
    ]) {
      await press('新增');
      await press('到货款');
      type('请输入实际收款金额', amount);
      await press('增值税专用发票');
      type('请输入税率', '13');
      await press('保存');
      // Dates the stored row directly, since the form was left at today. The 250 is entered second
      // but lies three days earlier, which sets the order of dates against the order of entry.
      newest(moneyActuals).actualDate = day;
    }
    expect(newest(moneyActuals)).toMatchObject({ invoice: 'Y', invoiceType: 'V', receipt: 'Y', rate: 13 });
    await press('编辑');
    await press('否');
    expect(shown('开票类型')).toBe(false);
    await press('保存');
    expect(newest(moneyActuals)).toMatchObject({ invoice: 'N', invoiceType: 'V' });
    // The receipt entered last is listed first, but totals run by date: the 250 starts with 25
    // percent, and the 100 brings it to 350 and 35 percent. Without an invoice the line for its
    // type is left out, although V is still stored.
    expect(texts(/^(是否开票|开票类型|累计收款)/)).toEqual([
      '是否开票：未开票',
      '累计收款比例：25',
      '累计收款金额：250',
      '是否开票：已开票',
      '开票类型：增值税专用发票',
      '累计收款比例：35',
      '累计收款金额：350',
    ]);
  });

  test('counts the receipts of one day in their order, but not what is still to come', async () => {
    const contractId = newContract(1000);
    await login('sales');
    const { pointId } = service.db.rows(moneyPoints).find(({ pointType }) => !pointType)!;
    const receipt = { contractId, pointId, actualProportion: '10', actualDate: today };
    for (const received of ['', 'Y', 'N', 'Y']) {
      await post('/biz/contract/collect/money/actual/add', { ...receipt, receipt: received });
    }
    const { dataList } = (await post('/biz/contract/collect/money/actual/list', { contractId })).data;
    // The list is newest first. In order of entry the totals are 10, 20, 20 and 30: the receipt
    // marked N adds nothing, while an empty mark counts like Y.
    expect(dataList.map((row: CollectMoneyActualDTO) => row.accumulatedActualProportion)).toEqual([30, 20, 20, 10]);
  });

  test('plans without a date', async () => {
    const contractId = newContract(1000);
    await signIn('sales');
    await open('CollectMoneyPlanList', { contractId, contractAmount: 1000 });
    await press('新增');
    await press('预付款');
    type('请输入计划收款比例', '10');
    await press('保存');
    expect(newest(moneyPlans).planDate).toBe('');
    expect(shown('计划收款日期：无')).toBe(true);
  });
});

// Both cases take the same steps. Some names occur on both sides, so the full list of rows is
// compared to show that neither side's points appear in the other.
test.each([
  {
    tile: '收款节点',
    name: '收款节点',
    title: '新增',
    link: '节点管理',
    point: { pointId: '', pointName: '尾款', pointSort: 0 },
    rows: ['预付款', '备料款', '进度款', '到货款', '验收款', '质保金'],
  },
  {
    tile: '支出节点',
    name: '节点名称',
    title: '新增节点',
    link: '支出节点',
    point: { pointId: '', pointName: '尾款', pointSort: 0, pointType: 'E' },
    rows: ['预付款', '进度款', '完工款', '结算款', '质保金'],
  },
])('$tile are kept apart from those of the other side', async ({ tile, name, title, link, point, rows }) => {
  const list = () => texts(new RegExp(`^${name}：`)).map((line) => line.split('：')[1]);
  // Puts a plan on the first point of the list, so that deleting it further down has to be
  // refused.
  service.db.add(moneyPlans, brickPlant, { pointId: tile === '收款节点' ? 1 : 7 });
  await signIn('brick');
  await press(tile);
  expect(list()).toEqual(rows);
  await press('新增');
  expect(shown(title)).toBe(true);
  await press('保存');
  expect(shown('请填写节点名称')).toBe(true);
  type(`请输入${name}`, '尾款');
  await press('保存');
  expect(sent('POST /biz/contract/collect/money/point/add')).toEqual([point]);
  // With pointSort 0 the new point comes first, so the first delete button is its own. Once it is
  // gone, the same button belongs to the point in use.
  expect(list()).toEqual(['尾款', ...rows]);
  await press('删除');
  await answer('确定');
  expect(list()).toEqual(rows);
  await press('删除');
  expect(alertText()).toBe('确认 您确定要删除该节点吗？');
  await answer('确定');
  expect(shown('该节点已有计划或收付款记录，不能删除')).toBe(true);
  await press('编辑');
  await press(link, -1);
  expect(list()).toEqual(rows);
});

test('a supplier needs only a name of its own', async () => {
  await signIn('brick');
  await press('供应商');
  expect(texts(/^供应商简称/)[3]).toBe('供应商简称：恒通机械修配厂');
  await press('新增');
  await press('保存');
  expect(shown('请填写供应商名称')).toBe(true);
  type('请输入供应商名称', '恒通机械修配厂');
  await press('保存');
  expect(shown('该供应商名称已存在')).toBe(true);
  type('请输入供应商名称', '恒通二厂');
  // A cleared sort is no obstacle: it is sent as an empty string, like the other fields left
  // blank.
  type('请输入排序', '');
  await press('保存');
  const empty = { supplierAbbreviation: '', supplierContact: '', supplierTel: '', address: '', taxpayerIdNumber: '' };
  const bank = { bankAccountRealName: '', openingAccountBank: '', bankAccount: '' };
  expect(sent('POST /biz/supplier/add').at(-1)).toEqual({
    supplierId: '',
    supplierName: '恒通二厂',
    supplierSort: '',
    ...empty,
    ...bank,
  });
  expect(texts(/^供应商名称/)[0]).toBe('供应商名称：恒通二厂');
  await press('删除');
  await answer('确定');
  expect(service.db.rows(suppliers).some(({ supplierName }) => supplierName === '恒通二厂')).toBe(false);
});

describe('the notes on a contract', () => {
  test('are written and deleted, and go with it', async () => {
    const contractId = newContract(1000);
    await signIn('sales');
    await open('ContractTrackingList', { contractId });
    await press('新增');
    expect(shown('新增跟踪')).toBe(true);
    await press('保存');
    expect(shown('请输入进展说明')).toBe(true);
    type('请输入进展说明', '图纸已确认');
    await press('保存');
    // The operator isn't typed in; it is the name of the signed-in user.
    const note = { contractId, trackRemark: '图纸已确认', operator: '钱桂芳' };
    expect(sent('POST /biz/contract/track/add')).toEqual([{ trackId: '', ...note }]);
    expect(['进展说明：图纸已确认', '提交人：钱桂芳'].filter(shown)).toHaveLength(2);
    await press('删除');
    expect(alertText()).toBe('确认 您确定要删除该条记录吗？');
    await answer('确定');
    expect(shown('暂无数据')).toBe(true);

    service.db.add(contractTracks, brickPlant, note);
    // A plan keeps the contract from being deleted, and a note doesn't. Once the plan is removed
    // the deletion succeeds and takes the note with it.
    const plan = service.db.add(moneyPlans, brickPlant, { contractId, pointId: 1, planProportion: 10 });
    const remove = () => ask('/biz/contract/delete', { contractId }, httpDelete);
    expect((await remove()).message).toBe('该合同已有收付款计划或记录，不能删除');
    service.db.remove(moneyPlans, plan);
    expect((await remove()).code).toBe(200);
    expect(service.db.rows(contractTracks).filter((row) => row.contractId === contractId)).toEqual([]);
  });

  test('need a contract', async () => {
    await signIn('sales');
    await open('ContractTrackingList');
    expect(shown('暂无数据')).toBe(true);
    await press('新增');
    expect(shown('数据错误，缺少参数-contractId')).toBe(true);
    expect(sent('POST /biz/contract/track/list')).toEqual([]);
    // Without a contract the list sends no request, but this form does send the note, with an
    // empty contractId, and shows the refusal.
    await open('ContractTrackingAdd');
    type('请输入进展说明', '图纸已确认');
    await press('保存');
    expect(shown('找不到对应的合同，请从合同进入后重试')).toBe(true);
    expect(sent('POST /biz/contract/track/add')[0].contractId).toBe('');
  });
});
