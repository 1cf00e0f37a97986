/*
 * Sets up StaffSelectionBase for one department by giving it the parent key, the flag and the save
 * path, and puts the department's name above the filters that the base draws.
 */
import type { Routes } from '../../common';
import { Heading } from '../organisation/Heading';
import { StaffSelectionBase } from '../organisation/StaffSelectionBase';

/** Chooses who keeps a department's store. */
export class HLDepartmentStoreKeeperRelAdd extends StaffSelectionBase<Routes['HLDepartmentStoreKeeperRelAdd']> {
  override title = '新增库管员';
  override pageSize = 10;
  override parentKey = 'departmentId' as const;
  override flag = 'departmentSelectedStaff' as const;
  override savePath = '/biz/hl/department/store/keeper/rel/add';

  override renderFilters() {
    return (
      <>
        <Heading text={`科室名称：${this.params.departmentName ?? ''}`} />
        {super.renderFilters()}
      </>
    );
  }
}
