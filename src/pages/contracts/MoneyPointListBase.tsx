import { Card, Line, PagedListScreen } from '../../common';
import type { CollectMoneyPointDTO } from './records';

/** The stages at which money falls due, on one side of the contracts. */
export abstract class MoneyPointListBase extends PagedListScreen<CollectMoneyPointDTO> {
  /** What a row calls its name. */
  abstract nameLabel: string;
  pointType?: 'E';
  override noun = '节点';
  override idKey = 'pointId' as const;
  override path = '/biz/contract/collect/money/point';

  override requestFilters() {
    return { pointType: this.pointType };
  }

  override renderRow(point: CollectMoneyPointDTO) {
    return (
      <Card buttons={this.rowButtons(point)}>
        <Line label={this.nameLabel} value={point.pointName} />
        <Line label="排序" value={point.pointSort} />
      </Card>
    );
  }
}
