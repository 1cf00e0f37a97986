/*
 * Decides which tabs the app can offer and which screens stand behind each one. The screen table
 * is read once, when the module loads: its keys, less the names kept elsewhere, become the
 * workbench's routes, while the other tabs list theirs by hand. The result is a fixed table keyed
 * by menu code, and `tabCodes` filters the menu codes of a role against it. A new tab therefore
 * needs both an entry in the table and a menu that carries the same code.
 */
import type { ImageSourcePropType } from 'react-native';
import type { MenuDTO, RouteName } from '../common';
import { loginRoutes, screens } from './screens';

/**
 * One entry of the table below. A screen may stand behind several tabs: `MessageRemind`, for
 * example, is listed in the personal centre and also has a tab of its own. The place in `routes`
 * matters for the first name, since the tab opens there, so put a new screen after it.
 */
interface Tab {
  /**
   * Not unique, so it can't serve as a key: `CheckOutStackScreen` and `StorageOutListStackScreen`
   * carry the same title. The menu code is what tells two tabs apart.
   */
  title: string;
  /**
   * Each entry fills this with a `require` of a literal path. Metro collects images while it
   * bundles, so a path put together from the code at run time would not be found.
   */
  icon: ImageSourcePropType;
  /**
   * Written out in each entry instead of being derived from `icon`: the file names follow no
   * single pattern, with endings such as `_lighted`, `_lighted_icon` and `_light_icon`.
   */
  lighted: ImageSourcePropType;
  /** The screens behind the tab; it opens on the first. */
  routes: RouteName[];
}

/**
 * Screens held back from the workbench because other tabs list them: the first five stand in the
 * personal centre, the last three behind `MyselfStackScreen`. Being listed in another tab doesn't
 * by itself remove a screen from the workbench; `OrderList` is in both. Only a name written here,
 * or one of the login routes, is left out, so a name added here must also appear in the routes of
 * some other tab or no tab will hold it.
 */
const onlyInTabs: RouteName[] = [
  'SettingHome',
  'HelpCenterList',
  'SuggestionFeedbackList',
  'SuggestionFeedbackAdd',
  'MessageRemind',
  'Myself',
  'ChangePassword',
  'Feedback',
];

// The workbench holds nearly every screen of the system; `Home` stands first.
const elsewhere: RouteName[] = ['Home', ...loginRoutes, ...onlyInTabs];
/**
 * `Object.keys` is typed as plain strings, hence the cast; it holds because `screens` is a record
 * over `RouteName`. The order is that of the spreads in `screens`, from the account screens to the
 * medicines.
 */
const everyRoute = Object.keys(screens) as RouteName[];
/**
 * `Home` is put in front by hand and also counts as elsewhere, so the filter drops it from its own
 * place and it isn't listed twice. Keys `LoginView`, `Home`, `OrderList`, `Myself` would give
 * `Home`, `OrderList`. A screen newly added to `screens` lands here without further work. `as
 * const` keeps the literal type of `Home`, so that the array still fits `RouteName[]`.
 */
const workbenchRoutes = ['Home' as const, ...everyRoute.filter((name) => !elsewhere.includes(name))];

/** The tabs that a role can be granted, by the codes of its first-level menus. */
export const tabs: Record<string, Tab> = {
  HomeStackScreen: {
    title: '工作台',
    icon: require('../assets/icon/bottom_navigate/workbench.png'),
    lighted: require('../assets/icon/bottom_navigate/workbench_lighted.png'),
    routes: workbenchRoutes,
  },
  QueryDailyStackScreen: {
    title: '日报查询',
    icon: require('../assets/icon/bottom_navigate/query_daily.png'),
    lighted: require('../assets/icon/bottom_navigate/query_daily_lighted.png'),
    routes: ['QueryDaily', 'DailyMessageList', 'DailyMessageAdd'],
  },
  HarvestCircleStackScreen: {
    title: '成果圈',
    icon: require('../assets/icon/bottom_navigate/query_harvest_circle.png'),
    lighted: require('../assets/icon/bottom_navigate/query_harvest_circle_lighted.png'),
    routes: ['HarvestCircleList', 'HarvestDiscussList', 'HarvestDiscussAdd'],
  },
  DocumentLibraryStackScreen: {
    title: '文档库',
    icon: require('../assets/icon/bottom_navigate/document_library.png'),
    lighted: require('../assets/icon/bottom_navigate/document_library_lighted.png'),
    routes: ['DocumentLibraryMgrList'],
  },
  GoodHarvestStackScreen: {
    title: '优秀成果',
    icon: require('../assets/icon/bottom_navigate/query_good_harvest.png'),
    lighted: require('../assets/icon/bottom_navigate/query_good_harvest_lighted.png'),
    routes: ['GoodHarvestList'],
  },
  TenantStackScreen: {
    title: '租户管理',
    icon: require('../assets/icon/customer.png'),
    lighted: require('../assets/icon/customer_lighted.png'),
    routes: ['TenantList', 'TenantAdd', 'OutsourcingTenantList'],
  },
  SemiFinishedStackScreen: {
    title: '半成品管理',
    icon: require('../assets/icon/bottom_navigate/sime_finished_list.png'),
    lighted: require('../assets/icon/bottom_navigate/sime_finished_list_lighted.png'),
    routes: ['SemiFinishedList', 'SemiFinishedAdd'],
  },
  EncastageStackScreen: {
    title: '装窑管理',
    icon: require('../assets/icon/bottom_navigate/encastage_list.png'),
    lighted: require('../assets/icon/foot_encastage_icon_lighted.png'),
    routes: ['EncastageList', 'EncastageAdd'],
  },
  WarmManageStackScreen: {
    title: '温度管理',
    icon: require('../assets/icon/foot_temperature_icon.png'),
    lighted: require('../assets/icon/foot_temperature_icon_lighted.png'),
    routes: ['WarmRecordList', 'AddWarmRecord', 'FireRecord'],
  },
  CheckOutStackScreen: {
    title: '出库管理',
    icon: require('../assets/icon/bottom_navigate/package_store_out_list.png'),
    lighted: require('../assets/icon/bottom_navigate/package_store_out_list_lighted.png'),
    routes: ['CheckOutList', 'CheckOutAdd'],
  },
  PersonalCenterStackScreen: {
    title: '个人中心',
    icon: require('../assets/icon/bottom_navigate/user_center.png'),
    lighted: require('../assets/icon/bottom_navigate/user_center_lighted.png'),
    routes: [
      'SettingHome',
      'Profile',
      'ResetPwd',
      'BelongsProductionLineSetting',
      'SuggestionFeedbackAdd',
      'SuggestionFeedbackList',
      'MessageRemind',
      'HelpCenterList',
    ],
  },
  CustomerListStackScreen: {
    title: '客户管理',
    icon: require('../assets/icon/bottom_navigate/custer_list.png'),
    lighted: require('../assets/icon/bottom_navigate/custer_list_lighted.png'),
    routes: ['CustomerList', 'CustomerAdd'],
  },
  OrderListStackScreen: {
    title: '订单管理',
    icon: require('../assets/icon/bottom_navigate/order_list.png'),
    lighted: require('../assets/icon/bottom_navigate/order_list_lighted.png'),
    routes: ['OrderList', 'OrderAdd', 'OrderStateTracking'],
  },
  OrderSchedulingListStackScreen: {
    title: '排产管理',
    icon: require('../assets/icon/bottom_navigate/scheduling_list.png'),
    lighted: require('../assets/icon/bottom_navigate/scheduling_list_lighted.png'),
    routes: ['OrderSchedulingList', 'OrderScheduling'],
  },
  SinteringListStackScreen: {
    title: '烧结管理',
    icon: require('../assets/icon/bottom_navigate/sintering_list.png'),
    lighted: require('../assets/icon/bottom_navigate/sintering_list_lighted.png'),
    routes: ['SinteringList', 'SinteringAdd'],
  },
  StorageInListStackScreen: {
    title: '入库管理',
    icon: require('../assets/icon/bottom_navigate/package_store_in_list.png'),
    lighted: require('../assets/icon/bottom_navigate/package_store_in_list_lighted.png'),
    routes: ['StorageInList', 'StorageInAdd', 'InventoryStorageAdd'],
  },
  StorageOutListStackScreen: {
    title: '出库管理',
    icon: require('../assets/icon/bottom_navigate/package_store_out_list.png'),
    lighted: require('../assets/icon/bottom_navigate/package_store_out_list_lighted.png'),
    routes: ['StorageOutList', 'StorageOutAdd', 'StorageOutAddSelDetail'],
  },
  KilnCarMgrListStackScreen: {
    title: '窑车管理',
    icon: require('../assets/icon/bottom_navigate/kiln_car_list.png'),
    lighted: require('../assets/icon/bottom_navigate/kiln_car_list_lighted.png'),
    routes: ['KilnCarMgrList', 'KilnCarMgrAdd'],
  },
  MachineMgrListStackScreen: {
    title: '机台管理',
    icon: require('../assets/icon/bottom_navigate/machine_list.png'),
    lighted: require('../assets/icon/bottom_navigate/machine_list_lighted.png'),
    routes: ['MachineMgrList', 'MachineMgrAdd'],
  },
  BrickClassifyMgrListStackScreen: {
    title: '产品管理',
    icon: require('../assets/icon/bottom_navigate/brick_classify.png'),
    lighted: require('../assets/icon/bottom_navigate/brick_classify_lighted.png'),
    routes: [
      'BrickClassifyMgrList',
      'BrickClassifyMgrAdd',
      'BrickClassifySeriesMgrList',
      'BrickClassifySeriesMgrAdd',
      'BrickTypeMgrList',
      'BrickTypeMgrAdd',
    ],
  },
  RoleListStackScreen: {
    title: '角色管理',
    icon: require('../assets/icon/customer.png'),
    lighted: require('../assets/icon/customer_lighted.png'),
    routes: [
      'RoleList',
      'RoleAdd',
      'RoleMenuList',
      'RoleMenuAdd',
      'RoleUserList',
      'RoleUserAdd',
      'UngradedCauseMgrAdd',
      'UngradedCauseMgrList',
    ],
  },
  ContractStackScreen: {
    title: '合同管理',
    icon: require('../assets/icon/bottom_navigate/contract_list.png'),
    lighted: require('../assets/icon/bottom_navigate/contract_list_lighted.png'),
    routes: ['ContractList', 'ContractAdd'],
  },
  HomePageStackScreen: {
    title: '首页',
    icon: require('../assets/icon/home_page_icon.png'),
    lighted: require('../assets/icon/home_page_lighted_icon.png'),
    routes: [
      'WelcomePage',
      'StudentMyInterView',
      'StudentInterViewInvited',
      'StudentMyChance',
      'EnterprisecrHiringPositionDetail',
      'EnterprisePositionDetail',
      'PersonalInformation',
      'PersonalHonor',
      'CollegeEvaluation',
      'NewItem',
      'StudentMyInterViewPreview',
    ],
  },
  SchoolreCruitmentStackScreen: {
    title: '校招',
    icon: require('../assets/icon/school_recruitment_icon.png'),
    lighted: require('../assets/icon/school_recruitment_lighted_icon.png'),
    routes: ['CollegPositionQuery', 'EnterprisecrHiringPositionDetail'],
  },
  MyselfStackScreen: {
    title: '我的',
    icon: require('../assets/icon/myself_icon.png'),
    lighted: require('../assets/icon/myself_lighted_icon.png'),
    routes: ['Myself', 'ChangePassword', 'Feedback', 'StudentMyInterViewPreview'],
  },
  MessageRemindStackScreen: {
    title: '消息提醒',
    icon: require('../assets/icon/message_reminder_icon.png'),
    lighted: require('../assets/icon/message_reminder_light_icon.png'),
    routes: ['MessageRemind'],
  },
};

/** The codes of a role's tabs in their order; the personal centre when it has none. */
export function tabCodes(menus?: MenuDTO[] | null) {
  // Without menus the whole chain gives undefined, and a set made from that is empty. Codes that
  // have no tab are dropped, and the set removes repeats while keeping the place of the first.
  // Menus coded `OrderListStackScreen`, `Other`, `HomeStackScreen`, `OrderListStackScreen` leave
  // two codes, the orders before the workbench.
  const codes = new Set(menus?.map((menu) => menu.menuCode).filter((code) => code in tabs));
  // The result never is empty: missing menus, an empty list and a list of unknown codes all end in
  // the one fallback code, which must therefore remain a key of `tabs`.
  return codes.size ? [...codes] : ['PersonalCenterStackScreen'];
}
