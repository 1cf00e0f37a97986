/*
 * Lists the payment audit tasks of the user and opens either the answer form or the history of the
 * payment.
 */
import { Card, Line } from '../../common';
import { AnsweredListBase } from './AnsweredListBase';
import { PaymentFacts } from './PaymentFacts';
import type { AuditNodeRecordDTO } from './records';

export class PaymentAuditList extends AnsweredListBase {
  override title = '付款审核';

  override listPath() {
    return `${this.path}/paymentAuditList`;
  }

  override renderRow(task: AuditNodeRecordDTO) {
    // A task carries its payment inside a list, of which the first entry is used; with a null or
    // empty list the row draws nothing.
    const [payment] = task.paymentApplyAuditList ?? [];
    if (!payment) return <></>;
    const { recordId, auditItemId } = task;
    // Handed to both screens as refresh, so that they can call back to this list.
    const { callBackFunction: refresh } = this;
    const buttons = this.auditButtons(
      task,
      () => this.open('PaymentAudit', { recordId, applyAuditId: payment.applyAuditId, refresh }),
      () => this.open('PaymengApplyDetail', { auditItemId, auditTypeCode: 'PAYMENT_AUDIT', refresh }),
    );
    return (
      <Card buttons={buttons}>
        <PaymentFacts payment={payment} />
        <Line label="提交时间" value={payment.gmtModified || payment.gmtCreated} />
      </Card>
    );
  }
}
