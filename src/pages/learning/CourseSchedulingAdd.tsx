/*
 * Edits one lesson, whose time is stored as a single text but entered as a start and an end.
 * `fieldsOf` splits the text for the two time boxes and `saveBody` joins it again, so the two must
 * agree on the separator. Course and class are picked from lists loaded up front, and their ids
 * are what gets saved.
 */
import { StyleSheet, Text, View } from 'react-native';
import {
  DateField,
  dayAfter,
  Field,
  RecordField,
  RecordFormScreen,
  TextField,
  TimeBox,
  type Check,
  type Routes,
} from '../../common';
import type { PortalDepartmentDTO } from '../organisation/records';
import type { CourseDTO, CourseSchedulingDTO } from './records';

/**
 * The form's own shape of a lesson: the stored time gives way to `teachingStart` and
 * `teachingEnd`, and each id may be '' for as long as nothing is picked.
 */
type LessonFields = Omit<CourseSchedulingDTO, 'schedulingId' | 'teachingTime' | 'courseId' | 'departmentId'> & {
  courseId: number | '';
  courseName: string;
  departmentId: number | '';
  departmentName: string;
  teachingStart: string;
  teachingEnd: string;
};

interface Options {
  courses: CourseDTO;
  departments: PortalDepartmentDTO;
}

/** Enters a lesson: which class learns what, when, where and from whom. */
export class CourseSchedulingAdd extends RecordFormScreen<LessonFields, Routes['CourseSchedulingAdd'], Options> {
  override noun = '排课';
  override idKey = 'schedulingId' as const;
  override path = '/biz/course/scheduling';
  override listRoute = 'CourseScheduling' as const;
  override listTitle = '排课设置';

  override loadChoices() {
    // Scene 'T' limits the choice to training courses, the same code the course list filters by.
    this.loadOptions('courses', '/biz/course/list', { scene: 'T' });
    this.loadOptions('departments', '/biz/department/list');
  }

  override initialRecord(): LessonFields {
    return {
      courseId: '',
      courseName: '',
      departmentId: '',
      departmentName: '',
      courseSketch: '',
      teachingTeacher: '',
      teachingDate: dayAfter(0),
      teachingStart: '',
      teachingEnd: '',
      teachingClassroom: '',
    };
  }

  override fieldsOf(lesson: CourseSchedulingDTO) {
    // '09:00 - 10:30' yields '09:00' and '10:30', and the trim also accepts a dash without spaces.
    // A null time splits into one empty part, so the start is '' and the default fills in the end.
    const [teachingStart = '', teachingEnd = ''] = (lesson.teachingTime ?? '').split('-').map((time) => time.trim());
    return { ...super.fieldsOf(lesson), teachingStart, teachingEnd };
  }

  /**
   * Course and class are tested by id and not by name, because the id is what the saved lesson
   * refers to.
   */
  override checks(lesson: LessonFields): Check[] {
    return [
      [!lesson.courseId, '请选择课程名称'],
      [!lesson.departmentId, '请选择所属部门'],
      [!lesson.teachingDate, '请选择授课日期'],
      [!lesson.teachingStart && !lesson.teachingEnd, '请选择授课时间'],
    ];
  }

  /**
   * Destructuring takes the two names and the two times out of `lesson`, so the body holds ids
   * without names and one `teachingTime` in the form that `fieldsOf` can split.
   */
  override saveBody({ courseName, departmentName, teachingStart, teachingEnd, ...lesson }: LessonFields) {
    return { ...lesson, teachingTime: `${teachingStart} - ${teachingEnd}` };
  }

  /**
   * `named` receives a name field and an id field for each picker, tying the text on show to the
   * id that is saved.
   */
  override renderFields() {
    return (
      <>
        <RecordField
          label="课程名称"
          required
          kind="CourseName"
          noRows="请先添加课程"
          {...this.named('courses', '/biz/course/getCourseByName', 'courseName', 'courseId')}
        />
        <RecordField
          label="上课班级"
          required
          kind="DepartmentName"
          noRows="请先添加部门"
          {...this.named('departments', '/biz/department/getDepartmentByName', 'departmentName', 'departmentId')}
        />
        <TextField label="课程简述" multiline {...this.field('courseSketch')} />
        <TextField label="授课老师" {...this.field('teachingTeacher')} />
        <DateField label="授课日期" required {...this.field('teachingDate')} />
        <Field label="授课时间" required>
          <View style={styles.times}>
            <TimeBox placeholder="开始时间" {...this.field('teachingStart')} />
            <Text>-</Text>
            <TimeBox placeholder="结束时间" {...this.field('teachingEnd')} />
          </View>
        </Field>
        <TextField label="上课教室" {...this.field('teachingClassroom')} />
      </>
    );
  }
}

const styles = StyleSheet.create({ times: { flexDirection: 'row', alignItems: 'center', gap: 8 } });
