/*
 * Lists arrivals at the central store, purchases and returns alike, with their filing and audit
 * state. Filters and the document buttons come from CentralListBase; this class narrows the
 * request to the central store and draws the card.
 */
import { Badge, Card, Line } from '../../common';
import { CentralListBase } from './CentralListBase';
import type { HlStorageInDTO } from './records';
import { StateBadge } from './StateBadge';

/** What the central store bought or got back. */
export class HLStorageInMList extends CentralListBase<HlStorageInDTO> {
  override title = '物资入库';
  override noun = '条入库记录';
  override idKey = 'storageInId' as const;
  override path = '/biz/hl/storage/in';
  override formRoute = 'HLStorageInMAdd' as const;
  override historyRoute = 'HLStorageInAuditDetail' as const;

  override listPath() {
    return `${this.path}/storageInList`;
  }

  /**
   * Adds the flag to the base's filters; dropping the spread would lose those.
   */
  override requestFilters() {
    return { ...super.requestFilters(), storageOutFlag: 'M' };
  }

  override renderRow(storageIn: HlStorageInDTO) {
    // newFiling sets bookKeepingDate from the start, so the date is passed on only next to a
    // bookKeeper and not for a document nobody has booked.
    const { storageInId, backPeople, bookKeeper, auditState, auditUserName } = storageIn;
    // Number() lets both 1 and '1' count as a purchase. A return gets no audit date line, nor does
    // a purchase whose state is still 发起审核.
    const isPurchase = Number(storageIn.sourceId) === 1;
    const openLines = () => this.open('HLStorageInListDetail', { storageInId, refresh: this.callBackFunction });
    const source = isPurchase ? <Badge text="采购入库" colour="green" /> : <Badge text="归还入库" />;
    return (
      <Card buttons={this.documentButtons(storageIn, openLines)}>
        {backPeople ? (
          <Line label="归还单位" value={backPeople} badge={source} />
        ) : (
          <Line label="供货单位" value={storageIn.supplierName} badge={source} />
        )}
        <Line label="入库日期" value={storageIn.storageInDate} />
        <Line label="经办人" value={storageIn.operator} />
        <Line label="单据备注" value={storageIn.receiptRemark} />
        <Line label="记账人" value={bookKeeper} />
        <Line label="记账日期" value={bookKeeper && storageIn.bookKeepingDate} />
        {!!auditUserName && <Line label="审核人" value={auditUserName} badge={<StateBadge state={auditState} />} />}
        {isPurchase && auditState !== '发起审核' && <Line label="审核日期" value={storageIn.auditDate} empty="暂无" />}
      </Card>
    );
  }
}
