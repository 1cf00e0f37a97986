/*
 * Lists departments, each row opening the equipment list with its departmentId. Nothing is edited
 * here, so no form route is set.
 */
import { Line, PagedListScreen } from '../../common';
import type { PortalDepartmentDTO } from '../organisation/records';

/** The departments, each leading to the state of its equipment. */
export class CheckDepartmentList extends PagedListScreen<PortalDepartmentDTO> {
  override title = '设备运况-部门';
  override idKey = 'departmentId' as const;
  override path = '/biz/department';

  override requestFilters() {
    // Null is given outright, since JSON keeps a key with null but drops one with undefined.
    return { parentDepartmentId: null };
  }

  override renderRow(department: PortalDepartmentDTO) {
    const { departmentId, departmentName } = department;
    return this.browseRow(department, <Line label="部门名称" value={departmentName} />, () =>
      this.open('CheckEquipmentList', { departmentId }),
    );
  }
}
