/*
 * Draws a card for one kiln car, with its name in the heading and again in a round badge, and
 * leaves the details beside the badge to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card, CommonStyles, joinNames, red } from '../../common';

interface Props {
  /**
   * Without a name the badge stays an empty circle.
   */
  name?: string | null;
  /** Stands at the right of the car's name. */
  note?: string | null;
  /**
   * Passed straight on to the card.
   */
  buttons?: ReactNode;
  children: ReactNode;
}

/** What a list tells of a kiln car, beside its number. */
export const CarCard = ({ name, note, buttons, children }: Props) => (
  <Card buttons={buttons}>
    <View style={styles.title}>
      <Text style={styles.car}>{joinNames('窑车', name)}</Text>
      <Text>{note}</Text>
    </View>
    <View style={styles.row}>
      <View style={[styles.badge, CommonStyles.alignCenterStyle]}>
        <Text numberOfLines={1} adjustsFontSizeToFit style={styles.number}>
          {name}
        </Text>
      </View>
      <View style={styles.lines}>{children}</View>
    </View>
  </Card>
);

/**
 * The radius of 36 is half of 72, which makes the badge a circle. Its padding leaves 60 for the
 * name, which stays on one line and shrinks from size 24 when it is too long.
 */
const styles = StyleSheet.create({
  title: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  car: { fontSize: 17, fontWeight: 'bold', lineHeight: 30 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  badge: { width: 72, height: 72, borderRadius: 36, padding: 6, backgroundColor: red },
  number: { color: '#ffffff', fontSize: 24, fontWeight: 'bold' },
  lines: { flex: 1 },
});
