/*
 * Merges the area's route tables with a share page; a key found twice would keep its later entry.
 */
import type { Routes } from '../core/call';
import { commentRoutes } from './comments';
import { reportRoutes } from './dailies';
import { dailyPage } from './page';
import { reminderRoutes } from './reminders';

export const dailyRoutes: Routes = {
  ...reportRoutes,
  ...commentRoutes,
  ...reminderRoutes,
  'GET /html/share/dailyShare.html': { page: dailyPage },
};
