/*
 * Shows the course of one lead in a dialog, from the lead itself through audit, phone invitation
 * and visit to the opportunity with its progress notes. LeadDetailButton fetches the detail and
 * opens the dialog from the list it stands on. The view only draws what it is given, and a stage
 * that the lead hasn't reached is left out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Dialog, Line, RowButton, type Screen } from '../../common';
import { ContactLines, ProgressLines, SubmitterLines } from './Contacts';
import type { CustomerLeadDetailDTO, LeadOperateDTO } from './records';

interface Props {
  lead: CustomerLeadDetailDTO;
  jobLabel?: string;
  onClose: () => void;
}

const Heading = ({ text }: { text: string }) => <Text style={styles.heading}>{text}</Text>;

/**
 * Groups a heading with its lines; the styles put space below each group.
 */
const Section = ({ name, children }: { name: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Heading text={name} />
    {children}
  </View>
);

/** The whole road of one lead. */
function LeadPipelineDetailView({ lead, jobLabel, onClose }: Props) {
  // Every stage arrives as a list, of which only the first entry is shown. An absent or empty list
  // leaves the variable undefined, and its section is then dropped.
  const [found] = lead.customerLeadDTOList ?? [];
  const [opportunity] = lead.slSaleOpportunityDTOList ?? [];
  // The name serves as the heading and as the start of two labels: 审核 gives 审核结果 and 审核意见. The
  // default parameter stands in for undefined only, so the calls below turn a null list into an
  // empty one themselves.
  const renderStage = (name: string, [stage]: LeadOperateDTO[] = []) =>
    stage && (
      <Section name={name}>
        <ContactLines contact={stage} jobLabel={jobLabel} />
        <Line label={`${name}结果`} value={stage.operateResultName} empty="" />
        <Line label={`${name}意见`} value={stage.operateOpinion} empty="" />
        <SubmitterLines record={stage} />
      </Section>
    );
  // The progress notes are numbered from 1 in the order they arrive, so the entry at index 0 is
  // 进展1.
  return (
    <Dialog title="线索详情" onClose={onClose}>
      {found && (
        <Section name="线索">
          <Line label="客户名称" value={lead.customerName} empty="" />
          <ContactLines contact={found} jobLabel={jobLabel} />
          <Line label="客户简介" value={found.customerSummary} />
          <Line label="备注说明" value={found.remark} />
          <SubmitterLines record={found} />
        </Section>
      )}
      {renderStage('审核', lead.auditLeadOperateDTOList ?? [])}
      {renderStage('电邀', lead.telLeadOperateDTOList ?? [])}
      {renderStage('拜访', lead.visitLeadOperateDTOList ?? [])}
      {opportunity && (
        <Section name="商机">
          <Line label="商机名称" value={opportunity.opportunityName} empty="" />
          <SubmitterLines record={opportunity} />
          {opportunity.slSaleOpportunityTrackDTOList?.map((entry, i) => (
            <View key={entry.trackId}>
              <Heading text={`进展${i + 1}`} />
              <ProgressLines entry={entry} />
            </View>
          ))}
        </Section>
      )}
    </Dialog>
  );
}

/**
 * Asks only for the two methods it uses, so a list can pass itself as the screen.
 */
interface ButtonProps extends Pick<Props, 'jobLabel'> {
  /** The list that it stands on. */
  screen: Pick<Screen, 'fetchData' | 'openDialog'>;
  leadId: number;
}

/** Opens the road of a row's lead; one that can't be had opens nothing. */
export function LeadDetailButton({ screen, leadId, jobLabel }: ButtonProps) {
  // Runs with the fetched lead, so the dialog never opens without data. It passes a function,
  // which receives the close handler and gives it to the view.
  const show = (lead: CustomerLeadDetailDTO) =>
    screen.openDialog((close) => <LeadPipelineDetailView lead={lead} jobLabel={jobLabel} onClose={close} />);
  // The empty function is what keeps a failed fetch from opening anything.
  const open = () => screen.fetchData('/biz/customer/lead/detail', { leadId }, show, () => {}, 'dialog');
  return <RowButton text="详情" look="detail" icon={detailIcon} onPress={open} />;
}

/**
 * Declared below the button that uses it, which works because the name is read only when the
 * button renders, after the module has run.
 */
const detailIcon = require('../../assets/icon/iconfont/show.png');

const styles = StyleSheet.create({
  section: { paddingBottom: 12 },
  heading: { fontSize: 16, lineHeight: 28, fontWeight: 'bold' },
});
