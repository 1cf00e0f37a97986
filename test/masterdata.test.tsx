/*
 * Tests the pages for a plant's basic records: kiln cars, machines, the product tree, waste
 * causes, order positions and equipment. The tests walk from screen to screen as a user does, then
 * read the sent bodies, the texts and often the service's table rows. The rows show what a form
 * must not lose, such as values it never displays. Several tests depend on the way taken, because
 * a screen gets its parent record from the one before it.
 */
import { screen } from '@testing-library/react-native';
import { hoursAgo } from '../service/core/time';
import { brickTypes, causes, equipment, inspections, kilnCars, positions } from '../service/masterdata/tables';
import { constants } from '../src/common';
import { alertText, answer, open, press, sent, service, shown, signIn, texts, type } from './harness';

beforeEach(() => signIn('brick'));

describe('kiln cars and machines', () => {
  test('of one workshop have their time to be changed, all cars together have not', async () => {
    // The table's own row, so the check at the end sees what both ways of editing did to it.
    const car = service.db.rows(kilnCars).findLast(({ productionLineId }) => productionLineId === 2)!;
    car.gmtCreated = hoursAgo(200);
    await press('车间管理');
    // The number chooses among several places with the same text, counted from zero.
    await press('窑车', 1);
    expect(sent('POST /biz/kiln/car/list')[0]).toMatchObject({ productionLineId: 2, operateTenantId: 2 });
    expect(shown(/^车间名称：/)).toBe(false);
    await press('编辑');
    expect(shown('窑车号：120')).toBe(true);
    await press('故障');
    expect(alertText()).toBe('确认 您确定置该窑车故障吗？');
    await answer('确定');
    expect(texts(/^窑车状态：/)[0]).toBe('窑车状态：故障');

    await press('返回');
    await press('返回');
    await press('窑车管理');
    // Opened from the menu the same list has no workshop to filter by, so it sends nulls and names
    // the workshop on its rows.
    expect(sent('POST /biz/kiln/car/list').at(-1)).toMatchObject({ productionLineId: null, operateTenantId: null });
    expect(texts(/^车间名称：/)).toHaveLength(15);
    await press('编辑');
    expect(shown('新增窑车')).toBe(true);
    type('请输入窑车号', '');
    await press('保存');
    expect(shown('请输入窑车号')).toBe(true);
    type('请输入窑车号', '120A');
    await press('保存');
    // The state B comes from the fault set earlier by the other way. Changing the number must
    // touch neither it nor the workshop.
    expect(car).toMatchObject({ kilnCarName: '120A', kilnCarState: 'B', productionLineId: 2 });
  });

  test('a new one begins in the own workshop', async () => {
    await press('机台管理');
    await press('新增');
    expect(screen.getByRole('radio', { name: '二车间', checked: true })).toBeTruthy();
    type('请输入机台号', '压机-9');
    await press('保存');
    expect(sent('POST /biz/machine/add')).toEqual([{ machineId: '', machineName: '压机-9', productionLineId: 2 }]);

    // Without these user details there is no own workshop to begin with, so the form asks for one.
    constants.loginUser!.spUserExtDTO = undefined;
    await press('新增');
    type('请输入机台号', '压机-10');
    await press('保存');
    expect(shown('请选择生产车间')).toBe(true);
  });
});

test('a machine of no workshop stays so when its number changes', async () => {
  const data = { machineId: 1, machineName: '压机', productionLineId: null };
  // The answer gives a machine without a workshop. The user's own one, which a new machine begins
  // with, must not slip in on an edit.
  service.interfere('/biz/machine/get', { code: 200, message: '', data });
  await open('MachineMgrAdd', { machineId: 1 });
  type('请输入机台号', '压机-1');
  await press('保存');
  expect(sent('POST /biz/machine/modify')).toEqual([{ ...data, machineName: '压机-1' }]);
});

test('the product tree is walked down, and its lists hold what was made in them', async () => {
  await press('产品管理');
  await press('产品', 2);
  await press('新增');
  await press('保存');
  expect(shown('请输入砖型分类名称')).toBe(true);
  type('请输入产品名称', '耐碱粘土砖');
  await press('保存');
  expect(texts(/^产品名称：/)[0]).toBe('产品名称：耐碱粘土砖');
  await press('编辑');
  await press('保存');
  // The edit sends no class, yet the product must still stand in the list of its class, so the
  // service has to keep the parent it has.
  expect(sent('POST /biz/brick/class/series/modify')[0].brickClassId).toBeNull();
  expect(texts(/^产品名称：/)[0]).toBe('产品名称：耐碱粘土砖');

  await press('型号');
  await press('新增型号');
  type('请输入产品型号', 'N-1');
  await press('保存');
  expect(['尺寸：无', '单重(KG)：无', '排序：0'].filter(shown)).toHaveLength(3);
  // The form has no field for this amount. After the edit it must still be 70, while the typed 4.5
  // is stored as a number.
  service.db.rows(brickTypes).at(-1)!.checkInAmount = 70;
  await press('编辑');
  type('请输入单重', '4.5');
  await press('保存');
  expect(service.db.rows(brickTypes).at(-1)).toMatchObject({ standardWeight: 4.5, checkInAmount: 70 });

  await press('返回');
  await press('删除');
  await answer('确定');
  expect(shown('该产品下还有型号，不能删除')).toBe(true);
});

test('a record without its parent is refused', async () => {
  await open('BrickClassifySeriesMgrList');
  // Opened without a class, the list sends no request at all.
  expect([shown('暂无数据'), sent('POST /biz/brick/class/series/list')]).toEqual([true, []]);
  await press('新增');
  type('请输入产品名称', '无主砖');
  await press('保存');
  expect(shown('请从产品分类进入后新增产品')).toBe(true);
});

test('waste causes keep their kind, and an order part is kept while orders name it', async () => {
  await press('废品原因');
  expect(shown('废品原因：干燥开裂')).toBe(false);
  await press('新增');
  type('请输入废品原因标题', '色差');
  await press('保存');
  // The form never asks for the kind. It comes from the page the cause was entered on, whose list
  // also leaves out causes of another kind.
  expect(service.db.rows(causes).at(-1)).toMatchObject({ causeTitle: '色差', causeType: 'P', causeSort: 0 });
  await press('返回');
  await press('部位管理');
  await press('删除');
  await answer('确定');
  expect(shown('已有订单使用该部位，不能删除')).toBe(true);
  expect(service.db.rows(positions)).toHaveLength(5);
});

describe('equipment', () => {
  test('is kept by department', async () => {
    await press('部门管理');
    await press('设备');
    await press('新增');
    type('请输入设备名称', '液压站');
    await press('保存');
    // The department comes from the row the list was opened from.
    expect(service.db.rows(equipment).at(-1)).toMatchObject({ equipmentName: '液压站', departmentId: 1 });
    expect(shown('设备名称：荷重软化炉')).toBe(false);
  });

  test('an inspection changes the state, above its list and in the list below', async () => {
    await press('设备巡检', -1);
    expect(shown('删除')).toBe(false);
    await press('详情');
    await press('维修');
    expect(sent('POST /biz/equipment/record/list').at(-1)).toMatchObject({ equipmentId: 1, equipmentState: '0AB' });
    await press('新增');
    await press('明细管理');
    expect(shown('设备名称：1000吨压机')).toBe(true);
    await press('新增');
    await press('保养', -1);
    type('请输入状态说明', '加油');
    await press('保存');
    expect(service.db.rows(inspections).at(-1)).toMatchObject({
      equipmentId: 1,
      equipmentState: '0AC',
      remark: '加油',
    });
    // The new state has to show above the inspections and, after going back, in the list below
    // without a pull.
    expect(texts(/^设备状态：/)[0]).toBe('设备状态：保养');
    await press('返回');
    expect(texts(/^设备状态：/)[0]).toBe('设备状态：保养');
  });

  test('an inspection shows in the list below, also by way of another form', async () => {
    await press('设备巡检', -1);
    // The steps run one after another, because each text appears only once the screen before it
    // has answered.
    for (const step of ['明细', '明细管理', '新增']) await press(step);
    await press('维修', -1);
    for (const step of ['保存', '返回', '返回']) await press(step);
    expect(texts(/^设备状态：/)[0]).toBe('设备状态：维修');
  });

  test('of a user without departments there is none', async () => {
    constants.loginUser!.portalDepartmentDTOList = undefined;
    await press('设备巡检', -1);
    // A missing list of departments sends no request, while an empty one below sends one. Both end
    // without equipment.
    expect([shown('暂无数据'), sent('POST /biz/equipment/list')]).toEqual([true, []]);
    await press('返回');
    constants.loginUser!.portalDepartmentDTOList = [];
    await press('设备巡检', -1);
    expect([shown('暂无数据'), sent('POST /biz/equipment/list').length]).toEqual([true, 1]);
  });

  test('is looked through from department to inspections', async () => {
    await press('设备运况');
    await press('部门名称：质检部');
    expect(texts(/^设备名称：/)).toEqual(['设备名称：荷重软化炉']);
    await press('设备名称：荷重软化炉');
    // Reached this way the inspections are only for reading.
    expect(shown('编辑')).toBe(false);
    await press('返回');
    expect(sent('POST /biz/equipment/list')).toHaveLength(2);
  });
});
