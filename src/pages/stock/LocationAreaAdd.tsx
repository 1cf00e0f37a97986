/*
 * Edits a storage area's name and its place in the ascending sort order; the base class does the
 * loading and saving by `locationAreaId`.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { LocationAreaDTO } from './records';

type AreaFields = Pick<LocationAreaDTO, 'locationAreaName' | 'locationAreaSort'>;

export class LocationAreaAdd extends RecordFormScreen<AreaFields, Routes['LocationAreaAdd']> {
  override noun = '库区';
  override idKey = 'locationAreaId' as const;
  override path = '/biz/storage/location/area';
  override listRoute = 'LocationAreaList' as const;

  override initialRecord(): AreaFields {
    // The sort value starts at 0, so it holds a number even if the user never touches the field.
    return { locationAreaName: '', locationAreaSort: 0 };
  }

  /**
   * Just the name is tested; an empty one gives the message.
   */
  override checks(area: AreaFields): Check[] {
    return [[!area.locationAreaName, '请输入库区名称']];
  }

  override renderFields() {
    return (
      <>
        <TextField label="库区名称" required {...this.field('locationAreaName')} />
        <TextField label="排序(升序)" required placeholder="0" {...this.field('locationAreaSort')} />
      </>
    );
  }
}
