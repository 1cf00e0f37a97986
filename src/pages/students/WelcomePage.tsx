/*
 * Puts a banner of adverts and a row of shortcuts around the searchable list of open positions,
 * which comes whole from the base class. The adverts are loaded apart as options, so the banner
 * has its own waiting state and does not hold up the list.
 */
import { StyleSheet, View } from 'react-native';
import { EmptyRowViewComponent, NoOptions, type RouteName } from '../../common';
import { TileButton, Tiles } from '../account/Tiles';
import type { PortalAdvertisingDTO } from '../campus/records';
import { Carousel } from './Carousel';
import { OpenPositionListBase, type PositionSearch } from './OpenPositionListBase';

/**
 * The route type makes a misspelt screen name a compile error. Code and title are also sent along
 * as params when a tile is pressed.
 */
const shortcuts: { code: string; title: string; icon: number; route: RouteName }[] = [
  {
    code: 'cr_student_my_interview',
    title: '个人简历',
    icon: require('../../assets/icon/workbench/workbench_cr_student_my_interview.png'),
    route: 'StudentMyInterView',
  },
  {
    code: 'cr_student_interview_invited',
    title: '面试邀请',
    icon: require('../../assets/icon/workbench/workbench_cr_student_interview_invited.png'),
    route: 'StudentInterViewInvited',
  },
  {
    code: 'cr_student_my_chance',
    title: '我的机会',
    icon: require('../../assets/icon/workbench/workbench_cr_student_my_chance.png'),
    route: 'StudentMyChance',
  },
];

/** The students' home: adverts, the ways to their own screens, and all open positions. */
export class WelcomePage extends OpenPositionListBase<PositionSearch, { adverts: PortalAdvertisingDTO }> {
  override title = '';
  protected override hasBar = false;

  /**
   * The rows arrive as this.options.adverts, under the key given here, which renderBanner reads.
   */
  override loadChoices() {
    this.loadOptions('adverts', '/biz/portal/advertising/list', { pageSize: 10 });
  }

  /** What fills a whole screen elsewhere would lie below the window here. */
  override emptyComponent() {
    // The base class still decides whether there is something to show: a falsy result is passed
    // on, and only a truthy one is replaced by the smaller notice.
    return super.emptyComponent() && <EmptyRowViewComponent title="暂无数据" />;
  }

  override renderBanner() {
    // Undefined until the adverts have come, which shows the waiting view. An empty array is
    // truthy and goes to the carousel. The key is the number of pictures, so going from 3 to 4
    // mounts a fresh carousel, while another 3 keep the present one and its state.
    const urls = this.options.adverts?.map(({ advertisingImage }) => advertisingImage);
    return (
      <View style={styles.banner}>
        {urls ? <Carousel key={urls.length} urls={urls} /> : <NoOptions isLoaded={false} />}
      </View>
    );
  }

  /**
   * The cast to never turns off the check of params, since the route is a union of names and these
   * three keys are sent to whichever one is pressed.
   */
  override renderBand() {
    return (
      <View style={styles.band}>
        <Tiles>
          {shortcuts.map(({ code, title, icon, route }) => (
            <TileButton
              key={code}
              title={title}
              icon={icon}
              above={0}
              onPress={() => this.open(route, { itemId: 1000000, code, title } as never)}
            />
          ))}
        </Tiles>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  banner: { height: 200, marginTop: 10 },
  band: { borderBottomWidth: 1, borderBottomColor: '#EEEEEE', backgroundColor: '#ffffff' },
});
