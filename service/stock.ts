/*
 * Exports a table of stock routes that holds no entries.
 */
import type { Routes } from './call';

export const stockRoutes: Routes = {};
