/*
 * Gives an empty route table, so spreading it adds nothing.
 */
import type { Routes } from './call';

export const hospitalRoutes: Routes = {};
