/*
 * Checks how screens behave while an answer is still on its way, or after one has failed. A test
 * arms late() for a path before the action that asks for it, acts as a user would in the meantime,
 * then calls the returned function to let the answer in. With service.interfere() the next answer
 * to a path is replaced instead, and the one after is normal again. What is judged is both the
 * screen and the requests sent, since a stale answer could spoil either.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { applications } from '../service/campus/tables';
import { orders } from '../service/orders/tables';
import { dayAfter } from '../src/common';
import {
  alertText,
  answer,
  idle,
  late,
  open,
  press,
  pull,
  requests,
  sent,
  service,
  shown,
  signIn,
  texts,
  turnWheel,
  type,
  valueOf,
} from './harness';

// What a user does while an answer is on its way, which a test of one step never meets.

const aPharmacy = { hospitalId: 1, pharmacyId: 1, storageOutId: '', hlMedicineStorageOutDetailDTOList: [] };
/** Opens a wheel and takes the first name on it. */
async function pickFirst(placeholder: string) {
  // Once a name is picked it replaces the placeholder, so later calls pass that name to open the
  // same wheel.
  await press(placeholder);
  await press('确认');
}

const aContract = { customerId: 1, customerName: '客户', contractId: 1, contractName: '合同' };

describe('an answer belongs to the dialog that asked for it', () => {
  test('a save that was left by 取消 leaves the next dialog alone, and its row is shown anew', async () => {
    await signIn('college');
    await press('报名审核');
    // Held back before 保存 is pressed, so the save is surely under way when the dialog is left.
    const arrive = late('/biz/exam/apply/modify');
    await press('审核');
    await press('保存');
    await press('取消');
    // Counted after 取消, so that the one further list request can only come from the save that
    // arrives later.
    const lists = sent('POST /biz/exam/apply/list').length;
    await press('审核', 1);
    await press('驳回', -1);
    // Serves as the witness: were the late answer to close or reset the open dialog, this text
    // would be gone.
    type('请输入审核意见', '照片不清楚');
    await arrive();
    expect(screen.getByDisplayValue('照片不清楚')).toBeTruthy();
    // No success message appears over the other dialog, yet the list is fetched once more, because
    // the first row did change on the server.
    expect([shown('保存完成'), sent('POST /biz/exam/apply/list').length]).toEqual([false, lists + 1]);
  });

  test('one that was opened since stays as it is', async () => {
    await signIn('sales');
    await press('商机管理');
    const arrive = late('/biz/sale/opportunity/track/list');
    await press('详情');
    // Opens another dialog while the details are still being fetched; their arrival must neither
    // open over it nor clear its text.
    await press('进展', -1);
    type('请输入进展说明', '已联系');
    await arrive();
    expect([shown('进展详情'), screen.queryByDisplayValue('已联系') !== null]).toEqual([false, true]);
  });

  test('a screen that another one covers opens none', async () => {
    await signIn('student');
    await press('我的报名');
    const arrive = late('/biz/generate/pdf/exam_ticket');
    await press('准考证');
    // Puts another screen on top before the ticket arrives. No 关闭 afterwards means that no viewer
    // was opened.
    await press('新增');
    await arrive();
    expect(screen.queryByLabelText('关闭')).toBeNull();
  });
});

test('two rows are deleted side by side, one row once', async () => {
  await signIn('brick');
  await press('员工管理');
  const arrive = late('/biz/portal/staff/delete');
  // Row 0 is confirmed twice and row 1 once. Nothing has been answered yet, so both rows still
  // stand at their places.
  for (const row of [0, 0, 1]) {
    await press('删除', row);
    await answer('确定');
  }
  await arrive();
  const ids = requests.filter(({ call }) => call === 'DELETE /biz/portal/staff/delete').map(({ body }) => body.staffId);
  // Two distinct ids and two requests: the repeat for row 0 was dropped, while row 1 didn't have
  // to wait for it.
  expect(new Set(ids).size).toBe(2);
  expect(ids).toHaveLength(2);
});

test('another change of the same row is told to wait', async () => {
  await signIn('brick');
  await press('窑车管理');
  const arrive = late('/biz/kiln/car/modify');
  // The same change again is dropped without a word, but a different one for the same row is
  // answered with a message, as the user would otherwise believe it done.
  for (const change of ['置闲', '置闲', '故障']) {
    await press(change);
    await answer('确定');
    expect(shown('正在加载，请稍候')).toBe(change === '故障');
  }
  await arrive();
  // Only the first 置闲 reached the service; neither its repeat nor 故障 was sent.
  expect(sent('POST /biz/kiln/car/modify')).toMatchObject([{ kilnCarState: 'F' }]);
});

test('a page that was answered but isn’t drawn yet is not asked for again', async () => {
  await signIn('brick');
  await press('预砌入库');
  // Calls the handler as the list would on reaching its end. It is read anew each time, so the
  // latest one drawn is used.
  const reachEnd = () => screen.getByTestId('list').props.onEndReached();
  // State updates inside act are drawn when it ends. Page 2 can thus be answered while the old
  // rows still stand, which is the gap this test is after.
  await act(async () => {
    reachEnd();
    // What is answered in here is drawn at its end.
    for (let turns = 0; turns < 50; turns++) {
      // Yields to the event loop, so pending answers can come in between two calls.
      await new Promise(setImmediate);
      reachEnd();
    }
  });
  await idle();
  const pages = sent('POST /biz/blockwork/storage/in/list').map(({ currentPage }) => currentPage);
  // 51 calls of the handler lead to a single request for page 2. Asking twice would show as a
  // third entry or as doubled rows beyond 18.
  expect([pages, texts(/^入库时间：/).length]).toEqual([[1, 2], 18]);
});

test('goods that came back aren’t booked in again while the list is asked for anew', async () => {
  await signIn('store');
  await press('物资出库');
  // The count of buttons before the return; within this test the name hides the imported open().
  const open = texts(/^归还入库$/).length;
  const arrive = late('/biz/hl/storage/out/storageOutList');
  await press('归还入库');
  // The button goes as soon as the return is answered, before the new list is there. Until then a
  // second press could book the goods in twice.
  expect(texts(/^归还入库$/)).toHaveLength(open - 1);
  await arrive();
});

test('an application that was accepted can’t be refused while the list is asked for anew', async () => {
  await signIn('recruiter');
  // Makes every application undecided, so that both buttons are on offer.
  for (const application of service.db.rows(applications)) application.positionAttitude = 'I';
  await press('面试申请');
  const arrive = late('/biz/collection/position/list');
  await press('接受');
  // Pressed while the row's new state is known only from the answer, not from a list. It must send
  // nothing.
  await press('拒绝');
  expect(sent('POST /biz/collection/position/modify')).toMatchObject([{ positionAttitude: 'Y' }]);
  await arrive();
});

test('a task that was closed doesn’t open again by a list that was asked for before', async () => {
  await signIn('brick');
  await press('任务跟踪');
  const open = texts(/^关闭$/).length;
  const arrive = late('/biz/promotion/plan/list');
  // Asks for a list that still counts the task as open; it arrives only after the task was closed.
  await press('全部');
  await press('关闭');
  await answer('确定');
  await arrive();
  // Still one fewer: the older list may not undo a change made after it was asked for.
  expect(texts(/^关闭$/)).toHaveLength(open - 1);
});

test('a search that the server refuses is told, since the records found before stay on offer', async () => {
  await signIn('sales');
  await press('商机管理');
  await press('新增');
  await press('选择客户');
  service.interfere('/biz/lead/operate/list', { code: 500, message: '系统繁忙' });
  await press('查询');
  expect(shown('系统繁忙')).toBe(true);
});

test('a picked name that the server doesn’t know is no success', async () => {
  await signIn('store');
  await press('物资出库');
  await press('出库科室');
  // The call itself succeeds with code 200 but brings no record, so its message 操作成功 must not be
  // shown.
  service.interfere('/biz/hl/department/getDepartmentByName', { code: 200, message: '操作成功', data: null });
  await press('确认');
  expect([shown('操作成功'), shown('加载失败')]).toEqual([false, true]);
});

test('a course that was picked gives way to a level tapped since', async () => {
  await signIn('student');
  await press('视频库');
  const arrive = late('/biz/course/get_course_by_level_course_name');
  await press('课程');
  await press('确认');
  // The level is tapped while the course is still looked up. The later choice wins, and the list
  // is asked for with L3 and no course.
  await press('高级工');
  await arrive();
  expect(sent('POST /biz/course/video/list').at(-1)).toMatchObject({ courseLevel: 'L3', courseId: null });
});

test('a record whose limit is asked for isn’t saved after 取消', async () => {
  await signIn('brick');
  await press('检选记录');
  await press('新增');
  await press('选择砖型');
  await press('确定');
  const arrive = late('/biz/product/check/compareEncastage');
  // Saving first asks for the limit and adds the record only after the answer; 取消 falls between
  // the two steps.
  await press('保存', -1);
  await press('取消', -1);
  await arrive();
  expect([sent('POST /biz/product/check/compareEncastage').length, sent('POST /biz/product/check/add')]).toEqual([
    1,
    [],
  ]);
});

test('a line whose limit is asked for doesn’t come after 取消', async () => {
  await signIn('brick');
  await press('窑车装窑');
  await press('新增');
  await press('+新增砖型');
  fireEvent.press(screen.getAllByRole('radio').at(-1)!, { nativeEvent: {} });
  type('请输入砖的数量', '1');
  const arrive = late('/biz/encastage/record/compareChecked');
  // The line is added only once its limit is known, so cancelling before that has to leave the
  // form without one.
  await press('确定');
  await press('取消', -1);
  await arrive();
  expect(texts(/^选择砖型：/)).toEqual([]);
});

// Each row gives the tile, the path held back, the step that asks for it, and the input typed
// into. The first has an empty step, because its form asks by itself when it opens.
test.each([
  ['天燃气流量', '/biz/natural/gas/flow/lastFlowEndValue', async () => {}, '请输入接班数字'],
  ['合同管理', '/biz/tenant/customer/getCustomerByName', () => pickFirst('请选择客户'), '请输入客户联系人'],
  ['库存调整', '/biz/brick/series/type/get', () => pickFirst('请输入砖型名称'), '请输入入库总数'],
])('%s keeps what was typed since an answer was asked for', async (tile, path, ask, input) => {
  await signIn('brick');
  await press(tile);
  // Must come before the form opens, or the request made on opening would be answered at once.
  const arrive = late(path);
  // Where a screen has no such button, its form is already open.
  if (screen.queryByLabelText('新增')) await press('新增');
  await ask();
  type(input, '1');
  await arrive();
  expect(valueOf(input)).toBe('1');
});

test.each([
  ['NaturalGasFlowMgrAdd', '请选择班次', '/biz/working/shift/getWorkingShiftByName', '请选择员工'],
  ['OutsourcingStorageOutAddSelDetail', '请选择外协仓库', '/biz/tenant/getTenantByName', '选择外协订单'],
] as const)('%s offers nothing of the pick before while the next is looked up', async (route, pick, path, below) => {
  await signIn('brick');
  await open(route, {} as never);
  await pickFirst(pick);
  // The routes send the name under different keys, so the last value of the request body is taken.
  const [name] = Object.values(sent(`POST ${path}`)[0]).slice(-1);
  const arrive = late(path);
  // The picked name now stands where the placeholder was, and pressing it opens the wheel again
  // for a second lookup.
  await press(name as string);
  turnWheel(0);
  await press('确认');
  await press(below);
  // Neither the wheel nor the dialog below may open, since it would offer what belonged to the
  // earlier pick.
  expect([shown('正在加载，请稍候'), shown('确认'), shown('确定')]).toEqual([true, false, false]);
  await arrive();
});

test('what was picked shows before its record is found', async () => {
  await signIn('student');
  await open('ExamApplyAdd');
  await pickFirst('请选择考试日期');
  const arrive = late('/biz/exam/config/getByDateAndTime');
  await pickFirst('请选择考试时间');
  // The placeholder gives way to the picked time at once, although the record behind it is still
  // on its way.
  expect(shown('请选择考试时间')).toBe(false);
  await arrive();
});

test('while a form saves, it opens nothing', async () => {
  await signIn('store');
  await open('HLStorageOutMAdd', { storageOutId: 1 } as never);
  const arrive = late('/biz/hl/storage/out/modify');
  await press('保存');
  await press('+ 出库明细');
  // A line opened now would come too late for the body already sent, so the button does nothing
  // until the save is answered.
  expect([sent('POST /biz/hl/storage/out/modify').length, shown('新增')]).toEqual([1, false]);
  await arrive();
});

test.each(['/biz/contract/getContractByName', '/biz/order/list'])(
  'a form that was left tells nothing of %s',
  async (path) => {
    await signIn('brick');
    await press('排产管理');
    await press('新增');
    await pickFirst('请选择客户');
    for (const order of service.db.rows(orders)) order.orderState = 'B';
    const arrive = late(path);
    // Picking a contract leads to both requests under test; the form is then left before the held
    // one is answered.
    await pickFirst('请选择合同');
    await press('取消');
    await arrive();
    // An empty text means that no alert was raised over the screen the user went back to.
    expect(alertText()).toBe('');
  },
);

describe('a list’s filter that is looked up', () => {
  test('stays as it was when the connection is lost', async () => {
    await signIn('brick');
    await press('成品出库');
    await pickFirst('客户');
    const { customerName } = sent('POST /biz/tenant/customer/getCustomerByName')[0];
    service.interfere('/biz/tenant/customer/getCustomerByName', 'broken');
    // Opens the filter by its chosen name and confirms, which asks again. With the connection
    // lost, the name must still stand there.
    await pickFirst(customerName);
    expect(shown(customerName)).toBe(true);
  });

  test('leaves the level of a library on, too', async () => {
    await signIn('student');
    await press('视频库');
    await press('中级工');
    service.interfere('/biz/course/get_course_by_level_course_name', 'broken');
    await pickFirst('课程');
    // The level is dropped only when a course was really found, so after a failed lookup it stays
    // checked.
    expect(screen.getByRole('radio', { name: '中级工', checked: true })).toBeTruthy();
  });

  test('takes nothing from the search box that was used since', async () => {
    await signIn('brick');
    await press('库存清单');
    const arrive = late('/biz/brick/series/type/getBrickByName');
    await pickFirst('砖型');
    type('型号或尺寸', 'T-3');
    await press('搜索');
    await arrive();
    // A brick type found late must not replace the word that has been searched for since.
    expect(valueOf('型号或尺寸')).toBe('T-3');
  });

  test('counts beside a word that was searched for since, where both narrow the list', async () => {
    await signIn('store');
    await press('物资出库', -1);
    const arrive = late('/biz/hl/department/getDepartmentByName');
    await pickFirst('出库科室');
    type('物资目录', '手套');
    await press('搜索');
    await arrive();
    const [last] = sent('POST /biz/hl/storage/out/storageOutList').slice(-1);
    // Here both conditions can hold together, so the late department joins the word instead of
    // being discarded.
    expect(last).toMatchObject({ toDepartmentId: 1, searchKeyWord: '手套' });
  });

  test('gives way to a search and a pull', async () => {
    await signIn('student');
    await press('文档库', -1);
    await press('选择部门');
    // A pull and a search are tried in turn. After either, the last list request has no course, so
    // the late lookup was dropped.
    for (const ask of [pull, () => press('搜索')]) {
      const arrive = late('/biz/course/get_course_by_level_course_name');
      await pickFirst('课程');
      await ask();
      await arrive();
      expect(sent('POST /biz/document/list').at(-1)).toMatchObject({ courseId: null });
    }
  });
});

describe('a save waits for what it saves', () => {
  test('for the workshops of the unit that was picked', async () => {
    await signIn('planner');
    await open('OrderScheduling', { orderId: 18, productionLineId: 2 });
    const arrive = late('/biz/production/line/list');
    // The form came with workshop 2, which isn't the new unit's. Saving before its list is there
    // would send the wrong one.
    await press('北辰窑业');
    await press('保存');
    expect([shown('正在加载，请稍候'), sent('POST /biz/order/scheduling')]).toEqual([true, []]);
    await arrive();
    await press('保存');
    // Workshop 4 comes from the list that arrived, not from the parameters the form was opened
    // with.
    expect(sent('POST /biz/order/scheduling')).toMatchObject([{ productionLineId: 4 }]);
  });

  test('for them also when they failed', async () => {
    await signIn('planner');
    await open('OrderScheduling', { orderId: 18, productionLineId: 2 });
    service.interfere('/biz/production/line/list', { code: 500, message: '系统繁忙' });
    await press('北辰窑业');
    // Saving finds the list failed, sends nothing and asks for it again by itself. The failure was
    // for one answer only, so the next press succeeds.
    await press('保存');
    expect([shown('加载失败，正在重新加载'), sent('POST /biz/order/scheduling')]).toEqual([true, []]);
    await press('保存');
    expect(sent('POST /biz/order/scheduling')).toMatchObject([{ productionLineId: 4 }]);
  });

  test('not, in an edit, for lists that it takes nothing from', async () => {
    await signIn('brick');
    await press('天燃气流量');
    const arrive = late('/biz/production/line/list');
    await press('编辑');
    // An edit already carries its road, shift and person, so it needn't wait for the list of
    // workshops.
    await press('保存');
    expect(sent('POST /biz/natural/gas/flow/modify')).toHaveLength(1);
    await arrive();
  });

  test('nor when such a list is asked for again', async () => {
    await signIn('brick');
    await press('天燃气流量');
    service.interfere('/biz/production/line/list', { code: 500, message: '系统繁忙' });
    await press('编辑');
    const arrive = late('/biz/production/line/list');
    // The list failed once and is now on its way a second time; that must not hold up the edit
    // either.
    await press('加载失败，点击重试');
    await press('保存');
    expect(sent('POST /biz/natural/gas/flow/modify')).toHaveLength(1);
    await arrive();
  });

  test('for a list of which the form chooses by itself', async () => {
    await signIn('brick');
    await press('天燃气流量');
    const arrive = late('/biz/production/line/list');
    await press('新增');
    // Both counters are typed in, so nothing but the missing list can stop the save.
    type('请输入接班数字', '1');
    type('请输入交班数字', '2');
    await press('保存');
    expect([shown('正在加载，请稍候'), sent('POST /biz/natural/gas/flow/add')]).toEqual([true, []]);
    await arrive();
    await press('保存');
    // A new reading takes its workshop from the list, here 2, which is why it had to wait where an
    // edit doesn't.
    expect(sent('POST /biz/natural/gas/flow/add')).toMatchObject([{ productionLineId: 2 }]);
  });

  test('and asks for it again when it failed', async () => {
    await signIn('brick');
    await press('温度记录');
    service.interfere('/biz/warm/area/list', { code: 500, message: '系统繁忙' });
    await press('新增温度');
    await press('保存', -1);
    await answer('确定');
    expect(sent('POST /biz/warm/record/add')).toEqual([]);
    // The refused save fetches the areas again, and 预热带 shows that they have come.
    expect([shown('加载失败，正在重新加载'), shown('预热带')]).toEqual([true, true]);
  });

  test.each([
    ['HLStorageOutAddDetail', 'store', { storageOutFlag: 'M' }, '选择物资', '/biz/hl/material/inventory/list'],
    ['HLMedicineStorageOutDetailAdd', 'store', aPharmacy, '选择药品', '/biz/hl/medicine/inventory/list'],
    ['BlockWorkStorageOutMgrAddDetail', 'brick', aContract, '选择使用部位', '/biz/blockwork/inventory/list'],
  ] as const)('%s, for the stock that a line is judged by', async (route, account, params, choice, path) => {
    await signIn(account);
    await open(route, params as never);
    await press(choice);
    // The stock is asked for when the choice is confirmed. Its failure is shown, but the form
    // stays open without a figure to judge by.
    service.interfere(path, { code: 500, message: '系统繁忙' });
    await press('确定');
    expect(shown('系统繁忙')).toBe(true);
    const arrive = late(path);
    // The first press finds the stock failed and asks again; the second meets that request still
    // under way. Hence two messages with one answer held back.
    for (const told of ['加载失败，正在重新加载', '正在加载，请稍候']) {
      await press('新增', -1);
      expect(shown(told)).toBe(true);
    }
    await arrive();
    await press('新增', -1);
    // With the stock known, the check moves on to the quantity that is still missing.
    expect(shown(/^请输入(数量|总量|出库套数)$/)).toBe(true);
  });

  test('not for figures on show', async () => {
    await signIn('brick');
    await press('天燃气购进');
    // The consumption is only displayed and isn't part of the body, so the purchase can be saved
    // without it.
    const arrive = late('/biz/natural/gas/flow/consumeValue');
    await press('新增');
    type('请输入购进量', '10');
    type('请输入供应商', '青岭燃气');
    await press('保存');
    expect(sent('POST /biz/natural/gas/flow/add')).toMatchObject([{ addTime: dayAfter(0), flowValue: '10' }]);
    await arrive();
  });
});

test('a choice below a record that is still looked up says so, not that the record is missing', async () => {
  await signIn('brick');
  await press('外协出库');
  await press('新增');
  const arrive = late('/biz/tenant/customer/getCustomerByName');
  await press('请选择需货单位');
  await press('确认');
  await press('请选择需货合同');
  // The unit has been picked and only its record is pending, so telling the user to choose one
  // first would be wrong.
  expect([shown('正在加载，请稍候'), shown('请先选择需货单位')]).toEqual([true, false]);
  await arrive();
});

test('a customer who can’t be looked up leaves the one before, with the orders', async () => {
  await signIn('brick');
  await press('领料出库');
  await press('新增');
  await press('请选择客户');
  await press('确认');
  const [{ customerName }] = sent('POST /biz/tenant/customer/getCustomerByName');
  service.interfere('/biz/tenant/customer/getCustomerByName', { code: 500, message: '系统繁忙' });
  await press(customerName);
  turnWheel(0);
  await press('确认');
  // The failed lookup changes nothing: the former customer still stands with the orders that
  // belong to it.
  expect([shown(customerName), shown('系统繁忙'), shown('订单名称')]).toEqual([true, true, true]);
  const arrive = late('/biz/tenant/customer/getCustomerByName');
  await press(customerName);
  turnWheel(0);
  await press('确认');
  // While a lookup is under way the orders are hidden, as they may belong to another customer than
  // the one about to arrive.
  expect(shown('订单名称')).toBe(false);
  await arrive();
});

test('a brick type that can’t be looked up leaves the one before, with its totals', async () => {
  await signIn('brick');
  await press('库存调整');
  await pickFirst('请输入砖型名称');
  const total = valueOf('请输入入库总数');
  service.interfere('/biz/brick/series/type/get', { code: 500, message: '系统繁忙' });
  const [{ brickTypeName }] = sent('POST /biz/brick/series/type/getBrickByName');
  await press(brickTypeName);
  // Turns to the second type, so a wrongly accepted pick would show in the name as well as in the
  // total.
  turnWheel(1);
  await press('确认');
  expect([shown(brickTypeName), shown('系统繁忙'), valueOf('请输入入库总数')]).toEqual([true, true, total]);
});
