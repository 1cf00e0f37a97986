/*
 * Shows the tiles of the user's role in sections and opens the route of the one tapped. The
 * sections are worked out once, when the screen is created, so constants.roleInfo has to be set
 * before that; a role set later doesn't change them. Right after the mount the user's welcome page
 * is opened, if there is one.
 */
import { useDeferredValue } from 'react';
import { useIsFocused } from '@react-navigation/native';
import { ScrollView, StatusBar, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { CommonStyles, constants, HeadText, isIphoneX, Screen, type RouteName } from '../../common';
import { TileButton, Tiles } from './Tiles';
import { firstSections, sectionsOf, type Section, type Tile } from './workbench';

interface SectionsProps {
  sections: Section[];
  openTile: (tile: Tile) => void;
}

/** Draws what the window shows at once, and the sections below it right after: a role may have over a hundred tiles. */
function Sections({ sections, openTile }: SectionsProps) {
  const { height } = useWindowDimensions();
  // The first render gets only what firstSections returns, and React then renders again in the
  // background with all the sections. The second argument counts at the mount alone, so a later
  // change of the height doesn't shorten the list.
  const drawn = useDeferredValue(sections, firstSections(sections, height));
  return drawn.map(({ heading, tiles }) => (
    <View key={heading}>
      <View style={styles.headingRow}>
        <Text style={styles.heading}>{heading}</Text>
      </View>
      <Tiles>
        {tiles.map((tile) => (
          <TileButton
            key={tile.code}
            title={tile.title}
            icon={tile.icon ? { uri: tile.icon } : noIcon}
            above={10}
            onPress={() => openTile(tile)}
          />
        ))}
      </Tiles>
    </View>
  ));
}

/** Hides the phone's own signs for as long as the workbench is in front. */
const HiddenBar = () => useIsFocused() && <StatusBar hidden={!isIphoneX()} barStyle="light-content" />;

/** The workbench: what the role may open, in sections of tiles. */
export class Home extends Screen {
  private sections = sectionsOf(constants.roleInfo?.menuDTOList);

  override componentDidMount() {
    const page = constants.loginUser?.welcomePage;
    // A welcome page of 'Home' is this very screen, so nothing is opened for it.
    if (page && page !== 'Home') this.open(page as RouteName);
  }

  private openTile({ code, title, route }: Tile) {
    // The code is looked at before the route, so a logout tile logs out even if it has a route. A
    // tile with neither does nothing.
    if (code === 'logout') this.logout();
    else if (route) this.open(route as RouteName, { itemId: 1000000, code, title } as never);
  }

  override renderRightItem() {
    return <HeadText text="登出" onPress={() => this.logout()} />;
  }

  override render() {
    return this.renderPage(
      '工作台',
      <>
        <HiddenBar />
        <ScrollView contentContainerStyle={CommonStyles.readableViewStyle}>
          <Sections sections={this.sections} openTile={(tile) => this.openTile(tile)} />
        </ScrollView>
      </>,
    );
  }
}

const noIcon = require('../../assets/icon/logo.png');

const styles = StyleSheet.create({
  headingRow: {
    height: 50,
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: '#E0E0E0',
  },
  heading: { marginLeft: 15, color: '#000000', fontSize: 16, fontWeight: 'bold' },
});
