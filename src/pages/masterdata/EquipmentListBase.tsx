import { constants, PagedListScreen, type Routes } from '../../common';
import type { EquipmentDTO } from './records';

/** The equipment of one department or, without one, of all departments of the user. */
export abstract class EquipmentListBase extends PagedListScreen<EquipmentDTO, Routes['EquipmentMgrList']> {
  override idKey = 'equipmentId' as const;
  override path = '/biz/equipment';

  private own = constants.loginUser?.portalDepartmentDTOList ?? null;

  override canLoad() {
    return !!(this.params.departmentId || this.own);
  }

  override requestFilters() {
    const { departmentId = null } = this.params;
    return { departmentId, departmentList: departmentId ? null : this.own };
  }
}
