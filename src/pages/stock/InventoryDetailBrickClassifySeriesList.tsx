/*
 * Lists the series of the brick class given in the params, with `brickClassId` as the parent key,
 * and leads on to the types of the tapped series.
 */
import { ChooserList, titleOf, type Routes } from '../../common';
import type { BrickSeriesDTO } from '../masterdata/records';

export class InventoryDetailBrickClassifySeriesList extends ChooserList<
  BrickSeriesDTO,
  Routes['InventoryDetailBrickClassifySeriesList']
> {
  /**
   * Worked out once, while the instance is built, so `params` must already be readable then.
   */
  override title = titleOf(this.params.brickClassName, '产品名称', ['[', '] ']);
  override idKey = 'seriesId' as const;
  override path = '/biz/brick/class/series';
  override parentKey = 'brickClassId' as const;
  override label = '产品名称';
  override nameKey = 'seriesName' as const;

  override openNext({ seriesId, seriesName }: BrickSeriesDTO) {
    this.open('InventoryDetailBrickTypeList', { seriesId, seriesName });
  }
}
