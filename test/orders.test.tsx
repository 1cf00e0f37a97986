/*
 * Follows contracts and orders through the screens and through the service behind them. Tests of
 * screens use signIn, press buttons by their text and read what is shown; tests of the service's
 * rules use login and post and look at the replies. Both kinds check the rows in service.db and
 * also edit them directly to set up a case. They build on the sample data, so ids such as order 18
 * or contract 20 and the states of those rows are preconditions.
 */
import { screen } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { Linking } from 'react-native';
import { contracts, customers } from '../service/contracts/tables';
import { brickTypes } from '../service/masterdata/tables';
import { weighBricks } from '../service/orders/facts';
import { bricksOf, madeFor } from '../service/orders/stages';
import { orders } from '../service/orders/tables';
import { brickPlant, partner, smallPartner } from '../service/organisation/samples/tenants';
import { checks } from '../service/production/tables';
import { constants } from '../src/common';
import { weigh } from '../src/pages/masterdata/weights';
import type { OrderDTO } from '../src/pages/orders/records';
import {
  alertText,
  answer,
  login,
  open,
  post,
  press,
  pull,
  refused,
  sent,
  service,
  shown,
  signIn,
  start,
  texts,
  type,
  valueOf,
} from './harness';

/**
 * The last row is the order added last, or the last sample order as long as a test has added none.
 */
const newest = () => service.db.rows(orders).at(-1)!;

test('from a customer over a contract to an order, and on to its plan', async () => {
  await signIn('sales');
  await press('客户管理', 1);
  await press('新增');
  await press('保存');
  expect(shown('请输客户名称')).toBe(true);
  type('请输入客户名称', '沙洲特种钢厂');
  type('请输入联系人', '章敏');
  await press('保存');
  // The new customer leads the list, and the phone that was left empty is shown as 无.
  expect(texts(/^联系(人|电话)：/).slice(0, 2)).toEqual(['联系人：章敏', '联系电话：无']);
  await press('返回');

  await press('合同管理');
  await press('新增');
  type('请输入合同名称', '沙洲钢包项目');
  await press('保存');
  expect(shown('请选择甲方')).toBe(true);
  await press('请选择客户');
  await press('确认');
  expect(valueOf('请输入客户联系人')).toBe('章敏');
  await press('请选择乙方');
  await press('确认');
  await press('选择乙方联系人');
  // Nobody is picked in the dialog, yet the form then holds a phone number, and the saved contract
  // has user 2 as partyBContact.
  await press('取消', -1);
  expect(valueOf('请输入乙方联系电话')).toBe('13900000201');
  await press('保存', -1);
  // Each picker was confirmed without a choice being made. That partyA is the last customer shows
  // that the picker offered the newest one first.
  expect(service.db.rows(contracts).at(-1)).toMatchObject({
    contractName: '沙洲钢包项目',
    partyA: service.db.rows(customers).at(-1)!.customerId,
    partyB: 1,
    partyBContact: 2,
    contractState: '0AA',
  });
  await press('返回');

  await press('订单管理', 1);
  await press('新增');
  type('请输入订单名称', '沙洲首批');
  await press('保存');
  expect(shown('请选择合同')).toBe(true);
  await press('请选择合同');
  await press('确认');
  await press('请选择砖型');
  await press('确认');
  type('请输入数量', '1200');
  await press('炉底');
  await press('保存');
  expect(sent('POST /biz/order/add')[0]).toMatchObject({
    orderId: '',
    display: 'Y',
    outsourcingId: null,
    positionId: 3,
  });
  // The amount was typed as the text 1200 and has to be stored as a number.
  expect(newest()).toMatchObject({ orderName: '沙洲首批', orderState: 'A', brickAmount: 1200 });
  await press('进度');
  expect(['客户名称：沙洲特种钢厂', '订单录入', '数量：1200'].filter(shown)).toHaveLength(3);

  // The tables live on while the user changes: the planner continues with the contract and order
  // that sales has just entered.
  screen.unmount();
  await signIn('planner');
  await press('排产管理');
  expect(shown('订单名称：沙洲首批')).toBe(false);
  await press('新增');
  await press('请选择合同');
  expect(shown('请先添加客户')).toBe(true);
  await press('请选择客户');
  await press('确认');
  await press('请选择合同');
  await press('确认');
  await press('选择订单');
  // Leaving the dialog with 取消 still ties the plan to an order, as the next press shows: the
  // contract can no longer be changed and a hint appears instead.
  await press('取消', -1);
  await press('沙洲钢包项目');
  expect(shown('编辑只能编辑客户、合同、订单名称及砖型以外的信息')).toBe(true);
  type('请输入计划生产数量', '1333');
  type('请输入理论单重', '2.5');
  // 1333 bricks of 2.5 kg make 3332.5 kg, shown as 3.33 t. A total typed afterwards wins over the
  // calculated one, and 12.5 is also what gets stored.
  expect(valueOf('请输入理论总重')).toBe('3.33');
  type('请输入理论总重', '12.5');
  expect(valueOf('请输入理论总重')).toBe('12.5');
  await press('北辰窑业');
  await press('保存');
  // Choosing the producer was enough to set workshop 4 as well; no workshop was pressed.
  expect(newest()).toMatchObject({
    orderState: 'B',
    outsourcingTenantId: partner,
    productionLineId: 4,
    theoryTotalWeight: 12.5,
  });
  expect(texts(/^订单名称：/)[0]).toBe('订单名称：沙洲首批');

  screen.unmount();
  await signIn('partner');
  await press('订单管理', 1);
  expect(['名  称：沙洲首批', '协助'].filter(shown)).toHaveLength(2);
  expect([shown('删除'), shown('编辑')]).toEqual([false, false]);
  await press('进度');
  // The list hides 删除 from the partner but the progress page offers it, so the refusal has to come
  // after the confirmation.
  await press('删除');
  await answer('确定');
  expect(shown('该订单由其他租户委托生产，不能修改或删除')).toBe(true);
});

describe('a contract', () => {
  // The tests below take the last contract of the table and press buttons without an index,
  // relying on that contract being the first in the list.
  beforeEach(async () => {
    await signIn('sales');
    await press('合同管理');
  });

  test('shares its page, which a Chinese number alone would not find', async () => {
    const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    const contract = service.db.rows(contracts).at(-1)!;
    const page = `${constants.service_addr}/html/order/contract.html?contractCode=`;
    await press('分享');
    expect(setStringAsync).toHaveBeenLastCalledWith(page + contract.contractCode);

    Object.assign(contract, { contractCode: '购字1号', contractName: '<b>试验</b>' });
    // The row was changed behind the screen's back, so a new search has to fetch it before it is
    // shared.
    await press('搜索');
    await press('分享');
    expect(alertText()).toBe(`确认 访问网址已复制到粘贴板，使用浏览器打开:\n${page}购字1号`);
    await answer('打开');
    const url = openUrl.mock.lastCall![0];
    // The opened address also carries the contract's id, which the alert and the copied text leave
    // out when the number is plain or Chinese.
    expect(url).toBe(`${page}购字1号&contractXY=${contract.contractId}`);
    const html = await (await fetch(url)).text();
    expect(html).toContain('<h1>&lt;b&gt;试验&lt;/b&gt;</h1>');
    // One of its orders was entered without a number of bricks.
    expect(html).toContain('：待排产');
  });

  // These numbers hold characters with a meaning in an address: # starts a fragment, & separates
  // parameters, + may be read as a space and % begins an escape. The alert must show the number as
  // it was typed, while the copied address has to lead to the contract when fetched.
  test.each(['2026#7 A&B+50%', '购字#7', '2026?7'])('shares a page that finds the number %s', async (contractCode) => {
    Object.assign(service.db.rows(contracts).at(-1)!, { contractCode, contractName: '试验合同' });
    await press('搜索');
    await press('分享');
    expect(alertText().split('contractCode=')[1]).toBe(contractCode);
    const [url] = jest.mocked(setStringAsync).mock.lastCall!;
    expect(await (await fetch(url)).text()).toContain('<h1>试验合同</h1>');
  });

  test('is closed and opened again', async () => {
    await press('关闭');
    expect(alertText()).toBe('确认 您确定要关闭合同吗？');
    await answer('确定');
    expect(sent('POST /biz/contract/modify')).toEqual([{ contractId: 20, contractState: '0AB' }]);
    expect(shown('状态修改完成')).toBe(true);
    await press('重启');
    await answer('确定');
    // Closing sent just the id and the state, so the amount must come through both changes
    // untouched.
    expect(service.db.rows(contracts).at(-1)).toMatchObject({ contractState: '0AA', contractAmount: 1_099_800 });
  });

  test('shows its orders and pictures on a tap, until a page arrives', async () => {
    await press('点击展开');
    await press('二级高铝砖-T-19 楔形砖');
    expect(shown('订单跟踪')).toBe(true);
    await press('返回');
    expect(shown('点击收起')).toBe(true);
    const year = new Date().getFullYear();
    // Picking a year loads the list anew, which folds the opened row. Coming back from the order
    // above did not. The request spans from that year to the next.
    await press(String(year));
    expect(shown('点击收起')).toBe(false);
    expect(sent('POST /biz/contract/list').at(-1)).toMatchObject({ qryStartYear: year, qryEndYear: year + 1 });
  });

  test('a new signing date moves the delivery, a stored contact stays', async () => {
    const contract = service.db.rows(contracts).at(-1)!;
    const { partyBContact } = contract;
    // `contract` is the table's own row, so the form reads these dates when it opens and the saved
    // values can be checked on the same object.
    Object.assign(contract, { signingTime: '2023-02-01', deliveryDate: '2023-09-09' });
    await press('编辑');
    await press('2023-02-01');
    await press('确认');
    // Confirming the signing date sets the delivery 30 days later, replacing the stored one:
    // 2023-02-01 leads to 2023-03-03, as that February has 28 days.
    expect(shown('2023-03-03')).toBe(true);
    await press('钱桂芳');
    expect(shown('查询')).toBe(false);
    await press('保存', -1);
    expect(contract).toMatchObject({ deliveryDate: '2023-03-03', partyBContact });
  });

  test('a contact who is no user stays too, until another takes over', async () => {
    const contract = Object.assign(service.db.rows(contracts).at(-1)!, { partyBContact: '老王' });
    // The rounds build on each other: the first cancels the dialog and has to leave 老王 in the row,
    // which the second presses again before putting user 6 in his place.
    for (const [choice, partyBContact] of [
      ['取消', '老王'],
      ['钱桂芳', 6],
    ] as const) {
      await press('编辑');
      await press('老王');
      await press(choice, -1);
      if (choice !== '取消') await press('确定');
      await press('保存', -1);
      expect(contract.partyBContact).toBe(partyBContact);
    }
  });
});

describe('an order', () => {
  test('is found by its names; an empty box is refused, and a pull lists all again', async () => {
    await signIn('sales');
    await press('订单管理', 1);
    await press('搜索');
    expect(shown('请输入客户、合同或订单名称')).toBe(true);
    type('客户/合同/订单', '北川铝业有限');
    await press('搜索');
    expect(new Set(texts(/^客 户：/))).toEqual(new Set(['客  户：北川铝业有限公司']));
    type('客户/合同/订单', '');
    await pull();
    // Three requests stand for the opening, the search and the pull. The press on 搜索 with an empty
    // box sent none.
    expect(sent('POST /biz/order/list').map(({ searchKeyWord }) => searchKeyWord)).toEqual(['', '北川铝业有限', '']);
  });

  test('is hidden, closed and restarted in its row', async () => {
    await signIn('planner');
    await press('订单状态');
    const { orderId } = service.db.rows(orders).findLast(({ orderState }) => orderState !== 'A')!;
    await press('隐藏');
    await answer('确定');
    expect(shown('隐藏设置完成')).toBe(true);
    await press('关闭');
    await answer('确定');
    expect(texts(/^订单状态：/)[0]).toBe('订单状态：订单关闭');
    await press('重启');
    await answer('确定');
    // A restart brings back the state that the order had reached before it was closed, not the
    // beginning.
    expect(texts(/^订单状态：/)[0]).toBe('订单状态：开始装车发运');
    // The single request is the one made on opening: the three changes are drawn in the row
    // without loading the list again.
    expect(sent('POST /biz/order/list')).toHaveLength(1);
    expect(service.db.find(orders, orderId)).toMatchObject({
      display: 'N',
      orderState: 'J',
    });
  });

  test('once shipped tells what is left', async () => {
    await signIn('sales');
    const order = service.db.rows(orders)[0];
    order.theorySingleWeight = 5;
    service.interfere('/biz/order/qryCheckOutAmountSpOrderById', { code: 500, message: '系统繁忙' });
    await open('OrderStateTracking', { orderId: order.orderId, _orderItem: order });
    await press('加载失败，点击重试');
    const sum = bricksOf(madeFor(service.db, order, 'J'));
    // The plan's 5 kg a brick give the shipped weight in tonnes, so 1200 bricks would be 6. What
    // is left is the ordered amount minus the same sum.
    expect(shown(`发货重量(吨)：${(sum * 5) / 1000}`)).toBe(true);
    expect([`发货数量(块)：${sum}`, `未发货数量(块)：${Number(order.brickAmount) - sum}`].filter(shown)).toHaveLength(
      2,
    );
    expect(texts(/^重量：/)).toHaveLength(2);
  });

  test('leaves blank what its plan will tell', async () => {
    await signIn('sales');
    const order = Object.assign(newest(), { brickAmount: 0 });
    await open('OrderStateTracking', { orderId: order.orderId, _orderItem: order });
    expect(texts(/^预计生产时间/)).toEqual(['预计生产时间：', '预计生产时间：']);
  });

  test('with little in its plan is saved as it came, from a server that names no contract', async () => {
    await signIn('planner');
    const plan = {
      orderId: 18,
      schedulingProductionTime: '2024-01-02',
      schedulingCompletedTime: '2024-01-09',
      outsourcingTenantId: null,
    };
    const data = { ...plan, orderName: '首批', customerName: '沙洲特种钢厂' };
    service.interfere('/biz/order/get', { code: 200, message: '', data });
    // The reply below names no contract, so the name is handed over with the route and the form
    // can be saved without a choice.
    await open('OrderScheduling', { orderId: 18, productionLineId: null, contractName: '沙洲钢包项目' });
    await press('保存');
    const nothing = { theorySingleWeight: null, theoryTotalWeight: null, plannedProductionQuantity: null };
    // toEqual rejects extra fields: the order's and customer's names must not be sent back, and
    // what the plan lacks goes out as null, not as 0 or an empty text.
    expect(sent('POST /biz/order/scheduling')).toEqual([{ ...plan, ...nothing, productionLineId: null }]);
  });

  test('that another tenant ordered is planned in the own plant only', async () => {
    await signIn('partner');
    const order = service.db.rows(orders).findLast(({ outsourcingTenantId }) => outsourcingTenantId === partner)!;
    // Makes this order the newest, so that the first 编辑 in the list belongs to it.
    order.gmtCreated = new Date().toISOString();
    await press('排产管理');
    await press('编辑');
    expect(screen.getByRole('radio', { name: '本厂', checked: true })).toBeTruthy();
    await press('北辰二车间');
    await press('保存');
    expect(sent('POST /biz/order/scheduling')[0]).toMatchObject({ outsourcingTenantId: partner, productionLineId: 5 });
    // Planning by the partner changes the workshop, while the order still belongs to the tenant
    // that placed it.
    expect(order).toMatchObject({ tenantId: brickPlant, productionLineId: 5 });
  });
});

test('another producer brings its own first workshop into a plan', async () => {
  await signIn('planner');
  await open('OrderScheduling', { orderId: 18, productionLineId: 2 });
  await press('北辰窑业');
  await press('保存');
  // The plan was opened with workshop 2, which belongs to the own plant, so it must give way to
  // one of the partner's.
  expect(sent('POST /biz/order/scheduling')).toMatchObject([{ outsourcingTenantId: partner, productionLineId: 4 }]);
});

test('an order that was given to no workshop is for all those of its plant', async () => {
  await login('planner');
  const { orderId } = Object.assign(service.db.find(orders, 18)!, { productionLineId: null });
  const isFor = async (productionLineId: number) =>
    (await post('/biz/order/list', { productionLineId })).data.dataList.some(
      (one: OrderDTO) => one.orderId === orderId,
    );
  // Workshops 1 and 2 belong to the plant and 4 to the partner. Without a workshop the order
  // follows its producer, so handing it over turns the answers round.
  expect([await isFor(1), await isFor(2), await isFor(4)]).toEqual([true, true, false]);
  service.db.find(orders, orderId)!.outsourcingTenantId = partner;
  expect([await isFor(1), await isFor(4)]).toEqual([false, true]);
});

test('a closed order gets no new plan', async () => {
  await login('planner');
  const plan = { orderId: 18, schedulingProductionTime: '2026-01-05', schedulingCompletedTime: '2026-01-12' };
  // The same plan is accepted first, which ties the later refusal to the closing and not to the
  // dates.
  expect(await post('/biz/order/scheduling', plan)).toMatchObject({ code: 200 });
  await post('/biz/order/finish_order', { orderId: 18, orderState: 'K' });
  expect(await post('/biz/order/scheduling', plan)).toMatchObject(refused);
});

describe('an order with formed bricks', () => {
  // The dates stay the same in each call, so a refusal can only come from the producer asked for.
  const plan = (orderId: number, outsourcingTenantId: number | null) =>
    post('/biz/order/scheduling', {
      orderId,
      outsourcingTenantId,
      schedulingProductionTime: '2026-01-05',
      schedulingCompletedTime: '2026-01-12',
    });

  test.each([
    ['given away', 14, null, partner],
    ['taken back', 16, partner, null],
    ['given to another unit', 16, partner, smallPartner],
  ])('can’t be %s', async (_, orderId, now, other) => {
    await login('planner');
    const order = service.db.find(orders, orderId)!;
    expect(order).toMatchObject({ orderState: 'C', outsourcingTenantId: now });
    expect(await plan(orderId, other)).toMatchObject(refused);
    expect(await plan(orderId, now)).toMatchObject({ code: 200 });

    // The checks are what binds an order to its producer: once they are gone, the very plan that
    // was refused goes through.
    service.db.removeWhere(checks, (check) => check.orderId === orderId);
    expect(await plan(orderId, other)).toMatchObject({ code: 200 });
    expect(order.outsourcingTenantId).toBe(other);
  });

  test('alone is kept: one that took bricks from the own stock can be given away', async () => {
    await login('brick');
    const stored = { orderId: 17, inAmount: 5, packageAmount: 1, locationId: 1, storageInTime: '2026-01-05' };
    // Order 17 gets its bricks from the store without having been formed, and such a receipt must
    // not stop the handover.
    expect(await post('/biz/storage/in/add', stored)).toMatchObject({ code: 200 });
    expect(await plan(17, partner)).toMatchObject({ code: 200 });
    // The partner's store can be sent from only while the order is there.
    await login('partner');
    expect(await post('/biz/storage/in/add', { ...stored, locationId: 7 })).toMatchObject({ code: 200 });
    await login('planner');
    // Now bricks for the order lie in the partner's store, so it can't be taken back.
    expect(await plan(17, null)).toMatchObject(refused);
  });
});

test('an order follows its contract: to another customer, and without what left for a former one', async () => {
  await login('sales');
  const order = service.db.find(orders, 7)!;
  const { contractId } = order;
  const { partyA } = service.db.find(contracts, contractId)!;
  const line = { locationId: 5, outAmount: 5, packageAmount: 1, outWeight: 1, packageStyle: 'T' };
  const dispatch = {
    customerId: partyA,
    contractId,
    checkOutTime: '2026-01-05',
    licensePlate: '晋A·1',
    driverTel: '13900000000',
    deliveryMode: 'T',
    spStorageOutDetailDTOList: [{ ...line, brickTypeId: order.brickTypeId }],
  };
  expect(await post('/biz/storage/out/add', dispatch)).toMatchObject({ code: 200 });
  expect(order.orderState).toBe('J');
  // Its bricks lie in the store as what they are.
  const other = { orderId: 7, brickTypeId: order.brickTypeId + 1 };
  expect((await post('/biz/order/modify', other)).message).toBe('该订单已有入库，不能更换砖型');
  await post('/biz/order/modify', { orderId: 7, contractId: 20 });
  // The dispatch was made out to the former customer and contract, so it no longer counts: the
  // order falls from J back to F and takes over the customer of contract 20.
  expect([order.orderState, order.customerId]).toEqual(['F', service.db.find(contracts, 20)!.partyA]);
  // Here the contract changes and the order is not touched, yet the order has to report the new
  // customer.
  await post('/biz/contract/modify', { contractId: 20, partyA });
  expect((await post('/biz/order/get', { orderId: 7 })).data).toMatchObject({
    customerId: partyA,
    customerName: service.db.find(customers, partyA)!.customerName,
  });
});

test('outsourced progress opens by figure, and the report names the latest times', async () => {
  await signIn('planner');
  await press('外协进度');
  expect(texts(/^下欠：/)).toHaveLength(4);
  await press(texts(/^成型数：/)[0]);
  expect(['进度详情', '生产日期', '完成数量'].filter(shown)).toHaveLength(3);
  // The spaces belong to the label: this button closes the details, while the plain 返回 below
  // leaves a page.
  await press('返       回');
  await press('成型');
  expect(shown(/^下欠：/)).toBe(false);
  expect(shown('进度详情')).toBe(false);
  await press('返回');
  await press('外协报表');
  expect(new Set(texts(/^北辰窑业 .+批$/)).size).toBe(4);
  expect(shown('暂无进展')).toBe(true);
  type('外协名称', '江右');
  await press('搜索');
  expect(shown('暂无数据')).toBe(true);
});

test('the public page of an order needs its code, and shows names as they were typed', async () => {
  await start();
  const page = `${constants.service_addr}/html/order/track.html?orderCode=`;
  // A plain number such as 1 must not open an order's page.
  expect((await fetch(`${page}1`)).status).toBe(404);
  newest().orderName = '<i>炉砖';
  expect(await (await fetch(page + newest().orderCode)).text()).toContain('&lt;i&gt;炉砖');
});

// Bricks times kilograms over 1000, without rounding: 333 × 2.5 gives 0.8325. Boxes deliver texts,
// so numbers in texts count too, and what is empty, null or no number yields 0 instead of NaN.
test.each([
  [333, 2.5, 0.8325],
  ['1000', '3.456', 3.456],
  [5, 25, 0.125],
  ['', 3, 0],
  ['abc', 3, 0],
  [3, null, 0],
])('%s bricks of %s kg weigh %s t', (bricks, kilograms, tonnes) => {
  expect(weigh(bricks, kilograms)).toBe(tonnes);
});

// The first weight that is given wins: the recorded one, then the plan's, then the brick type's,
// and 0 without any of them. An empty text counts as not given. With 1000 bricks the tonnes equal
// the kilograms of one brick, so a recorded 5 beats the planned 4 and the result is 5.
test.each([
  ['5', 4, 3, 5],
  ['', 4, 3, 4],
  [null, null, 3, 3],
  [null, null, null, 0],
])(
  'a brick recorded with %s kg, planned with %s and by its type of %s weighs %s',
  (recorded, planned, usual, weight) => {
    const order = Object.assign(newest(), { theorySingleWeight: planned });
    service.db.find(brickTypes, order.brickTypeId)!.standardWeight = usual;
    expect(weighBricks(service.db, order.orderId, 1000, recorded)).toBe(weight);
  },
);
