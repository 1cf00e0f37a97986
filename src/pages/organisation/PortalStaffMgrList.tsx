/*
 * Lists staff records as cards with name, sex and phone number, and leaves loading and the row
 * buttons to the base screen.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { PortalStaffDTO } from './records';

export class PortalStaffMgrList extends PagedListScreen<PortalStaffDTO> {
  override title = '员工管理';
  override noun = '员工';
  override idKey = 'staffId' as const;
  override path = '/biz/portal/staff';
  override formRoute = 'PortalStaffMgrAdd' as const;

  /**
   * Just the exact code 'M' shows 男; a missing value or any other code shows 女.
   */
  override renderRow(staff: PortalStaffDTO) {
    return (
      <Card buttons={this.rowButtons(staff)}>
        <Line label="员工姓名" value={staff.staffName} />
        <Line label="员工性别" value={staff.staffSex === 'M' ? '男' : '女'} />
        <Line label="联系电话" value={staff.staffTel} />
      </Card>
    );
  }
}
