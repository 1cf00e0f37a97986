/*
 * Exports an empty route table, which adds no path when merged.
 */
import type { Routes } from './call';

export const auditsRoutes: Routes = {};
