import { constants, PagedListScreen, type Routes } from '../../common';
import type { EquipmentDTO } from './records';

/** The equipment of one department or, without one, of all departments of the user. */
export abstract class EquipmentListBase extends PagedListScreen<EquipmentDTO, Routes['EquipmentMgrList']> {
  override idKey = 'equipmentId' as const;
  override path = '/biz/equipment';

  private own = this.params.departmentId ? null : constants.loginUser?.portalDepartmentDTOList;

  override canLoad() {
    return this.own !== undefined;
  }

  override requestFilters() {
    return { departmentId: this.params.departmentId ?? null, departmentList: this.own };
  }
}
