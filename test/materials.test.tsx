import { screen } from '@testing-library/react-native';
import settings from '../settings.json';
import { gasFlows, materialMovements, purchases } from '../service/materials/tables';
import { orders } from '../service/orders/tables';
import { staff, workshops } from '../service/organisation/tables';
import { checks, loadings, pushes } from '../service/production/tables';
import { dispatches, storageIns } from '../service/stock/tables';
import { dayAfter, uploadMultiImageLibrary } from '../src/common';
import {
  alertText,
  answer,
  login,
  open,
  post,
  press,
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

// Jest hoists this above the imports, so the name imported above is already the mock. Until a test
// gives it an implementation it never calls back, and no photo arrives.
jest.mock('../src/common/device/images', () => ({ uploadMultiImageLibrary: jest.fn() }));

/**
 * User ids that the expected bodies compare with: 7 appears as the auditor, 21 as the operator who
 * files.
 */
const [planner, keeper] = [7, 21];

/** Lets the two auditors of an item answer it. */
async function audit(path: string, answers: string[], added = {}) {
  // The position of an answer picks the account: the first is given by planner, the second by
  // brick. With ['Y'] alone the item stays open for brick; a third answer would have no account.
  for (const [place, auditResult] of answers.entries()) {
    await login(['planner', 'brick'][place]);
    // With a page size of 1 and result 'I', the first open task of the account just logged in is
    // taken. Callers must therefore know which items are still open at that point.
    const { data } = await post('/biz/audit/node/record/auditList', { currentPage: 1, pageSize: 1, auditResult: 'I' });
    const { recordId } = data.dataList[0];
    // Checked here so that a refused audit fails at once, and not later as a puzzling stock
    // figure.
    expect(await post(`/biz/audit/node/record/${path}`, { recordId, auditResult, ...added })).toMatchObject({
      code: 200,
    });
  }
}

test('the storekeeper asks for a material, and auditors fill in from whom and for how much', async () => {
  await signIn('keeper');
  await press('原料采购');
  // A null parent asks for the top categories; the materials below one are reached by pressing it.
  expect(sent('POST /biz/material/classify/list')).toEqual([{ currentPage: 1, pageSize: 15, parentClassifyId: null }]);
  await press('原料类别：粘土');
  await press('原料名称：焦宝石');
  expect(sent('POST /biz/material/purchase/purchaseList')).toEqual([
    { currentPage: 1, pageSize: 15, operator: '吴长河', userId: keeper },
  ]);
  await press('新增');
  expect(valueOf('请输入审核人')).toBe('孙立军');
  await press('铝矾土');
  type('请输入重量', '30');
  // The weight is filled in but no material is chosen, so saving must ask for one and send
  // nothing. The single body expected below proves that this press sent no request.
  await press('保存');
  expect(shown('请选择原料名称')).toBe(true);
  // Changing the category replaces the materials on offer: 特级矾土熟料 belongs to 铝矾土 and has to
  // vanish.
  await press('粘土');
  expect(shown('特级矾土熟料')).toBe(false);
  await press('软质粘土');
  expect(shown('点击了软质粘土')).toBe(true);
  await press('保存');
  // The amount travels as the typed string, and supplier and budget go out blank because the
  // auditor supplies them later.
  expect(sent('POST /biz/material/purchase/add')).toEqual([
    {
      purchaseId: '',
      classifyId: 10,
      amount: '30',
      supplier: '',
      budget: '',
      operator: '吴长河',
      operatorId: keeper,
      currentAuditUserId: planner,
    },
  ]);
  // The pattern would also match a supplier line. That the weight is followed directly by the
  // audit state shows that a row without a supplier has no such line.
  expect(texts(/^(重量|供应商|审核状态)/).slice(0, 2)).toEqual(['重量(吨)：30', '审核状态：发起审核']);

  // The keeper's screens are taken down first, so that the texts found from here on belong to the
  // planner's session alone.
  screen.unmount();
  await signIn('planner');
  await press('我的待办');
  expect(sent('POST /biz/audit/node/record/auditList')).toEqual([
    { currentPage: 1, pageSize: 15, auditUserId: planner, auditResult: 'I' },
  ]);
  await press('审核');
  // An approval needs a supplier, so this first save is stopped with a prompt. Only the later one
  // appears among the sent bodies.
  await press('保存');
  expect(shown('请输入供应商')).toBe(true);
  type('请输入供应商', '青岭矿业');
  type('请输入单价', '702.5');
  await press('保存');
  // The purchase filed above is the last row stored, which gives the id that the audit has to
  // carry.
  const { purchaseId } = service.db.rows(purchases).at(-1)!;
  expect(sent('POST /biz/audit/node/record/auditAdd')).toEqual([
    {
      recordId: expect.any(Number),
      purchaseId,
      nodeId: 3,
      auditUserId: planner,
      auditTypeCode: 'MATERIAL_PURCHASE',
      auditResult: 'Y',
      auditOpinion: '',
      supplier: '青岭矿业',
      unitPrice: '702.5',
      budget: '',
      summation: '',
    },
  ]);
  await press('返回');
  await press('我的已办');
  // The planner's own answer is already 同意 while the purchase as a whole is still 审核中: one
  // approval doesn't finish it.
  expect(texts(/^(供应商|单价|提交人|我的审核批复|当前审核状态)/).slice(0, 5)).toEqual([
    '供应商：青岭矿业',
    '单价：702.5',
    '提交人：吴长河',
    '我的审核批复：同意',
    '当前审核状态：审核中',
  ]);
});

test('who rejects a purchase needs neither supplier nor price', async () => {
  await login('keeper');
  // Filed by a direct post under the keeper's login, since only the planner's side is tested on
  // screen.
  await post('/biz/material/purchase/add', { classifyId: 6, amount: '5' });
  await signIn('planner');
  await press('我的待办');
  await press('审核');
  // The index -1 takes the last element with this text.
  await press('驳回', -1);
  await press('保存');
  expect(sent('POST /biz/audit/node/record/auditAdd')).toMatchObject([{ auditResult: 'N' }]);
  expect(shown('保存完成')).toBe(true);
});

describe('a movement', () => {
  // Lists the movements of material 6 in both directions, as io is null. The tests read the newest
  // entry from the front of dataList, and its weight after the movement as the current stock.
  const ledger = async () => {
    const asked = { currentPage: 1, pageSize: 30, classifyId: 6, io: null, searchInventory: 'Y' };
    return (await post('/biz/material/inventory/list', asked)).data;
  };

  test('changes the stock with the last agreement, and never once it was rejected', async () => {
    await login('keeper');
    const before = await ledger();
    const stock = before.dataList[0].afterInventoryWeight;
    const arrival = { io: 'I', classifyId: 6, weight: '12.3', ioDate: dayAfter(0), compressFileList: [] };
    await post('/biz/material/inventory/add', arrival);
    // Only the first auditor agrees, so the count of ledger entries must not change yet.
    await audit('inventoryAuditAdd', ['Y']);
    expect((await ledger()).totalRecord).toBe(before.totalRecord);
    await login('brick');
    const { data } = await post('/biz/audit/node/record/auditList', { currentPage: 1, pageSize: 1, auditResult: 'I' });
    // The second agreement books the movement. It is posted by hand because audit() starts from
    // planner again.
    await post('/biz/audit/node/record/inventoryAuditAdd', { recordId: data.dataList[0].recordId, auditResult: 'Y' });
    const [entered] = (await ledger()).dataList;
    // The entry starts from the stock read before filing, which shows that nothing was booked in
    // between.
    expect(entered).toMatchObject({ beforeInventoryWeight: stock, operator: '吴长河' });
    // Decimal fractions such as 12.3 aren't exact in floating point, so the sum is compared to ten
    // places.
    expect(entered.afterInventoryWeight).toBeCloseTo(stock + 12.3, 10);

    await login('keeper');
    await post('/biz/material/inventory/add', arrival);
    await audit('inventoryAuditAdd', ['Y', 'N']);
    // The count is one above the start because of the first arrival; the second, rejected at the
    // last step, adds nothing.
    expect((await ledger()).totalRecord).toBe(before.totalRecord + 1);
    await login('keeper');
    // A negative weight and one that isn't a number are both turned down by the service itself,
    // whatever a form would have checked.
    expect(await post('/biz/material/inventory/add', { ...arrival, weight: -1 })).toMatchObject(refused);
    expect(await post('/biz/material/inventory/add', { ...arrival, weight: 'x' })).toMatchObject(refused);
  });

  test('comes in with photos, and begins with the material that its list was opened for', async () => {
    // Calls back at once with one uploaded picture, so the form holds truck.png as soon as 添加图片
    // was pressed. The same object has to turn up in compressFileList.
    jest
      .mocked(uploadMultiImageLibrary)
      .mockImplementation(async (_, __, callBack) =>
        callBack({ code: 200, message: '', data: [{ compressFile: 'truck.png' }] }),
      );
    await signIn('keeper');
    await press('原料入库');
    await press('原料类别：铝矾土');
    await press('原料名称：一级矾土熟料');
    expect(sent('POST /biz/material/inventory/inventoryList')[0]).toMatchObject({ io: 'I', operator: '吴长河' });
    await press('新增');
    expect(shown('NO DATA')).toBe(true);
    // The material comes from the list, so the weight is the first thing the form finds missing.
    await press('保存');
    expect(shown('请输入重量')).toBe(true);
    type('请输入重量', '31.5');
    await press('添加图片');
    await press('保存');
    expect(sent('POST /biz/material/inventory/add')).toEqual([
      {
        inventoryId: '',
        io: 'I',
        classifyId: 7,
        weight: '31.5',
        ioDate: dayAfter(0),
        compressFileList: [{ compressFile: 'truck.png' }],
        operator: '吴长河',
        operatorId: keeper,
        currentAuditUserId: planner,
      },
    ]);
    await press('编辑');
    // Goes to another category and back before choosing, so the edit has to send the material
    // picked last, 8, and not the 7 it was opened with.
    await press('粘土');
    await press('铝矾土');
    await press('二级矾土熟料');
    await press('保存');
    // The weight wasn't typed again, so it goes back as the stored number 31.5, where the new
    // entry had sent the string '31.5'.
    expect(sent('POST /biz/material/inventory/modify')[0]).toMatchObject({ classifyId: 8, weight: 31.5 });
  });

  test('goes out for the newest order of its product, which an edit keeps', async () => {
    await signIn('keeper');
    await open('MaterialInventoryOutList', { classifyId: 6, classifyName: '特级矾土熟料' });
    await press('新增');
    const [asked] = sent('POST /biz/order/seriesList');
    const day = 24 * 3_600_000;
    // The default search for products spans exactly 15 days, here compared in milliseconds.
    expect(Date.parse(asked.endTime) - Date.parse(asked.startTime)).toBe(15 * day);
    expect(asked).toMatchObject({ materialOut: 'Y', productionLineId: null, searchSeriesKeyWord: null });
    type('请输入重量', '18');
    await press('保存');
    expect(shown('没有需求产品,不能出库')).toBe(true);
    await press('选择需求产品');
    await press('高炉用硅砖');
    // A search that fails is no reason to keep what was chosen from being saved.
    service.interfere('/biz/order/seriesList', { code: 500, message: '系统繁忙' });
    await press('查询');
    await press('确定');
    await press('保存');
    expect(sent('POST /biz/material/inventory/add')[0]).toMatchObject({ io: 'O', seriesId: 1, materialType: 'Y' });
    // The form names only the product. The order is found by the service, and the stored row below
    // carries its id.
    expect(sent('POST /biz/material/inventory/add')[0]).not.toHaveProperty('orderId');
    const outbound = service.db.rows(materialMovements).at(-1)!;
    expect(outbound.orderId).toEqual(expect.any(Number));
    await press('编辑');
    // In an edit the product can't be changed: pressing it opens no picker, so there is no 确定 to
    // press.
    await press('选择需求产品：高炉用硅砖');
    expect(shown('确定')).toBe(false);
    type('请输入重量', '19');
    await press('保存');
    // Only the weight differs after the edit. Were the order looked up anew on every change, an
    // edit could move the material to another one.
    expect(service.db.rows(materialMovements).at(-1)).toMatchObject({
      orderId: outbound.orderId,
      seriesId: 1,
      weight: 19,
    });
  });

  test('goes out as far as there is some, when it is filed and when it is approved', async () => {
    await login('keeper');
    const { data } = await post('/biz/material/inventory/list', { classifyId: 6 });
    const stock = data.dataList[0].afterInventoryWeight;
    const file = (weight: number) =>
      post('/biz/material/inventory/add', { io: 'O', classifyId: 6, seriesId: 1, weight, ioDate: dayAfter(0) });
    // The message is matched in part, so the wording around 库存数量不足 may vary.
    const tooMuch = { code: 400, message: expect.stringContaining('库存数量不足') };
    expect(await file(stock + 0.1)).toMatchObject(tooMuch);
    const { inventoryId } = (await file(1)).data;
    const change = { inventoryId, weight: stock + 0.1 };
    expect(await post('/biz/material/inventory/modify', change)).toMatchObject(tooMuch);
    // Taking out exactly the stock is allowed; only more than that is refused. The limit also
    // holds when a filed movement is modified, not just when it is added.
    expect(await post('/biz/material/inventory/modify', { ...change, weight: stock })).toMatchObject({ code: 200 });

    // Another one is approved before it.
    expect(await file(1)).toMatchObject({ code: 200 });
    // Two movements are open now, one of the whole stock and one of 1. Each fits by itself, since
    // filing books nothing, but together they exceed the stock by 1. Here one of them gets both
    // agreements and is booked.
    await audit('inventoryAuditAdd', ['Y', 'Y']);
    // Brings the remaining movement past the first auditor, so that brick's answer is the one that
    // would book it.
    await audit('inventoryAuditAdd', ['Y']);
    await login('brick');
    const asked = { currentPage: 1, pageSize: 1, auditResult: 'I' };
    const [{ recordId }] = (await post('/biz/audit/node/record/auditList', asked)).data.dataList;
    const give = (auditResult: string) =>
      post('/biz/audit/node/record/inventoryAuditAdd', { recordId, auditResult, auditOpinion: '' });
    // The stock is judged again at the last agreement, as it may have shrunk since filing. The
    // refusal leaves the record open, and so the same recordId can still be rejected next.
    expect(await give('Y')).toMatchObject(tooMuch);
    expect(await give('N')).toMatchObject({ code: 200 });
  });

  test.each([
    ['Y', refused],
    ['N', { code: 200 }],
  ])('goes out for the orders that its form offers by its type: %s', async (materialType, reply) => {
    await login('keeper');
    const old = '2024-01-01 08:00:00';
    const tables = [orders, checks, loadings, pushes, storageIns, dispatches];
    // Rows are changed in place, so every order and each trace of work on one looks long past.
    // Type 'Y' is limited to recent orders and finds none; 'N' has no such limit and still goes
    // through. The cast lets tables of different row types share one loop.
    for (const row of tables.flatMap((table) => service.db.rows<object>(table as never))) {
      Object.assign(row, { gmtCreated: old, gmtModified: old });
    }
    const outbound = { io: 'O', classifyId: 6, seriesId: 1, weight: 1, ioDate: dayAfter(0), materialType };
    expect(await post('/biz/material/inventory/add', outbound)).toMatchObject(reply);
  });

  test('asks for its type where the workshops differ by it', async () => {
    // Under key 2, type Y leads to workshop 1 and N to workshop 3. The settings are one object
    // shared with the app, so the entry is taken back at the end.
    Object.assign(settings.materialWorkshops, { 2: { Y: 1, N: 3 } });
    await signIn('keeper');
    await open('MaterialInventoryOutAdd', { classifyId: 6 });
    await press('选择需求产品');
    type('请输入查询关键字', '硅');
    // Confirms without choosing a product, so the form still has none when the type changes.
    await press('确定');
    await press('不定型');
    // The change of type asks again for workshop 3, now without a time span but with the word
    // typed before.
    expect(sent('POST /biz/order/seriesList')).toMatchObject([
      { productionLineId: 1, startTime: expect.any(String), searchSeriesKeyWord: null },
      { productionLineId: 3, startTime: null, endTime: null, searchSeriesKeyWord: '硅' },
    ]);
    expect(shown('选择需求产品')).toBe(true);
    expect(shown('没有可以出库的产品')).toBe(true);
    await open('MaterialInventoryOutList');
    expect(texts(/^用料类型/)[0]).toBe('用料类型：定型');
    Object.assign(settings.materialWorkshops, { 2: undefined });
  });
});

test('the ledger tells the stock before and after each movement of one material', async () => {
  await signIn('keeper');
  await press('原料库存');
  await press('原料类别：铝矾土');
  await press('原料名称：特级矾土熟料');
  expect(sent('POST /biz/material/inventory/list')).toEqual([
    { currentPage: 1, pageSize: 30, classifyId: 6, io: null, searchInventory: 'Y' },
  ]);
  // Each movement shows two texts, the stock before and the stock left. Four texts therefore make
  // two rows: indexes 0 and 1 fill latest, 2 and 3 fill earlier, each keeping what follows the
  // full-width colon.
  const [latest, earlier] = texts(/^(库存重量|结余库存)/)
    .slice(0, 4)
    .reduce<string[][]>((rows, text, i) => {
      if (i % 2 === 0) rows.push([]);
      rows.at(-1)!.push(text.split('：')[1]);
      return rows;
    }, []);
  // The chain has no gap: what the earlier movement left is what the latest one began with.
  expect(earlier[1]).toBe(latest[0]);
  expect(latest[0]).toMatch(/^\d+\.\d\d$/);
  // As many customer names as outgoing weights: a customer is told for outgoing movements, not for
  // arrivals.
  expect(texts(/^客户名称/).length).toBe(texts(/^出库重量/).length);
});

test('categories hold materials, and what is named elsewhere stays', async () => {
  await signIn('brick');
  await press('原料类别');
  await press('新增');
  await press('保存');
  expect(texts(/^原料$/)).toHaveLength(1);
  type('请输入原料类别', '包装物');
  await press('保存');
  const category = { classifyName: '包装物', parentClassifyId: null, classifySort: 0 };
  expect(sent('POST /biz/material/classify/add')).toEqual([{ classifyId: '', ...category }]);
  await press('原料', 0);
  expect(shown('原料名称：托盘')).toBe(false);
  await press('新增');
  type('请输入原料名称', '托盘');
  await press('保存');
  // Skips the category's own request and takes the material's, whose parent is the id the service
  // gave to 包装物.
  const [, { parentClassifyId }] = sent('POST /biz/material/classify/add');
  expect(shown('原料名称：托盘')).toBe(true);
  await press('返回');
  // Refused while the category holds 托盘.
  expect(await request('DELETE', '/biz/material/classify/delete', { classifyId: parentClassifyId })).toMatchObject(
    refused,
  );
  // Material 6 is named by stock movements, so it can't be deleted either.
  expect(await request('DELETE', '/biz/material/classify/delete', { classifyId: 6 })).toMatchObject(refused);
  const { data } = await post('/biz/material/classify/list', { currentPage: 1, pageSize: 9, classifyType: 'B' });
  const { classifyId } = data.dataList[0];
  expect(await post('/biz/material/classify/modify', { classifyId, classifyName: 'x' })).toMatchObject(refused);
});

// Each row names a tile, the chip to tick, the inputs by their placeholders, and the body expected
// besides amount and operator.
test.each([
  {
    tile: '大类入库',
    path: '/biz/material/storage',
    chip: '骨料',
    texts: { 请输入数量: '8', 请输入供应商: '恒瑞' },
    body: { storageId: '', classifyId: 18, supplier: '恒瑞', actualCast: '', storageTime: '' },
  },
  {
    tile: '分选入库',
    path: '/biz/sorting/storage',
    chip: '一级料',
    texts: { 请输入数量: '8' },
    body: { sortingId: '', classifyId: 22, storageTime: '' },
  },
  {
    tile: '规格出库',
    path: '/biz/spec/checkout',
    chip: '0-1mm',
    texts: { 请输入数量: '8' },
    body: { checkoutId: '', classifyId: 25, checkoutTime: '' },
  },
])('$tile is entered without an audit', async ({ tile, path, chip, texts: inputs, body }) => {
  await signIn('brick');
  await press(tile);
  // The button repeats the last two characters of the tile: 大类入库 gives 新增入库, 规格出库 gives 新增出库.
  await press(`新增${tile.slice(-2)}`);
  await press('保存');
  expect(shown(/^请勾选/)).toBe(true);
  await press(chip);
  // Saving before each input shows which one is missing next. The keys of texts must therefore
  // stand in the order in which the form checks them.
  for (const [placeholder, text] of Object.entries(inputs)) {
    await press('保存');
    expect(shown(placeholder)).toBe(true);
    type(placeholder, text);
  }
  await press('保存');
  // Compared as a whole: there is no auditor among the fields, and the blocked saves have sent
  // nothing.
  expect(sent(`POST ${path}/add`)).toEqual([{ ...body, amount: '8', operator: '周建国' }]);
  await press('删除');
  expect(alertText()).toMatch(/^确认 您确定要删除该条/);
});

describe('gas', () => {
  // Finds the last stored flow of a kiln road. It is the stored row itself and not a copy, so a
  // test may change the record through it.
  const latestOf = (road: number) =>
    service.db.rows(gasFlows).findLast(({ productionLineId }) => productionLineId === road)!;

  test('a reading begins at the road’s last counter, and its own counter comes back in an edit', async () => {
    await signIn('brick');
    await press('天燃气流量');
    const day = sent('POST /biz/natural/gas/flow/page/list')[0].addTime;
    // The list begins about a month back, 28 to 31 days depending on the month. Comparing strings
    // relies on dates written with the year first.
    expect(day < dayAfter(-27) && day > dayAfter(-32)).toBe(true);
    await press('新增');
    expect(valueOf('请输入接班数字')).toBe(String(latestOf(2).flowEndValue));
    // Staff can't be picked before the shift, so this press leads nowhere until a shift is chosen.
    await press('请选择员工');
    expect(shown('请选择班次')).toBe(true);
    await press('请选择班次');
    await press('确认');
    await press('请选择员工');
    await press('确认');
    type('请输入交班数字', '52600.2');
    await press('保存');
    expect(sent('POST /biz/natural/gas/flow/add')).toEqual([
      {
        flowId: '',
        addTime: dayAfter(0),
        productionLineId: 2,
        shiftId: 6,
        staffId: expect.any(Number),
        flowStartValue: expect.any(Number),
        flowEndValue: '52600.2',
        flowValue: '52600.2',
      },
    ]);
    expect(texts(/^本班用气量/)[0]).toMatch(/^本班用气量：\d+(\.\d)?$/);

    await press('编辑');
    // The reading's own start is kept by the form: road 1 brings that road's last counter, and
    // coming back to road 2 restores this value instead of fetching the latest.
    const own = valueOf('请输入接班数字');
    await press('1号隧道窑');
    expect(valueOf('请输入接班数字')).toBe(String(latestOf(1).flowEndValue));
    await press('2号隧道窑');
    expect(valueOf('请输入接班数字')).toBe(own);
    // Changing the road also drops the shift, because shifts belong to a workshop.
    expect(shown('请选择班次')).toBe(true);
    await press('返回');
    await press('导出');
    await answer('确定');
    expect(alertText()).toContain('/files/');
  });

  test('an edited reading keeps the shift and person that its list shows, where its record tells neither', async () => {
    await signIn('brick');
    await press('天燃气流量');
    const [reading] = (await post('/biz/natural/gas/flow/page/list', {})).data.dataList;
    const { flowId, productionLineId, shiftId, shiftName, staffId, staffName } = reading;
    expect([shiftName, staffName].every(Boolean)).toBe(true);
    const untold = { productionLineId: null, shiftId: null, shiftName: null, staffId: null, staffName: null };
    // A record tells the ids at least, or nothing at all.
    for (const told of [{ productionLineId, shiftId, staffId }, {}]) {
      const data = { ...reading, ...untold, ...told };
      service.interfere('/biz/natural/gas/flow/get', { code: 200, message: '', data });
      await press('编辑');
      expect([shown(shiftName), shown(staffName)]).toEqual([true, true]);
      await press('保存');
      const body = { flowId, productionLineId, shiftId, staffId };
      expect(sent('POST /biz/natural/gas/flow/modify').at(-1)).toMatchObject(body);
    }
    service.interfere('/biz/natural/gas/flow/get', { code: 200, message: '', data: { ...reading, ...untold } });
    await press('编辑');
    // Pressing the road the reading already has must keep its own start value, even though the
    // record named no road.
    await press(reading.kilnRoadName);
    expect(valueOf('请输入接班数字')).toBe(String(reading.flowStartValue));
  });

  test('an edited reading keeps what was corrected since its list came', async () => {
    await signIn('brick');
    await press('天燃气流量');
    const member = service.db.find(staff, 20)!;
    // Changes the stored row after the list was drawn, so the screen still shows the former road,
    // shift and person.
    const reading = Object.assign(latestOf(2), { productionLineId: 1, shiftId: 5, staffId: member.staffId });
    // The record tells no names: those of its row are the former ones.
    const data = { ...reading, shiftName: null, staffName: null };
    service.interfere('/biz/natural/gas/flow/get', { code: 200, message: '', data });
    await press('编辑');
    // The names have to be found by the record's ids, as the row's names belong to the former
    // shift and person.
    expect([shown('烧成甲班'), shown(member.staffName)]).toEqual([true, true]);
    await press('保存');
    expect(reading).toMatchObject({ shiftId: 5, staffId: member.staffId });
  });

  test('a reading belongs to a workshop, and its shift to the same', async () => {
    await signIn('brick');
    const reading = { productionLineId: 1, addTime: dayAfter(0), flowStartValue: 1, flowEndValue: 2, shiftId: 6 };
    // Shift 6 belongs to workshop 2, as the new reading above shows, so it is refused for workshop
    // 1.
    expect(await post('/biz/natural/gas/flow/add', reading)).toMatchObject(refused);
    service.db.removeWhere(workshops, () => true);
    await open('NaturalGasFlowMgrAdd');
    expect(shown('NO DATA')).toBe(true);
    // Without a workshop there is no road to ask a last counter for, so no request may go out.
    expect(sent('POST /biz/natural/gas/flow/lastFlowEndValue')).toEqual([]);
  });

  test('a plant without kiln roads reads its workshops’ counters', async () => {
    // With blank road names the form must still choose workshop 2 by itself and save for it.
    for (const workshop of service.db.rows(workshops)) workshop.kilnRoadName = '';
    await signIn('brick');
    await open('NaturalGasFlowMgrAdd');
    type('请输入交班数字', '52600.2');
    await press('保存');
    expect(sent('POST /biz/natural/gas/flow/add')).toMatchObject([{ productionLineId: 2 }]);
    expect(shown('保存完成')).toBe(true);
  });

  test('the readings of a day stand in the list that begins with it, and lessen what is left at its end', async () => {
    await login('brick');
    const today = dayAfter(0);
    const left = async () => (await post('/biz/natural/gas/flow/leftValue', { qryConsumeTime: today })).data;
    const before = await left();
    const reading = { productionLineId: 2, addTime: today, flowStartValue: 100, flowEndValue: 130 };
    const { flowId } = (await post('/biz/natural/gas/flow/add', reading)).data;
    // The reading consumes 130 - 100 = 30, and what is left falls by just that.
    expect(await left()).toBeCloseTo(before - 30, 6);
    const { dataList } = (await post('/biz/natural/gas/flow/page/list', { addTime: today })).data;
    // The start date of the list is inclusive: a reading of today is in the list that begins
    // today.
    expect(dataList.map((flow: { flowId: number }) => flow.flowId)).toContain(flowId);
  });

  test('a purchase shows what is left, on the form as in its list', async () => {
    await signIn('brick');
    await press('天燃气购进');
    await press('新增');
    // What is left stands in the first field with placeholder 0. It is read before typing, since
    // the form adds the purchase to it: left + 1200.5.
    const left = Number(screen.getAllByPlaceholderText('0')[0].props.value);
    type('请输入购进量', '1200.5');
    expect(Number(screen.getAllByPlaceholderText('0')[0].props.value)).toBeCloseTo(left + 1200.5, 6);
    type('请输入供应商', '青岭燃气');
    await press('保存');
    const body = { addTime: dayAfter(0), flowValue: '1200.5', supplier: '青岭燃气', flowType: 'I', operator: '周建国' };
    expect(sent('POST /biz/natural/gas/flow/add')).toEqual([{ flowId: '', ...body }]);
    const [shownLeft] = texts(/^剩余量/);
    expect(Number(shownLeft.split('：')[1])).toBeCloseTo(left + 1200.5, 6);
    await press('编辑');
    expect(`剩余量(m³)：${screen.getAllByPlaceholderText('0')[0].props.value}`).toBe(shownLeft);
    // The second request is the edit's. It asks for what was left when the purchase was created,
    // so later flows don't alter the figure shown.
    expect(sent('POST /biz/natural/gas/flow/leftValue')[1]).toEqual({
      flowType: 'O',
      qryCreatedTime: service.db.rows(gasFlows).at(-1)!.gmtCreated,
    });
  });
});
