import { WasteCauseListBase } from './WasteCauseListBase';

/** Why fired bricks are sorted out. */
export class UngradedCauseMgrList extends WasteCauseListBase {
  override causeType = 'P' as const;
  override title = '废品原因';
  override formRoute = 'UngradedCauseMgrAdd' as const;
}
