import { createContext, use, useState, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

/** The rows of the list around a row: a new array with every page that arrives. */
export const PageArrival = createContext<object>({});

/** What a tap opened in a list row: every page that arrives closes it. */
export function useUntilNextPage<T>() {
  const arrival = use(PageArrival);
  const [opened, setOpened] = useState<{ value?: T; on: object }>();
  const open = (value?: T) => setOpened({ value, on: arrival });
  return [opened?.on === arrival ? opened.value : undefined, open] as const;
}

interface Props {
  label: string;
  /** What stands in place of a section without content. */
  empty: string;
  isEmpty: boolean;
  children: ReactNode;
}

/** A section of a list row that opens on a tap; every page that arrives folds it again. */
export function Fold({ label, empty, isEmpty, children }: Props) {
  const [isOpen, open] = useUntilNextPage<boolean>();
  if (isEmpty) return <Text style={styles.line}>{`${label}：${empty}`}</Text>;

  if (!isOpen) {
    return (
      <Text style={styles.line}>
        {label}：
        <Text role="button" style={styles.link} onPress={() => open(true)}>
          点击展开
        </Text>
      </Text>
    );
  }
  return (
    <View>
      <Text style={styles.line}>{label}：</Text>
      {children}
      <Text role="button" style={[styles.link, styles.close]} onPress={() => open(false)}>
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
