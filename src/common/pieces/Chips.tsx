import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { isSame } from '../text';
import { CommonStyles } from './CommonStyles';
import { NoOptions } from './optionLoads';

export interface Option<Value> {
  value: Value;
  label: string;
}

/** Whether a value is one of the options: a record can hold one that is offered no longer. */
export const hasOption = (options: readonly Option<unknown>[] = [], value: unknown) =>
  options.some((option) => isSame(option.value, value));

interface ChipProps {
  label: string;
  chosen: boolean;
  /** A choice of one, of several, or what opens a choice. */
  role?: 'radio' | 'checkbox' | 'button';
  disabled?: boolean;
  /** The ground of a chip that isn't chosen. */
  ground?: string;
  /** Of a chosen chip, where it isn't red. */
  colour?: string;
  onPress: () => void;
}

export const Chip = ({ label, chosen, role = 'radio', disabled, ground = '#ffffff', colour, onPress }: ChipProps) => (
  <Pressable
    role={role}
    aria-checked={role === 'button' ? undefined : chosen}
    disabled={disabled}
    style={
      chosen
        ? [CommonStyles.selectedBlockItemViewStyle, !!colour && { borderColor: colour, backgroundColor: colour }]
        : [CommonStyles.blockItemViewStyle, { backgroundColor: ground }]
    }
    onPress={onPress}
  >
    <Text style={chosen ? CommonStyles.selectedBlockItemTextStyle16 : CommonStyles.blockItemTextStyle16}>{label}</Text>
  </Pressable>
);

export const ChipRow = ({ children, disabled }: { children: ReactNode; disabled?: boolean }) => (
  <View style={[styles.row, disabled && CommonStyles.disableViewStyle]}>{children}</View>
);

interface Props<Value> {
  /** Absent until they are loaded. */
  options?: readonly Option<Value>[];
  /** Null or an empty text while nothing is chosen. */
  value: Value | '' | null;
  onChange: (value: Value) => void;
  /** Drawn dimmed; a tap does nothing. */
  disabled?: boolean;
  /** Of the chosen one, where it isn't red. */
  colour?: string;
}

/** A choice among a few options. */
export const Chips = <Value extends string | number | null>({
  options,
  value,
  onChange,
  disabled,
  colour,
}: Props<Value>) =>
  options ? (
    <ChipRow disabled={disabled}>
      {options.map((option, place) => (
        <Chip
          key={`${option.value}/${place}`}
          label={option.label}
          chosen={isSame(option.value, value)}
          disabled={disabled}
          colour={colour}
          onPress={() => onChange(option.value)}
        />
      ))}
    </ChipRow>
  ) : (
    <NoOptions isLoaded={false} />
  );

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
