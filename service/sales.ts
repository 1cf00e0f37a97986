/*
 * An empty table of routes, which adds no paths.
 */
import type { Routes } from './call';

export const salesRoutes: Routes = {};
