/*
 * Declares what the order screens add to the menus: two tabs, a group of tiles for orders and
 * their scheduling, and another for work done by outside producers. It is plain data in the shape
 * of AreaMenus.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tabs: [
    ['OrderListStackScreen', '订单管理', 'refractory', 'OrderList'],
    ['OrderSchedulingListStackScreen', '排产管理', 'refractory', 'OrderSchedulingList'],
  ],
  tiles: {
    orderMenuDataSource: [
      ['order_mgr', '订单管理', 'clipboard-list', 'blue', 'OrderList'],
      ['order_scheduling', '排产管理', 'calendar-days', 'blue', 'OrderSchedulingList'],
      ['order_operate', '订单状态', 'eye', 'blue', 'OrderOperateList'],
    ],
    contractOutMenuDataSource: [
      ['outsourcing_process', '外协进度', 'chart-line', 'green', 'OutsourcingProcess'],
      ['outsourcing_report', '外协报表', 'list', 'green', 'ExpenditureContractReport'],
    ],
  },
};
