/*
 * Tests the learning pages for courses, documents, films, scores and lessons against the test
 * service. Most tests work the screens by their texts and compare the last request body with the
 * filters chosen so far. Others post straight to the service, to show that it keeps its rules
 * whatever a screen allows, or change table rows and the signed-in user to set up a rare case. The
 * last two fetch a film file by byte ranges without any screen.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { setStringAsync } from 'expo-clipboard';
import { useVideoPlayer } from 'expo-video';
import { courses, lessons, scores } from '../service/learning/tables';
import { constants, dayAfter } from '../src/common';
import {
  alertText,
  answer,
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
} from './harness';

/**
 * The page keys of a first request. Documents and films ask for 6 rows, the other lists here for
 * 15.
 */
const page = (size = 15) => ({ currentPage: 1, pageSize: size });

/** Stops the clock, but not the replies. */
const fakeTime = (now?: Date) => jest.useFakeTimers({ now, doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
// Runs after a failed test too, so a stopped clock can't reach the next one.
afterEach(() => jest.useRealTimers());

describe('courses', () => {
  beforeEach(async () => {
    await signIn('college');
    await press('课程管理');
  });
  // Reads the requests when called, so it gives the newest body at that moment.
  const listed = () => sent('POST /biz/course/list').at(-1);

  test('belong to a level, or are training courses', async () => {
    await press('新增');
    type('请输入课程名称', '安全生产');
    await press('保存');
    expect(shown('请勾选所属职级')).toBe(true);
    await press('中级工');
    await press('保存');
    expect(shown('该课程名称已存在')).toBe(true);
    // The same name is refused for 中级工 and goes through for 高级工, so names clash only within a
    // level. The refused body was sent as well, which is why the check takes the last one.
    await press('高级工');
    await press('保存');
    const added = { courseId: '', courseName: '安全生产', courseSort: 0, courseLevel: 'L3', scene: 'D' };
    expect(sent('POST /biz/course/add').at(-1)).toEqual(added);

    await press('技师');
    expect(shown('暂无数据')).toBe(true);
    fireEvent(screen.getByLabelText('培训课程'), 'valueChange', true);
    await press('新增');
    // The list keeps its level filter when it switches to training courses, but a training course
    // itself is saved below with a null level.
    expect(listed()).toEqual({ ...page(), courseLevel: 'L4', scene: 'T' });
    expect([shown('已切换为培训课程'), shown('所属职级:')]).toEqual([true, false]);
    type('请输入课程名称', '消防演练');
    await press('保存');
    expect(sent('POST /biz/course/add').at(-1)).toMatchObject({ courseLevel: null, scene: 'T' });
  });

  test('stay while something hangs on them', async () => {
    await press('删除');
    expect(alertText()).toBe('确认 您确定要删除吗？');
    await answer('确定');
    expect(shown('该课程已有文档、视频、成绩或排课，不能删除')).toBe(true);
  });

  test('are free again when the only one with a score has left', async () => {
    // The course is made here so that the one score given below is all that hangs on it.
    const course = { courseName: '钣金', scene: 'D', courseLevel: 'L1', courseSort: 1 };
    const { courseId } = (await post('/biz/course/add', course)).data;
    const userId = 11;
    await post('/biz/score/save_same_department_staff_score', { newStaffScoreList: [{ courseId, userId, score: 90 }] });
    const leave = () => request('DELETE', '/biz/course/delete', { courseId });
    expect(await leave()).toMatchObject(refused);
    // Removing the user is the only step between the refused and the accepted delete, so scores of
    // people who have left no longer hold a course.
    expect(await request('DELETE', '/biz/role/role_user_delete', { userId })).toMatchObject({ code: 200 });
    expect(await leave()).toMatchObject({ code: 200 });
  });

  test('lose no level by an edit that touches none', async () => {
    await press('初级工');
    await press('编辑');
    await press('保存');
    // Saving without a change must send back each value the row had, the level included, and the
    // list is then asked with the same level.
    expect(sent('POST /biz/course/modify')).toEqual([
      { courseId: 1, courseName: '机械识图', courseSort: 10, courseLevel: 'L1', scene: 'D' },
    ]);
    expect(listed()).toEqual({ ...page(), courseLevel: 'L1', scene: 'D' });
  });

  test('stay digital when one is edited after the training courses failed to load', async () => {
    // The switch is moved but its list fails, so the digital courses stay on the screen. An edit
    // of one must take its scene from what is listed and not from the attempted switch, or the
    // course would turn into a training course.
    service.interfere('/biz/course/list', { code: 500, message: '' });
    fireEvent(screen.getByLabelText('培训课程'), 'valueChange', true);
    await press('编辑');
    await press('保存');
    expect(sent('POST /biz/course/modify')).toEqual([expect.objectContaining({ courseLevel: 'L1', scene: 'D' })]);
  });
});

test('documents are narrowed to a department and its people, whatever course was picked', async () => {
  const listed = () => sent('POST /biz/document/list').at(-1);
  const all = { ...page(6), courseId: null, courseLevel: null, departmentId: null, userId: null, searchKeyWord: null };
  const copy = jest.mocked(setStringAsync);
  await signIn('student');
  await press('文档库', -1);
  expect(listed()).toEqual(all);
  await press('选择部门');
  await press('机电一体化2401班');
  await press('苏晓彤');
  await press('取消');
  expect([shown('选择部门：机电一体化2401班'), shown('提交人：苏晓彤')]).toEqual([true, true]);
  // Closing the dialog keeps the department and the person but asks nothing. They first reach the
  // service with the next request, here the pick of a course.
  expect(sent('POST /biz/document/list')).toHaveLength(1);

  await press('课程');
  await press('确认');
  const ofStudent = { ...all, departmentId: 7, userId: 11 };
  expect(listed()).toEqual({ ...ofStudent, courseId: 1 });
  await press('初级工');
  expect(listed()).toEqual({ ...ofStudent, courseId: 1, courseLevel: 'L1' });
  await press('选择部门：机电一体化2401班');
  await press('搜索');
  // A search from the dialog keeps the level and drops the course. `toEqual` tells null from a
  // missing key, so the search word is taken out of the expected body instead of being left null.
  const { searchKeyWord, ...asked } = { ...ofStudent, courseLevel: 'L1' };
  expect(listed()).toEqual(asked);
  expect(texts(/^创建人：/)).toEqual(['创建人：苏晓彤', '创建人：苏晓彤']);

  await press('查看');
  // The view button puts the document's address on the clipboard, so the last copied text can be
  // fetched like any page.
  const html = await (await fetch(copy.mock.lastCall![0])).text();
  expect(html).toContain('<h1>安全生产笔记</h1>');
  await press('选择部门：机电一体化2401班');
  await press('机电一体化2401班');
  expect(screen.getByRole('radio', { name: '苏晓彤', checked: true })).toBeTruthy();
  // Pressing the chosen class again leaves the person checked, as the line above shows. Going to
  // another class and back drops the person, while the class stays chosen for the next request.
  for (const department of ['电子商务2402班', '机电一体化2401班']) await press(department);
  await press('取消');
  expect(shown('提交人：苏晓彤')).toBe(false);
  await press('全部');
  expect(listed()).toEqual({ ...all, departmentId: 7 });
});

describe('films', () => {
  const listed = () => sent('POST /biz/course/video/list');
  const all = { ...page(6), courseId: null, courseLevel: null, searchKeyWord: null };

  beforeEach(async () => {
    await signIn('student');
    await press('视频库');
  });

  test('are narrowed to a course or to a level', async () => {
    await press('初级工');
    await press('课程');
    await press('确认');
    // The opening request is cut off. A course and a level exclude each other: picking course 1
    // clears L1, and picking L3 afterwards clears the course.
    expect(listed().slice(1)).toEqual([
      { ...all, courseLevel: 'L1' },
      { ...all, courseId: 1 },
    ]);
    expect(texts(/^视频名称：/)).toEqual(['视频名称：机械识图第一课']);
    await press('高级工');
    expect(listed().at(-1)).toEqual({ ...all, courseLevel: 'L3' });

    await press('课程');
    // Turns the first wheel three steps on. Confirming then sets the level back to 全部 without a
    // request, so the count stays at four: the opening, L1, course 1 and L3.
    for (let level = 0; level < 3; level++) turnWheel(0);
    await press('确认');
    expect(screen.getByRole('radio', { name: '全部', checked: true })).toBeTruthy();
    expect(listed()).toHaveLength(4);

    service.interfere('/biz/course/get_course_by_level_course_name', { code: 400, message: '该课程不存在' });
    await press('课程');
    turnWheel(0, 'decrement');
    await press('确认');
    expect([shown('该课程不存在'), listed().length]).toEqual([true, 4]);
    // A pull clears the filters, and the next page is then asked with the cleared ones.
    await pull();
    expect(listed().at(-1)).toEqual(all);
    await scrollToEnd();
    expect(listed().at(-1)).toEqual({ ...all, currentPage: 2 });
  });

  test('show on a tap how far they are, and are wound', async () => {
    // A hook can be called outside a component here only because the player module is mocked. The
    // screen gets this same object, so the test can set its time and see it wound.
    const player = useVideoPlayer('');
    player.currentTime = 0;
    // The clock has to stop before the film opens, so that the timers the screen starts are under
    // the test's control.
    fakeTime();
    const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
    const bar = () => texts(/^\d\d:\d\d$/);
    const wound: number[] = [];
    await press('播放');
    expect(shown('质量统计第一课')).toBe(true);
    wait(250);
    await press('进度');
    turnWheel(0);
    // One step of the slider winds 5 seconds. The second text is the length of the film, 90
    // seconds.
    expect([player.currentTime, bar()]).toEqual([5, ['00:05', '01:30']]);
    const slider = screen.getByRole('slider');
    fireEvent(slider, 'layout', { nativeEvent: { layout: { width: 200 } } });
    // The film's 90 seconds lie over a width of 200. A touch at 100 gives 45, one at 230 is held
    // at the end and one at -5 at the start.
    for (const locationX of [100, 230, -5]) {
      fireEvent(slider, 'responderMove', { nativeEvent: { locationX } });
      wound.push(player.currentTime);
    }
    expect(wound).toEqual([45, 90, 0]);
    await press('进度');
    expect(bar()).toEqual([]);
    expect(player.play).not.toHaveBeenCalled();
    await press('播放');
    expect(player.play).toHaveBeenCalledTimes(1);
    player.currentTime = 3725;
    wait(250);
    // Minutes run on past the hour: 3725 seconds are 62 minutes and 5 seconds. Starting the film
    // brought the bar back, and three more seconds hide it.
    expect(bar()).toEqual(['62:05', '01:30']);
    wait(3000);
    expect(bar()).toEqual([]);
  });
});

describe('scores', () => {
  // Gives the table's own row, so setting a field on it changes what the service holds.
  const entry = (userId: number) => service.db.rows(scores).find((row) => row.courseId === 1 && row.userId === userId);

  test('of a class are entered together, and only changes are saved', async () => {
    await signIn('college');
    await press('成绩管理');
    await press('课程名称：机械识图');
    await press('机电一体化2401班');
    // The first match is skipped, so the three names stand for users 10, 11 and 12.
    const [, first, second, third] = texts(/^成绩：/);
    expect(first).toBe(`成绩：${entry(10)!.score}`);
    await press('录成绩');
    const inputs = screen.getAllByPlaceholderText('请输入成绩');
    const enter = (place: number, text: string) => fireEvent.changeText(inputs[place], text);
    enter(1, '85.5');
    await press('保存');
    expect(shown('罗子涵成绩不是数字')).toBe(true);
    enter(1, '007');
    enter(2, '');
    // Stands for a change made elsewhere while the form is open. The form still holds the older
    // score of user 12 in both lists, and 99 surviving the save shows that a score equal in both
    // is not written.
    entry(12)!.score = 99;
    await press('保存');
    const [body] = sent('POST /biz/score/save_same_department_staff_score');
    expect(Object.keys(body)).toEqual(['newStaffScoreList', 'oldStaffScoreList']);
    // The typed 007 is sent as the number 7, while 85.5 was refused above as no number. A cleared
    // field is sent as null.
    expect(body.newStaffScoreList[1]).toEqual({ courseId: 1, userId: 10, scoreId: 1, score: 7 });
    expect(body.newStaffScoreList[2]).toMatchObject({ userId: 11, score: null });
    expect(texts(/^成绩：/).slice(1, 4)).toEqual(['成绩：7', '成绩：无', '成绩：99']);
    // Makes sure that 无 was not there before the save, or finding it afterwards would prove
    // nothing.
    expect([second, third]).not.toContain('成绩：无');
  });

  test('are for those who keep them, and for their own departments', async () => {
    await signIn('student');
    await press('我的成绩');
    expect(sent('POST /biz/score/list')).toEqual([{ ...page(), userId: 10, courseLevel: null }]);
    // The student is user 10 and tries to raise a score of their own, which the service refuses
    // although no screen is involved.
    const change = { newStaffScoreList: [{ courseId: 1, userId: 10, score: 100 }], oldStaffScoreList: [] };
    expect(await post('/biz/score/save_same_department_staff_score', change)).toMatchObject({
      message: '没有权限进行该操作',
    });
    screen.unmount();
    await signIn('college');
    // User 2 is outside the departments of the person who keeps the scores, so the right to enter
    // scores alone is not enough.
    change.newStaffScoreList[0].userId = 2;
    expect(await post('/biz/score/save_same_department_staff_score', change)).toMatchObject({ code: 400 });
    const ofOthers = { courseId: 1, departmentId: 1 };
    expect(await post('/biz/score/get_same_department_staff_score', ofOthers)).toMatchObject({ code: 400 });
    expect(await post('/biz/score/get_same_department_staff_score', { courseId: 1 })).toMatchObject({
      code: 200,
      data: [],
    });
  });

  test('of a user without a department are none', async () => {
    await signIn('college');
    constants.loginUser!.portalDepartmentDTOList = undefined;
    await open('ScoreMgrList', { courseId: 1, courseName: '机械识图' });
    expect(shown('NO DATA')).toBe(true);
    await press('录成绩');
    expect(shown('部门没有人啊')).toBe(true);
    // With nobody to score, the save goes through as an empty one instead of failing.
    await press('保存');
    expect(shown('保存完成')).toBe(true);
  });
});

describe('lessons', () => {
  const today = dayAfter(0);

  test('are entered with a class and a time, and stand in its timetable', async () => {
    await signIn('college');
    await press('新增排课');
    // Each pair holds the message a save gives and the field that answers it. Only the class field
    // differs from its message, and its wheel is turned one step to reach department 7.
    for (const [asked, field] of [
      ['请选择课程名称', '请选择课程名称'],
      ['请选择所属部门', '请选择上课班级'],
    ]) {
      await press('保存');
      expect(shown(asked)).toBe(true);
      await press(field);
      if (field === '请选择上课班级') turnWheel(0);
      await press('确认');
    }
    await press('保存');
    expect(shown('请选择授课时间')).toBe(true);
    // The time wheels start from the clock, and one step back on the minutes gives 07:58. The
    // lesson's day was already filled in by the real clock, so it is still today.
    fakeTime(new Date(2026, 4, 6, 7, 59));
    await press('开始时间');
    turnWheel(1, 'decrement');
    await press('确认');
    // The real clock has to be back before the save and the screens after it.
    jest.useRealTimers();
    await press('保存');
    // A lesson may have a start without an end, which leaves the dash with nothing behind it.
    expect(sent('POST /biz/course/scheduling/add')).toEqual([
      {
        schedulingId: '',
        courseId: 18,
        courseSketch: '',
        departmentId: 7,
        teachingTeacher: '',
        teachingDate: today,
        teachingTime: '07:58 - ',
        teachingClassroom: '',
      },
    ]);

    screen.unmount();
    await signIn('student');
    await press('排课表');
    // The lesson just added comes first, so the timetable goes by time and not by the order of
    // entry.
    expect(texts(/^课程时间：/)).toEqual(['课程时间：07:58 - ', '课程时间：08:30 - 10:10', '课程时间：10:30 - 12:10']);
    await press('下个月');
    // The first seven characters are the year and the month, so this is the fifteenth of the
    // current month, to which the second month button returns.
    const day = `${dayAfter(0).slice(0, 7)}-15`;
    await press('上个月');
    await press(day);
    expect(sent('POST /biz/course/scheduling/list').at(-1)).toEqual({
      ...page(),
      teachingDate: day,
      departmentIdList: [7],
    });
  });

  test('keep their times through an edit, one without an end its own', async () => {
    await signIn('college');
    const lesson = service.db.rows(lessons).at(-1)!;
    // Changes the stored lesson itself before the page loads it, giving it a start without an end
    // and no teacher.
    Object.assign(lesson, { teachingTime: '08:30 - ', teachingTeacher: null });
    await press('排课管理');
    await press('编辑');
    expect([shown('08:30'), shown('结束时间')]).toEqual([true, true]);
    await press('08:30');
    await press('确认');
    const { courseName } = service.db.find(courses, lesson.courseId)!;
    // The new course can't be looked up, so the form must keep the old one, both on the screen and
    // in the saved body.
    service.interfere('/biz/course/getCourseByName', { code: 500, message: '系统繁忙' });
    await press(courseName);
    turnWheel(0, 'decrement');
    await press('确认');
    expect([shown('系统繁忙'), shown(courseName)]).toEqual([true, true]);
    await press('保存');
    // Confirming the start without turning a wheel leaves it at 08:30, the end stays open and the
    // missing teacher stays null.
    expect(sent('POST /biz/course/scheduling/modify')).toEqual([
      expect.objectContaining({ courseId: lesson.courseId, teachingTime: '08:30 - ', teachingTeacher: null }),
    ]);
  });

  test('of a user without departments are none', async () => {
    await signIn('college');
    constants.loginUser!.portalDepartmentDTOList = null;
    await press('排课表');
    // A null list of departments is sent as an empty array.
    expect(sent('POST /biz/course/scheduling/dateList')).toEqual([{ departmentIdList: [] }]);
    expect(shown('暂无数据')).toBe(true);
  });
});

// The expected part is a function of the size because the length of the film is known only once it
// has been fetched. Both ends count, so 0-1 is two bytes. An open end, or one past the film,
// becomes the last byte, and -10 means the last ten.
test.each<[range: string | undefined, status: number, part: (size: number) => [from: number, to: number] | null]>([
  [undefined, 200, () => null],
  ['bytes=0-1', 206, () => [0, 1]],
  ['bytes=100-', 206, (size) => [100, size - 1]],
  ['bytes=-10', 206, (size) => [size - 10, size - 1]],
  ['bytes=100-99999999', 206, (size) => [100, size - 1]],
])('a film is sent by the range %s', async (range, status, partOf) => {
  const address = `${constants.service_addr}/files/lesson.mp4`;
  const film = Buffer.from(await (await fetch(address)).arrayBuffer());
  const part = partOf(film.length);
  const [from, to] = part ?? [0, film.length - 1];
  const reply = await fetch(address, range ? { headers: { range } } : {});
  expect(reply.status).toBe(status);
  // Without a range `part` is null, which is also what `get` returns for a header that isn't
  // there.
  expect(reply.headers.get('content-range')).toBe(part && `bytes ${from}-${to}/${film.length}`);
  // `subarray` leaves out its end, while the range includes it, hence the added one.
  expect(film.subarray(from, to + 1).equals(Buffer.from(await reply.arrayBuffer()))).toBe(true);
});

test('a range beyond the end of a film is refused', async () => {
  const headers = { range: 'bytes=99999999-' };
  expect((await fetch(`${constants.service_addr}/files/lesson.mp4`, { headers })).status).toBe(416);
});
