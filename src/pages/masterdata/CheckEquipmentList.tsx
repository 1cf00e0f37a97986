/*
 * Shows equipment by name and state without any edit buttons. The base class decides whose
 * equipment is asked for.
 */
import { Line } from '../../common';
import { EquipmentListBase } from './EquipmentListBase';
import type { EquipmentDTO } from './records';

/** How the equipment stands; a row leads to its inspections. */
export class CheckEquipmentList extends EquipmentListBase {
  override title = '设备运况-设备';

  override renderRow(equipment: EquipmentDTO) {
    const { equipmentId, equipmentName, equipmentStateName } = equipment;
    // Name and state travel along with the id, so the next screen can fill its heading without a
    // request of its own.
    const params = { equipmentId, equipmentName, equipmentStateName, refresh: this.callBackFunction };
    const lines = (
      <>
        <Line label="设备名称" value={equipmentName} />
        <Line label="设备状态" value={equipmentStateName} />
      </>
    );
    return this.browseRow(equipment, lines, () => this.open('CheckEquipmentStateList', params));
  }
}
