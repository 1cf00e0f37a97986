import { use, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { RowButton } from './Card';
import { Chip, ChipRow } from './Chips';
import { explainNoOptions, OptionLoads } from './optionLoads';
import { showToast } from './overlay';

interface Props {
  /** What was chosen, or what there is to choose; a tap opens the panel. */
  chosen: readonly string[];
  /** What the first choice is among: absent until it is loaded. */
  rows?: readonly object[];
  /** What a tap tells while there are none. */
  noRows: string;
  doneText: string;
  /** Gives false where something is still to be chosen. */
  onDone?: () => void | false;
  /** The choices, which count at once, each under a `PanelHeading`. */
  children: ReactNode;
}

/** Choices above a list, however many: they scroll, and what stands below them stays in reach. */
export const Choices = ({ children }: { children: ReactNode }) => (
  <ScrollView style={styles.choices}>{children}</ScrollView>
);

/** Folds away the choices that a list hangs on. */
export function ChoicePanel({ chosen, rows, noRows, doneText, onDone, children }: Props) {
  const [isOpen, setOpen] = useState(false);
  const loads = use(OptionLoads);
  if (!isOpen) {
    const open = () => {
      if (rows?.length) setOpen(true);
      else explainNoOptions(loads, !!rows, () => showToast(noRows));
    };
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
      <Choices>{children}</Choices>
      <View style={styles.buttons}>
        <RowButton text="取消" look="delete" onPress={() => setOpen(false)} />
        <RowButton text={doneText} look="edit" onPress={() => onDone?.() !== false && setOpen(false)} />
      </View>
    </View>
  );
}

export const PanelHeading = ({ text }: { text: string }) => <Text style={styles.heading}>{text}</Text>;

const styles = StyleSheet.create({
  // Ends within a row, which tells that there is more.
  choices: { maxHeight: 330 },
  heading: { margin: 5, marginBottom: 0, fontSize: 16 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end' },
});
