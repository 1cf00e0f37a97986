import { createRef, memo, type ReactElement, type ReactNode } from 'react';
import {
  FlatList,
  StyleSheet,
  View,
  type FlatListProps,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { httpDelete, httpPost } from '../http';
import { BrowseRow } from '../pieces/BrowseRow';
import { DeleteButton, EditButton } from '../pieces/Card';
import { CommonStyles } from '../pieces/CommonStyles';
import { confirm } from '../pieces/confirm';
import { exportPdfFile, type ExportTexts } from '../pieces/exportPdfFile';
import { FloatingButton, FloatingButtons } from '../pieces/floating';
import { PageArrival } from '../pieces/Fold';
import { IconButton } from '../pieces/IconButton';
import {
  EmptyListComponent,
  lastPageText,
  LoadFailed,
  LoadMoreFooter,
  PullControl,
  Reloading,
} from '../pieces/listPieces';
import { getFailToastOpts, isToastShown, showToast } from '../pieces/overlay';
import type { ApiResponse, PageResult } from '../records';
import type { RouteName } from '../routes';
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

export type Reply<Row> = ApiResponse<PageResult<Row> | Row[]>;

interface ListExport extends ExportTexts {
  /** What the server is told where it isn't the same as for the list. */
  filters?: object;
}

interface RowProps<Row> {
  row: Row;
  index: number;
  renderRow: (row: Row, index: number) => ReactElement;
}

/** Drawn again when its record changes, or `renderRow` with anything else that the rows show. */
const DrawnRow = memo(({ row, index, renderRow }: RowProps<object>) => renderRow(row, index)) as <Row extends object>(
  props: RowProps<Row>,
) => ReactElement;

/** A list that came whole, as its only page. */
export const onePage = <Row,>(dataList: Row[]): PageResult<Row> => ({
  dataList,
  currentPage: 1,
  totalPage: 1,
  totalRecord: dataList.length,
});

/** The records of one kind in pages. A screen says its title, paths and cards, and overrides the method that differs. */
export abstract class PagedListScreen<
  Row extends object,
  Params = unknown,
  Filters extends object = object,
> extends Screen<Params, ListState<Row, Filters>> {
  abstract title: string;
  /** What the question before a delete calls the record. */
  noun = '';
  deletedText = '删除完成';
  /** A few kinds are deleted by `httpPost`. */
  sendDelete = httpDelete;
  abstract idKey: keyof Row & string;
  /** Where the kind's paths begin. */
  abstract path: string;
  /** The form behind "+" and 编辑; without it the list has no "+". */
  formRoute?: RouteName;
  /** The param that names whose records these are: every request carries it, and without it nothing is asked. */
  parentKey?: keyof NonNullable<Params> & string;
  pageSize = 15;
  /** A list that comes whole asks without page keys, has no pull, and tells no end. */
  isPaged = true;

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
  private request?: { currentPage: number };
  /** The filters whose rows are on show: next pages repeat them, whatever was typed since. */
  private shownFilters: object = {};
  /** How far the list is scrolled, how much of it is in view, and how long it is. */
  private view = { offset: 0, height: 0, length: 0, isAtEnd: false };
  private list = createRef<FlatList<Row>>();
  /** The record whose row led on last. */
  private openedId?: unknown;
  private drawn?: { filters: Filters; renderRow: RowProps<Row>['renderRow'] };

  abstract renderRow(row: Row, index: number): ReactElement;

  listPath() {
    return `${this.path}/list`;
  }

  deletePath() {
    return `${this.path}/delete`;
  }

  /** Runs before a screen's own fields have their values: read only params and the session here. */
  initialFilters(): Filters {
    return {} as Filters;
  }

  /** What a request for page 1 sends beside the page. */
  requestFilters(): object {
    return this.state.filters;
  }

  /** The filters that a pull sets back to their initial values, such as a chosen day. */
  resetByPull(): (keyof Filters)[] {
    return [];
  }

  /** Whether a pull asks anew: a list that is whole on show stays as it is, unless one of these filters was changed. */
  reloadsByPull(filters = this.resetByPull()) {
    const { currentPage, totalRecord, failedPage } = this.state;
    const initial = this.initialFilters();
    const isLong = currentPage > 1 && totalRecord > this.pageSize;
    return isLong || failedPage === 1 || filters.some((key) => this.state.filters[key] !== initial[key]);
  }

  private get parent() {
    return this.parentKey && { [this.parentKey]: this.params[this.parentKey] };
  }

  canLoad() {
    return !this.parentKey || this.params[this.parentKey] !== undefined;
  }

  /** The page in a reply; a few paths answer with the bare list. */
  pageOf(data: Reply<Row>['data']): PageResult<Row> | null | undefined {
    if (Array.isArray(data)) return onePage(data);
    return data && { ...data, dataList: data.dataList ?? [] };
  }

  /** The block above the list. */
  renderFilters(): ReactNode {
    return null;
  }

  /** Round buttons over the top right corner of the list. */
  renderFloating(): ReactNode {
    return null;
  }

  /** Has the server write all rows of the filters as a file. */
  exportList(kind: string, { filters = this.requestFilters(), ...texts }: ListExport = {}) {
    exportPdfFile(kind, { ...filters, currentPage: 1, pageSize: 1000 }, texts);
  }

  /** The round button that exports the list. */
  exportButton(kind: string, { text = '导出', ...list }: ListExport & { text?: string } = {}) {
    const icon = require('../../assets/icon/iconfont/export.png');
    return <FloatingButton text={text} icon={icon} onPress={() => this.exportList(kind, list)} />;
  }

  override componentDidMount() {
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
      this.setState({ refreshing: false, isReloading: false, failedPage: succeeded ? undefined : currentPage });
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
    if (!this.state.dataSource.length) this.view.offset = 0; // a list that was empty begins at its top
    const { dataList, currentPage, totalPage, totalRecord } = page;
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

  private scrollToTop() {
    this.list.current?.scrollToOffset({ offset: 0, animated: false });
  }

  /** The `refresh` of a form for a new record, which comes first as a rule. */
  private showNewRecord = () => {
    this.scrollToTop();
    this.callBackFunction();
  };

  /** A pull on the list. */
  _loadFreshData() {
    if (!this.reloadsByPull()) return;
    const initial = this.initialFilters();
    const reset = Object.fromEntries(this.resetByPull().map((key) => [key, initial[key]]));
    this.applyFilters(reset as unknown as Partial<Filters>);
  }

  private pull = () => this._loadFreshData();

  // A list reports its end also while it is empty: page 1 is for the screen to ask for, perhaps after something else.
  _loadNextData = () => {
    if (this.request || this.state.currentPage === 1 || !this.hasMore()) return;
    this.setState({ refreshing: true });
    this.loadList();
  };

  private hasMore() {
    const { currentPage, totalPage } = this.state;
    return currentPage - 1 < totalPage;
  }

  // A list tells its end once; one that has become shorter since, or ended during a reload, would wait for good.
  private checkEnd = () => {
    const { offset, height, length } = this.view;
    if (length - offset - height < height / 2 && !this.state.failedPage) this._loadNextData();
  };

  private watchLength = (_: number, length: number) => {
    this.view.length = length;
    this.checkEnd();
  };

  private watchScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    const { isAtEnd: wasAtEnd } = this.view;
    const [offset, height, length] = [contentOffset.y, layoutMeasurement.height, contentSize.height];
    const isAtEnd = offset > 0 && offset + height > length - 1;
    this.view = { offset, height, length, isAtEnd };
    if (isAtEnd && !wasAtEnd && !this.hasMore()) this.reachLastPage();
    else this.checkEnd();
  };

  /** The user has scrolled to the end of the last page. */
  reachLastPage() {
    if (this.isPaged && this.state.dataSource.length && !isToastShown()) showToast(lastPageText);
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

  /** Binds a search box to a filter: what is typed counts once it is submitted. `whenEmpty` refuses an empty box. */
  search<Key extends keyof Filters>(key: Key, whenEmpty?: string) {
    const value = this.state.filters[key];
    return {
      value,
      onChange: (typed: Filters[Key]) => this.changeFilters({ [key]: typed } as unknown as Partial<Filters>),
      onSubmit: () => (whenEmpty && !value ? showToast(getFailToastOpts(whenEmpty)) : this.searchByKeyWord()),
    };
  }

  searchByKeyWord = () => {
    this.scrollToTop();
    this.reload();
  };

  deleteQuestion(_row: Row) {
    return `您确定要删除该${this.noun}吗？`;
  }

  /** The toast of a delete that was confirmed. */
  confirmedText(_row: Row) {
    return '点击了确定';
  }

  /** What tells the server which record goes. */
  deleteBody(row: Row): object {
    return { [this.idKey]: row[this.idKey] };
  }

  deleteRecord(row: Row) {
    if (this.isSaving) return;
    const end = () => this.holdSave(false);
    this.holdSave(true);
    this.sendDelete(
      this.deletePath(),
      this.deleteBody(row),
      (reply: ApiResponse) => {
        end();
        this.deleteCallBack(reply);
      },
      end,
    );
  }

  deleteCallBack(reply: ApiResponse) {
    this.finishChange(reply, this.deletedText);
  }

  /** Tells how a change of a row ended, and reloads page 1 when it is done. */
  finishChange(reply: ApiResponse, doneText: string) {
    if (reply.code !== 200 || !reply.data) return this.showFailure(reply);
    showToast(doneText);
    this.callBackFunction();
  }

  /** Shows a row as the server holds it now, without asking for it. */
  changeRow(id: Row[keyof Row], change: Partial<Row>) {
    this.setState(({ dataSource }) => ({
      dataSource: dataSource.map((row) => (row[this.idKey] === id ? { ...row, ...change } : row)),
    }));
  }

  /** What the form is told of a row, or of a new record. */
  formParams(row?: Row): object | undefined {
    return row ? { [this.idKey]: row[this.idKey] } : this.parent;
  }

  openForm(row?: Row) {
    const refresh = row ? this.callBackFunction : this.showNewRecord;
    if (this.formRoute) this.open(this.formRoute, { ...this.formParams(row), refresh } as never);
  }

  /** A row whose tap leads on; the one opened last stays marked, so that the user finds it again. */
  browseRow(row: Row, lines: ReactNode, open: () => void) {
    const id = row[this.idKey];
    const onPress = () => {
      this.openedId = id;
      this.forceUpdate();
      open();
    };
    return (
      <BrowseRow wasOpened={id === this.openedId} onPress={onPress}>
        {lines}
      </BrowseRow>
    );
  }

  deleteButton(row: Row, locked = false) {
    const ask = () => confirm(this.deleteQuestion(row), () => this.deleteRecord(row), this.confirmedText(row));
    return <DeleteButton locked={locked} onPress={ask} />;
  }

  editButton(row: Row, locked = false) {
    return <EditButton locked={locked} onPress={() => this.openForm(row)} />;
  }

  rowButtons(row: Row, locked = false) {
    return (
      <>
        {this.deleteButton(row, locked)}
        {this.editButton(row, locked)}
      </>
    );
  }

  override renderRightItem(): ReactNode {
    return this.formRoute && <IconButton name="新增" icon={addIcon} onPress={() => this.openForm()} />;
  }

  private isWaiting() {
    return this.canLoad() && this.state.currentPage === 1;
  }

  // Until the first page was answered the footer's spinner stands alone.
  emptyComponent() {
    return this.isWaiting() ? null : <EmptyListComponent />;
  }

  flatListFooterComponent() {
    const { currentPage, failedPage } = this.state;
    if (failedPage === currentPage) return <LoadFailed onRetry={() => this.loadList()} />;
    return this.canLoad() ? <LoadMoreFooter isloading={this.hasMore()} /> : null;
  }

  /** Draws every row anew too: what they show of the screen can lie outside its state. */
  override forceUpdate(then?: () => void) {
    this.drawn = undefined;
    super.forceUpdate(then);
  }

  /** A new function whenever all rows may look different: paging alone leaves those on show as they are. */
  private rowDrawer() {
    const { filters } = this.state;
    if (this.drawn?.filters === filters) return this.drawn.renderRow;
    const renderRow = (row: Row, index: number) => this.renderRow(row, index);
    this.drawn = { filters, renderRow };
    return renderRow;
  }

  /** What a screen's list does differently, such as two columns or no pull. */
  listProps(): Partial<FlatListProps<Row>> {
    return {};
  }

  /** The rows on show may not be what was asked for last. */
  private reloadFailure() {
    const { dataSource, failedPage } = this.state;
    return failedPage === 1 && dataSource.length > 0 && <LoadFailed onRetry={this.callBackFunction} />;
  }

  renderList(): ReactNode {
    const { dataSource, refreshing, isReloading } = this.state;
    const renderRow = this.rowDrawer();
    return (
      <PageArrival value={dataSource}>
        <FlatList
          ref={this.list}
          key={String(dataSource.length > 0)} // a browser's list that began empty would miss its end
          testID="list"
          style={styles.list}
          contentContainerStyle={CommonStyles.readableViewStyle}
          data={dataSource}
          keyExtractor={(row, index) => `${row[this.idKey]}/${index}`}
          renderItem={({ item, index }) => <DrawnRow row={item} index={index} renderRow={renderRow} />}
          refreshControl={this.isPaged ? <PullControl refreshing={refreshing} onRefresh={this.pull} /> : undefined}
          onLayout={({ nativeEvent: { layout } }) => (this.view.height = layout.height)}
          onScroll={this.watchScroll}
          onContentSizeChange={this.watchLength}
          onEndReached={this._loadNextData}
          onEndReachedThreshold={0.5}
          initialNumToRender={this.pageSize}
          windowSize={7}
          maxToRenderPerBatch={5}
          keyboardShouldPersistTaps="handled"
          ListHeaderComponent={this.reloadFailure() || null}
          ListEmptyComponent={this.emptyComponent()}
          ListFooterComponent={this.flatListFooterComponent()}
          {...this.listProps()}
        />
        <Reloading isReloading={isReloading || this.isSaving} />
      </PageArrival>
    );
  }

  override render() {
    return this.renderPage(
      this.title,
      <>
        <View style={CommonStyles.readableViewStyle}>{this.renderFilters()}</View>
        <View style={styles.list}>
          {this.renderList()}
          <FloatingButtons>{this.renderFloating()}</FloatingButtons>
        </View>
      </>,
    );
  }
}

const addIcon = require('../../assets/icon/iconfont/add.png');

const styles = StyleSheet.create({
  list: { flex: 1 },
});
