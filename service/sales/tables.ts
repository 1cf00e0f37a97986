/*
 * Declares the six sales tables, each pairing the name of its id field with the function that
 * makes its sample rows. `Lead`, `Stage` and `Plan` leave out fields of the screens' records that
 * are worked out on reading, such as `operateResultName`.
 */
import type {
  Contact,
  CustomerLeadDTO,
  LeadOperateDTO,
  PromotionPlanDTO,
  SaleOpportunityDTO,
  SaleOpportunityTrackDTO,
  TrackDetailDTO,
} from '../../src/pages/sales/records';
import type { Table } from '../core/db';
import { sampleLeads, sampleOpportunities, sampleProgress, sampleStages } from './samples/leads';
import { samplePlans, sampleNotes } from './samples/plans';

// What the pipeline makes of a lead is computed from its stages.
export type Lead = Pick<
  CustomerLeadDTO,
  'leadId' | 'customerName' | keyof Contact | 'customerSummary' | 'remark' | 'userId' | 'userName'
>;
/** A lead has one of each type. */
export type Stage = Omit<LeadOperateDTO, 'operateResultName' | 'customerName'>;
export type Plan = Omit<PromotionPlanDTO, 'belongClassName'>;
/**
 * Adds the writer's id, as the samples fill `operator` with a name only.
 */
export type Note = TrackDetailDTO & { userId: number };

export const leads: Table<Lead> = { id: 'leadId', sample: sampleLeads };
export const stages: Table<Stage> = { id: 'operateId', sample: sampleStages };
export const opportunities: Table<SaleOpportunityDTO> = { id: 'opportunityId', sample: sampleOpportunities };
/**
 * Shares the id name `trackId` with `notes`, but the two are separate tables.
 */
export const progress: Table<SaleOpportunityTrackDTO> = { id: 'trackId', sample: sampleProgress };

export const plans: Table<Plan> = { id: 'planId', sample: samplePlans };
export const notes: Table<Note> = { id: 'trackId', sample: sampleNotes };
