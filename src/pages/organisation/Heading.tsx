import { StyleSheet, Text } from 'react-native';

/** Names what a list of people is about. */
export const Heading = ({ text }: { text: string }) => <Text style={styles.heading}>{text}</Text>;

const styles = StyleSheet.create({
  heading: { paddingHorizontal: 15, paddingTop: 12, fontSize: 16, fontWeight: 'bold' },
});
