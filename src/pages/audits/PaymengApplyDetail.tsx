/*
 * Shows the audit history of one payment application, looked up by its applyAuditId.
 */
import { AuditHistoryBase } from './AuditHistoryBase';

export class PaymengApplyDetail extends AuditHistoryBase {
  override title = '申请详情';
  override itemPath = '/biz/payment/apply/audit/get';
  override itemIdKey = 'applyAuditId';
}
