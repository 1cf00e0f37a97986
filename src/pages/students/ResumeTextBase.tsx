/*
 * Loads the résumé through its base class and draws a single field of it, with a fallback text
 * when that is null or empty.
 */
import { StyleSheet, Text } from 'react-native';
import type { CrStaffDTO } from '../campus/records';
import { OwnResumeBase } from './OwnResumeBase';

/** One text that the college wrote on the student's résumé. */
export abstract class ResumeTextBase extends OwnResumeBase {
  /**
   * Limited to these two keys, so that what is looked up in the record can be drawn as text.
   */
  abstract textKey: 'personalHonor' | 'collegeEvaluation';

  override renderRecord(resume: CrStaffDTO) {
    return <Text style={styles.text}>{resume[this.textKey] || '暂无信息'}</Text>;
  }
}

const styles = StyleSheet.create({
  text: {
    margin: 15,
    paddingBottom: 15,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#E0E0E0',
    fontSize: 16,
    lineHeight: 30,
  },
});
