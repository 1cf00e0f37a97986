import { account } from './account';
import type { Route } from './call';
import { messages } from './messages';
import { organisation } from './organisation';
import { pictures } from './pictures';
import { role } from './roles';

const areas = [account, role, organisation, messages, pictures];

export const routes = new Map<string, Route>();
for (const [path, route] of areas.flatMap(Object.entries<Route>)) {
  if (routes.has(path)) throw new Error(`Two areas answer ${path}`);
  routes.set(path, route);
}
