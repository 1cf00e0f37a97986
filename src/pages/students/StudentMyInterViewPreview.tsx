/*
 * Draws a whole résumé from one of two sources, told apart by whether the params hold a staffId.
 * With one, the record is loaded and turned into words by resumeView; without one, the params are
 * already those words. Both ways end in the same renderResume, so the two previews have the same
 * layout.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { grey, RecordScreen, type Routes } from '../../common';
import type { CrStaffDTO } from '../campus/records';
import { resumeView, type ResumeView } from './resumeView';
import { StudentHead } from './StudentHead';

interface FactProps {
  label: string;
  /**
   * A missing value still leaves its label on the page, with an empty line below it.
   */
  value?: ReactNode;
  /** For the texts that take more room. */
  isLarge?: boolean;
}

const Fact = ({ label, value, isLarge }: FactProps) => (
  <View style={styles.fact}>
    <Text style={[styles.label, isLarge && styles.large]}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

/** A whole résumé to be read: what the student's own screen hands over, or the record of a student. */
export class StudentMyInterViewPreview extends RecordScreen<CrStaffDTO, Routes['StudentMyInterViewPreview']> {
  override title = '简历预览';
  override path = '/biz/cr/staff/get';
  override isWhite = true;

  override getBody() {
    const { staffId } = this.params;
    // Without a staffId there is no record to name, because the résumé itself came in the params.
    return staffId ? { staffId } : null;
  }

  override renderContent() {
    // This must test the same param as getBody. If the two disagreed, the page would wait for a
    // record that was not asked for, or ignore one that was.
    return this.params.staffId ? super.renderContent() : this.renderResume(this.params);
  }

  /**
   * Only a loaded record needs the conversion. Params have been through it already, and a second
   * pass would look up the word for the sex as if it were a code.
   */
  override renderRecord(resume: CrStaffDTO) {
    return this.renderResume(resumeView(resume));
  }

  /**
   * Takes a partial résumé, as params need not hold every field. The added items have no
   * dependable id and are keyed by place; an empty title or content shows as 无.
   */
  private renderResume(resume: Partial<ResumeView>) {
    return (
      <>
        <StudentHead student={resume}>
          <Text>{resume.staffBirthday}</Text>
        </StudentHead>
        <Fact label="民族" value={resume.nationality} />
        <Fact label="身高（cm）" value={resume.height} />
        <Fact label="政治面貌" value={resume.politicsStatus} />
        <Fact label="专业" value={resume.professionalName} />
        <Fact label="综合绩点" value={resume.comprehensivePoint} />
        <Fact label="英语能力" value={resume.englishLevel} />
        <Fact label="毕业院校" value={resume.graduateInstitutions} />
        <Fact label="学历" value={resume.education} />
        <Fact label="籍贯" value={resume.nativePlace} />
        <Fact label="住址" value={resume.address} />
        <Fact label="联系电话" value={resume.staffTel} />
        <Fact label="电子邮箱" value={resume.email} />
        <Fact label="个人荣誉" value={resume.personalHonor} isLarge />
        <Fact label="学院评价" value={resume.collegeEvaluation} isLarge />
        {resume.selExtList?.map(({ extTitle, extContent }, place) => (
          <Fact key={place} label={extTitle || '无'} value={extContent || '无'} isLarge />
        ))}
      </>
    );
  }
}

const styles = StyleSheet.create({
  fact: {
    gap: 6,
    marginHorizontal: 15,
    paddingVertical: 10,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#E0E0E0',
  },
  label: { color: grey, fontSize: 14 },
  large: { color: '#000000', fontSize: 17, fontWeight: 'bold' },
  value: { fontSize: 16, lineHeight: 24 },
});
