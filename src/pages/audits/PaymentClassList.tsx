/*
 * Lists the payment classes with their sort numbers and leads to their form. The application form
 * reads its class chips from the same address, so changes made here alter what applicants can
 * choose.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { PaymentClassDTO } from './records';

export class PaymentClassList extends PagedListScreen<PaymentClassDTO> {
  override title = '支付类别';
  override noun = '类别';
  override idKey = 'paymentClassId' as const;
  override path = '/biz/payment/class';
  override formRoute = 'PaymentClassAdd' as const;

  override renderRow(paymentClass: PaymentClassDTO) {
    return (
      <Card buttons={this.rowButtons(paymentClass)}>
        <Line label="支付类别" value={paymentClass.paymentClassName} />
        <Line label="排序" value={paymentClass.paymentClassSort} />
      </Card>
    );
  }
}
