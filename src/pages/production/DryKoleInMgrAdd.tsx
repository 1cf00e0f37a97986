/*
 * Sets recordType 'I', so the base form loads, shows and requires a tunnel.
 */
import { DryKoleRecordAddBase } from './DryKoleRecordAddBase';

export class DryKoleInMgrAdd extends DryKoleRecordAddBase {
  override recordType = 'I' as const;
  override noun = '进洞';
  override listRoute = 'DryKoleInMgrList' as const;
  override listTitle = '进干燥洞';
}
