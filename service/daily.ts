/*
 * Holds an empty route table, which adds no paths itself.
 */
import type { Routes } from './call';

export const dailyRoutes: Routes = {};
