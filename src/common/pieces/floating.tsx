import { type ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { CommonStyles } from './CommonStyles';
import { useDayPicker } from './useDayPicker';

/** Holds the round buttons over a list, one under the other. */
export const FloatingButtons = ({ children }: { children: ReactNode }) => <View style={styles.column}>{children}</View>;

interface FloatingButtonProps {
  text: string;
  icon?: ImageSourcePropType;
  onPress: () => void;
}

export const FloatingButton = ({ text, icon, onPress }: FloatingButtonProps) => (
  <Pressable role="button" style={[CommonStyles.rightTop50FloatingBlockView, styles.button]} onPress={onPress}>
    {icon && <Image source={icon} style={styles.icon} />}
    <Text
      numberOfLines={2}
      allowFontScaling={false} // the circle doesn't grow
      style={[CommonStyles.rightTop50FloatingBlockText, styles.text, text.length === 4 && styles.twoAndTwo]}
    >
      {text}
    </Text>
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
  column: { position: 'absolute', top: 0, right: 15, gap: 8, pointerEvents: 'box-none' },
  button: { position: 'relative', top: 0, right: 0, padding: 4 },
  icon: { width: 18, height: 18 },
  text: { textAlign: 'center', fontSize: 12 },
  // Else the last of four characters stands alone.
  twoAndTwo: { maxWidth: 30 },
});
