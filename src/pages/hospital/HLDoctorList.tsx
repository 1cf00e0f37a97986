/*
 * Lists doctors by page, narrowed to a department when the params carry one, and hands that
 * department and its campus on to the form for a new doctor.
 */
import { Card, Line, PagedListScreen, type Routes } from '../../common';
import type { HlDoctorDTO } from './records';

/** The doctors of one department, or of all. */
export class HLDoctorList extends PagedListScreen<HlDoctorDTO, Routes['HLDoctorList']> {
  override title = '医生设置';
  override noun = '医生';
  override idKey = 'doctorId' as const;
  override path = '/biz/hl/doctor';
  override formRoute = 'HLDoctorAdd' as const;

  /**
   * No department is sent as '', not as null.
   */
  override requestFilters() {
    return { departmentId: this.params.departmentId ?? '', searchKeyWord: '' };
  }

  /**
   * An existing doctor is opened by id and name alone. For a new one both ids may be undefined,
   * which HLDoctorAdd's initialRecord turns into ''.
   */
  override formParams(doctor?: HlDoctorDTO) {
    const { departmentId, hospitalId } = this.params;
    return doctor ? { doctorId: doctor.doctorId, doctorName: doctor.doctorName } : { departmentId, hospitalId };
  }

  override renderRow(doctor: HlDoctorDTO) {
    return (
      <Card buttons={this.rowButtons(doctor)}>
        <Line label="医生姓名" value={doctor.doctorName} />
        <Line label="性别" value={doctor.gender === 'M' ? '男' : '女'} />
        <Line label="工号" value={doctor.jobNumber} />
        <Line label="联系电话" value={doctor.contactTel} />
        <Line label="关联ID号" value={doctor.doctorCode} />
        <Line label="所属科室" value={doctor.departmentName} />
        <Line label="排序" value={doctor.doctorSort} />
      </Card>
    );
  }
}
