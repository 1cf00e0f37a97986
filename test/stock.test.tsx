/*
 * Drives the stock screens and the service behind them together. Many tests sign in as a role,
 * press and type on the rendered pages, then compare the bodies that were sent, the texts on
 * screen and the rows in service.db. Others log in without a screen and post straight to the
 * service, and a few call pure calculations. Rows read from service.db are live objects, so a test
 * prepares a case by changing them and finds the service's later changes in the same variable.
 * Steps inside a test build on one another, so their order matters.
 */
import { screen } from '@testing-library/react-native';
import { contracts, customers } from '../service/contracts/tables';
import { hoursAgo } from '../service/core/time';
import { brickTypes } from '../service/masterdata/tables';
import { bricksOf, madeFor } from '../service/orders/stages';
import { orders } from '../service/orders/tables';
import { brickPlant, partner } from '../service/organisation/samples/tenants';
import { totalsOf } from '../service/stock/facts';
import { dispatches, locations, storageIns } from '../service/stock/tables';
import settings from '../settings.json';
import { dayAfter } from '../src/common';
import { following } from '../src/pages/stock/quantities';
import type { OrderDTO } from '../src/pages/orders/records';
import type { InventoryDTO } from '../src/pages/stock/records';
import { stockLeft } from '../src/pages/stock/StorageOutLineBase';
import { yieldOf } from '../src/pages/stock/YieldQuery';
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

/** What every dispatch needs beside its customer and lines. */
const lorry = { checkOutTime: dayAfter(0), deliveryMode: 'T', licensePlate: '晋A·1', driverTel: '139' };

// Follows one stored record from its form through correction to deletion. An entry for an order
// carries orderId, while one for stock goods must leave that key out altogether.
test('the storekeeper stores an order’s bricks and stock goods, corrects a count and deletes a record', async () => {
  await signIn('keeper');
  await press('入库管理');
  const [asked] = sent('POST /biz/storage/in/list');
  expect(asked).toEqual({ currentPage: 1, pageSize: 6, gmtCreated: dayAfter(0), brickTypeId: null });

  await press('成品入库');
  await press('一车间');
  await press('选择产品');
  const order = service.db.rows(orders)[4];
  await press(order.orderName);
  await press('确定');
  // Pieces per package and packages multiply into the amount: 200 × 5 = 1000. With one of the two
  // still empty, the form asks for the missing one.
  type('请输入块/件', '200');
  expect(shown('请输入件数')).toBe(true);
  type('请输入件数', '5');
  expect(valueOf('请输入数量')).toBe('1000');
  // 1000 pieces of 2.01 kg are 2010 kg. The field shows them as 2.01 tonnes, while the request
  // below carries 2010.
  type('请输入实际单重', '2.01');
  expect(valueOf('请输入实际总重')).toBe('2.01');
  // A total typed by hand replaces the calculated one, so it has to be checked as a number before
  // saving. Index 0 of the requests below is the corrected body, which proves that this refused
  // save sent nothing.
  type('请输入实际总重', '2..01');
  await press('保存', -1);
  expect(shown('实际总重不是数字')).toBe(true);
  type('请输入实际总重', '2.01');
  await press('保存', -1);
  expect(sent('POST /biz/storage/in/add')[0]).toEqual({
    storageInId: '',
    brickTypeId: order.brickTypeId,
    orderId: order.orderId,
    inAmount: 1000,
    packageAmount: '5',
    actualSingleWeight: '2.01',
    actualTotalWeight: 2010,
    actualSize: '230×114×65',
    locationId: 1,
    location: '',
    operator: '吴长河',
    storageInTime: dayAfter(0),
  });
  expect(texts(/^(砖型|入库数量)：/).slice(0, 2)).toEqual([`砖型：${order.orderName}`, '入库数量：1000']);

  // While editing, the storage area and the date are locked: pressing the area only brings a
  // message, and pressing the date opens no picker. The locationId sent afterwards is therefore
  // still 1.
  await press('编辑');
  await press('成品二库');
  expect(shown('不能编辑')).toBe(true);
  await press(dayAfter(0), -1);
  expect(shown('确认')).toBe(false);
  type('请输入数量', '990');
  await press('保存', -1);
  // The amount is a string here because it was typed, whereas the 1000 above was a number because
  // the form calculated it. The service has to take both.
  expect(sent('POST /biz/storage/in/modify')[0]).toMatchObject({ inAmount: '990', locationId: 1 });
  expect(bricksOf(madeFor(service.db, order, 'F'))).toBeGreaterThan(990);

  await press('库存品入库');
  await press('焦炉用硅砖');
  await press('T-3 标砖');
  // Packages alone give no amount, so saving stops at that field. With 12 pieces in each, 3 × 12 =
  // 36 fills it.
  type('请输入件数', '3');
  await press('保存', -1);
  expect(shown('请输入数量')).toBe(true);
  type('请输入块/件', '12');
  await press('保存', -1);
  expect(sent('POST /biz/storage/in/add')[1]).toMatchObject({ inAmount: 36, actualTotalWeight: 140 });
  expect(sent('POST /biz/storage/in/add')[1]).not.toHaveProperty('orderId');

  // Counted before the deletion, so that the test depends on the difference of one row and not on
  // the size of the sample data.
  const rows = service.db.rows(storageIns).length;
  await press('删除');
  expect(alertText()).toBe('确认 您确定要删除该条入库记录吗？');
  await answer('确定');
  expect(service.db.rows(storageIns)).toHaveLength(rows - 1);
  await press('导出');
  await answer('确定');
  expect(alertText()).toContain('/files/');
});

test('some plants find an order by its contract, and need no packages', async () => {
  // The wheels begin with the latest.
  const { customerId } = service.db.rows(customers).findLast(({ customerType }) => !customerType)!;
  // The contract has to belong to the customer found above, because the form offers the contracts
  // of the chosen customer. Taking the last one matches where the wheel stands when it is
  // confirmed without turning.
  const { contractId } = service.db.rows(contracts).findLast((row) => !row.contractType && row.partyA === customerId)!;
  // Ties a sample order to exactly this customer and contract, so that the order wheel can be
  // confirmed without turning it either.
  const order = service.db.rows(orders)[6];
  Object.assign(order, { contractId, customerId, display: 'Y' });
  // The settings are one shared object, so the list is filled before the form opens and emptied
  // again once it is open; otherwise later tests would meet the contract fields too. The cast is
  // needed because TypeScript reads the empty JSON array as never[].
  settings.tenantOptions.storageInByContractTenantIdList = [brickPlant] as never[];
  await signIn('keeper');
  await press('入库管理');
  await press('成品入库');
  settings.tenantOptions.storageInByContractTenantIdList = [];
  await press('一车间');
  await press('选择产品');
  expect(alertText()).toBe('确认 请先选择客户');
  await press('请选择客户');
  await press('确认');
  await press('请选择合同');
  // Must stand before the press that sends the request. It holds the reply back until arrive() is
  // called, so that the weight can be typed in between. A reply that comes late must not overwrite
  // the 3.5.
  const arrive = late('/biz/contract/getContractByName');
  await press('确认');
  type('请输入实际单重', '3.5');
  await arrive();
  expect(valueOf('请输入实际单重')).toBe('3.5');
  // Matching against an array also checks its length, so orders were asked for exactly once, with
  // both the contract and the workshop as filters.
  expect(sent('POST /biz/order/list')).toMatchObject([{ contractId, productionLineId: 1 }]);
  await press('选择产品');
  await press('确定');
  expect(shown(`选择产品：${order.orderName}`)).toBe(true);
  type('请输入数量', '5');
  await press('保存', -1);
  // The empty packageAmount is the point: under this setting the form saves without a number of
  // packages.
  expect(sent('POST /biz/storage/in/add')).toMatchObject([{ orderId: order.orderId, packageAmount: '' }]);
});

// Orders are offered per workshop, so an order chosen for the first one can't stay once the second
// is pressed. The placeholder coming back shows that the choice was cleared.
test('another workshop takes back the order that was chosen', async () => {
  await signIn('keeper');
  await open('StorageInAdd');
  await press('一车间');
  await press('选择产品');
  await press('确定');
  expect(shown('选择产品')).toBe(false);
  await press('二车间');
  expect(shown('选择产品')).toBe(true);
});

describe('a dispatch', () => {
  // The first type has its place at A-02.
  const pickGoods = async () => {
    // Each wheel is confirmed where it stands, which takes its first entry. The order is fixed:
    // category, then product, then model, since each narrows the next.
    await press('选择分类');
    await press('确定');
    await press('选择产品');
    await press('确定');
    await press('选择型号');
    await press('确定');
  };
  // Reads the number between the brackets of the first A-02 entry, for example 400 from "A-02
  // [400]". It throws if no such entry is on screen, so call it after pickGoods.
  const left = () => Number(/\[(.+)\]/.exec(texts(/^A-02 \[/)[0])![1]);

  // Leaves each test on an empty dispatch form. A test that needs the list instead has to go back
  // first.
  beforeEach(async () => {
    await signIn('keeper');
    await press('出库管理');
    await press('新增');
  });

  // The lines gathered on the goods page are not yet saved, so the page itself has to subtract
  // them from what the service reports.
  test('takes no more from a location than its lines have left there, and grows by more lines', async () => {
    await press('+ 出库产品');
    expect(shown('请先选择需货单位')).toBe(true);
    await press('选择需货单位');
    await press('云岭钢铁集团');
    await press('确定');
    type('请输入运输车号', '晋A·1');
    await press('保存', -1);
    expect(shown('请输入联系电话')).toBe(true);
    await press('+ 出库产品');
    await pickGoods();
    const before = left();
    await press(`A-02 [${before}]`);
    // Fills in a line for the location chosen beforehand; it picks none itself. The caller must
    // press a location first, also after every new pickGoods.
    const add = async (amount: number) => {
      type('请输入件数', '1');
      type('请输入数量', String(amount));
      type('请输入重量', '0.5');
      await press('新增');
    };
    await add(-5);
    expect(shown('请输入数量')).toBe(true);
    await add(100);
    expect(texts(/^出库数量：/)).toEqual(['出库数量：100']);

    await pickGoods();
    expect(left()).toBe(before - 100);
    await press(`A-02 [${before - 100}]`);
    // One more than is left. If the location began with 500, the first line took 100, 400 remain
    // and 401 is refused. The 50 that follows fits and becomes the second line.
    await add(before - 99);
    expect(shown(`出库数量不能大于当前库位的库存数量[${before - 100}]`)).toBe(true);
    await add(50);
    await press('确认');
    expect(texts(/^出库数量：/)).toEqual(['出库数量：100', '出库数量：50']);
  });

  test('offers no location of the area chosen before', async () => {
    await press('选择需货单位');
    await press('确定');
    await press('+ 出库产品');
    await pickGoods();
    // First the request for the new area fails, then it succeeds with no rows. In both cases the
    // A-02 of the former area must vanish, or goods could be taken from a place outside the chosen
    // area.
    service.interfere('/biz/inventory/list', { code: 500, message: '繁忙' });
    await press('成品二库');
    expect(texts(/^A-02 \[/)).toEqual([]);
    service.interfere('/biz/inventory/list', { code: 200, message: '', data: [] });
    await press('成品二库');
    expect(screen.getByRole('radio', { name: '库存 [0]', checked: false })).toBeTruthy();
  });

  test('shows no contract that the server doesn’t find', async () => {
    await press('选择需货单位');
    await press('云岭钢铁集团');
    await press('确定');
    // A refused lookup must leave the field at its prompt, even though the wheel was confirmed.
    service.interfere('/biz/contract/getContractByName', { code: 400, message: '该合同不存在' });
    await press('请选择客户合同');
    await press('确认');
    expect(shown('请选择客户合同')).toBe(true);
  });

  test('goes on with more lines, while its head, pictures and earlier lines stay', async () => {
    await press('返回');
    const latest = service.db.rows(dispatches).at(-1)!;
    // Gives the stored dispatch a picture directly in the database, so that the test can tell
    // whether continuing it loses the picture.
    latest.compressFileList = [{ compressFile: 'lorry.png' }];
    await press('继续出库');
    // Typing into the head of an existing dispatch has no effect: the plate stays the stored one.
    type('请输入运输车号', '京A00000');
    expect(valueOf('请输入运输车号')).toBe(latest.licensePlate);
    await press('+ 出库产品');
    await pickGoods();
    await press(`A-02 [${left()}]`);
    type('请输入件数', '1');
    type('请输入数量', '20');
    type('请输入重量', '0.1');
    await press('新增');
    await press('确认');
    await press('保存', -1);
    await answer('确定');
    const [body] = sent('POST /biz/storage/out/add');
    // The request carries just the new line, and null for the pictures. The service appends the
    // line, making two, and takes null as "unchanged", so the one picture survives.
    expect(body).toMatchObject({ storageOutId: latest.storageOutId, compressFileList: null });
    expect(body.spStorageOutDetailDTOList).toHaveLength(1);
    expect(latest.spStorageOutDetailDTOList).toHaveLength(2);
    expect(latest.compressFileList).toHaveLength(1);
  });

  test('belongs to a contract of its customer, whichever button closes the choice', async () => {
    await press('请选择客户合同');
    expect(shown('请先选择需货单位')).toBe(true);
    await press('选择需货单位');
    await press('云岭钢铁集团');
    // The customer already counts when it is pressed on the wheel, so closing with 取消 keeps it as
    // 确定 would. The contract wheel opening next shows that.
    await press('取消', -1);
    await press('请选择客户合同');
    await press('确认');
    const { contractName } = service.db.rows(contracts).find((row) => !row.contractType && row.partyA === 1)!;
    expect(texts(/云岭钢铁.*期$/)[0]).toContain(contractName.slice(0, 4));
    await press('云岭钢铁集团');
    await press('临江特钢有限公司');
    await press('确定');
    // Changing the customer clears the contract, since it belonged to the former one.
    expect([texts(/云岭钢铁.*期$/), shown('请选择客户合同')]).toEqual([[], true]);
  });
});

// The area is sent as null, not left out, and the service then answers with the locations of every
// area, though only those of the signed-in plant.
test('without an area all locations are listed', async () => {
  await signIn('brick');
  await open('StorageLocationList');
  expect(sent('POST /biz/storage/location/list')).toEqual([{ currentPage: 1, pageSize: 15, locationAreaId: null }]);
  const own = service.db.rows(locations).filter(({ tenantId }) => tenantId === brickPlant);
  expect(texts(/^库位名称：/).length).toBe(own.length);
});

// Takes the totals from the service once and expects the same pair in the query, the list and the
// details. At the end it corrects one total and checks that nothing else moved.
test('every view shows the same stock of a type, until its total is corrected', async () => {
  await signIn('brick');
  const { checkInAmount, checkOutAmount } = totalsOf(service.db, 1);
  await press('库存查询');
  await press('砖型');
  await press('确认');
  expect(sent('POST /biz/brick/series/type/list')[1]).toEqual({
    currentPage: 1,
    pageSize: 6,
    isInventoryQuery: true,
    brickTypeId: 1,
  });
  const figures = [`入库总数：${checkInAmount}`, `出库总数：${checkOutAmount}`];
  expect(texts(/^(入库|出库)总数：/)).toEqual(figures);
  // Pulling down drops the filter as well as reloading, hence the null type in the newest request.
  await pull();
  expect(sent('POST /biz/brick/series/type/list').at(-1)).toMatchObject({ brickTypeId: null });
  await press('返回');
  await press('库存清单');
  await press('砖型');
  await press('确认');
  expect(texts(/^(入库|出库)总数：/)).toEqual(figures);
  await press('返回');
  await press('库存明细');
  // Each press goes one level deeper, down to the single movements. The newest movement stands
  // first, so its balance must be all that came in less all that went out.
  await press('编号：1');
  await press('编号：1');
  await press('编号：1');
  expect(texts(/^结余库存：/)[0]).toBe(`结余库存：${checkInAmount - checkOutAmount}`);
  // Three levels plus the details page itself make four steps back to the menu.
  for (let levels = 4; levels; levels--) await press('返回');

  await press('库存调整');
  await press('保存', -1);
  expect(shown('请输入砖型名称')).toBe(true);
  await press('请输入砖型名称');
  await press('确认');
  expect(valueOf('请输入入库总数')).toBe(String(checkInAmount));
  type('请输入入库总数', String(checkInAmount + 7));
  await press('保存', -1);
  expect(sent('POST /biz/brick/series/type/modify')).toEqual([
    { brickTypeId: 1, checkInAmount: String(checkInAmount + 7), checkOutAmount },
  ]);
  expect(totalsOf(service.db, 1)).toEqual({ checkInAmount: checkInAmount + 7, checkOutAmount });
  // The correction sent no weight, so the service must leave the fields it wasn't given as they
  // were.
  expect(service.db.rows(brickTypes)[0].standardWeight).toBe(3.8);
});

test('a type’s totals are those of the plant’s own locations, and fractions leave nothing behind', async () => {
  await login('brick');
  const { data } = await post('/biz/inventory/list');
  const sum = (brickTypeId: number) =>
    data.dataList
      .filter((row: InventoryDTO) => row.brickTypeId === brickTypeId)
      .reduce((total: number, row: InventoryDTO) => total + row.storageInAmount!, 0);
  const types = service.db.rows(brickTypes).map(({ brickTypeId }) => brickTypeId);
  expect(types.map((id) => totalsOf(service.db, id).checkInAmount)).toEqual(types.map(sum));

  const place = { brickTypeId: 3, locationId: 1 };
  // In floating point 0.1 + 0.2 is slightly more than 0.3, so an unrounded comparison would refuse
  // the second removal. After both, exactly nothing may remain, and a further 0.1 is refused. This
  // needs a place without other stock of the type.
  await post('/biz/storage/in/add', { ...place, inAmount: 0.3, packageAmount: 1, storageInTime: dayAfter(0) });
  const take = (outAmount: number) => {
    const spStorageOutDetailDTOList = [{ ...place, outAmount, packageAmount: 1, outWeight: 1, packageStyle: 'T' }];
    return post('/biz/storage/out/add', { customerId: 1, ...lorry, spStorageOutDetailDTOList });
  };
  // The awaits in the array run one after the other, so the second removal meets the stock that
  // the first has left.
  expect([await take(0.1), await take(0.2)]).toMatchObject([{ code: 200 }, { code: 200 }]);
  expect(await take(0.1)).toMatchObject(refused);
});

test('the movements of a type end at its stock, without those of a partner', async () => {
  await login('brick');
  const types = service.db.rows(brickTypes).filter(({ tenantId }) => tenantId === brickPlant);
  // The first row is the newest movement. A type without movements has no row and counts as 0,
  // which agrees with totals of 0 − 0.
  const left = async ({ brickTypeId }: { brickTypeId: number }) =>
    (await post('/biz/inventory/detail', { brickTypeId })).data.dataList[0]?.afterInventoryAmount ?? 0;
  const totals = types.map(({ brickTypeId }) => totalsOf(service.db, brickTypeId));
  expect(await Promise.all(types.map(left))).toEqual(
    totals.map(({ checkInAmount, checkOutAmount }) => checkInAmount - checkOutAmount),
  );
});

test('what came in can’t be deleted once it has left', async () => {
  await login('brick');
  // Nothing else of this type lies there.
  const place = { brickTypeId: 3, locationId: 1, packageAmount: 1 };
  const { storageInId } = (await post('/biz/storage/in/add', { ...place, inAmount: 5, storageInTime: dayAfter(0) }))
    .data;
  const spStorageOutDetailDTOList = [{ ...place, outAmount: 5, outWeight: 1, packageStyle: 'T' }];
  const { storageOutId } = (await post('/biz/storage/out/add', { customerId: 1, ...lorry, spStorageOutDetailDTOList }))
    .data;
  // Called twice with the same id. While the 5 bricks are out, deleting their entry would leave
  // −5, so it is refused; once the dispatch is gone, the same request succeeds.
  const remove = () => request('DELETE', '/biz/storage/in/delete', { storageInId });
  expect(await remove()).toMatchObject(refused);
  await request('DELETE', '/biz/storage/out/delete', { storageOutId });
  expect(await remove()).toMatchObject({ code: 200 });
});

test('an order that a check-out names stays, and only one at work goes out', async () => {
  await login('brick');
  const checkOut = (orderId: number) => {
    // The customer is taken from the order itself, so that a refusal comes from the order and not
    // from a customer who doesn't match.
    const { customerId } = service.db.find(orders, orderId)!;
    const spCheckOutDetailDTOList = [{ orderId, orderCheckOutAmount: 1 }];
    const record = { customerId, consigneeId: 1, driverName: '宋师傅', ...lorry, spCheckOutDetailDTOList };
    return post('/biz/check/out/record/add', record);
  };
  // Planned, and nothing happened to it yet.
  const orderId = 18;
  // The check-out is the first thing to happen to this order, so it alone is the reason for the
  // refused deletion below.
  expect(await checkOut(orderId)).toMatchObject({ code: 200 });
  expect([await checkOut(2), await checkOut(22)]).toMatchObject([refused, refused]);
  expect((await post('/biz/order/delete', { orderId })).message).toBe('该订单已有出库、预砌或现场记录，不能删除');
});

test('taking stock narrows the rows by area, then by location', async () => {
  await signIn('brick');
  await press('清点库存');
  await press('库位');
  expect(shown('请先选择库区')).toBe(true);
  await press('库区');
  await press('成品一库');
  // Looks at the newest request at the time of the call, so each use checks the filters after the
  // step just before it.
  const asked = () => sent('POST /biz/inventory/list').at(-1);
  expect(asked()).toMatchObject({ locationId: null });
  await press('确定');
  expect(asked()).toMatchObject({ currentPage: 1, locationAreaId: 1, locationId: null });
  await press('库位');
  await press('A-02', 0);
  await press('确定');
  expect(asked()).toMatchObject({ locationAreaId: 1, locationId: 2 });
  // Pulling down resets both filters, and the two buttons show their bare labels again.
  await pull();
  expect(asked()).toMatchObject({ locationAreaId: null, locationId: null });
  expect([shown('库区'), shown('库位')]).toEqual([true, true]);
});

test('a partner’s stored bricks stand in the customer’s progress', async () => {
  await signIn('partner');
  await press('成品入库');
  await press('成品入库');
  await press('北辰一车间');
  await press('选择产品');
  await press('确定');
  type('请输入件数', '2');
  type('请输入数量', '60');
  await press('保存', -1);
  // The entry belongs to the partner while its order belongs to the plant. Progress therefore has
  // to count stored bricks by order and not by the tenant who stored them.
  const row = service.db.rows(storageIns).at(-1)!;
  const order = service.db.find(orders, row.orderId)!;
  expect([row.tenantId, order.tenantId]).toEqual([partner, brickPlant]);
  // The partner's screen must go before the planner signs in, or texts of both would be found.
  screen.unmount();
  await signIn('planner');
  await press('外协进度');
  type('外协/客户/合同/订单', order.orderName);
  await press('搜索');
  expect(texts(/^成品数：/)).toEqual([`成品数：${bricksOf(madeFor(service.db, order, 'F'))}`]);
});

test('a check-out asks first, then checks, and stands in its list', async () => {
  await signIn('brick');
  await press('领料出库');
  await press('新增');
  await press('完成出库');
  expect(alertText()).toBe('确认 您确定要完成出库吗？');
  await answer('确定');
  // The question comes before the checks, so the missing customer is reported only after 确定, and
  // nothing has been sent by then.
  expect(shown('请选择客户') && sent('POST /biz/check/out/record/add').length === 0).toBe(true);
  await press('请选择客户');
  await press('确认');
  type('请输入驾驶员', '宋师傅');
  type('请输入联系电话', '139');
  type('请输入货车车牌', '晋A·2');
  type('请输入出库数量', '30');
  await press('完成出库');
  await answer('确定');
  const [record] = sent('POST /biz/check/out/record/add');
  // No step chose a consignee: the form filled in the first one, whose name the list then shows.
  expect(record).toMatchObject({ consigneeId: 1, spCheckOutDetailDTOList: [{ orderCheckOutAmount: '30' }] });
  expect([shown('出库数量：30'), texts(/^领料人：/)[0]]).toEqual([true, '领料人：周建国']);
  await press('新增');
  await press('取消');
  expect(alertText()).toBe('确认 您确定要取消吗？');
});

test('shipped bricks count for the orders of their contract, and no more once the dispatch is deleted', async () => {
  const [first] = service.db.rows(orders);
  const shipped = () => bricksOf(madeFor(service.db, first, 'J'));
  await signIn('brick');
  const before = shipped();
  await press('成品出库');
  const own = service.db.rows(dispatches).findLast(({ contractId }) => contractId === first.contractId)!;
  // The list runs from newest to oldest and the ids count up from 1, so the id gives the position:
  // of 5 dispatches, number 3 stands at index 2. This holds as long as the ids have no gaps.
  await press('删除', service.db.rows(dispatches).length - own.storageOutId);
  await answer('确定');
  expect(shipped()).toBe(before - Number(own.spStorageOutDetailDTOList![0].outAmount));
  await open('YieldQuery');
  expect(texts(/^成品率：/)).toHaveLength(6);
});

// Waste is 100 less the rounded yield, not rounded by itself: 97 of 800 is 12.125, shown as 12.13,
// and leaves 87.87, where rounding 87.875 would bring the sum to 100.01. With nothing fired there
// is no division and the yield is 100. More stored than fired gives negative waste.
test.each([
  [2000, 1947, '97.35', '2.65'],
  [7, 5, '71.43', '28.57'],
  [800, 97, '12.13', '87.87'],
  [160, 23, '14.38', '85.62'],
  [0, 5, '100', '0'],
  [1000, 1005, '100.50', '-0.50'],
])('of %i fired bricks %i stored are %s %%, and %s %% waste', (sintered, stored, good, waste) =>
  expect(yieldOf(sintered, stored)).toEqual({ good, waste }),
);

// The second argument is the field just typed, and the result holds just the fields to change. 3 ×
// 12 = 36 pieces of 2.5 kg are 90 kg, or 0.09 t. A typed amount of 8 gives 0.02 t and leaves the
// packages alone. Without a number of packages nothing follows.
test('what is typed of a quantity makes the rest', () => {
  const before = { packageAmount: '3', piecesPerPackage: '12', inAmount: '', actualSingleWeight: 2.5 };
  expect(following(before, { packageAmount: '3' })).toEqual({ inAmount: 36, tonnes: '0.09' });
  expect(following(before, { inAmount: '8' })).toEqual({ tonnes: '0.02' });
  expect(following({ ...before, packageAmount: '' }, { piecesPerPackage: '12' })).toEqual({});
  expect(following({ ...before, inAmount: 1000 }, { actualSingleWeight: '2.65' })).toEqual({ tonnes: '2.65' });
});

test('a location has what its rows say less what other lines take of the same type', () => {
  const row = { locationId: 4, locationName: 'B-01', storageInAmount: 1000, storageOutAmount: 200 };
  const line = { brickTypeId: 1, locationId: 4, outAmount: '300', packageAmount: 1, outWeight: 1, packageStyle: 'T' };
  // 1000 in less 200 out less the 300 of the first line leaves 500. The other two lines differ in
  // type or location and take nothing here.
  expect(stockLeft(row, 1, [line, { ...line, brickTypeId: 2 }, { ...line, locationId: 5 }])).toBe(500);
});

describe('a dispatch changes', () => {
  const place = { brickTypeId: 1, locationId: 1 };
  const take = (outAmount: number, brickTypeId = 1) =>
    post('/biz/storage/out/add', {
      customerId: service.db.find(contracts, 20)!.partyA,
      contractId: 20,
      ...lorry,
      spStorageOutDetailDTOList: [
        { ...place, brickTypeId, outAmount, packageAmount: 1, outWeight: 0.1, packageStyle: 'T' },
      ],
    });
  /** Two orders of one contract for different types, with stock of both. */
  const twoOrders = () => {
    // These are the stored rows themselves, so the changes reach the service at once. One shared
    // contract with two types lets a test see which order a dispatch of one type affects.
    const [first, second] = service.db.rows(orders).slice(-2);
    Object.assign(first, { contractId: 20, brickTypeId: 1 });
    Object.assign(second, { contractId: 20, brickTypeId: 2 });
    return [first, second];
  };

  // Puts 90 of each type at location 1, enough for the removals of 5 in the tests below.
  beforeEach(async () => {
    await login('keeper');
    for (const brickTypeId of [1, 2]) {
      await post('/biz/storage/in/add', {
        ...place,
        brickTypeId,
        inAmount: 90,
        packageAmount: 1,
        storageInTime: dayAfter(0),
      });
    }
  });

  test('no order that still waits for its plan', async () => {
    const [order] = twoOrders();
    expect(await take(5)).toMatchObject({ code: 200 });
    // The bricks count for the order although its state stays A. From B, the same removal moves it
    // on to J.
    expect([order.orderState, bricksOf(madeFor(service.db, order, 'J'))]).toEqual(['A', 5]);
    order.orderState = 'B';
    await take(5);
    expect(order.orderState).toBe('J');
  });

  test('an order’s figures at the time and by the person of each line', async () => {
    const [order] = twoOrders();
    const dispatch = service.db.find(dispatches, (await take(5)).data.storageOutId)!;
    // Thirty hours back is always an earlier day. A figure dated by the dispatch and not by its
    // line would then miss today's date.
    dispatch.gmtCreated = hoursAgo(30);
    await login('brick');
    // Sends the first line once more as a second one, now by another person. The sum becomes 5 + 5
    // = 10, and the newest movement bears that person's name.
    const spStorageOutDetailDTOList = dispatch.spStorageOutDetailDTOList;
    await post('/biz/storage/out/add', { storageOutId: dispatch.storageOutId, spStorageOutDetailDTOList });
    const today = expect.stringMatching(hoursAgo(0).slice(0, 10));
    const { orderId } = order;
    expect((await post('/biz/inventory/detail', { brickTypeId: 1 })).data.dataList[0]).toMatchObject({
      storageOutAmount: 5,
      operatorName: '周建国',
      gmtCreated: today,
    });
    const { data } = await post('/biz/order/qryCheckOutAmountSpOrderById', { orderId });
    expect(data).toMatchObject({ storageOutAmountSum: 10, gmtModified: today });
    const { orderList } = (await post('/biz/contract/progress/get', { contractId: 20 })).data;
    expect(orderList.find((one: OrderDTO) => one.orderId === orderId).orderGmtModified).toEqual(today);
  });

  test('only the orders whose bricks it takes, so that a restarted one stays', async () => {
    const [restarted, other] = twoOrders();
    Object.assign(other, { orderState: 'B' });
    Object.assign(restarted, { orderState: 'J' });
    // Takes type 2, so only the other order moves, from B to J, and deleting moves only that one
    // back. The restarted order returns to B only when a dispatch of its own type 1 is deleted.
    const { storageOutId } = (await take(5, 2)).data;
    expect([restarted.orderState, other.orderState]).toEqual(['J', 'J']);
    await request('DELETE', '/biz/storage/out/delete', { storageOutId });
    expect([restarted.orderState, other.orderState]).toEqual(['J', 'B']);
    const own = (await take(5)).data;
    await request('DELETE', '/biz/storage/out/delete', { storageOutId: own.storageOutId });
    expect(restarted.orderState).toBe('B');
  });
});
