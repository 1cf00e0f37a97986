/*
 * Narrows the shared task list to audits whose result is `I`.
 */
import { MaterialTaskListBase } from './MaterialTaskListBase';

export class MaterialAuditBacklogList extends MaterialTaskListBase {
  override title = '我的待办';

  override answered() {
    return { auditResult: 'I' };
  }
}
