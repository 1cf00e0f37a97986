/*
 * Plans a payment on an expenditure contract, adding an invoice type to the share that the base
 * handles. pointType E limits the nodes on offer to those of expenditure.
 */
import { ChipField, DateField } from '../../common';
import { MoneyPlanAddBase, type PlanShare } from './MoneyPlanAddBase';
import { invoiceTypes, type CollectMoneyPlanDTO } from './records';

type PlanFields = PlanShare & Pick<CollectMoneyPlanDTO, 'invoiceType'>;

export class ExpenditureMoneyPlanAdd extends MoneyPlanAddBase<PlanFields> {
  override side = '付款' as const;
  override listRoute = 'ExpenditureMoneyPlanList' as const;
  override pointType = 'E' as const;

  override initialRecord(): PlanFields {
    // P comes after the spread so that it wins over an invoiceType that the share might hold.
    return { ...this.initialShare(), invoiceType: 'P' };
  }

  override renderFields() {
    // Whether the date is marked as required follows the inherited needsDate and is not fixed
    // here.
    const date = { placeholder: '请选择计划收款日期', required: this.needsDate, ...this.field('planDate') };
    return (
      <>
        {this.pointField('付款节点')}
        <ChipField label="发票类型" required options={invoiceTypes} {...this.field('invoiceType')} />
        {this.percentField('计划付款比例')}
        {this.amountField('计划付款金额', true)}
        <DateField label="计划付款日期" {...date} />
      </>
    );
  }
}
