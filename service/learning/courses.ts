/*
 * Serves courses with their documents, videos, scores and lessons. Each kind is declared through
 * `records` with its own filters, checks and derived fields, and `courseRoutes` decides which
 * handlers are exposed. The dependent kinds hold a courseId and look the course's name up on
 * reading, so a renamed course shows its new name there at once. Department scores have two
 * handlers of their own, which accept only people from the user's departments.
 */
import type { CourseDTO, CourseLevelDTO, ScoreDTO } from '../../src/pages/learning/records';
import { accounts } from '../account/tables';
import { ensure, ensureFilled, ensureRight, isEmpty, same, type Call, type Routes } from '../core/call';
import type { Db } from '../core/db';
import { asNumber } from '../core/numbers';
import { allRows, ownRecord, ownRows, page, records, unique } from '../core/records';
import { departmentsOf, staffOf } from '../organisation/facts';
import { departments } from '../organisation/tables';
import { courses, documents, films, lessons, scores } from './tables';

const levels: CourseLevelDTO[] = [
  { courseLevelCode: 'L1', courseLevelName: '初级工' },
  { courseLevelCode: 'L2', courseLevelName: '中级工' },
  { courseLevelCode: 'L3', courseLevelName: '高级工' },
  { courseLevelCode: 'L4', courseLevelName: '技师' },
];

/**
 * A choice for lists only: `levelName` doesn't know it, so a digital course can't be saved with
 * it.
 */
const everyLevel = { courseLevelCode: 'all', courseLevelName: '全部' };

const levelName = (code: unknown) => levels.find(({ courseLevelCode }) => courseLevelCode === code)?.courseLevelName;

const courseKind = records('/biz/course', courses, {
  noun: '课程',
  numbers: ['courseSort'],
  filters: ['courseLevel', 'scene'],
  sort: 'courseSort',
  shown: ({ courseLevel }) => ({ courseLevelName: levelName(courseLevel) }),
  // A digital course (D) needs a known level, a training course (T) has its level cleared. That
  // happens before the rivals are picked, because null has to match the null of the other training
  // courses. Names are unique within one scene and level: 安全生产 may stand in both L1 and L2, but
  // not twice in L1.
  beforeSave: (course, others) => {
    ensure(course.scene === 'D' || course.scene === 'T', '课程类型不正确');
    if (course.scene === 'T') course.courseLevel = null;
    else ensure(levelName(course.courseLevel), '请勾选所属职级');
    const rivals = others.filter(
      ({ scene, courseLevel }) => scene === course.scene && courseLevel === course.courseLevel,
    );
    unique<CourseDTO>('courseName', '该课程名称已存在')(course, rivals);
  },
  // Rows that refer to a deleted course would lose its name and level, so one reference of any of
  // these kinds keeps the course.
  beforeDelete: ({ courseId }, { db }) => {
    const isUsed = db.isNamed([documents, films, scores, lessons], 'courseId', courseId);
    ensure(!isUsed, '该课程已有文档、视频、成绩或排课，不能删除');
  },
});

/**
 * An id without a course gives undefined names, not an error.
 */
const courseNames = (db: Db, courseId: number) => {
  const course = db.find(courses, courseId);
  return { courseName: course?.courseName, courseLevelName: levelName(course?.courseLevel) };
};

/** A list of what belongs to courses can be narrowed to one of their levels. */
const isOfLevel = ({ courseId }: { courseId: number }, { db, body }: Call) =>
  isEmpty(body.courseLevel) || db.find(courses, courseId)?.courseLevel === body.courseLevel;

/** Each level with the names of its courses. */
const courseTree = (call: Call) => {
  // The body is emptied so that filters sent with the request don't narrow the tree.
  const all = courseKind.list({ ...call, body: {} }).dataList;
  // Each level becomes an object with its name as the key, such as { 初级工: ['机械识图', '钳工基础'] }. A
  // level without courses keeps an empty list, and training courses fall out because they have no
  // level.
  return levels.map(({ courseLevelCode, courseLevelName }) => ({
    [courseLevelName]: all.flatMap((course) => (course.courseLevel === courseLevelCode ? course.courseName : [])),
  }));
};

/**
 * A name can stand in two levels, so it isn't enough by itself: `isAsked` settles which course is
 * meant, by its level name or by its being a training course.
 */
function courseByName(call: Call, isAsked: (course: CourseDTO) => boolean) {
  const found = ownRows(courses, call).find((course) => course.courseName === call.body.courseName && isAsked(course));
  ensure(found, '该课程不存在');
  return found;
}

const documentKind = records('/biz/document', documents, {
  noun: '文档',
  filters: ['courseId', 'userId'],
  // The department isn't a field of the document but is found through its author: one match among
  // the author's departments is enough. If `departmentsOf` gives nothing, the result is undefined,
  // which `!!` turns into false.
  matches: (document, call) => {
    const { departmentId } = call.body;
    const isAsked =
      isEmpty(departmentId) ||
      departmentsOf(call.db, document.userId)?.some((one) => same(one.departmentId, departmentId));
    return isOfLevel(document, call) && !!isAsked;
  },
  search: ['documentName'],
  // The access path leads to `documentPage`, which finds the document by the code in the query.
  shown: ({ courseId, userId, documentCode }, { db, origin }) => ({
    ...courseNames(db, courseId),
    userName: db.find(accounts, userId)?.userName,
    documentAccessPath: `${origin}/html/course/document.html?documentCode=${documentCode}`,
  }),
});

const filmKind = records('/biz/course/video', films, {
  noun: '视频',
  filters: ['courseId'],
  matches: isOfLevel,
  search: ['videoTitle'],
  shown: ({ courseId }, { db, origin }) => ({
    ...courseNames(db, courseId),
    videoUrl: `${origin}/files/lesson.mp4`,
    videoImage: `${origin}/files/lesson.jpg`,
  }),
});

const scoreKind = records('/biz/score', scores, {
  noun: '成绩',
  owner: 'userId',
  matches: isOfLevel,
  shown: ({ courseId }, { db }) => courseNames(db, courseId),
});

/** The members of a department of the user's own, each with their score in the course. */
function listClassScores(call: Call): ScoreDTO[] {
  const { db, body, user } = call;
  ensureRight(call, 'ScoreMgrCourseList');
  if (isEmpty(body.departmentId)) return [];
  // Looked up among the user's own departments, so that the id of another department ends in an
  // error and not in its members' scores.
  const own = departmentsOf(db, user.userId)?.find(({ departmentId }) => same(departmentId, body.departmentId));
  ensure(own, '只能查看本人所在部门的成绩');
  const { courseId } = ownRecord(courses, body.courseId, call, '该课程不存在');
  // Keyed by userId, so a person listed twice in the department gives one row, with the data of
  // the later entry.
  const members = new Map(staffOf(db, own.departmentId).map((member) => [member.userId, member]));
  return [...members.values()].map(({ userId, staffName, jobUserId }) => {
    // Members without a score still get a row, with scoreId and score null, so the list is always
    // the whole department.
    const { scoreId = null, score = null } = scoreOf(db, courseId, userId) ?? {};
    return { scoreId, courseId, userId, staffName, score, jobUserId };
  });
}

/**
 * Course and user together identify a score. Saving looks here first, so it changes the row it
 * finds and doesn't add a second one for the same pair.
 */
const scoreOf = (db: Db, courseId: unknown, userId: unknown) =>
  db.rows(scores).find((row) => same(row.courseId, courseId) && same(row.userId, userId));

/**
 * Anything but an array counts as empty: a save without the old list treats each new entry as
 * changed.
 */
const scoresIn = (list: unknown) => (Array.isArray(list) ? (list as ScoreDTO[]) : []);

/** Saves what was changed on the phone; whatever changed here meanwhile stays. */
function saveClassScores(call: Call) {
  const { db, body, user, tenantId } = call;
  ensureRight(call, 'ScoreMgrCourseList');
  const before = scoresIn(body.oldStaffScoreList);
  // Compares the two lists of the request, not the stored scores. If old and new are both 80, the
  // entry is skipped even when the stored score has become 90 meanwhile; if new is 85, it replaces
  // the 90. The score is compared strictly, so 80 against '80' counts as a change.
  const isOld = (entry: ScoreDTO) =>
    before.some(
      (old) => same(old.userId, entry.userId) && same(old.courseId, entry.courseId) && old.score === entry.score,
    );
  const own = departmentsOf(db, user.userId) ?? [];
  const members = own.flatMap(({ departmentId }) => staffOf(db, departmentId)).map(({ userId }) => userId);
  const changed = scoresIn(body.newStaffScoreList).filter((entry) => !isOld(entry));
  // All entries are checked before the first one is written, so a wrong course, person or score
  // leaves the stored scores as they were.
  const checked = changed.map((entry) => {
    const { courseId } = ownRecord(courses, entry.courseId, call, '该课程不存在');
    // Takes the id from the member list and not from the request, so it is stored in the type used
    // there.
    const userId = members.find((member) => same(member, entry.userId));
    ensure(userId, '只能录入本人所在部门的成绩');
    // When `asNumber` gives nothing, the score becomes null, which means "no score" below. 0 is a
    // score like any other.
    const score = asNumber(entry.score) ?? null;
    ensure(score === null || Number.isInteger(score), '成绩必须是整数');
    return { courseId, userId, score };
  });
  // null removes a stored score and does nothing where there is none; a number changes the stored
  // row or adds a new one.
  for (const entry of checked) {
    const stored = scoreOf(db, entry.courseId, entry.userId);
    if (stored && entry.score === null) db.remove(scores, stored);
    else if (stored) db.change(scores, stored, entry);
    else if (entry.score !== null) db.add(scores, tenantId, entry);
  }
  return true;
}

const lessonKind = records('/biz/course/scheduling', lessons, {
  noun: '排课',
  numbers: ['courseId', 'departmentId'],
  filters: ['teachingDate'],
  // Who belongs to no department has no lessons.
  matches: ({ departmentId }, { body: { departmentIdList: asked } }) =>
    !Array.isArray(asked) || asked.some((id) => same(id, departmentId)),
  shown: ({ courseId, departmentId }, { db }) => ({
    courseName: db.find(courses, courseId)?.courseName,
    departmentName: db.find(departments, departmentId)?.departmentName,
  }),
  // The course and department must be found among the caller's own records, so a lesson can't
  // point to those of another tenant.
  beforeSave: (lesson, _, call) => {
    const course = ownRecord(courses, lesson.courseId, call, '请选择课程名称');
    ensure(course.scene === 'T', '只能为培训课程排课');
    ownRecord(departments, lesson.departmentId, call, '请选择所属部门');
    ensureFilled(lesson, { teachingDate: '请选择授课日期' });
    // Splits '08:30 - 10:10' into '08:30' and '10:10'. One end may be missing, but not both. The
    // two are compared as text, which orders times rightly as long as hours have two digits.
    const [start = '', end = ''] = (lesson.teachingTime ?? '').split('-').map((time) => time.trim());
    ensure(start || end, '请选择授课时间');
    ensure(!start || !end || start <= end, '结束时间不能早于开始时间');
  },
});

/** The lessons of one day go by their time. */
function listLessons(call: Call) {
  // Without a date, the usual list is enough. With one, all matching rows are fetched first and
  // the page is cut after sorting; sorting a single page would order just the rows on it.
  if (isEmpty(call.body.teachingDate)) return lessonKind.list(call);
  const ofDay = allRows(lessonKind.list, call).sort((a, b) => a.teachingTime.localeCompare(b.teachingTime));
  return page(ofDay, call.body);
}

/**
 * Later entries replace earlier ones with the same path, so `listLessons` must stay below
 * `lessonKind.routes`. Of documents and videos only the lists are exposed here.
 */
export const courseRoutes: Routes = {
  ...courseKind.routes,
  'POST /biz/course/course_level': ({ body }) => (body.qryAll === 'Y' ? [everyLevel, ...levels] : levels),
  'POST /biz/course/course_level_course_tree': courseTree,
  'POST /biz/course/get_course_by_level_course_name': (call) =>
    courseByName(call, ({ courseLevel }) => !!courseLevel && levelName(courseLevel) === call.body.courseLevelName),
  'POST /biz/course/getCourseByName': (call) => courseByName(call, ({ scene }) => scene === 'T'),
  'POST /biz/document/list': documentKind.list,
  'POST /biz/course/video/list': filmKind.list,
  'POST /biz/score/list': scoreKind.list,
  'POST /biz/score/get_same_department_staff_score': listClassScores,
  'POST /biz/score/save_same_department_staff_score': saveClassScores,
  ...lessonKind.routes,
  'POST /biz/course/scheduling/list': listLessons,
  'POST /biz/course/scheduling/dateList': (call) => [
    ...new Set(allRows(lessonKind.list, call).map(({ teachingDate }) => teachingDate)),
  ],
};
