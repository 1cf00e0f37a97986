/*
 * Joins four route tables into one; for equal paths the later table wins.
 */
import type { Routes } from '../core/call';
import { leadRoutes } from './leads';
import { opportunityRoutes } from './opportunities';
import { planRoutes } from './plans';
import { stageRoutes } from './stages';

export const salesRoutes: Routes = { ...leadRoutes, ...stageRoutes, ...opportunityRoutes, ...planRoutes };
