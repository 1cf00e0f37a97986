import { SearchBar, titleOf, type Routes } from '../../common';
import type { OrderPositionDTO } from '../masterdata/records';
import { InventoryChooserBase } from '../stock/InventoryChooserBase';

interface Filters {
  searchKeyWord: string;
}

/** Every part of a building, whatever the contract. */
export class InventoryBlockWorkPositionList extends InventoryChooserBase<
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
    return { searchKeyWord: '' };
  }

  override requestFilters() {
    const { searchKeyWord } = this.state.filters;
    return searchKeyWord ? { searchKeyWord } : {};
  }

  override renderFilters() {
    return <SearchBar placeholder="部位名称" {...this.search('searchKeyWord', '请输入部位名称')} />;
  }

  override openNext({ positionId, positionName }: OrderPositionDTO) {
    const { customerId, customerName, contractId, contractName } = this.params;
    const place = { customerId, customerName, contractId, contractName, positionId, positionName };
    this.open('InventoryBlockWorkDetailList', place);
  }
}
