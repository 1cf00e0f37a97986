/*
 * Form for a storage location: its area, its name and its place in the sort order. The areas are
 * loaded as choices, and the opening screen may preset one.
 */
import { ChipField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import { areaOptions, tellNoAreas } from './places';
import type { LocationAreaDTO, StorageLocationDTO } from './records';

/**
 * An empty string as area means that none is chosen yet.
 */
type LocationFields = Pick<StorageLocationDTO, 'locationName' | 'locationSort'> & { locationAreaId: number | '' };

export class StorageLocationAdd extends RecordFormScreen<
  LocationFields,
  Routes['StorageLocationAdd'],
  { areas: LocationAreaDTO }
> {
  override noun = '库位';
  override idKey = 'locationId' as const;
  override path = '/biz/storage/location';
  override listRoute = 'StorageLocationList' as const;

  // The title says so for an edit too.
  override get operate() {
    return '新增';
  }

  override loadChoices() {
    // Passes no choose callback, so arriving areas leave the form's area alone, unlike in the
    // storage forms, where the first is taken.
    this.loadOptions('areas', '/biz/storage/location/area/list', {}, { whenEmpty: tellNoAreas });
  }

  /**
   * A new location starts in the area the form was opened for, if there is one.
   */
  override initialRecord(): LocationFields {
    return { locationName: '', locationSort: 0, locationAreaId: this.params.locationAreaId ?? '' };
  }

  override checks(location: LocationFields): Check[] {
    return [[!location.locationName, '请输入库位名称']];
  }

  override renderFields() {
    return (
      <>
        <ChipField label="库区" required options={areaOptions(this.options.areas)} {...this.field('locationAreaId')} />
        <TextField label="库位名称" required {...this.field('locationName')} />
        <TextField label="排序(升序)" required placeholder="0" {...this.field('locationSort')} />
      </>
    );
  }
}
