import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from './Card';

const tints = { in: 'rgba(203, 65, 57, 0.2)', out: 'rgba(58, 178, 64, 0.2)' };

/** Heads the movements of a stock: what it is of, and what the colours of its rows mean. */
export const MovementsHead = ({ lines }: { lines: string[] }) => (
  <View style={styles.head}>
    <View style={styles.lines}>
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
    </View>
    <View style={styles.legend}>
      <Text style={[styles.tag, { backgroundColor: tints.in }]}>入库</Text>
      <Text style={[styles.tag, { backgroundColor: tints.out }]}>出库</Text>
    </View>
  </View>
);

/** One movement of a stock, in the colour of its way. */
export const MovementCard = ({ isIn, children }: { isIn: boolean; children: ReactNode }) => (
  <Card tint={isIn ? tints.in : tints.out}>{children}</Card>
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 8, padding: 10, backgroundColor: '#F6F9FA' },
  lines: { flex: 1 },
  line: { fontSize: 16, lineHeight: 26, fontWeight: 'bold' },
  legend: { gap: 4 },
  tag: { paddingHorizontal: 10, paddingVertical: 3, borderRadius: 10 },
});
