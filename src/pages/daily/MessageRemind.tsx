/*
 * Lists the reminders of the logged-in user and shows one in full in a dialog. The kinds table
 * turns a reminder's messageFkType into its label, sentence and dialog lines, so rows and dialog
 * share one source of wording. Opening a reminder draws the dialog from the row at once, fetches
 * the commented record if its kind names one, and marks an unread reminder as read. The fetched
 * record is kept in an instance field, not in state, and needs a forced redraw.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import {
  Badge,
  Card,
  Chips,
  constants,
  Dialog,
  httpPost,
  Line,
  LongLine,
  PagedListScreen,
  RowButton,
  type Option,
  type Routes,
} from '../../common';
import type { DailyDTO, HarvestDTO, MessageRemindDTO } from './records';
import { WorkLines } from './ReviewLines';

const detailIcon = require('../../assets/icon/iconfont/show.png');

/**
 * The null of 全部 is also the start value of the filter, so the screen opens with every reminder.
 */
const flags: Option<string | null>[] = [
  { value: null, label: '全部' },
  { value: '0', label: '未读' },
  { value: '1', label: '已读' },
];

/**
 * A sentence has only the row to work with. The dialog's lines also get the record named by
 * source, which is why a kind without a source must find everything in the reminder itself.
 */
interface Kind {
  label: string;
  sentence: (reminder: MessageRemindDTO) => string;
  /** The dialog's title. */
  title: string;
  /** The record behind a comment, which the dialog shows once it has come. */
  source?: (reminder: MessageRemindDTO) => [path: string, body: object] | null | undefined;
  /**
   * loaded is {} until the fetch is answered, and stays so if nothing is fetched, so the lines
   * must cope with absent fields.
   */
  renderLines: (reminder: MessageRemindDTO, loaded: Partial<DailyDTO & HarvestDTO>) => ReactNode;
}

/**
 * The writer is shown for kinds A and D. Kind B leaves it out, as its sentence speaks of a report
 * the reader handed in.
 */
const DailyText = ({ daily, hasWriter }: { daily: Partial<DailyDTO>; hasWriter?: boolean }) => (
  <>
    <Line label="提交日期" value={daily.dailyDate} empty="" />
    {hasWriter && <Line label="提交人" value={daily.userName} empty="" />}
    <WorkLines daily={daily} finished="完成工作" />
  </>
);

/**
 * Kind C draws this with an empty object first and with the post once it has come; kind E has the
 * post in the reminder.
 */
const HarvestText = ({ harvest }: { harvest: Partial<HarvestDTO> }) => (
  <>
    <Line label="标题" value={harvest.harvestTitle} empty="" />
    <LongLine label="内容" value={harvest.harvestContent} empty="" />
  </>
);

interface CommentTextProps {
  writer?: string;
  content?: string;
  time?: string;
}

/**
 * Takes plain values instead of a record, because the comments of kinds C and D name their writer
 * and content differently.
 */
const CommentText = ({ writer, content, time }: CommentTextProps) => (
  <>
    <Line label="留言人" value={writer} />
    <Line label="留言内容" value={content} />
    <Line label="留言时间" value={time} />
  </>
);

/** What each kind of reminder says, in its row and in full. */
const kinds: { [messageFkType: string]: Kind | undefined } = {
  A: {
    label: '待审核',
    // Missing parts become '' so that the text never says undefined. Without a report it reads
    // 的日报需要您审核，请及时查看！
    sentence: ({ zqDailyAuditTaskDTO: task }) =>
      `${task?.zqDailyDTO?.userName ?? ''}${task?.zqDailyDTO?.dailyDate ?? ''}的日报需要您审核，请及时查看！`,
    title: '待审核日报',
    renderLines: ({ zqDailyAuditTaskDTO: task }) => <DailyText daily={task?.zqDailyDTO ?? {}} hasWriter />,
  },
  B: {
    label: '日报审核',
    sentence: ({ zqDailyDTO: daily }) => `您${daily?.dailyDate ?? ''}提交的日报已审核完成`,
    title: '审核完成的日报',
    renderLines: ({ zqDailyDTO: daily }) => (
      <>
        <DailyText daily={daily ?? {}} />
        <Line label="审核人" value={daily?.auditOperator} />
        <Line label="审核得分" value={daily?.auditScore} />
        <Line label="审核意见" value={daily?.auditOpinion} />
        <Line label="审核时间" value={daily?.auditTime} />
      </>
    ),
  },
  C: {
    label: '成果留言',
    sentence: ({ zqHarvestDiscussDTO: entry }) => `${entry?.discussOperatorName ?? ''}给您的成果留言了`,
    title: '成果留言',
    // A reminder without its comment gives undefined or null here, and openKind then fetches
    // nothing.
    source: ({ zqHarvestDiscussDTO: entry }) => entry && ['/biz/harvest/get', { harvestId: entry.harvestId }],
    renderLines: ({ zqHarvestDiscussDTO: entry }, harvest) => (
      <>
        <HarvestText harvest={harvest} />
        <CommentText writer={entry?.discussOperatorName} content={entry?.discussContent} time={entry?.gmtCreated} />
      </>
    ),
  },
  D: {
    label: '日报留言',
    sentence: ({ portalMessageBoardDTO: entry }) => `${entry?.operatorName ?? ''}给您的日报留言了`,
    title: '日报留言',
    // The comment's messageFkId is the id of the report it belongs to, so it is sent as dailyId.
    source: ({ portalMessageBoardDTO: entry }) => entry && ['/biz/daily/get', { dailyId: entry.messageFkId }],
    renderLines: ({ portalMessageBoardDTO: entry }, daily) => (
      <>
        <DailyText daily={daily} hasWriter />
        <CommentText writer={entry?.operatorName} content={entry?.messageContent} time={entry?.gmtCreated} />
      </>
    ),
  },
  E: {
    label: '成果评优',
    sentence: ({ zqHarvestDTO: harvest }) => `您的成果被${harvest?.scoreOperator ?? ''}评为优秀`,
    title: '优秀成果',
    renderLines: ({ zqHarvestDTO: harvest }) => (
      <>
        <HarvestText harvest={harvest ?? {}} />
        <Line label="操作人" value={harvest?.scoreOperator} />
        <Line label="评优时间" value={harvest?.scoreTime} />
      </>
    ),
  },
};

export class MessageRemind extends PagedListScreen<
  MessageRemindDTO,
  Routes['MessageRemind'],
  { messageFlag: string | null }
> {
  override title = '消息提醒';
  override idKey = 'messageId' as const;
  override path = '/biz/portal/message/remind';

  /** What the open dialog has loaded. */
  private loaded: Partial<DailyDTO & HarvestDTO> = {};

  override initialFilters() {
    return { messageFlag: null as string | null };
  }

  override requestFilters() {
    // The user's id comes after the filters and is read at each request, so it follows the current
    // login.
    return { ...this.state.filters, messageToUserId: constants.loginUser?.userId };
  }

  /** The personal centre counts the unread ones anew. */
  override whenLeft() {
    // Does nothing when the opener passed no refresh.
    this.params.refresh?.();
  }

  override renderFilters() {
    return <Chips options={flags} {...this.filter('messageFlag')} />;
  }

  private showDetail(reminder: MessageRemindDTO) {
    // A type that the table lacks gives undefined: no dialog opens, but an unread reminder is
    // still marked as read.
    const kind = kinds[reminder.messageFkType];
    if (kind) this.openKind(kind, reminder);
    if (reminder.messageFlag === '0') this.markRead(reminder);
  }

  private openKind({ title, source, renderLines }: Kind, reminder: MessageRemindDTO) {
    // Has to come before the dialog opens, or the new dialog would first show the record of the
    // reminder opened before.
    this.loaded = {};
    // The content is a function that reads this.loaded each time it runs. Passing the lines
    // ready-made would freeze them at the empty record.
    this.openDialog((close) => (
      <Dialog title={title} onClose={() => this.closeDetail(close)}>
        {renderLines(reminder, this.loaded)}
      </Dialog>
    ));
    const asked = source?.(reminder);
    if (!asked) return;
    const [path, body] = asked;
    // Assigning the field does not redraw anything by itself, hence the forced update after it.
    const show = (record: Partial<DailyDTO & HarvestDTO>) => {
      this.loaded = record;
      this.forceUpdate();
    };
    this.fetchData(path, body, show, undefined, 'dialog');
  }

  /**
   * The reload waits for the closing because markRead only changes the row in place. Under 未读 the
   * row therefore stays in the list while its dialog is open.
   */
  private closeDetail(close: () => void) {
    close();
    // What was just read leaves the unread ones.
    if (this.state.filters.messageFlag === '0') this.callBackFunction();
  }

  private markRead({ messageId }: MessageRemindDTO) {
    httpPost(`${this.path}/modify`, { messageId, messageFlag: '1' }, (reply) => {
      // An expired login is reported; after other failures the row just keeps its unread flag, as
      // only a confirmed change reaches it.
      if (reply.code === 401) this.showFailure(reply);
      else if (reply.code === 200 && reply.data) this.changeRow(messageId, { messageFlag: '1' });
    });
  }

  override renderRow(reminder: MessageRemindDTO) {
    // For a type that the table lacks, the card holds just the time and the button.
    const kind = kinds[reminder.messageFkType];
    const isUnread = reminder.messageFlag === '0';
    return (
      <Card
        buttons={<RowButton text="详情" look="detail" icon={detailIcon} onPress={() => this.showDetail(reminder)} />}
      >
        {kind && (
          <>
            <View style={styles.head}>
              <Text style={styles.label}>{kind.label}</Text>
              {isUnread && <Badge text="1" colour="red" />}
            </View>
            <Text style={styles.text}>{kind.sentence(reminder)}</Text>
          </>
        )}
        <Text style={styles.text}>{reminder.gmtCreated}</Text>
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: 16, lineHeight: 28, fontWeight: 'bold' },
  text: { fontSize: 16, lineHeight: 28 },
});
