/*
 * Merges the campus areas' routes into one table, where a later entry wins if two share a path,
 * and lists the adverts, turning each stored picture name into a URL on the call's origin.
 */
import type { Routes } from '../core/call';
import { ownRows, page } from '../core/records';
import { applicationRoutes } from './applications';
import { collegeRoutes } from './college';
import { positionRoutes } from './positions';
import { studentRoutes } from './students';
import { adverts } from './tables';

export const campusRoutes: Routes = {
  ...collegeRoutes,
  ...studentRoutes,
  ...positionRoutes,
  ...applicationRoutes,
  'POST /biz/portal/advertising/list': (call) =>
    page(ownRows(adverts, call), call.body, ({ advertisingImage, ...advert }) => ({
      ...advert,
      advertisingImage: `${call.origin}/files/${advertisingImage}`,
    })),
};
