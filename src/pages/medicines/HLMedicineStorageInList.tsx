/*
 * Lists the storage-ins with their supplier, pharmacy and state of review. Each card leads to the
 * saved lines of its document, and the routes named here lead to the form and to the audit
 * history. The remaining buttons and the loading come from the base, which is told the path and
 * the id.
 */
import { Card, Line } from '../../common';
import { CentralListBase } from '../supplies/CentralListBase';
import { StateBadge } from '../supplies/StateBadge';
import type { HlMedicineStorageInDTO } from './records';

/** What suppliers brought into the pharmacies. */
export class HLMedicineStorageInList extends CentralListBase<HlMedicineStorageInDTO> {
  override title = '药品入库';
  override noun = '条药品入库记录';
  override idKey = 'storageInId' as const;
  override path = '/biz/hl/medicine/storage/in';
  override formRoute = 'HLMedicineStorageInAdd' as const;
  override historyRoute = 'HLMedicineStorageInAuditDetail' as const;

  /**
   * Overrides the list address alone; path itself stays the common stem.
   */
  override listPath() {
    return `${this.path}/storageInList`;
  }

  override renderRow(storageIn: HlMedicineStorageInDTO) {
    const { storageInId, bookKeeper, currentAuditUserId, auditUserName, auditState } = storageIn;
    // Passes this list's own callback along, so the lines screen can have the list brought up to
    // date.
    const openLines = () => this.open('HLMedicineStorageInDetailList', { storageInId, refresh: this.callBackFunction });
    // The booking date depends on the bookkeeper and not on itself, so both rows appear or stay
    // away together. The reviewer's row with its badge needs a reviewer's id.
    return (
      <Card buttons={this.documentButtons(storageIn, openLines)}>
        <Line label="供货单位" value={storageIn.supplierName} />
        <Line label="入库日期" value={storageIn.storageInDate} />
        <Line label="入库药房" value={storageIn.pharmacyName} />
        <Line label="药房位置" value={storageIn.pharmacyAddr} empty="尚未完善" />
        <Line label="所属院区" value={storageIn.hospitalName} />
        <Line label="经办人" value={storageIn.operator} />
        <Line label="单据备注" value={storageIn.receiptRemark} />
        {!!bookKeeper && <Line label="记账人" value={bookKeeper} />}
        {!!bookKeeper && <Line label="记账日期" value={storageIn.bookKeepingDate} />}
        {!!currentAuditUserId && (
          <Line label="审核人" value={auditUserName} badge={<StateBadge state={auditState} />} />
        )}
      </Card>
    );
  }
}
