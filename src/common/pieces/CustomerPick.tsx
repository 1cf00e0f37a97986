import { RecordPick } from './RecordPick';

const path = '/biz/tenant/customer';

/** Lets the user pick a customer from a wheel. */
export class CustomerPick extends RecordPick<{ customerId: number; customerName: string }> {
  override wheels = {
    kind: 'Customer',
    listPath: `${path}/list`,
    pageSize: 1000,
    getPath: `${path}/getCustomerByName`,
    nameKeys: ['customerName'],
    noRows: '请先添加客户',
  } as const;
}
