import { Chips, DayButton, monthsBefore, PagedListScreen, SearchBar, type Option, type Pull } from '../../common';

interface Filters {
  state: string | null;
  searchKeyWord: string | null;
  gmtCreated: string;
}

/** What the sales people bring in, by its state, a key word, and the day from which on. */
export abstract class PipelineListBase<Row extends object> extends PagedListScreen<Row, undefined, Filters> {
  /** What requests call the state, and the states beside 全部. */
  abstract stateKey: string;
  abstract states: Option<string>[];
  /** What the empty search box says. */
  abstract hint: string;
  override onPull: Pull<Filters> = { resets: ['gmtCreated'] };

  override initialFilters(): Filters {
    return { state: null, searchKeyWord: '', gmtCreated: monthsBefore(3) };
  }

  override requestFilters(): object {
    const { state, ...filters } = this.state.filters;
    return { [this.stateKey]: state, ...filters };
  }

  override renderFilters() {
    const options: Option<string | null>[] = [{ value: null, label: '全部' }, ...this.states];
    return (
      <>
        <Chips options={options} {...this.filter('state')} />
        <SearchBar placeholder={this.hint} {...this.search('searchKeyWord')}>
          <DayButton {...this.filter('gmtCreated')} />
        </SearchBar>
      </>
    );
  }
}
