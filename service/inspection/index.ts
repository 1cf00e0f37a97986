/*
 * Merges the verification, summary and output routes into one map; their paths do not overlap.
 */
import type { Routes } from '../core/call';
import { verifyRoutes } from './inspections';
import { outputRoutes } from './output';
import { summaryRoutes } from './summary';

export const inspectionRoutes: Routes = { ...verifyRoutes, ...summaryRoutes, ...outputRoutes };
