/*
 * The customer form cut down to what a payee needs. Payees are stored as customers, so the record
 * handling comes from CustomerAdd, while the checks, inputs and wording are replaced here.
 */
import { TextField, type Check, type RouteName } from '../../common';
import { CustomerAdd, type CustomerFields } from '../contracts/CustomerAdd';

export class PaymentObjectAdd extends CustomerAdd {
  override noun = '支付对象';
  override listRoute: RouteName = 'PaymentObjectList';
  override listTitle = '支付对象';

  /**
   * All bank details are compulsory because the payment form copies them from the payee as fixed
   * text and gives no way to type them there.
   */
  override checks(payee: CustomerFields): Check[] {
    return [
      [!payee.customerName, '请输入支付对象'],
      [!payee.bankAccountHolder, '请输入开户名'],
      [!payee.bankOfDeposit, '请输入开户银行'],
      [!payee.bankAccount, '请输入银行账号'],
    ];
  }

  /**
   * The type "P" is what the payee list and the payment form filter by; without it a saved payee
   * would not be found there. It stands after the spread, so it replaces any type already in the
   * fields.
   */
  override saveBody(payee: CustomerFields) {
    return { ...payee, customerType: 'P' };
  }

  override renderFields() {
    return (
      <>
        <TextField label="支付对象" required {...this.field('customerName')} />
        <TextField label="联系人" {...this.field('customerConcat')} />
        <TextField label="联系电话" numeric {...this.field('customerTel')} />
        <TextField label="地址" {...this.field('customerAddr')} />
        <TextField label="纳税人识别号" {...this.field('tin')} />
        <TextField label="开户名" required {...this.field('bankAccountHolder')} />
        <TextField label="开户银行" required {...this.field('bankOfDeposit')} />
        <TextField label="银行账号" required numeric placeholder="请输入账号" {...this.field('bankAccount')} />
      </>
    );
  }
}
