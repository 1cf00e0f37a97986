import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { CommonStyles, red } from './CommonStyles';
import { constants } from '../constants';
import { edges, ifIphoneXHeaderHeight } from '../device/IphoneXHelper';

interface Props {
  title: string;
  leftItem: () => ReactNode;
  rightItem: () => ReactNode;
}

interface HeadTextProps {
  text: string;
  role?: 'button' | 'link';
  onPress: () => void;
}

/** The header bar of every screen, in the tenant's colour. */
export const CommonHeadScreen = ({ title, leftItem, rightItem }: Props) => (
  <View style={{ paddingTop: edges.top, backgroundColor: constants.loginUser?.mobileStyleHeadBackgroundColor || red }}>
    <View style={styles.row}>
      <View style={styles.side}>{leftItem()}</View>
      <Text role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <View style={[styles.side, styles.right]}>{rightItem()}</View>
    </View>
  </View>
);

/** An action of the header bar that is told in words. */
export const HeadText = ({ text, role = 'button', onPress }: HeadTextProps) => (
  <Text role={role} style={CommonStyles.headRightText} onPress={onPress}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  row: {
    height: ifIphoneXHeaderHeight(),
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: 10,
    paddingBottom: 12,
  },
  side: { flexGrow: 1, flexBasis: 0, minWidth: 40 },
  right: { alignItems: 'flex-end' },
  title: { flexShrink: 1, color: '#FFFFFF', fontSize: 20, fontWeight: '600' },
});
