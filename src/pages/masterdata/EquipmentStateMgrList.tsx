/*
 * Adds editing to the list of inspections and keeps its heading current.
 */
import { InspectionListBase } from './InspectionListBase';
import type { EquipmentDTO } from './records';

export class EquipmentStateMgrList extends InspectionListBase {
  override title = '巡检明细';
  override formRoute = 'EquipmentStateMgrAdd' as const;

  /** Read again after each inspection, which can change the state. */
  private equipment?: EquipmentDTO;

  override heading() {
    return this.equipment ?? this.params;
  }

  /**
   * The equipment is a plain field, so forceUpdate is needed to draw it. The reload stands outside
   * the callback and doesn't depend on that reply.
   */
  override callBackFunction = () => {
    const { equipmentId } = this.params;
    this.fetchData<EquipmentDTO>('/biz/equipment/get', { equipmentId }, (equipment) => {
      this.equipment = equipment;
      this.forceUpdate();
    });
    this.reload();
  };
}
