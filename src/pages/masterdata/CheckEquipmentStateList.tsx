import { InspectionList } from './InspectionList';

/** The inspections to look at only. */
export class CheckEquipmentStateList extends InspectionList {
  override title = '设备状况-明细';
}
