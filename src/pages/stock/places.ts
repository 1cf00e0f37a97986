import { getFailToastOpts, showToast } from '../../common';
import type { LocationAreaDTO, StorageLocationDTO } from './records';

export const areaOptions = (areas?: readonly LocationAreaDTO[]) =>
  areas?.map((area) => ({ value: area.locationAreaId, label: area.locationAreaName }));

export const locationOptions = (locations?: readonly StorageLocationDTO[]) =>
  locations?.map((location) => ({ value: location.locationId, label: location.locationName }));

/** Tells who can help when the store has no areas yet. */
export function tellNoAreas(areas: readonly object[]) {
  if (!areas.length) showToast(getFailToastOpts('请联系管理员添加库区'));
}

export function tellNoLocations(locations: readonly object[]) {
  if (!locations.length) showToast(getFailToastOpts('请联系管理员添加库位'));
}
