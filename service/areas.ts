import { accountRoutes } from './account';
import type { Route } from './call';
import { configRoutes } from './config';
import { contractRoutes } from './contracts';
import { masterdataRoutes } from './masterdata';
import { messageRoutes } from './messages';
import { orderRoutes } from './orders';
import { organisationRoutes } from './organisation';
import { pictureRoutes } from './pictures';
import { registrationRoutes } from './registration';
import { roleRoutes } from './roles';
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
  orderRoutes,
  messageRoutes,
  pictureRoutes,
];

export const routes = new Map<string, Route>();
for (const [path, route] of areas.flatMap(Object.entries<Route>)) {
  if (routes.has(path)) throw new Error(`Two areas answer ${path}`);
  routes.set(path, route);
}
