/*
 * Sets up the shared comment thread for posts: endpoint, routes, row keys and labels, with no
 * logic of its own.
 */
import type { HarvestDiscussDTO } from './records';
import { ThreadListBase } from './ThreadListBase';

export class HarvestDiscussList extends ThreadListBase<HarvestDiscussDTO> {
  override title = '成果圈留言';
  override idKey = 'discussId' as const;
  override path = '/biz/harvest/discuss';
  override listRoute = 'HarvestDiscussList' as const;
  override formRoute = 'HarvestDiscussAdd' as const;
  override recordIdKey = 'harvestId';
  /**
   * HarvestDiscussAdd reads its params under this same key, so the two have to change together.
   */
  override answeredIdKey = 'parentDiscussId';
  override contentKey = 'discussContent' as const;
  override writerKey = 'discussOperatorName' as const;
  override writerLabel = '提交人';
  override timeLabel = '提交时间';
}
