/*
 * Lists the tabs and menu tiles of the daily report area as plain rows. A tab row holds its stack,
 * label, group and screen; a tile row holds its key, label, icon, colour and screen. Three of the
 * tab screens can also be reached by a tile, while MessageRemind stands among the tabs only.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tabs: [
    ['QueryDailyStackScreen', '日报查询', 'digital', 'QueryDaily'],
    ['HarvestCircleStackScreen', '成果圈', 'digital', 'HarvestCircleList'],
    ['GoodHarvestStackScreen', '优秀成果', 'digital', 'GoodHarvestList'],
    ['MessageRemindStackScreen', '消息提醒', 'digital', 'MessageRemind'],
  ],
  tiles: {
    digitalEmployeesMenuDataSource: [
      ['daily_add', '写日报', 'notebook-pen', 'blue', 'DailyAdd'],
      ['daily_list', '我的日报', 'notebook-text', 'blue', 'DailyList'],
      ['daily_backlog', '日报待办', 'inbox', 'orange', 'MyBacklogDailyList'],
      ['daily_done', '日报已办', 'check-check', 'orange', 'MyDoneDailyList'],
      ['daily_query', '日报查询', 'search', 'green', 'QueryDaily'],
      ['harvest_add', '发布成果', 'sprout', 'blue', 'HarvestMgrAdd'],
      ['harvest_list', '我的成果', 'wheat', 'blue', 'HarvestMgrList'],
      ['harvest_circle', '成果圈', 'aperture', 'green', 'HarvestCircleList'],
      ['harvest_good', '优秀成果', 'trophy', 'red', 'GoodHarvestList'],
      ['harvest_good_mgr', '成果评优', 'thumbs-up', 'red', 'HarvestGoodMgrList'],
      ['harvest_query', '成果查询', 'search-check', 'green', 'QueryHarvest'],
    ],
  },
};
