import { EditDeleteTimeLock, LoadMoreFooter, PagedListScreen, type RouteName } from '../../common';
import { inspectionOf } from './inspectionTypes';
import type { OfInspectedOrder } from './records';

/** What one type of inspection keeps of orders. Closed orders and old records lock 编辑, but never 删除. */
export abstract class VerifyListBase<Row extends OfInspectedOrder> extends PagedListScreen<Row> {
  protected type = inspectionOf(this.props.route.name);
  override noun = '条检验标准';
  override formRoute = this.props.route.name.replace(/List$/, 'Add') as RouteName;
  override dropsSurplus = true;

  override requestFilters() {
    return { standardType: this.type.standardType };
  }

  override rowButtons(row: Row) {
    return (
      <>
        {this.deleteButton(row)}
        {this.editButton(row, row.orderState === 'K' || EditDeleteTimeLock(row))}
      </>
    );
  }

  /** Tells the last page from the first on. */
  override flatListFooterComponent() {
    const { currentPage, failedPage } = this.state;
    return currentPage > 1 && !failedPage ? <LoadMoreFooter isloading={false} /> : super.flatListFooterComponent();
  }
}
