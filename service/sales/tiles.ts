/*
 * Lists the tiles of the sales area under the one key `saleManageMenuDataSource`. Each tile is a
 * tuple of five texts told apart by position alone, so their order must stay.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tiles: {
    saleManageMenuDataSource: [
      ['lead_mgr', '线索管理', 'contact', 'blue', 'CustomerLeadList'],
      ['lead_audit', '线索审核', 'clipboard-check', 'blue', 'LeadAuditList'],
      ['lead_call', '电邀管理', 'phone-call', 'orange', 'LeadTeleInvitationList'],
      ['lead_visit', '拜访管理', 'map-pinned', 'orange', 'LeadVisitList'],
      ['sale_opportunity', '商机管理', 'handshake', 'green', 'SaleopportunityList'],
      ['task_list', '我的任务', 'list-todo', 'violet', 'PromotionPlanList'],
      ['task_tracking', '任务跟踪', 'list-checks', 'violet', 'QueryPromotionPlan'],
    ],
  },
};
