/*
 * Merges the account routes into one table; a later spread wins equal keys.
 */
import type { Routes } from '../core/call';
import { feedbackKind } from './feedback';
import { loginRoutes } from './login';
import { registrationRoutes } from './registration';

export const accountRoutes: Routes = { ...loginRoutes, ...registrationRoutes, ...feedbackKind.routes };
