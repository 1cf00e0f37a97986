import type { Routes } from './call';
import { pointRoutes } from './points';

export const learningRoutes: Routes = {
  ...pointRoutes,
};
