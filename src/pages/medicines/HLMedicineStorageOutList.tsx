/*
 * Lists what was dispensed, one card for each record with its patient, diagnosis, doctor and
 * pharmacy. A card offers the saved lines and deletion, and no way to edit, while new records go
 * through the form route. It builds on the general paged list and not on the base of the
 * storage-ins, so reviewer and audit history play no part here.
 */
import { Card, Line, PagedListScreen, RowButton } from '../../common';
import type { HlMedicineStorageOutDTO } from './records';

/** What the pharmacies gave to patients. */
export class HLMedicineStorageOutList extends PagedListScreen<HlMedicineStorageOutDTO> {
  override title = '药品出库';
  override noun = '出库信息';
  override idKey = 'storageOutId' as const;
  override path = '/biz/hl/medicine/storage/out';
  override formRoute = 'HLMedicineStorageOutAdd' as const;

  private renderButtons(dispensing: HlMedicineStorageOutDTO) {
    const { storageOutId } = dispensing;
    // Handed on under the name the lines screen expects, so that it can call back to this list.
    const { callBackFunction: refresh } = this;
    const openLines = () => this.open('HLMedicineStorageOutDetailList', { storageOutId, refresh });
    return (
      <>
        <RowButton text="详情" look="detail" onPress={openLines} />
        {this.deleteButton(dispensing)}
      </>
    );
  }

  override renderRow(dispensing: HlMedicineStorageOutDTO) {
    return (
      <Card buttons={this.renderButtons(dispensing)}>
        <Line label="出库日期" value={dispensing.storageOutDate} />
        <Line label="姓名" value={dispensing.sickPersonName} />
        <Line label="性别" value={dispensing.gender === 'M' ? '男' : '女'} />
        <Line label="年龄" value={dispensing.sickPersonAge} />
        <Line label="医疗诊断" value={dispensing.diagnosisResult} />
        <Line label="开立医生" value={dispensing.doctorName} />
        <Line label="药房名称" value={dispensing.pharmacyName} />
        <Line label="药房位置" value={dispensing.pharmacyAddr} empty="尚未完善" />
        <Line label="所属院区" value={dispensing.hospitalName} />
      </Card>
    );
  }
}
