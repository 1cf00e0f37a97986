import { InspectionListBase } from './InspectionListBase';

/** The inspections to look at only. */
export class CheckEquipmentStateList extends InspectionListBase {
  override title = '设备状况-明细';
}
