/*
 * Sets up the thread list for the comments on one daily report; loading and layout are left to the
 * base class.
 */
import type { MessageBoardDTO } from './records';
import { ThreadListBase } from './ThreadListBase';

export class DailyMessageList extends ThreadListBase<MessageBoardDTO> {
  override title = '日报留言';
  override idKey = 'messageId' as const;
  override path = '/biz/portal/message/board';
  override listRoute = 'DailyMessageList' as const;
  override formRoute = 'DailyMessageAdd' as const;
  override type = { messageFkType: 'D' };
  /**
   * DailyList opens this screen with the report's dailyId under this name.
   */
  override recordIdKey = 'messageFkId';
  override answeredIdKey = 'parentMessageId';
  override contentKey = 'messageContent' as const;
  override writerKey = 'operatorName' as const;
  override writerLabel = '留言人';
  override timeLabel = '留言时间';
}
