/*
 * Shows the lessons of one day under a month calendar, limited to the departments of the signed-in
 * user. The same department list goes into two requests: one for the days that get a dot, one for
 * the lessons of the chosen day. The calendar writes that day into the filters.
 */
import { View, type LayoutChangeEvent } from 'react-native';
import { Card, CommonStyles, constants, dayAfter, EmptyRowViewComponent, Line, PagedListScreen } from '../../common';
import { MonthCalendar } from './MonthCalendar';
import type { CourseSchedulingDTO } from './records';

interface Filters {
  teachingDate: string;
}

/** The lessons of the user's own classes, day by day. */
export class CourseSchedulingTable extends PagedListScreen<CourseSchedulingDTO, unknown, Filters> {
  override title = '排课表';
  override idKey = 'schedulingId' as const;
  override path = '/biz/course/scheduling';

  /**
   * Read once, when the screen is created. Without a user or departments the list is empty and is
   * still sent as an empty array.
   */
  private classes = {
    departmentIdList: (constants.loginUser?.portalDepartmentDTOList ?? []).map(({ departmentId }) => departmentId),
  };
  /** The days with lessons. */
  private courseDateList: string[] = [];
  private calendarHeight = 0;

  override loadChoices() {
    this.fetchData<string[]>(`${this.path}/dateList`, this.classes, (days) => {
      this.courseDateList = days;
      // `courseDateList` is a plain field, not state, so without this call the dots would wait for
      // some other render.
      this.forceUpdate();
    });
  }

  override initialFilters(): Filters {
    return { teachingDate: dayAfter(0) };
  }

  override requestFilters() {
    return { ...this.state.filters, ...this.classes };
  }

  /**
   * The height is kept without a render of its own; `emptyComponent` picks it up the next time it
   * runs.
   */
  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    this.calendarHeight = nativeEvent.layout.height;
  };

  override renderFilters() {
    return (
      <View onLayout={this.measure}>
        <MonthCalendar {...this.filter('teachingDate')} marked={this.courseDateList} />
      </View>
    );
  }

  /**
   * The inherited method decides whether an empty view is due at all. Its replacement is as tall
   * as the calendar above it.
   */
  override emptyComponent() {
    return (
      super.emptyComponent() && (
        <View style={[CommonStyles.alignCenterStyle, { height: this.calendarHeight }]}>
          <EmptyRowViewComponent title="暂无数据" />
        </View>
      )
    );
  }

  override renderRow(lesson: CourseSchedulingDTO) {
    return (
      <Card>
        <Line label="课程名称" value={lesson.courseName} />
        {!!lesson.teachingTeacher && <Line label="授课老师" value={lesson.teachingTeacher} />}
        <Line label="课程时间" value={lesson.teachingTime} />
        {!!lesson.teachingClassroom && <Line label="上课教室" value={lesson.teachingClassroom} />}
      </Card>
    );
  }
}
