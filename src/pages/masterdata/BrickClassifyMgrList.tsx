/*
 * Lists the product classes and leads from each one to its products. A row's buttons are the one
 * for the products, then those that rowButtons makes for the class.
 */
import { Card, Line, PagedListScreen, RowButton } from '../../common';
import type { BrickClassDTO } from './records';

export class BrickClassifyMgrList extends PagedListScreen<BrickClassDTO> {
  override title = '产品分类管理';
  override noun = '产品分类';
  override idKey = 'brickClassId' as const;
  override path = '/biz/brick/class';
  override formRoute = 'BrickClassifyMgrAdd' as const;

  override renderRow(brickClass: BrickClassDTO) {
    const { brickClassId } = brickClass;
    // The opened list gets the class id and, under the name refresh, this list's callBackFunction,
    // through which it can report back.
    const openSeries = () => this.open('BrickClassifySeriesMgrList', { brickClassId, refresh: this.callBackFunction });
    const buttons = (
      <>
        <RowButton text="产品" look="detail" onPress={openSeries} />
        {this.rowButtons(brickClass)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="产品分类名称" value={brickClass.brickClassName} />
        <Line label="排序" value={brickClass.brickClassSort} />
      </Card>
    );
  }
}
