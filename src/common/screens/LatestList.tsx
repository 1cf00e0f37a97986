import { PagedListScreen } from './PagedListScreen';

/** The latest 200 records in one load. There is no pull: they load anew whenever their tab is opened again. */
export abstract class LatestList<Row extends object> extends PagedListScreen<Row> {
  override isPaged = false;
  protected override hasBackText = true;

  private stopWatching?: () => void;

  override componentDidMount() {
    super.componentDidMount();
    const reload = () => {
      // The first opening is told too, while the rows are on their way.
      if (!this.request) this.callBackFunction();
    };
    this.stopWatching = this.props.navigation.getParent()?.addListener('focus', reload);
  }

  override componentWillUnmount() {
    super.componentWillUnmount();
    this.stopWatching?.();
  }

  override requestFilters(): object {
    return { currentPage: 1, pageSize: 200 };
  }

  /** Nothing tells the end of the rows. */
  override flatListFooterComponent() {
    return this.hasMore() ? super.flatListFooterComponent() : null;
  }
}
