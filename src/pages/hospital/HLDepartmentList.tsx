/*
 * Lists departments by page, narrowed to a campus when the params carry one. Each card leads on to
 * the department's store keepers and doctors, and a new department takes over the campus that the
 * list was opened with.
 */
import { Badge, Card, Line, PagedListScreen, RowButton, type Routes } from '../../common';
import type { HlDepartmentDTO } from './records';

/** The departments of one campus, or of all. */
export class HLDepartmentList extends PagedListScreen<HlDepartmentDTO, Routes['HLDepartmentList']> {
  override title = '科室设置';
  override noun = '科室';
  override idKey = 'departmentId' as const;
  override path = '/biz/hl/department';
  override formRoute = 'HLDepartmentAdd' as const;

  /**
   * Without a campus the key stays in the filters as null instead of undefined.
   */
  override requestFilters() {
    return { hospitalId: this.params.hospitalId ?? null, searchKeyWord: '' };
  }

  /**
   * A null hospitalId matters to HLDepartmentAdd: its loadChoices then picks the first campus,
   * whereas a real id is kept.
   */
  override formParams(department?: HlDepartmentDTO) {
    const { hospitalId = null, hospitalName = null } = this.params;
    return department ? super.formParams(department) : { hospitalId, hospitalName };
  }

  override renderRow(department: HlDepartmentDTO) {
    const { departmentId, departmentName, hospitalId } = department;
    const openKeepers = () => this.open('HLDepartmentStoreKeeperRelList', { departmentId, departmentName });
    // The campus comes from the row, not from the params, so it is known in the list of all
    // departments too; HLDoctorList passes it on to a new doctor.
    const openDoctors = () => this.open('HLDoctorList', { departmentId, hospitalId, departmentName });
    const buttons = (
      <>
        <RowButton text="库管员" look="detail" onPress={openKeepers} />
        <RowButton text="医生" look="detail" onPress={openDoctors} />
        {this.rowButtons(department)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line
          label="科室名称"
          value={departmentName}
          badge={department.logisticsFlag === 'Y' && <Badge text="后勤科室" />}
        />
        <Line label="所属院区" value={department.hospitalName} />
        <Line label="科室位置" value={department.departmentLocation} />
        <Line label="额定床位" value={department.departmentRatedBed} />
        <Line label="额外床位" value={department.departmentExtraBed} />
        <Line label="关联ID号" value={department.departmentCode} />
        <Line label="排序" value={department.departmentSort} />
      </Card>
    );
  }
}
