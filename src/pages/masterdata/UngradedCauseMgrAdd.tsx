/*
 * Fixes the cause form to kind "P", the sorting of fired bricks.
 */
import { WasteCauseAddBase } from './WasteCauseAddBase';

export class UngradedCauseMgrAdd extends WasteCauseAddBase {
  override causeType = 'P' as const;
  override listRoute = 'UngradedCauseMgrList' as const;
  override listTitle = '废品原因';
}
