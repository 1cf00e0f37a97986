import type { Routes } from '../core/call';

export const hospitalRoutes: Routes = {};
