/*
 * Lists products and leads from each one to its models. It sits between the list of classes, which
 * passes brickClassId and refresh, and the list of models, which gets seriesId and a refresh in
 * turn.
 */
import { Card, Line, PagedListScreen, RowButton, type Routes } from '../../common';
import type { BrickSeriesDTO } from './records';

/** The products of one class. */
export class BrickClassifySeriesMgrList extends PagedListScreen<BrickSeriesDTO, Routes['BrickClassifySeriesMgrList']> {
  override title = '产品管理';
  override noun = '产品';
  override idKey = 'seriesId' as const;
  override path = '/biz/brick/class/series';
  override formRoute = 'BrickClassifySeriesMgrAdd' as const;
  /**
   * This is the name of the param that the class list passes, so the two must be changed together.
   */
  override parentKey = 'brickClassId' as const;

  override renderRow(series: BrickSeriesDTO) {
    const openTypes = () =>
      this.open('BrickTypeMgrList', { seriesId: series.seriesId, refresh: this.callBackFunction });
    const buttons = (
      <>
        <RowButton text="型号" look="detail" onPress={openTypes} />
        {this.rowButtons(series)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="产品名称" value={series.seriesName} />
        <Line label="排序" value={series.seriesSort} />
      </Card>
    );
  }
}
