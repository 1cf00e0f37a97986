/*
 * Labelled form rows for typing a text, tapping a chip, picking from a wheel and choosing a date.
 * They share one frame that puts the label and its red mark above the input. The form owns the
 * values: a row shows the `value` it is given and reports a change through its callback, so
 * nothing changes on screen until the form passes the new value back.
 */
import { useRef, type ReactNode } from 'react';
import { StyleSheet, Text, TextInput, View, type TextInputProps } from 'react-native';
import { Chips, type Option } from './Chips';
import { CommonStyles, placeholderGrey } from './CommonStyles';
import { dateLabels } from './dates';
import { EmptyRowViewComponent } from './listPieces';
import { OptionPicker } from './OptionPicker';

interface LabelProps {
  label: string;
  /** Draws the red mark; what stops a save is the form's checks. */
  required?: boolean;
}

export const Field = ({ label, required, children }: LabelProps & { children: ReactNode }) => (
  <View style={styles.field}>
    <View style={CommonStyles.rowLabView}>
      <Text style={CommonStyles.rowLabTextStyle}>{label}</Text>
      {required && <Text style={CommonStyles.rowLabRedTextStyle}>*</Text>}
    </View>
    {children}
  </View>
);

interface TextFieldProps extends LabelProps, Omit<TextInputProps, 'value' | 'onChange'> {
  /**
   * Null shows as an empty input, while 0 shows as "0".
   */
  value: string | number | null;
  onChange: (text: string) => void;
  /**
   * Asks for a decimal keyboard only: other characters can still be typed or pasted, and
   * `onChange` gets the raw text.
   */
  numeric?: boolean;
}

/**
 * `input` is spread last, so a caller's own `placeholder` or `inputMode` replaces the one set
 * here.
 */
export const TextField = ({ label, required, value, onChange, numeric, ...input }: TextFieldProps) => (
  <Field label={label} required={required}>
    <TextInput
      style={[CommonStyles.inputTextStyleTextStyleNoWidth, input.multiline && styles.multiline]}
      placeholder={`请输入${label}`}
      placeholderTextColor={placeholderGrey}
      value={String(value ?? '')}
      onChangeText={onChange}
      inputMode={numeric ? 'decimal' : 'text'}
      {...input}
    />
  </Field>
);

interface ChipFieldProps<Value> extends LabelProps {
  /**
   * When empty, the row shows the empty-list piece in place of chips.
   */
  options: readonly Option<Value>[];
  value: Value | null;
  onChange: (value: Value) => void;
}

export const ChipField = <Value extends string | number | null>({
  label,
  required,
  ...choice
}: ChipFieldProps<Value>) => (
  <Field label={label} required={required}>
    {choice.options.length ? <Chips {...choice} /> : <EmptyRowViewComponent />}
  </Field>
);

interface PickFieldProps extends LabelProps {
  /** The picked label. */
  value: string;
  /**
   * Stands in while `value` is empty; if left out, the text is built from the label.
   */
  placeholder?: string;
  onPress: () => void;
}

/** Shows what was picked; a tap opens the wheel. */
export const PickField = ({ label, required, value, placeholder, onPress }: PickFieldProps) => (
  <Field label={label} required={required}>
    <Text
      role="button"
      style={[CommonStyles.inputTextStyleTextStyleNoWidth, styles.picked, !value && styles.unpicked]}
      onPress={onPress}
    >
      {value || (placeholder ?? `请选择${label}`)}
    </Text>
  </Field>
);

interface DateFieldProps extends LabelProps {
  /** Year, month and day joined by "-". */
  value: string;
  onChange: (day: string) => void;
}

/**
 * The tap hands the wheel the current day split into labels, and the picked labels are joined
 * again: 2024, 05 and 01 give "2024-05-01". The wheel is reached through a ref because it opens by
 * a method call, not by a prop.
 */
export function DateField({ value, onChange, ...label }: DateFieldProps) {
  const picker = useRef<OptionPicker>(null);
  return (
    <>
      <PickField {...label} value={value} onPress={() => picker.current?.showDate(dateLabels(value))} />
      <OptionPicker ref={picker} callBackDateValue={(labels) => onChange(labels.join('-'))} />
    </>
  );
}

/**
 * `unpicked` takes the placeholder colour of the text inputs, so an empty pick looks like an empty
 * input. Android would centre a multiline text vertically without `textAlignVertical`.
 */
const styles = StyleSheet.create({
  field: { paddingHorizontal: 10, paddingBottom: 5 },
  multiline: { height: 120, paddingVertical: 10, textAlignVertical: 'top' },
  picked: { lineHeight: 43 },
  unpicked: { color: placeholderGrey },
});
