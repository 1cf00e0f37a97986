/*
 * Form for adding or editing a department, built on the shared record form. The subclass gives the
 * starting values, the check and the fields, and saveBody adds the parent department from the
 * route params.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface DepartmentFields {
  departmentName: string;
  departmentSort: string | number;
}

export class DepartmentAdd extends RecordFormScreen<DepartmentFields, Routes['DepartmentAdd']> {
  override noun = '部门';
  override idKey = 'departmentId' as const;
  override path = '/biz/department';
  override listRoute = 'DepartmentList' as const;

  override initialRecord(): DepartmentFields {
    // Sorting starts at 0, so the number is filled in from the outset.
    return { departmentName: '', departmentSort: 0 };
  }

  override checks(department: DepartmentFields): Check[] {
    // Each check pairs a failing condition with the message for it.
    return [[!department.departmentName, '请输入部门名称']];
  }

  override saveBody(department: DepartmentFields) {
    // The parent is written after the spread, so the param wins over a value in the record;
    // without a param null is sent.
    return { ...department, parentDepartmentId: this.params.parentDepartmentId ?? null };
  }

  override renderFields() {
    return (
      <>
        <TextField label="部门名称" required {...this.field('departmentName')} />
        <TextField label="排序(升序)" required numeric {...this.field('departmentSort')} />
      </>
    );
  }
}
