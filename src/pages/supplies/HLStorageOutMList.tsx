/*
 * Lists the central store's storage-outs, narrowed by type tab, search word and department. The
 * filters live in the state, and requestFilters turns them into the query. A row's buttons open
 * its lines or book its goods back in; a successful return marks the row at once and then has the
 * list come anew.
 */
import { Badge, Card, Line, SearchBar, TabFilter, type Option } from '../../common';
import { CentralListBase } from './CentralListBase';
import { DepartmentButton, type PickedDepartment } from './DepartmentButton';
import type { HlStorageOutDTO } from './records';
import { ReturnButton, returnOf, whenReturned } from './ReturnButton';
import { StateBadge } from './StateBadge';

/**
 * A null value sets no type, so the first tab asks for all of them.
 */
const tabs: Option<string | null>[] = [
  { value: null, label: '全部' },
  { value: 'use', label: '领用出库' },
  { value: 'other', label: '其他' },
];

interface Filters {
  department: PickedDepartment | null;
  selStorageOutTypeCode: string | null;
  searchKeyWord: string;
}

/** What the central store gave out to departments. */
export class HLStorageOutMList extends CentralListBase<HlStorageOutDTO, Filters> {
  override title = '物资出库';
  override noun = '出库信息';
  override idKey = 'storageOutId' as const;
  override path = '/biz/hl/storage/out';
  override formRoute = 'HLStorageOutMAdd' as const;
  override historyRoute = 'HLStorageOutAuditDetail' as const;

  override listPath() {
    return `${this.path}/storageOutList`;
  }

  override initialFilters(): Filters {
    return { department: null, selStorageOutTypeCode: null, searchKeyWord: '' };
  }

  /**
   * The picked department is an object for the button's display, so it is taken apart and just its
   * id is sent, or null when none is picked. The other filters are spread last and would win over
   * a key of the same name from the base.
   */
  override requestFilters() {
    const { department, ...filters } = this.state.filters;
    const toDepartmentId = department?.departmentId ?? null;
    return { ...super.requestFilters(), storageOutFlag: 'M', toDepartmentId, ...filters };
  }

  override renderFilters() {
    return (
      <>
        <TabFilter options={tabs} {...this.filter('selStorageOutTypeCode')} />
        <SearchBar placeholder="物资目录" {...this.search('searchKeyWord')}>
          <DepartmentButton {...this.pickedFilter('department')} />
        </SearchBar>
      </>
    );
  }

  private renderButtons(storageOut: HlStorageOutDTO) {
    const { storageOutId } = storageOut;
    // Posts the storage-out's id with sourceId 2, the mark of goods that came back. On code 200
    // with data, whenReturned sets the row to '0AB', which locks the button as 已归还 before the list
    // is fetched again.
    const bringBack = () =>
      this.postChange(storageOut, `${this.path}/returnMAdd`, returnOf(storageOut), whenReturned(this, storageOut));
    const openLines = () => this.open('HLStorageOutListDetail', { storageOutId, refresh: this.callBackFunction });
    // Goods can come back only from a document that is the user's own and has passed its audit.
    // Lists give the state in words, hence the comparison with a label and not with a number.
    const isOver = this.isOwn(storageOut) && storageOut.auditState === '审核通过';
    return (
      <>
        {isOver && <ReturnButton storageOut={storageOut} onPress={bringBack} />}
        {this.documentButtons(storageOut, openLines)}
      </>
    );
  }

  override renderRow(storageOut: HlStorageOutDTO) {
    // The booking date is shown only beside a book-keeper. The audit date is left out at 发起审核,
    // because until the first answer it holds the day of the filing.
    const { bookKeeper, auditState } = storageOut;
    return (
      <Card buttons={this.renderButtons(storageOut)}>
        <Line
          label="出库科室"
          value={storageOut.departmentName}
          badge={!!storageOut.storageOutTypeName && <Badge text={storageOut.storageOutTypeName} />}
        />
        <Line label="出库日期" value={storageOut.storageOutDate} />
        <Line label="经办人" value={storageOut.operator} />
        <Line label="运送人" value={storageOut.carrier} />
        <Line label="领用人" value={storageOut.recipient} />
        <Line label="单据备注" value={storageOut.receiptRemark} />
        <Line label="记账人" value={bookKeeper} />
        <Line label="记账日期" value={bookKeeper && storageOut.bookKeepingDate} />
        <Line label="审核人" value={storageOut.auditUserName} badge={<StateBadge state={auditState} />} />
        {auditState !== '发起审核' && <Line label="审核日期" value={storageOut.auditDate} />}
      </Card>
    );
  }
}
