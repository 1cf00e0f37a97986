import { httpPost } from '../http';
import { getFailToastOpts, showToast } from '../pieces/overlay';
import type { ApiResponse, PageResult } from '../records';
import { Screen } from './Screen';

interface ListState<Row, Filters> {
  dataSource: Row[];
  /** The next page to ask for. */
  currentPage: number;
  totalPage: number;
  totalRecord: number;
  refreshing: boolean;
  /** Whether the rows on show wait for those that take their place. */
  isReloading: boolean;
  /** The page whose request failed last. */
  failedPage?: number;
  filters: Filters;
}

/** What a pull does beside asking anew. */
export interface Pull<Filters> {
  /** The filters that it sets back to their initial values, such as a chosen day. */
  resets?: readonly (keyof Filters)[];
  /**
   * A pull on a list of one page asks only once one of these filters was changed: those of `resets`, unless others are
   * named. 'always' and 'never' hold for longer lists too.
   */
  asks?: 'always' | 'never' | readonly (keyof Filters)[];
}

export type Reply<Row> = ApiResponse<PageResult<Row> | Row[]>;

/** A list that came whole, as its only page. */
export const pageOfAll = <Row>(dataList: Row[]): PageResult<Row> => ({
  dataList,
  currentPage: 1,
  totalPage: 1,
  totalRecord: dataList.length,
});

/** The rows of a list: how they are asked for, page by page, by which filters, and when anew. */
export abstract class PagedRows<
  Row extends object,
  Params = unknown,
  Filters extends object = object,
  Options extends object = object,
> extends Screen<Params, ListState<Row, Filters>, Options> {
  abstract idKey: keyof Row & string;
  /** Where the kind's paths begin. */
  abstract path: string;
  /** The param that names whose records these are: every request carries it, and without it nothing is asked. */
  parentKey?: keyof NonNullable<Params> & string;
  pageSize = 15;
  /** A list that comes whole asks without page keys, has no pull, and tells no end. */
  isPaged = true;
  /** Leaves out a next page that would make the list longer than the server says that it is. */
  dropsSurplus = false;

  override state: ListState<Row, Filters> = {
    dataSource: [],
    currentPage: 1,
    totalPage: 1,
    totalRecord: 1,
    refreshing: false,
    isReloading: false,
    filters: this.initialFilters(),
  };

  /** The latest request while it is on its way; replies to older ones no longer count. */
  protected request?: { currentPage: number };
  /** Until an answer is drawn, the state still tells the page before: a scroll in between would ask for it again. */
  private isDrawing = false;
  /** The filters whose rows are on show: next pages repeat them, whatever was typed since. */
  protected shownFilters: object = {};

  listPath() {
    return `${this.path}/list`;
  }

  /** Runs before a screen's own fields have their values: read only params and the session here. */
  initialFilters(): Filters {
    return {} as Filters;
  }

  /** What a request for page 1 sends beside the page. */
  requestFilters(): object {
    return this.state.filters;
  }

  onPull: Pull<Filters> = {};

  protected asksByPull() {
    const { resets = [], asks: filters = resets } = this.onPull;
    if (typeof filters === 'string') return filters === 'always';
    const { currentPage, totalRecord, failedPage } = this.state;
    const initial = this.initialFilters();
    const isLong = currentPage > 1 && totalRecord > this.pageSize;
    return isLong || failedPage === 1 || filters.some((key) => this.state.filters[key] !== initial[key]);
  }

  protected get parent() {
    return this.parentKey && { [this.parentKey]: this.params[this.parentKey] };
  }

  canLoad() {
    return !this.parentKey || this.params[this.parentKey] !== undefined;
  }

  /** The page in a reply; a few paths answer with the bare list, and null is an empty one. */
  pageOf(data: Reply<Row>['data']): PageResult<Row> | null | undefined {
    if (!data || Array.isArray(data)) return pageOfAll(data ?? []);
    return { ...data, dataList: data.dataList ?? [] };
  }

  override componentDidMount() {
    super.componentDidMount();
    this.loadList();
  }

  private ask(currentPage: number, callBack: (reply: Reply<Row>) => void) {
    if (!this.canLoad()) return;
    const filters = currentPage === 1 ? this.requestFilters() : this.shownFilters;
    const request = { currentPage };
    this.request = request;
    this.setState({ isReloading: currentPage === 1 && this.state.currentPage > 1, failedPage: undefined });
    const end = (succeeded: boolean) => {
      this.request = undefined;
      this.isDrawing = true;
      const failedPage = succeeded ? undefined : currentPage;
      this.setState({ refreshing: false, isReloading: false, failedPage }, () => {
        this.isDrawing = false;
      });
    };
    const page = this.isPaged && { currentPage, pageSize: this.pageSize };
    httpPost<PageResult<Row> | Row[]>(
      this.listPath(),
      { ...page, ...this.parent, ...filters },
      (reply) => {
        if (this.request !== request) return;
        const succeeded = reply.code === 200 && !!this.pageOf(reply.data);
        end(succeeded);
        if (succeeded) this.shownFilters = filters;
        callBack(reply);
      },
      () => this.request === request && end(false),
    );
  }

  protected accept(reply: Reply<Row>, earlier: Row[]) {
    if (reply.code === 401) this.showFailure(reply);
    const page = reply.code === 200 && this.pageOf(reply.data);
    if (!page) return;
    const { dataList, currentPage, totalRecord } = page;
    if (this.dropsSurplus && earlier.length && earlier.length + dataList.length > totalRecord) return;
    // A list that comes whole asks for nothing more, whatever the server holds beyond it.
    const totalPage = this.isPaged ? page.totalPage : currentPage;
    this.setState({ dataSource: [...earlier, ...dataList], currentPage: currentPage + 1, totalPage, totalRecord });
  }

  loadList() {
    this.ask(this.state.currentPage, (reply) => this.loadListCallBack(reply));
  }

  loadListCallBack(reply: Reply<Row>) {
    this.accept(reply, this.state.dataSource);
  }

  _loadFreshDataCallBack(reply: Reply<Row>) {
    this.accept(reply, []);
  }

  /** Asks for page 1 with the filters as they stand. */
  protected reload() {
    this.ask(1, (reply) => this._loadFreshDataCallBack(reply));
  }

  /** Forms and child screens get it as `refresh`. */
  callBackFunction = () => this.reload();

  /** A pull on the list. */
  _loadFreshData() {
    if (!this.asksByPull()) return;
    if (this.onPull.resets) this.forgetPick();
    const initial = this.initialFilters();
    const reset = Object.fromEntries((this.onPull.resets ?? []).map((key) => [key, initial[key]]));
    this.applyFilters(reset as unknown as Partial<Filters>);
  }

  // A list reports its end also while it is empty: page 1 is for the screen to ask for, perhaps after something else.
  // Where its reload failed, nothing follows on the old rows.
  _loadNextData = () => {
    const { currentPage, failedPage } = this.state;
    if (this.request || this.isDrawing || currentPage === 1 || failedPage === 1 || !this.hasMore()) return;
    this.setState({ refreshing: true });
    this.loadList();
  };

  protected hasMore() {
    const { currentPage, totalPage } = this.state;
    return currentPage - 1 < totalPage;
  }

  /** Keeps what is typed or chosen until the next request for page 1. */
  changeFilters(change: Partial<Filters>, then?: () => void) {
    this.setState(({ filters }) => ({ filters: { ...filters, ...change } }), then);
  }

  applyFilters(change: Partial<Filters>) {
    this.changeFilters(change, this.searchByKeyWord);
  }

  /** Binds a choice above the list to a filter. */
  filter<Key extends keyof Filters>(key: Key) {
    return {
      value: this.state.filters[key],
      onChange: (value: Filters[Key]) => this.applyFilters({ [key]: value } as unknown as Partial<Filters>),
    };
  }

  /** Binds a round button that picks a record to a filter. */
  pickedFilter<Key extends keyof Filters>(key: Key) {
    const onClear = () => this.changeFilters({ [key]: null } as unknown as Partial<Filters>);
    return { screen: this, ...this.filter(key), onClear };
  }

  /** Binds a search box to a filter: what is typed counts once it is submitted. `whenEmpty` refuses an empty box. */
  search<Key extends keyof Filters>(key: Key, whenEmpty?: string) {
    const value = this.state.filters[key];
    return {
      value,
      onChange: (typed: Filters[Key]) => this.changeFilters({ [key]: typed } as unknown as Partial<Filters>),
      onSubmit: () => (whenEmpty && !value ? showToast(getFailToastOpts(whenEmpty)) : this.searchByKeyWord()),
    };
  }

  /** Ends the lookup of a record that was picked as a filter: something that takes its place was chosen since. */
  protected forgetPick() {
    this.forget('filter');
  }

  /** New results begin at their top. */
  protected scrollToTop() {}

  searchByKeyWord = () => {
    this.scrollToTop();
    this.reload();
  };

  /** Shows a row as the server holds it now, without asking for it. */
  changeRow(id: Row[keyof Row], change: Partial<Row>) {
    this.setState(({ dataSource }) => ({
      dataSource: dataSource.map((row) => (row[this.idKey] === id ? { ...row, ...change } : row)),
    }));
    // Rows that are on their way may be older than the change.
    if (this.request?.currentPage === 1) this.reload();
  }
}
