/*
 * Edits one doctor, new or existing. A new doctor takes department and campus from the params; no
 * field shows them, but they are part of the form's record. A loaded record passes through
 * fieldsOf, which adjusts the gender to the chips on offer.
 */
import { ChipField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { sexes } from '../organisation/records';
import { knownChip } from './knownChip';
import type { HlDoctorDTO } from './records';

/** The department and campus, which the form doesn't show, are empty for a doctor added from the list of all. */
type DoctorFields = Omit<
  HlDoctorDTO,
  'doctorId' | 'departmentId' | 'departmentName' | 'hospitalId' | 'hospitalName'
> & {
  departmentId: number | '';
  hospitalId: number | '';
};

export class HLDoctorAdd extends RecordFormScreen<DoctorFields, Routes['HLDoctorAdd']> {
  override noun = '医生';
  override idKey = 'doctorId' as const;
  override path = '/biz/hl/doctor';
  override listRoute = 'HLDoctorList' as const;
  override listTitle = '医生设置';

  /**
   * Params that are missing become '' here, and checks lets these pass, since a doctor can be
   * added without a department. Gender begins as 'M', so one chip is chosen from the start.
   */
  override initialRecord(): DoctorFields {
    return {
      doctorName: '',
      gender: 'M',
      jobNumber: '',
      contactTel: '',
      doctorCode: '',
      doctorSort: 0,
      departmentId: this.params.departmentId ?? '',
      hospitalId: this.params.hospitalId ?? '',
    };
  }

  /**
   * The gender is matched against sexes, the same list that the ChipField offers; the two must
   * stay the same list.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    return { ...fields, gender: knownChip(sexes, fields.gender) };
  }

  override checks(doctor: DoctorFields): Check[] {
    return [
      [!doctor.doctorName, '请输入医生姓名'],
      [!doctor.jobNumber, '请输入工号'],
      [!doctor.contactTel, '请输入联系电话'],
    ];
  }

  override renderFields() {
    return (
      <>
        <TextField label="医生姓名" required {...this.field('doctorName')} />
        <ChipField label="性别" required options={sexes} {...this.field('gender')} />
        <TextField label="工号" required {...this.field('jobNumber')} />
        <TextField label="联系电话" required numeric {...this.field('contactTel')} />
        <TextField label="关联标识" placeholder="请输入外系统关联标识" {...this.field('doctorCode')} />
        <TextField label="排序" required numeric {...this.field('doctorSort')} />
      </>
    );
  }
}
