/*
 * Shows the planned collections of a contract as cards; the fields set here tell the base class
 * which path, id and form belong to them.
 */
import { Card, Line } from '../../common';
import { MoneyListBase } from './MoneyListBase';
import type { CollectMoneyPlanDTO } from './records';

export class CollectMoneyPlanList extends MoneyListBase<CollectMoneyPlanDTO> {
  override title = '收款计划';
  override noun = '计划';
  override idKey = 'planId' as const;
  override path = '/biz/contract/collect/money/plan';
  override formRoute = 'CollectMoneyPlanAdd' as const;

  /**
   * A planned invoice amount of 0 or null is handed on as '', while the planned amount goes to its
   * line unchanged.
   */
  override renderRow(plan: CollectMoneyPlanDTO) {
    return (
      <Card buttons={this.rowButtons(plan)}>
        <Line label="收款节点" value={plan.pointName} />
        <Line label="计划收款比例" value={plan.planProportion} unit="%" />
        <Line label="计划开票金额" value={plan.planInvoiceAmount || ''} />
        <Line label="计划收款金额" value={plan.planAmount} />
        <Line label="计划收款日期" value={plan.planDate} />
        <Line label="创建时间" value={plan.gmtCreated} />
      </Card>
    );
  }
}
