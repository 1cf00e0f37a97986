/*
 * Lists the menu tiles for own checks, for external inspections and for the production reports, as
 * plain data.
 */
import type { AreaMenus } from '../menus';

/**
 * The internal and external groups mirror each other, with settings, standards and results in that
 * order, but lead to separate pages. The last string of an entry names that page.
 */
export const tiles: AreaMenus = {
  tiles: {
    verifyInternalMenuDataSource: [
      ['verify_internal_setting', '自检设置', 'settings-2', 'blue', 'VerifyInternalSettingList'],
      ['verify_internal_standard', '自检标准', 'ruler', 'blue', 'VerifyInternalStandardList'],
      ['verify_internal_result', '自检结果', 'clipboard-check', 'green', 'VerifyInternalResultList'],
    ],
    verifyExternalMenuDataSource: [
      ['verify_external_setting', '检验设置', 'settings-2', 'violet', 'VerifyExternalSettingList'],
      ['verify_external_standard', '检验标准', 'ruler', 'violet', 'VerifyExternalStandardList'],
      ['verify_external_result', '检验结果', 'badge-check', 'green', 'VerifyExternalResultList'],
    ],
    reportDataSource: [
      ['product_summary', '生产汇总', 'chart-column', 'violet', 'ProductSummart'],
      ['production_quantity', '产量查询', 'chart-bar', 'violet', 'ProductionQtyQuery'],
    ],
  },
};
