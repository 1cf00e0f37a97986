/*
 * Lists the customers with their contact data, and lets the user add, edit and delete them through
 * the form and path named here.
 */
import { Card, EditDeleteTimeLock, Line, PagedListScreen } from '../../common';
import type { CustomerDTO } from './records';

export class CustomerList extends PagedListScreen<CustomerDTO> {
  override title = '客户管理';
  override noun = '客户';
  override idKey = 'customerId' as const;
  override path = '/biz/tenant/customer';
  override formRoute = 'CustomerAdd' as const;
  override deletedText = '成功删除';

  /**
   * The result of EditDeleteTimeLock goes to the delete button alone; the edit button is made from
   * the customer without it.
   */
  override renderRow(customer: CustomerDTO) {
    const buttons = (
      <>
        {this.deleteButton(customer, EditDeleteTimeLock(customer))}
        {this.editButton(customer)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="客户名称" value={customer.customerName} />
        <Line label="联系人" value={customer.customerConcat} />
        <Line label="联系电话" value={customer.customerTel} />
      </Card>
    );
  }
}
