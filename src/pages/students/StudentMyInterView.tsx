/*
 * Shows the student's own résumé as short sections, each a link to the screen that edits or shows
 * that part in full. The loaded record is first turned into words with fallbacks, and both the
 * sections and the preview use that result. The foot offers an export, which asks by staffId
 * instead of sending what is drawn.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { Card, exportPdfFile, Foot, FootButton } from '../../common';
import type { CrStaffDTO } from '../campus/records';
import { OwnResumeBase } from './OwnResumeBase';
import { resumeView } from './resumeView';

const unknown = '暂无信息';

interface SectionProps {
  title: string;
  /** Whether the student can add something there. */
  canAdd?: boolean;
  /**
   * The whole card is the link. The plus icon is only a sign and has no press of its own.
   */
  onPress: () => void;
  children: ReactNode;
}

const Section = ({ title, canAdd, onPress, children }: SectionProps) => (
  <Pressable role="link" onPress={onPress}>
    <Card>
      <View style={styles.heading}>
        <Text style={styles.title}>{title}</Text>
        {canAdd && <Image source={require('../../assets/icon/iconfont/add_blue.png')} style={styles.icon} />}
        <Image source={require('../../assets/icon/iconfont/next.png')} style={styles.icon} />
      </View>
      {children}
    </Card>
  </Pressable>
);

/**
 * Cuts a text after three lines, since the full one is to be read on the screen behind the
 * section.
 */
const Summary = ({ text }: { text: string | null }) => (
  <Text numberOfLines={3} style={styles.text}>
    {text}
  </Text>
);

/** The student's own résumé, whose sections open to be changed or read. */
export class StudentMyInterView extends OwnResumeBase {
  override title = '我的简历';

  /** What the page shows, and hands to the preview. */
  private view(resume: CrStaffDTO) {
    // Fallbacks are put in here and not in resumeView, which the preview also uses for records
    // that it loads itself. A sex without a label becomes '男', an empty point becomes null, and
    // three texts get the placeholder.
    const view = resumeView(resume);
    return {
      ...view,
      staffSex: view.staffSex ?? '男',
      comprehensivePoint: view.comprehensivePoint || null,
      graduateInstitutions: view.graduateInstitutions || unknown,
      personalHonor: view.personalHonor || unknown,
      collegeEvaluation: view.collegeEvaluation || unknown,
    };
  }

  private preview = () => {
    const { record } = this.state;
    // With a loaded record the preview gets the finished words, which hold no staffId, so it draws
    // them as they are. Before the record has come it gets the staffId instead and loads the
    // résumé itself.
    this.open('StudentMyInterViewPreview', record ? this.view(record) : this.getBody());
  };

  /**
   * The staffId is added by the same getBody that loads this page, so both speak of the same
   * student.
   */
  private export = () => exportPdfFile('student_my_inter_view', { currentPage: 1, pageSize: 15, ...this.getBody() });

  override renderFoot() {
    return (
      <Foot>
        <FootButton text="导出" colour="#3AB240" onPress={this.export} />
        <FootButton text="预览" onPress={this.preview} />
      </Foot>
    );
  }

  override renderRecord(resume: CrStaffDTO) {
    const { graduateInstitutions, professionalName, education, personalHonor, collegeEvaluation, selExtList } =
      this.view(resume);
    // Handed to the two sections whose screens change the résumé, so that this page can load it
    // again afterwards. The other two open with empty params.
    const refresh = this.loadRecord;
    // Only the first of the added items is summed up here. Without any, both of its lines show the
    // placeholder.
    const item = selExtList?.[0];
    return (
      <>
        <Section title="基本信息" canAdd onPress={() => this.open('PersonalInformation', { refresh })}>
          <Summary text={graduateInstitutions} />
          <Summary text={[professionalName, education].filter(Boolean).join('/')} />
        </Section>
        <Section title="个人荣誉" onPress={() => this.open('PersonalHonor', {})}>
          <Summary text={personalHonor} />
        </Section>
        <Section title="学院评价" onPress={() => this.open('CollegeEvaluation', {})}>
          <Summary text={collegeEvaluation} />
        </Section>
        <Section title="新增项目" canAdd onPress={() => this.open('NewItem', { refresh })}>
          <Summary text={item?.extTitle || unknown} />
          <Summary text={item?.extContent || unknown} />
        </Section>
      </>
    );
  }
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 6 },
  title: { flex: 1, fontSize: 17, fontWeight: 'bold' },
  icon: { width: 20, height: 20 },
  text: { color: '#606060', fontSize: 15, lineHeight: 24 },
});
