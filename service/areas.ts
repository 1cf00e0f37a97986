import { accountRoutes } from './account';
import type { Route } from './call';
import { messageRoutes } from './messages';
import { organisationRoutes } from './organisation';
import { pictureRoutes } from './pictures';
import { roleRoutes } from './roles';

const areas = [accountRoutes, roleRoutes, organisationRoutes, messageRoutes, pictureRoutes];

export const routes = new Map<string, Route>();
for (const [path, route] of areas.flatMap(Object.entries<Route>)) {
  if (routes.has(path)) throw new Error(`Two areas answer ${path}`);
  routes.set(path, route);
}
