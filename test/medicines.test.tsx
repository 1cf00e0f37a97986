/*
 * Drives pharmacy stock-keeping through the screens and by direct requests to one service:
 * medicines are received, audited, handed out and listed. Stock is read as incoming minus outgoing
 * amounts, and many checks compare that difference before and after a step. The helpers post as
 * whoever logged in last, so the order of logins and requests matters. Some tests hold back or
 * replace the reply of one path to see how a form behaves while data is late or has failed. This
 * has to be arranged before the press that sends the request.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { medicineIns } from '../service/medicines/tables';
import { dayAfter } from '../src/common';
import {
  answer,
  late,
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
  turnWheel,
  type,
  valueOf,
} from './harness';

const [store, finance] = [22, 24];
const today = dayAfter(0);

/**
 * Subtracts what went out from what came in: 5 in and 4 out give 1. Without a row the result is
 * undefined, not 0, which tells a pharmacy that has no record of the medicine from one that has
 * used it up.
 */
const stock = async (pharmacyId = 1, medicineId = 17) => {
  const asked = { currentPage: 1, pageSize: 100, medicineId, pharmacyId, hospitalId: 1 };
  const { dataList } = (await post('/biz/hl/medicine/inventory/list', asked)).data;
  const [row] = dataList;
  return row ? row.storageInAmountDisplay - row.storageOutAmountDisplay : undefined;
};

/** Neither the first pharmacy nor the third has them. */
const tablets = 12;
/**
 * Leaves the store user's session in place, and the calls of dispense and stock that follow rely
 * on it. For a modify, storageInId names the document to change, and pharmacyId can move it
 * elsewhere.
 */
const deliver = async (amount: number, { change = 'add', storageInId = '' as number | '', pharmacyId = 3 } = {}) => {
  await login('store');
  const hlMedicineStorageInDetailDTOList = [{ medicineId: tablets, amount }];
  const head = { storageInId, supplierId: 1, hospitalId: 1, pharmacyId, operator: '石磊' };
  return post(`/biz/hl/medicine/storage/in/${change}`, { ...head, hlMedicineStorageInDetailDTOList });
};

/**
 * Doesn't log in by itself, so it has to follow a call that does, such as deliver. place can
 * override the pharmacy or the campus, but not the dose, because the detail list is spread after
 * it.
 */
const dispense = (totalAmount: number, place: object = {}) => {
  const dose = { medicineId: tablets, totalAmount, everyTimeAmount: '3片', frequency: '1天3次' };
  return post('/biz/hl/medicine/storage/out/add', {
    storageOutId: '',
    storageOutDate: today,
    sickPersonId: 1,
    diagnosisResult: '急性支气管炎',
    doctorId: 1,
    hospitalId: 1,
    pharmacyId: 3,
    ...place,
    hlMedicineStorageOutDetailDTOList: [dose],
  });
};

/**
 * Switches the session to the given user and looks through the first 15 tasks with result I. The
 * check for medicineStorageInDTOList keeps out a task of another kind that has the same
 * auditItemId. If nothing matches, destructuring undefined throws and ends the test there.
 */
const answerAs = async (user: string, auditItemId: number, auditResult: string) => {
  await login(user);
  const path = '/biz/audit/node/record';
  const tasks = (await post(`${path}/storageInAuditList`, { currentPage: 1, pageSize: 15, auditResult: 'I' })).data;
  const { recordId } = tasks.dataList.find(
    (task: any) => task.medicineStorageInDTOList && task.auditItemId === auditItemId,
  );
  return post(`${path}/medicineStorageInAuditAdd`, { recordId, auditResult, auditOpinion: '' });
};

test('medicines come into a pharmacy, and leave its stock again once they are rejected', async () => {
  await signIn('store');
  const before = (await stock())!;
  await press('药品入库');
  expect(sent('POST /biz/hl/medicine/storage/in/storageInList')).toEqual([
    { currentPage: 1, pageSize: 15, operator: '石磊', userId: store },
  ]);
  await press('新增');
  await press('+ 入库明细');
  expect(shown('请您先选择供货单位')).toBe(true);
  await press('选择供货单位');
  await press('确定');
  await press('请选择院区', -1);
  expect(shown('请先选择院区')).toBe(true);
  await press('请选择院区');
  await press('确认');
  await press('请选择药房');
  await press('确认');
  // Confirming a pharmacy fills in its auditor too, whose id the saved document sends as
  // currentAuditUserId.
  expect([valueOf('请选择药房'), valueOf('请输入审核人')]).toEqual(['门诊楼一层', '崔浩然']);
  expect(sent('POST /biz/hl/pharmacy/getPharmacyByName')).toEqual([{ pharmacyName: '门诊药房', hospitalId: 1 }]);

  await press('+ 入库明细');
  await press('选择药品');
  await press('当归饮片', -1);
  await press('确定');
  await press('新增');
  expect(shown('请输入数量')).toBe(true);
  // This price stays in place while the amounts are tried. Once 2.5 is accepted as the amount, the
  // price is what stops the row, so the message after the loop shows that two decimal points don't
  // pass for a number.
  type('请输入零售价格', '11..2');
  for (const typed of ['-5', '2.5']) {
    type('请输入数量', typed);
    await press('新增');
  }
  expect(shown('请输入零售价格')).toBe(true);
  type('请输入零售价格', '112');
  await press('新增');
  // Totals are the amount times the unit price: 2.5 × 112 = 280.00 at retail, and 240.00 for
  // guidance, which is 96 a unit.
  expect(texts(/^(名称|数量|指导总价|零售总价)：./)).toEqual([
    '名称：当归饮片',
    '数量：2.5',
    '指导总价：240.00',
    '零售总价：280.00',
  ]);
  await press('确认');
  await press('保存');
  // guidingPrice and salePrice carry the totals of the row, not unit prices, and amount goes out
  // as the string that was typed.
  expect(sent('POST /biz/hl/medicine/storage/in/add')).toEqual([
    {
      supplierId: 1,
      storageInDate: today,
      receiptRemark: '',
      auditDate: today,
      bookKeeper: '',
      bookKeepingDate: today,
      operator: '石磊',
      currentAuditUserId: finance,
      hlMedicineStorageInDetailDTOList: [
        {
          _index: 0,
          medicineId: 17,
          medicineName: '当归饮片',
          medicineSpec: '其他',
          registrationNumber: '',
          deliveryNumber: '',
          fundSource: '',
          invoiceNo: '',
          invoiceDate: today,
          productionAddr: '青岭',
          productionBatchNumber: '',
          productDate: today,
          productExpDate: today,
          sterilizationBatchNumber: '',
          unitName: '千克',
          unitId: 16,
          amount: '2.5',
          guidingPrice: '240.00',
          salePrice: '280.00',
        },
      ],
      storageInId: '',
      selSupplierId: 1,
      hospitalId: 1,
      pharmacyId: 1,
    },
  ]);
  expect(texts(/^(明细|详情|删除|编辑)$/).slice(0, 4)).toEqual(['明细', '详情', '删除', '编辑']);
  expect([texts(/^审核人：/)[0], texts(/^发起审核$/)[0]]).toEqual(['审核人：崔浩然', '发起审核']);
  expect(await stock()).toBe(before + 2.5);
  await press('明细');
  expect(texts(/^(注册证号|指导总价|资金来源)：/)).toEqual(['指导总价：240.00', '资金来源：无']);

  // The last row is the document just saved, which already counts as stock before its audit. The
  // audit takes two answers in this order: the Y from finance changes nothing, and the N from
  // hospital takes the 2.5 out again.
  const { storageInId } = service.db.rows(medicineIns).at(-1)!;
  await answerAs('finance', storageInId, 'Y');
  expect(await stock()).toBe(before + 2.5);
  await answerAs('hospital', storageInId, 'N');
  expect(await stock()).toBe(before);
});

test('a new patient gets no more than the pharmacy has', async () => {
  await login('store');
  const all = (await stock(2, 1))!;
  await signIn('store');
  await press('病患信息');
  await press('新增');
  type('请输入病患姓名', '苗小禾');
  type('请输入身份证号', '990101198203120048');
  await press('女');
  await press('请选择医保类型');
  await press('确认');
  await press('保存');
  await press('返回');

  await press('药品出库');
  await press('新增');
  expect(shown('新增出库')).toBe(true);
  await press('+ 出库明细');
  expect(shown('请您先选择病患')).toBe(true);
  await press('选择病患');
  await press('取消', -1);
  expect([shown('苗小禾'), valueOf('请先选择病患')]).toEqual([true, '女']);
  type('请输入医疗诊断', '急性扁桃体炎');
  await press('选择开立医生');
  await press('温雅静');
  await press('确定');
  await press('请选择院区');
  await press('确认');
  await press('请选择药房');
  turnWheel(0);
  // Holds back the pharmacy lookup, so the next press on the detail button meets a form that
  // doesn't know its pharmacy yet.
  const release = late('/biz/hl/pharmacy/getPharmacyByName');
  await press('确认');
  await press('+ 出库明细');
  expect(shown('正在加载，请稍候')).toBe(true);
  await release();

  await press('+ 出库明细');
  await press('选择药品');
  await press('确定');
  expect(sent('POST /biz/hl/medicine/inventory/list').at(-1)).toEqual({
    currentPage: 1,
    pageSize: 100,
    medicineId: 1,
    pharmacyId: 2,
    hospitalId: 1,
  });
  expect(screen.getAllByPlaceholderText('请先选择药品')[0].props.value).toBe(String(all));
  // Goes over the stock by one, the smallest whole excess.
  type('请输入总量', String(all + 1));
  await press('新增');
  expect(shown('库存数量不足，请重新输入总量')).toBe(true);
  type('请输入总量', '3');
  await press('新增');
  expect(shown('请输入每次用量')).toBe(true);
  type('请输入每次用量', '2粒');
  type('如：1天3次', '1天3次');
  await press('新增');
  expect(texts(/^(出库总量|用法|金额)：/)).toEqual(['出库总量：3', '用法：无', '金额：38.40']);
  await press('确认');
  await press('保存');
  // Unlike in a storage-in, salePrice stays the unit price and the total goes into moneyAmount: 3
  // × 12.8 = 38.40. The age was never entered, so it is sent empty and listed as 无.
  expect(sent('POST /biz/hl/medicine/storage/out/add')).toEqual([
    {
      storageOutId: '',
      sickPersonId: 19,
      sickPersonAge: '',
      diagnosisResult: '急性扁桃体炎',
      storageOutDate: today,
      doctorId: 4,
      pharmacyId: 2,
      hospitalId: 1,
      hlMedicineStorageOutDetailDTOList: [
        {
          _index: 0,
          medicineId: 1,
          medicineName: '阿莫西林胶囊',
          salePrice: 12.8,
          unitName: '盒',
          medicineSpec: '0.25g×24粒',
          totalAmount: '3',
          everyTimeAmount: '2粒',
          frequency: '1天3次',
          medicineUsage: '',
          moneyAmount: '38.40',
        },
      ],
    },
  ]);
  expect(texts(/^(姓名|性别|年龄|药房位置)：/).slice(0, 4)).toEqual([
    '姓名：苗小禾',
    '性别：女',
    '年龄：无',
    '药房位置：住院楼负一层',
  ]);
  expect(await stock(2, 1)).toBe(all - 3);
  await press('详情');
  expect(texts(/^(药品名称|用法|金额)：/)).toEqual(['药品名称：阿莫西林胶囊', '用法：无', '金额：38.40']);
  await press('返回');
  await press('删除');
  await answer('确定');
  expect([shown('删除完成'), await stock(2, 1)]).toEqual([true, all]);
});

test('no pharmacy gives what it doesn’t have, or loses what it gave', async () => {
  const { storageInId } = (await deliver(5)).data;
  expect([await stock(3, tablets), await stock(1, tablets)]).toEqual([5, undefined]);
  // Five are in stock, so 6 is too many; the first pharmacy has none, and campus 2 doesn't go with
  // the third pharmacy. The 4 granted afterwards leave 1.
  expect(await dispense(6)).toMatchObject(refused);
  expect(await dispense(4, { pharmacyId: 1 })).toMatchObject(refused);
  expect(await dispense(4, { hospitalId: 2 })).toMatchObject(refused);
  expect(await dispense(4)).toMatchObject({ code: 200 });
  // With 4 given out, the document can neither drop to 3, nor move to another pharmacy, nor be
  // deleted: the third pharmacy would have given more than it received. Even 9 doesn't help if it
  // goes elsewhere. Exactly 4 is allowed, as it leaves 0.
  expect(await deliver(3, { change: 'modify', storageInId })).toMatchObject(refused);
  expect(await deliver(9, { change: 'modify', storageInId, pharmacyId: 1 })).toMatchObject(refused);
  expect(await request('DELETE', '/biz/hl/medicine/storage/in/delete', { storageInId })).toMatchObject(refused);
  expect(await deliver(4, { change: 'modify', storageInId })).toMatchObject({ code: 200 });
  // An auditor can't be held up by what was given meanwhile.
  expect(await answerAs('finance', storageInId, 'N')).toMatchObject({ code: 200 });
  // The rejected 4 no longer count as incoming, but the 4 given out still do: 0 - 4 = -4.
  expect(await stock(3, tablets)).toBe(-4);
});

// The first value completes the path of the delete request, and the id names a record that storage
// documents refer to. The refusal has to mention those documents, so one for another reason
// doesn't pass.
test.each([
  ['pharmacy', { pharmacyId: 1 }],
  ['medicine', { medicineId: 1 }],
  ['sick/person', { sickPersonId: 1 }],
  ['doctor', { doctorId: 1 }],
])('a %s that a document names stays', async (kind, id) => {
  await login('hospital');
  const reply = await request('DELETE', `/biz/hl/${kind}/delete`, id);
  expect(reply).toMatchObject({ code: 400, message: expect.stringContaining('药品出入库单') });
});

test('the movements of a medicine in one pharmacy', async () => {
  await signIn('store');
  await press('药品库存');
  await press('药品名称：阿莫西林胶囊');
  expect(shown('请先选择药房')).toBe(true);
  await press('选择药房');
  await press('确认');
  expect(shown('请选择院区')).toBe(true);
  await press('康复院区');
  expect(shown('药房：')).toBe(false);
  await press('松湖总院', -1);
  await press('门诊药房');
  await press('确认');
  await press('药品名称：阿莫西林胶囊');
  expect(sent('POST /biz/hl/medicine/inventory/detailList')).toEqual([
    { medicineId: 1, hospitalId: 1, pharmacyId: 1, currentPage: 1, pageSize: 6 },
  ]);
  expect(texts(/^(院区|药房|物资名称|单价)：/)).toEqual([
    '院区：松湖总院',
    '药房：门诊药房',
    '物资名称：阿莫西林胶囊',
    '单价：11.2            单位：盒',
  ]);
  // Each movement that went out has these three labels, so a page of 6 gives 18 numbers. One that
  // came in is labelled 入库数量 instead and would make the count fall short.
  const amounts = texts(/^(库存数量|出库数量|结余库存)：/).map((text) => Number(text.split('：')[1]));
  expect(amounts).toHaveLength(18);
  // The first movement is the latest: its stock before, less what went out, is its balance, which
  // must agree with the stock list.
  expect(amounts[0] - amounts[1]).toBe(amounts[2]);
  expect(amounts[2]).toBe(await stock(1, 1));
});

test('a movement of nothing that came in shows 0', async () => {
  await signIn('store');
  // The outgoing amount is null and the incoming one zero. The screen must show that zero as
  // incoming, not take it for a missing value.
  const row = { storageInId: 1, beforeInventoryAmountDisplay: '12.50', storageInAmountDisplay: '0.00' };
  const dataList = [{ ...row, storageOutAmountDisplay: null, afterInventoryAmountDisplay: '12.50', gmtCreated: today }];
  service.interfere('/biz/hl/medicine/inventory/detailList', {
    code: 200,
    message: '',
    data: { dataList, currentPage: 1, totalPage: 1, totalRecord: 1 },
  });
  const params = { medicineId: 1, hospitalId: 1, pharmacyId: 1 };
  await open('HLMedicineInventoryDetailList', params as never);
  expect(texts(/数量：/)).toEqual(['库存数量：12.5', '入库数量：0']);
});

test('an edited storage-in offers the pharmacies of its campus, and another campus none of them', async () => {
  const { storageInId } = (await deliver(1)).data;
  await signIn('store');
  await open('HLMedicineStorageInAdd', { storageInId });
  await press('松湖总院');
  await press('确认');
  await press('急诊药房');
  turnWheel(0, 'decrement');
  // The reply to this lookup is held back until the campus has changed. It then belongs to the old
  // campus and must not fill in the pharmacy, so the save below stops at the form.
  const release = late('/biz/hl/pharmacy/getPharmacyByName');
  await press('确认');
  await press('松湖总院');
  turnWheel(0);
  await press('确认');
  await release();
  expect([shown('城东分院'), valueOf('请选择药房')]).toEqual([true, '']);
  await press('保存');
  expect(shown('请选择药房')).toBe(true);
  expect(sent('POST /biz/hl/medicine/storage/in/modify')).toEqual([]);
});

test('a stock that arrives late belongs to the medicine that it was asked for', async () => {
  await signIn('store');
  const place = { hospitalId: 1, pharmacyId: 1, storageOutId: '' as const, hlMedicineStorageOutDetailDTOList: [] };
  await open('HLMedicineStorageOutDetailAdd', place);
  await press('选择药品');
  // Holds back the stock of the first medicine until another one is chosen. If the late amount
  // were credited to the second, asking for 1 would pass.
  const release = late('/biz/hl/medicine/inventory/list');
  await press('确定');
  await press('阿莫西林胶囊');
  await press('盐酸利多卡因注射液');
  // Cancelling closes the picker but keeps the second medicine. With the first still chosen, the
  // total for 1 would be 12.80, not empty.
  await press('取消');
  await release();
  type('请输入总量', '1');
  // It has no price.
  expect(valueOf('请选择药品并输入总量')).toBe('');
  await press('新增');
  expect(shown('库存数量不足，请重新输入总量')).toBe(true);
});

test('a stock that is late or failed is not taken for an empty one', async () => {
  await signIn('store');
  const place = { hospitalId: 1, pharmacyId: 1, storageOutId: '' as const, hlMedicineStorageOutDetailDTOList: [] };
  await open('HLMedicineStorageOutDetailAdd', place);
  await press('选择药品');
  const release = late('/biz/hl/medicine/inventory/list');
  await press('确定');
  type('请输入总量', '1');
  await press('新增');
  expect(shown('正在加载，请稍候')).toBe(true);
  await release();
  service.interfere('/biz/hl/medicine/inventory/list', { code: 500, message: '系统繁忙', data: null });
  await press('阿莫西林胶囊');
  await press('板蓝根颗粒');
  await press('确定');
  await press('新增');
  expect([shown('加载失败，正在重新加载'), shown('库存数量不足，请重新输入总量')]).toEqual([true, false]);
  // One request for the first medicine, one that failed for the second, and one sent again by
  // pressing 新增 after the failure.
  expect(sent('POST /biz/hl/medicine/inventory/list')).toHaveLength(3);
});

test('a medicine expires in ten years at the latest', async () => {
  await signIn('store');
  const place = { hospitalId: 1, pharmacyId: 1, storageInId: '' as const, hlMedicineStorageInDetailDTOList: [] };
  await open('HLMedicineStorageInDetailAdd', place);
  await press(today, -1);
  for (let turns = 0; turns < 12; turns++) turnWheel(0);
  // The header has a button of the same name.
  fireEvent.press(screen.getByText('确认'));
  // Twelve turns would lead twelve years ahead, but the wheel ends at ten: from 2030 it reaches
  // 2040, not 2042.
  expect(shown(new RegExp(`^${Number(today.slice(0, 4)) + 10}-`))).toBe(true);
});
