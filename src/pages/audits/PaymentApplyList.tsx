/*
 * Lists the payment applications that the user submitted or was sent a copy of, narrowed by audit
 * state and by a search for the payee. AuditedListBase decides what can be done with a row, guided
 * by the keys set here. Each card joins the shared payment facts with the audit's progress and the
 * voucher picture, if there is one.
 */
import { Card, Chips, constants, FoldingPictures, Line, SearchBar, type Option } from '../../common';
import { AuditedListBase } from './AuditedListBase';
import { PaymentFacts } from './PaymentFacts';
import type { PaymentApplyAuditDTO } from './records';

/**
 * A null value means no restriction by state. The codes "3" and "4" are the two that the history
 * screen takes as the end of an audit.
 */
const states: Option<string | null>[] = [
  { value: null, label: '全部' },
  { value: '1', label: '发起' },
  { value: '2', label: '审核中' },
  { value: '3', label: '通过' },
  { value: '4', label: '驳回' },
];

interface Filters {
  auditState: string | null;
  searchKeyWord: string;
}

export class PaymentApplyList extends AuditedListBase<PaymentApplyAuditDTO, undefined, Filters> {
  override title = '付款申请';
  override idKey = 'applyAuditId' as const;
  override path = '/biz/payment/apply/audit';
  override pageSize = 10;
  override formRoute = 'PaymentApplyAdd' as const;
  /**
   * Its value is compared with the login name to tell own applications from copies, as
   * auditStateName is compared with 发起审核 to see whether they can still be changed.
   */
  override submitterKey = 'applyUserName' as const;
  override stateKey = 'auditStateName' as const;
  /**
   * Passed to the history screen, which loads nothing without a type code.
   */
  override auditTypeCode = 'PAYMENT_AUDIT';
  override historyRoute = 'PaymengApplyDetail' as const;
  override onPull = { asks: 'always' } as const;

  override listPath() {
    return `${this.path}/paymentApplyList`;
  }

  override initialFilters(): Filters {
    return { auditState: null, searchKeyWord: '' };
  }

  /**
   * Sends the user's name and id beside the chosen filters; with nobody logged in both are
   * undefined.
   */
  override requestFilters() {
    const { userName, userId } = constants.loginUser ?? {};
    return { ...this.state.filters, applyUserName: userName, userId };
  }

  override deleteQuestion() {
    return '您确定要删除吗？';
  }

  override renderFilters() {
    return (
      <>
        <Chips options={states} {...this.filter('auditState')} />
        <SearchBar placeholder="支付对象" {...this.search('searchKeyWord')} />
      </>
    );
  }

  override renderRow(payment: PaymentApplyAuditDTO) {
    // The record holds one file or none, while the picture view takes a list: "a.png" becomes [{
    // compressFile: "a.png" }], and null or an empty string becomes [].
    const { auditPatchAttach: compressFile } = payment;
    return (
      <Card buttons={this.auditButtons(payment)}>
        <PaymentFacts payment={payment} badge={this.copyBadge(payment)} />
        <Line label="提交时间" value={payment.gmtCreated} />
        <Line label="审核状态" value={payment.auditStateName} />
        {!!payment.auditUserName && <Line label="当前审核人" value={payment.auditUserName} />}
        <FoldingPictures files={compressFile ? [{ compressFile }] : []} />
      </Card>
    );
  }
}
