import { createContext, use, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

/** The rows of the list around a row: a new array with every page that arrives. */
export const PageArrival = createContext<object>({});

interface Props {
  label: string;
  /** What stands in place of a section without content. */
  empty: string;
  isEmpty: boolean;
  children: ReactNode;
}

/** A section of a list row that opens on a tap; every page that arrives folds it again. */
export function Fold({ label, empty, isEmpty, children }: Props) {
  const arrival = use(PageArrival);
  const [openedOn, setOpenedOn] = useState<object>();
  if (isEmpty) return <Text style={styles.line}>{`${label}：${empty}`}</Text>;

  if (openedOn !== arrival) {
    return (
      <Text style={styles.line}>
        {label}：
        <Text role="button" style={styles.link} onPress={() => setOpenedOn(arrival)}>
          点击展开
        </Text>
      </Text>
    );
  }
  return (
    <View>
      <Text style={styles.line}>{label}：</Text>
      {children}
      <Text role="button" style={[styles.link, styles.close]} onPress={() => setOpenedOn(undefined)}>
        点击收起
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { fontSize: 16, lineHeight: 28 },
  link: { color: 'red' },
  close: { padding: 8, textAlign: 'center', fontSize: 16 },
});
