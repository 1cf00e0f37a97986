import { StyleSheet, Text, View } from 'react-native';

/** Names with their values, side by side on as many lines as they need. */
export const Tags = ({ values }: { values: [name?: string | null, value?: string | null][] }) => (
  <View style={styles.tags}>
    {values.map(([name, value], place) => (
      <Text key={place} style={styles.tag}>{`${name ?? ''}：[${value ?? ''}]`}</Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingVertical: 4 },
  tag: { paddingHorizontal: 10, paddingVertical: 5, borderRadius: 4, backgroundColor: '#F1F1F1', fontSize: 15 },
});
