/*
 * Draws the photo with a sex icon on its corner, and beside it the name, whatever the caller
 * passes as children, and a line with school and speciality. Missing parts of that line are
 * dropped before joining, so a lone school has no stray dot after it.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Portrait } from '../../common';
import type { ResumeView } from './resumeView';

interface Props {
  /**
   * Holds words and not codes: staffSex is compared with '男', so a raw 'M' would not match.
   * Whatever is not '男', a missing value included, gets the other icon. The fields may be absent,
   * as the preview can be opened with only some of them.
   */
  student: Partial<ResumeView>;
  /** Stands beside the name. */
  children: ReactNode;
}

/** Who a student is, beside the photo. */
export const StudentHead = ({ student, children }: Props) => (
  <View style={styles.row}>
    <View>
      <Portrait file={student.userPhotoUrl} />
      <Image source={student.staffSex === '男' ? maleIcon : femaleIcon} style={styles.sex} />
    </View>
    <View style={styles.texts}>
      <View style={styles.nameRow}>
        <Text style={styles.name}>{student.staffName}</Text>
        {children}
      </View>
      <Text style={styles.school}>
        {[student.graduateInstitutions, student.professionalName].filter(Boolean).join('·')}
      </Text>
    </View>
  </View>
);

/**
 * Both icons are declared below the component but read only when it renders, by which time the
 * module has been evaluated.
 */
const maleIcon = require('../../assets/icon/iconfont/male.png');
const femaleIcon = require('../../assets/icon/iconfont/female.png');

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 15, padding: 15 },
  sex: { position: 'absolute', top: 0, right: 0, width: 22, height: 22 },
  texts: { flex: 1, gap: 8 },
  nameRow: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  name: { fontSize: 22, fontWeight: 'bold' },
  school: { color: '#606060', fontSize: 15 },
});
