/*
 * Merges the route maps of the material modules; where two define the same path, the later spread
 * wins.
 */
import type { Routes } from '../core/call';
import { classifyKind } from './classifies';
import { gasRoutes } from './gas';
import { movementRoutes } from './movements';
import { plainMovementRoutes } from './plainMovements';

export const materialsRoutes: Routes = {
  ...classifyKind.routes,
  ...movementRoutes,
  ...plainMovementRoutes,
  ...gasRoutes,
};
