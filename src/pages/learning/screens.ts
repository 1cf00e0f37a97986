import { screen, type FormParams } from '../../common/routes';
import type { CourseDTO, CourseVideoDTO } from './records';

/** The area's screens by their route names, each with the params that it is opened with. */
export const learningScreens = {
  CourseMgrList: screen(() => require('./CourseMgrList')),
  CourseMgrAdd: screen<FormParams<'courseId'> & { scene: CourseDTO['scene']; selCourseLevelCode?: string }>(() =>
    require('./CourseMgrAdd'),
  ),
  MyDocumentMgrList: screen(() => require('./MyDocumentMgrList')),
  VideoLibraryMgrList: screen(() => require('./VideoLibraryMgrList')),
  VideoLibraryView: screen<Omit<CourseVideoDTO, 'gmtCreated'> & { refresh: () => void }>(() =>
    require('./VideoLibraryView'),
  ),
  ScoreMgrCourseList: screen(() => require('./ScoreMgrCourseList')),
  ScoreMgrList: screen<{ courseId: number; courseName: string }>(() => require('./ScoreMgrList')),
  ScoreMgrAdd: screen<{
    courseId: number;
    courseName?: string;
    selDepartmentId: number | null;
    refresh: () => void;
  }>(() => require('./ScoreMgrAdd')),
  QueryMyScore: screen(() => require('./QueryMyScore')),
  CourseScheduling: screen(() => require('./CourseScheduling')),
  CourseSchedulingAdd: screen<FormParams<'schedulingId'>>(() => require('./CourseSchedulingAdd')),
  CourseSchedulingTable: screen(() => require('./CourseSchedulingTable')),
};

declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof learningScreens> {}
}
