/*
 * Form for an exam application, new or existing. The exam is chosen in two steps: a day from the
 * list loaded at the start, then a session from those loaded for that day. The session's `examId`
 * is what gets saved, so day and time must stay in step with it. The applicant's role, fetched on
 * the side, decides whether the application is marked as internal.
 */
import {
  ChipField,
  constants,
  DateField,
  dayAfter,
  httpPost,
  PictureField,
  RecordField,
  RecordFormScreen,
  TextField,
  type Check,
  type RoleDTO,
  type Routes,
} from '../../common';
import type { ExamApplyDTO, ExamConfigDTO } from './records';

/**
 * Leaves out what the applicant does not enter, such as the audit result and the payment pictures.
 * `examId` is '' until a session is picked.
 */
type ApplicationFields = Omit<
  ExamApplyDTO,
  | 'applyId'
  | 'examId'
  | 'examReamk'
  | 'internalFlag'
  | 'auditState'
  | 'auditExplain'
  | 'compressFileList'
  | 'applyChargePersonWechat'
> & { examId: number | '' };

interface Options {
  days: Pick<ExamConfigDTO, 'examDate'>;
  exams: ExamConfigDTO;
}

const courses = ['F1', 'F2', 'F3', 'F4'].map((course) => ({ value: course, label: course }));

/** The sort number that marks a role as one for people from outside. */
const OUTSIDERS = 99;

export class ExamApplyAdd extends RecordFormScreen<ApplicationFields, Routes['ExamApplyAdd'], Options> {
  override title = '考试报名';
  override idKey = 'applyId' as const;
  override path = '/biz/exam/apply';
  override listRoute = 'ExamApply' as const;
  override listTitle = '我的报名';

  /**
   * Undefined until the role request answers. Only `saveBody` reads it, so no render has to follow
   * its change.
   */
  private roleSort?: number | null;

  override loadChoices() {
    this.loadOptions('days', '/biz/exam/config/examDateList', { searchDate: dayAfter(1) });
    // Nothing waits for it: until it is known, the applicant counts as one of the house.
    httpPost<RoleDTO>('/biz/role/get', { roleId: constants.loginUser?.roleId }, ({ data }) => {
      this.roleSort = data?.roleSort;
    });
  }

  /**
   * Name and contact number are taken from the signed-in user and can be overwritten; the first
   * course, F1, is chosen from the start.
   */
  override initialRecord(): ApplicationFields {
    return {
      examId: '',
      examPersonName: constants.loginUser?.userName ?? '',
      examPersonPhoto: '',
      contactNbr: constants.loginUser?.userNbr ?? '',
      identityCardNbr: '',
      birthAte: dayAfter(0),
      registrationNumber: '',
      examCourse: courses[0].value,
      examDate: '',
      examTime: '',
      examPersonEmail: '',
    };
  }

  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    // A stored application already has its day, so the sessions of that day are fetched at once;
    // otherwise the time picker would have none to offer until the day was changed.
    if (fields.examDate) this.loadExams(fields.examDate);
    return fields;
  }

  /**
   * A time counts only together with its `examId`, since the id is the part of the choice that is
   * saved.
   */
  override checks(application: ApplicationFields): Check[] {
    return [
      [!application.examPersonName, '请输入姓名'],
      [!application.examPersonPhoto, '请上传证件照'],
      [!application.contactNbr, '请输入联系方式'],
      [!application.identityCardNbr, '请输入身份证号'],
      [!application.registrationNumber, '请输入注册号'],
      [!application.examCourse, '请选择报考科目'],
      [!application.examDate, '请选择考试日期'],
      [!application.examTime || !application.examId, '请选择考试时间'],
      [!application.examPersonEmail, '请输入邮箱'],
    ];
  }

  // The session stands for its day and time.
  override saveBody({ examDate, examTime, ...application }: ApplicationFields) {
    // A role sort of 99 gives 'N'. Any other number, null, or a role not yet known gives 'Y'.
    const internalFlag = this.roleSort === OUTSIDERS ? 'N' : 'Y';
    // A new application names no id, not even an empty one.
    return { ...application, applyId: this.recordId, internalFlag, auditState: '1', auditExplain: '' };
  }

  private loadExams = (examDate: string) => this.loadOptions('exams', '/biz/exam/config/list', { examDate });

  private pickDay = (examDate: string) => {
    // Picking the same day again must not wipe the time already chosen.
    if (examDate === this.state.fields.examDate) return;
    // Time and id belong to the old day, so they are cleared together with the change. The old
    // sessions are dropped before the new ones are requested, so they cannot be picked under the
    // new day while the request runs.
    this.changeFields({ examDate, examTime: '', examId: '' });
    this.dropOptions('exams');
    this.loadExams(examDate);
  };

  /**
   * `ofDay` passes the chosen day along with the time picker's lookup, as a time alone does not
   * tell which day's session is meant. Without a day, the empty `rows` is spread last and so
   * overrides those from `named`, while `noRows` asks for the day first.
   */
  override renderFields() {
    const { examDate = '' } = this.state.fields;
    const ofDay = { filters: { examDate } };
    return (
      <>
        <TextField label="姓名" required {...this.field('examPersonName')} />
        <PictureField label="证件照" required {...this.attachedField('examPersonPhoto')} />
        <TextField label="联系方式" required numeric {...this.field('contactNbr')} />
        <TextField label="身份证号" required {...this.field('identityCardNbr')} />
        <DateField label="出生日期" {...this.field('birthAte')} />
        <TextField label="注册号" required numeric {...this.field('registrationNumber')} />
        <ChipField label="报考科目" required options={courses} {...this.field('examCourse')} />
        <RecordField
          label="考试日期"
          required
          kind="ExamDate"
          rows={this.options.days}
          noRows="暂无考试日期安排"
          value={examDate}
          onPick={this.pickDay}
        />
        <RecordField
          label="考试时间"
          required
          kind="ExamTime"
          noRows={examDate ? '无时间安排' : '请先选择考试日期'}
          {...this.named('exams', '/biz/exam/config/getByDateAndTime', 'examTime', 'examId', ofDay)}
          {...(!examDate && { rows: [] })}
        />
        <TextField label="邮箱" required {...this.field('examPersonEmail')} />
      </>
    );
  }
}
