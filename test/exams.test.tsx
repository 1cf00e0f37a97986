import { fireEvent, screen } from '@testing-library/react-native';
import { accounts } from '../service/account/tables';
import { routes } from '../service/areas';
import type { Route } from '../service/core/call';
import { daysAgo } from '../service/core/time';
import { earnByShare } from '../service/learning/ledger';
import { examApplications, exams, pointRules, rewards } from '../service/learning/tables';
import { staff } from '../service/organisation/tables';
import { saveImage, uploadImageLibrary, type ApiResponse } from '../src/common';
import { alertText, answer, login, post, press, request, sent, service, shown, signIn, texts, type } from './harness';

jest.mock('../src/common/device/images', () => ({ uploadImageLibrary: jest.fn() }));
jest.mock('../src/common/device/pictureFiles', () => ({ saveImage: jest.fn() }));

const refused = (message: string) => ({ code: 400, message });

const newest = () => service.db.rows(examApplications).at(-1)!;

const student = 10;
const studentsStaffId = 48;

test('a student applies for an exam, is rejected, corrects the application and gets the ticket', async () => {
  jest
    .mocked(uploadImageLibrary)
    .mockImplementation(async (_, __, callBack) =>
      callBack({ code: 200, message: '', data: { compressFile: 'photo.png' } }),
    );
  await signIn('student');
  await press('考试报名');
  const inputs = [
    ['请输入身份证号', '33000020050212001X', '请输入身份证号'],
    ['请输入注册号', '2024010', '请输入注册号'],
  ];
  await press('保存');
  expect(shown('请上传证件照')).toBe(true);
  await press('添加图片');
  for (const [placeholder, text, complaint] of inputs) {
    await press('保存');
    expect(shown(complaint)).toBe(true);
    type(placeholder, text);
  }
  await press('F3');
  await press('请选择考试时间');
  expect(shown('请先选择考试日期')).toBe(true);
  await press('请选择考试日期');
  await press('确认');
  await press('保存');
  expect(shown('请选择考试时间')).toBe(true);
  await press('请选择考试时间');
  await press('确认');
  type('请输入邮箱', 'luo@example.com');
  await press('保存');
  const body = {
    examId: 7,
    examPersonName: '罗子涵',
    examPersonPhoto: 'photo.png',
    contactNbr: '13900000302',
    identityCardNbr: '33000020050212001X',
    birthAte: daysAgo(0),
    registrationNumber: '2024010',
    examCourse: 'F3',
    examPersonEmail: 'luo@example.com',
    internalFlag: 'N',
    auditState: '1',
    auditExplain: '',
  };
  expect(sent('POST /biz/exam/apply/add')).toEqual([body]);
  expect(sent('POST /biz/exam/apply/uploading_image')).toEqual([{ applyId: '', examPersonPhoto: 'photo.png' }]);

  screen.unmount();
  await signIn('college');
  await press('报名审核');
  expect(sent('POST /biz/exam/apply/list').at(-1)).toEqual({
    currentPage: 1,
    pageSize: 15,
    excludeParamCode: 'ADMISSION_TICKET_NOTICE',
    auditState: null,
  });
  await press('待审核');
  await press('审核');
  await press('驳回', -1);
  await press('保存');
  expect(shown('请输入审核意见')).toBe(true);
  type('请输入审核意见', '证件照过期');
  await press('保存');
  const { applyId } = newest();
  expect(sent('POST /biz/exam/apply/modify')).toEqual([{ applyId, auditState: '3', auditExplain: '证件照过期' }]);
  expect(newest()).toMatchObject({ ...body, applyId, auditState: '3', auditExplain: '证件照过期' });

  screen.unmount();
  await signIn('student');
  await press('我的报名');
  expect(texts(/^审核意见/)).toEqual(['审核意见：证件照过期']);
  await press('修改');
  await press('保存');
  expect(sent('POST /biz/exam/apply/modify').at(-1)).toEqual({ ...body, applyId });
  expect(texts(/^(待审核|驳回|报名成功)$/)).toEqual(['待审核', '报名成功']);

  await login('college');
  await post('/biz/exam/apply/modify', { applyId, auditState: '4', auditExplain: '' });
  await login('student');
  await press('返回');
  await press('我的报名');
  await press('准考证');
  expect(sent('POST /biz/generate/pdf/exam_ticket')).toEqual([{ currentPage: 1, pageSize: 15, applyId }]);
  const ticket = screen.getAllByLabelText('查看图片').at(-1)!;
  const { uri } = ticket.findByProps({ resizeMode: 'contain' }).props.source;
  const file = await fetch(uri);
  expect([file.status, file.headers.get('content-type')]).toEqual([200, 'image/png']);
  fireEvent(ticket, 'longPress');
  expect(alertText()).toBe('确认 您确定要保存该准考证吗？');
  await answer('确定');
  expect(saveImage).toHaveBeenCalledWith(uri);
  await press('关闭');
  expect(screen.queryByLabelText('关闭')).toBeNull();
});

test('another day takes back the time, and a save waits for the session that the time stands for', async () => {
  const mine = service.db.rows(examApplications).find(({ userId }) => userId === student)!;
  mine.auditState = '3';
  const [{ examDate, examTime }] = service.db.rows(exams);
  await signIn('student');
  await press('我的报名');
  await press('修改');
  await press(examDate);
  await press('取消', -1);
  expect(shown(examTime)).toBe(true);
  await press(examDate);
  await press('确认');
  expect(shown(examTime)).toBe(false);

  service.interfere('/biz/exam/config/getByDateAndTime', { code: 500, message: '系统繁忙' });
  await press('请选择考试时间');
  await press('确认');
  await press('保存');
  expect(texts(/^请选择考试时间$/)).toHaveLength(2); // the field's own words, and the check's
  expect(sent('POST /biz/exam/apply/modify')).toEqual([]);
  await press('请选择考试时间');
  await press('确认');
  await press('保存');
  expect(sent('POST /biz/exam/apply/modify')).toEqual([expect.objectContaining({ examId: 7 })]);
});

describe('the service', () => {
  const application = {
    examId: 9,
    examPersonName: '罗子涵',
    examPersonPhoto: 'a.png',
    contactNbr: '13900000302',
    identityCardNbr: '33000020050212001X',
    registrationNumber: '2024010',
    examCourse: 'F1',
    examPersonEmail: 'luo@example.com',
    auditState: '1',
  };
  const apply = (change: object = {}) => post('/biz/exam/apply/add', { ...application, ...change });

  test('gives a session’s seats once, and those of rejected applications again', async () => {
    await login('college');
    await post('/biz/exam/config/modify', { examId: 18, examPeoplesLimit: '1' });
    const { applyId } = (await apply({ examId: 18 })).data;
    await login('student');
    expect(await apply({ examId: 18 })).toMatchObject(refused('该场考试名额已满，请选择其他时间'));
    await login('college');
    await post('/biz/exam/apply/modify', { applyId, auditState: '3', auditExplain: '重复' });
    await login('student');
    expect(await apply({ examId: 18 })).toMatchObject({ code: 200 });
    await login('college');
    expect(await post('/biz/exam/apply/modify', { applyId, auditState: '4' })).toMatchObject({ code: 400 });
  });

  test('takes no application on the day of the exam, for which a form may have been opened the day before', async () => {
    await login('student');
    const exam = service.db.find(exams, 9)!;
    exam.examDate = daysAgo(0);
    expect(await apply()).toMatchObject(refused('该场考试已停止报名，请选择其他时间'));
    exam.examDate = daysAgo(-1);
    const { applyId } = (await apply()).data;
    exam.examDate = daysAgo(0);
    const corrected = { ...application, applyId, contactNbr: '13911112222' };
    expect(await post('/biz/exam/apply/modify', corrected)).toMatchObject({ code: 200 });
  });

  test('keeps applications to those who made them, and to reviewers', async () => {
    await login('student');
    const { applyId } = (await apply({ auditState: '4', userId: 4 })).data;
    expect(newest()).toMatchObject({ userId: student, auditState: '1' });
    expect(await post('/biz/exam/apply/modify', { applyId, auditState: '4' })).toMatchObject({ code: 400 });
    const others = service.db.rows(examApplications).find(({ userId }) => userId !== student)!.applyId;
    for (const path of ['get', 'modify', 'uploading_image'])
      expect(await post(`/biz/exam/apply/${path}`, { applyId: others })).toMatchObject(refused('该报名信息不存在'));
    const names = (reply: ApiResponse<any>) => [
      ...new Set(reply.data.dataList.map((row: { examPersonName: string }) => row.examPersonName)),
    ];
    expect(names(await post('/biz/exam/apply/list'))).toEqual(['罗子涵']);
    // The college has corrected the name since.
    expect(names(await post('/biz/exam/apply/list', { examPersonName: '罗梓涵' }))).toEqual(['罗子涵']);

    await login('college');
    expect(names(await post('/biz/exam/apply/list'))).toHaveLength(12);
    expect(names(await post('/biz/exam/apply/list', { examPersonName: '罗子涵' }))).toEqual(['林婉清']);
    await post('/biz/exam/apply/modify', { applyId, auditState: '4' });
    await login('student');
    for (const path of ['modify', 'uploading_image'])
      expect(await post(`/biz/exam/apply/${path}`, { applyId })).toMatchObject(refused('报名已通过，不能修改'));
  });

  test('has one session for a day and time, names each day once, and keeps sessions in use', async () => {
    await login('college');
    const [{ examDate, examTime }] = service.db.rows(exams);
    const exam = { examDate, examTime, examPeoplesLimit: 5 };
    expect(await post('/biz/exam/config/add', exam)).toMatchObject(refused('该日期和时间已有考试'));
    const days = (await post('/biz/exam/config/examDateList', { searchDate: daysAgo(-1) })).data;
    expect(days.map((day: { examDate: string }) => day.examDate)).toEqual(
      [2, 5, 8, 11, 14, 17].map((n) => daysAgo(-n)),
    );
  });
});

describe('points', () => {
  const pointsOf = async (staffId: number) => (await post('/biz/portal/staff/get', { staffId })).data.pointTotalValue;

  test('are awarded by hand, and follow the reward', async () => {
    await signIn('college');
    await press('积分奖励');
    await press('新增');
    await press('选择员工');
    await press('确定');
    type('请输入奖励积分', '25');
    type('请输入积分描述', '运动会志愿者');
    await press('保存');
    expect(shown('该用户没有员工档案，请先在“员工管理”中以其手机号添加')).toBe(true);
    await press('林婉清');
    await press('罗子涵');
    await press('确定');
    await press('保存');
    const body = { staffId: studentsStaffId, userId: student, rewardPointValue: '25', rwardPointDesc: '运动会志愿者' };
    expect(sent('POST /biz/point/reward/add')[1]).toEqual({ rewardId: '', ...body });
    expect(await pointsOf(studentsStaffId)).toBe(115);
    await press('编辑');
    await press('罗子涵');
    expect(shown('查询')).toBe(false);
    type('请输入奖励积分', '5');
    await press('保存');

    screen.unmount();
    await signIn('student');
    await press('我的积分');
    expect(shown('我的积分余额：95')).toBe(true);
    expect(texts(/^(积分描述|获得积分|积分余额)：/).slice(0, 6)).toEqual([
      '积分描述：运动会志愿者',
      '获得积分：5',
      '积分余额：95',
      '积分描述：全月无缺勤',
      '获得积分：10',
      '积分余额：90',
    ]);
    await press('返回');

    await press('积分商城');
    await press('兑换', 3);
    expect(alertText()).toBe('提示 累计积分不足，您当前累计积分为95');
    await press('兑换', 1);
    expect(alertText()).toBe('确认 您当前累计积分为95，您确定要兑换吗？');
  });

  test('are no user’s without a staff record', async () => {
    await signIn('college');
    await press('我的积分');
    expect([shown('我的积分余额：0'), shown('暂无数据')]).toEqual([true, true]);
    expect([...sent('POST /biz/point/record/list'), ...sent('POST /biz/portal/staff/get')]).toEqual([]);
  });

  test('come once for each way in which a report is shared, as the rule is then', async () => {
    const share: Route = (call) => earnByShare(call, Number(call.body.dailyId), String(call.body.scen));
    routes.set('POST /biz/test/share', share);
    const { staffId } = (await login('planner')).data;
    const before = await pointsOf(staffId);
    const earned = async (dailyId: number, scen: string) => {
      await post('/biz/test/share', { dailyId, scen });
      return (await pointsOf(staffId)) - before;
    };
    expect(await earned(1, '1')).toBe(5);
    expect(await earned(1, '1')).toBe(5);
    expect(await earned(1, '0')).toBe(10);
    const [rule] = service.db.rows(pointRules);
    rule.pointConfigValue = 7;
    expect(await earned(2, '0')).toBe(17);
    service.db.remove(pointRules, rule);
    expect(await earned(3, '0')).toBe(17);
    await post('/biz/portal/staff/modify', { staffId, pointTotalValue: 900 });
    expect(await pointsOf(staffId)).toBe(before + 17);
    expect(service.db.find(staff, staffId)).not.toHaveProperty('pointTotalValue', 900);
  });

  test('of a share go with its report', async () => {
    const { staffId } = (await login('planner')).data;
    const report = { dailyDate: daysAgo(0), finishedWork: '排产', workPlan: '复检', dailyState: '0AA' };
    const { dailyId } = (await post('/biz/daily/add', report)).data;
    const before = await pointsOf(staffId);
    await post('/biz/daily/addDailySharePoint', { dailyId, scen: '1' });
    expect(await pointsOf(staffId)).toBe(before + 5);
    await request('DELETE', '/biz/daily/delete', { dailyId });
    expect(await pointsOf(staffId)).toBe(before);
  });

  test('keep their staff record, and a reward keeps whose it is', async () => {
    await login('brick');
    expect(await request('DELETE', '/biz/portal/staff/delete', { staffId: 8 })).toMatchObject(
      refused('该员工已有积分记录，不能删除'),
    );
    const [{ rewardId }] = service.db.rows(rewards);
    for (const other of [{ userId: 2 }, { staffId: 1 }])
      expect(await post('/biz/point/reward/modify', { rewardId, ...other })).toMatchObject(
        refused('不能更改已奖励的员工'),
      );
    await login('planner');
    const reward = { userId: 7, staffId: 8, rewardPointValue: 900, rwardPointDesc: '加班' };
    expect(await post('/biz/point/reward/add', reward)).toMatchObject(refused('没有权限进行该操作'));
    expect(await request('DELETE', '/biz/point/reward/delete', { rewardId })).toMatchObject(
      refused('没有权限进行该操作'),
    );
  });

  test.each([
    ['account', 'staff record'],
    ['staff record', 'account'],
  ])('can be had by a new %s that finds the %s of the same phone', async (first) => {
    await login('brick');
    const phone = '13900000702';
    const addAccount = () => post('/biz/role/role_user_add', { roleId: 3, userName: '章敏', userCode: phone });
    const addStaff = () => post('/biz/portal/staff/add', { staffName: '章敏', staffSex: 'L', staffTel: phone });
    const steps = [addAccount, addStaff];
    for (const add of first === 'account' ? steps.toReversed() : steps) await add();
    const { staffId } = service.db.rows(staff).at(-1)!;
    const user = service.db.rows(accounts).at(-1)!;
    expect(user.staffId).toBe(staffId);
    await request('DELETE', '/biz/portal/staff/delete', { staffId });
    expect(user.staffId).toBeNull();
  });
});

test('an account never shares the staff record of another with the same phone', async () => {
  await login('brick');
  const { staffId, userNbr } = service.db.rows(accounts).find((one) => one.tenantId === 2 && one.staffId)!;
  const { staffTel } = service.db.find(staff, staffId)!;
  expect(staffTel).toBe(userNbr);
  await post('/biz/role/role_user_add', { roleId: 3, userName: '路人', userCode: staffTel });
  const added = service.db.rows(accounts).at(-1)!;
  expect([added.userName, added.staffId ?? null]).toEqual(['路人', null]);
});

test('what anyone leaves on the contact page is read by the operator alone', async () => {
  const form = { userName: '柳青禾', tel: '13900000999', remark: '' };
  expect(await post('/biz/portal/info/add', { ...form, tel: ' ' })).toMatchObject({ code: 400 });
  await post('/biz/portal/info/add', form);
  await signIn('admin');
  await press('表单收集');
  expect(texts(/^(姓名|联系方式|留言内容)：/).slice(0, 3)).toEqual([
    '姓名：柳青禾',
    '联系方式：13900000999',
    '留言内容：无',
  ]);
  await login('brick');
  expect((await post('/biz/portal/info/list')).data.dataList).toEqual([]);
});
