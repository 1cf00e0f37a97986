/*
 * Joins the building site and pre-laid set routes into one table.
 */
import type { Routes } from '../core/call';
import { blockworkRoutes } from './blockwork';
import { siteRoutes } from './site';

export const outsourcingRoutes: Routes = { ...siteRoutes, ...blockworkRoutes };
