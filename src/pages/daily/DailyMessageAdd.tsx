/*
 * Sets up the thread form for comments on a daily report, with the same type and keys as
 * DailyMessageList.
 */
import { ThreadFormBase } from './ThreadFormBase';

export class DailyMessageAdd extends ThreadFormBase {
  override title = '日报留言';
  override path = '/biz/portal/message/board/add';
  override type = { messageFkType: 'D' };
  override recordIdKey = 'messageFkId';
  override answeredIdKey = 'parentMessageId';
  override contentKey = 'messageContent';
}
