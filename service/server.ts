import { routes } from './areas';
import { serve } from './core/server';
import { actorOf } from './organisation/rights';

/** Stands in for the deployment's server. */
export const createService = (options?: { web?: string }) => serve({ routes, actorOf }, options);
