/*
 * Lists the audit configurations and leads to what hangs on each one: its nodes, its copy
 * recipients and its own form. The configuration's id goes along to the node and copy screens,
 * which work within that one configuration.
 */
import { Card, Line, PagedListScreen, RowButton } from '../../common';
import type { AuditConfigDTO } from './records';

/** The ways that records go from auditor to auditor. */
export class AuditConfigMgrList extends PagedListScreen<AuditConfigDTO> {
  override title = '审核配置';
  override noun = '配置';
  override idKey = 'auditConfigId' as const;
  override path = '/biz/audit/config';
  override formRoute = 'AuditConfigMgrAdd' as const;

  /**
   * Gives "/biz/audit/config/listDesc" and leaves path itself unchanged.
   */
  override listPath() {
    return `${this.path}/listDesc`;
  }

  override renderRow(config: AuditConfigDTO) {
    // The type code goes to the node list as well, which hands it on to the node form to find the
    // fill data on offer.
    const { auditConfigId, auditTypeCode } = config;
    const buttons = (
      <>
        <RowButton
          text="节点"
          look="detail"
          onPress={() => this.open('AuditPointList', { auditConfigId, auditTypeCode })}
        />
        <RowButton text="抄送" look="free" onPress={() => this.open('AuditCcConfigurationList', { auditConfigId })} />
        {this.rowButtons(config)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="审核名称" value={config.auditConfigName} />
        <Line label="申请类型" value={config.auditTypeName} />
        <Line label="排序" value={config.auditConfigSort} />
      </Card>
    );
  }
}
