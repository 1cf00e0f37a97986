/*
 * Lists stock rows under one of two filters, a picked brick type or a search word. Picking a type
 * clears the word, and submitting a word clears the type, so a new way of filtering has to clear
 * the others as well.
 */
import { PagedListScreen, SearchBar } from '../../common';
import { BrickTypeButton, type PickedType } from '../masterdata/BrickTypeButton';
import type { InventoryDTO } from './records';
import { StockCard } from './StockCard';

interface Filters {
  type: PickedType | null;
  searchKeyWord: string | null;
}

/** What each location has, of one brick type or by a word of its model or size. */
export class InventoryBrickTypeQuery extends PagedListScreen<InventoryDTO, undefined, Filters> {
  override title = '库存清单';
  override idKey = 'inventoryId' as const;
  override path = '/biz/inventory';
  override pageSize = 6;
  override onPull = { resets: ['type', 'searchKeyWord'] } as const;

  override initialFilters(): Filters {
    return { type: null, searchKeyWord: null };
  }

  override requestFilters() {
    const { type, searchKeyWord } = this.state.filters;
    // The filter holds the whole pick for the button to show, but the request carries just its id,
    // or null without one.
    return { brickTypeId: type?.brickTypeId ?? null, searchKeyWord };
  }

  private pickType = (type: PickedType) => this.applyFilters({ type, searchKeyWord: null });

  override renderFilters() {
    const { onSubmit, ...box } = this.search('searchKeyWord', '请输入型号或尺寸');
    // An empty word is submitted as it is and leaves the picked type alone. With a word, the pick
    // is forgotten first, and `onSubmit` is handed to `changeFilters` to follow the change; called
    // directly, it could still read the old type.
    const search = () => {
      if (!box.value) return onSubmit();
      this.forgetPick();
      this.changeFilters({ type: null }, onSubmit);
    };
    return <SearchBar placeholder="型号或尺寸" {...box} onSubmit={search} />;
  }

  override renderFloating() {
    return (
      <>
        <BrickTypeButton {...this.pickedFilter('type')} onChange={this.pickType} />
        {this.exportButton('inventory_brick_type')}
      </>
    );
  }

  override renderRow(row: InventoryDTO) {
    return <StockCard row={row} />;
  }
}
