import type { ReactNode } from 'react';
import { Line } from '../../common';
import type { PaymentApplyAuditDTO } from './records';

/** What every list tells of a payment; the badge closes its first line. */
export const PaymentFacts = ({ payment, badge }: { payment: PaymentApplyAuditDTO; badge?: ReactNode }) => (
  <>
    <Line label="付款名称" value={payment.paymentApplyName} badge={badge} />
    <Line label="支付对象" value={payment.customerName} />
    <Line label="支付类别" value={payment.paymentClassName} />
    <Line label="支付日期" value={payment.paymentDate} />
    <Line label="付款金额" value={payment.paymentAmount} unit="元" />
    <Line label="付款事由" value={payment.paymentReason} />
    <Line label="支付方式" value={payment.paymentModeName} />
    <Line label="提交人" value={payment.applyUserName} />
  </>
);
