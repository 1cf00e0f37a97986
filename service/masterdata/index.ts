/*
 * Merges the routes for products, kilns, equipment and inspections into one map for the area.
 */
import type { Routes } from '../core/call';
import { brickRoutes } from './bricks';
import { equipmentKind, inspectionKind } from './equipment';
import { kilnRoutes } from './kilns';

export const masterdataRoutes: Routes = {
  ...brickRoutes,
  ...kilnRoutes,
  ...equipmentKind.routes,
  ...inspectionKind.routes,
};
