/*
 * Lists material that went out, with the product it was meant for. As with the arrivals,
 * `MovementListBase` does the loading, and the values set here pick the direction, the form and
 * the type of audit. The type of use gets a line only if `materialWorkshops` returns something.
 */
import { Card, Line } from '../../common';
import { materialTypeName, materialWorkshops } from './materialTypes';
import { MovementListBase } from './MovementListBase';
import type { MaterialInventoryDTO } from './records';

export class MaterialInventoryOutList extends MovementListBase {
  override io = 'O' as const;
  override title = '原料出库';
  override noun = '条出库';
  override formRoute = 'MaterialInventoryOutAdd' as const;
  override auditTypeCode = 'MATERIAL_INVENTORY_O';

  /**
   * Worked out once for the list rather than for every row; the outbound form shows its type chips
   * on the same condition.
   */
  private asksType = !!materialWorkshops();

  /**
   * The reviewer's line appears only when the movement names one.
   */
  override renderRow(movement: MaterialInventoryDTO) {
    return (
      <Card buttons={this.auditButtons(movement)}>
        <Line label="原料名称" value={movement.classifyName} badge={this.copyBadge(movement)} />
        {this.asksType && <Line label="用料类型" value={materialTypeName(movement.materialType)} />}
        <Line label="需求产品" value={movement.seriesName} />
        <Line label="重量(吨)" value={movement.weight} />
        <Line label="提交人" value={movement.operator} />
        <Line label="提交时间" value={movement.gmtCreated} />
        <Line label="审核状态" value={movement.auditState} />
        {!!movement.currentAuditUserName && <Line label="审核人" value={movement.currentAuditUserName} />}
      </Card>
    );
  }
}
