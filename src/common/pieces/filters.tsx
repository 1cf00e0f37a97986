import { useState, type ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { Chips, type Option } from './Chips';
import { grey, red } from './CommonStyles';
import { IconButton } from './IconButton';
import { Input } from './Input';
import { useDayPicker } from './useDayPicker';

interface SearchBarProps {
  placeholder: string;
  value: string | null;
  onChange: (text: string) => void;
  onSubmit: () => void;
  /** A round button at the right, for lists whose first row it would hide a part of. */
  children?: ReactNode;
}

export const SearchBar = ({ placeholder, value, onChange, onSubmit, children }: SearchBarProps) => (
  <View style={[styles.search, !!children && { paddingRight: 10 }]}>
    <View style={styles.bar}>
      <IconButton name="搜索" icon={require('../../assets/icon/iconfont/search.png')} onPress={onSubmit} />
      <Input
        style={styles.input}
        placeholder={placeholder}
        placeholderTextColor={grey}
        value={value ?? ''}
        onChangeText={onChange}
        onSubmitEditing={onSubmit}
        returnKeyType="search"
      />
    </View>
    {children}
  </View>
);

interface TabFilterProps<Value> {
  options: readonly Option<Value>[];
  value: Value;
  onChange: (value: Value) => void;
  /** Of the chosen tab and its line. */
  colour?: string;
}

/** A choice among a few kinds, as tabs that share the width; a tap on the chosen one asks anew. */
export const TabFilter = <Value extends string | number | null>({
  options,
  value,
  onChange,
  colour = red,
}: TabFilterProps<Value>) => (
  <View style={styles.tabs}>
    {options.map((option) => {
      const isChosen = option.value === value;
      return (
        <Pressable
          key={option.value}
          role="radio"
          aria-checked={isChosen}
          style={[styles.tab, isChosen && { borderBottomWidth: 2, borderBottomColor: colour }]}
          onPress={() => onChange(option.value)}
        >
          <Text style={[styles.tabText, isChosen && { color: colour }]}>{option.label}</Text>
        </Pressable>
      );
    })}
  </View>
);

interface DateFilterProps {
  label: string;
  /** Year, month and day joined by "-"; empty while no day is chosen. */
  value: string;
  onChange: (day: string) => void;
}

/** A day that a list is narrowed to. */
export function DateFilter({ label, value, onChange }: DateFilterProps) {
  const { open, wheel } = useDayPicker(value, onChange);
  return (
    <View style={styles.bar}>
      <Image source={require('../../assets/icon/iconfont/search.png')} style={styles.icon} />
      <Text role="button" style={[styles.input, !value && styles.hint]} onPress={open}>
        {value || label}
      </Text>
      <IconButton name="重置" icon={require('../../assets/icon/iconfont/reset.png')} onPress={() => onChange('')} />
      {wheel}
    </View>
  );
}

/** The year chips of a list: all years, this one and the three before it. */
export function YearChips({ value, onChange }: { value: number | null; onChange: (year: number | null) => void }) {
  const [thisYear] = useState(() => new Date().getFullYear());
  const years = [0, 1, 2, 3].map((ago) => ({ value: thisYear - ago, label: String(thisYear - ago) }));
  const options: Option<number | null>[] = [{ value: null, label: '全部' }, ...years];
  return <Chips options={options} value={value} onChange={onChange} />;
}

/** What a list request sends for a chosen year. */
export const yearFilters = (year: number | null) => ({ qryStartYear: year, qryEndYear: year && year + 1 });

const styles = StyleSheet.create({
  search: { flexDirection: 'row', alignItems: 'center' },
  bar: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    margin: 10,
    marginBottom: 0,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: '#E0E0E0',
    borderRadius: 20,
  },
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, paddingVertical: 10, borderBottomWidth: 1, borderBottomColor: '#E0E0E0', alignItems: 'center' },
  tabText: { fontSize: 16, fontWeight: 'bold', color: '#404040' },
  icon: { width: 24, height: 24 },
  input: { flex: 1, paddingVertical: 10, fontSize: 15 },
  hint: { color: grey },
});
