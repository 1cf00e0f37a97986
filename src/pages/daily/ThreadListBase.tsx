import { StyleSheet, View } from 'react-native';
import { Badge, Card, Line, PagedListScreen, RowButton, type RouteName } from '../../common';
import { CommentButton } from './CommentButton';

/** One level of a thread: the comments on a record, or the answers to one comment. */
export abstract class ThreadListBase<Row extends { messageNum: number; gmtCreated: string }> extends PagedListScreen<
  Row,
  { [key: string]: unknown }
> {
  /** The keys of the record and of the comment that is answered. */
  abstract recordIdKey: string;
  abstract answeredIdKey: string;
  abstract contentKey: keyof Row & string;
  abstract writerKey: keyof Row & string;
  abstract writerLabel: string;
  abstract timeLabel: string;
  abstract listRoute: RouteName;
  /** What else a request tells. */
  type: object = {};

  /** Once answers are on show, what they answer stands under both keys: in next pages too. */
  protected override get parent() {
    const { [this.recordIdKey]: recordId = null, [this.answeredIdKey]: answeredId = null } = this.params;
    const isFirst = this.state.currentPage === 1;
    return {
      ...this.type,
      [this.recordIdKey]: isFirst ? recordId : (recordId ?? answeredId),
      [this.answeredIdKey]: answeredId,
    };
  }

  /** Comments come from here, answers from the rows. */
  override formParams(comment?: Row) {
    if (comment) return { [this.answeredIdKey]: comment[this.idKey] };
    return { [this.recordIdKey]: this.params[this.recordIdKey] };
  }

  override renderRightItem() {
    return this.params[this.answeredIdKey] ? null : super.renderRightItem();
  }

  /** How many are loaded. */
  override renderFloating() {
    return (
      <View style={styles.count}>
        <Badge text={String(this.state.dataSource.length)} />
      </View>
    );
  }

  private openAnswers(comment: Row) {
    const { callBackFunction: refresh } = this;
    this.open(this.listRoute, { [this.answeredIdKey]: comment[this.idKey], refresh } as never, { asNew: true });
  }

  override renderRow(comment: Row) {
    const buttons = (
      <>
        <CommentButton count={comment.messageNum} onPress={() => this.openAnswers(comment)} />
        <RowButton text="留言" look="edit" onPress={() => this.openForm(comment)} />
      </>
    );
    return (
      <Card buttons={buttons}>
        <Line label="留言内容" value={String(comment[this.contentKey] ?? '')} />
        <Line label={this.writerLabel} value={String(comment[this.writerKey] ?? '')} />
        <Line label={this.timeLabel} value={comment.gmtCreated} />
      </Card>
    );
  }
}

// Twice as wide as the badge can be, which takes up to half of what it stands in.
const styles = StyleSheet.create({
  count: { width: 120, marginTop: 18, alignItems: 'flex-end', pointerEvents: 'none' },
});
