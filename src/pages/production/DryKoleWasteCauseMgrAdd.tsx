/*
 * Adds waste causes of type 'D', the type the drying record forms use.
 */
import { WasteCauseAddBase } from '../masterdata/WasteCauseAddBase';

export class DryKoleWasteCauseMgrAdd extends WasteCauseAddBase {
  override causeType = 'D' as const;
  override listRoute = 'DryKoleWasteCauseMgrList' as const;
  override listTitle = '废品原因';
}
