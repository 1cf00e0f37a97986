/*
 * Plain data for the menus of customers and contracts: two tabs, and three groups of tiles under
 * their data source names. Tiles about customers and sales contracts are green, those about
 * suppliers and expenditure orange.
 */
import type { AreaMenus } from '../menus';

/**
 * Rows are told apart by position alone, so a new one must keep the order of its neighbours; a
 * tile has its colour fourth and its screen last.
 */
export const tiles: AreaMenus = {
  tabs: [
    ['CustomerListStackScreen', '客户管理', 'refractory', 'CustomerList'],
    ['ContractStackScreen', '合同管理', 'refractory', 'ContractList'],
  ],
  tiles: {
    customerMenuDataSource: [['customer_mgr', '客户管理', 'handshake', 'green', 'CustomerList']],
    contractMenuDataSource: [
      ['contract_mgr', '合同管理', 'file-text', 'green', 'ContractList'],
      ['contract_money', '合同回款', 'hand-coins', 'green', 'ContractAcceptMoneyMgr'],
      ['collect_point', '收款节点', 'milestone', 'green', 'CollectMoneyPointList'],
      ['contract_progress', '合同进度', 'chart-gantt', 'green', 'ContractProgressQuery'],
      ['contract_tracking', '合同跟踪', 'footprints', 'green', 'ContractTracking'],
    ],
    contractOutMenuDataSource: [
      ['supplier_mgr', '供应商', 'boxes', 'orange', 'SupplierMgrList'],
      ['expenditure_contract', '外协合同', 'file-pen-line', 'orange', 'ExpenditureContractList'],
      ['pay_point', '支出节点', 'milestone', 'orange', 'ExpenditureMoneyPointList'],
    ],
  },
};
