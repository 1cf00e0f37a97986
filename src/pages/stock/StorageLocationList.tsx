/*
 * Pages through storage locations, with buttons on each row, and narrows the list to one area when
 * the screen was opened with one.
 */
import { Card, Line, PagedListScreen, type Routes } from '../../common';
import type { StorageLocationDTO } from './records';

/** The locations of one area, or of all. */
export class StorageLocationList extends PagedListScreen<StorageLocationDTO, Routes['StorageLocationList']> {
  override title = '库位管理';
  override noun = '库位';
  override idKey = 'locationId' as const;
  override path = '/biz/storage/location';
  override formRoute = 'StorageLocationAdd' as const;
  override parentKey = 'locationAreaId' as const;

  /**
   * No area is needed before loading.
   */
  override canLoad() {
    return true;
  }

  /**
   * Without an area the filter is sent as null, not left out.
   */
  override requestFilters() {
    return { locationAreaId: this.params.locationAreaId ?? null };
  }

  override renderRow(location: StorageLocationDTO) {
    return (
      <Card buttons={this.rowButtons(location)}>
        <Line label="库位名称" value={location.locationName} />
        <Line label="排序" value={location.locationSort} />
        <Line label="最近更新时间" value={location.gmtModified ?? location.gmtCreated} />
      </Card>
    );
  }
}
