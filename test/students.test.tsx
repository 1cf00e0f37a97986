/*
 * Walks the student's side of the app by taps and typed text, and checks both what is on screen
 * and the bodies of the requests that went out. The harness signs in, presses labels and gives
 * back the recorded requests, while the service's tables are read for expected ids or altered to
 * set up a case. Such a change or a planned refusal has to stand before the tap that loads the
 * data. Most request lists are compared whole, so an extra, missing or reordered request fails the
 * test too.
 */
import { Image, StatusBar } from 'react-native';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { accounts } from '../service/account/tables';
import { positions, resumes } from '../service/campus/tables';
import { menusOf } from '../service/menus';
import { grants } from '../service/organisation/tables';
import { constants, uploadImageLibrary } from '../src/common';
import { Carousel } from '../src/pages/students/Carousel';
import {
  alertText,
  answer,
  late,
  open,
  press,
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

// Stands in for the device's picture picker and for the upload. By default the mock does nothing,
// so a test that taps the portrait has to give it an implementation first.
jest.mock('../src/common/device/images', () => ({ uploadImageLibrary: jest.fn() }));

/**
 * The paging part of the expected bodies, spread in with the filters; without an argument it is
 * the first page.
 */
const page = (currentPage = 1) => ({ currentPage, pageSize: 15 });
/** The résumé and the account of `student`. */
const student = 48;
const userId = 10;
/**
 * Expected as enterpriseId once the page of 云溪实训中心 asks for its positions.
 */
const centre = 4;

/**
 * Tests assign to fields of this row, so they rely on `find` handing out the stored row itself and
 * not a copy.
 */
const resume = () => service.db.find(resumes, student)!;
/** Those of all pictures that come from the service. */
const addresses = () => screen.UNSAFE_getAllByType(Image).flatMap(({ props }) => props.source.uri ?? []);

describe('positions', () => {
  beforeEach(() => signIn('student'));

  test('stand on the home under the adverts, and are searched for there', async () => {
    await press('首页');
    expect(sent('POST /biz/portal/advertising/list')).toEqual([{ currentPage: 1, pageSize: 10 }]);
    expect(addresses()).toContain(`${constants.service_addr}/files/advert-fair.png`);
    expect(shown('2k - 3k')).toBe(true);
    // Reaching the end asks for page 2 with the same filters, which is the second body expected
    // below.
    await scrollToEnd();
    type('请输入', '没有这个');
    await press('搜索');
    expect(shown('暂无数据')).toBe(true);
    const asked = { staffId: student, positionState: '0AA' };
    // A new search starts again at page 1. The first two bodies carry an empty search word, not a
    // missing one.
    expect(sent('POST /biz/hiring/position/tenantAllPositionList')).toEqual([
      { ...page(), ...asked, searchKeyWordHiringPosition: '' },
      { ...page(2), ...asked, searchKeyWordHiringPosition: '' },
      { ...page(), ...asked, searchKeyWordHiringPosition: '没有这个' },
    ]);
  });

  test('are narrowed to a type, applied for and given up', async () => {
    await press('校招');
    // 搜索 is not pressed here: the tap on 兼职 has to take the typed word along with the type.
    type('请输入', '保养');
    await press('兼职');
    expect(sent('POST /biz/hiring/position/tenantAllPositionList').at(-1)).toEqual({
      ...page(),
      staffId: student,
      positionState: '0AA',
      searchKeyWordHiringPosition: '保养',
      positionType: 'P',
    });
    await press('设备保养员');
    expect(texts(/^(招\d|暂无信息)/)).toContain('招2人');
    const { positionId } = service.db.rows(positions).find(({ positionName }) => positionName === '设备保养员')!;
    await press('申请面试');
    expect([shown('申请面试成功'), shown('取消申请')]).toEqual([true, true]);
    await press('取消申请');
    expect([shown('取消申请成功'), shown('申请面试')]).toEqual([true, true]);
    // Applying and giving up are the same call and differ in the flag alone: first 'Y', then 'N'.
    expect(sent('POST /biz/collection/position/add')).toEqual(
      ['Y', 'N'].map((applyPosition) => ({ staffId: student, positionId, applyPosition })),
    );
  });

  test('are given up also by an answer that doesn’t say so', async () => {
    await press('首页');
    await press('我的机会');
    await press('实训教师');
    // The answer reports success but has null where the new state would be. The page still has to
    // count the application as given up and offer 申请面试 again.
    service.interfere('/biz/collection/position/add', { code: 200, message: '', data: { applyPosition: null } });
    await press('取消申请');
    expect([shown('取消申请成功'), shown('申请面试')]).toEqual([true, true]);
  });

  test('of an enterprise that invites the student open by its name', async () => {
    await press('首页');
    await press('面试邀请');
    expect(sent('POST /biz/collection/staff/list')).toEqual([
      { ...page(), inviteStaff: 'Y', staffId: student, qryPosition: 'Y' },
    ]);
    expect(shown('运营实习生 | 商品摄影 | 直播助理 | 客服专员 | 店铺运营')).toBe(true);
    await press('云溪实训中心');
    expect(shown('编程实习生')).toBe(true);
    // Set after the first list has loaded, so it hits the change of type. The rows of the former
    // type must go, not stay under the new tab. One request uses the refusal up, which is why the
    // retry gets real rows.
    service.interfere('/biz/hiring/position/list', { code: 500, message: '系统繁忙' });
    await press('兼职');
    expect([shown('编程实习生'), shown('资料录入员')]).toEqual([false, false]);
    await press('加载失败，点击重试');
    expect(shown('资料录入员')).toBe(true);
    expect(sent('POST /biz/hiring/position/list').at(-1)).toEqual({
      ...page(),
      enterpriseId: centre,
      positionType: 'P',
    });
  });

  test('that the student has applied for are listed without refusals', async () => {
    await press('首页');
    await press('我的机会');
    await press('全职');
    const standing = { ...page(), staffId: student, applyPosition: 'Y', excludePositionAttitude: 'N' };
    // Before a type is tapped, positionType is sent as null, then as 'F'. The null matters:
    // `toEqual` overlooks a key that is undefined, but not one that is null.
    expect(sent('POST /biz/collection/position/list')).toEqual(
      [null, 'F'].map((positionType) => ({ ...standing, positionType })),
    );
    await press('实训教师');
    expect(shown('取消申请')).toBe(true);
  });
});

describe('the résumé', () => {
  // The résumé is already open when a test alters the row or plans a refusal. The form opened next
  // asks the service again, so the change still reaches it.
  beforeEach(async () => {
    await signIn('student');
    await press('首页');
    await press('个人简历');
  });

  test('is completed by the student, whose college’s part goes back as it came', async () => {
    const data = { compressFile: 'new.png' };
    // Plays picker and upload in one step by handing the callback a successful answer. Its
    // compressFile must turn up as electronicPhotos in the saved body.
    jest.mocked(uploadImageLibrary).mockImplementation(async (_, __, take) => take({ code: 200, message: '', data }));
    // The grade point is kept in hundredths: 345 is shown as 3.45 and must be saved as the number
    // 345 again. The birthday is set so that the text to tap is known.
    Object.assign(resume(), { gradePoint: 345, staffBirthday: '2001年9月' });
    await press('基本信息');
    expect(screen.getByDisplayValue('3.45')).toBeTruthy();
    type('请输入民族', '');
    // Refused because 民族 is empty. Nothing may be sent, which the single body expected further
    // down proves.
    await press('保存');
    expect(shown('请输入民族')).toBe(true);
    type('请输入民族', '畲族');
    await press('编辑头像');
    await press('女');
    await press('2001年9月');
    // Moves the year and leaves the month: 2001年9月 becomes 2002年9月 in the saved body.
    turnWheel(0);
    await press('确认');
    await press('共青团员');
    turnWheel(0);
    await press('确认');
    // The level's code is looked up by its name. When that lookup is refused, the old level has to
    // stay on screen and 'B' has to be saved, so that name and code never part.
    service.interfere('/biz/cr/staff/englishLevelByName', { code: 500, message: '系统繁忙' });
    await press('应用能力B级');
    turnWheel(0);
    await press('确认');
    expect(shown('应用能力B级')).toBe(true);
    await press('保存');
    expect(sent('POST /biz/cr/staff/modify')).toEqual([
      {
        staffId: student,
        userId,
        staffSex: 'L',
        staffBirthday: '2002年9月',
        nationality: '畲族',
        height: '160',
        politicsStatus: '群众',
        englishLevel: 'B',
        gradePoint: 345,
        graduateInstitutions: '云溪职业技术学院',
        nativePlace: '湖州市德清县',
        address: '云溪职业技术学院1号宿舍楼',
        staffTel: '13900000302',
        email: '13900000302@example.com',
        electronicPhotos: 'new.png',
      },
    ]);
    expect([shown('更新完成'), shown('我的简历')]).toEqual([true, true]);
    // The count is taken before the preview and must be the same after it: the preview shows the
    // saved values without asking the service.
    const asked = requests.length;
    await press('预览');
    expect([shown('畲族'), requests.length]).toEqual([true, asked]);
    expect(addresses().at(-1)).toBe(`${constants.image_addr}/new.png`);
  });

  test('takes extra items, which a save puts in the place of those before', async () => {
    await press('新增项目');
    // The student starts with two items, so one is left after the first round and none after the
    // second.
    for (const left of [1, 0]) {
      await press('删除');
      expect(alertText()).toBe('确认 您确定要删除该项目吗？');
      await answer('确定');
      expect(screen.queryAllByPlaceholderText('请输入项目名称')).toHaveLength(left);
    }
    await press('+新增项目');
    // An item needs a title first and then a content. Both refused saves send nothing, so one body
    // is expected in the end, and its list holds the new item alone.
    await press('保存');
    expect(shown('请输入项目名称')).toBe(true);
    type('请输入项目名称', '志愿服务');
    await press('保存');
    expect(shown('请输入项目内容')).toBe(true);
    type('请输入项目内容', '社区讲解员');
    await press('保存');
    expect(sent('POST /biz/cr/staff/modify')).toEqual([
      {
        staffId: student,
        userId,
        ext: 'Y',
        crStaffExtDTOList: [{ extTitle: '志愿服务', extContent: '社区讲解员' }],
      },
    ]);
    expect([shown('我的简历'), shown('社区讲解员')]).toEqual([true, true]);
  });

  // Without ids, or with the same id on all three, the items can't be told apart by id, so the
  // form has to go by position.
  test.each([undefined, 7])('removes and changes just the tapped one of items whose ids are %s', async (extId) => {
    resume().crStaffExtDTOList = ['一', '二', '三'].map((extTitle) => ({ extId, extTitle, extContent: '无' }));
    await press('新增项目');
    // Index 1 is 二, which leaves 一 and 三. Changing the second title then turns 三 into 四, hence 一
    // and 四.
    await press('删除', 1);
    await answer('确定');
    const titles = () => screen.getAllByPlaceholderText('请输入项目名称');
    fireEvent.changeText(titles()[1], '四');
    expect(titles().map((input) => input.props.value)).toEqual(['一', '四']);
  });

  test('keeps its items when they could not be loaded', async () => {
    // A save now would replace the stored items with an empty list. So 保存 must send nothing and
    // load again instead, after which both items are back.
    service.interfere('/biz/cr/staff/get', { code: 500, message: '系统繁忙' });
    await press('新增项目');
    await press('保存');
    expect([shown('加载失败，正在重新加载'), sent('POST /biz/cr/staff/modify')]).toEqual([true, []]);
    expect(screen.getAllByPlaceholderText('请输入项目名称')).toHaveLength(2);
  });

  test('shows what the college says of the student', async () => {
    Object.assign(resume(), { personalHonor: '', collegeEvaluation: '好学' });
    await press('个人荣誉');
    expect(shown('暂无信息')).toBe(true);
    await press('返回', -1);
    await press('学院评价');
    expect(shown('好学')).toBe(true);
  });
});

describe('the student’s own page', () => {
  beforeEach(async () => {
    await signIn('student');
    await press('我的');
  });

  test('leads to the résumé as it is kept', async () => {
    // 0 is a real value and must be shown as such, not dropped like an empty one. It shows because
    // the résumé is asked for after this change.
    resume().comprehensivePoint = 0;
    await press('修改简历');
    expect(sent('POST /biz/cr/staff/get')).toEqual([{ staffId: student }, { staffId: student }]);
    expect([shown('综合绩点'), shown('0')]).toEqual([true, true]);
    expect(addresses().at(-1)).toBe(`${constants.image_addr}/portrait.png`);
  });

  test('takes a suggestion and a new password', async () => {
    await press('意见反馈', -1);
    type('必填 请输入', '希望多一些\n实习岗位');
    await press('保存');
    expect(sent('POST /biz/suggest/feedback/add')).toEqual([
      { feedbackId: '', feedbackContent: '希望多一些\n实习岗位' },
    ]);
    expect(shown('提交完成')).toBe(true);

    await press('修改密码');
    const inputs = screen.getAllByPlaceholderText('必填 请输入');
    expect(inputs.map(({ props }) => props.secureTextEntry)).toEqual([true, true, true]);
    // In order the old password, the new one and its repetition. The repetition is not part of the
    // body expected below.
    ['1234567', 'tea12345', 'tea12345'].forEach((text, i) => fireEvent.changeText(inputs[i], text));
    await press('保存');
    await answer('确定');
    expect(sent('POST /biz/user/account/change/pwd')).toEqual([{ oldUserPwd: '1234567', userPwd: 'tea12345' }]);
    expect(shown('登  录')).toBe(true);
  });

  test('ends the login without waiting for the answer', async () => {
    // The call is matched by its beginning and compared with an earlier count, since the record
    // may already hold logouts.
    const logouts = () => requests.filter(({ call }) => call.startsWith('GET /biz/user/logout')).length;
    const before = logouts();
    // Holds the answer back until `release` is called, so the login page must appear while the
    // logout is still unanswered.
    const release = late('/biz/user/logout');
    await press('退出登录');
    expect([shown('登  录'), logouts()]).toEqual([true, before + 1]);
    await release();
  });
});

test('the home comes first for who has no workbench, under dark signs while it is in front', async () => {
  // Compared literally with menuCode, so the spelling has to stay as it is in the menus.
  const codes = [
    'HomePageStackScreen',
    'SchoolreCruitmentStackScreen',
    'MyselfStackScreen',
    'PersonalCenterStackScreen',
  ];
  const kept = menusOf(['college']).flatMap(({ menuCode, menuId }) => (codes.includes(menuCode) ? [menuId] : []));
  const { roleId } = service.db.find(accounts, userId)!;
  // Takes from the student's role every grant but those of the four menus. This comes before the
  // sign-in, so that the app starts with the reduced menus.
  service.db.removeWhere(grants, ({ ownerId, memberId }) => ownerId === roleId && !kept.includes(memberId));
  await signIn('student');
  // Several status bars can be mounted at once; one with dark signs is enough.
  const hasDarkSigns = () => screen.UNSAFE_getAllByType(StatusBar).some((bar) => bar.props.barStyle === 'dark-content');
  expect([shown('个人简历'), hasDarkSigns()]).toEqual([true, true]);
  await press('个人中心');
  expect(hasDarkSigns()).toBe(false);
});

test('who is no student adds no record by the students’ forms', async () => {
  await signIn('college');
  await open('NewItem');
  await press('保存');
  // Saving as a college account must lead to neither call, whatever else the form requests.
  expect(requests.filter(({ call }) => /staff\/(add|modify)$/.test(call))).toEqual([]);
});

test.each([
  [[], 0],
  [['https://a/1.png', 'https://a/2.png'], 1],
])('the adverts %j turn only when there is a next one', (urls, timers) => {
  // Has to come before the render, or the carousel's timer would be a real one and not be counted.
  jest.useFakeTimers();
  render(<Carousel urls={urls} />);
  expect(jest.getTimerCount()).toBe(timers);
  jest.useRealTimers();
});
