/*
 * Form for a single course, digital or training according to the `scene` route parameter. Levels
 * are loaded as string options, `fieldsOf` brings a stored level to the same type, and `checks`
 * and `saveBody` treat the level by scene: required for 'D', dropped otherwise.
 */
import {
  ChipField,
  isEmpty,
  RecordFormScreen,
  TextField,
  withoutPageKeys,
  type Check,
  type Routes,
} from '../../common';
import type { CourseDTO, CourseLevelDTO } from './records';

type CourseFields = Pick<CourseDTO, 'courseName' | 'courseSort' | 'courseLevel'>;

export class CourseMgrAdd extends RecordFormScreen<CourseFields, Routes['CourseMgrAdd'], { levels: CourseLevelDTO }> {
  override noun = '课程';
  override idKey = 'courseId' as const;
  override path = '/biz/course';
  override listRoute = 'CourseMgrList' as const;

  override loadChoices() {
    this.loadOptions('levels', '/biz/course/course_level', withoutPageKeys);
  }

  private get isDigital() {
    return this.params.scene === 'D';
  }

  override initialRecord(): CourseFields {
    const { selCourseLevelCode = 'all' } = this.params;
    // A missing code counts as 'all', and 'all' becomes null, so a new course starts with a level
    // only when a specific one was passed in.
    return { courseName: '', courseSort: 0, courseLevel: selCourseLevelCode === 'all' ? null : selCourseLevelCode };
  }

  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    // The chips compare strings, so a stored level 3 must become '3' to match its option. Empty
    // stays null, since `String(null)` would give the text 'null'.
    return { ...fields, courseLevel: isEmpty(fields.courseLevel) ? null : String(fields.courseLevel) };
  }

  override checks({ courseName, courseLevel }: CourseFields): Check[] {
    return [
      [!courseName, '请输入课程名称'],
      [this.isDigital && !courseLevel, '请勾选所属职级'],
    ];
  }

  override saveBody(fields: CourseFields) {
    // `courseLevel` stands after the spread in the result, so outside scene 'D' null replaces
    // whatever level the fields still hold.
    const courseLevel = this.isDigital ? fields.courseLevel : null;
    return { ...fields, courseLevel, scene: this.params.scene };
  }

  override renderFields() {
    const levels = this.options.levels?.map(({ courseLevelCode, courseLevelName }) => ({
      value: String(courseLevelCode),
      label: courseLevelName,
    }));
    return (
      <>
        <TextField label="课程名称" required {...this.field('courseName')} />
        <TextField label="排序(升序)" required numeric placeholder="请输入课程排序" {...this.field('courseSort')} />
        {this.isDigital && <ChipField label="所属职级:" required options={levels} {...this.field('courseLevel')} />}
      </>
    );
  }
}
