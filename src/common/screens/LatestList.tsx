import { PagedListScreen } from './PagedListScreen';

/** The latest 200 records in one load. */
export abstract class LatestList<Row extends object> extends PagedListScreen<Row> {
  override isPaged = false;
  protected override hasBackText = true;

  override requestFilters(): object {
    return { currentPage: 1, pageSize: 200 };
  }

  /** Nothing tells the end of the rows. */
  override flatListFooterComponent() {
    return this.hasMore() ? super.flatListFooterComponent() : null;
  }
}
