/*
 * Names the endpoint and keys with which ThreadFormBase turns the typed text and the route's
 * params into a comment on a post.
 */
import { ThreadFormBase } from './ThreadFormBase';

export class HarvestDiscussAdd extends ThreadFormBase {
  override title = '留言';
  override path = '/biz/harvest/discuss/add';
  override recordIdKey = 'harvestId';
  override answeredIdKey = 'parentDiscussId';
  override contentKey = 'discussContent';
}
