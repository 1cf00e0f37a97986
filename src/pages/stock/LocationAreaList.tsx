/*
 * Lists the storage areas, with a button to each area's locations ahead of the usual row buttons.
 */
import { Card, Line, PagedListScreen, RowButton } from '../../common';
import type { LocationAreaDTO } from './records';

export class LocationAreaList extends PagedListScreen<LocationAreaDTO> {
  override title = '库区管理';
  override noun = '库区';
  override idKey = 'locationAreaId' as const;
  override path = '/biz/storage/location/area';
  override formRoute = 'LocationAreaAdd' as const;

  override renderRow(area: LocationAreaDTO) {
    const { locationAreaId } = area;
    // Hands this list's own callback to the location screen as `refresh`, along with the area
    // whose locations are wanted.
    const openLocations = () => this.open('StorageLocationList', { locationAreaId, refresh: this.callBackFunction });
    const buttons = (
      <>
        <RowButton text="库位" look="detail" onPress={openLocations} />
        {this.rowButtons(area)}
      </>
    );
    // The time shown is that of the last change, or of creation where there is none.
    return (
      <Card buttons={buttons}>
        <Line label="库区名称" value={area.locationAreaName} />
        <Line label="排序" value={area.locationAreaSort} />
        <Line label="更新时间" value={area.gmtModified ?? area.gmtCreated} />
      </Card>
    );
  }
}
