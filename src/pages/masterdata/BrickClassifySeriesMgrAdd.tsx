/*
 * Sets up the form for one product of a class. The class is no field of the form: it comes from
 * the route's params and joins the name and sort number in saveBody.
 */
import { RecordFormScreen, TextField, type Check, type Routes } from '../../common';

interface SeriesFields {
  seriesName: string;
  seriesSort: string | number;
}

export class BrickClassifySeriesMgrAdd extends RecordFormScreen<SeriesFields, Routes['BrickClassifySeriesMgrAdd']> {
  override noun = '产品名称';
  override idKey = 'seriesId' as const;
  override path = '/biz/brick/class/series';
  override listRoute = 'BrickClassifyMgrList' as const;
  override listTitle = '产品管理';

  override initialRecord(): SeriesFields {
    return { seriesName: '', seriesSort: 0 };
  }

  override checks(series: SeriesFields): Check[] {
    return [[!series.seriesName, '请输入砖型分类名称']];
  }

  override saveBody(series: SeriesFields) {
    // The id is spread last, so the one from the params replaces any that the record holds.
    // Without one in the params, null is sent.
    return { ...series, brickClassId: this.params.brickClassId ?? null };
  }

  override renderFields() {
    return (
      <>
        <TextField label="产品名称" required {...this.field('seriesName')} />
        <TextField label="排序(升序)" required numeric placeholder="请输入产品排序" {...this.field('seriesSort')} />
      </>
    );
  }
}
