import { screen, type FormParams } from '../../common/routes';

/** The record whose notes are on show or written. */
interface OfRecord {
  trackType?: string;
  trackFkId?: number;
  /** The list's title. */
  listTitleName?: string;
}

const stageList = screen(() => require('./LeadStageList'));

/** The area's screens by their route names, each with the params that it is opened with. */
export const salesScreens = {
  CustomerLeadList: screen(() => require('./CustomerLeadList')),
  CustomerLeadAdd: screen<FormParams<'leadId'>>(() => require('./CustomerLeadAdd')),
  LeadAuditList: stageList,
  LeadTeleInvitationList: stageList,
  LeadVisitList: stageList,
  SaleopportunityList: screen(() => require('./SaleopportunityList')),
  SaleopportunityAdd: screen<FormParams<'opportunityId'>>(() => require('./SaleopportunityAdd')),

  PromotionPlanList: screen(() => require('./PromotionPlanList')),
  PromotionPlanAdd: screen<FormParams<'planId'>>(() => require('./PromotionPlanAdd')),
  QueryPromotionPlan: screen(() => require('./QueryPromotionPlan')),
  PortalTrackingList: screen<OfRecord & { operate?: 'query' }>(() => require('./PortalTrackingList')),
  PortalTrackingAdd: screen<OfRecord & FormParams<'trackId'>>(() => require('./PortalTrackingAdd')),
};

declare module '../../common/routes' {
  interface Routes extends ParamsOf<typeof salesScreens> {}
}
