import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CommonStyles } from './CommonStyles';

export interface Option<Value> {
  value: Value;
  label: string;
}

/** Whether a value is one of the options: a record can hold one that is offered no longer. */
export const hasOption = (options: readonly Option<unknown>[], value: unknown) =>
  options.some((option) => option.value === value);

interface Props<Value> {
  options: readonly Option<Value>[];
  value: Value | null;
  onChange: (value: Value) => void;
}

/** A choice among a few options; the chosen one is red. */
export const Chips = <Value extends string | number | null>({ options, value, onChange }: Props<Value>) => (
  <View style={styles.row}>
    {options.map((option) => {
      const chosen = option.value === value;
      return (
        <Pressable
          key={String(option.value)}
          role="radio"
          aria-checked={chosen}
          style={chosen ? CommonStyles.selectedBlockItemViewStyle : CommonStyles.blockItemViewStyle}
          onPress={() => onChange(option.value)}
        >
          <Text style={chosen ? CommonStyles.selectedBlockItemTextStyle16 : CommonStyles.blockItemTextStyle16}>
            {option.label}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap' } });
