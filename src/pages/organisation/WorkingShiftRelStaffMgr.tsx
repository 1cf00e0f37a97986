/*
 * Sets up SelectionChips so that a shift's members show as chosen among the portal staff through
 * `selected`, and are saved for the shift as two id lists.
 */
import { SelectionChips, type Routes } from '../../common';
import type { PortalStaffDTO } from './records';

/** The staff of one shift. */
export class WorkingShiftRelStaffMgr extends SelectionChips<PortalStaffDTO, Routes['WorkingShiftRelStaffMgr']> {
  override title = '班次排班';
  override idKey = 'staffId' as const;
  override nameKey = 'staffName' as const;
  override flag = 'selected' as const;
  override path = '/biz/portal/staff';
  override parentKey = 'shiftId' as const;
  override savePath = '/biz/working/shift/staff/add';
  override idLists = ['staffIdList', 'oldStaffIdList'] as const;
}
