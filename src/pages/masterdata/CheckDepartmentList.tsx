import { BrowseRow, Line, PagedListScreen, type LoginUser } from '../../common';

type Department = NonNullable<LoginUser['portalDepartmentDTOList']>[number];

/** The departments, each leading to the state of its equipment. */
export class CheckDepartmentList extends PagedListScreen<Department> {
  override title = '设备运况-部门';
  override idKey = 'departmentId' as const;
  override path = '/biz/department';

  private openedId?: number;

  override requestFilters() {
    return { parentDepartmentId: null };
  }

  private openEquipment({ departmentId }: Department) {
    this.openedId = departmentId;
    this.forceUpdate();
    this.open('CheckEquipmentList', { departmentId });
  }

  override renderRow(department: Department) {
    const wasOpened = department.departmentId === this.openedId;
    return (
      <BrowseRow wasOpened={wasOpened} onPress={() => this.openEquipment(department)}>
        <Line label="部门名称" value={department.departmentName} />
      </BrowseRow>
    );
  }
}
