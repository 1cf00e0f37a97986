import type { ReactNode } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, Text, View } from 'react-native';
import { blue, CommonStyles } from './CommonStyles';

/** What stays at the foot of a white screen while the rest scrolls. */
export const Foot = ({ children }: { children: ReactNode }) => (
  <View style={styles.foot}>
    <View style={[CommonStyles.readableViewStyle, styles.row]}>{children}</View>
  </View>
);

interface Props {
  text: string;
  colour?: string;
  /** Whether what it sends is on its way. */
  isBusy?: boolean;
  onPress: () => void;
}

/** A button of the foot; several share its width. */
export const FootButton = ({ text, colour = blue, isBusy, onPress }: Props) => (
  <Pressable role="button" aria-busy={isBusy} style={[styles.button, { backgroundColor: colour }]} onPress={onPress}>
    {isBusy && <ActivityIndicator color="#ffffff" />}
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  foot: { borderTopWidth: 1, borderTopColor: '#EEEEEE', backgroundColor: '#ffffff' },
  row: { flexDirection: 'row', gap: 10, paddingHorizontal: 15, paddingVertical: 8 },
  button: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    height: 44,
    borderRadius: 6,
  },
  text: { color: '#ffffff', fontSize: 18 },
});
