import { constants } from '../constants';
import { PagedListScreen } from './PagedListScreen';

interface Filters {
  qryStartTime: string;
}

/** What the user wrote; `this.filter('qryStartTime')` binds the day that it is narrowed to. */
export abstract class OwnList<Row extends object> extends PagedListScreen<Row, undefined, Filters> {
  override initialFilters(): Filters {
    return { qryStartTime: '' };
  }

  override requestFilters() {
    return { userId: constants.loginUser?.userId, qryStartTime: this.state.filters.qryStartTime || null };
  }

  override deleteQuestion() {
    return '您确定要删除吗？';
  }
}
