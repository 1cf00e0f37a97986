/*
 * Creates and edits a customer, of which only the name is required. initialRecord fills a new form
 * and fieldsOf prepares a stored record, and both use empty texts for what is not filled in, so
 * the inputs and the saved body meet one kind of blank.
 */
import { RecordFormScreen, TextField, type Check, type RouteName, type Routes } from '../../common';
import type { CustomerDTO } from './records';

/**
 * What the form edits; the id, the type and the creation time are kept out of the fields.
 */
export type CustomerFields = Omit<CustomerDTO, 'customerId' | 'customerType' | 'gmtCreated'>;

export class CustomerAdd extends RecordFormScreen<CustomerFields, Routes['CustomerAdd']> {
  override noun = '客户';
  override idKey = 'customerId' as const;
  override path = '/biz/tenant/customer';
  /**
   * Typed as RouteName and not as a constant, so a subclass may name a different list.
   */
  override listRoute: RouteName = 'CustomerList';

  override initialRecord(): CustomerFields {
    return {
      customerName: '',
      customerConcat: '',
      customerTel: '',
      customerAddr: '',
      tin: '',
      bankAccountHolder: '',
      bankOfDeposit: '',
      bankAccount: '',
    };
  }

  // This kind's empty values are saved as empty texts.
  override fieldsOf(record: object) {
    // Works on the fields that the base has already picked out. `??` replaces only null and
    // undefined: a tin of null becomes '', whereas a 0 would stay 0.
    const entries = Object.entries(super.fieldsOf(record)).map(([key, value]) => [key, value ?? '']);
    return Object.fromEntries(entries) as CustomerFields;
  }

  override checks(customer: CustomerFields): Check[] {
    // The other fields may stay empty, and none of them is checked for its form.
    return [[!customer.customerName, '请输客户名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="客户名称" required {...this.field('customerName')} />
        <TextField label="联系人" {...this.field('customerConcat')} />
        <TextField label="联系人电话" numeric {...this.field('customerTel')} />
        <TextField label="地址" {...this.field('customerAddr')} />
        <TextField label="纳税人识别号" {...this.field('tin')} />
        <TextField label="开户名" {...this.field('bankAccountHolder')} />
        <TextField label="开户银行" {...this.field('bankOfDeposit')} />
        <TextField label="账号" numeric {...this.field('bankAccount')} />
      </>
    );
  }
}
