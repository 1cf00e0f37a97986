/*
 * Lists the payments made on one contract, each with its share, its invoice and the total paid so
 * far. The records come from the same path that the form saves to, while the contract's amount is
 * taken from the route.
 */
import { Card, Line } from '../../common';
import { MoneyListBase } from './MoneyListBase';
import type { CollectMoneyActualDTO } from './records';

export class ExpenditureMoneyActualList extends MoneyListBase<CollectMoneyActualDTO> {
  override title = '实际付款';
  override noun = '付款';
  override idKey = 'actualId' as const;
  override path = '/biz/contract/collect/money/actual';
  override formRoute = 'ExpenditureMoneyActualAdd' as const;

  /**
   * The contract amount is the same on each card, being a route parameter and not part of the
   * payment. An invoice or contract amount of 0 is passed on as an empty text.
   */
  override renderRow(actual: CollectMoneyActualDTO) {
    return (
      <Card buttons={this.rowButtons(actual)}>
        <Line label="付款节点" value={actual.pointName} />
        <Line label="发票类型" value={actual.invoiceTypeName} />
        <Line label="发票金额" value={actual.actualInvoiceAmount || ''} />
        <Line label="发票日期" value={actual.invoiceDate} />
        <Line label="合同金额" value={this.params.contractAmount || ''} />
        <Line label="付款比例" value={actual.actualProportion} unit="%" />
        <Line label="付款金额" value={actual.actualAmount} />
        <Line label="累计付款金额" value={actual.accumulatedActualAmount} />
        <Line label="付款日期" value={actual.actualDate} />
      </Card>
    );
  }
}
