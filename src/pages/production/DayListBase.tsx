import { DayButton, dayAfter, PagedListScreen, type Pull } from '../../common';

export interface OfDay {
  day: string;
}

/** What was recorded on one day; a pull leads back to today. */
export abstract class DayListBase<Row extends object, Filters extends OfDay = OfDay> extends PagedListScreen<
  Row,
  undefined,
  Filters
> {
  /** What the server calls the day. */
  abstract dayKey: string;
  override onPull: Pull<Filters> = { resets: ['day'] };

  override initialFilters(): Filters {
    return { day: dayAfter(0) } as Filters;
  }

  override requestFilters(): object {
    return { [this.dayKey]: this.state.filters.day };
  }

  protected dayButton() {
    return <DayButton {...this.filter('day')} />;
  }
}
