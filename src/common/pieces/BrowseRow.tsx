import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { Card } from './Card';

interface Props {
  /** Tinted, so that the user finds it again on coming back. */
  wasOpened?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** A row whose tap leads on. */
export const BrowseRow = ({ wasOpened, onPress, children }: Props) => (
  <Pressable role="link" onPress={onPress}>
    <Card tint={wasOpened ? 'rgba(203, 65, 57, 0.15)' : undefined}>
      <View style={styles.row}>
        <View style={styles.lines}>{children}</View>
        <Image source={require('../../assets/icon/iconfont/next.png')} style={styles.arrow} />
      </View>
    </Card>
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  lines: { flex: 1 },
  arrow: { width: 18, height: 18 },
});
