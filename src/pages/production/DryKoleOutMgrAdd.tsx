/*
 * Sets recordType 'O', so the base form neither loads nor asks for a tunnel.
 */
import { DryKoleRecordAddBase } from './DryKoleRecordAddBase';

export class DryKoleOutMgrAdd extends DryKoleRecordAddBase {
  override recordType = 'O' as const;
  override noun = '出洞';
  override listRoute = 'DryKoleOutMgrList' as const;
  override listTitle = '出干燥洞';
}
