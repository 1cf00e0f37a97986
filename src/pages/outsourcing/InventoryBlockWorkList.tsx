import { ChooserList } from '../../common';
import type { CustomerDTO } from '../contracts/records';

/** The customers, whose rows lead down to the stock of their pre-laid sets. */
export class InventoryBlockWorkList extends ChooserList<CustomerDTO> {
  override title = '客户选择';
  override idKey = 'customerId' as const;
  override path = '/biz/tenant/customer';
  override label = '客户名称';
  override nameKey = 'customerName' as const;

  override openNext({ customerId, customerName }: CustomerDTO) {
    this.open('InventoryBlockWorkContractList', { customerId, customerName });
  }
}
