/*
 * Lists the records of type 'O', whose cards leave out the tunnel line.
 */
import { DryKoleRecordListBase } from './DryKoleRecordListBase';

export class DryKoleOutMgrList extends DryKoleRecordListBase {
  override recordType = 'O' as const;
  override title = '出干燥洞';
  override noun = '条出洞记录';
  override formRoute = 'DryKoleOutMgrAdd' as const;
}
