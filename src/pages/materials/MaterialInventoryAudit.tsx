/*
 * Shows an arrival or outbound of material to the auditor who has to answer it. The base class
 * finds the movement by the two keys and sends the answer; here only its details are drawn, as
 * fixed fields. Unlike the audit of purchases it asks for no additions.
 */
import { Field, Pictures, TextField } from '../../common';
import { AuditAnswerBase } from '../audits/AuditAnswerBase';
import type { MaterialInventoryDTO } from './records';

export class MaterialInventoryAudit extends AuditAnswerBase<MaterialInventoryDTO> {
  override itemKey = 'materialInventoryList' as const;
  override itemIdKey = 'inventoryId' as const;
  override answerPath = '/inventoryAuditAdd';

  /**
   * The movement is typed as partial, so the standing fields fall back to an empty string, while
   * the product and the pictures are left out when there are none.
   */
  override renderItem(movement: Partial<MaterialInventoryDTO>) {
    const { compressFileList: files } = movement;
    return (
      <>
        <TextField label="原料类别" required fixed value={movement.parentClassifyName ?? ''} />
        <TextField label="原料名称" required fixed value={movement.classifyName ?? ''} />
        {!!movement.seriesName && <TextField label="需求产品" required fixed value={movement.seriesName} />}
        <TextField label="采购重量" required fixed value={movement.weight ?? ''} />
        {!!files?.length && (
          <Field label="附件">
            <Pictures files={files} />
          </Field>
        )}
      </>
    );
  }
}
