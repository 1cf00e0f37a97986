/*
 * Sets the labels and the form route of the shared node list.
 */
import { MoneyPointListBase } from './MoneyPointListBase';

export class CollectMoneyPointList extends MoneyPointListBase {
  override title = '节点管理';
  override nameLabel = '收款节点';
  override formRoute = 'CollectMoneyPointAdd' as const;
}
