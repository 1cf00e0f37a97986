/*
 * Joins the routes of own and outsourced orders with the page that tracks an order.
 */
import type { Routes } from '../core/call';
import { orderRoutes } from './orders';
import { outsourcedRoutes } from './outsourced';
import { trackPage } from './page';

export const ordersRoutes: Routes = {
  ...orderRoutes,
  ...outsourcedRoutes,
  'GET /html/order/track.html': { page: trackPage },
};
