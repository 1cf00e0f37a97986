import { WasteCauseListBase } from '../masterdata/WasteCauseListBase';

/** Why bricks are scrapped in drying. */
export class DryKoleWasteCauseMgrList extends WasteCauseListBase {
  override causeType = 'D' as const;
  override title = '废品原因';
  override formRoute = 'DryKoleWasteCauseMgrAdd' as const;
}
