import { WasteCauseList } from './WasteCauseList';

/** Why fired bricks are sorted out. */
export class UngradedCauseMgrList extends WasteCauseList {
  override causeType = 'P' as const;
  override title = '废品原因';
  override formRoute = 'UngradedCauseMgrAdd' as const;
}
