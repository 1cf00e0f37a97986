import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Card, RowButton } from '../../common';

interface Props<Line> {
  value: readonly Line[] | null;
  onChange: (lines: Line[]) => void;
  /** Leads to where lines are entered. */
  addText: string;
  onAdd: () => void;
  /** Draws what a line tells. */
  children: (line: Line) => ReactNode;
}

/** The lines of a document inside its form; each can go. */
export function DocumentLines<Line extends object>({ value, onChange, addText, onAdd, children }: Props<Line>) {
  const lines = value ?? [];
  const remove = (line: Line) => onChange(lines.filter((other) => other !== line));
  return (
    <>
      <View style={styles.add}>
        <RowButton text={addText} look="edit" onPress={onAdd} />
      </View>
      {lines.map((line, place) => (
        <Card key={place} buttons={<RowButton text="-删除" look="delete" onPress={() => remove(line)} />}>
          {children(line)}
        </Card>
      ))}
    </>
  );
}

const styles = StyleSheet.create({ add: { alignItems: 'flex-end', paddingHorizontal: 10 } });
