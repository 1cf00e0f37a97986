/*
 * Turns the backlog's filter round, leaving out the result `I`.
 */
import { MaterialTaskListBase } from './MaterialTaskListBase';

export class MaterialAuditDoneList extends MaterialTaskListBase {
  override title = '我的已办';

  override answered() {
    return { excludeAuditResult: 'I' };
  }
}
