/*
 * Merges forming, kiln and drying routes; on equal keys the later spread wins.
 */
import type { Routes } from '../core/call';
import { dryingRoutes } from './drying';
import { formingRoutes } from './forming';
import { kilnWorkRoutes } from './kilns';

export const productionRoutes: Routes = { ...formingRoutes, ...kilnWorkRoutes, ...dryingRoutes };
