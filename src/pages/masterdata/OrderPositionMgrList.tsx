/*
 * Lists the places of use with their sort numbers. A row carries just the buttons of rowButtons,
 * as no further list hangs below it.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { OrderPositionDTO } from './records';

export class OrderPositionMgrList extends PagedListScreen<OrderPositionDTO> {
  override title = '部位管理';
  override noun = '部位';
  override idKey = 'positionId' as const;
  override path = '/biz/order/position';
  override formRoute = 'OrderPositionMgrAdd' as const;

  override renderRow(position: OrderPositionDTO) {
    return (
      <Card buttons={this.rowButtons(position)}>
        <Line label="部位名称" value={position.positionName} />
        <Line label="排序" value={position.positionSort} />
      </Card>
    );
  }
}
