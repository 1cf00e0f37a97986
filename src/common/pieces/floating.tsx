import { type ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CommonStyles } from './CommonStyles';
import { edges, ifIphoneXHeaderHeight } from '../device/IphoneXHelper';
import { useDayPicker } from './useDayPicker';

/** Round buttons over the top right corner of a list, one under the other. */
export const FloatingButtons = ({ children }: { children: ReactNode }) => (
  <View style={[styles.column, { top: ifIphoneXHeaderHeight() + edges.top }]}>{children}</View>
);

export const FloatingButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable role="button" style={[CommonStyles.rightTop50FloatingBlockView, styles.button]} onPress={onPress}>
    <Text style={[CommonStyles.rightTop50FloatingBlockText, styles.text]}>{text}</Text>
  </Pressable>
);

interface DayButtonProps {
  /** Year, month and day joined by "-"; empty while no day is chosen. */
  value: string;
  onChange: (day: string) => void;
}

/** The same choice as `DateFilter`, as a round button inside `FloatingButtons`. */
export function DayButton({ value, onChange }: DayButtonProps) {
  const { open, wheel } = useDayPicker(value, onChange);
  return (
    <>
      <FloatingButton text={value || '时间'} onPress={open} />
      {wheel}
    </>
  );
}

const styles = StyleSheet.create({
  column: { position: 'absolute', zIndex: 100, right: 15, gap: 8, pointerEvents: 'box-none' },
  button: { position: 'relative', top: 0, right: 0, padding: 4 },
  text: { textAlign: 'center', fontSize: 12 },
});
