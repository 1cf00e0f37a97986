/*
 * Turns areas and locations into options, with the id as value and the name as label, and holds
 * the toasts for when there are none. An undefined list stays undefined instead of becoming an
 * empty array, so callers can tell the two apart.
 */
import { getFailToastOpts, showToast } from '../../common';
import type { LocationAreaDTO, StorageLocationDTO } from './records';

export const areaOptions = (areas?: readonly LocationAreaDTO[]) =>
  areas?.map((area) => ({ value: area.locationAreaId, label: area.locationAreaName }));

export const locationOptions = (locations?: readonly StorageLocationDTO[]) =>
  locations?.map((location) => ({ value: location.locationId, label: location.locationName }));

/** Tells who can help when the store has no areas yet. */
export const tellNoAreas = () => showToast(getFailToastOpts('请联系管理员添加库区'));

export const tellNoLocations = () => showToast(getFailToastOpts('请联系管理员添加库位'));
