import { BrowseRow, Line } from '../../common';
import { EquipmentListBase } from './EquipmentListBase';
import type { EquipmentDTO } from './records';

/** How the equipment stands; a row leads to its inspections. */
export class CheckEquipmentList extends EquipmentListBase {
  override title = '设备运况-设备';

  private openedId?: number;

  private openInspections({ equipmentId, equipmentName, equipmentStateName }: EquipmentDTO) {
    this.openedId = equipmentId;
    this.forceUpdate();
    const params = { equipmentId, equipmentName, equipmentStateName, refresh: this.callBackFunction };
    this.open('CheckEquipmentStateList', params);
  }

  override renderRow(equipment: EquipmentDTO) {
    const wasOpened = equipment.equipmentId === this.openedId;
    return (
      <BrowseRow wasOpened={wasOpened} onPress={() => this.openInspections(equipment)}>
        <Line label="设备名称" value={equipment.equipmentName} />
        <Line label="设备状态" value={equipment.equipmentStateName} />
      </BrowseRow>
    );
  }
}
