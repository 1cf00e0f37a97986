/*
 * Draws a position as a pressable card: name and salary, then tags, then the enterprise unless the
 * page is already about it. The tags are a component of their own, exported for use outside the
 * card. A missing salary bound leaves its place empty, so 8 and null read as "8k - k".
 */
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { blue, Card } from '../../common';
import type { PositionFacts } from '../campus/records';
import { EnterpriseLine, hiring } from './EnterpriseLine';

/**
 * Tags asks for these two fields alone, so a record with less than a whole position can use it. An
 * empty one of the two draws no tag, and the text itself serves as the key.
 */
type Kind = Pick<PositionFacts, 'positionTypeName' | 'enterpriseArea'>;

/** A position's type and where its enterprise is. */
export const Tags = ({ position: { positionTypeName, enterpriseArea } }: { position: Kind }) => (
  <View style={styles.tags}>
    {[positionTypeName, enterpriseArea].map(
      (tag) =>
        !!tag && (
          <Text key={tag} style={styles.tag}>
            {tag}
          </Text>
        ),
    )}
  </View>
);

interface Props {
  position: PositionFacts;
  /** The page around is that of the enterprise. */
  hidesEnterprise?: boolean;
  /**
   * The card knows nothing of routes, so the list that draws it decides where a press leads.
   */
  onPress: () => void;
}

/** A position as students see it in a list. */
export const PositionCard = ({ position, hidesEnterprise, onPress }: Props) => (
  <Pressable role="link" onPress={onPress}>
    <Card>
      <View style={styles.lines}>
        <View style={styles.row}>
          <Text style={styles.name}>{position.positionName}</Text>
          <Text style={styles.salary}>
            {`${position.positionSalaryFrom ?? ''}k - ${position.positionSalaryTo ?? ''}k`}
          </Text>
        </View>
        <Tags position={position} />
        {!hidesEnterprise && <EnterpriseLine enterprise={position}>{hiring(position)}</EnterpriseLine>}
      </View>
    </Card>
  </Pressable>
);

/**
 * The name takes the width that is left, which pushes the salary to the right edge and makes a
 * long name wrap instead of shoving it out.
 */
const styles = StyleSheet.create({
  lines: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { flex: 1, fontSize: 18, fontWeight: 'bold' },
  salary: { color: blue, fontSize: 16 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  tag: {
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 3,
    backgroundColor: '#F2F4F7',
    color: '#606060',
    fontSize: 13,
  },
});
