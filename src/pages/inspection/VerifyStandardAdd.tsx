/*
 * Sets the requirements for the bricks of one order. A new standard first loads the orders to pick
 * from; once there are some, the item templates of the type are loaded and put into the form as
 * its first requirements. An edit loads neither and works on the requirements of its record. Later
 * searches replace the orders on offer but leave the requirements alone.
 */
import {
  FormHeading,
  NoOptions,
  RecordFormScreen,
  rowsOf,
  SearchField,
  showToast,
  type Check,
  type PageResult,
  type RouteName,
  type Routes,
} from '../../common';
import type { OrderDTO } from '../orders/records';
import { inspectionOf } from './inspectionTypes';
import type { VerifyItemDTO, VerifyItemTemplateDTO } from './records';
import { Requirements } from './Requirements';

interface StandardFields {
  /**
   * Empty in a new form until an order is picked; `checks` treats '' and null alike.
   */
  orderId: number | '' | null;
  orderName: string | null;
  brickTypeId: number | '' | null;
  spVerifyItemDTOList: VerifyItemDTO[] | null;
}

interface Options {
  orders: OrderDTO;
  templates: VerifyItemTemplateDTO;
}

/** Says what the bricks of an order have to be like, beginning with what is inspected as a rule. */
class VerifyStandardAdd extends RecordFormScreen<StandardFields, Routes['VerifyInternalStandardAdd'], Options> {
  private type = inspectionOf(this.props.route.name);
  override noun = '标准';
  override idKey = 'standardId' as const;
  override path = '/biz/verify/standard';
  override listRoute = this.props.route.name.replace(/Add$/, 'List') as RouteName;

  /** An edit keeps its order, and needs no others. */
  override loadChoices() {
    if (this.isNew) this.loadOrders(null);
  }

  /** A save waits for the first orders, which bring the requirements, but not for those of a later search. */
  private loadOrders(searchKeyWord: string | null) {
    const path = '/biz/order/list';
    const filters = { display: 'Y', qryContent: 'order', searchKeyWord, excludeOrderStateList: ['A', 'K'] };
    // The first load goes through `loadOptions`. Once there are orders, a search fetches its page
    // directly and hands the rows to `offerOrders` itself.
    if (!this.options.orders) return this.loadOptions('orders', path, filters, { choose: this.offerOrders });
    const all = { currentPage: 1, pageSize: 1000, ...filters };
    this.fetchData<PageResult<OrderDTO>>(path, all, (page) => this.offerOrders(rowsOf(page)));
  }

  /** A search that finds none leaves the orders on offer. */
  private offerOrders = (orders: OrderDTO[]) => {
    // Returns before the options are touched, and also before the templates are asked for.
    if (!orders.length) return showToast('没有中途状态订单');
    // `options` is a plain property and not state, so the new orders need `forceUpdate` to show
    // up.
    this.options = { ...this.options, orders };
    this.forceUpdate();
    // Keeps the templates to one load: a search also ends here, and a second load would add the
    // same items again.
    if (!this.loads.templates) this.loadTemplates();
  };

  private loadTemplates() {
    const { standardType } = this.type;
    const filters = { standardType, sortWay: 'asc', pageSize: 100000 };
    const choose = (templates: VerifyItemTemplateDTO[]) => {
      const items = templates.map(({ templateItemName, templateItemDefaultValue }) => ({
        itemName: templateItemName,
        itemRefValue: templateItemDefaultValue,
      }));
      // Reads the fields when the reply arrives, not when the request starts, so requirements
      // typed meanwhile are kept. Two templates and one typed requirement give three, the typed
      // one last.
      const { spVerifyItemDTOList: typed } = this.state.fields;
      this.changeFields({ spVerifyItemDTOList: [...items, ...(typed ?? [])] });
    };
    this.loadOptions('templates', '/biz/verify/item/template/list', filters, { choose });
  }

  override initialRecord(): StandardFields {
    return { orderId: '', orderName: '', brickTypeId: '', spVerifyItemDTOList: [] };
  }

  /**
   * Picking an order sets both ids at once, so either message means that none was picked or that
   * the order came without that id.
   */
  override checks({ brickTypeId, orderId }: StandardFields): Check[] {
    return [
      [!brickTypeId, '请选择要入库的砖型'],
      [!orderId, '请选择要入库的砖型.'],
    ];
  }

  override saveBody({ orderName, ...standard }: StandardFields) {
    // `orderName` is there for display and isn't sent; the order goes by its id.
    return { ...standard, standardType: this.type.standardType };
  }

  override renderFields() {
    // With no order picked, `orderName &&` below passes the empty name on instead of a prefix with
    // nothing behind it. That `name` stands after the spread of `picked`, and so takes precedence
    // over one from there.
    const { orderName, spVerifyItemDTOList } = this.state.fields;
    const { orders, templates } = this.options;
    const { word } = this.type;
    const items = spVerifyItemDTOList ?? [];
    return (
      <>
        <SearchField
          label="订单名称"
          required
          placeholder="选择订单"
          noun="订单"
          rows={orders}
          fixed={!this.isNew}
          {...this.picked('orderId', 'orderName')}
          name={orderName && `选择订单：${orderName}`}
          onPick={({ orderId, orderName, brickTypeId }) => this.changeFields({ orderId, orderName, brickTypeId })}
          onSearch={(keyword) => this.loadOrders(keyword || null)}
        />
        <FormHeading text={`${word}要求`} />
        {!items.length && <NoOptions isLoaded={!!templates} title={`请新增${word}要求`} />}
        <Requirements items={items} onChange={(changed) => this.changeFields({ spVerifyItemDTOList: changed })} />
      </>
    );
  }
}

export { VerifyStandardAdd as VerifyExternalStandardAdd, VerifyStandardAdd as VerifyInternalStandardAdd };
