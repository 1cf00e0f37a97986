import { Line, PagedListScreen, type LoginUser } from '../../common';

type Department = NonNullable<LoginUser['portalDepartmentDTOList']>[number];

/** The departments, each leading to the state of its equipment. */
export class CheckDepartmentList extends PagedListScreen<Department> {
  override title = '设备运况-部门';
  override idKey = 'departmentId' as const;
  override path = '/biz/department';

  override requestFilters() {
    return { parentDepartmentId: null };
  }

  override renderRow(department: Department) {
    const { departmentId, departmentName } = department;
    return this.browseRow(department, <Line label="部门名称" value={departmentName} />, () =>
      this.open('CheckEquipmentList', { departmentId }),
    );
  }
}
