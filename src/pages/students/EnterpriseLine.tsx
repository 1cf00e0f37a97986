/*
 * Draws an enterprise's logo beside its name, with one line of the caller's content below. Without
 * a logo the grey box still takes its 50 by 50 place, so names stay aligned. The hiring helper
 * words a headcount: 3 gives 招3人, and a missing number gives 招人.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { pictureUrl } from '../../common';
import type { PositionFacts } from '../campus/records';

interface Props {
  /**
   * Needs just these two fields, so a whole enterprise or a single position fits.
   */
  enterprise: Pick<PositionFacts, 'enterpriseName' | 'enterpriseLogo'>;
  /** Stands under the name. */
  children: ReactNode;
}

/** How many people a position is for. */
export const hiring = ({ hiringNumber }: Pick<PositionFacts, 'hiringNumber'>) => `招${hiringNumber ?? ''}人`;

/** An enterprise with its logo. */
export const EnterpriseLine = ({ enterprise: { enterpriseName, enterpriseLogo }, children }: Props) => (
  <View style={styles.row}>
    <View style={styles.logo}>
      {!!enterpriseLogo && <Image source={{ uri: pictureUrl(enterpriseLogo) }} style={styles.picture} />}
    </View>
    <View style={styles.texts}>
      <Text style={styles.name}>{enterpriseName}</Text>
      <Text numberOfLines={1} style={styles.under}>
        {children}
      </Text>
    </View>
  </View>
);

/**
 * The logo box clips its picture to the rounded corners, and the texts take the width that is
 * left.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 50, height: 50, borderRadius: 6, overflow: 'hidden', backgroundColor: '#F2F4F7' },
  picture: { width: '100%', height: '100%' },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 16 },
  under: { color: '#808080', fontSize: 14 },
});
