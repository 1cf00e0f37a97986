import { Line } from '../../common';
import { BrowseRow } from './BrowseRow';
import { EquipmentList } from './EquipmentList';
import type { EquipmentDTO } from './records';

/** How the equipment stands; a row leads to its inspections. */
export class CheckEquipmentList extends EquipmentList {
  override title = '设备运况-设备';

  private lastId?: number;

  private openInspections({ equipmentId, equipmentName, equipmentStateName }: EquipmentDTO) {
    this.lastId = equipmentId;
    this.forceUpdate();
    const params = { equipmentId, equipmentName, equipmentStateName, refresh: this.callBackFunction };
    this.open('CheckEquipmentStateList', params);
  }

  override renderRow(equipment: EquipmentDTO) {
    const isLast = equipment.equipmentId === this.lastId;
    return (
      <BrowseRow isLast={isLast} onPress={() => this.openInspections(equipment)}>
        <Line label="设备名称" value={equipment.equipmentName} />
        <Line label="设备状态" value={equipment.equipmentStateName} />
      </BrowseRow>
    );
  }
}
