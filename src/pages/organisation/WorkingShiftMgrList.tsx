/*
 * Lists shifts as cards, each with a button that opens its staffing. Opening the form for an
 * existing shift passes on more than the ID, because WorkingShiftMgrAdd relies on these values
 * where its record lacks them.
 */
import { Card, Line, PagedListScreen, RowButton } from '../../common';
import type { WorkingShiftDTO } from './records';

export class WorkingShiftMgrList extends PagedListScreen<WorkingShiftDTO> {
  override title = '班次管理';
  override noun = '班次';
  override idKey = 'shiftId' as const;
  override path = '/biz/working/shift';
  override formRoute = 'WorkingShiftMgrAdd' as const;

  /**
   * Without the workshop and type here, a record lacking them would leave the form with null in
   * two fixed fields, and its checks would fail with no way to fill them in. A new shift passes no
   * params.
   */
  override formParams(shift?: WorkingShiftDTO) {
    return shift && { shiftId: shift.shiftId, productionLineId: shift.productionLineId, shiftType: shift.shiftType };
  }

  override renderRow(shift: WorkingShiftDTO) {
    const openCrew = () =>
      this.open('WorkingShiftRelStaffMgr', { shiftId: shift.shiftId, refresh: this.callBackFunction });
    const buttons = (
      <>
        <RowButton text="排班" look="detail" onPress={openCrew} />
        {this.rowButtons(shift)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="班次名称" value={shift.shiftName} />
        <Line label="生产车间" value={shift.productionLineName} />
        <Line label="所属部门" value={shift.shiftTypeName} />
        <Line label="排序" value={shift.shiftSort} />
      </Card>
    );
  }
}
