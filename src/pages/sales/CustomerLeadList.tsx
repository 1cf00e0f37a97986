/*
 * Lists the customer leads with their audit and claim state, and lets a row be edited or its whole
 * course be opened. The audit flag drives both the state filter and what a card shows.
 */
import { Card, Line } from '../../common';
import { ContactLines, SubmitterLines } from './Contacts';
import { LeadDetailButton } from './LeadPipelineDetailView';
import { PipelineListBase } from './PipelineListBase';
import type { CustomerLeadDTO } from './records';
import { ResultBadge } from './ResultBadge';

export class CustomerLeadList extends PipelineListBase<CustomerLeadDTO> {
  override title = '线索管理';
  override noun = '线索';
  override idKey = 'leadId' as const;
  override path = '/biz/customer/lead';
  override formRoute = 'CustomerLeadAdd' as const;
  override hint = '客户名称/提交人';
  /**
   * The states' values are those of auditFlag, the same field that renderRow compares with 'N'.
   */
  override stateKey = 'auditFlag';
  override states = [
    { value: 'Y', label: '已审核' },
    { value: 'N', label: '未审核' },
  ];

  override renderRow(lead: CustomerLeadDTO) {
    // The usual row buttons need three things at once: the lead isn't audited, nobody has claimed
    // it and userFlag is 'Y'. The detail button is there in any case. While the flag is 'N' the
    // result is held at null, so the badge and the result line say 未审核 even if the lead carries an
    // auditResult.
    const { auditFlag, claimUserId, userFlag } = lead;
    const isNew = auditFlag === 'N';
    const result = isNew ? null : lead.auditResult;
    const buttons = (
      <>
        {isNew && !claimUserId && userFlag === 'Y' && this.rowButtons(lead)}
        <LeadDetailButton screen={this} leadId={lead.leadId} />
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="客户名称" value={lead.customerName} badge={<ResultBadge result={result} none="未审核" />} />
        <ContactLines contact={lead} />
        <Line label="审核结果" value={isNew ? '未审核' : lead.auditResult} />
        <SubmitterLines record={lead} />
        {!!claimUserId && (
          <>
            <Line label="认领人" value={lead.claimUserName} />
            <Line label="认领时间" value={lead.claimTime} />
          </>
        )}
      </Card>
    );
  }
}
