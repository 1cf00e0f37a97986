/*
 * Checks the work between a company and those who produce for it: dispatches out of a partner's
 * stock, pre-laid sets, and bricks accepted or returned on the building site. Some tests drive the
 * screens after signIn, others log in and post directly to reach rules that the forms would hide.
 * Stock is read before and after a step and compared by its difference, so the amounts in the
 * samples don't matter. Several tests hold back or spoil a single answer, to show which of two
 * choices wins when answers come late or fail. Reading stock needs a login first, and what it
 * tells depends on who is logged in.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { contracts, customers } from '../service/contracts/tables';
import { positions } from '../service/masterdata/tables';
import { bricksOf, madeFor } from '../service/orders/stages';
import { orders } from '../service/orders/tables';
import { brickPlant, partner } from '../service/organisation/samples/tenants';
import { enterprises } from '../service/organisation/tables';
import { acceptances, returns, setIns } from '../service/outsourcing/tables';
import { dispatches, locations } from '../service/stock/tables';
import { dayAfter } from '../src/common';
import type { EngineeringAcceptanceDTO } from '../src/pages/outsourcing/records';
import {
  alertText,
  answer,
  idle,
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

/** What the partner has of the order's bricks at its location. */
async function stockAt(locationId: number, brickTypeId: number) {
  const { locationAreaId } = service.db.find(locations, locationId)!;
  const { data } = await post('/biz/inventory/list', { locationAreaId, brickTypeId });
  const row = data.dataList.find((one: { locationId: number }) => one.locationId === locationId);
  // Stored minus taken out, or undefined where the location has no row, so a comparison with a
  // number fails instead of passing as 0.
  return row && row.storageInAmount - row.storageOutAmount;
}

/** Types into the first or another of several inputs with the same hint. */
const typeAt = (placeholder: string, index: number, text: string) =>
  fireEvent.changeText(screen.getAllByPlaceholderText(placeholder)[index], text);

describe('a dispatch out of a partner’s stock', () => {
  // A function, because the body of a describe runs before the tests and their setup.
  const order = () => service.db.rows(orders)[7];

  // The warehouse has to come first: the order picker refuses to open without one.
  const pickOrder = async () => {
    await press('请选择外协仓库');
    await press('确认');
    await press('选择外协订单');
    await press(order().orderName);
    await press('确定');
  };
  const enter = async (packages: string, perPackage: string, weight: string) => {
    type('请输入件数', packages);
    type('请输入块/件', perPackage);
    type('请输入重量', weight);
    await press('新增', -1);
  };

  test('asks before a partner that was only picked gets lost', async () => {
    await signIn('brick');
    await open('OutsourcingStorageOutAddSelDetail', { customerId: 1 });
    await press('请选择外协仓库');
    await press('确认');
    // No line was added and nothing typed, but a picked partner alone must already count as
    // unsaved input.
    await press('完成');
    expect(alertText()).toBe('确认 填写的内容还没有新增，确定不保留吗？');
  });

  test('takes what the partner stored, counts for its order, and gives all back once it is deleted', async () => {
    const { brickTypeId, orderId, orderName } = order();
    await login('partner');
    const bricks = { brickTypeId, orderId, locationId: 7, packageAmount: 5, inAmount: 500, storageInTime: dayAfter(0) };
    // Puts 500 bricks at the location, so that the 300 dispatched below are there whatever the
    // samples hold.
    const stored = await post('/biz/storage/in/add', bricks);
    expect(stored).toMatchObject({ code: 200 });
    await signIn('brick');
    const before = await stockAt(7, brickTypeId);
    // The order's own count of dispatched bricks. It has to rise and fall by the same amount as
    // the partner's stock, in the opposite direction.
    const shipped = () => bricksOf(madeFor(service.db, order(), 'J'));
    const shippedBefore = shipped();
    await press('外协出库');
    expect(sent('POST /biz/storage/out/list')).toEqual([
      { currentPage: 1, pageSize: 6, customerId: null, checkOutTime: dayAfter(-31), storageOutType: 'B' },
    ]);
    await press('新增');
    await press('新增出库砖型');
    expect(shown('请先选择需货单位')).toBe(true);
    await press('请选择需货单位');
    await press('确认');
    await press('请选择需货合同');
    await press('确认');
    type('请输入运输车号', '晋A·9');
    // The form has two inputs with this hint; the first is the driver's, as driverTel in the
    // request shows.
    typeAt('请输入联系电话', 0, '139');

    await press('新增出库砖型');
    await press('选择外协订单');
    expect(alertText()).toBe('确认 请先选择外协仓库');
    await pickOrder();
    // The warehouses are asked for in the partner's name, since the stock isn't that of the
    // signed-in tenant.
    expect(sent('POST /biz/storage/location/area/list')).toEqual([
      { currentPage: 1, pageSize: 1000, operateTenantId: partner },
    ]);
    await press(`N-01 [${before}]`);
    // The product of the two is 300, a valid amount, so each factor has to be checked by itself.
    await enter('-2', '-150', '1.2');
    expect(shown('请输入件数')).toBe(true);
    // Two packages of the whole stock come to twice what is there.
    await enter('2', String(before), '1.2');
    expect(shown(`出库数量不能大于当前库位的库存数量[${before}]`)).toBe(true);
    await enter('2', '150', '1.2');
    // 2 times 150 makes 300 and the line is taken. The count of packages stays for the next line,
    // while the amount and the warehouse are cleared.
    expect([valueOf('请输入件数'), valueOf('请输入数量'), shown('请选择外协仓库')]).toEqual(['2', '', true]);
    await press('完成');

    await press('保存', -1);
    await answer('确定');
    // The wheels were confirmed where they stood, so the stored row tells which customer and
    // contract were picked.
    const { customerId, contractId } = service.db.rows(dispatches).at(-1)!;
    const contract = service.db.find(contracts, contractId)!;
    // Inputs go out as the strings that were typed, while outAmount is calculated, 2 times 150,
    // and is a number. The company wasn't picked: it follows from the contract's partyB.
    expect(sent('POST /biz/storage/out/add')).toEqual([
      {
        storageOutId: '',
        customerId,
        contractId,
        enterpriseId: contract.partyB,
        checkOutTime: dayAfter(0),
        expectDeliveryTime: dayAfter(5),
        deliveryMode: 'T',
        carModels: '',
        licensePlate: '晋A·9',
        driverName: '',
        driveNameExt: '',
        driverTel: '139',
        consignee: '',
        consigneeTel: '',
        remark: '',
        operator: '周建国',
        storageOutType: 'B',
        spStorageOutDetailDTOList: [
          {
            _index: 0,
            outsourcingTenantId: partner,
            outsourcingTenantName: '北辰窑业',
            orderId,
            orderName,
            brickTypeId,
            brickTypeName: expect.any(String),
            locationAreaId: 4,
            locationAreaName: '北辰成品库',
            locationId: 7,
            locationName: 'N-01',
            packageAmount: '2',
            outAmount: 300,
            outWeight: '1.2',
            packageStyle: 'T',
            packageStyleName: '托盘',
          },
        ],
      },
    ]);
    expect([await stockAt(7, brickTypeId), shipped()]).toEqual([before - 300, shippedBefore + 300]);
    expect(texts(/^(外协仓库|订单名称|数量)：/).slice(0, 3)).toEqual([
      '外协仓库：北辰窑业',
      `订单名称：${orderName}`,
      '数量：300',
    ]);

    await press('导出PDF');
    await answer('确定');
    expect(alertText()).toContain('/files/');
    await press('删除');
    expect(alertText()).toBe('确认 您确定要删除该条出库记录吗？');
    await answer('确定');
    // Deleting must restore both figures exactly: the 300 go back to the location and off the
    // order's count.
    expect([await stockAt(7, brickTypeId), shipped()]).toEqual([before, shippedBefore]);
  });

  test('takes no more lines, out of the own stock least of all', async () => {
    await login('brick');
    const { storageOutId } = service.db
      .rows(dispatches)
      .find((one) => one.storageOutType === 'B' && one.tenantId === brickPlant)!;
    const place = { brickTypeId: 1, locationId: 1, packageAmount: 1 };
    // Gives the own location 5 bricks, so that the refusal below can't come from a lack of stock.
    await post('/biz/storage/in/add', { ...place, inAmount: 5, storageInTime: dayAfter(0) });
    const line = { ...place, outAmount: 1, outWeight: 0.1, packageStyle: 'T' };
    // The id of an existing dispatch turns this into an attempt to add a line to it.
    const added = { storageOutId, spStorageOutDetailDTOList: [line] };
    expect(await post('/biz/storage/out/add', added)).toMatchObject(refused);
  });

  test('offers nothing of the partner chosen before, and keeps all of it where another isn’t found', async () => {
    await signIn('brick');
    await open('OutsourcingStorageOutAddSelDetail', { customerId: 1 });
    await pickOrder();
    // The lookup of the next partner fails, so the partner, the order and the location chosen
    // before must all stay.
    service.interfere('/biz/tenant/getTenantByName', { code: 500, message: '系统繁忙' });
    const other = async () => {
      await press('北辰窑业');
      turnWheel(0);
      await press('确认');
    };
    await other();
    expect([shown('北辰窑业'), shown(order().orderName), texts(/^N-01 \[/).length]).toEqual([true, true, 1]);
    const arrive = late('/biz/tenant/getTenantByName');
    await other();
    // While the lookup is under way, the picker must not open on the old partner's orders, and the
    // old locations are already gone.
    await press(order().orderName);
    expect([shown('正在加载，请稍候'), shown('确定'), texts(/^N-01 \[/)]).toEqual([true, false, []]);
    await arrive();
    // Once the other partner is found, nothing of the former may remain, as a line would otherwise
    // mix two partners.
    expect([shown('北辰窑业'), shown(order().orderName), texts(/^N-01 \[/).length]).toEqual([false, false, 0]);
    expect(shown('该外协厂没有要出库的订单，请重新选择')).toBe(true);
  });

  test('belongs to the company that was picked last, not to the one that answered last', async () => {
    await signIn('brick');
    await open('OutsourcingStorageOutAdd');
    await press('请选择所属公司');
    expect(shown('请先选择需货合同')).toBe(true);
    await press('请选择需货单位');
    await press('确认');
    await press('请选择需货合同');
    await press('确认');
    const [{ contractName }] = sent('POST /biz/contract/getContractByName');
    const { partyB } = service.db.rows(contracts).find((row) => row.contractName === contractName)!;
    // The companies of the signed-in tenant, in table order, to know which way the wheel can turn.
    const own = service.db.rows(enterprises).filter(({ tenantId }) => tenantId === 2);
    const ofContract = own.find(({ enterpriseId }) => enterpriseId === partyB)!.enterpriseName;
    const release = late('/biz/contract/getContractByName');
    await press(contractName);
    await press('确认');
    await press(ofContract);
    // Moves off the contract's company in either case: up if it is the first on the wheel,
    // otherwise down, where there is surely another one.
    turnWheel(0, own[0].enterpriseName === ofContract ? 'increment' : 'decrement');
    await press('确认');
    // The contract's answer comes after the company was picked by hand, and must not replace that
    // choice.
    await release();
    expect(shown(ofContract)).toBe(false);

    const { enterpriseName: picked } = sent('POST /biz/enterprise/getEnterpriseByName')[0];
    const arrive = late('/biz/contract/getContractByName');
    await press(contractName);
    await press('确认');
    // This time the company's own lookup fails, so no choice by hand stands, and the late answer
    // of the contract may set the company.
    service.interfere('/biz/enterprise/getEnterpriseByName', { code: 500, message: '系统繁忙' });
    await press(picked);
    await press('确认');
    await arrive();
    expect(shown(ofContract)).toBe(true);
  });
});

type Totals = Record<'checkInAmount' | 'checkOutAmount', number>;

test('a tenant reads the stock of those who produce for it, and of nobody else', async () => {
  const areaOf = async (operateTenantId: number) => post('/biz/storage/location/area/list', { operateTenantId });
  const stockOf = async (locationAreaId: number) =>
    (await post('/biz/inventory/list', { locationAreaId })).data.totalRecord;
  await login('brick');
  expect(await areaOf(partner)).toMatchObject({ code: 200 });
  expect(await stockOf(4)).toBeGreaterThan(0);
  await login('partner');
  // The relation works in one direction. Asking for the warehouses is refused outright, while the
  // stock of a foreign area comes back as an empty list.
  expect([await areaOf(brickPlant), await stockOf(1)]).toEqual([expect.objectContaining(refused), 0]);
  const { dataList } = (await post('/biz/brick/series/type/list', { isInventoryQuery: true })).data;
  const totals = dataList.map((row: Totals) => row.checkInAmount - row.checkOutAmount);
  // Each total must equal what the partner has at its one location; anything more would be stock
  // of somebody else.
  expect(totals).toEqual([await stockAt(7, dataList[0].brickTypeId), await stockAt(7, dataList[1].brickTypeId)]);
});

describe('pre-laid sets', () => {
  /** An order with its names, for which sets were laid out already. */
  const place = () => {
    // The forms choose by name and the service stores ids, so the row is joined with the names of
    // its customer, contract and position.
    const order = service.db.rows(orders)[0];
    const { customerName } = service.db.find(customers, order.customerId)!;
    const { contractName } = service.db.find(contracts, order.contractId)!;
    const { positionName } = service.db.find(positions, order.positionId)!;
    return { ...order, customerName, contractName, positionName, positionId: order.positionId! };
  };
  // Sets are counted per customer, contract and position, so these three ids go into each question
  // about their stock.
  const ids = () => {
    const { customerId, contractId, positionId } = place();
    return { customerId, contractId, positionId };
  };
  const stock = async () => {
    const [row] = (await post('/biz/blockwork/inventory/list', ids())).data.dataList;
    return row.storageInSetNumber - row.storageOutSetNumber;
  };
  /** Takes the name on an open wheel; the header's picture has the same name as its button. */
  const confirmWheel = async () => {
    // fireEvent doesn't wait for the requests that the press starts, hence idle() after it.
    fireEvent.press(screen.getByText('确认'));
    await idle();
  };
  /** Turns the wheel of the contracts to the place's own. */
  const pickContract = async (hint: string) => {
    await press(hint);
    // Ends when the name is reached, so the contract must be on the wheel, which means that its
    // customer has been picked before.
    while (screen.getByRole('slider').props['aria-valuetext'] !== place().contractName) turnWheel(0);
    await confirmWheel();
  };
  const pickPosition = async () => {
    await press('选择使用部位');
    await press(place().positionName);
    await press('确定');
  };

  test('are stored for a customer, contract and position, and taken from there', async () => {
    const { customerName, orderId, orderName, positionName } = place();
    await signIn('brick');
    const before = await stock();
    await press('预砌入库');
    await press('新增');
    await press('+新增产品');
    expect(shown('您还没有选择合同名称')).toBe(true);
    await press('选择客户名称');
    await press(customerName);
    await press('确定');
    await pickContract('请选择合同名称');
    await pickPosition();
    await press('+新增产品');
    await press(orderName);
    type('请输入产品的数量', '120');
    await press('确定');
    // The products belong to orders of this customer, so the customer is locked until they are
    // removed.
    await press(customerName);
    expect(shown('请先将产品删除再进行客户的选择')).toBe(true);
    // A negative number counts as missing, and nothing may be sent for it.
    type('请输入完成套数', '-1');
    type('请输入预砌工人', '田野');
    await press('保存', -1);
    expect([shown('请输入完成套数'), sent('POST /biz/blockwork/storage/in/add')]).toEqual([true, []]);
    type('请输入完成套数', '4');
    await press('保存', -1);
    expect(sent('POST /biz/blockwork/storage/in/add')).toEqual([
      {
        storageInId: '',
        ...ids(),
        spBlockworkStorageInDetailDTOList: [{ orderId, brickAmount: '120' }],
        completedSetNumber: '4',
        blockworkWorker: '田野',
        userId: 2,
      },
    ]);
    // If the message is missing, the left side is false and the comparison fails too.
    expect(shown('预砌入库完成') && texts(/^(产品名称|提交人)：/).slice(0, 2)).toEqual([
      `产品名称：${orderName}`,
      '提交人：周建国',
    ]);
    // Stock counts sets: the 4 completed ones are added, not the 120 bricks.
    expect(await stock()).toBe(before + 4);
    await press('返回');

    await press('预砌出库');
    await press('新增');
    await press('选择需货单位');
    await press(customerName);
    await press('取消', -1);
    await press('+ 出库部位');
    expect(shown('请先选择客户合同')).toBe(true);
    await pickContract('请选择客户合同');
    type('请输入运输车号', '晋A·7');
    typeAt('请输入联系电话', 0, '139');
    await press('+ 出库部位');
    await pickPosition();
    expect(valueOf('库存套数')).toBe(String(before + 4));
    const add = async (sets: string) => {
      type('请输入出库套数', sets);
      type('请输入重量', '1.5');
      await press('新增', -1);
    };
    await add(String(before + 5));
    expect(shown(`出库套数不能大于当前库存套数[${before + 4}]`)).toBe(true);
    await add('-1');
    expect(shown('请输入出库套数')).toBe(true);
    await add('3');

    // What the first line took is gone for the next.
    await press('选择客户名称');
    await press(customerName);
    await press('确定');
    await pickContract('请选择合同名称');
    await pickPosition();
    // Nothing is saved yet and the service still has 4 more than before. The form itself takes off
    // the 3 of the first line, which leaves 1 more.
    expect(valueOf('库存套数')).toBe(String(before + 1));
    // Choosing the customer again drops the contract, and without a contract there is no stock to
    // show.
    await press(customerName);
    await press('确定');
    expect(valueOf('库存套数')).toBe('0');
    // The wheel stands where it was left.
    await press('请选择合同名称');
    await confirmWheel();
    // The position was kept, so the contract alone brings the figure back.
    expect(valueOf('库存套数')).toBe(String(before + 1));
    await press('确认');
    await answer('确定');
    await press('保存', -1);
    await answer('确定');
    // toMatchObject wants arrays of equal length, so this also shows that the second line, begun
    // but never added, was not sent.
    expect(sent('POST /biz/blockwork/storage/out/add')).toMatchObject([
      {
        storageOutId: '',
        carModels: 'A',
        compressFileList: [],
        spBlockWorkStorageOutDetailDTOList: [
          { _index: 0, ...ids(), positionName, outSetNumber: '3', outWeight: '1.5', packageStyleName: '托盘' },
        ],
      },
    ]);
    expect(await stock()).toBe(before + 1);
    await press('返回');

    await press('预砌库存');
    await scrollToEnd();
    await press(`客户名称：${customerName}`);
    await press(`合同名称：${place().contractName}`);
    await press(`部位名称：${positionName}`);
    // The latest movement comes first. Each row has the balance after it: 4 more than before once
    // the sets were stored, then 1 more after 3 were taken out.
    expect(texts(/^(入库|出库)套数：/).slice(0, 2)).toEqual(['出库套数：3', '入库套数：4']);
    expect(texts(/^结余库存：/).slice(0, 2)).toEqual([`结余库存：${before + 1}`, `结余库存：${before + 4}`]);
  });

  /** Confirms the contract on its wheel once more; the answer waits for the function that this gives. */
  const repick = async (contractName: string) => {
    // Must be set up before the wheel is confirmed, since that sends the request.
    const release = late('/biz/contract/getContractByName');
    await press(contractName);
    await confirmWheel();
    return release;
  };

  test('are counted for the contract that was picked, however late it is found', async () => {
    const { contractName, customerName } = place();
    await signIn('brick');
    await open('BlockWorkStorageOutMgrAddDetail', { ...ids(), customerName, contractName });
    const release = await repick(contractName);
    // The position is chosen while the contract is still unknown, so the stock has to be worked
    // out again when the answer comes.
    await pickPosition();
    await release();
    expect(valueOf('库存套数')).toBe(String(await stock()));
  });

  test.each([
    ['BlockWorkStorageInMgrAdd', '选择客户名称', '请选择合同名称', '+新增产品'],
    ['BlockWorkStorageOutMgrAdd', '选择需货单位', '请选择客户合同', '+ 出库部位'],
  ] as const)('%s takes no lines while a contract is looked up', async (route, customerHint, contractHint, add) => {
    await signIn('brick');
    await open(route);
    await press(customerHint);
    await press(place().customerName, -1);
    await press('确定');
    await pickContract(contractHint);
    await repick(place().contractName);
    // A line added now would belong to a contract that isn't settled, so both forms ask to wait.
    await press(add);
    expect(shown('正在加载，请稍候')).toBe(true);
  });

  test('keep their customer and position in an edit, whose panels only show what there is', async () => {
    await signIn('brick');
    const row = service.db.rows(setIns).at(-1)!;
    // A copy, because the save writes into the row itself.
    const before = { ...row };
    const own = service.db.find(positions, row.positionId)!;
    const other = service.db.rows(positions).find((position) => position !== own)!;
    await open('BlockWorkStorageInMgrAdd', { storageInId: row.storageInId });
    await press(own.positionName);
    // The panel opens in an edit, but choosing another position there must change nothing. The
    // comparison below allows for a new gmtModified and no other difference.
    await press(other.positionName);
    await press('确定');
    await press('保存', -1);
    expect(shown('预砌入库完成')).toBe(true);
    expect(row).toEqual({ ...before, gmtModified: expect.any(String) });
  });

  test('follow their contract to another customer', async () => {
    await login('brick');
    const { contractId, customerId, positionId } = ids();
    const before = await stock();
    const other = service.db
      .rows(customers)
      .find((row) => row.customerId !== customerId && row.tenantId === brickPlant)!;
    const moved = await post('/biz/contract/modify', { contractId, partyA: other.customerId });
    expect(moved).toMatchObject({ code: 200 });
    const place = { contractId, positionId, customerId: other.customerId };
    const [row] = (await post('/biz/blockwork/inventory/list', place)).data.dataList;
    // The sets were stored under the former customer. They must now be counted under the new one,
    // without any of them being stored again.
    expect(row.storageInSetNumber - row.storageOutSetNumber).toBe(before);
    const { storageInId } = service.db.rows(setIns).find((one) => one.positionId === positionId)!;
    const { data } = await post('/biz/blockwork/storage/in/get', { storageInId });
    // What the service tells about a stored set after the move can be sent back as it is.
    expect(await post('/biz/blockwork/storage/in/add', data)).toMatchObject({ code: 200 });
  });

  test('are found by a part of the building, whose name stays in the box when a pull lists all parts', async () => {
    const [first] = service.db.rows(positions);
    // Sixteen more positions, with the ids 101 to 116, are more than one page of 15 can show.
    for (let i = 1; i <= 16; i++)
      service.db.add(positions, first.tenantId, { ...first, positionName: `拱脚${i}` }, 100 + i);
    await signIn('brick');
    const { positionId, ...parents } = ids();
    await post('/biz/blockwork/storage/in/add', {
      ...parents,
      positionId: 101,
      completedSetNumber: 0,
      blockworkWorker: '田野',
      spBlockworkStorageInDetailDTOList: [{ orderId: place().orderId, brickAmount: 10 }],
    });
    const { customerName, contractName } = place();
    await open('InventoryBlockWorkPositionList', { ...parents, customerName, contractName });
    type('部位名称', '拱脚');
    await press('搜索');
    await pull();
    const page = { currentPage: 1, pageSize: 15 };
    // Three requests: opening, searching, pulling. The pull drops the search word from the
    // request, though the text stays in the box.
    expect(sent('POST /biz/order/position/list')).toEqual([page, { ...page, searchKeyWord: '拱脚' }, page]);
    expect([valueOf('部位名称'), shown(`部位名称：${first.positionName}`)]).toEqual(['拱脚', true]);

    await press('部位名称：拱脚1');
    expect(shown('出库套数：0')).toBe(true);
  });

  test('tell who stored them, though that user has left', async () => {
    await login('sales');
    const { storageInId, contractId, positionId } = service.db.rows(setIns).at(-1)!;
    // Changed by the user who is deleted below, and whose name both answers must still give.
    await post('/biz/blockwork/storage/in/modify', { storageInId, blockworkWorker: '田野' });
    await login('brick');
    expect(await request('DELETE', '/biz/role/role_user_delete', { userId: 6 })).toMatchObject({ code: 200 });
    const { data } = await post('/biz/blockwork/inventory/detail', { contractId, positionId });
    expect(data.dataList).toContainEqual(expect.objectContaining({ operatorName: '钱桂芳' }));
    expect((await post('/biz/blockwork/storage/in/get', { storageInId })).data.userName).toBe('钱桂芳');
  });

  test('never get fewer than were taken out', async () => {
    await login('brick');
    const left = await stock();
    const line = { ...ids(), outWeight: 1, packageStyle: 'T' };
    // Builds one dispatch with a line for each number, all for the same stock.
    const dispatch = (...sets: number[]) =>
      post('/biz/blockwork/storage/out/add', {
        ...{
          ...ids(),
          checkOutTime: dayAfter(0),
          deliveryMode: 'T',
          carModels: 'A',
          licensePlate: '晋',
          driverTel: '1',
        },
        spBlockWorkStorageOutDetailDTOList: sets.map((outSetNumber) => ({ ...line, outSetNumber })),
      });
    // Each line alone would fit; only their sum is one too many.
    expect(await dispatch(left, 1)).toMatchObject(refused);
    // This takes exactly what is left, so the stock stands at 0 and nothing stored there can be
    // given up any more.
    expect(await dispatch(left - 1, 1)).toMatchObject({ code: 200 });
    const stored = service.db.rows(setIns).find(({ positionId }) => positionId === ids().positionId)!;
    const { storageInId, completedSetNumber } = stored;
    const change = (sets: number) => post('/biz/blockwork/storage/in/add', { ...stored, completedSetNumber: sets });
    expect(await change(Number(completedSetNumber) - 1)).toMatchObject(refused);
    expect(await request('DELETE', '/biz/blockwork/storage/in/delete', { storageInId })).toMatchObject(refused);
    // The same number again is accepted, so the refusals above concern the amount and not the
    // change as such.
    expect(await change(Number(completedSetNumber))).toMatchObject({ code: 200 });
    expect(await request('DELETE', '/biz/order/position/delete', ids())).toMatchObject(refused);
  });
});

// Both screens work alike and share their tests. They differ in path, table and hint, and in the
// mark that the requests for returns carry.
describe.each([
  ['工程接收', 'EngineeringAcceptanceMgr', '/biz/engineering/acceptance', acceptances, '请输入接收数量', {}],
  ['工程退货', 'EngineeringBackMgr', '/biz/engineering/back/mgr', returns, '请输入退货数量', { acceptanceType: 'O' }],
] as const)('%s', (tile, route, path, table, hint, mark) => {
  test('records an order’s bricks on the building site, which its contract’s progress shows', async () => {
    await signIn('brick');
    await press(tile);
    expect(sent(`POST ${path}/list`)).toEqual([{ currentPage: 1, pageSize: 15, ...mark }]);
    await press('新增');
    await press('选择产品');
    expect(alertText()).toBe('确认 请先选择客户');
    await press('请选择客户');
    await press('确认');
    await press('请选择合同');
    await press('确认');
    await press('选择产品');
    await press('确定');
    type(hint, '1000');
    // Without a weight per brick the total is 0, and the save asks for the missing weight.
    expect(valueOf('请输入总重')).toBe('0');
    await press('保存', -1);
    expect(shown('请输入单重')).toBe(true);
    type('请输入单重', '2.345');
    // 1000 bricks of 2.345 kg make 2.345 tonnes, shown to two decimals. A total typed afterwards
    // replaces the calculated one.
    expect(valueOf('请输入总重')).toBe('2.35');
    type('请输入总重', '1.5');
    expect(valueOf('请输入总重')).toBe('1.5');
    await press('保存', -1);
    const row = service.db.rows(table).at(-1)!;
    const { orderId, acceptanceId } = row;
    const body = { acceptanceId: '', orderId, acceptanceAmount: '1000', pieceWeight: '2.345', totalWeight: 1.5 };
    expect(sent(`POST ${path}/add`)).toEqual([{ ...body, ...mark }]);

    // What was closed since can still be corrected.
    const order = service.db.find(orders, orderId)!;
    order.orderState = 'K';
    await press('编辑');
    await press(service.db.find(customers, order.customerId)!.customerName);
    expect(shown('编辑只能编辑客户、合同、产品以外的信息')).toBe(true);
    await press('保存', -1);
    // Nothing was typed in this edit, so the values go out as the numbers that were loaded, not as
    // strings.
    const edited = { acceptanceId, orderId, acceptanceAmount: 1000, pieceWeight: 2.345, totalWeight: 1.5, ...mark };
    expect(sent(`POST ${path}/modify`)).toEqual([edited]);
    await open('ContractProgressDetail', { contractId: order.contractId });
    const ofOrder = service.db.rows(table).filter((one) => one.orderId === orderId);
    // Adds up all rows of the order, since the progress counts those of the samples besides the
    // new one.
    const total = ofOrder.reduce((sum, { acceptanceAmount }) => sum + Number(acceptanceAmount), 0);
    expect(texts(/^现场(接收|退货)/).join()).toContain(String(total));
  });

  test('a single light brick counts, though it weighs 0 tonnes to two decimals', async () => {
    await signIn('brick');
    await press(tile);
    await press('编辑');
    // One brick of 3.5 kg is 0.0035 tonnes, which rounds to 0.
    type(hint, '1');
    type('请输入单重', '3.5');
    await press('保存', -1);
    // Opened and saved again untouched: the loaded 0 must not be taken for an empty field.
    await press('编辑');
    await press('保存', -1);
    const { acceptanceId, orderId } = sent(`POST ${path}/modify`)[0];
    const brick = { acceptanceId, orderId, acceptanceAmount: 1, pieceWeight: 3.5, totalWeight: 0, ...mark };
    expect(sent(`POST ${path}/modify`)).toEqual([{ ...brick, acceptanceAmount: '1', pieceWeight: '3.5' }, brick]);
    expect(service.db.find<EngineeringAcceptanceDTO>(table, acceptanceId)).toMatchObject(brick);

    await press('编辑');
    type('请输入总重', '');
    await press('保存', -1);
    expect(shown('请输入总重')).toBe(true);
    // Two such bricks weigh 7 kg, 0.01 tonnes to two decimals, so a total of 0 no longer fits. An
    // empty total is refused by the service as well as by the form.
    for (const change of [{ acceptanceAmount: 2 }, { totalWeight: '' }]) {
      expect(await post(`${path}/modify`, { ...brick, ...change })).toMatchObject(refused);
    }
  });
});
