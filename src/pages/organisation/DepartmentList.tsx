/*
 * Lists departments whose parent is null, with ways on to their posts and equipment. The same null
 * parent goes into the request and into the params for a new department, so that what is added
 * belongs to the level being listed.
 */
import { Card, constants, Line, PagedListScreen, RowButton } from '../../common';
import type { PortalDepartmentDTO } from './records';

export class DepartmentList extends PagedListScreen<PortalDepartmentDTO> {
  override title = '部门管理';
  override noun = '部门';
  override idKey = 'departmentId' as const;
  override path = '/biz/department';
  override formRoute = 'DepartmentAdd' as const;

  override requestFilters() {
    return { parentDepartmentId: null };
  }

  /**
   * Editing uses the inherited params; adding passes the null parent, which DepartmentAdd puts
   * into its save body.
   */
  override formParams(department?: PortalDepartmentDTO) {
    return department ? super.formParams(department) : { parentDepartmentId: null };
  }

  override renderRow(department: PortalDepartmentDTO) {
    const { departmentId } = department;
    // The equipment list gets this list's callback as refresh, while the job list is opened with
    // the department id alone.
    const openEquipment = () => this.open('EquipmentMgrList', { departmentId, refresh: this.callBackFunction });
    // The equipment button needs a signed-in user with a truthy equipmentMgr; the other buttons
    // don't depend on it.
    const buttons = (
      <>
        <RowButton text="职位" look="detail" icon={jobIcon} onPress={() => this.open('JobMgrList', { departmentId })} />
        {constants.loginUser?.equipmentMgr && (
          <RowButton text="设备" look="detail" icon={equipmentIcon} onPress={openEquipment} />
        )}
        {this.rowButtons(department)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="部门名称" value={department.departmentName} />
        <Line label="排序" value={department.departmentSort} />
      </Card>
    );
  }
}

/**
 * Declared below the class, which works because renderRow reads the icons after the module has
 * finished loading.
 */
const jobIcon = require('../../assets/icon/iconfont/position.png');
const equipmentIcon = require('../../assets/icon/iconfont/equipment.png');
