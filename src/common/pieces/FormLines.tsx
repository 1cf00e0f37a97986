import type { ReactNode } from 'react';
import { View } from 'react-native';
import { RowButton } from './Card';
import { CommonStyles } from './CommonStyles';
import { showToast } from './overlay';

interface Props<Line> {
  value: readonly Line[] | null;
  onChange: (lines: Line[]) => void;
  /** What the user has to name for a line. */
  noun: string;
  addText?: string;
  onAdd: () => void;
  /** Draws a line; its inputs change what it holds. */
  children: (line: Line, change: (change: Partial<Line>) => void) => ReactNode;
}

/** The lines of a record inside its form; they grow and shrink at their end. */
export function FormLines<Line extends object>({
  value,
  onChange,
  noun,
  addText = `+新增${noun}`,
  onAdd,
  children,
}: Props<Line>) {
  const lines = value ?? [];
  const change = (place: number) => (part: Partial<Line>) =>
    onChange(lines.map((line, other) => (other === place ? { ...line, ...part } : line)));
  const removeLast = () => {
    if (lines.length) onChange(lines.slice(0, -1));
    else showToast(`没有可删除的，请先指定${noun}`);
  };
  return (
    <>
      {lines.map((line, place) => (
        <View key={place}>{children(line, change(place))}</View>
      ))}
      <View style={CommonStyles.fieldBtnRowStyle}>
        <RowButton text={addText} look="detail" onPress={onAdd} />
        <RowButton text="-删除" look="delete" onPress={removeLast} />
      </View>
    </>
  );
}
