/*
 * Lists the records of type 'I', whose cards also show the tunnel's name.
 */
import { DryKoleRecordListBase } from './DryKoleRecordListBase';

export class DryKoleInMgrList extends DryKoleRecordListBase {
  override recordType = 'I' as const;
  override title = '进干燥洞';
  override noun = '条进洞记录';
  override formRoute = 'DryKoleInMgrAdd' as const;
}
