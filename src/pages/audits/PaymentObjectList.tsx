/*
 * Lists the payees, with search, and leads to the form that adds or edits them. It shares its
 * address with the customers and relies on the type filter to keep the two apart.
 */
import { Card, EditDeleteTimeLock, Line, SearchList } from '../../common';
import type { CustomerDTO } from '../contracts/records';

/** Whom the tenant pays: the server keeps them among its customers. */
export class PaymentObjectList extends SearchList<CustomerDTO> {
  override title = '支付对象';
  override noun = '支付对象';
  override hint = '支付对象';
  override idKey = 'customerId' as const;
  override path = '/biz/tenant/customer';
  override formRoute = 'PaymentObjectAdd' as const;
  override deletedText = '成功删除';

  /**
   * The inherited filters are spread last and would win on an equal key, so they must not bring a
   * customerType of their own.
   */
  override requestFilters() {
    return { customerType: 'P', ...super.requestFilters() };
  }

  override renderRow(payee: CustomerDTO) {
    // The time lock worked out from the row is passed to the delete button alone.
    const buttons = (
      <>
        {this.deleteButton(payee, EditDeleteTimeLock(payee))}
        {this.editButton(payee)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="支付对象" value={payee.customerName} />
        <Line label="联系人" value={payee.customerConcat} />
        <Line label="联系电话" value={payee.customerTel} />
      </Card>
    );
  }
}
