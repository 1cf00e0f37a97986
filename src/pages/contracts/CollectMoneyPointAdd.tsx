/*
 * Sets the labels and the return route of the shared node form.
 */
import { MoneyPointAddBase } from './MoneyPointAddBase';

export class CollectMoneyPointAdd extends MoneyPointAddBase {
  override noun = '';
  override nameLabel = '收款节点';
  override listRoute = 'CollectMoneyPointList' as const;
  override listTitle = '节点管理';
}
