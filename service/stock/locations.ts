/*
 * Sets up the upkeep of storage areas and of the locations in them through the shared record
 * routes. The hooks keep the two levels consistent: a location needs an area of the caller, and
 * neither level can be deleted while something still refers to it.
 */
import type { StorageLocationDTO } from '../../src/pages/stock/records';
import { ensure, type Routes } from '../core/call';
import { ownRecord, records, unique } from '../core/records';
import { movements } from './facts';
import { locationAreas, locations } from './tables';

const locationAreaKind = records('/biz/storage/location/area', locationAreas, {
  noun: '库区',
  numbers: ['locationAreaSort'],
  sort: 'locationAreaSort',
  beforeSave: unique('locationAreaName', '该库区名称已存在'),
  beforeDelete: ({ locationAreaId }, { db }) =>
    ensure(!db.isNamed([locations], 'locationAreaId', locationAreaId), '该库区下还有库位，不能删除'),
});

const locationKind = records('/biz/storage/location', locations, {
  noun: '库位',
  numbers: ['locationSort', 'locationAreaId'],
  filters: ['locationAreaId'],
  sort: 'locationSort',
  byName: ['getLocationByName', 'locationName'],
  beforeSave: (location, others, call) => {
    // The area is checked against the caller's tenant before the name, so a foreign or missing
    // area is reported first.
    ownRecord(locationAreas, location.locationAreaId, call, '请选择库区');
    unique<StorageLocationDTO>('locationName', '该库位名称已存在')(location, others);
  },
  // Movements include dispatch lines, so a location is held by goods that left as well as by goods
  // that came in.
  beforeDelete: ({ locationId }, { db }) =>
    ensure(!movements(db).some((row) => row.locationId === locationId), '该库位已有出入库记录，不能删除'),
});

export const locationRoutes: Routes = { ...locationAreaKind.routes, ...locationKind.routes };
