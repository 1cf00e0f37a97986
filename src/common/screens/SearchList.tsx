import type { ReactNode } from 'react';
import { SearchBar } from '../pieces/filters';
import { PagedListScreen } from './PagedListScreen';

interface Filters {
  searchKeyWord: string | null;
}

/** A list that is narrowed by one search box and nothing else. */
export abstract class SearchList<Row extends object, Params = unknown> extends PagedListScreen<Row, Params, Filters> {
  /** What the empty box says. */
  abstract hint: string;
  /** What requests call the key word. */
  searchKey = 'searchKeyWord';
  /** Refuses a search with an empty box; without it such a search shows all. */
  whenEmpty?: string;

  override initialFilters(): Filters {
    return { searchKeyWord: '' };
  }

  override requestFilters(): object {
    return { [this.searchKey]: this.state.filters.searchKeyWord };
  }

  /** Where an empty box is refused, a pull is the way back to all rows, also from a search that found a few. */
  protected override asksByPull() {
    const wordIn = (filters: object) => (filters as { [key: string]: unknown })[this.searchKey];
    const isOther = wordIn(this.requestFilters()) !== wordIn(this.shownFilters);
    return super.asksByPull() || (!!this.whenEmpty && isOther);
  }

  override renderFilters(): ReactNode {
    return <SearchBar placeholder={this.hint} {...this.search('searchKeyWord', this.whenEmpty)} />;
  }
}
