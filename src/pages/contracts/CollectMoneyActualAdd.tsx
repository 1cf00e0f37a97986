/*
 * Edits one actual receipt of a contract, with the node, percentage and amount fields taken from
 * the base class. The tenant option customTenantId decides how much is asked: with it the form
 * adds invoicing, tax rate and whether the money has come in, without it these stay out of sight.
 * The same option sets the starting answers, so the two places have to agree.
 */
import { ChipField, DateField, hasTenantOption, isEmpty, TextField, type Check } from '../../common';
import { MoneyActualAddBase, type ActualShare } from './MoneyActualAddBase';
import { invoiceTypes, type CollectMoneyActualDTO } from './records';

type ReceiptFields = ActualShare & Pick<CollectMoneyActualDTO, 'invoice' | 'receipt' | 'rate'>;

const answers = [
  { value: 'Y', label: '是' },
  { value: 'N', label: '否' },
];

export class CollectMoneyActualAdd extends MoneyActualAddBase<ReceiptFields> {
  override listRoute = 'CollectMoneyActualList' as const;
  override listTitle = '收款管理';
  override pointCount = 15;

  override initialRecord(): ReceiptFields {
    // Without the option the two questions are not shown, so they start as '' and not as an answer
    // that nobody gave.
    const answer = hasTenantOption('customTenantId') ? 'Y' : '';
    return { ...this.initialShare(), invoice: answer, receipt: answer, rate: '' };
  }

  override checks(receipt: ReceiptFields): Check[] {
    // The first part of each pair is true when the input is missing. The amounts and the tax rate
    // have no check here.
    return [
      [!receipt.pointId, '请选择收款节点'],
      [isEmpty(receipt.actualProportion), '请输入实际收款比例'],
      [!receipt.actualDate, '请选择实际收款日期'],
    ];
  }

  override renderFields() {
    const isCustom = hasTenantOption('customTenantId');
    // A new record under the option starts with "Y", so the invoice type is offered at once;
    // choosing "N" takes it away.
    const isInvoiced = this.state.fields.invoice === 'Y';
    return (
      <>
        {this.pointField('收款节点', false)}
        {this.percentField('实际收款比例')}
        {isCustom && <ChipField label="是否开票" options={answers} {...this.field('invoice')} />}
        {isCustom && isInvoiced && <ChipField label="开票类型" options={invoiceTypes} {...this.field('invoiceType')} />}
        <TextField
          label={isCustom ? '实际开票金额(含税)' : '实际开票金额'}
          numeric
          {...this.field('actualInvoiceAmount')}
        />
        {isCustom && <TextField label="税率" numeric unit="%" {...this.field('rate')} />}
        {isCustom && <ChipField label="是否收款" options={answers} {...this.field('receipt')} />}
        {this.amountField('实际收款金额')}
        <DateField label="实际收款日期" required {...this.field('actualDate')} />
      </>
    );
  }
}
