/*
 * Shows the actual receipts of a contract as cards, while the base class gets its path, id key and
 * form route from the fields set here. Under the tenant option customTenantId a card also tells of
 * invoicing, tax rate, receipt and the accumulated totals.
 */
import { Card, hasTenantOption, Line } from '../../common';
import { MoneyListBase } from './MoneyListBase';
import type { CollectMoneyActualDTO } from './records';

/**
 * Null is looked up as '', which has no entry, so the line gets undefined and its own text for an
 * unanswered question.
 */
const invoiced: Record<string, string> = { Y: '已开票', N: '未开票' };
const received: Record<string, string> = { Y: '已收款', N: '未收款' };

export class CollectMoneyActualList extends MoneyListBase<CollectMoneyActualDTO> {
  override title = '实际收款';
  override noun = '收款';
  override idKey = 'actualId' as const;
  override path = '/biz/contract/collect/money/actual';
  override formRoute = 'CollectMoneyActualAdd' as const;

  /**
   * An invoice amount of 0 or null is handed on as '', while the collected amount goes to its line
   * unchanged.
   */
  override renderRow(actual: CollectMoneyActualDTO) {
    const isCustom = hasTenantOption('customTenantId');
    return (
      <Card buttons={this.rowButtons(actual)}>
        <Line label="收款节点" value={actual.pointName} />
        <Line label="实际收款比例" value={actual.actualProportion} unit="%" />
        {isCustom && <Line label="是否开票" value={invoiced[actual.invoice ?? '']} empty="暂未选择" />}
        {isCustom && actual.invoice === 'Y' && <Line label="开票类型" value={actual.invoiceTypeName} />}
        <Line label={isCustom ? '实际开票金额(含税)' : '实际开票金额'} value={actual.actualInvoiceAmount || ''} />
        {isCustom && <Line label="税率" value={actual.rate} unit="%" />}
        {isCustom && <Line label="是否收款" value={received[actual.receipt ?? '']} empty="暂未选择" />}
        <Line label="实际收款金额" value={actual.actualAmount} />
        <Line label="实际收款日期" value={actual.actualDate} />
        {isCustom && <Line label="累计收款比例" value={actual.accumulatedActualProportion} />}
        {isCustom && <Line label="累计收款金额" value={actual.accumulatedActualAmount} />}
        <Line label="创建时间" value={actual.gmtCreated} />
      </Card>
    );
  }
}
