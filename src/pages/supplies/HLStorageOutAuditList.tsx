/*
 * Lists audit tasks on materials leaving the central store. A row is drawn from the task's first
 * storage-out document and offers its lines and the audit buttons; the screens opened from here
 * get callBackFunction as refresh to report back to the list.
 */
import { Badge, Line } from '../../common';
import { AnsweredListBase } from '../audits/AnsweredListBase';
import type { AuditNodeRecordDTO } from '../audits/records';
import { LinesButton } from './LinesButton';
import { amber } from './StateBadge';
import { TaskCard } from './TaskCard';

/** The user's tasks on materials that leave the central store. */
export class HLStorageOutAuditList extends AnsweredListBase {
  override title = '出库审核';

  override listPath() {
    return `${this.path}/storageOutAuditList`;
  }

  override renderRow(task: AuditNodeRecordDTO) {
    const [storageOut] = task.storageOutDTOList ?? [];
    // A task whose list is null or empty has nothing to show and gives an empty fragment; going on
    // would fail when storageOutId is read from undefined.
    if (!storageOut) return <></>;
    // Answering needs the task's recordId, the history its auditItemId.
    const { recordId, auditItemId } = task;
    const { storageOutId } = storageOut;
    const { callBackFunction: refresh } = this;
    const buttons = (
      <>
        <LinesButton onPress={() => this.open('HLStorageOutListDetail', { storageOutId, refresh })} />
        {this.auditButtons(
          task,
          () => this.open('HLStorageOutAudit', { recordId, applyAuditId: storageOutId, refresh }),
          () => this.open('HLStorageOutAuditDetail', { auditItemId, refresh }),
        )}
      </>
    );
    const head = (
      <>
        <Line label="出库科室" value={storageOut.departmentName} badge={<Badge text="物资出库" colour={amber} />} />
        <Line label="出库类型" value={storageOut.storageOutTypeName} />
        <Line label="出库日期" value={storageOut.storageOutDate} />
      </>
    );
    return (
      <TaskCard document={storageOut} buttons={buttons} head={head}>
        <Line label="运送人" value={storageOut.carrier} />
        <Line label="领用人" value={storageOut.recipient} />
      </TaskCard>
    );
  }
}
