import { WasteCauseAdd } from './WasteCauseAdd';

export class UngradedCauseMgrAdd extends WasteCauseAdd {
  override causeType = 'P' as const;
  override listRoute = 'UngradedCauseMgrList' as const;

  override listTitle() {
    return '废品原因';
  }
}
