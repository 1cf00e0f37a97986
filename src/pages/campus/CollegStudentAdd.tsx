/*
 * Edits a student's record, whose points are typed in whole points but stored in hundredths.
 * `fieldsOf` converts two of them on the way in, and `saveBody` converts them back. The composite
 * point is derived from those two and a percentage that is fetched for the tenant, but only after
 * one of them has been typed over. `canSave` therefore holds back a save that needs the percentage
 * before it is known.
 */
import {
  constants,
  exact,
  numberOf,
  RecordField,
  RecordFormScreen,
  tellRetry,
  tellWait,
  TextField,
  twoDecimals,
  type Check,
  type Routes,
} from '../../common';
import { inPoints, type CollegeClassGradesDTO, type CrStaffDTO } from './records';

/**
 * What is typed arrives as text, a loaded point may be a number, and null means never entered.
 */
type Point = number | string | null;

interface StudentFields {
  staffName: string;
  staffTel: string;
  classId: number | null;
  className: string;
  roleId: number | null;
  /** In points, as the form shows them. */
  gradePoint: Point;
  comprehensiveAbility: Point;
  /** In hundredths of a point, as the record has it. */
  comprehensivePoint: number | null;
  personalHonor: string;
  collegeEvaluation: string;
}

/**
 * `canSave` asks by this same path whether the request is under way, so both uses must agree.
 */
const factorPath = '/biz/tenant/get';

/** Hundredths of a point; what was never entered stays so. */
const hundredths = (point: Point) => (point === null ? null : Math.round(exact(Number(point) * 100)));
/**
 * Null, 0 and an empty text pass, so a point may be left blank. Only something entered that can't
 * be read as a number is refused.
 */
const isNoNumber = (point: Point) => !!point && numberOf(point) === undefined;

/** Enters the college's part of a student's record. */
export class CollegStudentAdd extends RecordFormScreen<
  StudentFields,
  Routes['CollegStudentAdd'],
  { classes: CollegeClassGradesDTO }
> {
  override noun = '学生';
  override idKey = 'staffId' as const;
  override path = '/biz/cr/staff';
  override listRoute = 'CollegStudentList' as const;

  /** How much the practice counts, in percent; unknown until the tenant has answered. */
  private adjustFactor?: number;
  /** A record keeps its composite point until one of the others is typed over. */
  private hasTypedPoint = false;

  override loadChoices() {
    this.loadOptions('classes', '/biz/college/class/grades/list');
    this.loadFactor();
  }

  /**
   * An answer with no readable factor counts as 0, which is a known value: saving becomes possible
   * and the practice adds nothing. The factor lives outside the state, so the redraw has to be
   * forced.
   */
  private loadFactor() {
    const body = { operateTenantId: constants.loginUser?.tenantId };
    this.fetchData<{ adjustFactor: Point }>(factorPath, body, (tenant) => {
      this.adjustFactor = numberOf(tenant.adjustFactor) ?? 0;
      this.forceUpdate();
    });
  }

  override initialRecord(): StudentFields {
    return {
      staffName: '',
      staffTel: '',
      classId: null,
      className: '',
      roleId: null,
      gradePoint: '',
      comprehensiveAbility: 0,
      comprehensivePoint: 0,
      personalHonor: '',
      collegeEvaluation: '',
    };
  }

  /**
   * `comprehensivePoint` is left in hundredths here, since `composite` hands it back in that unit.
   */
  override fieldsOf(student: CrStaffDTO) {
    return {
      ...super.fieldsOf(student),
      gradePoint: inPoints(student.gradePoint),
      comprehensiveAbility: inPoints(student.comprehensiveAbility),
    };
  }

  override checks(student: StudentFields): Check[] {
    return [
      [!student.staffName, '请输入学生姓名'],
      [!student.staffTel, '请输入联系电话'],
      [!student.classId, '请选择所属班级'],
      [isNoNumber(student.gradePoint), '请输入学生绩点'],
      [isNoNumber(student.comprehensiveAbility), '请输入学生综合能力'],
    ];
  }

  /** The composite point in hundredths. */
  private composite({ gradePoint, comprehensiveAbility, comprehensivePoint }: Omit<StudentFields, 'className'>) {
    // Editing only a name or a phone number must not recompute the stored value, even if the
    // tenant's factor has changed since.
    if (!this.hasTypedPoint) return comprehensivePoint;
    const practice = (numberOf(comprehensiveAbility) ?? 0) * (this.adjustFactor ?? 0);
    // With a grade of 3.5, a practice of 4 and a factor of 20, `practice` is 80, the sum is 3.5 +
    // 0.8 = 4.3, and the result is 430.
    return hundredths(twoDecimals((numberOf(gradePoint) ?? 0) + practice / 100));
  }

  /** Without the factor a new composite point would leave the practice out. */
  protected override canSave() {
    if (!super.canSave()) return false;
    // The test is against undefined, so that a factor of 0 counts as known.
    if (!this.hasTypedPoint || this.adjustFactor !== undefined) return true;
    // A request still under way needs only patience, otherwise it is sent again. Either way this
    // save is dropped, and the user has to press the button once more.
    if (this.askedFor(factorPath)) tellWait();
    else {
      tellRetry();
      this.loadFactor();
    }
    return false;
  }

  /**
   * `composite` must get the fields as typed, still in points; converted ones would make it a
   * hundred times too large. A typed 3.5 is sent as 350, an empty text as 0, and null stays null.
   */
  override saveBody({ className, ...student }: StudentFields) {
    return {
      ...student,
      gradePoint: hundredths(student.gradePoint),
      comprehensiveAbility: hundredths(student.comprehensiveAbility),
      comprehensivePoint: this.composite(student),
      staffSort: 0,
    };
  }

  private point(key: 'gradePoint' | 'comprehensiveAbility') {
    const { value, onChange } = this.field(key);
    // The flag is set before the text is passed on, so the redraw that follows already shows a new
    // composite point.
    const type = (text: string) => {
      this.hasTypedPoint = true;
      onChange(text);
    };
    return { value, onChange: type };
  }

  override renderFields() {
    // The composite is worked out at each drawing and isn't written to the fields, so the display
    // and the saved body both come from `composite`.
    const composite = twoDecimals((this.composite(this.state.fields) ?? 0) / 100);
    // Choosing a class also sets the student's role to the one that the class carries, so `roleId`
    // has no field of its own.
    const takeClass = ({ className, classId, roleId }: CollegeClassGradesDTO) =>
      this.changeFields({ className, classId, roleId });
    return (
      <>
        <TextField label="学生姓名" required {...this.field('staffName')} />
        <TextField label="联系电话" required placeholder="请输入学生联系电话" {...this.field('staffTel')} />
        <RecordField
          label="所属班级"
          required
          kind="Class"
          noRows="请先添加班级"
          {...this.named('classes', '/biz/college/class/grades/getClassByName', 'className', takeClass)}
        />
        <TextField label="专业绩点" numeric placeholder="请输入学生绩点" {...this.point('gradePoint')} />
        <TextField label="实践绩点" numeric placeholder="请输入学生综合能力" {...this.point('comprehensiveAbility')} />
        <TextField label="综合绩点" fixed value={composite} />
        <TextField label="个人荣誉" multiline {...this.field('personalHonor')} />
        <TextField label="学院评价" multiline {...this.field('collegeEvaluation')} />
      </>
    );
  }
}
