import { use, useEffect, useRef, type ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View, type TextInputProps } from 'react-native';
import { timeLabels } from '../dates';
import { isSame } from '../text';
import { Chip, ChipRow, Chips, type ChipsProps, type Option } from './Chips';
import { CommonStyles, placeholderGrey } from './CommonStyles';
import { Input } from './Input';
import { explainNoOptions, NoOptions, OptionLoads } from './optionLoads';
import { answerOf, OptionPicker, type ListKind, type WheelRows } from './OptionPicker';
import { showToast } from './overlay';
import { useDayPicker } from './useDayPicker';

export interface LabelProps {
  label: string;
  /** Draws the red mark; what stops a save is the form's checks. */
  required?: boolean;
}

export const Field = ({ label, required, children }: LabelProps & { children?: ReactNode }) => (
  <View style={styles.field}>
    <View style={CommonStyles.rowLabView}>
      <Text style={CommonStyles.rowLabTextStyle}>{label}</Text>
      {required && <Text style={CommonStyles.rowLabRedTextStyle}>*</Text>}
    </View>
    {children}
  </View>
);

interface TextFieldProps extends LabelProps, Omit<TextInputProps, 'value' | 'onChange' | 'editable'> {
  /** It can't be changed, or not any more. */
  fixed?: boolean;
  value: string | number | null;
  onChange?: (text: string) => void;
  numeric?: boolean;
  /** Stands behind the input, such as %. */
  unit?: string;
}

export const TextField = ({
  label,
  required,
  value,
  onChange,
  numeric,
  unit,
  fixed,
  style,
  ...input
}: TextFieldProps) => (
  <Field label={label} required={required}>
    <View style={styles.inputRow}>
      <Input
        style={[
          CommonStyles.inputTextStyleTextStyleNoWidth,
          styles.input,
          input.multiline && styles.multiline,
          fixed && [styles.fixed, styles.fixedText],
          style,
        ]}
        placeholder={`请输入${label.replace(/[(（].*/, '')}`}
        value={String(value ?? '')}
        onChangeText={onChange}
        inputMode={numeric ? 'decimal' : 'text'}
        editable={!fixed}
        {...input}
      />
      {unit && <Text style={styles.unit}>{unit}</Text>}
    </View>
  </Field>
);

export const ChipField = <Value extends string | number | null>({
  label,
  required,
  options,
  ...choice
}: LabelProps & ChipsProps<Value>) => (
  <Field label={label} required={required}>
    {options?.length ? <Chips options={options} {...choice} /> : <NoOptions isLoaded={!!options} />}
  </Field>
);

interface CheckFieldProps<Value> extends LabelProps {
  /** Absent until they are loaded. */
  options?: readonly Option<Value>[];
  value: readonly Value[];
  /** Gets the values after a tap, in the order in which they were chosen. */
  onChange: (values: Value[], tapped: Option<Value>) => void;
}

/** A choice of several among a few options. */
export const CheckField = <Value extends string | number>({
  label,
  required,
  options,
  value,
  onChange,
}: CheckFieldProps<Value>) => {
  const toggle = (option: Option<Value>) => {
    const others = value.filter((one) => !isSame(one, option.value));
    onChange(others.length < value.length ? others : [...value, option.value], option);
  };
  return (
    <Field label={label} required={required}>
      {options?.length ? (
        <ChipRow>
          {options.map((option) => (
            <Chip
              key={option.value}
              role="checkbox"
              label={option.label}
              chosen={value.some((one) => isSame(one, option.value))}
              onPress={() => toggle(option)}
            />
          ))}
        </ChipRow>
      ) : (
        <NoOptions isLoaded={!!options} />
      )}
    </Field>
  );
};

interface PickBoxProps {
  /** The picked label. */
  value: string | null;
  placeholder?: string;
  /** It can't be changed any more; a tap may still tell why. */
  fixed?: boolean;
  /** Leaves the room of the arrow to the label. */
  isNarrow?: boolean;
  onPress: () => void;
}

/** Shows what was picked; a tap opens the choice. */
const PickBox = ({ value, placeholder, fixed, isNarrow, onPress }: PickBoxProps) => (
  <Pressable
    role="button"
    style={[CommonStyles.inputTextStyleViewStyle, styles.pick, fixed && styles.fixed]}
    onPress={onPress}
  >
    <Text
      numberOfLines={1}
      allowFontScaling={false}
      style={[styles.picked, fixed && styles.fixedText, !value && styles.unpicked]}
    >
      {value || placeholder}
    </Text>
    {!fixed && !isNarrow && <Image source={require('../../assets/icon/iconfont/open.png')} style={styles.arrow} />}
  </Pressable>
);

type PickFieldProps = LabelProps & PickBoxProps;

export const PickField = ({ label, required, placeholder = `请选择${label}`, ...box }: PickFieldProps) => (
  <Field label={label} required={required}>
    <PickBox placeholder={placeholder} {...box} />
  </Field>
);

interface RecordFieldProps<Kind extends ListKind> extends Omit<PickFieldProps, 'onPress'> {
  kind: Kind;
  /** The records on offer: absent until they are loaded, empty while a choice above them is missing. */
  rows?: WheelRows<Kind>;
  /** What a tap tells while there are none. */
  noRows?: string;
  /** Gets the picked name; the form looks its record up. */
  onPick: (name: string) => void;
}

/** A record picked from a wheel by its name. The wheel opens at the last one, even after the form emptied the field. */
export function RecordField<Kind extends ListKind>({ kind, rows, noRows, onPick, ...field }: RecordFieldProps<Kind>) {
  const picker = useRef<OptionPicker>(null);
  const loads = use(OptionLoads);
  const { value } = field;
  const last = useRef(value);
  useEffect(() => {
    if (value) last.current = value;
  }, [value]);
  const open = () => {
    const name = value || last.current;
    if (field.fixed) showToast(noRows);
    else if (rows?.length) picker.current?.[`show${kind as ListKind}`](name ? [name] : [], rows);
    else explainNoOptions(loads, !!rows, () => showToast(noRows));
  };
  const answer = { [answerOf(kind)]: ([name]: string[]) => onPick(name) };
  return (
    <>
      <PickField {...field} onPress={open} />
      <OptionPicker ref={picker} {...answer} />
    </>
  );
}

interface DateFieldProps extends LabelProps {
  /** Year, month and day joined by "-", as the server sent them perhaps with a time. */
  value: string | null;
  placeholder?: string;
  /** It can't be changed any more. */
  fixed?: boolean;
  /** One more than the last year on the wheel, where a day can lie far ahead. */
  endYear?: number;
  onChange: (day: string) => void;
}

export function DateField({ value, onChange, endYear, ...field }: DateFieldProps) {
  const { open, wheel } = useDayPicker(value, onChange, endYear);
  return (
    <>
      <PickField {...field} value={value} onPress={() => !field.fixed && open()} />
      {wheel}
    </>
  );
}

interface BoxProps {
  /** As the wheels give it: "YYYY-MM-DD" or "HH:mm"; empty while nothing is picked. */
  value: string;
  placeholder: string;
  onChange: (picked: string) => void;
}

/** A day for a row that holds several. */
export function DateBox({ value, placeholder, onChange }: BoxProps) {
  const { open, wheel } = useDayPicker(value, onChange);
  return (
    <View style={styles.box}>
      <PickBox {...{ value, placeholder }} isNarrow onPress={open} />
      {wheel}
    </View>
  );
}

/** A time of the day, for a `Field` that may hold several. */
export function TimeBox({ value, placeholder, onChange }: BoxProps) {
  const picker = useRef<OptionPicker>(null);
  return (
    <View style={styles.box}>
      <PickBox {...{ value, placeholder }} onPress={() => picker.current?.showTime(timeLabels(value))} />
      <OptionPicker ref={picker} callBackTimeValue={(labels) => onChange(labels.join(':'))} />
    </View>
  );
}

const styles = StyleSheet.create({
  field: { paddingHorizontal: 10, paddingBottom: 5 },
  inputRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  input: { flex: 1, minWidth: 0 },
  unit: { fontSize: 18 },
  multiline: { height: 120, paddingVertical: 10, textAlignVertical: 'top' },
  fixed: { backgroundColor: '#F1F1F1' },
  fixedText: { color: '#606060' },
  pick: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  picked: { flex: 1, fontSize: 15 },
  unpicked: { color: placeholderGrey },
  arrow: { width: 18, height: 18 },
  box: { flex: 1 },
});
