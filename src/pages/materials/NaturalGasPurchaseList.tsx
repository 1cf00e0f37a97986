/*
 * Lists the purchases of gas, which come from the same address as the readings of
 * NaturalGasFlowMgrList, and shows each with its volumes.
 */
import { Card, EditDeleteTimeLock, Line, PagedListScreen } from '../../common';
import { LOCK_HOURS } from './gas';
import type { NaturalGasFlowDTO } from './records';

export class NaturalGasPurchaseList extends PagedListScreen<NaturalGasFlowDTO> {
  override title = '天燃气购进';
  override noun = '采购';
  override idKey = 'flowId' as const;
  override path = '/biz/natural/gas/flow';
  override formRoute = 'NaturalGasPurchaseAdd' as const;

  override listPath() {
    return `${this.path}/page/list`;
  }

  /**
   * The same "I" that NaturalGasPurchaseAdd saves; the two must change together.
   */
  override requestFilters() {
    return { flowType: 'I' };
  }

  /**
   * Both volumes come with the row here, whereas the form asks for them separately. A purchase
   * without a modification time shows when it was created.
   */
  override renderRow(purchase: NaturalGasFlowDTO) {
    return (
      <Card buttons={this.rowButtons(purchase, EditDeleteTimeLock(purchase, LOCK_HOURS))}>
        <Line label="购进日期" value={purchase.addTime} />
        <Line label="购进量(m³)" value={purchase.flowValue} />
        <Line label="供应商" value={purchase.supplier} />
        <Line label="剩余量(m³)" value={purchase.leftValue} />
        <Line label="消耗量(m³)" value={purchase.consumeValue} />
        <Line label="操作人" value={purchase.operator} />
        <Line label="更新时间" value={purchase.gmtModified || purchase.gmtCreated} />
      </Card>
    );
  }
}
