/*
 * Lays out square tiles in a wrapping grid, each placing itself by its own margins.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, useWindowDimensions, View, type ImageSourcePropType } from 'react-native';
import { CommonStyles } from '../../common';

const SIZE = 100;

/** Tiles three to a row. */
export const Tiles = ({ children }: { children: ReactNode }) => <View style={styles.grid}>{children}</View>;

interface Props {
  title: string;
  icon: ImageSourcePropType;
  /** The room above each row. */
  above: number;
  onPress: () => void;
}

export function TileButton({ title, icon, above, onPress }: Props) {
  const width = Math.min(useWindowDimensions().width, CommonStyles.readableViewStyle.maxWidth);
  // Three tiles leave four equal gaps, one before each tile and one at the right edge. A width of
  // 400 gives (400 - 300) / 4 = 25; three tiles then take 375, and a fourth wraps. The width is
  // capped like the readable view's, so the grid must stand in a container of that width.
  const marginLeft = (width - 3 * SIZE) / 4;
  return (
    <Pressable role="button" style={[styles.tile, { marginTop: above, marginLeft }]} onPress={onPress}>
      <Image source={icon} style={styles.icon} />
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  tile: {
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  icon: { width: 50, height: 50 },
  title: { fontSize: 14 },
});
