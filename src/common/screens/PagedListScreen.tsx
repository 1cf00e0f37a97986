import { createRef, type ReactElement, type ReactNode } from 'react';
import { StyleSheet, View, type FlatListProps } from 'react-native';
import { httpDelete, httpPost } from '../http';
import { BrowseRow } from '../pieces/BrowseRow';
import { DeleteButton, EditButton } from '../pieces/Card';
import { HeadText } from '../pieces/CommonHeadScreen';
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
import { isToastShown, showToast } from '../pieces/overlay';
import { RowList } from '../pieces/RowList';
import type { ApiResponse } from '../records';
import type { RouteName } from '../routes';
import { PagedRows } from './PagedRows';

interface ListExport extends ExportTexts {
  /** What the server is told where it isn't the same as for the list. */
  filters?: object;
}

/** The records of one kind in pages. A screen says its title, paths and cards, and overrides what differs. */
export abstract class PagedListScreen<
  Row extends object,
  Params = unknown,
  Filters extends object = object,
  Options extends object = object,
> extends PagedRows<Row, Params, Filters, Options> {
  abstract title: string;
  /** What the question before a delete calls the record. */
  noun = '';
  deletedText = '删除完成';
  /** A few kinds are deleted by `httpPost`. */
  sendDelete = httpDelete;
  /** The form behind "+" and 编辑; without it the list has no "+". */
  formRoute?: RouteName;
  /** A few lists have these words in place of the "+". */
  addText?: string;
  private list = createRef<RowList<Row>>();
  /** The record whose row led on last. */
  protected openedId?: unknown;
  private drawn?: { filters: Filters; renderRow: (row: Row, index: number) => ReactElement };

  /** Runs anew when its row or a filter changes, and after `forceUpdate`; not when a further page arrives. */
  abstract renderRow(row: Row, index: number): ReactElement;

  deletePath() {
    return `${this.path}/delete`;
  }

  /** The block above the list. */
  renderFilters(): ReactNode {
    return null;
  }

  /** Stands above the rows and scrolls away with them. */
  renderBanner(): ReactNode {
    return null;
  }

  /** Stands between the banner and the rows, and stays in view when they scroll. */
  renderBand(): ReactElement | null {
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

  protected override scrollToTop() {
    this.list.current?.scrollToTop();
  }

  /** The `refresh` of a form for a new record, which comes first as a rule. */
  private showNewRecord = () => {
    this.scrollToTop();
    this.callBackFunction();
  };

  private pull = () => this._loadFreshData();

  /** The user has scrolled to the end of the last page. */
  reachLastPage() {
    if (this.isPaged && this.state.dataSource.length && !isToastShown()) showToast(lastPageText);
  }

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
    const tell = (reply: ApiResponse) => this.deleteCallBack(reply);
    this.sendOnce(row[this.idKey], this.sendDelete, this.deletePath(), this.deleteBody(row), tell);
  }

  /** Posts a change of one row; changes of other rows can be on their way beside it. */
  protected postChange<T>(row: Row, path: string, body: object, callBack: (reply: ApiResponse<T>) => void) {
    this.sendOnce(row[this.idKey], httpPost, path, body, callBack);
  }

  /** Changes a row, which then stands in its place without a reload; `found` is what only the answer tells. */
  protected changeInPlace<T>(
    row: Row,
    path: string,
    change: Partial<Row>,
    doneText: string,
    found: (answer?: T | null) => Partial<Row> = () => ({}),
  ) {
    const id = row[this.idKey];
    this.postChange<T>(row, path, { [this.idKey]: id, ...change }, ({ code, message, data }) => {
      if (code !== 200) return showToast(message);
      this.changeRow(id, { ...change, ...found(data) });
      showToast(doneText);
    });
  }

  deleteCallBack(reply: ApiResponse) {
    this.finishChange(reply, this.deletedText);
  }

  /** Tells how a change of a row ended, perhaps by its answer, and reloads page 1 when it is done. */
  finishChange<T>(reply: ApiResponse<T>, doneText: string | ((answer: T) => string)) {
    const { code, data } = reply;
    if (code !== 200 || !data) return this.showFailure(reply, '操作失败');
    showToast(typeof doneText === 'string' ? doneText : doneText(data));
    this.callBackFunction();
  }

  /** What the form is told of a row, or of a new record. */
  formParams(row?: Row): object | undefined {
    return row ? { [this.idKey]: row[this.idKey] } : this.parent;
  }

  openForm(row?: Row) {
    const refresh = row ? this.callBackFunction : this.showNewRecord;
    if (this.formRoute) this.open(this.formRoute, { ...this.formParams(row), refresh } as never);
  }

  /**
   * A row whose tap leads on, unless `open` gives false; the one opened last stays marked, so that the user finds it
   * again.
   */
  browseRow(row: Row, lines: ReactNode, open: () => void | false) {
    const id = row[this.idKey];
    const onPress = () => {
      if (open() === false) return;
      this.openedId = id;
      this.forceUpdate();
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
    if (!this.formRoute) return null;
    const open = () => this.openForm();
    if (this.addText) return <HeadText text={this.addText} onPress={open} />;
    return <IconButton name="新增" icon={addIcon} onPress={open} />;
  }

  /** Whether the first page is still to come. */
  protected isWaiting() {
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
    const band = this.renderBand();
    const header = (
      <>
        {this.reloadFailure()}
        {this.renderBanner()}
      </>
    );
    const footer = (
      <>
        {band && !dataSource.length && this.emptyComponent()}
        {this.flatListFooterComponent()}
      </>
    );
    return (
      <PageArrival value={dataSource}>
        <RowList
          ref={this.list}
          rows={dataSource}
          renderRow={this.rowDrawer()}
          band={band}
          hasMore={this.hasMore()}
          onNearEnd={() => this.state.failedPage || this._loadNextData()}
          onLastEnd={() => this.reachLastPage()}
          keyExtractor={(row, index) => `${row[this.idKey]}/${index}`}
          refreshControl={this.isPaged ? <PullControl refreshing={refreshing} onRefresh={this.pull} /> : undefined}
          onEndReached={this._loadNextData}
          initialNumToRender={this.pageSize}
          ListHeaderComponent={header}
          ListEmptyComponent={this.emptyComponent()}
          ListFooterComponent={footer}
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
