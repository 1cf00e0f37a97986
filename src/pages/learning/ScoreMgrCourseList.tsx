/*
 * Lists courses as the way into score management. A row opens the score list with the id and name
 * of its course, so that the next screen can show the name without loading the course.
 */
import { Line } from '../../common';
import { CourseLevelListBase } from './CourseLevelListBase';
import type { CourseDTO } from './records';

/** The courses, each leading to its scores. */
export class ScoreMgrCourseList extends CourseLevelListBase<CourseDTO> {
  override title = '成绩管理-课程';
  override idKey = 'courseId' as const;
  override path = '/biz/course';

  override renderRow(course: CourseDTO) {
    const { courseId, courseName, courseLevelName } = course;
    const lines = (
      <>
        <Line label="课程名称" value={courseName} />
        <Line label="所属职级" value={courseLevelName} />
      </>
    );
    return this.browseRow(course, lines, () => this.open('ScoreMgrList', { courseId, courseName }));
  }
}
