/*
 * Supplies a record form with what is particular to a class: the option lists, the blank values,
 * the required entries and the body to save. Role, major and education are each held twice, as a
 * name for the form and as the value to save. Both halves have to change together, because the
 * checks read some of the names while the body carries only the values.
 */
import {
  RecordField,
  RecordFormScreen,
  TextField,
  withoutPageKeys,
  type Check,
  type RoleDTO,
  type Routes,
} from '../../common';
import type { CollegeClassGradesDTO, CollegProfessionalDTO, EducationDTO } from './records';
import { noRoles, otherRoles } from './roleChoice';

/**
 * `-?` makes each key required, so a field added to the DTO must also get a blank value in
 * `initialRecord`. Null stands for a choice not yet made.
 */
type ClassFields = { [Key in keyof Omit<CollegeClassGradesDTO, 'classId'>]-?: CollegeClassGradesDTO[Key] | null };

interface Options {
  roles: RoleDTO;
  majors: CollegProfessionalDTO;
  educations: EducationDTO;
}

/** Enters a class, with the role that its students get. */
export class CollegClassGradesAdd extends RecordFormScreen<ClassFields, Routes['CollegClassGradesAdd'], Options> {
  override noun = '班级';
  override idKey = 'classId' as const;
  override path = '/biz/college/class/grades';
  override listRoute = 'CollegClassGradesList' as const;

  override loadChoices() {
    this.loadOptions('roles', '/biz/role/list', otherRoles());
    this.loadOptions('majors', '/biz/colleg/professional/list');
    this.loadOptions('educations', `${this.path}/educationList`, withoutPageKeys);
  }

  override initialRecord(): ClassFields {
    return {
      className: '',
      classAbbreviation: '',
      roleId: null,
      roleName: '',
      professionalId: null,
      professionalName: '',
      education: '',
      educationName: '',
      classSort: 0,
    };
  }

  /**
   * The role is tested by its name, the major and the education by the value that is saved.
   */
  override checks(one: ClassFields): Check[] {
    return [
      [!one.className, '请输入班级名称'],
      [!one.roleName, '请选择所属角色'],
      [!one.professionalId, '请选择所属专业'],
      [!one.education, '请选择学历'],
    ];
  }

  /**
   * The three names serve the form alone. What is left still says which role, major and education
   * were chosen.
   */
  override saveBody({ roleName, professionalName, educationName, ...one }: ClassFields) {
    return one;
  }

  /**
   * The last two arguments of `named` are the two halves of one choice. For the education the
   * saved half is `education`, which has no Id ending.
   */
  override renderFields() {
    return (
      <>
        <TextField label="班级名称" required {...this.field('className')} />
        <RecordField
          label="所属角色"
          required
          kind="Role"
          placeholder="请选择角色"
          noRows={noRoles}
          {...this.named('roles', '/biz/role/getRoleByName', 'roleName', 'roleId')}
        />
        <RecordField
          label="专业"
          required
          kind="Major"
          noRows="请先添加专业"
          {...this.named(
            'majors',
            '/biz/colleg/professional/getProfessionalByName',
            'professionalName',
            'professionalId',
          )}
        />
        <RecordField
          label="学历"
          required
          kind="Education"
          noRows="请先添加学历"
          {...this.named('educations', `${this.path}/educationByName`, 'educationName', 'education')}
        />
        <TextField label="排序(升序)" required {...this.field('classSort')} />
      </>
    );
  }
}
