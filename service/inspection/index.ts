import type { Routes } from '../core/call';

export const inspectionRoutes: Routes = {};
