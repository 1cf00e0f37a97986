/*
 * Draws one bordered row of text cells, bold for a heading; every cell has the same flex, so
 * separate rows line up as columns only when they hold equally many cells.
 */
import { StyleSheet, Text, View } from 'react-native';

/** A line of a table whose columns share the width. */
export const TableRow = ({ cells, isHeading }: { cells: (string | number)[]; isHeading?: boolean }) => (
  <View style={styles.row}>
    {cells.map((cell, column) => (
      <Text key={column} style={[styles.cell, isHeading && styles.heading]}>
        {cell}
      </Text>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: '#F1F1F1' },
  cell: { flex: 1, paddingVertical: 6, fontSize: 15, lineHeight: 20 },
  heading: { fontWeight: 'bold' },
});
