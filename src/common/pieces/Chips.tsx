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
  fixed?: boolean;
  /** The ground of a chip that isn't chosen. */
  ground?: string;
  /** Of a chosen chip, where it isn't red. */
  colour?: string;
  onPress: () => void;
}

export const Chip = ({ label, chosen, role = 'radio', fixed, ground = '#ffffff', colour, onPress }: ChipProps) => (
  <Pressable
    role={role}
    aria-checked={role === 'button' ? undefined : chosen}
    disabled={fixed}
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

export const ChipRow = ({ children, fixed }: { children: ReactNode; fixed?: boolean }) => (
  <View style={[styles.row, fixed && CommonStyles.disableViewStyle]}>{children}</View>
);

export interface ChipsProps<Value> {
  /** Absent until they are loaded. */
  options?: readonly Option<Value>[];
  /** Null or an empty text while nothing is chosen. */
  value: Value | '' | null;
  onChange: (value: Value) => void;
  /** Drawn dimmed; a tap does nothing. */
  fixed?: boolean;
  /** Of the chosen one, where it isn't red. */
  colour?: string;
}

/** A choice among a few options. */
export const Chips = <Value extends string | number | null>({
  options,
  value,
  onChange,
  fixed,
  colour,
}: ChipsProps<Value>) =>
  options ? (
    <ChipRow fixed={fixed}>
      {options.map((option, place) => (
        <Chip
          key={`${option.value}/${place}`}
          label={option.label}
          chosen={isSame(option.value, value)}
          fixed={fixed}
          colour={colour}
          onPress={() => onChange(option.value)}
        />
      ))}
    </ChipRow>
  ) : (
    <NoOptions isLoaded={false} />
  );

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
