import { accountRoutes } from './account';
import { auditsRoutes } from './audits';
import type { Route } from './call';
import { campusRoutes } from './campus';
import { commentRoutes } from './comments';
import { configRoutes } from './config';
import { contractRoutes } from './contracts';
import { dailyRoutes } from './daily';
import { gasRoutes } from './gas';
import { hospitalRoutes } from './hospital';
import { inspectionRoutes } from './inspection';
import { learningRoutes } from './learning';
import { masterdataRoutes } from './masterdata';
import { materialsRoutes } from './materials';
import { messageRoutes } from './messages';
import { moneyRoutes } from './money';
import { orderRoutes } from './orders';
import { organisationRoutes } from './organisation';
import { outsourcingRoutes } from './outsourcing';
import { paymentRoutes } from './payments';
import { pictureRoutes } from './pictures';
import { productionRoutes } from './production';
import { registrationRoutes } from './registration';
import { roleRoutes } from './roles';
import { salesRoutes } from './sales';
import { stockRoutes } from './stock';
import { tenantRoutes } from './tenants';

// Areas name each other's tables, so their files load in a circle: use another area's table only inside a function.
const areas = [
  accountRoutes,
  registrationRoutes,
  roleRoutes,
  tenantRoutes,
  configRoutes,
  organisationRoutes,
  masterdataRoutes,
  contractRoutes,
  moneyRoutes,
  orderRoutes,
  productionRoutes,
  stockRoutes,
  auditsRoutes,
  paymentRoutes,
  materialsRoutes,
  gasRoutes,
  inspectionRoutes,
  outsourcingRoutes,
  dailyRoutes,
  commentRoutes,
  learningRoutes,
  salesRoutes,
  campusRoutes,
  hospitalRoutes,
  messageRoutes,
  pictureRoutes,
];

export const routes = new Map<string, Route>();
for (const [path, route] of areas.flatMap(Object.entries<Route>)) {
  if (routes.has(path)) throw new Error(`Two areas answer ${path}`);
  routes.set(path, route);
}
