import { StyleSheet, Text } from 'react-native';

/** A text of several lines under a bold heading. */
export const BoldText = ({ heading, text }: { heading: string; text: string | null | undefined }) => (
  <>
    <Text style={[styles.line, styles.heading]}>{heading}</Text>
    <Text style={styles.line}>{text || '无'}</Text>
  </>
);

const styles = StyleSheet.create({
  line: { fontSize: 16, lineHeight: 28 },
  heading: { fontWeight: 'bold' },
});
