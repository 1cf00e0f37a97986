/*
 * Builds the college's sample courses and the documents, videos, scores and lessons that refer to
 * them by courseId. All of it derives from the `courses` list, whose order sets the ids. Each
 * function builds its rows anew, and repeated calls give the same course ids, so the other samples
 * can call `sampleCourses` freely. Document codes are random, and lesson dates move with the
 * current day.
 */
import { randomUUID } from 'node:crypto';
import type { CourseDTO, CourseSchedulingDTO, ScoreDTO } from '../../../src/pages/learning/records';
import type { Sample } from '../../core/db';
import { daysAgo } from '../../core/time';
import { sampleDepartments } from '../../organisation/samples/departments';
import { sampleStudents } from '../../organisation/samples/staff';
import { college } from '../../organisation/samples/tenants';
import type { CourseDocument, Film } from '../tables';

/** The digital courses by their levels, then the training courses; a name can stand in two levels. */
const courses: [level: string | null, names: string][] = [
  ['L1', '机械识图 钳工基础 电工基础 安全生产 传感器入门 办公软件'],
  ['L2', '数控车削 可编程控制器 液压与气动 安全生产 焊接工艺 机床维护'],
  ['L3', '工业机器人 产线调试 数控编程 故障诊断 质量统计'],
  [null, '入学教育 职业素养 实训规范 应急救护 班组沟通 面试技巧'],
];

/**
 * Ids run on across the levels: 1 to 17 are the digital courses, 18 to 23 the training courses. A
 * name inserted in the middle shifts the ids of all courses after it. The scene follows from the
 * level: no level means T, as `courseKind` demands.
 */
export const sampleCourses = (): Sample<CourseDTO>[] =>
  courses
    .flatMap(([courseLevel, names]) => names.split(' ').map((courseName) => ({ courseLevel, courseName })))
    .map(({ courseLevel, courseName }, i) => ({
      tenantId: college,
      courseId: i + 1,
      courseName,
      courseSort: (i + 1) * 10,
      courseLevel,
      scene: courseLevel ? 'D' : 'T',
    }));

const digital = () => sampleCourses().filter(({ scene }) => scene === 'D');
/**
 * `sampleLessons` picks from this list by the indexes 0 to 5, so it needs at least six courses.
 */
const training = () => sampleCourses().filter(({ scene }) => scene === 'T');

/** The notes of two students, and the teacher's papers. */
export const sampleDocuments = (): Sample<CourseDocument>[] => {
  // Returns a function for `map` that makes one author's papers of one kind; the kind ends the
  // name, as in 机械识图笔记.
  const paper = (userId: number, kind: string) => (course: Sample<CourseDTO>) => ({
    tenantId: college,
    courseId: course.courseId,
    userId,
    documentName: `${course.courseName}${kind}`,
  });
  const [first, second] = sampleStudents();
  // Documents 1 and 2 are the first student's, 3 and 4 the second's, and 5 to 21 the teacher's,
  // one for each digital course.
  return [
    ...digital().slice(0, 2).map(paper(first.userId, '笔记')),
    ...digital().slice(2, 4).map(paper(second.userId, '笔记')),
    ...digital().map(paper(4, '讲义')),
  ].map((document, i) => ({ documentId: i + 1, documentCode: randomUUID(), ...document }));
};

export const sampleFilms = (): Sample<Film>[] =>
  digital()
    .filter((_, i) => i % 2 === 0)
    .map(({ courseId, courseName }, i) => ({
      tenantId: college,
      videoId: i + 1,
      courseId,
      videoTitle: `${courseName}第一课`,
      videoDesc: `${courseName}的开课介绍`,
    }));

/** `student` has a score in nearly every course, the class in the first four; one is 0. */
export const sampleScores = (): Sample<ScoreDTO>[] =>
  sampleCourses()
    .flatMap(({ courseId }, course) =>
      sampleStudents()
        .filter((_, place) => (course < 4 || place === 0) && (course + place) % 7 !== 5)
        .map(({ userId }) => ({
          courseId,
          userId,
          score: (userId + course) % 13 ? 60 + ((userId * 7 + course * 11) % 40) : 0,
        })),
    )
    .map((score, i) => ({ tenantId: college, scoreId: i + 1, ...score }));

/** Two lessons a day around today; every fourth is another class's. */
export const sampleLessons = (): Sample<CourseSchedulingDTO>[] => {
  // Skips the college's first department and takes the next two as classes, so their order in the
  // sample departments matters.
  const [, ownClass, otherClass] = sampleDepartments().filter(({ tenantId }) => tenantId === college);
  // Two lessons share a day: i = 0 and 1 fall 7 days back, 14 and 15 today, 28 and 29 a week
  // ahead. Even ones start at 08:30, odd ones at 10:30. The other class gets i = 1, 5, 9 and so
  // on. Some teachers and classrooms are left empty.
  return Array.from({ length: 30 }, (_, i) => ({
    tenantId: college,
    schedulingId: i + 1,
    courseId: training()[i % 6].courseId,
    courseSketch: '',
    departmentId: (i % 4 === 1 ? otherClass : ownClass).departmentId,
    teachingTeacher: i % 5 === 4 ? '' : ['方文瑞', '白雪莹', '顾一鸣'][i % 3],
    teachingDate: daysAgo(7 - Math.floor(i / 2)),
    teachingTime: i % 2 ? '10:30 - 12:10' : '08:30 - 10:10',
    teachingClassroom: i % 5 === 3 ? '' : `${1 + (i % 4)}号楼${201 + (i % 6)}`,
  }));
};
