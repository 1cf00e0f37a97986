/*
 * Joins the routes of all areas into one map from method and path to handler. This happens once,
 * while the module loads, so a clash between areas stops the start instead of hiding a route.
 */
import { accountRoutes } from './account';
import { auditsRoutes } from './audits';
import { campusRoutes } from './campus';
import { contractsRoutes } from './contracts';
import { dailyRoutes } from './daily';
import { hospitalRoutes } from './hospital';
import { inspectionRoutes } from './inspection';
import { learningRoutes } from './learning';
import { masterdataRoutes } from './masterdata';
import { materialsRoutes } from './materials';
import { medicinesRoutes } from './medicines';
import { ordersRoutes } from './orders';
import { organisationRoutes } from './organisation';
import { outsourcingRoutes } from './outsourcing';
import { productionRoutes } from './production';
import { salesRoutes } from './sales';
import { stockRoutes } from './stock';
import { suppliesRoutes } from './supplies';
import type { Route } from './core/call';
import { pictureRoutes } from './core/pictures';

/**
 * The order doesn't decide which area answers, since no path may occur twice.
 */
const areas = [
  organisationRoutes,
  masterdataRoutes,
  contractsRoutes,
  ordersRoutes,
  productionRoutes,
  stockRoutes,
  auditsRoutes,
  materialsRoutes,
  inspectionRoutes,
  outsourcingRoutes,
  dailyRoutes,
  learningRoutes,
  salesRoutes,
  campusRoutes,
  hospitalRoutes,
  suppliesRoutes,
  medicinesRoutes,
  accountRoutes,
  pictureRoutes,
];

export const routes = new Map<string, Route>();
for (const [path, route] of areas.flatMap(Object.entries<Route>)) {
  // Keys include the method, so GET and POST on one path don't clash. Duplicates that an area has
  // already merged by spreading can't be noticed here.
  if (routes.has(path)) throw new Error(`Two areas answer ${path}`);
  routes.set(path, route);
}
