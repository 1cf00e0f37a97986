/*
 * Lists material that came in, drawing a card for each arrival with its pictures folded in.
 * Loading and filtering are left to `MovementListBase`, which the outbound list extends as well;
 * the values set here, such as `io`, the form's route and the audit type, are what makes it a list
 * of arrivals.
 */
import { Card, FoldingPictures, Line } from '../../common';
import { MovementListBase } from './MovementListBase';
import type { MaterialInventoryDTO } from './records';

export class MaterialInventoryInList extends MovementListBase {
  /**
   * The same code that `MaterialInventoryInAdd` saves with a new arrival.
   */
  override io = 'I' as const;
  override title = '原料入库';
  override noun = '条入库';
  override formRoute = 'MaterialInventoryInAdd' as const;
  override auditTypeCode = 'MATERIAL_INVENTORY_I';

  override renderRow(movement: MaterialInventoryDTO) {
    // The reviewer's line is left out when no name is given, where the other lines are drawn with
    // whatever value there is.
    return (
      <Card buttons={this.auditButtons(movement)}>
        <Line label="原料类别" value={movement.parentClassifyName} badge={this.copyBadge(movement)} />
        <Line label="原料名称" value={movement.classifyName} />
        <Line label="重量(吨)" value={movement.weight} />
        <Line label="提交人" value={movement.operator} />
        <Line label="提交时间" value={movement.gmtCreated} />
        <Line label="审核状态" value={movement.auditState} />
        {!!movement.currentAuditUserName && <Line label="审核人" value={movement.currentAuditUserName} />}
        <FoldingPictures files={movement.compressFileList} />
      </Card>
    );
  }
}
