/*
 * Calendar for choosing one day, with dots under marked days. The parent owns the chosen day and
 * learns of a tap through `onChange`; the month on show is the calendar's own state, so paging
 * through months chooses nothing. `weeksOf` turns that month into full weeks, which the component
 * draws row by row.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { CommonStyles, dayAfter, grey, monthsBefore, red } from '../../common';

interface Props {
  /** The chosen day; days are written "YYYY-MM-DD". */
  value: string;
  onChange: (day: string) => void;
  /** The days that bear a dot. */
  marked: string[];
}

/** The weeks that a month touches, from Sunday to Saturday. */
function weeksOf(first: string) {
  const [year, month] = first.split('-').map(Number);
  // Gives the number of cells to fill before the first of the month, as `getDay` counts from
  // Sunday as 0.
  const before = new Date(year, month - 1, 1).getDay();
  // Day 0 of the following month is the last day of this one. `month` counts from 1 and `Date`
  // from 0, so it already points to the following month.
  const length = new Date(year, month, 0).getDate();
  // A month of 30 days that begins on a Wednesday has `before` 3, and 33 / 7 rounds up to 5 weeks.
  // The first cell lies 3 days before the first, a Sunday; the last lies 31 days after it, the 2nd
  // of the next month.
  return Array.from({ length: Math.ceil((before + length) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (__, day) => dayAfter(week * 7 + day - before, first)),
  );
}

/** Chooses a day of the month on show, which its arrows change. */
export function MonthCalendar({ value, onChange, marked }: Props) {
  // Starts at the first day of the month of `value`. A later change of `value` does not move the
  // month on show, because `useState` uses its argument only on the first render.
  const [first, setFirst] = useState(`${value.slice(0, 7)}-01`);
  const [year, month] = first.split('-');
  // `months` counts backwards, so 1 leads to the month before and -1 to the month after.
  const arrow = (name: string, sign: string, months: number) => (
    <Text role="button" aria-label={name} style={styles.arrow} onPress={() => setFirst(monthsBefore(months, first))}>
      {sign}
    </Text>
  );
  return (
    <View>
      <View style={styles.row}>
        {arrow('上个月', '‹', 1)}
        <Text style={styles.title}>{`${year}年${month}月`}</Text>
        {arrow('下个月', '›', -1)}
      </View>
      <View style={styles.row}>
        {[...'日一二三四五六'].map((name) => (
          <Text key={name} style={styles.weekday}>
            {name}
          </Text>
        ))}
      </View>
      {weeksOf(first).map((week) => (
        <View key={week[0]} style={styles.row}>
          {week.map((day) => {
            // Comparing the 'YYYY-MM' part finds the days of neighbouring months that fill up the
            // weeks. They are greyed and cannot be pressed.
            const isOutside = day.slice(0, 7) !== first.slice(0, 7);
            // A chosen day is highlighted only in its own month, not where it pads the weeks of
            // another.
            const isChosen = day === value && !isOutside;
            return (
              <Pressable
                key={day}
                role="button"
                aria-label={day}
                aria-selected={isChosen}
                disabled={isOutside}
                style={styles.cell}
                onPress={() => onChange(day)}
              >
                <View style={[styles.day, CommonStyles.alignCenterStyle, isChosen && styles.chosenDay]}>
                  <Text style={[isOutside && styles.outside, isChosen && styles.chosen]}>{Number(day.slice(8))}</Text>
                </View>
                <View style={[styles.dot, marked.includes(day) && styles.marked]} />
              </Pressable>
            );
          })}
        </View>
      ))}
    </View>
  );
}

/**
 * `dot` has its size even without a colour, so marked and unmarked cells are equally high;
 * `marked` adds only the colour.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  arrow: { width: 60, paddingVertical: 6, textAlign: 'center', fontSize: 26 },
  title: { flex: 1, textAlign: 'center', fontSize: 16, fontWeight: 'bold' },
  weekday: { flex: 1, paddingVertical: 4, textAlign: 'center', color: grey },
  cell: { flex: 1, alignItems: 'center', paddingVertical: 3 },
  day: { width: 32, height: 32, borderRadius: 16 },
  chosenDay: { backgroundColor: red },
  chosen: { color: '#ffffff' },
  outside: { color: '#C8C8C8' },
  dot: { width: 5, height: 5, marginTop: 1, borderRadius: 3 },
  marked: { backgroundColor: 'red' },
});
