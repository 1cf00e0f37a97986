import type { Routes } from '../core/call';

export const salesRoutes: Routes = {};
