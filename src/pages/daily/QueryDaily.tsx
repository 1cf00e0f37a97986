import { Badge, Card, Line, showToast, type Reply } from '../../common';
import { CommentButton } from './CommentButton';
import type { DailyDTO } from './records';
import { isScored, ReviewLines, Score, WorkLines } from './ReviewLines';
import { StaffQueryBase } from './StaffQueryBase';

export class QueryDaily extends StaffQueryBase<DailyDTO> {
  override title = '日报查询';
  override idKey = 'dailyId' as const;
  override path = '/biz/daily';
  override pageSize = 5;
  override exportKind = 'daily_query';
  override submitted = { dailyState: '0AA' };
  /** A list that is whole on show keeps its day. */
  override onPull = { resets: ['qryStartTime'], asks: [] } as const;

  /** Whether a next page has failed since the last that came. */
  private hasFailed = false;

  /** A next page that fails begins the list anew, once: so few rows ask for the next page by themselves. */
  override loadListCallBack(reply: Reply<DailyDTO>) {
    const isNext = this.state.currentPage > 1;
    super.loadListCallBack(reply);
    const fails = reply.code !== 200 || !this.pageOf(reply.data);
    if (!isNext || reply.code === 401) return;
    if (fails) {
      showToast(reply.message);
      if (!this.hasFailed) this.applyFilters({ qryStartTime: this.initialFilters().qryStartTime });
    }
    this.hasFailed = fails;
  }

  override renderRow(daily: DailyDTO) {
    const { dailyId: messageFkId, messageNum } = daily;
    const { callBackFunction: refresh } = this;
    const openMessages = () => this.open('DailyMessageList', { messageFkId, refresh });
    const mark = isScored(daily) ? <Score value={daily.auditScore} /> : <Badge text="未审核" />;
    return (
      <Card buttons={<CommentButton count={messageNum} onPress={openMessages} />}>
        <Line label="提交人" value={daily.userName} badge={mark} />
        <Line label="提交日期" value={daily.dailyDate} />
        <WorkLines daily={daily} />
        {isScored(daily) && <ReviewLines daily={daily} />}
      </Card>
    );
  }
}
