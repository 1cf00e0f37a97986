/*
 * Holds the choice of workshop and order for forms that count bricks. The workshops are loaded
 * first, since the order request carries the workshop's id; picking another workshop clears the
 * order and asks again. The chosen workshop and the search word are kept on the instance, the
 * chosen order in the fields. Subclasses narrow the orders through orderFilters and extend
 * showWorkshop or pickOrder, calling super to keep the steps here.
 */
import { RecordFormScreen, SearchField } from '../../common';
import { defaultWorkshop } from '../organisation/workshops';
import type { OrderDTO } from '../orders/records';
import type { WorkshopContentDTO } from './records';

interface OrderFields {
  orderId: number | '' | null;
  orderName: string | null;
}

export interface OrderOptions {
  workshops: WorkshopContentDTO;
  orders: OrderDTO;
}

interface WorkshopParams {
  productionLineId?: number | null;
  refresh?: () => void;
}

/** Counts bricks of one order of one workshop; an edit keeps both. */
export abstract class OrderCountAddBase<
  Fields extends OrderFields,
  Params extends WorkshopParams,
  Options extends OrderOptions,
> extends RecordFormScreen<Fields, Params, Options> {
  /** What else narrows the orders on offer. */
  abstract orderFilters(): object;

  /**
   * Null until the workshops arrive, unless the screen was opened with a workshop.
   */
  protected productionLineId = this.params.productionLineId ?? null;
  private keyword: string | null = null;

  /**
   * With an empty answer nothing further is loaded. The ??= keeps a workshop that is already set,
   * so an edit stays on its own and only a null takes the default.
   */
  protected loadWorkshops(content: object = {}) {
    const choose = (workshops: WorkshopContentDTO[]) => {
      if (!workshops.length) return;
      this.productionLineId ??= defaultWorkshop(workshops);
      this.showWorkshop(workshops);
    };
    this.loadOptions('workshops', '/biz/production/line/list', content, { choose });
  }

  /** Loads what hangs on the chosen workshop. */
  protected showWorkshop(_workshops: WorkshopContentDTO[]) {
    this.loadOrders({ searchKeyWord: this.keyword });
  }

  /**
   * Later spreads win: the search overrides orderFilters, which overrides the keys above it. The
   * workshop is read at the moment of the call, so it has to be set before.
   */
  private loadOrders(search: object) {
    this.loadOptions('orders', '/biz/order/list', {
      display: 'Y',
      qryContent: 'order',
      productionLineId: this.productionLineId,
      ...this.orderFilters(),
      ...search,
    });
  }

  /**
   * The new id is set first because loadOrders reads it. The old order and its options go before
   * the new request, so neither outlasts the workshop it came from. If the user had typed 'A3',
   * keepsKeyword searches for 'A3' again; otherwise the word is forgotten and no searchKeyWord is
   * sent.
   */
  protected pickWorkshop(productionLineId: number, { keepsKeyword = false } = {}) {
    this.productionLineId = productionLineId;
    if (!keepsKeyword) this.keyword = null;
    this.pickOrder(undefined);
    this.dropOptions('orders');
    this.loadOrders(keepsKeyword ? { searchKeyWord: this.keyword } : {});
  }

  /** Takes over what the record keeps of an order, or clears it. */
  protected pickOrder(order?: OrderDTO) {
    // Called without an order, both fields become '', which the forms' checks treat as not chosen.
    this.changeFields({ orderId: order?.orderId ?? '', orderName: order?.orderName ?? '' } as Partial<Fields>);
  }

  protected renderOrder() {
    const { orderId, orderName } = this.state.fields;
    return (
      <SearchField
        label="砖型"
        required
        placeholder="选择砖型"
        rows={this.options.orders}
        idKey="orderId"
        labelKey="orderName"
        noun="砖型"
        value={orderId}
        name={orderName && `选择砖型：${orderName}`}
        fixed={!this.isNew}
        keyword={this.keyword ?? ''}
        onType={(keyword) => {
          // Typing only stores the word; a request follows from onSearch or from a change of
          // workshop.
          this.keyword = keyword;
        }}
        onPick={(order) => this.pickOrder(order)}
        onSearch={(searchKeyWord) => this.loadOrders({ searchKeyWord })}
      />
    );
  }
}
