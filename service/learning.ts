import type { Routes } from './call';

export const learningRoutes: Routes = {};
