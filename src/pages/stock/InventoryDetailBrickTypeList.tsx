/*
 * Lists the types of one series, ten to a page, as the last choice before the movements. The next
 * screen draws its summary and weights from its params, so size, weight and series name must all
 * be handed over here.
 */
import { ChooserList, titleOf, type Routes } from '../../common';
import type { BrickTypeDTO } from '../masterdata/records';

export class InventoryDetailBrickTypeList extends ChooserList<BrickTypeDTO, Routes['InventoryDetailBrickTypeList']> {
  override title = titleOf(this.params.seriesName, '产品型号', ['[', '] ']);
  override idKey = 'brickTypeId' as const;
  override path = '/biz/brick/series/type';
  override parentKey = 'seriesId' as const;
  override pageSize = 10;
  override label = '产品型号';
  override nameKey = 'brickTypeName' as const;

  override openNext({ brickTypeId, brickTypeName, standardSize, standardWeight }: BrickTypeDTO) {
    const { seriesName } = this.params;
    this.open('InventoryDetailList', { brickTypeId, brickTypeName, standardSize, standardWeight, seriesName });
  }
}
