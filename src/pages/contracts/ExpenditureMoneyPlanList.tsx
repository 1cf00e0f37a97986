/*
 * Lists the planned payments of one contract by node, with share, amount and date, and opens the
 * form for adding or changing a plan.
 */
import { Card, Line } from '../../common';
import { MoneyListBase } from './MoneyListBase';
import type { CollectMoneyPlanDTO } from './records';

export class ExpenditureMoneyPlanList extends MoneyListBase<CollectMoneyPlanDTO> {
  override title = '付款计划';
  override noun = '计划';
  override idKey = 'planId' as const;
  override path = '/biz/contract/collect/money/plan';
  override formRoute = 'ExpenditureMoneyPlanAdd' as const;

  /**
   * The caption of the invoice type is chosen here from the code: P gives 普通发票, and any other
   * value, a missing one included, gives 增值税专用发票.
   */
  override renderRow(plan: CollectMoneyPlanDTO) {
    return (
      <Card buttons={this.rowButtons(plan)}>
        <Line label="付款节点" value={plan.pointName} />
        <Line label="发票类型" value={plan.invoiceType === 'P' ? '普通发票' : '增值税专用发票'} />
        <Line label="计划付款比例" value={plan.planProportion} unit="%" />
        <Line label="计划付款金额" value={plan.planAmount} />
        <Line label="计划付款日期" value={plan.planDate} />
      </Card>
    );
  }
}
