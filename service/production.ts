/*
 * Exports an empty route table, so it adds no handlers.
 */
import type { Routes } from './call';

export const productionRoutes: Routes = {};
