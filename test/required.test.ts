/*
 * Posts add requests to the service and checks that it refuses them while anything required is
 * lacking or wrong, and accepts them once the least complete body is sent. A table drives most of
 * this: each row names the user to log in as, the path, the least body, wrong values to lay over
 * it and fields sent beside it. The shared helper sends one fault per request, and the correct
 * request follows only after all refusals. That order matters, because a password change, for one,
 * can use its old password only until it succeeds. Registration has its own test, as it depends on
 * a code that an earlier request stores.
 */
import { smsCodes } from '../service/account/tables';
import { login, post, refused, service } from './harness';

/**
 * The sex code L passes here, while the row that uses this body expects X to be refused.
 */
const member = { staffName: '苗小禾', staffSex: 'L' };
/**
 * The teaching time is one string, start and end joined by " - ". Its row swaps in a bare " - ",
 * which isn't blank but names no times, and "10:10 - 08:30", which ends before it starts.
 */
const lesson = { courseId: 18, departmentId: 7, teachingDate: '2030-03-01', teachingTime: '08:30 - 10:10' };

/**
 * Shared by the four material storage forms, in and out, for both the store and the ward. Amounts
 * travel as strings. A wrong value replaces the whole list, as with the amount "-2", since faults
 * are merged at the top level only.
 */
const supplies = [{ materialId: 1, materialAmount: '1' }];

/** What each form saves at least; any of it left out or blank is refused, and so is each of the wrong values. */
test.each<[user: string, path: string, least: object, wrong?: object[], beside?: object]>([
  ['admin', '/biz/org/add', { orgName: '江左商会' }],
  [
    'admin',
    '/biz/tenant/add',
    {
      tenantName: '沙洲制砖厂',
      tenantContact: '章敏',
      tenantTel: '13900000701',
      userCode: '13900000701',
      userPwd: '1234567',
      editDeleteTimeLimit: '168',
      menuTypes: 'M',
    },
    [{ tenantAbbreviation: '七个字的短名称' }, { editDeleteTimeLimit: -1 }, { adjustFactor: '-5' }],
  ],
  ['brick', '/biz/role/add', { roleName: '统计员' }],
  ['brick', '/biz/role/role_user_add', { userName: '章敏', userCode: '13900000702' }, [], { roleId: 3 }],
  ['brick', '/biz/enterprise/add', { enterpriseName: '青岭物流有限公司' }],
  ['brick', '/biz/production/line/add', { productionLineName: '三车间' }],
  ['brick', '/biz/working/shift/add', { shiftName: '丙班', productionLineId: 1, shiftType: 'A' }, [{ shiftType: 'X' }]],
  ['brick', '/biz/portal/staff/add', member, [{ staffSex: 'X' }]],
  ['brick', '/biz/department/add', { departmentName: '财务部' }],
  [
    'brick',
    '/biz/job/add',
    { departmentId: 1, jobName: '统计员', jobAmount: '2', powerLevel: '3' },
    [{ jobAmount: -1 }, { jobAmount: 1.5 }, { jobAmount: '二' }],
  ],
  ['brick', '/biz/tenant/config/add', { paramCode: 'SERVICE_HOTLINE', paramValue: '400-000-0000' }],
  ['brick', '/biz/suggest/feedback/add', { feedbackContent: '很好用' }],
  ['brick', '/biz/user/account/change/pwd', { oldUserPwd: '1234567', userPwd: '7654321' }],
  ['brick', '/biz/audit/config/add', { auditConfigName: '付款审批', auditTypeCode: 'PAYMENT_AUDIT' }],
  ['brick', '/biz/audit/node/add', { auditConfigId: 1, nodeName: '终审', userId: 2 }],
  [
    'brick',
    '/biz/verify/item/template/add',
    { templateItemName: '尺寸合格率', standardType: 'I' },
    [{ standardType: 'X' }],
  ],
  ['brick', '/biz/verify/standard/add', { orderId: 18, standardType: 'I' }, [{ orderId: 2 }, { orderId: 1 }]],
  [
    'brick',
    '/biz/verify/result/add',
    { standardId: 1, standardType: 'I', verifyDate: '2030-03-01', reportDate: '2030-03-01', verifyAmount: '5' },
    [{ standardId: 2 }, { standardType: 'E' }, { verifyAmount: '五' }],
  ],
  ['brick', '/biz/payment/class/add', { paymentClassName: '培训费' }],
  [
    'brick',
    '/biz/payment/apply/audit/add',
    {
      paymentApplyName: '轴承款',
      customerId: 101,
      paymentClassId: 1,
      paymentDate: '2030-03-01',
      paymentAmount: '20',
      paymentMode: 'E',
    },
    [{ paymentAmount: '-20' }, { paymentMode: 'X' }],
  ],
  ['brick', '/biz/daily/add', { dailyDate: '2030-03-01', finishedWork: '排产', workPlan: '复检', dailyState: '0AA' }],
  ['brick', '/biz/harvest/add', { harvestTitle: '换模', harvestContent: '更快', visible: 'Y', harvestState: '0AA' }],
  ['brick', '/biz/harvest/discuss/add', { harvestId: 1, discussContent: '好' }],
  [
    'brick',
    '/biz/customer/lead/add',
    { customerName: '梅坞钢厂', contactPerson: '江一帆', jobTitle: '总工程师', contactTel: '0571-1234' },
  ],
  [
    'brick',
    '/biz/lead/operate/add',
    {
      leadId: 23,
      operateType: 'A',
      operateResult: 'F',
      contactPerson: '江一帆',
      jobTitle: '总工程师',
      contactTel: '0571-1234',
    },
    [{ operateType: 'X' }, { operateResult: 'FW' }],
  ],
  ['brick', '/biz/sale/opportunity/add', { opportunityName: '南屏一期', leadId: 8 }],
  [
    'brick',
    '/biz/promotion/plan/add',
    { planTitle: '回访', belongClass: '1', planContent: '三家' },
    [{ belongClass: '9' }],
  ],
  ['brick', '/biz/track/detail/add', { trackType: 'PP', trackFkId: 4, trackRemark: '去了两家' }],
  ['college', '/biz/course/add', { courseName: '焊工', courseLevel: 'L1', scene: 'D' }],
  ['college', '/biz/course/scheduling/add', lesson, [{ teachingTime: ' - ' }, { teachingTime: '10:10 - 08:30' }]],
  [
    'college',
    '/biz/exam/config/add',
    { examDate: '2030-03-01', examTime: '10:00-12:00', examPeoplesLimit: '5' },
    [{ examPeoplesLimit: -1 }, { examPeoplesLimit: 2.5 }],
  ],
  [
    'college',
    '/biz/exam/apply/add',
    {
      examId: 18,
      examPersonName: '林婉清',
      examPersonPhoto: 'portrait.png',
      contactNbr: '13900000301',
      identityCardNbr: '33000020050212001X',
      registrationNumber: '2024010',
      examCourse: 'F1',
      examPersonEmail: 'lin@example.com',
    },
  ],
  ['college', '/biz/point/config/add', { pointClassId: 2, pointConfigAlias: '满勤', pointConfigValue: '5' }],
  ['college', '/biz/point/reward/add', { userId: 10, staffId: 48, rewardPointValue: '5', rwardPointDesc: '满勤' }],
  [
    'college',
    '/biz/point/exchange/config/add',
    { exchangeGoodsName: '台历', exchangePointValue: '0' },
    [{ exchangePointValue: '-5' }],
  ],
  [
    'hospital',
    '/biz/hl/department/add',
    {
      hospitalId: 1,
      departmentName: '营养科',
      departmentLocation: '二楼',
      departmentRatedBed: '0',
      departmentExtraBed: '0',
      logisticsFlag: 'N',
    },
    [{ departmentRatedBed: 1.5 }],
  ],
  [
    'hospital',
    '/biz/hl/material/listing/add',
    { materialName: '棉签', materialModal: '盒', unitId: 1, materialPrice: '0.5' },
    [{ materialPrice: -1 }],
  ],
  [
    'hospital',
    '/biz/hl/medicine/add',
    { medicineName: '茶碱片', medicineSpec: '盒', unitId: 1, guidingPrice: '5' },
    [{ guidingPrice: -1 }],
  ],
  [
    'store',
    '/biz/hl/storage/in/add',
    { storageOutFlag: 'M', sourceId: 1, supplierId: 2, operator: '石磊', hlStorageInDetailDTOList: supplies },
    [{ sourceId: 2 }, { supplierId: 1 }, { hlStorageInDetailDTOList: [{ materialId: 1, materialAmount: '-2' }] }],
  ],
  [
    'ward',
    '/biz/hl/storage/in/add',
    {
      storageOutFlag: 'D',
      sourceId: 2,
      departmentId: 1,
      storageInDate: '2030-03-01',
      hlStorageInDetailDTOList: supplies,
    },
    [{ sourceId: 3 }, { supplierId: 1 }],
  ],
  [
    'store',
    '/biz/hl/storage/out/add',
    {
      storageOutFlag: 'M',
      toDepartmentId: 1,
      storageOutTypeId: 1,
      carrier: '万福来',
      recipient: '叶思敏',
      hlStorageOutDetailDTOList: supplies,
    },
  ],
  [
    'ward',
    '/biz/hl/storage/out/add',
    {
      storageOutFlag: 'D',
      departmentId: 1,
      recipient: '丁香兰',
      storageOutDate: '2030-03-01',
      storageOutUsage: 'A',
      hlStorageOutDetailDTOList: supplies,
    },
    [{ storageOutUsage: 'X' }],
  ],
  [
    'store',
    '/biz/hl/medicine/storage/in/add',
    {
      supplierId: 1,
      hospitalId: 1,
      pharmacyId: 1,
      operator: '石磊',
      hlMedicineStorageInDetailDTOList: [{ medicineId: 1, amount: '1' }],
    },
    [{ supplierId: 2 }, { pharmacyId: 4 }, { hlMedicineStorageInDetailDTOList: [{ medicineId: 1, amount: '-2' }] }],
  ],
  [
    'store',
    '/biz/hl/medicine/storage/out/add',
    {
      storageOutDate: '2030-03-01',
      sickPersonId: 1,
      diagnosisResult: '贫血',
      doctorId: 1,
      hospitalId: 1,
      pharmacyId: 1,
      hlMedicineStorageOutDetailDTOList: [
        { medicineId: 1, totalAmount: '1', everyTimeAmount: '2粒', frequency: '1天3次' },
      ],
    },
    [{ hlMedicineStorageOutDetailDTOList: [{ medicineId: 1, totalAmount: '1', everyTimeAmount: '2粒' }] }],
  ],
])('%s saves by %s no less than the form asks for', async (user, path, least, wrong = [], beside = {}) => {
  // Has to come first, because the requests below are made as this user and the rows differ in who
  // may use the form.
  await login(user);
  // Only the keys of the least body are blanked. What stands beside it goes along with every
  // request untouched: adding a user to a role always sends roleId 3, while userName and userCode
  // give two faults each, so four refusals.
  await refuseFaults(path, { ...beside, ...least }, Object.keys(least), wrong);
  // Shows that the refusals came from the faults: the same body without any fault is accepted, and
  // so would not have been refused for another reason.
  expect(await post(path, { ...beside, ...least })).toMatchObject({ code: 200 });
});

/**
 * Expects a body that is correct as it stands, and a user already logged in where the path needs
 * one. Any fault that the service accepted would fail the test here, before the caller goes on to
 * the correct request.
 */
async function refuseFaults(path: string, body: object, required: string[], wrong: object[] = []) {
  // Two faults for each required key: the value missing, and a single space, which a check for
  // mere presence or for an empty string would let through.
  const lacking = required.flatMap((key) => [{ [key]: undefined }, { [key]: ' ' }]);
  // One fault at a time, so that no fault can hide behind another that is refused already. For the
  // code request below that makes two keys times two, plus one wrong number: five requests.
  for (const fault of [...lacking, ...wrong]) {
    // The fault is spread last so that it overrides the good value, even when it sets the key to
    // undefined.
    const reply = await post(path, { ...body, ...fault });
    // The fault stands on both sides only to appear in the failure message, which would otherwise
    // not tell which request got the reply. The reply may carry more than the refusal's own
    // fields.
    expect({ fault, reply }).toEqual({ fault, reply: expect.objectContaining(refused) });
  }
}

// Runs without a login. The steps depend on each other: the number must be sent a code before an
// account can be registered with it.
test('a stranger registers with all that the form asks for', async () => {
  jest.spyOn(console, 'log').mockReturnValue(); // the code, as the phone gets it
  const request = { tenantId: 2, accNbr: '13900000703', moduleCode: 'R' };
  const send = '/biz/user/send_verification_sms_by_module_code';
  // The moduleCode is sent but not listed as required, so nothing is claimed here about leaving it
  // out.
  await refuseFaults(send, request, ['tenantId', 'accNbr'], [{ accNbr: '12345' }]);
  await post(send, request);
  // Reads the code straight from the table, as the reply isn't used for it. This takes the first
  // row, so no other code may be stored ahead of this one.
  const verificationCode = service.db.rows(smsCodes)[0].code;
  // The number is taken from the request above, so that the account is registered with the number
  // that the code was sent to.
  const account = { tenantId: 2, userCode: 'min', userPwd: '7654321', userName: '章敏', userNbr: request.accNbr };
  // Five account fields and the code make twelve faulty requests, all refused.
  await refuseFaults('/biz/user/register', { ...account, verificationCode }, [
    ...Object.keys(account),
    'verificationCode',
  ]);
  // Uses the same code as the twelve refusals before it, so a refused registration must not use
  // the code up.
  expect(await post('/biz/user/register', { ...account, verificationCode })).toMatchObject({ code: 200 });
});
