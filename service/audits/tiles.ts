/*
 * Offers the menu tiles for payments and audits; the last entry of the audit_config row is the
 * name that flows.ts passes to ensureRight.
 */
import type { AreaMenus } from '../menus';

export const tiles: AreaMenus = {
  tiles: {
    paymentMgrMenuDataSource: [
      ['payment_object', '支付对象', 'landmark', 'green', 'PaymentObjectList'],
      ['payment_class', '支付类别', 'tags', 'green', 'PaymentClassList'],
      ['payment_apply', '付款申请', 'receipt', 'blue', 'PaymentApplyList'],
      ['payment_audit', '付款审核', 'stamp', 'orange', 'PaymentAuditList'],
    ],
    auditMgrMenuDataSource: [['audit_config', '审核配置', 'workflow', 'violet', 'AuditConfigMgrList']],
  },
};
