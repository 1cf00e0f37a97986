/*
 * Shows the inherited node list for type E, the type that the matching form carries.
 */
import { MoneyPointListBase } from './MoneyPointListBase';

export class ExpenditureMoneyPointList extends MoneyPointListBase {
  override title = '支出节点';
  override nameLabel = '节点名称';
  override pointType = 'E' as const;
  override formRoute = 'ExpenditureMoneyPointAdd' as const;
}
