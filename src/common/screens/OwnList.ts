import { constants } from '../constants';
import { PagedListScreen } from './PagedListScreen';

export interface OwnFilters {
  qryStartTime: string;
}

/** What the user wrote; `this.filter('qryStartTime')` binds the day that it is narrowed to. */
export abstract class OwnList<Row extends object, Filters extends OwnFilters = OwnFilters> extends PagedListScreen<
  Row,
  undefined,
  Filters
> {
  override initialFilters(): Filters {
    return { qryStartTime: '' } as Filters;
  }

  override requestFilters(): object {
    return { userId: constants.loginUser?.userId, qryStartTime: this.state.filters.qryStartTime || null };
  }

  override deleteQuestion() {
    return '您确定要删除吗？';
  }
}
