import { Card, Chips, Line } from '../../common';
import { AuditTaskListBase, type Answered } from './AuditTaskListBase';
import { PaymentFacts } from './PaymentFacts';
import type { AuditNodeRecordDTO } from './records';

const chips = [
  { value: 'all', label: '全部' },
  { value: '1', label: '待审核' },
  { value: '2', label: '已审核' },
];

const answered: { [chip: string]: Answered } = {
  all: { auditResult: null, excludeAuditResult: null },
  1: { auditResult: 'I', excludeAuditResult: null },
  2: { auditResult: null, excludeAuditResult: 'I' },
};

export class PaymentAuditList extends AuditTaskListBase<{ chip: string }> {
  override title = '付款审核';

  override listPath() {
    return `${this.path}/paymentAuditList`;
  }

  override initialFilters() {
    return { chip: 'all' };
  }

  override answered() {
    return answered[this.state.filters.chip];
  }

  override renderFilters() {
    return <Chips options={chips} {...this.filter('chip')} />;
  }

  override renderRow(task: AuditNodeRecordDTO) {
    const [payment] = task.paymentApplyAuditList ?? [];
    if (!payment) return <></>;
    const { recordId, auditItemId } = task;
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
