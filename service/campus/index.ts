import type { Routes } from '../core/call';

export const campusRoutes: Routes = {};
