/*
 * Merges the route tables of the five stock modules into one object; on equal keys the module
 * spread later wins.
 */
import type { Routes } from '../core/call';
import { checkRoutes } from './checkOuts';
import { dispatchRoutes } from './dispatches';
import { inventoryRoutes } from './inventory';
import { locationRoutes } from './locations';
import { storageInRoutes } from './storageIns';

export const stockRoutes: Routes = {
  ...locationRoutes,
  ...storageInRoutes,
  ...dispatchRoutes,
  ...inventoryRoutes,
  ...checkRoutes,
};
