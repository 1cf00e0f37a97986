import { useState, type ReactNode } from 'react';
import { StatusBar, StyleSheet, Text, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';
import { constants, tenantColour } from '../constants';
import { edges, ifIphoneXHeaderHeight } from '../device/IphoneXHelper';
import { safeArea } from '../device/safeArea';
import { CommonStyles, red } from './CommonStyles';

interface Props {
  /** One that begins with a name is made by `titleOf`. */
  title: string;
  isWhite?: boolean;
  /** A screen without it begins right under the phone's own signs. */
  hasBar?: boolean;
  leftItem: () => ReactNode;
  rightItem: () => ReactNode;
}

interface HeadTextProps {
  text: string;
  role?: 'button' | 'link';
  onPress: () => void;
}

/** A title that begins with whose records they are, in brackets; without a name it is the plain one. */
export const titleOf = (name: string | undefined, title: string, [before, after] = ['【', '】']) =>
  name ? before + name + after + title : title;

/** A long name gives way to what follows it, which tells what the screen is for. */
function Title({ title, isWhite }: Pick<Props, 'title' | 'isWhite'>) {
  const [, name, rest] = /^([【[].*)([】\]].*)$/.exec(title) ?? [];
  // Phones shorten the whole line in its middle; a browser can't, and shortens the name alone.
  return (
    <Text
      role="heading"
      numberOfLines={1}
      ellipsizeMode="middle"
      style={[styles.title, isWhite && styles.plain, !!name && styles.parts]}
    >
      {name ? <Text numberOfLines={1}>{name}</Text> : title}
      {name && <Text style={styles.rest}>{rest}</Text>}
    </Text>
  );
}

/** Keeps the phone's own signs readable above a white screen, for as long as that is in front. */
const DarkSigns = () => useIsFocused() && <StatusBar barStyle="dark-content" />;

/** The header bar of every screen, in the tenant's colour or white. */
export function CommonHeadScreen({ title, isWhite, hasBar = true, leftItem, rightItem }: Props) {
  // The title stands in the middle, unless several items need more room.
  const [minWidth, setMinWidth] = useState(40);
  const backgroundColor = isWhite ? '#ffffff' : tenantColour(constants.loginUser?.mobileStyleHeadBackgroundColor, red);
  return (
    <View style={{ paddingTop: hasBar ? edges.top : safeArea.top, backgroundColor }}>
      {isWhite && <DarkSigns />}
      {hasBar && (
        <View style={[styles.row, isWhite && styles.lined]}>
          <View style={styles.side}>{leftItem()}</View>
          <Title title={title} isWhite={isWhite} />
          <View style={[styles.side, styles.right, { minWidth }]}>
            <View style={styles.items} onLayout={({ nativeEvent }) => setMinWidth(nativeEvent.layout.width + 12)}>
              {rightItem()}
            </View>
          </View>
        </View>
      )}
    </View>
  );
}

/** An action of the header bar that is told in words. */
export const HeadText = ({ text, role = 'button', onPress }: HeadTextProps) => (
  <Text role={role} numberOfLines={1} style={CommonStyles.headRightText} onPress={onPress}>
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
  lined: { borderBottomWidth: 1, borderBottomColor: '#EEEEEE' },
  side: { flexGrow: 1, flexBasis: 0, minWidth: 40 },
  right: { flexDirection: 'row', justifyContent: 'flex-end' },
  items: { flexDirection: 'row', flexShrink: 0, gap: 10 },
  title: { flexShrink: 1, color: '#FFFFFF', fontSize: 20, fontWeight: '600' },
  plain: { color: '#000000', fontWeight: 'normal' },
  parts: { display: 'flex' },
  rest: { flexShrink: 0 },
});
