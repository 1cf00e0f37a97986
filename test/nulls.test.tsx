/*
 * Feeds screens replies that are sparse or failed and checks that they still show something
 * readable. A test signs in, hands service.interfere the reply for one path, opens the screen that
 * asks for it and reads the texts. An interference replaces a single reply; the next request is
 * answered by the service itself, which is what lets a retry succeed.
 */
import { Alert } from 'react-native';
import { tenantSettings } from '../service/organisation/tables';
import { constants, type LoginUser, type RouteName } from '../src/common';
import { alertText, open, press, sent, service, shown, signIn, texts, type } from './harness';

// What a reply may lack: lists, records and names in its rows, or all of it; and ids that are texts in it.

const of = (row: object) => ({
  code: 200,
  message: '操作成功',
  data: { dataList: [row], currentPage: 1, totalPage: 1, totalRecord: 1 },
});

/**
 * The gap lies one level down, in a detail of the car, and has to end up as 砖型：无.
 */
const kilnCar = { kilnCarId: 1, kilnCarName: '6', spEncastageDetailDTOList: [{ detailId: 1, brickTypeName: null }] };

// Some rows leave fields out altogether: a student with just a name has 综合绩点 0, and a flow with
// flowStartValue 7 alone shows 7.
test.each<[RouteName, path: string, row: object, seen: string]>([
  ['WarmRecordList', '/biz/warm/record', { kilnCarName: '6', warmEaraRecordList: null }, '6'],
  ['UnLoadedKilnList', '/biz/unloaded/kiln/record', { kilnCarName: null, spUnloadedKilnDetailDTOList: null }, '窑车'],
  ['EncastageList', '/biz/encastage/record', { spEncastageDetailDTOList: null }, '合计重量：无'],
  ['UnLoadedKilnAdd', '/biz/kiln/car', kilnCar, '砖型：无'],
  ['MyBacklogDailyList', '/biz/daily/audit/task', { auditScore: null, zqDailyDTO: null }, '提交人：无'],
  ['MyDoneDailyList', '/biz/daily/audit/task', { auditScore: 9, zqDailyDTO: null }, '提交人：无'],
  ['AddWarmRecord', '/biz/warm/area', { warmAreaId: 1, warmAreaName: null }, '新增温度'],
  ['NaturalGasFlowMgrList', '/biz/natural/gas/flow/page', { flowStartValue: 7 }, '本班用气量：7'],
  ['CollegStudentList', '/biz/cr/staff/student', { staffName: '施雨桐' }, '综合绩点：0'],
])('%s shows a row that holds null or lacks what it could tell', async (route, path, row, seen) => {
  await signIn('brick');
  service.interfere(`${path}/list`, of(row));
  await open(route);
  // Compared as a pair, so a failure prints the stray texts along with whether the wanted one was
  // there.
  expect([shown(seen), texts(/null|undefined|NaN/)]).toEqual([true, []]);
});

test.each<[RouteName, params: object]>([
  ['HlMaterialInventoryDetailList', { materialId: 1, materialName: null, storageOutFlag: 'M' }],
  ['HLMedicineInventoryDetailList', { medicineId: 1, medicineName: null }],
])('%s writes nothing for a name that is null', async (route, params) => {
  await signIn('hospital');
  await open(route, params as never);
  expect(texts(/^物资名称：/)).toEqual(['物资名称：']);
});

test('a campus without a name can be chosen', async () => {
  await signIn('hospital');
  service.interfere('/biz/hl/hospital/list', of({ hospitalId: 7, hospitalName: null }));
  await open('HLDepartmentAdd');
  await press('请选择所属院区');
  await press('确认');
  type('请输入科室名称', '急诊科');
  await press('保存');
  // The complaint about the next field, the location, proves that the campus with id 7 passed as
  // chosen in spite of its null name.
  expect(shown('请输入科室位置')).toBe(true);
});

test('a document without a file opens nothing', async () => {
  await signIn('brick');
  service.interfere('/biz/document/list', of({ documentId: 1, documentName: '安全规程', documentAccessPath: null }));
  await open('DocumentLibraryMgrList');
  await press('查看');
  expect(shown('该文档还没有文件')).toBe(true);
  expect(Alert.alert).not.toHaveBeenCalled();
});

test('a report without a date can be shared', async () => {
  await signIn('brick');
  service.interfere('/biz/daily/list', of({ dailyId: 1, dailyDate: null, dailyState: '0AA' }));
  await open('DailyList');
  await press('分享');
  await press('微信朋友圈');
  // An error over the null date would keep this alert from coming.
  expect(alertText()).toContain('不支持分享到微信');
});

test('a department whose members come as null has none', async () => {
  await signIn('college');
  // Here the list itself is null, not a field in its rows.
  service.interfere('/biz/score/get_same_department_staff_score', { code: 200, message: '', data: null });
  await open('ScoreMgrAdd', { courseId: 1, courseName: '机械识图', selDepartmentId: 7, refresh() {} });
  expect(shown('部门没有人啊')).toBe(true);
});

test('what an exam costs stays open where nobody has set it', async () => {
  await signIn('student');
  // With the table empty the rows keep their bare label, and 该配置不存在 must not reach the student.
  // The set folds equal rows, so the number of exams does not matter.
  service.db.removeWhere(tenantSettings, () => true);
  await press('我的报名');
  expect([new Set(texts(/^收费详情：/)), shown('该配置不存在')]).toEqual([new Set(['收费详情：']), false]);
});

const failed = { code: 500, message: '系统繁忙' };
const retry = '加载失败，点击重试';

// `missing` is a text that appears once the data has loaded, so the retry must swap it with the
// failure notice.
test.each<[RouteName, user: string, params: object, path: string, missing: string | RegExp]>([
  ['PaymentApplyAdd', 'keeper', {}, '/biz/payment/class/list', '原料款'],
  ['OrderAdd', 'brick', {}, '/biz/order/position/list', '炉顶'],
  ['OrderStateTracking', 'brick', { orderId: 1 }, '/biz/order/state/record/list', '订单录入'],
  ['ContractProgressDetail', 'brick', { contractId: 1 }, '/biz/contract/progress/get', '收款计划'],
  ['PointRecord', 'student', {}, '/biz/portal/staff/get', /^我的积分余额：/],
  ['ProductSummart', 'brick', {}, '/biz/production/summary/storageOutList', /^本月发货:/],
  ['ProductionQtyQuery', 'brick', {}, '/biz/output/get', '成型产量'],
])('%s tells what failed to load, and asks again', async (route, user, params, path, missing) => {
  await signIn(user);
  service.interfere(path, failed);
  await open(route, params as never);
  expect([shown(retry), shown(missing)]).toEqual([true, false]);
  await press(retry);
  expect([shown(retry), shown(missing)]).toEqual([false, true]);
});

test('taking stock asks again for areas that failed to load', async () => {
  await signIn('brick');
  service.interfere('/biz/storage/location/area/list', failed);
  await open('InventoryLocationQuery');
  // The first press finds no areas, says so and loads them again; the second can then list them.
  await press('库区');
  expect(shown('加载失败，正在重新加载')).toBe(true);
  await press('库区');
  expect(shown('成品一库')).toBe(true);
});

test('nobody answers a task that came without its application', async () => {
  await signIn('planner');
  const bare = { ...of({}), data: { recordId: 1, paymentApplyAuditList: null } };
  // One interference covers one load; two are lined up so that a second load meets the same gap.
  for (let loads = 0; loads < 2; loads++) service.interfere('/biz/audit/node/record/get', bare);
  await open('PaymentAudit', { recordId: 1 });
  expect([shown('加载失败'), shown(retry)]).toEqual([true, true]);
  // Without the application there is nothing to answer, so saving must neither succeed nor clear
  // the failure.
  await press('保存');
  expect([shown(retry), shown('操作成功')]).toEqual([true, false]);
});

describe('who logged in with ids that are texts', () => {
  const signInByTexts = async (userCode: string) => {
    await signIn(userCode);
    // Values under keys ending in Id become texts, 2 turning into "2". Null and 0 pass unchanged,
    // because String(null) would yield the text "null" and look like an id.
    const asText = (key: string, value: unknown) => (/Id$/.test(key) && value ? String(value) : value);
    constants.loginUser = JSON.parse(JSON.stringify(constants.loginUser, asText)) as LoginUser;
  };

  test('begins in the own workshop, with its machines', async () => {
    await signInByTexts('brick');
    await open('WorkingShiftMgrAdd');
    type('请输入班次名称', '夜班');
    await press('保存');
    // toBe is strict, so the workshop has to go out as the number 2 although the user's ids are
    // texts.
    expect(sent('POST /biz/working/shift/add')[0].productionLineId).toBe(2);
    // This time the param is the text, and the machines of workshop 1 must still be matched.
    await open('SemiFinishedAdd', { checkId: 1, productionLineId: '1' as never });
    expect(shown('630吨压机-1')).toBe(true);
  });

  test('holds the own steps of a lead, and sees which orders are made for others', async () => {
    await signInByTexts('sales');
    await press('电邀管理');
    expect(shown('结果')).toBe(true);
    // A new sign-in replaces the user, so the ids have to be turned into texts again.
    await signInByTexts('partner');
    await open('OrderList');
    expect(shown('协助')).toBe(true);
  });
});
