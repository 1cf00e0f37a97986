/*
 * Joins the routes for medicine documents and pharmacy stock into one table.
 */
import type { Routes } from '../core/call';
import { documentRoutes } from './documents';
import { inventoryRoutes } from './inventory';

export const medicinesRoutes: Routes = { ...documentRoutes, ...inventoryRoutes };
