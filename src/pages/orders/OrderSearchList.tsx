/*
 * Gives order lists their request path, row key and one keyword filter. The keyword starts empty,
 * lives in the filters state and is edited through the search bar, whose hint names customer,
 * contract and order.
 */
import { PagedListScreen, SearchBar } from '../../common';
import type { OrderDTO } from './records';

interface Filters {
  searchKeyWord: string;
}

/** Orders with a search by their names. */
export abstract class OrderSearchList extends PagedListScreen<OrderDTO, undefined, Filters> {
  override noun = '订单';
  override idKey = 'orderId' as const;
  override path = '/biz/order';

  override initialFilters(): Filters {
    return { searchKeyWord: '' };
  }

  override renderFilters() {
    return <SearchBar placeholder="客户/合同/订单" {...this.search('searchKeyWord', '请输入客户、合同或订单名称')} />;
  }
}
