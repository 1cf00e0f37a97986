/*
 * Joins the flow, task and payment routes into one table for the audit service.
 */
import type { Routes } from '../core/call';
import { auditFlowRoutes } from './flows';
import { paymentRoutes } from './payments';
import { auditTaskRoutes } from './tasks';

export const auditsRoutes: Routes = { ...auditFlowRoutes, ...auditTaskRoutes, ...paymentRoutes };
