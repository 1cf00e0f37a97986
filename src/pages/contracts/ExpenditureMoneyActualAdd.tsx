/*
 * Records a payment made on an expenditure contract, with its invoice. The link between percent
 * and amount and the check against the whole contract come from the bases; this class adds the
 * invoice date, the order of the checks and the captions. pointType E limits the nodes on offer to
 * those of expenditure.
 */
import { ChipField, DateField, dayAfter, hasTenantOption, isEmpty, TextField, type Check } from '../../common';
import { MoneyActualAddBase, type ActualShare } from './MoneyActualAddBase';
import { invoiceTypes, type CollectMoneyActualDTO } from './records';

type PaymentFields = ActualShare & Pick<CollectMoneyActualDTO, 'invoiceDate'>;

export class ExpenditureMoneyActualAdd extends MoneyActualAddBase<PaymentFields> {
  override listRoute = 'ExpenditureMoneyActualList' as const;
  override listTitle = '付款管理';
  override pointType = 'E' as const;

  /**
   * The spread has to come first: initialShare sets an empty invoiceType, which the P after it
   * replaces.
   */
  override initialRecord(): PaymentFields {
    return { ...this.initialShare(), invoiceType: 'P', invoiceDate: dayAfter(0) };
  }

  /**
   * The percent goes through isEmpty because a plain `!` would also refuse a 0 that is a number,
   * as a percent worked out from the amount can be.
   */
  override checks(payment: PaymentFields): Check[] {
    return [
      [!payment.pointId, '请选择付款节点'],
      [!payment.invoiceType, '请选择发票类型'],
      [!payment.invoiceDate, '请选择发票日期'],
      [isEmpty(payment.actualProportion), '请输入付款比例'],
      // A typed 0 is a text; one that was worked out is none.
      [!payment.actualAmount, '请输入付款金额'],
      [!payment.actualDate, '请选择付款日期'],
    ];
  }

  /**
   * The invoice amount is the one input without a check. A tenant option decides whether its
   * caption says that tax is included.
   */
  override renderFields() {
    const invoiceAmount = hasTenantOption('customTenantId') ? '发票金额(含税)' : '发票金额';
    return (
      <>
        {this.pointField('付款节点')}
        <ChipField label="发票类型" required options={invoiceTypes} {...this.field('invoiceType')} />
        <DateField label="发票日期" required {...this.field('invoiceDate')} />
        <TextField label={invoiceAmount} numeric {...this.field('actualInvoiceAmount')} />
        {this.percentField('付款比例')}
        {this.amountField('付款金额', true)}
        <DateField label="付款日期" required {...this.field('actualDate')} />
      </>
    );
  }
}
