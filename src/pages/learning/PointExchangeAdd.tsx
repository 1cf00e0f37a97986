/*
 * Form for one item that points can be exchanged for. The fields start from `initialRecord`, are
 * bound by name to the inputs, and have to pass `checks`. No `saveBody` is given here, unlike in
 * the forms that hold a name for display only.
 */
import { isEmpty, PictureField, RecordFormScreen, TextField, type Check, type Routes } from '../../common';
import type { PointExchangeConfigDTO } from './records';

type GoodsFields = Omit<PointExchangeConfigDTO, 'exchangeConfigId'>;

export class PointExchangeAdd extends RecordFormScreen<GoodsFields, Routes['PointExchangeAdd']> {
  override noun = '积分兑换';
  override idKey = 'exchangeConfigId' as const;
  override path = '/biz/point/exchange/config';
  override listRoute = 'PointExchange' as const;
  override listTitle = '积分兑换';

  override initialRecord(): GoodsFields {
    return { exchangeGoodsName: '', exchangeGoodsImage: '', exchangePointValue: '', exchangeGoodsSort: 0 };
  }

  /**
   * Name and price are demanded, while the picture may stay out. `isEmpty` judges the price
   * because `!` would refuse a numeric 0 as well.
   */
  override checks(item: GoodsFields): Check[] {
    return [
      [!item.exchangeGoodsName, '请输入商品名称'],
      [isEmpty(item.exchangePointValue), '请输入需要兑换的积分'],
    ];
  }

  override renderFields() {
    return (
      <>
        <TextField label="商品名称" required {...this.field('exchangeGoodsName')} />
        <PictureField label="商品图片" {...this.attachedField('exchangeGoodsImage')} />
        <TextField
          label="所需积分"
          required
          numeric
          placeholder="请输入需要兑换的积分"
          {...this.field('exchangePointValue')}
        />
        <TextField label="排序(升序)" required numeric {...this.field('exchangeGoodsSort')} />
      </>
    );
  }
}
