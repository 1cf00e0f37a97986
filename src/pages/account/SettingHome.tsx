/*
 * Shows the personal centre as a grid of tiles built from a fixed list. A tap goes through
 * `openItem`, which opens the tile's route or logs the user out. The number of unread messages is
 * loaded on mounting and kept in the state, where it decides which icon the message tile wears.
 */
import { ScrollView } from 'react-native';
import { CommonStyles, constants, Screen, type PageResult, type RouteName } from '../../common';
import { TileButton, Tiles } from './Tiles';

/**
 * An entry without a `route` logs the user out when tapped, so a new tile that opens a screen must
 * name one. The codes double as React keys and have to differ.
 */
const items = [
  {
    code: 'user_info',
    title: '个人信息',
    icon: require('../../assets/icon/workbench/workbench_user_info.png'),
    route: 'Profile',
  },
  {
    code: 'pwd_reset',
    title: '修改密码',
    icon: require('../../assets/icon/workbench/workbench_pwd_reset.png'),
    route: 'ResetPwd',
  },
  { code: 'logout', title: '登出', icon: require('../../assets/icon/workbench/workbench_logout.png') },
  {
    code: 'suggestion_feedback',
    title: '意见反馈',
    icon: require('../../assets/icon/workbench/suggestion_feedback.png'),
    route: 'SuggestionFeedbackAdd',
  },
  {
    code: 'message_remind',
    title: '消息提醒',
    icon: require('../../assets/icon/workbench/message_icon.png'),
    route: 'MessageRemind',
  },
  {
    code: 'help_center',
    title: '帮助中心',
    icon: require('../../assets/icon/workbench/suggestion_feedback.png'),
    route: 'HelpCenterList',
  },
];

const unreadIcon = require('../../assets/icon/workbench/message_icon_no_read_tip.png');

/** The personal centre, the one tab that every user gets. */
export class SettingHome extends Screen<undefined, { totalRecord: number }> {
  override state = { totalRecord: 0 };

  override componentDidMount() {
    this.loadUnread();
  }

  /**
   * Only `totalRecord` of the reply is used, not the rows. As an arrow function it keeps its
   * `this` when handed to another screen as `refresh`.
   */
  private loadUnread = () => {
    const unread = { currentPage: 1, pageSize: 1000, messageFlag: '0', messageToUserId: constants.loginUser?.userId };
    this.fetchData<PageResult<unknown>>('/biz/portal/message/remind/list', unread, ({ totalRecord }) =>
      this.setState({ totalRecord }),
    );
  };

  private openItem({ code, title, route }: (typeof items)[number]) {
    if (!route) return this.logout();
    // The message screen gets the means to count again, so that the icon here can follow what was
    // read there; the other screens get null.
    const refresh = code === 'message_remind' ? this.loadUnread : null;
    this.open(route as RouteName, { itemId: 1000000, code, title, refresh } as never);
  }

  override render() {
    // With a total of 3 the message tile shows the unread icon, with 0 its own icon from the list.
    const hasUnread = this.state.totalRecord > 0;
    return this.renderPage(
      '个人中心',
      <ScrollView contentContainerStyle={CommonStyles.readableViewStyle}>
        <Tiles>
          {items.map((item) => (
            <TileButton
              key={item.code}
              title={item.title}
              icon={item.code === 'message_remind' && hasUnread ? unreadIcon : item.icon}
              above={25}
              onPress={() => this.openItem(item)}
            />
          ))}
        </Tiles>
      </ScrollView>,
    );
  }
}
