/*
 * Merges the routes of courses, exams, points and contact forms, and adds the page that the access
 * paths of documents open.
 */
import type { Routes } from '../core/call';
import { contactFormRoutes } from './contactForms';
import { courseRoutes } from './courses';
import { examRoutes } from './exams';
import { documentPage } from './page';
import { pointRoutes } from './points';

export const learningRoutes: Routes = {
  ...courseRoutes,
  ...examRoutes,
  ...pointRoutes,
  ...contactFormRoutes,
  'GET /html/course/document.html': { page: documentPage },
};
