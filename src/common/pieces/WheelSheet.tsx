import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { safeArea } from '../device/safeArea';
import { grey, red } from './CommonStyles';
import { Wheel } from './Wheel';

/** One wheel's labels, or one-key entries that lead from a label to the next wheel. */
export type WheelData = string[] | { [label: string]: WheelData }[];

interface Pick {
  label: string;
  row?: number;
}

interface WheelSheetProps {
  data: WheelData;
  selected: string[];
  /** The row that a wheel takes when its label is not on it any more. */
  whenGone: 'first' | 'last';
  title: string;
  cancel: string;
  confirm: string;
  backgroundColor: string;
  onCancel: () => void;
  onConfirm: (labels: string[]) => void;
}

function rowOf(labels: string[], pick: Pick | undefined, whenGone: 'first' | 'last') {
  if (!pick?.label) return 0;
  // Two rows may bear the same label.
  if (pick.row !== undefined && labels[pick.row] === pick.label) return pick.row;
  const row = labels.indexOf(pick.label);
  if (row >= 0) return row;
  return whenGone === 'last' ? Math.max(0, labels.length - 1) : 0;
}

/** Follows the picks through linked wheels. */
function wheelsFor(data: WheelData, picks: { [wheel: number]: Pick }, whenGone: 'first' | 'last') {
  const wheels: { labels: string[]; row: number }[] = [];
  let next: WheelData | undefined = data;
  while (next) {
    const labels: string[] = next.map((entry) => (typeof entry === 'string' ? entry : Object.keys(entry)[0]));
    const row = rowOf(labels, picks[wheels.length], whenGone);
    wheels.push({ labels, row });
    const entry: (typeof next)[number] | undefined = next[row];
    next = typeof entry === 'object' ? entry[labels[row]] : undefined;
  }
  return wheels;
}

/** Wheels at the foot of the screen, under a bar with the title and two buttons. */
export function WheelSheet({ data, selected, whenGone, backgroundColor, ...props }: WheelSheetProps) {
  // A pick stays known while its label is gone: from 31 January over February to 31 March.
  const [picks, setPicks] = useState<{ [wheel: number]: Pick }>(selected.map((label) => ({ label })));
  const wheels = wheelsFor(data, picks, whenGone);

  const turn = (wheel: number, row: number) =>
    setPicks((others) => ({ ...others, [wheel]: { label: wheels[wheel].labels[row], row } }));

  const confirm = () => {
    // A label may lead to a wheel without any.
    const picked = wheels.filter(({ labels }) => labels.length).map(({ labels, row }) => labels[row]);
    if (picked.length) props.onConfirm(picked);
    else props.onCancel();
  };

  return (
    <View style={[styles.sheet, { backgroundColor }]}>
      <View style={styles.bar}>
        <Pressable role="button" style={styles.button} onPress={props.onCancel}>
          <Text style={styles.cancel}>{props.cancel}</Text>
        </Pressable>
        <Text style={styles.title}>{props.title}</Text>
        <Pressable role="button" style={styles.button} onPress={confirm}>
          <Text style={styles.confirm}>{props.confirm}</Text>
        </Pressable>
      </View>
      <View style={styles.wheels}>
        {wheels.map(({ labels, row }, wheel) => (
          <Wheel key={wheel} labels={labels} row={row} onTurn={(turned) => turn(wheel, turned)} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingBottom: safeArea.bottom,
    boxShadow: '0 0 12px rgba(0, 0, 0, 0.2)',
  },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: '#D9D9D9',
  },
  button: { paddingHorizontal: 16, paddingVertical: 12 },
  title: { fontSize: 16, fontWeight: 'bold' },
  cancel: { fontSize: 16, color: grey },
  confirm: { fontSize: 16, color: red },
  wheels: { flexDirection: 'row' },
});
