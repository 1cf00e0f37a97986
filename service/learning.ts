/*
 * Merges the exam, point and contact form routes into one table.
 */
import type { Routes } from './call';
import { contactFormRoutes } from './contactForms';
import { examRoutes } from './exams';
import { pointRoutes } from './points';

export const learningRoutes: Routes = {
  ...examRoutes,
  ...pointRoutes,
  ...contactFormRoutes,
};
