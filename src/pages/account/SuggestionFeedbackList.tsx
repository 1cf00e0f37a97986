/*
 * Lists the user's suggestions as cards, with a date filter above them. The class sets the path,
 * the id and the form's route, and builds each row from the buttons that the list base provides.
 * Whether a suggestion has a reply decides what its card shows and allows.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Badge, Card, DateFilter, Line, LongLine, OwnList } from '../../common';
import type { SuggestFeedbackDTO } from './records';

/** What the user suggested, with the operators' answers. */
export class SuggestionFeedbackList extends OwnList<SuggestFeedbackDTO> {
  override title = '意见反馈';
  override idKey = 'feedbackId' as const;
  override path = '/biz/suggest/feedback';
  override formRoute = 'SuggestionFeedbackAdd' as const;
  override addText = '新增反馈';
  protected override hasBackText = true;

  override renderFilters() {
    return (
      <View style={styles.filter}>
        <Text style={styles.text}>提交日期:</Text>
        <View style={styles.day}>
          <DateFilter label="提交日期" {...this.filter('qryStartTime')} />
        </View>
      </View>
    );
  }

  /**
   * A missing, null or empty reply counts as unanswered: the card then has a red badge and an edit
   * button. With a reply both go, two lines for the answer and its time appear, and deleting stays
   * possible.
   */
  override renderRow(feedback: SuggestFeedbackDTO) {
    const { feedbackContent, reply } = feedback;
    const buttons = (
      <>
        {this.deleteButton(feedback)}
        {!reply && this.editButton(feedback)}
      </>
    );
    return (
      <Card buttons={buttons}>
        <LongLine label="反馈" value={feedbackContent} badge={!reply && <Badge text="未回复" colour="red" />} />
        <Line label="提交时间" value={feedback.gmtCreated} />
        {reply && <Line label="回复" value={reply} />}
        {reply && <Line label="回复时间" value={feedback.gmtModified} />}
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  filter: { flexDirection: 'row', alignItems: 'center', paddingLeft: 10 },
  day: { flex: 1 },
  text: { fontSize: 16, lineHeight: 24 },
});
