/*
 * Takes in bricks without an order: the user picks a series, then one of its types, then fills in
 * the quantity and place fields that the base class supplies. Each choice feeds the next, as a
 * series loads its types and a type fills in weight and size. Both picks empty the amount, so that
 * a number typed for other bricks isn't stored for these.
 */
import { ChipField, showToast, tellTap, type Check, type Routes } from '../../common';
import type { BrickSeriesDTO, BrickTypeDTO } from '../masterdata/records';
import { StorageInAddBase, type Places, type StorageInFields } from './StorageInAddBase';

interface StockGoodsFields extends StorageInFields {
  seriesId: number | null;
}

interface Options extends Places {
  series: BrickSeriesDTO;
  types: BrickTypeDTO;
}

/** Stores bricks that belong to no order. */
export class InventoryStorageAdd extends StorageInAddBase<StockGoodsFields, Routes['InventoryStorageAdd'], Options> {
  override title = '库存品入库';

  override loadChoices() {
    super.loadChoices();
    const whenEmpty = () => showToast('没有砖大类');
    this.loadOptions('series', '/biz/brick/class/series/list', { pageSize: 100 }, { whenEmpty });
  }

  override initialRecord(): StockGoodsFields {
    return { ...this.newRecord(), seriesId: null };
  }

  /**
   * Does more than convert: it also requests the types of the record's series, since the type
   * chips would otherwise have no choices until a series is tapped.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    this.loadTypes(fields.seriesId);
    return fields;
  }

  override checks(goods: StockGoodsFields): Check[] {
    return [
      [!goods.brickTypeId, '请选择要入库的砖型'],
      ...this.quantityChecks(goods),
      [!goods.locationId, '请选择库位'],
    ];
  }

  private loadTypes = (seriesId: number | null) =>
    this.loadOptions('types', '/biz/brick/series/type/list', { seriesId, pageSize: 100 });

  /**
   * A tap on the series already chosen only empties the amount and keeps the type. Another series
   * also clears type, weight and size, and the old types are dropped before the new ones are
   * requested, so a type of the former series can't be picked in the meantime.
   */
  private pickSeries = ({ seriesId, seriesName }: BrickSeriesDTO) => {
    tellTap(seriesName);
    this.changeFields({ inAmount: '' });
    if (seriesId === this.state.fields.seriesId) return;
    this.changeFields({ seriesId, brickTypeId: '', actualSingleWeight: '', actualSize: '' });
    this.dropOptions('types');
    this.loadTypes(seriesId);
  };

  /**
   * Weight and size start from the type's standard values and overwrite what was entered for the
   * type before.
   */
  private pickType = ({ brickTypeId, brickTypeName, standardWeight, standardSize }: BrickTypeDTO) => {
    tellTap(brickTypeName);
    this.changeFields({ brickTypeId, actualSingleWeight: standardWeight, actualSize: standardSize, inAmount: '' });
  };

  /**
   * The chips are made from the same lists that `onChange` searches, so the `!` after each `find`
   * holds. A `brickTypeId` that isn't set is turned into null, which stands for no chip chosen.
   */
  override renderFields() {
    const { series, types } = this.options;
    const { seriesId, brickTypeId } = this.state.fields;
    const seriesOptions = series?.map((one) => ({ value: one.seriesId, label: one.seriesName }));
    const typeOptions = types?.map((type) => ({ value: type.brickTypeId, label: type.brickTypeName }));
    return (
      <>
        {this.renderDay()}
        <ChipField
          label="砖型大类"
          required
          options={seriesOptions}
          value={seriesId}
          onChange={(id) => this.pickSeries(series!.find((one) => one.seriesId === id)!)}
        />
        <ChipField
          label="砖型"
          required
          options={typeOptions}
          value={brickTypeId || null}
          onChange={(id) => this.pickType(types!.find((type) => type.brickTypeId === id)!)}
        />
        {this.renderGoods()}
      </>
    );
  }
}
