/*
 * Lists positions to choose from, with a search by name, and opens the movements of the chosen
 * one. The search keeps two values: typed follows the box, and searchKeyWord is what requests use.
 * Only submit copies the first into the second, so typing alone does not change the filter.
 */
import { ChooserList, getFailToastOpts, SearchBar, showToast, titleOf, type Routes } from '../../common';
import type { OrderPositionDTO } from '../masterdata/records';

interface Filters {
  /** What stands in the box: a pull leaves it there, although it lists every part again. */
  typed: string;
  searchKeyWord: string;
}

/** Every part of a building, whatever the contract. */
export class InventoryBlockWorkPositionList extends ChooserList<
  OrderPositionDTO,
  Routes['InventoryBlockWorkPositionList'],
  Filters
> {
  override title = titleOf(this.params.contractName, '部位选择', ['[', ']']);
  override idKey = 'positionId' as const;
  override path = '/biz/order/position';
  override label = '部位名称';
  override nameKey = 'positionName' as const;
  override onPull = { resets: ['searchKeyWord'], asks: [] } as const;

  override initialFilters(): Filters {
    return { typed: '', searchKeyWord: '' };
  }

  override requestFilters() {
    const { searchKeyWord } = this.state.filters;
    // An empty word is left out of the request altogether.
    return searchKeyWord ? { searchKeyWord } : {};
  }

  private submit = () => {
    const { typed } = this.state.filters;
    // An empty box asks for a name instead of searching; the full list comes back by a pull, which
    // resets searchKeyWord.
    if (typed) this.applyFilters({ searchKeyWord: typed });
    else showToast(getFailToastOpts('请输入部位名称'));
  };

  override renderFilters() {
    return <SearchBar placeholder="部位名称" {...this.search('typed')} onSubmit={this.submit} />;
  }

  override openNext({ positionId, positionName }: OrderPositionDTO) {
    const { customerId, customerName, contractId, contractName } = this.params;
    // Gathers the four params received from the contract list and adds the position, so that the
    // next screen has the ids it filters by and the names it shows.
    const place = { customerId, customerName, contractId, contractName, positionId, positionName };
    this.open('InventoryBlockWorkDetailList', place);
  }
}
