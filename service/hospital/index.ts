/*
 * Joins the routes of places, goods and people into one table.
 */
import type { Routes } from '../core/call';
import { goodsRoutes } from './goods';
import { peopleRoutes } from './people';
import { placeRoutes } from './places';

export const hospitalRoutes: Routes = { ...placeRoutes, ...goodsRoutes, ...peopleRoutes };
