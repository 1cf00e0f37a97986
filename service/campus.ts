/*
 * Provides an empty route table, which adds no endpoints.
 */
import type { Routes } from './call';

export const campusRoutes: Routes = {};
