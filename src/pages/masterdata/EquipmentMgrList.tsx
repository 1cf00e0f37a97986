/*
 * Lists equipment in two modes, told apart by whether departmentId is among the params. With one,
 * equipment can be added and changed; in both, a row offers a new inspection and the list of past
 * ones.
 */
import { Card, Line, RowButton } from '../../common';
import { EquipmentListBase } from './EquipmentListBase';
import type { EquipmentDTO } from './records';

/** Keeps the equipment of a department; opened without one, it only takes inspections. */
export class EquipmentMgrList extends EquipmentListBase {
  /**
   * Set once when the screen is created, so the params must be in place by the time the base
   * constructor returns.
   */
  override title = this.params.departmentId ? '设备管理' : '设备巡检';
  override noun = '设备';
  /**
   * Undefined also makes renderRow leave out the buttons of rowButtons.
   */
  override formRoute = this.params.departmentId ? ('EquipmentMgrAdd' as const) : undefined;

  override formParams(equipment?: EquipmentDTO) {
    // A new piece of equipment has no row to take params from, so just the department is passed.
    return equipment ? super.formParams(equipment) : { departmentId: this.params.departmentId };
  }

  override renderRow(equipment: EquipmentDTO) {
    const { equipmentId, equipmentName, equipmentStateName } = equipment;
    const params = { equipmentId, equipmentName, equipmentStateName, refresh: this.callBackFunction };
    const buttons = (
      <>
        <RowButton text="明细" look="detail" onPress={() => this.open('EquipmentStateMgrAdd', params)} />
        <RowButton text="详情" look="detail" onPress={() => this.open('EquipmentStateMgrList', params)} />
        {this.formRoute && this.rowButtons(equipment)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="设备名称" value={equipmentName} />
        <Line label="设备状态" value={equipmentStateName} />
        <Line label="排序" value={equipment.equipmentSort} />
        {equipment.remark && <Line label="设备说明" value={equipment.remark} />}
      </Card>
    );
  }
}
