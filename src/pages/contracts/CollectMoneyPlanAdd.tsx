import { DateField, isEmpty, TextField, type Check } from '../../common';
import { MoneyPlanAddBase, type PlanShare } from './MoneyPlanAddBase';

export class CollectMoneyPlanAdd extends MoneyPlanAddBase<PlanShare> {
  override listRoute = 'CollectMoneyPlanList' as const;

  override initialRecord() {
    return this.initialShare();
  }

  override checks(plan: PlanShare): Check[] {
    return [
      [!plan.pointId, '请选择收款节点'],
      [isEmpty(plan.planProportion), '请输入计划收款比例'],
      [this.needsDate && !plan.planDate, '请选择计划收款日期'],
    ];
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
