/*
 * Pages through lessons a hundred at a time, each on a card with the list's row buttons, and names
 * the form that edits them.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { CourseSchedulingDTO } from './records';

/** The lessons of all classes. */
export class CourseScheduling extends PagedListScreen<CourseSchedulingDTO> {
  override title = '排课设置';
  override idKey = 'schedulingId' as const;
  override path = '/biz/course/scheduling';
  override formRoute = 'CourseSchedulingAdd' as const;
  override pageSize = 100;

  override deleteQuestion() {
    return '您确定要删除吗？';
  }

  /**
   * Teacher and classroom may be blank, and their lines then drop out. The `!!` turns an empty
   * string into false, so no bare string is left among the card's children.
   */
  override renderRow(lesson: CourseSchedulingDTO) {
    return (
      <Card buttons={this.rowButtons(lesson)}>
        <Line label="课程名称" value={lesson.courseName} />
        <Line label="上课班级" value={lesson.departmentName} />
        <Line label="授课日期" value={lesson.teachingDate} />
        <Line label="授课时间" value={lesson.teachingTime} />
        {!!lesson.teachingTeacher && <Line label="授课老师" value={lesson.teachingTeacher} />}
        {!!lesson.teachingClassroom && <Line label="上课教室" value={lesson.teachingClassroom} />}
      </Card>
    );
  }
}
