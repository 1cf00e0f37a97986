/*
 * Follows bricks through the plant: counted when formed, dried, loaded on a kiln car, fired,
 * unloaded and sorted. The long first test does this on the screens, and each of its steps needs
 * the records that the step before it saved. The later tests mostly post straight to the service,
 * to check limits between stages, between plants and between a record and its own edit. They
 * compare the replies with what madeFor and bricksOf count in the service's tables. The last ones
 * check small functions of the pages with fixed numbers.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { kilnCars } from '../service/masterdata/tables';
import { bricksOf, madeFor, type Stage } from '../service/orders/stages';
import { orders } from '../service/orders/tables';
import { workshops } from '../service/organisation/tables';
import { checks, loadings, productChecks, unloadings } from '../service/production/tables';
import { dayAfter } from '../src/common';
import { degrees } from '../src/pages/production/AddWarmRecord';
import type { OrderDTO, OrderStateRecordDTO } from '../src/pages/orders/records';
import type { SemiFinishedCheckDTO } from '../src/pages/production/records';
import { recentOrderWindow } from '../src/pages/production/recentOrderWindow';
import { driedTonnes } from '../src/pages/production/SemiFinishedList';
import {
  alertText,
  answer,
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
  turnWheel,
  type,
} from './harness';

/**
 * Looks the order up anew on each call, so that a check after a save sees the new orderState.
 */
const order = (orderId: number) => service.db.find(orders, orderId)!;
/**
 * Finds a car by its name among the cars of all plants. Tests also write to the row it returns, to
 * put a car into the state they need.
 */
const car = (name: string) => service.db.rows(kilnCars).find(({ kilnCarName }) => kilnCarName === name)!;

/** Counts bricks of the order that the form offers first for a search. */
async function countFormed(orderName: string, amount: string) {
  await press('选择砖型');
  type('请输入查询关键字', orderName);
  await press('查询');
  await press(orderName, -1);
  await press('确定');
  await press('630吨压机-2');
  type('请输入砖的数量', amount);
  await press('保存', -1);
}

test('from a scheduled order to sorted bricks', async () => {
  await signIn('brick');
  // Scheduled to workshop 2, nothing made yet.
  const { orderId, orderName } = order(18);
  // The starting point for the states checked below: B becomes C with the first count, D with the
  // loading and E with the firing.
  expect(order(18)).toMatchObject({ orderState: 'B', productionLineId: 2 });

  await press('半成品点验');
  await press('新增');
  // Saving before a brick type is chosen has to show the message and keep the form open, as
  // countFormed goes on in it.
  await press('保存', -1);
  expect(shown('请选择要点验的砖型')).toBe(true);
  await countFormed(orderName, '500');
  // The whole body is compared, so a field added to the form has to be added here too. Amounts
  // travel as the typed text, '500' and not 500.
  expect(sent('POST /biz/semi/finished/check/add')[0]).toEqual({
    checkId: '',
    orderId,
    brickTypeId: order(18).brickTypeId,
    machineId: 2,
    carrierId: 0,
    brickAmount: '500',
    productionTime: dayAfter(0),
    selectProductionTime: dayAfter(0).split('-'),
    unitWeight: '',
    inspector: '周建国',
    shiftId: '',
    staffIds: '',
    standIn: '',
    wasteNumber: '',
    samplingSize: '',
    hammerNumber: '',
    singleWeight: '',
  });
  expect([order(18).orderState, texts(/^砖型：/)[0]]).toEqual(['C', `砖型：${orderName}`]);
  await press('返回');

  await press('进干燥洞');
  await press('新增');
  await press('选择砖型');
  // The picker is left without a choice, and the save below still goes out: the form has to work
  // with what it began with. The tunnel isn't pressed either, yet dryHoleId 3 is sent.
  await press('取消', -1);
  type('请输入正品数量', '480');
  await press('受潮变形');
  type('请输入废品的数量', '20');
  await press('保存', -1);
  expect(sent('POST /biz/dry/hole/record/add')[0]).toMatchObject({
    recordId: '',
    recordType: 'I',
    dryHoleId: 3,
    spDryHoleWasteDetailDTOList: [{ causeId: 6, wasteNumber: '20' }],
  });
  expect(texts(/^(废品原因|干燥洞号)：/).slice(0, 2)).toEqual(['废品原因：受潮变形', '干燥洞号：3号干燥洞']);
  await press('返回');

  await press('窑车装窑');
  await press('新增');
  await press('106');
  await press('+新增砖型');
  await press('确定');
  expect(shown('您还没有选择砖型')).toBe(true);
  await press(orderName, -1);
  // One more than the 500 formed above, so the limit itself is tested. After the refusal the same
  // dialog takes 300, the number that the later steps count on.
  type('请输入砖的数量', '501');
  await press('确定');
  expect(texts(/不能大于半成品数量/)[0]).toBe(`订单“${orderName}”的装窑数量(501)不能大于半成品数量(500)`);
  type('请输入砖的数量', '300');
  await press('确定');
  await press('保存', -1);
  expect(sent('POST /biz/encastage/record/add')[0]).toEqual({
    encastageId: '',
    kilnCarId: 6,
    encastageTime: dayAfter(0),
    spEncastageDetailDTOList: [{ orderId, brickTypeId: order(18).brickTypeId, brickAmount: '300' }],
  });
  expect([order(18).orderState, car('106').kilnCarState]).toEqual(['D', 'R']);
  await press('返回');

  await press('温度记录');
  await press('新增温度');
  await press('106');
  // Leaves place 0 empty on purpose. An empty temperature counts as 0, and the message has to name
  // the first zone. It comes only after the question is answered, so both saves need an answer.
  for (const i of [1, 2, 3, 4, 5]) typeWarmth(i, '1200.4');
  await press('保存', -1);
  await answer('确定');
  expect(shown('预热带，温度值不能为0')).toBe(true);
  typeWarmth(0, '85.0');
  await press('保存', -1);
  await answer('确定');
  // The temperatures are sent as a JSON string inside the body, so they are parsed before
  // comparing. The typed '85.0' has become the number 85.
  expect(JSON.parse(sent('POST /biz/warm/record/add')[0].warmEaraRecordJson)[0]).toEqual({
    warmAreaId: 1,
    warmAreaName: '预热带',
    warmValue: 85,
  });
  expect(texts(/^106$/)).toHaveLength(1);
  await press('返回');

  await press('窑车烧结');
  await press('新增');
  // Only the car to be pushed out is pressed. Car 106, loaded above, is sent as inKilnCarId
  // without being chosen.
  await press('120');
  await press('保存', -1);
  expect(sent('POST /biz/sintering/record/add')).toEqual([{ inKilnCarId: 6, outKilnCarId: 20 }]);
  expect([order(18).orderState, car('106').kilnCarState, car('120').kilnCarState]).toEqual(['E', 'W', 'W']);
  await press('返回');
  await press('烧制记录');
  expect(texts(/^(窑内烧制|已出窑)$/).slice(0, 3)).toEqual(['已出窑', '已出窑', '窑内烧制']);
  await press('返回', -1);

  await press('窑车卸窑');
  await press('新增卸窑');
  await press('106');
  // The car carries 300 bricks, so 301 wasted ones are refused. With 4 wasted, 296 good bricks are
  // left, the number that is sorted below.
  type('废品数', '301');
  await press('保存', -1);
  expect(shown('废品数不能大于块数')).toBe(true);
  type('废品数', '4');
  await press('保存', -1);
  // Unloading sets the car free, which allows it to be loaded again.
  expect(car('106').kilnCarState).toBe('F');
  await press('返回');

  await press('检选记录');
  await press('新增');
  await press('选择砖型');
  await press(orderName, -1);
  await press('确定');
  type('请输入正品数量', '301');
  await press('保存', -1);
  // The form asks the service to compare the amount before it saves. As 301 is more than the 300
  // loaded, the message appears and no product check is added.
  expect(sent('POST /biz/product/check/compareEncastage')[0]).toEqual({ checkId: '', orderId, goodsAmount: '301' });
  expect([texts(/不能大于装窑数量/).length, sent('POST /biz/product/check/add')]).toEqual([1, []]);
  type('请输入正品数量', '296');
  await press('保存', -1);
  expect(texts(/^(累计正品数量|下欠数量)：/).slice(0, 2)).toEqual([
    '累计正品数量：296',
    `下欠数量：${Number(order(18).brickAmount) - 296}`,
  ]);
  await press('返回');

  await open('OrderStateTracking', { orderId, _orderItem: order(18) });
  expect(['开始加工半成品', '开始装窑', '开始烧制'].filter(shown)).toHaveLength(3);
  // Three quantities are expected from the numbers used above: 500 formed, 300 loaded and 300
  // fired.
  expect(texts(/数量.*：(500|300)$/)).toHaveLength(3);
});

test.each<[path: string, body: object]>([
  [
    '/biz/encastage/record/add',
    { kilnCarId: 1, encastageTime: dayAfter(0), spEncastageDetailDTOList: [{ orderId: 12, brickAmount: 1 }] },
  ],
  ['/biz/encastage/record/compareChecked', { orderId: 12, encastageAmount: 1 }],
  ['/biz/product/check/add', { orderId: 12, checkTime: dayAfter(0), goodsNumber: 1 }],
  ['/biz/product/check/compareEncastage', { checkId: '', orderId: 12, goodsAmount: 1 }],
])('a plant can’t go on with the bricks that its partner made: %s', async (path, body) => {
  // The partner has formed, loaded and fired bricks of this order.
  expect(['C', 'D', 'E'].map((stage) => madeFor(service.db, order(12), stage as Stage).length > 0)).toEqual(
    Array(3).fill(true),
  );
  await login('partner');
  // The partner can't load the other plant's car, so its own replaces kilnCarId, but only in the
  // body that has one. For the other bodies the spread adds nothing. Car 121 is first set to 'F',
  // as only a free car can be loaded.
  const ownCar = { kilnCarId: car('121').kilnCarId };
  Object.assign(car('121'), { kilnCarState: 'F' });
  expect(await post(path, { ...body, ...('kilnCarId' in body && ownCar) })).toMatchObject({ code: 200 });
  await login('brick');
  // The body asks for a single brick, so the refusal shows that none of the partner's bricks are
  // counted for this plant, though the order is the same.
  expect((await post(path, body)).message).toMatch(/不能大于/);
});

test('the load of a car that was set free by hand can be deleted, and nothing counts it any more', async () => {
  await login('brick');
  const { kilnCarId } = car('101');
  const line = { orderId: 18, brickAmount: 5 };
  const check = { machineId: 2, productionTime: dayAfter(0), ...line };
  expect(await post('/biz/semi/finished/check/add', check)).toMatchObject({ code: 200 });
  const load = { kilnCarId, encastageTime: dayAfter(0), spEncastageDetailDTOList: [line] };
  const { encastageId } = (await post('/biz/encastage/record/add', load)).data;
  // An outKilnCarId of 0 means that no car is pushed out in exchange.
  await post('/biz/sintering/record/add', { inKilnCarId: kilnCarId, outKilnCarId: 0 });
  // Counts the order's bricks at loading and at firing. Both come from the same load, so the 5
  // bricks appear in each and have to vanish from both together.
  const counted = () => (['D', 'E'] as const).map((stage) => bricksOf(madeFor(service.db, order(18), stage)));
  expect([counted(), order(18).orderState]).toEqual([[5, 5], 'E']);
  const remove = () => request('DELETE', '/biz/encastage/record/delete', { encastageId });
  expect(await remove()).toMatchObject(refused);
  // The state can't be set to 'R' by hand at this point, but to 'F' it can. Only then does the
  // second try to delete the load succeed.
  expect(await post('/biz/kiln/car/modify', { kilnCarId, kilnCarState: 'R' })).toMatchObject(refused);
  await post('/biz/kiln/car/modify', { kilnCarId, kilnCarState: 'F' });
  expect(await remove()).toMatchObject({ code: 200 });
  // The order falls back to C and not to B, because the 5 formed bricks are still recorded.
  expect([counted(), order(18).orderState]).toEqual([[0, 0], 'C']);
  const report = { productSummartTime: dayAfter(0) };
  expect(await post('/biz/production/summary/sinteringList', report)).toMatchObject({ code: 200 });
  // What was unloaded stays.
  const { encastageId: unloaded } = service.db.rows(unloadings)[0];
  expect(await request('DELETE', '/biz/encastage/record/delete', { encastageId: unloaded })).toMatchObject(refused);
});

test('what is loaded and sorted is judged all together, an edited record without its own bricks', async () => {
  await login('brick');
  const has = (stage: Stage) => bricksOf(madeFor(service.db, order(9), stage));
  // Each amount becomes a line of its own for the same order, all in one record.
  const load = (...amounts: number[]) =>
    post('/biz/encastage/record/add', {
      kilnCarId: car('101').kilnCarId,
      encastageTime: dayAfter(0),
      spEncastageDetailDTOList: amounts.map((brickAmount) => ({ orderId: 9, brickAmount })),
    });
  const free = has('C') - has('D');
  expect((await load(free, 1)).message).toMatch(/不能大于/);
  expect(await load(free - 1, 1)).toMatchObject({ code: 200 });

  const sorted = service.db.rows(productChecks).filter(({ orderId }) => orderId === 9);
  // What is still unsorted, worked out after the new load so that its bricks are included. Checks
  // without a goodsNumber count as 0.
  const goodsNumber = has('D') - sorted.reduce((sum, check) => sum + Number(check.goodsNumber ?? 0), 0);
  const check = { orderId: 9, checkTime: dayAfter(0), goodsNumber };
  const { checkId } = (await post('/biz/product/check/add', check)).data;
  // Saves the same check again under its id. If 100 bricks are loaded and 60 were sorted before,
  // the check holds 40: its edit must be judged as 60 + 40, since counting its old bricks as well
  // would give 140 and a refusal. One brick more, 41, has to fail.
  expect(await post('/biz/product/check/add', { ...check, checkId })).toMatchObject({ code: 200 });
  expect((await post('/biz/product/check/add', { ...check, checkId, goodsNumber: goodsNumber + 1 })).message).toMatch(
    /不能大于/,
  );
});

test('a car pushes out one of its own kiln only', async () => {
  await login('brick');
  const push = (outCar: string) =>
    post('/biz/sintering/record/add', { inKilnCarId: car('103').kilnCarId, outKilnCarId: car(outCar).kilnCarId });
  // The refused push must leave car 103 as it was, since the next line pushes the same car in.
  expect(await push('120')).toMatchObject(refused);
  expect(await push('105')).toMatchObject({ code: 200 });
});

test('a corrected count has its own time in the progress, and who corrected it', async () => {
  await login('brick');
  // Keeps the stored row itself, so the inspector can be read from it after the change without
  // another search.
  const check = service.db.rows(checks).find(({ orderId }) => orderId === 12)!;
  const { contractId } = order(12);
  const step = async () => {
    const { orderList } = (await post('/biz/contract/progress/get', { contractId })).data;
    const { orderStateList } = orderList.find(({ orderId }: OrderDTO) => orderId === 12);
    return orderStateList.find((one: OrderStateRecordDTO) => one.orderStateName === '开始加工半成品').gmtModified;
  };
  // Sets the times of all counts back, so that a later time in the progress can only come from the
  // edit below.
  for (const row of service.db.rows(checks)) row.gmtCreated = row.gmtModified = '2024-01-01 08:00:00';
  expect(await step()).toBe('2024-01-01 08:00:00');
  await login('partner');
  const changed = { checkId: check.checkId, brickAmount: Number(check.brickAmount) + 1, inspector: '某人' };
  expect(await post('/biz/semi/finished/check/modify', changed)).toMatchObject({ code: 200 });
  await login('brick');
  // The times are compared as text, which works because year, month and day come first with fixed
  // widths. The inspector sent with the edit is not what gets stored.
  expect([(await step()) > '2024-01-02', check.inspector]).toEqual([true, '贺长林']);
});

test('an edited count keeps the shift that its list shows, where its record tells none', async () => {
  await signIn('brick');
  const rows = (await post('/biz/semi/finished/check/list', { productionTime: dayAfter(0) })).data.dataList;
  // The place in the reply also serves to press the matching edit button, so the list on the
  // screen has to keep the order of the reply.
  const place = rows.findIndex((row: SemiFinishedCheckDTO) => row.shiftId);
  const { shiftId, shiftName, ...check } = rows[place];
  const { checkId } = check;
  await press('半成品点验');
  // Has to be set before the edit button is pressed, as the form then asks for the record. The
  // reply lacks shiftId and shiftName, so the shift shown and saved can only come from the row of
  // the list.
  service.interfere('/biz/semi/finished/check/get', { code: 200, message: '', data: check });
  await press('编辑', place);
  expect(shown(shiftName)).toBe(true);
  await press('保存', -1);
  expect(sent('POST /biz/semi/finished/check/modify')).toMatchObject([{ checkId, shiftId }]);
});

test('a pull on the counts of another day leads back to today', async () => {
  await signIn('brick');
  await press('半成品点验');
  await press(dayAfter(0));
  turnWheel(0, 'decrement');
  await press('确认');
  expect(shown('暂无数据')).toBe(true);
  await pull();
  expect([shown(dayAfter(0)), texts(/^生产时间：/)[0]]).toEqual([true, `生产时间：${dayAfter(0)}`]);
});

/**
 * The temperature fields share one placeholder, so they are told apart by their place, counted
 * from 0. The first test can use this constant although it stands further up, because tests run
 * after the whole module has loaded.
 */
const typeWarmth = (place: number, text: string) =>
  fireEvent.changeText(screen.getAllByPlaceholderText('温度值')[place], text);

test('a partner’s counts stand in the customer’s progress', async () => {
  await signIn('partner');
  await press('半成品点验');
  await press('新增');
  const before = service.db.rows(checks).length;
  // The workshop's first machine is chosen with it.
  await press('北辰一车间');
  await press('选择砖型');
  await press('确定');
  type('请输入砖的数量', '77');
  await press('保存', -1);
  expect(service.db.rows(checks)).toHaveLength(before + 1);
  // The form chose the order itself, so its id is read from the newest row.
  const { orderId } = service.db.rows(checks).at(-1)!;
  // Takes the partner's screen away before another user signs in, so that later searches can't
  // find its texts.
  screen.unmount();
  await signIn('planner');
  await press('外协进度');
  type('外协/客户/合同/订单', order(orderId).orderName);
  await press('搜索');
  const formed = bricksOf(madeFor(service.db, order(orderId), 'C'));
  expect(texts(/^成型数：/)).toEqual([`成型数：${formed}`]);
});

test('a plant’s only workshop begins with the first of several free cars', async () => {
  await signIn('partner');
  // Leaves the partner with a single workshop, so that the form needn't ask for one.
  service.db.remove(workshops, service.db.find(workshops, 5)!);
  await open('EncastageAdd');
  await press('保存', -1);
  // With one free car the form still asks for a car. Once 121 is free too, the same save gets as
  // far as asking for bricks, which shows that a car was already chosen.
  expect([texts(/^12\d$/), shown('请选择窑车')]).toEqual([['122'], true]);
  await press('返回');
  car('121').kilnCarState = 'F';
  await open('EncastageAdd');
  await press('保存', -1);
  expect([texts(/^12\d$/), shown('装窑至少指定一种砖型')]).toEqual([['121', '122'], true]);
});

test('temperatures that others recorded are there when the tab is opened again', async () => {
  await signIn('worker');
  for (const tab of ['温度管理', '烧结管理', '温度管理']) await press(tab, -1);
  // Three presses give two requests: the tab is opened twice, and the second time it has to ask
  // again instead of showing what it held.
  expect(sent('POST /biz/warm/record/list')).toHaveLength(2);
});

describe('the lists of a day', () => {
  beforeEach(() => signIn('brick'));

  test('lead back to today by a pull, and free a car whose loading is deleted', async () => {
    await press('窑车装窑');
    expect(sent('POST /biz/encastage/record/list')[0]).toEqual({
      currentPage: 1,
      pageSize: 15,
      encastageTime: dayAfter(0),
    });
    // Read before the deletion, because the car's id is needed afterwards. The first delete button
    // has to belong to this newest loading.
    const loading = service.db.rows(loadings).at(-1)!;
    await press('删除');
    expect(alertText()).toBe('确认 您确定要删除该条装窑记录吗？');
    await answer('确定');
    const { kilnCarState } = service.db.find(kilnCars, loading.kilnCarId)!;
    expect([shown('删除完成'), kilnCarState]).toEqual([true, 'F']);
    await press('报表');
    expect(alertText()).toBe('确认 您确定要导出报表文件吗？');
    await answer('确定');
    // The report asks for one page of 1000 entries, where the list above asks for 15.
    expect(sent('POST /biz/generate/pdf/encastage_report')).toEqual([
      { encastageTime: dayAfter(0), currentPage: 1, pageSize: 1000 },
    ]);
    expect(alertText()).toContain('/files/');
  });

  test('ask for a product check by its day, and by a brick type only besides', async () => {
    await press('检选记录');
    await press('砖型');
    await press('确认');
    // The picker is confirmed without turning its wheel, which takes brick type 1. The day stays
    // in the second request, so the type narrows the day's list and doesn't replace it.
    const [first, narrowed] = sent('POST /biz/product/check/list');
    expect(first).toEqual({ currentPage: 1, pageSize: 15, gmtCreated: dayAfter(0), brickTypeId: null });
    expect(narrowed).toMatchObject({ gmtCreated: dayAfter(0), brickTypeId: 1 });
    const asked = sent('POST /biz/product/check/list').length;
    await pull();
    expect(sent('POST /biz/product/check/list')).toHaveLength(asked);
  });

  test('refuse what would leave more bricks loaded than formed', async () => {
    // Bricks of this order are already loaded, so removing its count would leave fewer formed than
    // loaded.
    const check = service.db.rows(checks).find(({ orderId }) => orderId === 1)!;
    const reply = await request('DELETE', '/biz/semi/finished/check/delete', { checkId: check.checkId });
    expect(reply.message).toMatch(/不能大于半成品数量/);
  });
});

test.each([
  [
    '/biz/semi/finished/check/add',
    { orderId: 12, machineId: 8, brickAmount: '5', productionTime: dayAfter(0), shiftId: 1 },
    '请选择班次',
  ],
  [
    '/biz/unloaded/kiln/record/add',
    { kilnCarId: 21, spUnloadedKilnDetailDTOList: [{ orderId: 8, wasteAmount: '5' }] },
    '窑车121的装窑记录已变更，请重新选择窑车',
  ],
])('%s refuses another plant’s shift, or waste of a load that is gone', async (path, body, reason) => {
  await signIn('partner');
  expect((await post(path, body)).message).toBe(reason);
});

// A space between digits is dropped, and text without a number becomes 0, as an empty field does.
// The form refuses a 0, so such an entry can't be saved as a temperature.
test.each([
  ['85.0', 85],
  ['1 200', 1200],
  ['', 0],
  ['无', 0],
])('a temperature typed as “%s” is %i', (typed, value) => expect(degrees(typed)).toBe(value));

// The weight is 96 % of pieces times unit weight, in tonnes with two decimals: 2.5 kg × 1000 ×
// 0.96 is 2400 kg, or 2.40. Without a unit weight the result is null and not zero.
test.each([
  [2.5, 1000, '2.40'],
  [3.2, 1234, '3.79'],
  [null, 1000, null],
])('formed bricks of %s kg, %i of them, weigh %s tonnes', (unitWeight, brickAmount, tonnes) =>
  expect(driedTonnes({ unitWeight, brickAmount })).toBe(tonnes),
);

test('orders are offered for fifteen days by the clock of UTC+8', () => {
  // 02:00 UTC is 10:00 at UTC+8, and the expected strings carry that local hour although they end
  // in Z. Fifteen days before 2 March is 15 February, as this February has 28 days.
  jest.useFakeTimers({ now: new Date('2026-03-02T02:00:00.000Z'), doNotFake: ['setImmediate', 'nextTick'] });
  expect(recentOrderWindow()).toEqual({
    qryStartTime: '2026-02-15T10:00:00.000Z',
    qryEndTime: '2026-03-02T10:00:00.000Z',
  });
  jest.useRealTimers();
});
