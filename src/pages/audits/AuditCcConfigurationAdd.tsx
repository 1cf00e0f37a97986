/*
 * Selects the staff to be copied in for an audit configuration, by setting the keys, filters and
 * save path that the staff selection base works with.
 */
import { HeadText, type Routes } from '../../common';
import { StaffSelectionBase } from '../organisation/StaffSelectionBase';

export class AuditCcConfigurationAdd extends StaffSelectionBase<Routes['AuditCcConfigurationAdd']> {
  override title = '选择抄送人';
  override hint = '姓名/电话';
  override pageSize = 10;
  override parentKey = 'auditConfigId' as const;
  override flag = 'ccConfigSelectedUser' as const;
  override heldFilters = { pageSize: 1000, searchKeyWord: '' };
  override idLists = ['selUserIdList', 'oldSelUserIdList'] as const;
  override savePath = '/biz/audit/cc/config/add';

  /**
   * The header's button runs the inherited `save`.
   */
  override renderRightItem() {
    return <HeadText text="保存" onPress={this.save} />;
  }
}
