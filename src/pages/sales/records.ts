import type { Option } from '../../common';

/** Whom to ask at a customer: each step and each note of progress confirms it anew. */
export interface Contact {
  contactPerson: string | null;
  jobTitle: string | null;
  contactTel: string | null;
}

export const contactOf = ({ contactPerson, jobTitle, contactTel }: Contact): Contact => ({
  contactPerson,
  jobTitle,
  contactTel,
});

/** Who has taken over what another gave up; all null until someone does. */
export interface Claim {
  claimUserId: number | null;
  claimUserName: string | null;
  claimTime: string | null;
}

/** A possible customer. */
export interface CustomerLeadDTO extends Contact, Claim {
  leadId: number;
  customerName: string;
  customerSummary: string | null;
  remark: string | null;
  userId: number;
  userName: string;
  /** "Y" once its audit has a result, which is told by its name. */
  auditFlag: 'Y' | 'N';
  auditResult: string | null;
  /** "Y" for the user's own. */
  userFlag: 'Y' | 'N';
  gmtCreated: string;
}

/** "F" leads on to the next stage, "W" and "G" end the road until someone claims the stage. */
export const results: Option<string>[] = [
  { value: 'F', label: '跟进' },
  { value: 'W', label: '入库' },
  { value: 'G', label: '放弃' },
];

/** One stage of a lead's road: "A" its audit, "T" the invitation by phone, "V" the visit. */
export interface LeadOperateDTO extends Contact, Claim {
  operateId: number;
  leadId: number;
  operateType: 'A' | 'T' | 'V';
  /** Null while who claimed the stage has not recorded a result. */
  operateResult: string | null;
  operateResultName: string | null;
  operateOpinion: string | null;
  customerName: string;
  userId: number;
  userName: string;
  gmtCreated: string;
}

/** What a stage in a list tells of the lead's next one, whose claim it bears. */
interface NextStage {
  auditOpinion: string | null;
  telOperateResult: string | null;
  telOperateOpinion: string | null;
  visitOperateResult: string | null;
  visitOperateOpinion: string | null;
}

/** A lead, or a stage that leads on, in the list of what waits for the stage after it. */
export type LeadStepRow = { leadId: number } & Contact & Partial<CustomerLeadDTO & LeadOperateDTO & NextStage>;

export interface SaleOpportunityDTO extends Contact, Claim {
  opportunityId: number;
  opportunityName: string;
  leadId: number;
  customerName: string;
  userId: number;
  userName: string;
  /** "F" followed up, "C" closed. */
  resultFlag: 'F' | 'C' | null;
  gmtCreated: string;
  slSaleOpportunityTrackDTOList?: SaleOpportunityTrackDTO[] | null;
}

/** A note of how an opportunity is going. */
export interface SaleOpportunityTrackDTO extends Contact {
  trackId: number;
  opportunityId: number;
  trackExplain: string;
  userId: number;
  userName: string;
  gmtCreated: string;
}

/** The whole road of one lead; of each list the first record counts. */
export interface CustomerLeadDetailDTO {
  customerName: string;
  customerLeadDTOList?: CustomerLeadDTO[] | null;
  auditLeadOperateDTOList?: LeadOperateDTO[] | null;
  telLeadOperateDTOList?: LeadOperateDTO[] | null;
  visitLeadOperateDTOList?: LeadOperateDTO[] | null;
  slSaleOpportunityDTOList?: SaleOpportunityDTO[] | null;
}

/** What tasks are about, in the order in which they are offered. */
export const taskClasses: Option<string>[] = [
  { value: '1', label: '5W2H' },
  { value: '2', label: '工作闭环' },
  { value: '3', label: '工作计划' },
  { value: '4', label: '时间管理' },
  { value: '5', label: '情绪管理' },
  { value: '6', label: '个人软实力' },
  { value: '8', label: '专业技能' },
  { value: '7', label: '其它' },
];

/** What someone has set out to do. */
export interface PromotionPlanDTO {
  planId: number;
  planTitle: string;
  belongClass: string;
  belongClassName: string;
  planContent: string;
  plannedCompletionTime: string | null;
  /** "I" open, "C" done. */
  completionState: 'I' | 'C';
  /** When it was closed. */
  actualCompletionTime: string | null;
  userId: number;
  userName: string;
  gmtCreated: string;
}

/** A note on how a record is going: on a task, "PP". */
export interface TrackDetailDTO {
  trackId: number;
  trackType: string;
  trackFkId: number;
  trackRemark: string;
  operator: string;
  gmtCreated: string;
}
