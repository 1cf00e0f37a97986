import { accountRoutes } from './account/login';
import { auditsRoutes } from './audits/audited';
import type { Route } from './core/call';
import { campusRoutes } from './campus/index';
import { commentRoutes } from './daily/comments';
import { configRoutes } from './organisation/settings';
import { contractRoutes } from './contracts/contracts';
import { dailyRoutes } from './daily/dailies';
import { gasRoutes } from './materials/gas';
import { hospitalRoutes } from './hospital/index';
import { inspectionRoutes } from './inspection/index';
import { learningRoutes } from './learning/index';
import { masterdataRoutes } from './masterdata/bricks';
import { materialsRoutes } from './materials/materials';
import { messageRoutes } from './daily/reminders';
import { moneyRoutes } from './contracts/money';
import { orderRoutes } from './orders/orders';
import { organisationRoutes } from './organisation/departments';
import { outsourcingRoutes } from './outsourcing/index';
import { paymentRoutes } from './audits/payments';
import { pictureRoutes } from './core/pictures';
import { productionRoutes } from './production/kilns';
import { registrationRoutes } from './account/registration';
import { roleRoutes } from './organisation/roles';
import { salesRoutes } from './sales/index';
import { stockRoutes } from './stock/dispatches';
import { tenantRoutes } from './organisation/tenants';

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
