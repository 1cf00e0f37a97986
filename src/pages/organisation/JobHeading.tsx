import { StyleSheet, Text } from 'react-native';
import type { Routes } from '../../common';

/** Which job a list of people is about. */
export const JobHeading = ({ jobName, jobAmount }: Partial<Routes['JobStaffMgrList']>) => (
  <Text style={styles.heading}>{`职位名称：${jobName || ''}    职位个数：${jobAmount || 0}`}</Text>
);

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 15, paddingTop: 12, fontSize: 16, fontWeight: 'bold' },
});
