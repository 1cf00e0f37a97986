/*
 * Lists models with their size, weight and sort number, and the buttons that rowButtons makes for
 * them. A weight of null or 0 is shown as a blank.
 */
import { Card, Line, PagedListScreen, type Routes } from '../../common';
import type { BrickTypeDTO } from './records';

/** The models of one product. */
export class BrickTypeMgrList extends PagedListScreen<BrickTypeDTO, Routes['BrickTypeMgrList']> {
  override title = '型号管理';
  override noun = '砖型';
  override idKey = 'brickTypeId' as const;
  override path = '/biz/brick/series/type';
  override formRoute = 'BrickTypeMgrAdd' as const;
  override addText = '新增型号';
  /**
   * The list of products passes its row's id under this name, so both sides must keep it.
   */
  override parentKey = 'seriesId' as const;
  override pageSize = 10;

  override renderRow(type: BrickTypeDTO) {
    return (
      <Card buttons={this.rowButtons(type)}>
        <Line label="产品型号" value={type.brickTypeName} />
        <Line label="尺寸" value={type.standardSize} />
        <Line label="单重(KG)" value={type.standardWeight || ''} />
        <Line label="排序" value={type.brickTypeSort} />
      </Card>
    );
  }
}
