/*
 * Starts the way down to the movements of one brick type: lists the brick classes and opens the
 * series of the tapped one, passing on its id and name.
 */
import { ChooserList } from '../../common';
import type { BrickClassDTO } from '../masterdata/records';

export class InventoryDetailBrickClassifyList extends ChooserList<BrickClassDTO> {
  override title = '产品分类';
  override idKey = 'brickClassId' as const;
  override path = '/biz/brick/class';
  override label = '分类名称';
  override nameKey = 'brickClassName' as const;

  override openNext({ brickClassId, brickClassName }: BrickClassDTO) {
    this.open('InventoryDetailBrickClassifySeriesList', { brickClassId, brickClassName });
  }
}
