/*
 * Checks contracts and their money, from the forms and lists on screen to the sums the service
 * works out. Some tests act through labels and read the requests sent, others post to the service
 * directly, and the last one calls the weight calculation by itself. Expected invoice sums come
 * from `invoicedOf`, run on the same tables that the service uses, so they follow the sample data.
 * The ids written out in the tests, such as contracts 1, 19 and 20, depend on that data as well.
 */
import { invoicedOf } from '../service/contracts/money';
import { contracts, customers } from '../service/contracts/tables';
import { brickPlant } from '../service/organisation/samples/tenants';
import settings from '../settings.json';
import { tonnes } from '../src/pages/contracts/ContractProgressDetail';
import {
  alertText,
  answer,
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
} from './harness';

const thisYear = new Date().getFullYear();

test('an expenditure contract is placed under a sales contract, and its payments unfold there', async () => {
  await signIn('brick');
  await press('外协合同');
  expect(sent('POST /biz/contract/list')[0]).toEqual({
    currentPage: 1,
    pageSize: 15,
    searchKeyWordEx: '',
    contractType: 'E',
    qryStartYear: null,
    qryEndYear: null,
  });
  await press('新增');
  await press('保存');
  expect(shown('请输入合同名称')).toBe(true);
  type('请输入合同名称', '热风炉砌筑分包');
  // Each wheel is confirmed as it opens, so the ids expected below, contract 20 and party 1 twice,
  // are those of the entries it opens on.
  for (const choice of ['请选择总包合同', '请选择甲方', '请选择乙方']) {
    await press(choice);
    await press('确认');
  }
  type('请输入合同金额', '8000');
  await press('保存');
  const [body] = sent('POST /biz/contract/add');
  expect(body).toMatchObject({ contractId: '', contractType: 'E', partyA: 1, partyB: 1, parentContractId: 20 });
  // Counting the keys catches a field that slips into the request, which `toMatchObject` would let
  // pass.
  expect(Object.keys(body)).toHaveLength(10);
  expect([texts(/^合同名称：/)[0], texts(/^乙方：/)[0]]).toEqual(['合同名称：热风炉砌筑分包', '乙方：鸿运耐材加工厂']);

  await press('付款计划');
  await press('新增');
  await press('预付款');
  type('请输入计划付款比例', '30');
  await press('保存');
  // The amount isn't typed but follows from the share: 30% of 8000 is 2400.
  expect(texts(/^计划付款(比例|金额)：/)).toEqual(['计划付款比例：30%', '计划付款金额：2400']);
});

// One rule for two kinds of record; `under` names the field that holds the contract above.
// Contract 1 isn't in force and is refused from the start. Contract 19 is, until the test closes
// it: the record may then be saved where it is, but still can't move to contract 1.
test.each([
  [
    '/biz/contract',
    'contractId',
    { contractName: '分包', contractType: 'E', partyA: 1, partyB: 1 },
    'parentContractId',
  ],
  ['/biz/order', 'orderId', { orderName: '首批', brickTypeId: 1 }, 'contractId'],
])('%s is placed under a contract in force, and stays when that one is closed', async (path, id, record, under) => {
  await login('brick');
  expect(await post(`${path}/add`, { ...record, [under]: 1 })).toMatchObject(refused);
  const { data } = await post(`${path}/add`, { ...record, [under]: 19 });
  await post('/biz/contract/modify', { contractId: 19, contractState: '0AB' });
  expect(await post(`${path}/modify`, { ...record, [id]: data[id], [under]: 19 })).toMatchObject({ code: 200 });
  expect(await post(`${path}/modify`, { ...record, [id]: data[id], [under]: 1 })).toMatchObject(refused);
});

test('an amount on a receipt that is marked as not invoiced isn’t invoiced', async () => {
  const contract = service.db.find(contracts, 20)!;
  const { actualInvoiceTotalAmount: before } = invoicedOf(contract, service.db);
  const receipt = {
    contractId: 20,
    pointId: 1,
    actualProportion: 1,
    actualInvoiceAmount: 50,
    actualDate: '2026-01-05',
  };
  await login('brick');
  // Three receipts of 50 each. An empty mark counts as invoiced just like 'Y', and 'N' alone is
  // left out, so the sum grows by 50 + 50 = 100.
  for (const invoice of ['Y', 'N', '']) {
    await post('/biz/contract/collect/money/actual/add', { ...receipt, invoice });
  }
  expect(invoicedOf(contract, service.db).actualInvoiceTotalAmount).toBe(before + 100);
});

test.each([
  ['P', '该支付对象已存在'],
  [null, '该客户名称已存在'],
])('a name is taken among those of its own kind (%s)', async (customerType, reason) => {
  await login('brick');
  const { customerName } = service.db.rows(customers).find((customer) => customer.customerType === customerType)!;
  const bank = { bankAccountHolder: '甲', bankOfDeposit: '乙', bankAccount: '1' };
  // The bank details go along for either kind, so the two requests differ in nothing but the type.
  const add = (type: string | null) => post('/biz/tenant/customer/add', { customerName, customerType: type, ...bank });
  expect((await add(customerType)).message).toBe(reason);
  // The same name is free for the other kind, since names are compared within one kind.
  expect(await add(customerType ? null : 'P')).toMatchObject({ code: 200 });
});

test('the tracked contracts are the user’s own, with payments, notes and reports', async () => {
  await signIn('sales');
  await press('合同跟踪');
  // The id of the user goes out as `partyBContact`, which limits the list to their own contracts.
  expect(sent('POST /biz/contract/progress/list')[0]).toEqual({
    currentPage: 1,
    pageSize: 15,
    searchKeyWord: '',
    qryStartYear: null,
    qryEndYear: null,
    partyBContact: 6,
  });
  await press(String(thisYear));
  // A single year is asked for as a span that ends with the year after it.
  expect(sent('POST /biz/contract/progress/list')[1]).toMatchObject({
    qryStartYear: thisYear,
    qryEndYear: thisYear + 1,
  });
  await press('点击展开');
  expect(texts(/^计划付款比例：30%$/).length).toBeGreaterThan(0);
  await press('跟踪');
  expect(sent('POST /biz/contract/track/list')).toHaveLength(1);
  await press('返回');
  for (const report of ['进度单', '明细表']) {
    await press(report);
    await answer('确定');
    expect(alertText()).toContain('/files/');
  }
  await press('详情');
  expect(['收款计划', '实际收款', '乙方联系人：钱桂芳'].filter(shown)).toHaveLength(3);
});

test('a stage tells what it knows of its bricks, their weight and what is left of the plan', async () => {
  const stage = { recordId: 1, orderStateName: '开始打包入库', gmtCreated: '2026-03-01 08:00:00' };
  const done = { ...stage, completeNumber: 420 };
  // The first order has everything, and each of the others lacks one thing: the number of finished
  // bricks, the weight of a brick, the planned quantity.
  const orderList = [
    { plannedProductionQuantity: 500, theorySingleWeight: 2.5, orderStateList: [done] },
    { plannedProductionQuantity: 500, theorySingleWeight: 2.5, orderStateList: [stage] },
    { plannedProductionQuantity: 500, orderStateList: [done] },
    { theorySingleWeight: 2.5, orderStateList: [done] },
  ].map((order, orderId) => ({ ...order, orderId, orderName: '甲' }));
  await signIn('sales');
  service.interfere('/biz/contract/progress/get', { code: 200, message: '', data: { orderList } });
  await open('ContractProgressDetail', { contractId: 1 });
  // Finished bricks, their tonnes, bricks left and their tonnes: 420 × 2.5 kg = 1.05 t, then 500 −
  // 420 = 80 and 80 × 2.5 kg = 0.2 t. Without a finished number all four stay blank; without a
  // weight or a plan, just what depends on it reads 无.
  const stages = [
    ['420', '1.05', '80', '0.2'],
    ['', '', '', ''],
    ['420', '无', '80', '无'],
    ['420', '1.05', '无', '无'],
  ];
  expect(texts(/^[已未]完成/).map((line) => line.split('：')[1])).toEqual(stages.flat());
});

test('the overview tells what is invoiced, and leads to the money of a contract', async () => {
  settings.tenantOptions.customTenantId = [brickPlant] as never[];
  await signIn('sales');
  // The settings are one object shared by the whole module, so the change is undone as soon as the
  // sign-in has used it; later tests would otherwise run with it.
  settings.tenantOptions.customTenantId = [];
  await press('合同回款');
  expect(sent('POST /biz/contract/list')[0]).toMatchObject({ partyB: null });
  // The newest contract stands first on screen, so its sums are compared with the first two lines.
  const contract = service.db.rows(contracts).at(-1)!;
  const { actualInvoiceTotalAmount, owedInvoiceTotalAmount } = invoicedOf(contract, service.db);
  // A sum of 0 is shown as 无, like a missing one.
  expect(texts(/^(已|未)开票金额：/).slice(0, 2)).toEqual([
    `已开票金额：${actualInvoiceTotalAmount || '无'}`,
    `未开票金额：${owedInvoiceTotalAmount || '无'}`,
  ]);
  expect(shown('未开票金额：请添加合同金额')).toBe(true);
  await press('实际收款');
  expect(sent('POST /biz/contract/collect/money/actual/list')[0]).toMatchObject({ contractId: contract.contractId });
});

// Kilograms become tonnes with two decimals: 1234 × 3.1 × 0.96 = 3672.384 kg gives 3.67, and 5 kg
// is rounded up from 0.005 to 0.01. An unknown number of bricks gives an empty text, an unknown
// weight gives null, so the caller can tell the two apart.
test.each([
  [1234, 3.1, 0.96, 3.67],
  [1234, 3.1, 1, 3.83],
  [1, 5, 1, 0.01],
  [undefined, 5, 1, ''],
  [10, null, 1, null],
])('%s bricks of %s kg, of which %s remains, weigh %s tonnes', (bricks, theorySingleWeight, rest, weight) =>
  expect(tonnes(bricks, { theorySingleWeight }, rest)).toBe(weight),
);
