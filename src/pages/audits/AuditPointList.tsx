/*
 * Lists the nodes of one audit configuration, found by the id in the route, and leads to the form
 * that adds or edits one.
 */
import { Card, Line, PagedListScreen, type Routes } from '../../common';
import type { AuditNodeDTO } from './records';

/** The auditors on one way, in their order. */
export class AuditPointList extends PagedListScreen<AuditNodeDTO, Routes['AuditPointList']> {
  override title = '节点设置';
  override noun = '节点';
  override idKey = 'nodeId' as const;
  override path = '/biz/audit/node';
  override parentKey = 'auditConfigId' as const;
  override formRoute = 'AuditPointAdd' as const;

  /**
   * An edit passes nodeId, while an add leaves the key out. Both carry the configuration id, which
   * the form saves with the node, and the type code, which it needs to offer fill data.
   */
  override formParams(node?: AuditNodeDTO) {
    const { auditConfigId, auditTypeCode } = this.params;
    return { ...(node && { nodeId: node.nodeId }), auditConfigId, auditTypeCode };
  }

  override renderRow(node: AuditNodeDTO) {
    return (
      <Card buttons={this.rowButtons(node)}>
        <Line label="节点名称" value={node.nodeName} />
        <Line label="审核人" value={node.userName} />
        <Line label="排序" value={node.nodeSort} />
      </Card>
    );
  }
}
