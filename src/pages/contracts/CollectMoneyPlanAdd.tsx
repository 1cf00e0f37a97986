/*
 * Edits one planned collection of a contract: the record starts as the base's share with nothing
 * added, and the base also supplies the node, percentage and amount fields and says through
 * needsDate whether the date is marked as required.
 */
import { DateField, TextField } from '../../common';
import { MoneyPlanAddBase, type PlanShare } from './MoneyPlanAddBase';

export class CollectMoneyPlanAdd extends MoneyPlanAddBase<PlanShare> {
  override side = '收款' as const;
  override listRoute = 'CollectMoneyPlanList' as const;

  override initialRecord() {
    return this.initialShare();
  }

  override renderFields() {
    return (
      <>
        {this.pointField('收款节点')}
        {this.percentField('计划收款比例')}
        <TextField label="计划开票金额" numeric {...this.field('planInvoiceAmount')} />
        {this.amountField('计划收款金额')}
        <DateField label="计划收款日期" required={this.needsDate} {...this.field('planDate')} />
      </>
    );
  }
}
