/*
 * Lists audit tasks on arrivals, with one card layout for materials and another for medicines.
 * renderRow looks at which document list the task carries and hands its first document to the
 * matching method. Both methods build a button to the document's lines and the audit buttons, and
 * the screens opened get the same refresh callback to report back to this list.
 */
import { Badge, Line } from '../../common';
import { AnsweredListBase } from '../audits/AnsweredListBase';
import type { AuditNodeRecordDTO } from '../audits/records';
import type { HlMedicineStorageInDTO } from '../medicines/records';
import { LinesButton } from './LinesButton';
import type { HlStorageInDTO } from './records';
import { amber } from './StateBadge';
import { TaskCard } from './TaskCard';

/** The user's tasks on materials and medicines that come in. */
export class HLStorageInAuditList extends AnsweredListBase {
  override title = '入库审核';

  override listPath() {
    return `${this.path}/storageInAuditList`;
  }

  private renderMaterials(task: AuditNodeRecordDTO, storageIn: HlStorageInDTO) {
    // recordId goes along when the task is answered, auditItemId when its history is opened;
    // applyAuditId carries the document's own id.
    const { recordId, auditItemId } = task;
    const { storageInId, storageOutFlag } = storageIn;
    const { callBackFunction: refresh } = this;
    const buttons = (
      <>
        <LinesButton onPress={() => this.open('HLStorageInListDetail', { storageInId, refresh })} />
        {this.auditButtons(
          task,
          () => this.open('HLStorageInAudit', { recordId, applyAuditId: storageInId, refresh }),
          () => this.open('HLStorageInAuditDetail', { auditItemId, refresh }),
        )}
      </>
    );
    const badge = storageOutFlag === 'M' ? <Badge text="物资入库" colour={amber} /> : <Badge text="科室出库" />;
    // Goods that were given back name who gave them, so backPeople comes first and supplierName
    // fills in when it is empty or null.
    const head = (
      <>
        <Line label="供货单位" value={storageIn.backPeople || storageIn.supplierName} badge={badge} />
        <Line label="入库日期" value={storageIn.storageInDate} />
      </>
    );
    return <TaskCard document={storageIn} buttons={buttons} head={head} />;
  }

  /**
   * The medicine routes must be used here, as storageInId is the id of a medicine arrival and not
   * of a material one.
   */
  private renderMedicines(task: AuditNodeRecordDTO, storageIn: HlMedicineStorageInDTO) {
    const { recordId, auditItemId } = task;
    const { storageInId } = storageIn;
    const { callBackFunction: refresh } = this;
    const buttons = (
      <>
        <LinesButton onPress={() => this.open('HLMedicineStorageInDetailList', { storageInId, refresh })} />
        {this.auditButtons(
          task,
          () => this.open('HLMedicineStorageInAudit', { recordId, applyAuditId: storageInId, refresh }),
          () => this.open('HLMedicineStorageInAuditDetail', { auditItemId, refresh }),
        )}
      </>
    );
    const head = (
      <>
        <Line label="供货单位" value={storageIn.supplierName} badge={<Badge text="药品入库" />} />
        <Line label="入库日期" value={storageIn.storageInDate} />
        <Line label="入库药房" value={storageIn.pharmacyName} />
        <Line label="所属院区" value={storageIn.hospitalName} />
      </>
    );
    return <TaskCard document={storageIn} buttons={buttons} head={head} />;
  }

  override renderRow(task: AuditNodeRecordDTO) {
    // A missing or null list becomes an empty one, so that materials is undefined and its card is
    // left out; a task with neither document draws an empty row.
    const [materials] = task.storageInDTOList ?? [];
    const [medicines] = task.medicineStorageInDTOList ?? [];
    return (
      <>
        {materials && this.renderMaterials(task, materials)}
        {medicines && this.renderMedicines(task, medicines)}
      </>
    );
  }
}
