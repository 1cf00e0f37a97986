/*
 * Lets the student edit personal facts in a form where other facts are shown but fixed. The loaded
 * record passes through fieldsOf into the form state, the fields change it there, and checks and
 * saveBody read the result. The English levels are loaded apart, under an option key that the
 * field for them names again. The birthday has its own small component, which turns a text into
 * picker labels and back.
 */
import { useRef } from 'react';
import {
  blue,
  ChipField,
  constants,
  OptionPicker,
  PickField,
  PortraitField,
  RecordField,
  TextField,
  withoutPageKeys,
  type Check,
} from '../../common';
import { inPoints, type CrStaffDTO, type EnglishLevelDTO } from '../campus/records';
import { sexes } from '../organisation/records';
import { ResumeFormBase } from './ResumeFormBase';

/**
 * Each name is wrapped as a row, such as { politicalStatusName: '群众' }, because the field takes
 * records and not bare strings.
 */
const politicalStatuses = ['中共党员', '中共预备党员', '共青团员', '群众'].map((politicalStatusName) => ({
  politicalStatusName,
}));

interface BirthdayFieldProps {
  /** Such as 2001年9月. */
  value: string | null;
  /**
   * Receives the picked labels joined without a separator, so 2001年 and 9月 come back as 2001年9月,
   * the form that value has.
   */
  onChange: (month: string) => void;
}

/**
 * The picker is driven through its ref: a press on the field opens it at the present value, and
 * its callback reports the new one.
 */
function BirthdayField({ value, onChange }: BirthdayFieldProps) {
  const picker = useRef<OptionPicker>(null);
  const open = () => {
    const today = new Date();
    // Without a value the picker opens at the current month. getMonth counts from 0, so September
    // gives 8 and needs the 1 added.
    const month = value || `${today.getFullYear()}年${today.getMonth() + 1}月`;
    // 2001年9月 is split into 2001年 and 9月. A text without such parts, such as 2001-09, makes match
    // return null, and the picker then gets an empty list.
    picker.current!.showMonth(month.match(/\d+[年月]/g) ?? []);
  };
  return (
    <>
      <PickField label="出生年月" required value={value} onPress={open} />
      <OptionPicker ref={picker} callBackMonthValue={(labels) => onChange(labels.join(''))} />
    </>
  );
}

/** The student's part of the résumé, beside what the college has entered. */
export class PersonalInformation extends ResumeFormBase<{ levels: EnglishLevelDTO }> {
  override title = '基本信息';

  /**
   * The key 'levels' must stay the same as the one given to this.named in renderFields, since that
   * is how the field is tied to these rows.
   */
  override loadChoices() {
    this.loadOptions('levels', `${this.path}/englishLevelList`, withoutPageKeys);
  }

  override fieldsOf(resume: CrStaffDTO): CrStaffDTO {
    // Any value but 'L', null included, becomes 'M', so the form never starts without a sex and
    // the value shown is also the one that a save sends.
    return { ...resume, staffSex: resume.staffSex === 'L' ? 'L' : 'M' };
  }

  /**
   * Each pair holds the condition for a complaint and its text. The grade points are not asked
   * for, since the student cannot enter them here.
   */
  override checks(resume: CrStaffDTO): Check[] {
    return [
      [!resume.staffName, '请输入姓名'],
      [!resume.staffSex, '请选择性别'],
      [!resume.staffBirthday, '请选择出生年月'],
      [!resume.nationality, '请输入民族'],
      [!resume.height, '请输入身高'],
      [!resume.politicsStatus, '请选择政治面貌'],
      [!resume.englishLevel, '请选择英语能力'],
      [!resume.graduateInstitutions, '请输入毕业院校'],
      [!resume.nativePlace, '请输入籍贯'],
      [!resume.address, '请输入住址'],
      [!resume.staffTel, '请输入联系电话'],
      [!resume.email, '请输入电子邮箱'],
    ];
  }

  override saveBody(resume: CrStaffDTO) {
    // The fields to send are picked by name, in two groups that end up in one flat object. A field
    // added to the form must be added here too, or its change stays on the screen and is not sent.
    // The name, the speciality and the education are left out, while gradePoint and
    // graduateInstitutions go back although the form shows them as fixed.
    const { staffSex, staffBirthday, nationality, height, politicsStatus, englishLevel, gradePoint } = resume;
    const { graduateInstitutions, nativePlace, address, staffTel, email, electronicPhotos } = resume;
    return {
      ...{ staffSex, staffBirthday, nationality, height, politicsStatus, englishLevel, gradePoint },
      ...{ graduateInstitutions, nativePlace, address, staffTel, email, electronicPhotos },
      userId: constants.loginUser?.userId,
    };
  }

  /**
   * The fields marked fixed take their value straight from the state and have no way to change it.
   * The others are bound to a key of the same state, the political status through an onPick of its
   * own.
   */
  override renderFields() {
    const resume = this.state.fields;
    return (
      <>
        <PortraitField caption="编辑头像" {...this.field('electronicPhotos')} />
        <TextField label="姓名" fixed value={resume.staffName} />
        <ChipField label="性别" required colour={blue} options={sexes} {...this.field('staffSex')} />
        <BirthdayField {...this.field('staffBirthday')} />
        <TextField label="民族" required {...this.field('nationality')} />
        <TextField label="身高(cm)" required numeric {...this.field('height')} />
        <RecordField
          label="政治面貌"
          required
          kind="PoliticalStatus"
          rows={politicalStatuses}
          value={resume.politicsStatus}
          onPick={(politicsStatus) => this.changeFields({ politicsStatus })}
        />
        <TextField label="专业" fixed value={resume.professionalName} />
        <TextField label="专业绩点" fixed value={inPoints(resume.gradePoint)} />
        <TextField label="实践绩点" fixed value={inPoints(resume.comprehensiveAbility)} />
        <TextField label="综合绩点" fixed value={inPoints(resume.comprehensivePoint)} />
        <RecordField
          label="英语能力"
          required
          kind="EnglishLevel"
          noRows="暂无数据"
          {...this.named('levels', `${this.path}/englishLevelByName`, 'englishLevelName', 'englishLevel')}
        />
        <TextField label="毕业院校" fixed value={resume.graduateInstitutions} />
        <TextField label="学历" fixed value={resume.education} />
        <TextField label="籍贯" required {...this.field('nativePlace')} />
        <TextField label="住址" required {...this.field('address')} />
        <TextField label="联系电话" required {...this.field('staffTel')} />
        <TextField label="电子邮箱" required {...this.field('email')} />
      </>
    );
  }
}
