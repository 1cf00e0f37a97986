/*
 * Form for a staff member with name, sex and an optional telephone number. The shared sexes list
 * feeds both the chips and the check, so a value accepted by the check is one the chips can show.
 */
import { ChipField, hasOption, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { sexes } from './records';

interface StaffFields {
  staffName: string;
  /**
   * Null means not chosen yet, and the check turns it down.
   */
  staffSex: 'M' | 'L' | null;
  staffTel: string;
}

export class PortalStaffMgrAdd extends RecordFormScreen<StaffFields, Routes['PortalStaffMgrAdd']> {
  override noun = '员工';
  override idKey = 'staffId' as const;
  override path = '/biz/portal/staff';
  override listRoute = 'PortalStaffMgrList' as const;

  override initialRecord(): StaffFields {
    return { staffName: '', staffSex: null, staffTel: '' };
  }

  override checks(staff: StaffFields): Check[] {
    return [
      [!staff.staffName, '请填写员工姓名'],
      [!hasOption(sexes, staff.staffSex), '请选择员工性别'],
    ];
  }

  override renderFields() {
    return (
      <>
        <TextField label="员工姓名" required {...this.field('staffName')} />
        <ChipField label="员工性别" required options={sexes} {...this.field('staffSex')} />
        <TextField label="联系电话" numeric {...this.field('staffTel')} />
      </>
    );
  }
}
