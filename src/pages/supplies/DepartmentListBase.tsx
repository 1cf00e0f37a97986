import { PagedListScreen } from '../../common';
import { askKeptDepartment } from './keptDepartment';

/** The documents of the store that the user keeps or, for who keeps none, of all departments. */
export abstract class DepartmentListBase<Row extends object> extends PagedListScreen<Row> {
  private departmentId: number | null = null;
  /** Whether it is known whose documents to ask for. */
  private isReady = false;

  override loadChoices() {
    const begin = (departmentId: number | null) => {
      this.departmentId = departmentId;
      this.isReady = true;
      this.loadList();
    };
    askKeptDepartment(this, begin, () => begin(null));
  }

  override loadList() {
    if (this.isReady) super.loadList();
  }

  override requestFilters() {
    return { storageOutFlag: 'D', departmentId: this.departmentId };
  }

  override formParams(row?: Row) {
    return row ? super.formParams(row) : { departmentId: this.departmentId };
  }

  override renderRightItem() {
    return this.departmentId && super.renderRightItem();
  }
}
