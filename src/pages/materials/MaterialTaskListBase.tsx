/*
 * Shows each audit task as the card of a purchase, of a stock movement, or of both, by what the
 * task carries. renderRow takes the first entry of each list and hands it to the matching
 * renderer, which chooses the badge, the lines and the screens that the buttons open. Both cards
 * end with the same answer lines, and both pass callBackFunction on as `refresh` to the screens
 * they open.
 */
import { Badge, Card, hasTenantOption, Line } from '../../common';
import { AuditTaskListBase } from '../audits/AuditTaskListBase';
import type { AuditNodeRecordDTO } from '../audits/records';
import { materialTypeName } from './materialTypes';
import { PurchaseTerms } from './PurchaseTerms';
import type { MaterialInventoryDTO, MaterialPurchaseDTO } from './records';

/** The user's tasks on material that is bought, comes in or goes out. */
export abstract class MaterialTaskListBase extends AuditTaskListBase {
  /**
   * Read once, when the list is created.
   */
  private showsType = hasTenantOption('customTenantId');

  override listPath() {
    return `${this.path}/auditList`;
  }

  /** Answered tasks tell how, and what became of the item. */
  private renderAnswer({ auditResult }: AuditNodeRecordDTO, { auditState }: { auditState?: string }) {
    // An "I" task has no answer to show. Of the other values only "Y" reads as 同意; the rest read
    // as 驳回.
    if (auditResult === 'I') return null;
    return (
      <>
        <Line label="我的审核批复" value={auditResult === 'Y' ? '同意' : '驳回'} />
        <Line label="当前审核状态" value={auditState} />
      </>
    );
  }

  private renderPurchase(task: AuditNodeRecordDTO, purchase: MaterialPurchaseDTO) {
    // The two screens go by different ids: MaterialAudit gets the recordId, the history gets the
    // auditItemId together with its type code.
    const { recordId, auditItemId } = task;
    const { callBackFunction: refresh } = this;
    const buttons = this.auditButtons(
      task,
      () => this.open('MaterialAudit', { recordId, refresh }),
      () => this.open('MaterialAuditBacklogDetail', { auditItemId, auditTypeCode: 'MATERIAL_PURCHASE', refresh }),
    );
    // The submitter is named only on tasks past "I", whereas a movement's card names him in every
    // state.
    return (
      <Card buttons={buttons}>
        <Line label="原料类别" value={purchase.parentClassifyName} badge={<Badge text="原料采购" />} />
        <Line label="原料名称" value={purchase.classifyName} />
        <Line label="重量(吨)" value={purchase.amount} />
        <PurchaseTerms purchase={purchase} />
        {task.auditResult !== 'I' && <Line label="提交人" value={purchase.operator} />}
        <Line label="提交时间" value={purchase.gmtModified || purchase.gmtCreated} />
        {this.renderAnswer(task, purchase)}
      </Card>
    );
  }

  private renderMovement(task: AuditNodeRecordDTO, movement: MaterialInventoryDTO) {
    const { recordId, auditItemId } = task;
    const { inventoryId } = movement;
    const { callBackFunction: refresh } = this;
    // Anything but "I" is treated as outbound, and the type code, the badge and the 用料类型 line all
    // follow from this one test.
    const isInbound = movement.io === 'I';
    const auditTypeCode = isInbound ? 'MATERIAL_INVENTORY_I' : 'MATERIAL_INVENTORY_O';
    const buttons = this.auditButtons(
      task,
      () => this.open('MaterialInventoryAudit', { recordId, inventoryId, refresh }),
      () => this.open('InventoryAuditBacklogDetail', { auditItemId, auditTypeCode, refresh }),
    );
    const badge = <Badge text={isInbound ? '原料入库' : '原料出库'} />;
    return (
      <Card buttons={buttons}>
        <Line label="原料类别" value={movement.parentClassifyName} badge={badge} />
        <Line label="原料名称" value={movement.classifyName} />
        {this.showsType && !isInbound && <Line label="用料类型" value={materialTypeName(movement.materialType)} />}
        {!!movement.seriesName && <Line label="需求产品" value={movement.seriesName} />}
        <Line label="重量(吨)" value={movement.weight} />
        <Line label="提交人" value={movement.operator} />
        <Line label="提交时间" value={movement.gmtModified || movement.gmtCreated} />
        {this.renderAnswer(task, movement)}
      </Card>
    );
  }

  override renderRow(task: AuditNodeRecordDTO) {
    // A missing or empty list leaves the variable undefined, so no card is drawn for it. Entries
    // after the first are not shown.
    const [purchase] = task.materialPurchaseList ?? [];
    const [movement] = task.materialInventoryList ?? [];
    return (
      <>
        {purchase && this.renderPurchase(task, purchase)}
        {movement && this.renderMovement(task, movement)}
      </>
    );
  }
}
