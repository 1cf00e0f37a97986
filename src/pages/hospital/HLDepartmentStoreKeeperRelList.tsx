/*
 * Lists the store keepers of the department in the params, under a heading with its name. Keepers
 * are added on another screen and removed here after a question; a row has no edit button.
 */
import { Card, confirm, CornerButton, Line, PagedListScreen, type Routes } from '../../common';
import { Heading } from '../organisation/Heading';
import type { HlDepartmentStoreKeeperRelDTO } from './records';

/** Who keeps a department's store. */
export class HLDepartmentStoreKeeperRelList extends PagedListScreen<
  HlDepartmentStoreKeeperRelDTO,
  Routes['HLDepartmentStoreKeeperRelList']
> {
  override title = '库管员设置';
  /**
   * Rows are keyed by the relation between department and user, not by the user.
   */
  override idKey = 'departmentUserRelId' as const;
  override path = '/biz/hl/department/store/keeper/rel';
  override parentKey = 'departmentId' as const;
  override formRoute = 'HLDepartmentStoreKeeperRelAdd' as const;

  /**
   * The name goes along with the id because the adding screen shows it in its heading.
   */
  override formParams() {
    const { departmentId, departmentName } = this.params;
    return { departmentId, departmentName };
  }

  override renderFilters() {
    return <Heading text={`科室名称：${this.params.departmentName ?? ''}`} />;
  }

  override renderRow(keeper: HlDepartmentStoreKeeperRelDTO) {
    const remove = () => confirm('确定将该员工移除吗？', () => this.deleteRecord(keeper));
    return (
      <Card>
        <Line label="员工姓名" value={keeper.userName} />
        <Line label="联系电话" value={keeper.userNbr} empty="" />
        <CornerButton name="移除" icon={require('../../assets/icon/iconfont/remove.png')} onPress={remove} />
      </Card>
    );
  }
}
