/*
 * Shows the user's own reports, with day filter and export from the base class. The state of a
 * report decides its card: a draft has neither sharing nor comments, a submitted one has both, and
 * a scored one also shows the opinion and the time of the audit.
 */
import { Badge, Card, Line, RowButton } from '../../common';
import { CommentButton } from './CommentButton';
import { ExportedListBase } from './ExportedListBase';
import type { DailyDTO } from './records';
import { isScored, Opinion, Score, WorkLines } from './ReviewLines';
import { SharePanel } from './SharePanel';

export class DailyList extends ExportedListBase<DailyDTO> {
  override title = '我的日报';
  override idKey = 'dailyId' as const;
  override path = '/biz/daily';
  override formRoute = 'DailyAdd' as const;
  override exported: [string, string] = ['daily', '查询的日报'];

  private share = (daily: DailyDTO) =>
    this.openDialog((close) => <SharePanel screen={this} daily={daily} onClose={close} />);

  /**
   * The score is tested first, so the badge is left for reports without one: '0BB' reads as a
   * draft, any other state as not yet audited.
   */
  private mark(daily: DailyDTO) {
    if (isScored(daily)) return <Score value={daily.auditScore} />;
    return <Badge text={daily.dailyState === '0BB' ? '草稿' : '未审核'} />;
  }

  override renderRow(daily: DailyDTO) {
    // Renamed because DailyMessageList knows its record by messageFkId.
    const { dailyId: messageFkId, messageNum } = daily;
    const isDraft = daily.dailyState === '0BB';
    // The flag given to rowButtons turns true once the report is scored or past the user's edit
    // limit; with no limit set, age never counts.
    const buttons = (
      <>
        {this.rowButtons(daily, isScored(daily) || this.isTooOld(daily))}
        {!isDraft && (
          <>
            <RowButton text="分享" look="detail" onPress={() => this.share(daily)} />
            <CommentButton count={messageNum} onPress={() => this.open('DailyMessageList', { messageFkId })} />
          </>
        )}
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="提交日期" value={daily.dailyDate} badge={this.mark(daily)} />
        <WorkLines daily={daily} />
        {!isDraft && <Line label="审核人" value={daily.auditOperator} empty="" />}
        {isScored(daily) && (
          <>
            <Opinion value={daily.auditOpinion} />
            <Line label="审核时间" value={daily.auditTime} />
          </>
        )}
      </Card>
    );
  }
}
