/*
 * Draws a list's records as cards of labelled lines with a row of buttons at the foot. The parts
 * are combined by the caller: `RowButton` knows nothing of the time lock, so whoever draws a row
 * has to pass the result of `EditDeleteTimeLock` as `locked`.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View, type ImageSourcePropType } from 'react-native';
import { CommonStyles } from './CommonStyles';
import { constants } from './constants';
import { dateDiffHours } from './dates';

/** One record of a list, closed by its buttons. */
export const Card = ({ children, buttons }: { children: ReactNode; buttons?: ReactNode }) => (
  <View style={styles.card}>
    {children}
    <View style={CommonStyles.itemBottomBtnStyle}>{buttons}</View>
  </View>
);

interface LineProps {
  label: string;
  value?: string | number | null;
  /** Stands for an empty value. */
  empty?: string;
}

/**
 * Tests for the three empty values one by one, because a plain truth test would also hide a zero:
 * a value of 0 is shown as 0, not as `empty`.
 */
export const Line = ({ label, value, empty = '' }: LineProps) => (
  <Text style={styles.line}>
    {label}：{value === undefined || value === null || value === '' ? empty : value}
  </Text>
);

/**
 * Each look pairs the style of the button's box with that of its text, in this order. `as const`
 * makes the pairs tuples, so that `RowButton` can take them apart with a type for each half.
 */
const looks = {
  detail: [CommonStyles.itemBottomDetailBtnViewStyle, CommonStyles.itemBottomDetailBtnTextStyle],
  edit: [CommonStyles.itemBottomEditBtnViewStyle, CommonStyles.itemBottomEditBtnTextStyle],
  delete: [CommonStyles.itemBottomDeleteBtnViewStyle, CommonStyles.itemBottomDeleteBtnTextStyle],
  free: [CommonStyles.itemBottomFreeBtnViewStyle, CommonStyles.itemBottomFreeBtnTextStyle],
  breakdown: [CommonStyles.itemBottomBreakdownBtnViewStyle, CommonStyles.itemBottomBreakdownBtnTextStyle],
} as const;

interface RowButtonProps {
  text: string;
  look: keyof typeof looks;
  icon?: ImageSourcePropType;
  /** Drawn dimmed; a tap does nothing. */
  locked?: boolean;
  onPress: () => void;
}

export function RowButton({ text, look, icon, locked = false, onPress }: RowButtonProps) {
  const [view, label] = looks[look];
  return (
    <Pressable
      role="button"
      disabled={locked}
      style={[view, locked && CommonStyles.disableViewStyle]}
      onPress={onPress}
    >
      {icon && <Image source={icon} style={styles.icon} />}
      <Text style={label}>{text}</Text>
    </Pressable>
  );
}

/** Whether a record is past the time in which it may be edited or deleted; one without a creation time never is. */
export const EditDeleteTimeLock = (row: { gmtCreated?: string }) =>
  dateDiffHours(new Date(), row.gmtCreated) > constants.editDeleteTimeLimit;

/**
 * With no bottom margin, stacked cards lie 10 apart; margins don't collapse in React Native, so
 * they would otherwise add up to 20.
 */
const styles = StyleSheet.create({
  card: {
    margin: 10,
    marginBottom: 0,
    padding: 10,
    borderWidth: 1,
    borderColor: '#E0E0E0',
    borderRadius: 6,
    backgroundColor: '#ffffff',
  },
  line: { fontSize: 16, lineHeight: 28 },
  icon: { width: 18, height: 18 },
});
