/*
 * Exports an empty route map, which adds no endpoint wherever it is spread.
 */
import type { Routes } from './call';

export const inspectionRoutes: Routes = {};
