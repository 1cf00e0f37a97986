/*
 * Exports a route map without entries, so spreading it adds nothing.
 */
import type { Routes } from './call';

export const materialsRoutes: Routes = {};
