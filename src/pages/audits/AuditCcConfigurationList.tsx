/*
 * Lists the staff who receive copies under one audit configuration and lets the user remove them.
 * The configuration's id arrives as a route parameter, and the corner button of a card asks for
 * confirmation before the row goes to the inherited delete.
 */
import { Card, confirm, CornerButton, Line, PagedListScreen, type Routes } from '../../common';
import type { AuditCcConfigDTO } from './records';

/** Who gets a copy of what goes one way. */
export class AuditCcConfigurationList extends PagedListScreen<AuditCcConfigDTO, Routes['AuditCcConfigurationList']> {
  override title = '抄送设置';
  override idKey = 'ccConfigId' as const;
  override path = '/biz/audit/cc/config';
  override parentKey = 'auditConfigId' as const;
  override formRoute = 'AuditCcConfigurationAdd' as const;

  override renderRow(user: AuditCcConfigDTO) {
    // The deletion runs from the dialog's callback, so a stray tap on the icon removes nobody by
    // itself.
    const remove = () => confirm('确定将该员工移除吗？', () => this.deleteRecord(user));
    return (
      <Card>
        <Line label="员工姓名" value={user.userName} />
        <Line label="更新时间" value={user.gmtCreated} />
        <CornerButton name="移除" icon={require('../../assets/icon/iconfont/remove.png')} onPress={remove} />
      </Card>
    );
  }
}
