/*
 * Draws the common part of an exam application's card: a coloured banner with its state, then the
 * applicant's details, photo and exam. It keeps no state and takes all it shows from
 * `application`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Line, Picture } from '../../common';
import type { ExamApplyDTO } from './records';

/**
 * Just the states that are not a success have an entry. State 3 gives a grey banner with 驳回.
 */
const states: { [state: string]: readonly [text: string, colour: string] } = {
  1: ['待审核', '#F08020'],
  3: ['驳回', '#909090'],
};
/**
 * Stands for whatever `states` doesn't list.
 */
const succeeded = ['报名成功', '#3ab240'] as const;

interface Props {
  application: ExamApplyDTO;
  /** Marks those that someone of the house made. */
  marksInternal?: boolean;
}

/** What every list shows of an exam application: its state, who applies and for what. */
export function ApplicationFacts({ application, marksInternal }: Props) {
  // A state such as 2 has no entry and is shown as a success. A new state that means something
  // else therefore needs its own entry in `states`.
  const [state, backgroundColor] = states[application.auditState] ?? succeeded;
  return (
    <>
      <View style={[styles.banner, { backgroundColor }]}>
        <Text style={styles.state}>{state}</Text>
        {marksInternal && application.internalFlag === 'Y' && <Text style={styles.mark}>岚序zu</Text>}
      </View>
      <Line
        label="姓名"
        value={application.examPersonName}
        badge={<Picture file={application.examPersonPhoto} canSave={false} style={styles.photo} />}
      />
      <Line label="联系方式" value={application.contactNbr} />
      <Line label="出生日期" value={application.birthAte} />
      <Line label="身份证号" value={application.identityCardNbr} />
      <Line label="注册号" value={application.registrationNumber} />
      <Line label="报考科目" value={application.examCourse} />
      <Line label="考试日期" value={application.examDate} />
      <Line label="考试时间" value={application.examTime} />
      <Line label="邮箱" value={application.examPersonEmail} />
    </>
  );
}

/**
 * The margin of -10 pulls the banner outwards, over padding of that width around it, and the
 * padding of 10 brings its text back in line. `marginBottom` overrides the margin on its side, to
 * keep a gap above the details.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    margin: -10,
    marginBottom: 5,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderTopLeftRadius: 5,
    borderTopRightRadius: 5,
  },
  state: { color: '#ffffff', fontSize: 16 },
  mark: { color: '#ffffff', fontSize: 16, fontWeight: 'bold' },
  photo: { width: 60, height: 75 },
});
