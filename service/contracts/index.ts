/*
 * Merges the route tables of the contract modules into one; on an equal key the later spread would
 * win.
 */
import type { Routes } from '../core/call';
import { contractKind, customerKind } from './contracts';
import { moneyRoutes } from './money';
import { contractPage } from './page';
import { progressRoutes } from './progress';

export const contractsRoutes: Routes = {
  ...customerKind.routes,
  ...contractKind.routes,
  ...moneyRoutes,
  ...progressRoutes,
  'GET /html/order/contract.html': { page: contractPage },
};
