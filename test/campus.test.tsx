/*
 * Runs the campus recruiting screens and the service behind them through the shared harness. The
 * tests for the college and for a recruiter act by label, as a user would, then compare the
 * requests sent and the texts on show with what they should be. The last group skips the screens
 * and posts straight to the service, which must keep its rules whatever a client sends. Many tests
 * prepare or check rows in `service.db` directly, so the ids in them depend on the sample data.
 * Within a test the order of steps matters, since later ones build on rows that earlier ones have
 * written.
 */
import { deflateSync } from 'node:zlib';
import { screen } from '@testing-library/react-native';
import { accounts } from '../service/account/tables';
import { applications, classes, positions, resumes, studentLinks } from '../service/campus/tables';
import { menusOf } from '../service/menus';
import { sampleRoles } from '../service/organisation/samples/roles';
import { enterprises, grants, roles, staff } from '../service/organisation/tables';
import { uploadImageLibrary, type MenuDTO } from '../src/common';
import type { WelcomePageDTO } from '../src/pages/organisation/records';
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
  requests,
  scrollToEnd,
  sent,
  service,
  shown,
  signIn,
  texts,
  turnWheel,
  type,
} from './harness';

// Picking a photo needs a device, so the whole module is replaced. The bare mock does nothing when
// called; a test that wants an upload gives it an implementation first.
jest.mock('../src/common/device/images', () => ({ uploadImageLibrary: jest.fn() }));

/**
 * The paging fields that the lists send along. The export of a résumé carries them too, although
 * it concerns a single student.
 */
const page = (currentPage = 1) => ({ currentPage, pageSize: 15 });
/** The résumé of `student`, and the enterprise of `recruiter` with its rival. */
const student = 48;
const centre = 4;
const rival = 6;
/** The role of both enterprises’ recruiters. */
const recruiters = sampleRoles().find(({ roleName }) => roleName === '招聘专员')!.roleId;

/**
 * Confirms without turning the wheel, so the field takes whatever entry the wheel stands on when
 * it opens. The ids expected after a pick follow from that; a test that needs another entry turns
 * the wheel itself.
 */
const pick = async (field: string) => {
  await press(field);
  await press('确认');
};

describe('the college', () => {
  beforeEach(() => signIn('college'));

  // Each part builds on the one before: the class needs a major, and the student a class. The
  // exact lists of requests also show that no refused save reached the service.
  test('enters a major, a class and a student, who logs in with the phone number', async () => {
    await press('专业管理');
    await press('新增');
    await press('保存');
    expect(shown('请填写专业名称')).toBe(true);
    type('请输入专业名称', '茶艺');
    await press('保存');
    expect(sent('POST /biz/colleg/professional/add')).toEqual([
      { professionalId: '', professionalName: '茶艺', professionalAbbreviation: '', professionalSort: 0 },
    ]);
    // The abbreviation went out empty, yet the list shows one: a blank abbreviation ends up as the
    // full name.
    expect(texts(/^专业简称：茶艺/)).toHaveLength(1);

    await open('CollegClassGradesList');
    await press('新增');
    // The form names one missing field at a time, in this order. Each round saves, reads the
    // complaint and fills just that field, so the next round meets the next complaint.
    for (const [complaint, field] of [
      ['请选择所属角色', '请选择角色'],
      ['请选择所属专业', '请选择专业'],
      ['请选择学历', '请选择学历'],
    ]) {
      type('请输入班级名称', '茶艺2501班');
      await press('保存');
      expect(shown(complaint)).toBe(true);
      await pick(field);
    }
    await press('保存');
    expect(sent('POST /biz/college/class/grades/add')).toEqual([
      {
        classId: '',
        className: '茶艺2501班',
        classAbbreviation: '',
        roleId: 10,
        professionalId: 5,
        education: 'B',
        classSort: 0,
      },
    ]);

    await open('CollegStudentList');
    await press('新增');
    type('请输入学生姓名', '叶小青');
    type('请输入学生联系电话', '13911110000');
    await press('保存');
    expect(shown('请选择所属班级')).toBe(true);
    await pick('请选择所属班级');
    // Text that isn't a number must not pass as a grade; the save is held back, and the single
    // request expected below proves it.
    type('请输入学生绩点', '三');
    await press('保存');
    expect(shown('请输入学生绩点')).toBe(true);
    // The composite point is worked out while typing: 0.29 + 0.8 × 2.3 = 2.13. These values also
    // test the rounding, for in floating point 0.29 × 100 is a little less than 29, and 2.3 × 100
    // a little less than 230.
    type('请输入学生绩点', '0.29');
    type('请输入学生综合能力', '2.3');
    expect(screen.getByDisplayValue('2.13')).toBeTruthy();
    await press('保存');
    // Points travel as whole hundredths, so 0.29 becomes 29 and 2.13 becomes 213. Cutting off the
    // decimals instead of rounding would send 28. The form asked for no role: 10 is the one that
    // was picked for the class above.
    expect(sent('POST /biz/cr/staff/add')).toEqual([
      {
        staffId: '',
        staffName: '叶小青',
        staffTel: '13911110000',
        classId: 4,
        roleId: 10,
        gradePoint: 29,
        comprehensiveAbility: 230,
        comprehensivePoint: 213,
        staffSort: 0,
        personalHonor: '',
        collegeEvaluation: '',
      },
    ]);
    expect(shown('保存完成')).toBe(true);
    // No account was entered separately; the number typed into the student form serves as the user
    // code here.
    expect(await login('13911110000')).toMatchObject({ code: 110000100 });
  });

  test('registers an enterprise with its logo, and its recruiter', async () => {
    const data = { compressFile: 'logo-shop.png' };
    // Hands the form a successful upload at once, with no picker and no network. The file name in
    // `data` must come back as `enterpriseLogo` in the request.
    jest.mocked(uploadImageLibrary).mockImplementation(async (_, __, take) => take({ code: 200, message: '', data }));
    await press('招聘企业');
    await press('新增');
    type('请输入企业名称', '云溪茶社');
    await press('保存');
    expect(shown('请选择企业角色')).toBe(true);
    await press('请选择企业角色');
    // The entry that the wheel opens on isn't the recruiters' role, so `pick` wouldn't do here.
    // One turn brings it to the role that the request below must carry.
    turnWheel(0);
    await press('确认');
    await press('保存');
    expect(shown('请上传企业LOGO')).toBe(true);
    await press('添加图片');
    await press('保存');
    const [enterprise] = sent('POST /biz/enterprise/add');
    expect(enterprise).toEqual({
      enterpriseId: '',
      enterpriseName: '云溪茶社',
      enterpriseAbbreviation: '',
      enterpriseIntroduction: '',
      enterpriseSort: 0,
      roleId: recruiters,
      enterpriseArea: '',
      enterpriseLogo: 'logo-shop.png',
    });

    // Opens the recruiters of the enterprise just added, which has none yet.
    await press('招聘专员');
    expect(shown('暂无数据')).toBe(true);
    await press('新增');
    type('请输入专员姓名', '茶小二');
    type('请输入联系电话', '13911110001');
    // The link leads back to the list, which still knows the role.
    await press('专员管理');
    await press('新增');
    type('请输入专员姓名', '茶小二');
    type('请输入联系电话', '13911110001');
    await press('保存');
    // The form sent an empty id and the service gave out the real one, so it is read from the
    // newest row.
    const { enterpriseId } = service.db.rows(enterprises).at(-1)!;
    // The form was filled in twice but saved once, so one request is right. Role and enterprise
    // weren't typed: they come along from the list, and would be missing if the link back had lost
    // them.
    expect(sent('POST /biz/role/role_user_add')).toEqual([
      { userId: '', userName: '茶小二', userCode: '13911110001', roleId: recruiters, enterpriseId },
    ]);
    expect(texts(/^专员姓名：/)).toEqual(['专员姓名：茶小二']);
    await press('删除');
    await answer('确定');
    expect(shown('暂无数据')).toBe(true);
  });

  // The stored composite of 1950 doesn't follow from the other two points on purpose. Had the form
  // computed it on opening, 19.50 would have given way to 3.50.
  test('sees a student’s points, and computes the composite one anew only when another is typed over', async () => {
    Object.assign(service.db.find(resumes, student)!, {
      gradePoint: 350,
      comprehensiveAbility: null,
      comprehensivePoint: 1950,
      personalHonor: '',
    });
    await press('学生管理');
    type('搜索姓名/班级', '罗子涵');
    await press('搜索');
    // Hundredths are shown without trailing zeros, 350 as 3.5, and a missing point counts as 0.
    expect(texts(/绩点：/)).toEqual(['专业绩点：3.5', '实践绩点：0', '综合绩点：19.5']);
    // Holds back the reply that brings the factor for the composite point until `release` is
    // called, so that the form can be used before it has come.
    const release = late('/biz/tenant/get');
    await press('编辑');
    expect(screen.getByDisplayValue('19.50')).toBeTruthy();
    type('请输入学生绩点', '4.1');
    type('请输入学生综合能力', '80');
    // The form writes a typed point out with two decimals, so 4.1 turns into 4.10.
    expect(screen.getByDisplayValue('4.10')).toBeTruthy();
    await press('保存');
    // Other points were typed but the factor is still on its way, so the old composite no longer
    // fits and a new one can't be computed. Saving now would store points that disagree.
    expect(sent('POST /biz/cr/staff/modify')).toEqual([]);
    await release();
    await press('学院评价');
    // With the factor there, 4.1 + 0.8 × 80 = 68.1, and the value typed before its arrival isn't
    // lost.
    expect(screen.getByDisplayValue('68.10')).toBeTruthy();
    await press('保存');
    expect(sent('POST /biz/cr/staff/modify')).toEqual([
      expect.objectContaining({ gradePoint: 410, comprehensiveAbility: 8000, comprehensivePoint: 6810, classId: 1 }),
    ]);
  });

  // The counterpart of the test above: no point was typed over, so the stored composite still
  // holds and the save needn't wait for the factor.
  test('saves the old composite point before the factor has come', async () => {
    const release = late('/biz/tenant/get');
    await open('CollegStudentAdd', { staffId: student });
    type('请输入学院评价', '好学');
    await press('保存');
    expect(sent('POST /biz/cr/staff/modify')).toHaveLength(1);
    // Lets the held reply arrive while the form is still there, rather than leave it pending when
    // the test ends.
    await release();
  });

  test('doesn’t save a new composite point without the factor', async () => {
    // The request for the factor fails here instead of being late. The first save reports that and
    // loads it again; the second one goes out, as the factor has come by then.
    service.interfere('/biz/tenant/get', { code: 500, message: '系统繁忙' });
    await open('CollegStudentAdd', { staffId: student });
    type('请输入学生绩点', '4');
    await press('保存');
    expect([shown('加载失败，正在重新加载'), sent('POST /biz/cr/staff/modify')]).toEqual([true, []]);
    await press('保存');
    expect(sent('POST /biz/cr/staff/modify')).toHaveLength(1);
  });

  // Each row names a form, the record it opens, the label that the field shows, the lookup that is
  // made to fail, and the key that the field fills in the request. A pick is looked up by its
  // name, so a failed lookup leaves no id for the new label; label and id must both stay the old
  // ones.
  test.each([
    [
      'CollegStudentAdd',
      { staffId: student },
      '机电一体化2401班',
      '/biz/college/class/grades/getClassByName',
      'classId',
    ],
    ['CollegClassGradesAdd', { classId: 1 }, '学生', '/biz/role/getRoleByName', 'roleId'],
    ['PortalEnterpriseAdd', { enterpriseId: centre }, '招聘专员', '/biz/role/getRoleByName', 'roleId'],
  ] as const)('%s keeps what stood before when a pick isn’t found', async (form, params, before, path, key) => {
    await open(form, params as never);
    service.interfere(path, { code: 500, message: '系统繁忙' });
    await press(before);
    // The wheel has to land on another entry than the one on show, or there would be nothing to
    // keep. From 招聘专员 it is turned the other way.
    turnWheel(0, before === '招聘专员' ? 'decrement' : 'increment');
    await press('确认');
    expect([shown('系统繁忙'), shown(before)]).toEqual([true, true]);
    const [id] = Object.values(params);
    const table = { CollegStudentAdd: resumes, CollegClassGradesAdd: classes, PortalEnterpriseAdd: enterprises }[form];
    // The three tables have different row types. The cast merely satisfies the compiler, since one
    // key is read from the row below.
    const stored = service.db.find(table as typeof classes, id)!;
    await press('保存');
    const { body } = requests.findLast(({ call }) => call.endsWith('/modify'))!;
    expect(body[key]).toBe(stored[key as 'classId']);
  });

  test.each([
    ['CollegClassGradesAdd', { classId: 1 }],
    ['PortalEnterpriseAdd', { enterpriseId: centre }],
  ] as const)('%s asks for another role where the old one has gone', async (form, params) => {
    // The records still hold the id of a role that no longer exists. Saving must not send that id
    // back, so no modify request may go out.
    service.db.removeWhere(roles, ({ roleName }) => ['学生', '招聘专员'].includes(roleName));
    await open(form, params as never);
    await press('保存');
    expect(requests.filter(({ call }) => call.endsWith('/modify'))).toEqual([]);
  });
});

describe('a recruiter', () => {
  // Looks the link up anew at each call, because a student may have none until the first bookmark
  // or invitation creates it.
  const linkOf = (staffId: number) =>
    service.db.rows(studentLinks).find((link) => link.staffId === staffId && link.enterpriseId === centre);

  beforeEach(() => signIn('recruiter'));

  test('finds a student, bookmarks and invites them, and exports the résumé', async () => {
    // The newest résumé, which the steps below treat as a student without a link to this
    // enterprise: the requests they expect carry no `collectionId`.
    const fresh = service.db.rows(resumes).at(-1)!.staffId;
    await press('简历查询');
    await scrollToEnd();
    // Reaching the end of the list asks for the second page with the same filters; the page number
    // is all that differs.
    expect(sent('POST /biz/cr/staff/list')).toEqual(
      [1, 2].map((number) => ({
        ...page(number),
        searchKeyWordThree: '',
        enterpriseId: centre,
        qryCollection: 'Y',
      })),
    );
    type('搜索姓名/班级/专业', '熊若溪');
    await press('搜索');
    // The phone number stays hidden in the search. The list of invited students, tested below,
    // does show it.
    expect([shown('专业：数控技术'), shown(/^联系电话/)]).toEqual([true, false]);
    await press('收藏');
    expect(shown('加入收藏成功')).toBe(true);
    await press('邀请面试');
    expect([shown('邀请面试完成'), shown('取消邀请')]).toEqual([true, true]);
    // Bookmark and invitation share one path, each request bearing its own flag alone. So one can
    // be set without touching the other.
    expect(sent('POST /biz/collection/staff/add')).toEqual([
      { staffId: fresh, enterpriseId: centre, collectionStaff: 'Y' },
      { staffId: fresh, enterpriseId: centre, inviteStaff: 'Y' },
    ]);
    await press('导出');
    await answer('确定');
    expect(sent('POST /biz/generate/pdf/student_my_inter_view')).toEqual([{ ...page(), staffId: fresh }]);
    expect(alertText()).toMatch(/\.pdf \?$/);

    // The student is bookmarked already. Another tap must leave the stored flag at 'Y', and the
    // message prepared here must not come on screen.
    service.interfere('/biz/collection/staff/add', { code: 400, message: '不行' });
    await press('收藏');
    expect([shown('不行'), linkOf(fresh)!.collectionStaff]).toEqual([false, 'Y']);
  });

  test('asks before a student leaves the list on show, and invites anew', async () => {
    const link = linkOf(student)!;
    const applied = service.db.rows(applications).filter(({ staffId }) => staffId === student);
    // An application to the enterprise counts as accepting its invitation. With these withdrawn,
    // the attitude rests on the link alone, and the new invitation below can show as unanswered.
    for (const application of applied) application.applyPosition = 'N';
    await press('已邀面试');
    // This field is named with a leading space, unlike the one in the bookmarks further down.
    type(' 搜索姓名/班级/专业', '罗子涵');
    await press('搜索');
    expect(texts(/^(联系电话|学生态度)/)).toEqual(['联系电话：13900000302', '学生态度：接受邀请']);
    await press('取消邀请');
    expect(alertText()).toBe('确认 您确定要取消对该学生的面试邀请吗？');
    await answer('取消');
    // Declining the question must send nothing; the row stays and the button can be pressed again.
    expect(sent('POST /biz/collection/staff/add')).toEqual([]);
    await press('取消邀请');
    await answer('确定');
    expect([shown('取消邀请成功'), shown('暂无数据')]).toEqual([true, true]);

    // Withdrawing the invitation left the bookmark as it was, so the student is still found here,
    // now without an attitude.
    await open('EnterpriseResumeCollection');
    type('搜索姓名/班级/专业', '罗子涵');
    await press('搜索');
    expect(shown(/^学生态度/)).toBe(false);
    await press('邀请面试');
    // The student had accepted the earlier invitation. A new one starts without an answer instead
    // of taking the old one over.
    expect(texts(/^学生态度/)).toEqual(['学生态度：未表态']);
    // Who applies to an enterprise accepts its invitation.
    for (const application of applied) application.applyPosition = 'Y';
    await press('搜索');
    expect(texts(/^学生态度/)).toEqual(['学生态度：接受邀请']);
    await press('收藏');
    expect(alertText()).toBe('确认 您确定要取消对该学生的收藏吗？');
    await answer('确定');
    // Undoing names the existing link by its `collectionId`, where a first bookmark names student
    // and enterprise.
    expect(sent('POST /biz/collection/staff/add').at(-1)).toEqual({
      staffId: student,
      collectionId: link.collectionId,
      collectionStaff: 'N',
    });
    // `link` was read before all these steps and shows their outcome: the service changes its rows
    // in place. The invitation outlasts the end of the bookmark.
    expect(link).toMatchObject({ collectionStaff: 'N', inviteStaff: 'Y' });
  });

  test('publishes a position, closes it and opens it again', async () => {
    await press('招聘岗位');
    await press('新增');
    await press('保存');
    expect(shown('请输入岗位名称')).toBe(true);
    type('请输入岗位名称', '茶艺师');
    await press('保存');
    expect(shown('请选择岗位类型')).toBe(true);
    await pick('请选择岗位类型');
    await press('保存');
    expect(sent('POST /biz/hiring/position/add')).toEqual([
      {
        positionId: '',
        positionName: '茶艺师',
        positionType: 'F',
        workingPlace: '',
        positionDescribe: '',
        positionRequirements: '',
        positionTreatment: '',
        positionSalaryFrom: '',
        positionSalaryTo: '',
        hiringNumber: '',
        enterpriseId: centre,
      },
    ]);
    // Switching to part-time and back sends the list request again; the last one must ask for
    // full-time positions once more.
    await press('兼职');
    await press('全职');
    expect(sent('POST /biz/hiring/position/list').at(-1)).toEqual({
      ...page(),
      enterpriseId: centre,
      positionType: 'F',
    });
    const { positionId } = service.db.rows(positions).at(-1)!;
    // Index 0 takes the first card on show. The ids compared below are those of the newest row, so
    // a new position has to stand first in the list.
    await press('关闭岗位', 0);
    expect([shown('关闭岗位完成'), shown('重启岗位')]).toEqual([true, true]);
    await press('重启岗位', 0);
    expect(shown('重启岗位完成')).toBe(true);
    // Closing sends '0AD' and opening again '0AA', both for the same position.
    expect(sent('POST /biz/hiring/position/modify')).toEqual(
      ['0AD', '0AA'].map((positionState) => ({ positionId, enterpriseId: centre, positionState })),
    );
    // Pulling down loads the list again and must keep the chosen type.
    await pull();
    expect(sent('POST /biz/hiring/position/list').at(-1)).toMatchObject({ positionType: 'F' });
  });

  test('answers an application, and takes the answer back', async () => {
    // Starts from an application still at 'I', without an answer, so that the first tap can accept
    // it. The name found through its student then narrows the list to that card.
    const { collectionId } = service.db.rows(applications).findLast((one) => one.positionAttitude === 'I')!;
    const name = service.db.find(staff, service.db.find(applications, collectionId)!.staffId)!.staffName;
    await press('面试申请');
    type('搜索姓名/班级/专业/岗位', name);
    await press('搜索');
    expect(sent('POST /biz/collection/position/list').at(-1)).toEqual({
      ...page(),
      searchKeyWordCollectionPosition: name,
      enterpriseId: centre,
      applyPosition: 'Y',
    });
    // Button, message and stored attitude after each tap. The second row is the odd one: refusing
    // right after accepting does nothing, so message and attitude stay as they were. An answer has
    // to be taken back to 'I' before the opposite one can be given.
    const steps = [
      ['接受', '接受申请成功', 'Y'],
      ['拒绝', '接受申请成功', 'Y'],
      ['取消', '取消接受成功', 'I'],
      ['拒绝', '拒绝申请成功', 'N'],
      ['取消', '取消拒绝成功', 'I'],
    ];
    for (const [button, toast, attitude] of steps) {
      await press(button, 0);
      expect([shown(toast), service.db.find(applications, collectionId)!.positionAttitude]).toEqual([true, attitude]);
    }
    // Five taps but four requests: the refusal that came too early was held back before it reached
    // the service.
    expect(sent('POST /biz/collection/position/modify')).toEqual(
      ['Y', 'I', 'N', 'I'].map((positionAttitude) => ({ collectionId, positionAttitude })),
    );
  });
});

describe('the service', () => {
  // Logs in anew before posting, so that the request runs with the rights of exactly this user.
  const put = async (userCode: string, path: string, body: object) => {
    await login(userCode);
    return post(path, body);
  };
  const ofRival = () => service.db.rows(positions).find((one) => one.enterpriseId === rival)!;
  // An application knows its position but not its enterprise, so the way leads through the
  // position.
  const applicationAt = (enterpriseId: number) =>
    service.db
      .rows(applications)
      .find((one) => service.db.find(positions, one.positionId)!.enterpriseId === enterpriseId)!;

  // The bodies are functions because the table is built before `accept`, `apply`, `named` and
  // `keeper` below have their values; reading these at once would throw. It also means that rows
  // are looked up when a test runs. The second column merely completes the title.
  test.each<[userCode: string, deed: string, path: string, body: () => object]>([
    ['student', 'read another’s résumé', '/biz/cr/staff/get', () => ({ staffId: student + 1 })],
    ['student', 'export it', '/biz/generate/pdf/student_my_inter_view', () => ({ staffId: student + 1 })],
    ['student', 'write it', '/biz/cr/staff/modify', () => ({ staffId: student + 1, email: 'a@b' })],
    ['student', 'leave a required value out', '/biz/cr/staff/modify', () => ({ staffId: student, address: '' })],
    ['student', 'take another’s number', '/biz/portal/staff/modify', () => ({ ...named, staffTel: '13911115555' })],
    ['student', 'add a student', '/biz/cr/staff/add', () => ({ staffName: '甲', staffTel: '1', classId: 1 })],
    ['student', 'apply for a closed position', '/biz/collection/position/add', () => ({ ...apply, positionId: 6 })],
    ['student', 'apply for another', '/biz/collection/position/add', () => ({ ...apply, staffId: student + 1 })],
    [
      'student',
      'accept the own application',
      '/biz/collection/position/modify',
      () => ({ collectionId: 1, ...accept }),
    ],
    ['student', 'publish a position', '/biz/hiring/position/add', () => ({ positionName: '甲', positionType: 'F' })],
    [
      'recruiter',
      'change a rival’s position',
      '/biz/hiring/position/modify',
      () => ({ ...ofRival(), hiringNumber: 9 }),
    ],
    [
      'recruiter',
      'answer a rival’s application',
      '/biz/collection/position/modify',
      () => ({ collectionId: applicationAt(rival).collectionId, ...accept }),
    ],
    ['recruiter', 'write a résumé', '/biz/cr/staff/modify', () => ({ staffId: student, personalHonor: '甲' })],
    ['recruiter', 'see the accounts', '/biz/role/role_user_list', () => ({ enterpriseId: centre })],
    ['recruiter', 'give the enterprise a role', '/biz/enterprise/modify', () => ({ enterpriseId: centre, roleId: 4 })],
    ['college', 'publish a position', '/biz/hiring/position/add', () => ({ positionName: '甲', positionType: 'F' })],
    ['college', 'invite a student', '/biz/collection/staff/add', () => ({ staffId: student, inviteStaff: 'Y' })],
    ['college', 'give a class the own role', '/biz/college/class/grades/modify', () => ({ classId: 1, roleId: 4 })],
    ['college', 'let a class keep the roles', '/biz/college/class/grades/modify', () => ({ classId: 1, ...keeper() })],
    ['college', 'let recruiters do it', '/biz/enterprise/modify', () => ({ enterpriseId: centre, ...keeper() })],
    ['college', 'take a number twice', '/biz/cr/staff/modify', () => ({ ...named, staffTel: '13900000304' })],
  ])('%s can’t %s', async (userCode, _, path, body) => {
    expect(await put(userCode, path, body())).toMatchObject(refused);
  });
  /** Another role that can manage roles. */
  const keeper = () => {
    // The new role is granted the same menus as the college, including those for managing roles.
    // Handing it to a class or an enterprise would pass these rights on to all its accounts, which
    // the service must refuse.
    const { roleId } = service.db.add(roles, 3, { roleName: '管理员' });
    for (const { menuId } of menusOf(['college'])) service.db.add(grants, 3, { ownerId: roleId, memberId: menuId });
    return { roleId };
  };
  const accept = { positionAttitude: 'Y' };
  const apply = { staffId: student, positionId: 1, applyPosition: 'Y' };
  const named = { staffId: student + 1, staffName: '苏晓彤', classId: 1 };

  // Everything listed here is still referred to by other rows, so deleting it would leave them
  // pointing at nothing.
  test.each([
    ['a student among the staff', '/biz/portal/staff', { staffId: student }],
    ['a role that an enterprise names', '/biz/role', { roleId: recruiters }],
    ['a class with students', '/biz/college/class/grades', { classId: 1 }],
    ['a major with classes', '/biz/colleg/professional', { professionalId: 1 }],
    ['an enterprise with positions', '/biz/enterprise', { enterpriseId: 7 }],
  ])('%s can’t be deleted', async (_, path, body) => {
    await login('college');
    // Accounts with role 15 move to role 4 first, so that they can't be the reason why a deletion
    // is refused.
    for (const user of service.db.rows(accounts)) if (user.roleId === 15) user.roleId = 4;
    expect(await request('DELETE', `${path}/delete`, body)).toMatchObject(refused);
  });

  test('takes from students what their forms let them change, and nothing else', async () => {
    // A copy, since the service changes rows in place; the row itself would show the new values
    // and prove nothing.
    const before = { ...service.db.find(resumes, student)! };
    const body = { staffId: student, gradePoint: 999, graduateInstitutions: '别处', classId: 2, personalHonor: '甲' };
    const change = { staffTel: '13911112222', staffSex: 'L', height: '181', electronicPhotos: null };
    // Fields that a student may not change are dropped without an error: the answer is 200, and
    // the permitted ones in the same request are still stored.
    expect(await put('student', '/biz/cr/staff/modify', { ...body, ...change })).toMatchObject({ code: 200 });
    const { data } = await post('/biz/cr/staff/get', { staffId: student });
    expect(data).toMatchObject({ ...change, gradePoint: before.gradePoint, classId: 1, education: '大专' });
    expect(data).toMatchObject({ graduateInstitutions: '云溪职业技术学院', personalHonor: before.personalHonor });
    expect(data.crStaffExtDTOList).toHaveLength(2);
    // The number reaches the account too, but the user code 'student' stays, as it wasn't a phone
    // number.
    expect(service.db.find(accounts, 10)).toMatchObject({ userCode: 'student', userNbr: '13911112222' });

    const items = [{ extTitle: '证书', extContent: '焊工证' }];
    await post('/biz/cr/staff/modify', { staffId: student, ext: 'Y', crStaffExtDTOList: items });
    // The items sent replace the whole list, two before and one now, and are numbered afresh. The
    // height shows that fields missing from a request keep their values.
    expect(service.db.find(resumes, student)!.crStaffExtDTOList).toEqual([{ extId: 1, ...items[0] }]);
    expect(service.db.find(resumes, student)!.height).toBe('181');
  });

  test('lets a student’s account follow the name, the number and the class, and go with the student', async () => {
    await login('college');
    // One without points, which would keep the record.
    const staffId = student + 11;
    const account = service.db.rows(accounts).find((user) => user.staffId === staffId)!;
    // Gives class 2 a role that its students don't have yet; otherwise moving the student there
    // would change nothing that could be seen.
    service.db.find(classes, 2)!.roleId = recruiters;
    await post('/biz/cr/staff/modify', { staffId, staffName: '贺小宇', staffTel: '13911113333', classId: 2 });
    // The user code of this account follows the number, unlike the code 'student' in the test
    // above.
    const corrected = { userName: '贺小宇', userNbr: '13911113333', userCode: '13911113333' };
    expect(account).toMatchObject({ ...corrected, roleId: recruiters });
    // Changing the role of a class reaches the accounts of its students at once.
    await post('/biz/college/class/grades/modify', { classId: 2, roleId: 10 });
    expect(account.roleId).toBe(10);
    await post('/biz/portal/staff/modify', { staffId, staffName: '贺承宇' });
    expect(account.userName).toBe('贺承宇');
    const { userId, roleId } = account;
    // Now the other way round: a change to the account is carried over to the student's record.
    await post('/biz/role/role_user_modify', { userId, roleId, userName: '贺小宇', userCode: '13911114444' });
    expect(service.db.find(staff, staffId)).toMatchObject({ staffName: '贺小宇', staffTel: '13911114444' });

    expect(await request('DELETE', '/biz/cr/staff/delete', { staffId })).toMatchObject({ data: true });
    // Nothing that names the student may remain in any of these tables. The cast lets one loop
    // read `staffId` from all of them.
    for (const table of [accounts, staff, resumes, studentLinks, applications]) {
      const rows = service.db.rows(table as typeof resumes);
      expect(rows.filter((row) => row.staffId === staffId)).toEqual([]);
    }
  });

  test('shows students open positions only, and those that they have applied for', async () => {
    await login('student');
    const names = async (path: string, body: object): Promise<string[]> =>
      (await post(path, body)).data.dataList.map((row: { positionName: string }) => row.positionName);
    const list = '/biz/hiring/position/list';
    expect(await names(list, { enterpriseId: rival, positionType: 'F' })).toEqual(['客服专员', '店铺运营']);
    expect((await post('/biz/enterprise/get', { enterpriseId: rival })).data).toMatchObject({
      positionNumber: 5,
      enterpriseLogo: 'logo-shop.png',
    });
    const [invitation] = (await post('/biz/collection/staff/list', { staffId: student, qryPosition: 'Y' })).data
      .dataList;
    expect(invitation.positionDTOList).toHaveLength(5);
    // Position 6 is closed and this student hasn't applied for it, so it is refused. Position 16
    // below is closed as well, yet can be read because of the application.
    expect(await post('/biz/hiring/position/get', { positionId: 6 })).toMatchObject(refused);
    const own = { staffId: student, applyPosition: 'Y', excludePositionAttitude: 'N' };
    expect(await names('/biz/collection/position/list', own)).toEqual(['实训教师', '店铺运营']);
    expect((await post('/biz/hiring/position/get', { positionId: 16 })).data).toMatchObject({
      positionState: '0AD',
      applyPosition: 'Y',
    });
  });

  test('takes a new application after a withdrawal as unanswered', async () => {
    const application = service.db.rows(applications).find((one) => one.positionAttitude === 'N')!;
    const { positionId } = application;
    expect(application.staffId).toBe(student);
    // Withdrawing leaves the old refusal 'N' in place; applying again resets it to 'I', so the
    // enterprise has to decide anew.
    for (const applyPosition of ['N', 'Y']) {
      expect(
        (await put('student', '/biz/collection/position/add', { staffId: student, positionId, applyPosition })).data,
      ).toMatchObject({ applyPosition, positionAttitude: applyPosition === 'N' ? 'N' : 'I' });
    }
    await login('recruiter');
    const answers = ['Y', 'N'].map((positionAttitude) => ({
      collectionId: application.collectionId,
      positionAttitude,
    }));
    expect(await post('/biz/collection/position/modify', answers[0])).toMatchObject({ code: 200 });
    // The service keeps the same rule as the screen: from 'Y' there is no direct way to 'N', the
    // answer must be taken back first.
    expect(await post('/biz/collection/position/modify', answers[1])).toMatchObject(refused);
  });

  test('gives links and applications to students and recruiters alone', async () => {
    for (const [userCode, isAnswered] of [
      ['college', false],
      ['recruiter', true],
    ] as const) {
      await login(userCode);
      for (const kind of ['staff', 'position']) {
        const { data } = await post(`/biz/collection/${kind}/list`, { enterpriseId: centre });
        // The college gets a reply too, but one without records, whereas the recruiter finds some
        // of both kinds.
        expect(data.totalRecord > 0).toBe(isAnswered);
      }
    }
  });

  test('lets who keeps the enterprises keep their recruiters, and nobody else', async () => {
    const { roleId } = service.db.rows(accounts).find((user) => user.userCode === 'college')!;
    const isRoleMenu = ({ menuUrl }: { menuUrl?: string | null }) => menuUrl === 'RoleList';
    const ids = menusOf(['college'])
      .filter(isRoleMenu)
      .map(({ menuId }) => menuId);
    // Runs over a copy, because removing from the list being walked through could skip entries.
    // Without these grants the college can't manage roles in general, but it still keeps the
    // enterprises.
    for (const link of [...service.db.rows(grants)]) {
      if (link.ownerId === roleId && ids.includes(link.memberId)) service.db.remove(grants, link);
    }
    await login('college');
    const recruiter = { userId: '', userName: '甲', userCode: '13911114444', roleId: recruiters, enterpriseId: centre };
    expect(await post('/biz/role/role_user_add', recruiter)).toMatchObject({ code: 200 });
    // One recruiter from before and the one just added.
    expect((await post('/biz/role/role_user_list', { enterpriseId: centre })).data.totalRecord).toBe(2);
    const { userId } = service.db.rows(accounts).at(-1)!;
    expect(await post('/biz/role/role_user_modify', { ...recruiter, userId, userName: '乙' })).toMatchObject({
      code: 200,
    });
    // The right ends at recruiters: role 10 can be neither listed, nor given to a new account, nor
    // to an existing one. The last row tries to turn account 10, a student's, into a recruiter.
    for (const [path, body] of [
      ['list', { roleId: 10 }],
      ['add', { ...recruiter, userCode: '1', roleId: 10 }],
      ['modify', { ...recruiter, userId, roleId: 10 }],
      ['modify', { ...recruiter, userId: 10 }],
    ] as const) {
      expect(await post(`/biz/role/role_user_${path}`, body)).toMatchObject(refused);
    }
    expect(await request('DELETE', '/biz/role/role_user_delete', { userId })).toMatchObject({ code: 200 });
  });

  test('offers the students’ tabs and their home to colleges alone, the home first', async () => {
    for (const [userCode, tabs] of Object.entries({ college: ['首页', '校招', '我的'], brick: [] })) {
      const { roleId } = (await login(userCode)).data;
      const names = (await post('/biz/menu/list', { roleId })).data.map((menu: MenuDTO) => menu.menuName);
      // Filtering keeps the order of the reply, so this also checks that the home comes first.
      expect(names.filter((name: string) => ['首页', '校招', '我的'].includes(name))).toEqual(tabs);
      const { dataList } = (await post('/biz/portal/welcome/page/list')).data;
      const homes = dataList.filter((one: WelcomePageDTO) => one.pageComponentName === 'WelcomePage');
      expect(homes).toHaveLength(tabs.length ? 1 : 0);
    }
  });

  test.each(['portrait.png', 'lesson.mp4'])('writes a résumé with the photo %s', async (electronicPhotos) => {
    service.db.find(resumes, student)!.electronicPhotos = electronicPhotos;
    const { data } = await put('student', '/biz/generate/pdf/student_my_inter_view', { staffId: student });
    const text = await (await fetch(data)).text();
    // An embedded picture leaves this marker in the PDF. A video can't be drawn, but the résumé
    // must still be written, just without it.
    expect(text.includes('/Subtype /Image')).toBe(electronicPhotos === 'portrait.png');
  });

  // Builds one PNG chunk: length, type, content and checksum. `length` can be given apart from the
  // content so that a chunk can lie about its size. The checksum is left at zero, so the whole
  // picture below is drawn only as long as the reader doesn't insist on it.
  const part = (type: string, content: Buffer, length = content.length) => {
    const size = Buffer.alloc(4);
    size.writeInt32BE(length);
    return Buffer.concat([size, Buffer.from(type), content, Buffer.alloc(4)]);
  };
  /** A picture with an alpha channel, made of these bytes. */
  const png = (pixels: number[], width = 1, ...others: Buffer[]) => {
    const header = Buffer.from([0, 0, 0, 0, 0, 0, 0, 1, 8, 6, 0, 0, 0]);
    // Writes the claimed width over the first four bytes. The pixels stay as given, so the header
    // can promise far more than there is.
    header.writeInt32BE(width);
    const parts = [part('IHDR', header), ...others, part('IDAT', deflateSync(Buffer.from(pixels)))];
    // Latin-1 turns \x89 into a single byte; UTF-8 would make two of it and spoil the signature.
    return Buffer.concat([Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'), ...parts, part('IEND', Buffer.alloc(0))]);
  };

  // The first byte of the pixels is the filter of the row, and PNG knows 0 to 4. A width of
  // 0x7fffffff at four bytes a pixel would ask for some 8 GB. A chunk has 12 bytes besides its
  // content, so a length of −12 moves a reader on by 0 bytes, and it could circle there for ever.
  // In each case the résumé must come out, with or without the picture.
  test.each([
    ['a whole one', png([4, 9, 9, 9, 9]), true],
    ['one with an unknown filter', png([5, 9, 9, 9, 9]), false],
    ['one that is smaller than it says', png([4, 9, 9, 9, 9], 0x7fffffff), false],
    ['one whose part ends before it begins', png([4, 9, 9, 9, 9], 1, part('gAMA', Buffer.alloc(0), -12)), false],
  ])('goes on after the photo of a résumé was crafted: %s', async (_, bytes, isDrawn) => {
    service.db.pictures.set('crafted.png', { type: 'image/png', bytes });
    service.db.find(resumes, student)!.electronicPhotos = 'crafted.png';
    const { data } = await put('student', '/biz/generate/pdf/student_my_inter_view', { staffId: student });
    const text = await (await fetch(data)).text();
    expect(text.includes('/Subtype /Image')).toBe(isDrawn);
  });
});
