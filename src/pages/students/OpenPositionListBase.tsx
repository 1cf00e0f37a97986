/*
 * Lists positions from one address under the inherited path, narrowed by a keyword that the search
 * bar keeps in the filters. Subclasses may add filters and options of their own.
 */
import { constants, SearchBar } from '../../common';
import type { CrHiringPositionDTO } from '../campus/records';
import { PositionListBase } from './PositionListBase';

export interface PositionSearch {
  searchKeyWordHiringPosition: string;
}

/** All open positions of the college's enterprises. */
export abstract class OpenPositionListBase<
  Filters extends PositionSearch,
  Options extends object = object,
> extends PositionListBase<CrHiringPositionDTO, Filters, Options> {
  override path = '/biz/hiring/position';

  override listPath() {
    return `${this.path}/tenantAllPositionList`;
  }

  /**
   * The cast hides keys that a wider Filters would need, so a subclass that adds required ones
   * must override this too.
   */
  override initialFilters(): Filters {
    return { searchKeyWordHiringPosition: '' } as Filters;
  }

  override requestFilters() {
    // The filters are spread last, so one named like a fixed key would replace it.
    return { staffId: constants.loginUser?.staffId, positionState: '0AA', ...this.state.filters };
  }

  override renderFilters() {
    return <SearchBar placeholder="请输入" {...this.search('searchKeyWordHiringPosition')} />;
  }
}
