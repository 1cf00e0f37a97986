/*
 * Merges the route tables of the organisation area into one. A later spread replaces an earlier
 * entry with the same key, so each path should be claimed by one module only.
 */
import type { Routes } from '../core/call';
import { departmentRoutes } from './departments';
import { enterpriseRoutes } from './enterprises';
import { roleRoutes } from './roles';
import { settingRoutes } from './settings';
import { staffKind } from './staff';
import { tenantRoutes } from './tenants';
import { workshopRoutes } from './workshops';

export const organisationRoutes: Routes = {
  ...tenantRoutes,
  ...settingRoutes,
  ...roleRoutes,
  ...departmentRoutes,
  ...workshopRoutes,
  ...enterpriseRoutes,
  ...staffKind.routes,
};
