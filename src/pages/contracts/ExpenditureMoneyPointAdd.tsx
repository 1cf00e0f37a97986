/*
 * Sets the inherited node form up for expenditure: type E, its own captions and its own list.
 */
import { MoneyPointAddBase } from './MoneyPointAddBase';

export class ExpenditureMoneyPointAdd extends MoneyPointAddBase {
  override noun = '节点';
  override nameLabel = '节点名称';
  override pointType = 'E' as const;
  override listRoute = 'ExpenditureMoneyPointList' as const;
  override listTitle = '支出节点';
}
