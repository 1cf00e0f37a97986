import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RowButton } from './Card';
import { Chip, ChipRow } from './Chips';

interface Props {
  /** What was chosen, or what there is to choose; a tap opens the panel. */
  chosen: readonly string[];
  /** What stands between a tap and the panel. */
  beforeOpen: (open: () => void) => void;
  doneText: string;
  /** Gives false where something is still to be chosen. */
  onDone?: () => void | false;
  /** The choices, which count at once, each under a `PanelHeading`. */
  children: ReactNode;
}

/** Folds away the choices that a list hangs on. */
export function ChoicePanel({ chosen, beforeOpen, doneText, onDone, children }: Props) {
  const [isOpen, setOpen] = useState(false);
  if (!isOpen) {
    const open = () => beforeOpen(() => setOpen(true));
    return (
      <ChipRow>
        {chosen.map((label, place) => (
          <Chip key={place} role="button" label={label} chosen={false} onPress={open} />
        ))}
      </ChipRow>
    );
  }
  return (
    <View>
      <ScrollView style={styles.choices}>{children}</ScrollView>
      <View style={styles.buttons}>
        <RowButton text="取消" look="delete" onPress={() => setOpen(false)} />
        <RowButton text={doneText} look="edit" onPress={() => onDone?.() !== false && setOpen(false)} />
      </View>
    </View>
  );
}

export const PanelHeading = ({ text }: { text: string }) => <Text style={styles.heading}>{text}</Text>;

const styles = StyleSheet.create({
  choices: { maxHeight: 320 },
  heading: { margin: 5, marginBottom: 0, fontSize: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
});
