import type { Routes } from '../core/call';

export const outsourcingRoutes: Routes = {};
