/*
 * Lists organisations with the inherited row buttons, which lead to the OrgMgrAdd form.
 */
import { Card, Line, PagedListScreen } from '../../common';
import type { OrgDTO } from './records';

export class OrgMgrList extends PagedListScreen<OrgDTO> {
  override title = '组织管理';
  override noun = '组织';
  override idKey = 'orgId' as const;
  override path = '/biz/org';
  override formRoute = 'OrgMgrAdd' as const;

  override renderRow(org: OrgDTO) {
    // An empty or missing abbreviation falls back to the name, so that line repeats the one above
    // it.
    return (
      <Card buttons={this.rowButtons(org)}>
        <Line label="组织名称" value={org.orgName} />
        <Line label="组织简称" value={org.orgAbbreviation || org.orgName} />
        <Line label="排序" value={org.orgSort} />
      </Card>
    );
  }
}
