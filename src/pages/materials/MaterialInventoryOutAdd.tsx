/*
 * Enters material that goes out for a product. The products on offer come from `loadProducts`,
 * which depends on the type of use, the search text and the production line that belongs to the
 * type. They are fetched when the form opens, on a search, and when the type of a new record
 * changes. For a saved record the product is fixed, and its type can be chosen only if it has none
 * yet.
 */
import {
  ChipField,
  DateField,
  dayAfter,
  isEmpty,
  SearchField,
  showToast,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import { recentOrderWindow } from '../production/recentOrderWindow';
import { MaterialAddBase, type MaterialFields, type MaterialOptions } from './MaterialAddBase';
import { materialTypes, materialWorkshops } from './materialTypes';
import type { MaterialInventoryDTO } from './records';

interface Product {
  seriesId: number | '' | null;
  seriesName: string | null;
}

interface OutboundFields extends MaterialFields, Product {
  io: string;
  weight: number | string;
  ioDate: string | null;
  /** What an earlier save was entered for. */
  orderId: number | null;
  /**
   * Names the product in the search box when the record has no `seriesName`.
   */
  orderName: string | null;
  materialType: string | null;
  /** The type of the record on the form stays, once it has one. */
  isTypeFixed: boolean;
}

interface Options extends MaterialOptions {
  products: Product;
}

/**
 * Used both to start a record and to clear the product when the type changes.
 */
const noProduct: Product = { seriesId: '', seriesName: '' };

/** Gives material out for the product of an order. */
export class MaterialInventoryOutAdd extends MaterialAddBase<
  OutboundFields,
  Routes['MaterialInventoryOutAdd'],
  Options
> {
  override noun = '出库';
  override idKey = 'inventoryId' as const;
  override path = '/biz/material/inventory';
  override listRoute = 'MaterialInventoryOutList' as const;
  override listTitle = '原料出库';

  /**
   * Maps a type of use to a production line. When it is missing, the type is neither shown nor
   * required, and products are asked for with a null line.
   */
  private workshops = materialWorkshops();
  /** What stands in the search box of the products. */
  private keyword: string | null = null;

  override loadChoices() {
    super.loadChoices();
    // Has to match the `materialType` that `initialRecord` sets, or the first products would
    // belong to another type than the chip that is lit.
    this.loadProducts('Y');
  }

  /** Shaped bricks take their material while their order is new; the others may take it at any time. */
  private loadProducts(type: string | null) {
    const { qryStartTime: startTime, qryEndTime: endTime } = recentOrderWindow();
    // Only `Y` is held to the window of recent orders; another type, or none, sends null for both
    // times.
    const times = type === 'Y' ? { startTime, endTime } : { startTime: null, endTime: null };
    // The type `null` is looked up under an empty key, and a type without a line ends as null.
    const asked = {
      display: 'Y',
      qryContent: 'order',
      searchSeriesKeyWord: this.keyword,
      excludeOrderStateList: ['A', 'K'],
      materialOut: 'Y',
      productionLineId: this.workshops?.[type ?? ''] ?? null,
      ...times,
    };
    const whenEmpty = () => showToast('没有可以出库的产品');
    this.loadOptions('products', '/biz/order/seriesList', asked, { whenEmpty });
  }

  override reviewerBody() {
    return { io: 'O', ...super.reviewerBody() };
  }

  override initialRecord(): OutboundFields {
    return {
      ...this.presetMaterial(),
      ...noProduct,
      io: 'O',
      weight: '',
      ioDate: dayAfter(0),
      orderId: null,
      orderName: null,
      materialType: 'Y',
      isTypeFixed: false,
    };
  }

  override fieldsOf(record: object) {
    // Judged by the record as loaded, not by the later choice, so picking a type on a record
    // without one doesn't lock the chips.
    return { ...super.fieldsOf(record), isTypeFixed: !!(record as MaterialInventoryDTO).materialType };
  }

  /**
   * An order stands in for the product: a record with `orderId` 7 and no `seriesId` passes, and
   * one with neither is turned down. The type is demanded only where its chips are shown.
   */
  override checks({ classifyId, seriesId, orderId, weight, materialType }: OutboundFields): Check[] {
    return [
      [!classifyId, '请选择原料名称'],
      [!seriesId && !orderId, '没有需求产品,不能出库'],
      [isEmpty(weight), '请输入重量'],
      [!!this.workshops && !materialType, '请选择用料类型'],
    ];
  }

  override saveBody({ io, classifyId, weight, ioDate, seriesId, materialType }: OutboundFields) {
    // Names its fields one by one, which keeps those that only serve the form, such as
    // `seriesName` and `isTypeFixed`, out of the body. The type is sent even where its chips are
    // hidden, so a new record then carries the initial `Y`.
    return { io, classifyId, weight, ioDate, seriesId, materialType, ...this.people() };
  }

  private pickType = (materialType: string | null) => {
    this.changeFields({ materialType });
    // The product of a record stays what it was entered for.
    if (!this.isNew) return;
    // The chosen product may not be on offer for the new type, so the choice and the old list go
    // before the new one is fetched. The type is passed as an argument, which spares
    // `loadProducts` from relying on state that has just been changed. The search text is kept and
    // still narrows the result.
    this.changeFields(noProduct);
    this.dropOptions('products');
    this.loadProducts(materialType);
  };

  override renderFields() {
    const { seriesId, seriesName, orderName, materialType, isTypeFixed } = this.state.fields;
    const product = seriesName || orderName;
    return (
      <>
        {this.renderMaterial()}
        {this.workshops && (
          <ChipField
            label="用料类型"
            required
            options={materialTypes}
            value={materialType}
            fixed={isTypeFixed}
            onChange={this.pickType}
          />
        )}
        <SearchField<Product>
          label="需求产品"
          required
          placeholder="选择需求产品"
          noun="需求产品"
          rows={this.options.products}
          idKey="seriesId"
          labelKey="seriesName"
          value={seriesId}
          name={product && `选择需求产品：${product}`}
          fixed={!this.isNew}
          onPick={(product) => this.changeFields({ seriesId: product.seriesId, seriesName: product.seriesName })}
          onType={(keyword) => {
            // Kept outside the state, as typing alone loads nothing; the text is read when
            // `onSearch` asks for products.
            this.keyword = keyword;
          }}
          onSearch={() => this.loadProducts(materialType)}
        />
        <TextField label="重量(吨)" required numeric {...this.field('weight')} />
        <DateField label="出库时间" {...this.field('ioDate')} />
        {this.renderReviewer()}
      </>
    );
  }
}
