/*
 * Drives the hospital screens by their visible texts and compares the requests they send, the rows
 * the service then holds and what the screen shows. The harness sets up a service before each
 * test, and signIn renders the app and logs in; press and similar helpers wait for the answers, so
 * checks can follow directly. The ids expected here come from the service's sample tables. The
 * tests grouped at the end call the service without the app, and some change its rows directly to
 * prepare a case. App and direct calls share one set of cookies, so the latest login counts for
 * both.
 */
import { screen } from '@testing-library/react-native';
import { doctors, hospitalDepartments, patients, storeKeepers } from '../service/hospital/tables';
import { medicineIns } from '../service/medicines/tables';
import { supplyIns, supplyOuts } from '../service/supplies/tables';
import { dayAfter } from '../src/common';
import {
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
  turnWheel,
  type,
} from './harness';

// One long walk in which each step builds on the one before: the campus gets id 4, the department
// belongs to it, and doctor and keeper belong to the department.
test('a campus gets a pharmacy, and a department with a doctor and a keeper', async () => {
  await signIn('hospital');
  await press('院区设置');
  await press('新增');
  await press('保存');
  expect(shown('请填写院区名称')).toBe(true);
  type('请输入院区名称', '湖西院区');
  await press('保存');
  // Comparing the whole list also proves that the first save, without a name, sent no request. An
  // empty id marks a new entry.
  expect(sent('POST /biz/hl/hospital/add')).toEqual([{ hospitalId: '', hospitalName: '湖西院区', hospitalSort: 0 }]);

  // Its sort number puts the new campus first.
  await press('药房');
  expect([shown('暂无数据'), sent('POST /biz/hl/pharmacy/list')[0].hospitalId]).toEqual([true, 4]);
  await press('新增');
  type('请输入药房名称', '门诊药房');
  type('请输入药房位置', '一号楼');
  await press('保存');
  const pharmacy = { pharmacyName: '门诊药房', pharmacyAddr: '一号楼', pharmacyCode: '', pharmacySort: 0 };
  expect(sent('POST /biz/hl/pharmacy/add')).toEqual([{ pharmacyId: '', hospitalId: 4, ...pharmacy }]);
  expect(texts(/^所属院区：/)).toEqual(['所属院区：湖西院区']);
  await press('返回');

  await press('科室');
  await press('新增');
  type('请输入科室名称', '眼科');
  type('请输入科室位置', '二层');
  type('请输入额定床位', '12');
  await press('保存');
  // Extra beds must be filled in, but '0' is a valid answer: the empty field is refused and the
  // typed zero goes through.
  expect(shown('请输入额外床位')).toBe(true);
  type('请输入额外床位', '0');
  await press('否');
  await press('保存');
  expect(sent('POST /biz/hl/department/add')).toEqual([
    {
      departmentId: '',
      departmentName: '眼科',
      hospitalId: 4,
      hospitalName: '湖西院区',
      departmentLocation: '二层',
      departmentRatedBed: '12',
      departmentExtraBed: '0',
      departmentCode: '',
      logisticsFlag: 'N',
      departmentSort: 0,
    },
  ]);
  expect([texts(/^科室名称：/), shown('后勤科室')]).toEqual([['科室名称：眼科'], false]);

  await press('医生');
  await press('新增');
  type('请输入医生姓名', '柳如烟');
  await press('女');
  type('请输入工号', 'Y2001');
  type('请输入联系电话', '13900006001');
  await press('保存');
  // The service gives out the id, so it is read from the newest row, the last one in the table.
  const { departmentId } = service.db.rows(hospitalDepartments).at(-1)!;
  expect(sent('POST /biz/hl/doctor/add')).toEqual([
    {
      doctorId: '',
      doctorName: '柳如烟',
      gender: 'L',
      jobNumber: 'Y2001',
      contactTel: '13900006001',
      doctorCode: '',
      doctorSort: 0,
      departmentId,
      hospitalId: 4,
    },
  ]);
  expect(texts(/^所属科室：/)).toEqual(['所属科室：眼科']);
  await press('返回');

  await press('库管员');
  await press('新增');
  expect(shown('科室名称：眼科')).toBe(true);
  await press('员工姓名：叶思敏');
  await press('保存');
  // The request carries the new choice and the one before it; a department without keepers starts
  // from an empty old list.
  const keepers = { departmentId, selStaffIdList: [23], oldSelStaffIdList: [] };
  expect(sent('POST /biz/hl/department/store/keeper/rel/add')).toEqual([keepers]);
  expect(texts(/^员工姓名：/)).toEqual(['员工姓名：叶思敏']);
  // This replaces the session but not the screen, so the app stays on the list of keepers while
  // the service is asked as another user.
  await login('ward');
  const kept = '/biz/hl/department/store/keeper/rel/keepRel';
  expect(await post(kept, { userId: 23 })).toMatchObject({ code: 200, data: { departmentId } });

  // The removal below is sent with the shared cookies, so without this login it would go out as
  // ward.
  await login('hospital');
  await press('移除');
  await answer('确定');
  expect([shown('删除完成'), shown('暂无数据')]).toEqual([true, true]);
});

// Opened from the list of all, the form has no campus handed to it and starts with 松湖总院. One step
// of the wheel moves to the next campus, which is saved as hospitalId 2.
test('a department added from the list of all begins in the first campus, and can go to another', async () => {
  await signIn('hospital');
  await press('科室设置');
  expect(sent('POST /biz/hl/department/list')[0]).toMatchObject({ hospitalId: null, searchKeyWord: '' });
  await press('新增');
  await press('松湖总院');
  turnWheel(0);
  await press('确认');
  for (const [hint, text] of Object.entries({ 名称: '骨科', 位置: '五层' })) type(`请输入科室${hint}`, text);
  type('请输入额定床位', '8');
  type('请输入额外床位', '0.5');
  await press('保存');
  expect(shown('额外床位应为整数')).toBe(true);
  type('请输入额外床位', '1');
  await press('保存');
  // Goods are sent to a department by its name.
  expect([shown('该科室名称已存在'), shown('新增科室')]).toEqual([true, true]);
  type('请输入科室名称', '骨科二病区');
  await press('保存');
  // The form sends the beds as typed text, yet the row holds the number 8, so the service converts
  // them.
  expect(service.db.rows(hospitalDepartments).at(-1)).toMatchObject({ hospitalId: 2, departmentRatedBed: 8 });
});

// The columns are the tile, the input's placeholder, the message for an empty name, a name from
// the sample data, the path and the body of a valid save. Placeholder and message are separate
// because they differ for 流转方式 and 医保类型. The bodies differ in more than their prefix: two have no
// code, and the last one's sort key lacks the word Type.
test.each<[tile: string, hint: string, noName: string, taken: string, path: string, body: object]>([
  [
    '流转方式',
    '请填写流转方式名称',
    '请填写流转方式',
    '人工运送',
    '/biz/hl/transfer/mode',
    { transferModeId: '', transferModeName: '新的一种', transferModeCode: '', transferModeSort: 0 },
  ],
  [
    '单位设置',
    '请填写单位名称',
    '请填写单位名称',
    '个',
    '/biz/portal/unit',
    { unitId: '', unitName: '新的一种', unitCode: '', unitSort: 0 },
  ],
  [
    '出库类型',
    '请填写出库类型名称',
    '请填写出库类型名称',
    '领用出库',
    '/biz/hl/storage/out/type',
    { storageOutTypeId: '', storageOutTypeName: '新的一种', storageOutTypeSort: 0 },
  ],
  [
    '医保类型',
    '请填写类型名称',
    '请填写医保类型名称',
    '自费',
    '/biz/hl/medical/insurance/type',
    { medicalInsuranceTypeId: '', medicalInsuranceTypeName: '新的一种', medicalInsuranceSort: 0 },
  ],
])('%s takes a name that isn’t taken', async (tile, hint, noName, taken, path, body) => {
  await signIn('hospital');
  await press(tile);
  await press('新增');
  await press('保存');
  // An empty name is stopped in the form, before any request.
  expect([shown(noName), sent(`POST ${path}/add`)]).toEqual([true, []]);
  type(hint, taken);
  await press('保存');
  expect(shown('保存完成')).toBe(false);
  type(hint, '新的一种');
  await press('保存');
  // The last request is taken because the attempt with the taken name may have sent one as well.
  expect(sent(`POST ${path}/add`).at(-1)).toEqual(body);
  expect(texts(/：新的一种$/)).toHaveLength(1);
});

test('a new supplier sells medicines, an edited one what it sold', async () => {
  await signIn('hospital');
  await press('供货单位');
  await press('新增');
  type('请输入供货单位名称', '远山医药');
  await press('保存');
  const body = { supplierId: '', supplierName: '远山医药', supplierCode: '', supplierType: 'M', supplierSort: 0 };
  expect(sent('POST /biz/portal/supplier/add')).toEqual([body]);
  // The rows have identical edit buttons, so the supplier's place among the labels picks the
  // button at the same place.
  await press('编辑', texts(/^供货单位：/).indexOf('供货单位：康源医疗器械有限公司'));
  await press('保存');
  // A new supplier gets type 'M', but an edit must hand back the stored 'P' and not that default.
  expect(sent('POST /biz/portal/supplier/modify')[0].supplierType).toBe('P');
});

// A price of 0 can be saved, but it is shown as 无, and the edit form then asks for a price again.
test('a material needs its price, of which 0 is none', async () => {
  await signIn('hospital');
  await press('物资目录');
  await press('新增');
  type('请输入物资名称', '压舌板');
  await press('保存');
  expect(shown('请选择单位')).toBe(true);
  await press('请选择单位');
  // Without this step the wheel would confirm its first unit; one step on gives the unitId 2
  // expected below.
  turnWheel(0);
  await press('确认');
  type('请输入单价', 'abc');
  await press('保存');
  expect(shown('“abc”不是有效的数字')).toBe(true);
  type('请输入单价', '0');
  await press('保存');
  expect(sent('POST /biz/hl/material/listing/add').at(-1)).toEqual({
    materialId: '',
    materialName: '压舌板',
    materialModal: '其他',
    materialPrice: '0',
    materialCode: '',
    unitId: 2,
  });
  expect(texts(/^单价：/)[0]).toBe('单价：无');
  // The new material stands first in the list, so the first edit button is its own.
  await press('编辑');
  await press('保存');
  expect(shown('请输入单价')).toBe(true);
});

test('the packing of a medicine is typed, or 其他', async () => {
  await signIn('hospital');
  await press('药品目录');
  await press('编辑');
  expect(screen.getByDisplayValue('0.25g×24粒')).toBeTruthy();
  // Typing the word of the other chip leaves this one chosen.
  type('请输入规格型号', '其他');
  expect(screen.getByRole('radio', { name: '自填', checked: true })).toBeTruthy();
  // Tapping 自填 again discards what was typed: the save that follows asks for the packing.
  await press('自填');
  await press('保存');
  expect(shown('请输入规格型号')).toBe(true);
  await press('其他');
  type('请输入注册证号', '国药准字Z1X');
  await press('保存');
  // One request in all, so the save without a packing was stopped in the form. Prices that nobody
  // touched go back as the numbers they came as, not as texts.
  expect(sent('POST /biz/hl/medicine/modify')).toEqual([
    {
      medicineId: 1,
      medicineName: '阿莫西林胶囊',
      medicineSpec: '其他',
      registrationNumber: '国药准字Z1X',
      unitId: 3,
      guidingPrice: 11.2,
      salePrice: 12.8,
      productionAddr: '松湖',
      medicingSort: 10,
      medicineCode: 'YP1001',
    },
  ]);
});

test('a patient needs a name, a number and an insurance type', async () => {
  await signIn('store');
  await press('病患信息');
  await press('新增');
  type('请输入病患姓名', '方寒梅');
  type('请输入身份证号', '99010119900101002X');
  await press('保存');
  expect(shown('请输入医保类型')).toBe(true);
  await press('请选择医保类型');
  // Confirming without turning the wheel takes its first entry, the insurance type with id 1.
  await press('确认');
  await press('保存');
  // Fields that nobody filled in don't stop the save: texts go out empty, and gender, marital
  // state and birth date with the values the form begins with.
  expect(sent('POST /biz/hl/sick/person/add')).toEqual([
    {
      sickPersonId: '',
      sickPersonName: '方寒梅',
      gender: 'M',
      idCard: '99010119900101002X',
      contactTel: '',
      medicalCardNo: '',
      socialSecurityCardNo: '',
      medicalInsuranceTypeId: 1,
      birthDate: dayAfter(0),
      maritalFlag: 'Y',
      job: '',
      workUnits: '',
      hospitalId: '',
    },
  ]);
  expect(texts(/^姓名：/)[0]).toBe('姓名：方寒梅');
});

test('what no chip has is saved as the first one’s', async () => {
  await signIn('hospital');
  const [patient] = service.db.rows(patients);
  // The rows are the service's own objects, not copies. The change reaches the form through the
  // service, and the saved values can be read from the same object afterwards.
  Object.assign(patient, { gender: 'X', maritalFlag: '' });
  // Neither 'X' nor the empty text belongs to a chip, so the form has to fall back to its first
  // ones, 'M' and 'Y'.
  await open('HLSickPersonAdd', { sickPersonId: 1 });
  await press('保存');
  expect(patient).toMatchObject({ gender: 'M', maritalFlag: 'Y', hospitalId: 1 });
});

test('a doctor added from the list of all has no department', async () => {
  await signIn('hospital');
  await press('医生设置');
  expect(sent('POST /biz/hl/doctor/list')[0]).toMatchObject({ departmentId: '', searchKeyWord: '' });
  await press('新增');
  type('请输入医生姓名', '柳如烟');
  type('请输入工号', '1');
  type('请输入联系电话', '2');
  await press('保存');
  // Both ids go out as empty texts, since the doctor gets a campus through a department and none
  // was chosen.
  expect(sent('POST /biz/hl/doctor/add')[0]).toMatchObject({ departmentId: '', hospitalId: '' });
  expect(texts(/^所属科室：/)[0]).toBe('所属科室：无');
});

describe('the service', () => {
  // Runs after the harness's own beforeEach, which has started a new service and emptied the
  // cookies, so a login is needed each time.
  beforeEach(() => login('hospital'));

  // Each id belongs to an entry that other sample rows still refer to, and the message has to name
  // what refers to it.
  test.each([
    ['/biz/hl/hospital', { hospitalId: 3 }, '仍有科室关联该院区，不能删除'],
    ['/biz/hl/department', { departmentId: 1 }, '仍有医生关联该科室，不能删除'],
    ['/biz/portal/unit', { unitId: 2 }, '仍有物资关联该单位，不能删除'],
    ['/biz/hl/medical/insurance/type', { medicalInsuranceTypeId: 1 }, '仍有病患关联该医保类型，不能删除'],
  ])('keeps what others name: %s', async (path, id, message) => {
    expect(await request('DELETE', `${path}/delete`, id)).toMatchObject({ code: 400, message });
  });

  // Supplier 1 is held by medicine documents and supplier 2 by supply documents, so each is asked
  // to change to the type that its documents rule out.
  test.each([
    [1, 'P', '药品出入库单'],
    [2, 'M', '出入库单'],
  ])('lets supplier %i become no %s while documents name it', async (supplierId, supplierType, named) => {
    const path = '/biz/portal/supplier/modify';
    expect(await post(path, { supplierId, supplierType })).toEqual({
      code: 400,
      message: `仍有${named}关联该供货单位，不能修改单位分类`,
      data: null,
    });
    // A change that leaves the type out is accepted although the documents are still there.
    expect(await post(path, { supplierId, supplierName: '新名' })).toMatchObject({ code: 200 });
    // Both tables are emptied so that the same steps free either supplier; the change refused
    // above must then succeed.
    service.db.removeWhere(medicineIns, () => true);
    service.db.removeWhere(supplyIns, () => true);
    expect(await post(path, { supplierId, supplierType })).toMatchObject({ code: 200 });
  });

  test('lets a campus go once its pharmacy has moved, with all that it took in and gave out', async () => {
    // The pharmacies get new names because a name is unique within a campus: campus 1 has a 门诊药房
    // already, and pharmacy 4 bears the same name.
    for (const pharmacyId of [4, 5])
      await post('/biz/hl/pharmacy/modify', { pharmacyId, pharmacyName: `东${pharmacyId}`, hospitalId: 1 });
    // Departments and patients would also keep the campus from being deleted, so they are moved
    // directly in the rows.
    for (const department of service.db.rows(hospitalDepartments)) department.hospitalId = 1;
    for (const patient of service.db.rows(patients)) patient.hospitalId = 1;
    expect(await request('DELETE', '/biz/hl/hospital/delete', { hospitalId: 2 })).toMatchObject({ code: 200 });
    const asked = { pharmacyId: 4, hospitalId: 1, medicineId: 1 };
    // Matching against a list of one also fixes its length: the stock of pharmacy 4 is found
    // exactly once, now under campus 1.
    expect((await post('/biz/hl/medicine/inventory/list', asked)).data.dataList).toMatchObject([asked]);
  });

  test('forgets the keepers of a department that goes, and no others', async () => {
    const { db } = service;
    // Doctors, and the supply documents removed below, would block the deletion, so they are out
    // of the way before it is tried.
    for (const doctor of db.rows(doctors)) if (doctor.departmentId === 1) doctor.departmentId = 2;
    db.removeWhere(supplyIns, () => true);
    db.removeWhere(supplyOuts, () => true);
    expect(await request('DELETE', '/biz/hl/department/delete', { departmentId: 1 })).toMatchObject({ data: true });
    expect(db.rows(storeKeepers).map(({ ownerId }) => ownerId)).toEqual([2, 3]);
    await login('ward');
    // Keeping no department is no error: the answer is still 200, with null as its data.
    expect(await post('/biz/hl/department/store/keeper/rel/keepRel')).toMatchObject({ code: 200, data: null });
  });

  test('finds a pharmacy by its name within its campus, where the name is unique', async () => {
    const find = (hospitalId: number) =>
      post('/biz/hl/pharmacy/getPharmacyByName', { pharmacyName: '门诊药房', hospitalId });
    // The same name leads to pharmacy 1 in the first campus and to pharmacy 4 in the second, so
    // the campus has to be part of the search.
    expect([(await find(1)).data.pharmacyId, (await find(2)).data.pharmacyId]).toEqual([1, 4]);
    const twin = { pharmacyName: '门诊药房', pharmacyAddr: '三层' };
    expect(await post('/biz/hl/pharmacy/add', { ...twin, hospitalId: 2 })).toMatchObject(refused);
    expect(await post('/biz/hl/pharmacy/add', { ...twin, hospitalId: 3 })).toMatchObject({ code: 200 });
  });

  test('lets a doctor move with the department', async () => {
    const [department] = service.db.rows(hospitalDepartments);
    // The department alone is changed, yet its doctor must afterwards be read with the new campus,
    // both its id and its name.
    await post('/biz/hl/department/modify', { ...department, hospitalId: 2 });
    const { data } = await post('/biz/hl/doctor/get', { doctorId: 1 });
    expect(data).toMatchObject({ departmentId: 1, hospitalId: 2, hospitalName: '城东分院' });
  });
});
