/*
 * Walks through the pages for inspection settings, standards, results and production reports
 * against the test service. Tests sign in, prepare data through the database or direct posts, tap
 * through the pages by their labels, and then compare the request bodies, the stored rows and the
 * texts on screen. Replies can be held back with late or replaced with interfere, which shows how
 * a page copes with a slow, odd or failed answer. Many expectations are derived from the sample
 * rows, while some counts, such as 16 templates, are fixed and change with the samples.
 */
import { screen } from '@testing-library/react-native';
import { contracts } from '../service/contracts/tables';
import { results, standards, templates } from '../service/inspection/tables';
import { orders } from '../service/orders/tables';
import { brickPlant } from '../service/organisation/samples/tenants';
import { dispatches } from '../service/stock/tables';
import { dayAfter, exact } from '../src/common';
import type { OutputRow } from '../src/pages/inspection/records';
import {
  alertText,
  answer,
  late,
  login,
  open,
  post,
  press,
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

const order = (orderId: number) => service.db.find(orders, orderId)!;

describe.each([
  { word: '自检', standardType: 'I', hint: '请输入检验项目', declared: undefined },
  {
    word: '检验',
    standardType: 'E',
    hint: '请输入项目',
    declared: expect.stringMatching(/^1\.检验报告.*\n.*\n.*\n.*\n5\..*。$/),
  },
])('$word', ({ word, standardType, hint, declared }) => {
  test('keeps what is looked at, starts a standard from it, and records and exports a result', async () => {
    await signIn('brick');
    await press(`${word}设置`);
    expect(sent('POST /biz/verify/item/template/list')).toEqual([
      { currentPage: 1, pageSize: 15, standardType, sortWay: 'desc' },
    ]);
    await press('新增');
    // Saved while empty, the form answers with the field's own hint.
    await press('保存');
    expect(shown(hint)).toBe(true);
    type(hint, '尺寸合格率');
    await press('保存');
    expect(sent('POST /biz/verify/item/template/add')).toEqual([
      { templateId: '', templateItemName: '尺寸合格率', templateItemDefaultValue: '', standardType },
    ]);
    await press('返回');

    await press(`${word}标准`);
    await press('新增');
    await press('保存');
    expect(shown('请选择要入库的砖型')).toBe(true);
    await press('选择订单');
    type('请输入查询关键字', order(18).orderName);
    await press('查询');
    await press(order(18).orderName);
    await press('确定');
    // Takes away the first requirement, which is why asked leaves out the first template below.
    await press('删除');
    // Several buttons carry this label by now, and -1 takes the last of them.
    await press('新增', -1);
    type('请输入项目', '颜色');
    await press('保存', -1);
    const { brickTypeId } = order(18);
    // Read from the database after the settings step, so the requirement added there is expected
    // as well.
    const [, ...asked] = service.db
      .rows(templates)
      .filter((template) => template.standardType === standardType)
      .map((one) => ({ itemName: one.templateItemName, itemRefValue: one.templateItemDefaultValue }));
    // Only a row typed by hand carries sourceBy; those taken from the templates go out without it.
    const typed = { itemName: '颜色', itemRefValue: '', sourceBy: 'custome' };
    expect(sent('POST /biz/verify/standard/add')).toEqual([
      { standardId: '', standardType, orderId: 18, brickTypeId, spVerifyItemDTOList: [...asked, typed] },
    ]);
    const [{ itemName, itemRefValue }] = asked;
    expect(texts(/：\[/)[0]).toBe(`${itemName}：[${itemRefValue}]`);
    await press('返回');

    await press(`${word}结果`);
    await press('新增');
    type(`请输入${itemName}`, '合格');
    await press('保存');
    expect(shown('请输入试样数量.')).toBe(true);
    type('请输入试样数量', '8');
    type('请输入编制', '冯大伟');
    await press('保存');
    const { standardId, spVerifyItemDTOList } = service.db.rows(standards).at(-1)!;
    // A result's items don't carry sourceBy. They are compared as a JSON string, so the order of
    // the keys counts, and an item without a value must lack itemResultValue altogether.
    const [first, ...others] = spVerifyItemDTOList!.map(({ sourceBy, ...item }) => item);
    expect(sent('POST /biz/verify/result/add')).toEqual([
      {
        resultId: '',
        standardType,
        standardId,
        orderId: 18,
        brickTypeId,
        verifyDate: dayAfter(0),
        reportDate: dayAfter(0),
        verifyAmount: '8',
        resultValue: JSON.stringify([{ ...first, itemResultValue: '合格' }, ...others]),
        organization: '冯大伟',
        resultDeclare: declared,
      },
    ]);
    expect(texts(/：\[/).slice(0, 2)).toEqual([`${itemName}：[合格]`, `${asked[1].itemName}：[]`]);
    await press('导出');
    await answer('确定');
    const { resultId } = service.db.rows(results).at(-1)!;
    expect(sent('POST /biz/generate/pdf/verify_internal_result_list')).toEqual([{ resultId }]);
    expect(alertText()).toMatch(/\.pdf/);
  });
});

test('what is looked at is numbered from the last row that the list holds', async () => {
  await signIn('brick');
  await press('自检设置');
  // Takes the number out of each label. The first page holds 15 rows, numbered 15 down to 1; once
  // the next page adds one, the top row becomes 16 and the last stays 1.
  const numbers = () => texts(/^检验项目\d+：/).map((text) => Number(/\d+/.exec(text)![0]));
  expect([numbers()[0], numbers().at(-1)]).toEqual([15, 1]);
  await scrollToEnd();
  expect([numbers()[0], numbers().at(-1)]).toEqual([16, 1]);
});

describe('a new standard', () => {
  test('keeps its rows and the orders on offer when a search finds none, and doesn’t wait for one', async () => {
    await signIn('brick');
    // The templates are held back, so a row can be typed before they arrive. Saving in that state
    // must be turned down, or the standard would lack them.
    const bring = late('/biz/verify/item/template/list');
    await open('VerifyInternalStandardAdd');
    await press('新增', -1);
    type('请输入项目', '颜色');
    await press('选择订单');
    await press('确定');
    await press('保存');
    expect([shown('正在加载，请稍候'), sent('POST /biz/verify/standard/add')]).toEqual([true, []]);
    await bring();
    const chosen = texts(/^选择订单：/)[0];
    await press(chosen);
    // A search without a hit says so but leaves the former orders to choose from.
    type('请输入查询关键字', '没有这个订单');
    await press('查询');
    expect([shown('没有中途状态订单'), shown(order(18).orderName)]).toEqual([true, true]);
    // This search stays unanswered while an order is chosen and saved, so the form can't be
    // waiting for it.
    const arrive = late('/biz/order/list');
    await press('查询');
    await press(order(18).orderName);
    await press('确定');
    await press('保存');
    const [saved] = sent('POST /biz/verify/standard/add');
    expect(saved).toMatchObject({ orderId: 18 });
    // 16 templates and the typed row, which stays last although it was there first.
    expect(saved.spVerifyItemDTOList).toHaveLength(17);
    expect(saved.spVerifyItemDTOList.at(-1)).toMatchObject({ itemName: '颜色' });
    expect(sent('POST /biz/verify/item/template/list')).toHaveLength(1);
    // Lets the held reply go, so that no request is left open when the test ends.
    await arrive();
  });

  test('has an order at work, the only one of its type for it, which stays while it is there', async () => {
    await login('brick');
    const add = (orderId: number, standardType = 'I') =>
      post('/biz/verify/standard/add', { standardType, orderId, spVerifyItemDTOList: [] });
    expect(await add(20)).toMatchObject(refused);
    expect(await add(18)).toMatchObject({ code: 200 });
    expect(await add(18)).toMatchObject(refused);
    expect(await add(18, 'E')).toMatchObject({ code: 200 });
    expect(await request('DELETE', '/biz/order/delete', { orderId: 18 })).toMatchObject(refused);
    // A list that is older than the order's end still offers an edit.
    const { standardId } = service.db.rows(standards).at(-1)!;
    // Called before and after the order is finished, so the end of the order is the only
    // difference between success and refusal.
    const change = () => post('/biz/verify/standard/modify', { standardId, spVerifyItemDTOList: [] });
    expect(await change()).toMatchObject({ code: 200 });
    await post('/biz/order/finish_order', { orderId: 18, orderState: 'K' });
    expect(await change()).toMatchObject(refused);
  });
});

test('an edited standard keeps the ids of its requirements, and the names that were typed by hand open', async () => {
  await signIn('brick');
  // Looks for a standard with a row typed by hand, since only such a name can be edited.
  const { standardId, spVerifyItemDTOList: before } = service.db
    .rows(standards)
    .find(({ spVerifyItemDTOList }) => spVerifyItemDTOList!.some(({ sourceBy }) => sourceBy))!;
  await open('VerifyInternalStandardAdd', { standardId });
  await press('删除');
  // The first row is gone, and the one open name field belongs to the last row.
  expect(valueOf('请输入项目')).toBe(before!.at(-1)!.itemName);
  type('请输入项目', '颜色');
  await press('保存', -1);
  const after = service.db.find(standards, standardId)!.spVerifyItemDTOList!;
  // The middle rows are unchanged, ids included, and the last differs by its name alone, so an
  // edit doesn't create its rows anew.
  expect(after).toEqual([...before!.slice(1, -1), { ...before!.at(-1), itemName: '颜色' }]);
});

describe('a result', () => {
  test('keeps what was typed for each standard while its form is open', async () => {
    await signIn('brick');
    await open('VerifyInternalResultAdd');
    // The form gets the same list, so first is the standard it starts with.
    const [first, second] = (await post('/biz/verify/standard/eff_list', { standardType: 'I' })).data;
    type('请输入长度偏差(mm)', '+3');
    await press(second.orderName);
    expect(valueOf('请输入长度偏差(mm)')).toBe('');
    await press(first.orderName);
    // Zero counts as an amount; only an empty field is turned down.
    type('请输入试样数量', '0');
    await press('保存');
    const [saved] = sent('POST /biz/verify/result/add');
    expect(saved).toMatchObject({ standardId: first.standardId, orderId: first.orderId });
    expect(JSON.parse(saved.resultValue)[0]).toMatchObject({ itemResultValue: '+3' });
  });

  test('keeps its standard in an edit, though those on offer come after it', async () => {
    await signIn('brick');
    const [first] = (await post('/biz/verify/standard/eff_list', { standardType: 'I' })).data;
    // The result must belong to another standard than the first on offer. Otherwise a form that
    // wrongly fell back to the first would pass unnoticed.
    const { resultId, standardId, orderId } = service.db
      .rows(results)
      .find((result) => result.standardType === 'I' && result.standardId !== first.standardId)!;
    const arrive = late('/biz/verify/standard/eff_list');
    await open('VerifyInternalResultAdd', { resultId });
    await arrive();
    await press('保存');
    expect(sent('POST /biz/verify/result/modify')).toMatchObject([{ resultId, standardId, orderId }]);
  });

  test('is for the tapped one of two standards of an order', async () => {
    await signIn('brick');
    const [first] = (await post('/biz/verify/standard/eff_list', { standardType: 'I' })).data;
    // Both standards share the order, so a choice kept by order id would mark two radios and might
    // save the wrong one.
    const second = { ...first, standardId: 99, spVerifyItemDTOList: [{ itemName: '颜色', itemRefValue: '' }] };
    service.interfere('/biz/verify/standard/eff_list', { code: 200, message: '', data: [first, second] });
    await open('VerifyInternalResultAdd');
    await press(first.orderName, 1);
    type('请输入颜色', '青灰');
    type('请输入试样数量', '8');
    expect(screen.getAllByRole('radio', { checked: true })).toHaveLength(1);
    await press('保存');
    expect(sent('POST /biz/verify/result/add')).toMatchObject([{ standardId: 99, orderId: first.orderId }]);
  });

  test('outlives its standard, and can be edited without any on offer', async () => {
    await signIn('brick');
    const { resultId, standardId, orderId, resultValue } = service.db.rows(results).at(-1)!;
    expect(await request('DELETE', '/biz/verify/standard/delete', { standardId })).toMatchObject({ code: 200 });
    // With the standard deleted and nothing on offer, the order's name and the values can come
    // only from the result itself.
    service.interfere('/biz/verify/standard/eff_list', { code: 200, message: '', data: [] });
    await open('VerifyExternalResultAdd', { resultId });
    expect(shown(order(orderId).orderName)).toBe(true);
    await press('保存');
    expect(sent('POST /biz/verify/result/modify')).toMatchObject([{ resultId, standardId, orderId, resultValue }]);
  });

  test('whose values are no list has none', async () => {
    await signIn('brick');
    const result = service.db.rows(results).findLast(({ standardType }) => standardType === 'I')!;
    // Valid JSON, but an object instead of a list.
    result.resultValue = '{"a":1}';
    await press('自检结果');
    // The page shows 15 results; 14 of them have five values each, and the changed one adds none.
    expect(texts(/：\[/)).toHaveLength(14 * 5);
  });
});

test('lists of results lock 编辑 and 导出 of old ones, end on each page, and drop a page that is too long', async () => {
  await signIn('brick');
  await press('自检结果');
  expect(shown('已经是最后一页了，我们也是有底线的')).toBe(true);
  const asked = () => sent('POST /biz/verify/result/list').map(({ currentPage }) => currentPage);
  const { data } = await post('/biz/verify/result/list', { standardType: 'I', currentPage: 2, pageSize: 15 });
  // The second page holds the sixteenth row, while its total now claims 15. Such a page
  // contradicts itself, so its row must not be added.
  service.interfere('/biz/verify/result/list', { code: 200, message: '', data: { ...data, totalRecord: 15 } });
  await scrollToEnd();
  expect(texts(/^试样数量：/)).toHaveLength(15);
  await scrollToEnd();
  // Page 1 came with the opening, the first 2 is the test's own post, the next was dropped, and
  // the last one asks for the same page again and brings the row.
  expect([asked(), texts(/^试样数量：/).length]).toEqual([[1, 2, 2, 2], 16]);
  await press('编辑', -1);
  await press('导出', -1);
  // On this old result neither button does anything: no request, no alert. Deleting is still
  // offered.
  expect([sent('POST /biz/verify/result/get'), alertText()]).toEqual([[], '']);
  await press('删除', -1);
  expect(alertText()).toBe('确认 您确定要删除该条检验标准吗？');
});

describe('the reports', () => {
  const yesterday = dayAfter(-1);
  // Reads the figure behind a label and drops everything but digits and dots. It throws when the
  // label isn't on screen, so absence has to be checked with shown.
  const figure = (label: string) => Number(texts(new RegExp(`^${label}:`))[0].replace(/[^\d.]/g, ''));
  /** Picks the same day anew, or that of the year before. */
  const pickDay = async (day: string, isYearBefore = false) => {
    await press(day);
    if (isYearBefore) turnWheel(0, 'decrement');
    await press('确认');
  };

  test('weigh what a day’s records say, by workshop and by contract', async () => {
    await signIn('brick');
    await press('生产汇总');
    expect(sent('POST /biz/production/summary/semiFinishedList')).toEqual([{ productSummartTime: yesterday }]);
    const shipped = { customerId: 1, checkOutTime: yesterday, spStorageOutDetailDTOList: [{ outWeight: 2.5 }] };
    // Two dispatches of 2.5 that differ only in storageOutType; the figure for the day may grow by
    // 2.5, not 5.
    service.db.add(dispatches, brickPlant, { ...shipped, storageOutType: null } as never);
    service.db.add(dispatches, brickPlant, { ...shipped, storageOutType: 'B' } as never);
    const { contractName } = service.db.find(contracts, order(6).contractId)!;
    /** What a day's output tells of the order's contract. */
    const output = async () => {
      const { data } = await post('/biz/output/get', { qryStartDate: yesterday, qryEndDate: yesterday });
      // A contract missing from a list gives NaN, so the sums below need it in all three lists
      // beforehand.
      const ofContract = (list: OutputRow[]) =>
        Number(list.find((row) => row.contractName === contractName)?.produceWeight);
      return { data, weights: [data.semiFinishedList, data.goodsList, data.wasteList].map(ofContract) };
    };
    const { weights: weightsBefore } = await output();
    // 1000 bricks of 5 kg make 5 tonnes, which count as 4.8 after the loss by drying.
    const bricks = { orderId: 6, machineId: 1, brickAmount: 1000, unitWeight: 5, productionTime: yesterday };
    expect(await post('/biz/semi/finished/check/add', bricks)).toMatchObject({ code: 200 });
    // 190 good bricks of 5 kg are 0.95 tonnes, and the 10 wasted ones 0.05.
    const sorted = {
      goodsNumber: 190,
      pieceWeight: 5,
      spProductCheckWasteDetailDTOList: [{ causeId: 1, wasteNumber: 10 }],
    };
    expect(await post('/biz/product/check/add', { orderId: 6, checkTime: yesterday, ...sorted })).toMatchObject({
      code: 200,
    });
    // The records are stored already, but the page still shows the figures it loaded before them.
    // Picking the same day again makes it ask anew.
    const before = ['今日产量', '今日正品', '今日发货'].map(figure);
    await pickDay(yesterday);
    // Dried bricks weigh 4 % less.
    expect(['今日产量', '今日正品', '今日发货'].map(figure)).toEqual(
      [4.8, 0.95, 2.5].map((added, i) => exact(before[i] + added)),
    );
    const [semiFinishedTotalWeight, goodsTotalWeight] = ['今日产量', '今日正品'].map(figure);
    await press('返回');

    await press('产量查询');
    // The first request to this path was the test's own, made in output.
    expect(sent('POST /biz/output/get').slice(1)).toEqual([
      { qryStartDate: dayAfter(-8), qryEndDate: dayAfter(0), category: null },
    ]);
    const { data, weights } = await output();
    // The totals of both reports must agree for the same day.
    expect(data).toMatchObject({ semiFinishedTotalWeight, goodsTotalWeight });
    expect(weights).toEqual([4.8, 0.95, 0.05].map((added, i) => exact(weightsBefore[i] + added)));
    await press('废品');
    // The filter goes to the service as a category, and of the single kinds only waste keeps its
    // heading.
    expect([texts(/产量$/), sent('POST /biz/output/get').at(-1).category]).toEqual([['废品产量', '产量'], 'waste']);
  });

  test('begin anew with another day, whose figures a late reply doesn’t change', async () => {
    await signIn('brick');
    const arrive = late('/biz/production/summary/encastageList');
    await press('生产汇总');
    const used = figure('本月用气量');
    expect(used).toBeGreaterThan(0);
    // Set again before each pick, because it spoils one reply only; the retry at the end succeeds
    // with nothing set.
    const fail = () => service.interfere('/biz/production/summary/sinteringList', { code: 500, message: '系统繁忙' });
    fail();
    await pickDay(yesterday);
    // For the same day the figures already loaded stay beside the offer to retry.
    expect([shown('加载失败，点击重试'), figure('本月用气量')]).toEqual([true, used]);
    fail();
    await pickDay(yesterday, true);
    // This reply belongs to the first day, while the page now shows the one a year before, so
    // today's loading must stay 0.
    await arrive();
    expect([shown('加载失败，点击重试'), shown(/^本月用气量/), figure('今日装车')]).toEqual([true, false, 0]);
    await press('加载失败，点击重试');
    expect([shown('加载失败，点击重试'), figure('本月用气量')]).toEqual([false, 0]);
    // One request for the opening, one for each of the two picks and one for the retry.
    expect(sent('POST /biz/production/summary/sinteringList')).toHaveLength(4);
  });

  test('keep the weight of what has no name, and write no null', async () => {
    await signIn('brick');
    // The class has no name, yet its 5 tonnes must still count in the total.
    const materialInList = [{ parentClassifyName: null, totalWeight: 5 }];
    service.interfere('/biz/production/summary/materialInList', {
      code: 200,
      message: '',
      data: { dataList: [{ materialInList }] },
    });
    await press('生产汇总');
    expect(shown('入库5吨')).toBe(true);
    await press('返回');
    const goodsList = [{ contractName: null, produceWeight: null }];
    service.interfere('/biz/output/get', { code: 200, message: '', data: { goodsList } });
    await press('产量查询');
    // A row whose name and weight are both null keeps its heading and leaves no "null" on screen.
    expect([shown('正品产量'), texts(/null/)]).toEqual([true, []]);
  });

  test.each(['/biz/production/summary/materialInList', '/biz/output/get'])(
    'lead to the login when %s finds none',
    async (path) => {
      await signIn('brick');
      service.interfere(path, { code: 401, message: '登录已失效' });
      await open(path === '/biz/output/get' ? 'ProductionQtyQuery' : 'ProductSummart');
      expect([shown('登录已失效'), shown('登  录')]).toEqual([true, true]);
    },
  );
});
