import { StyleSheet, Text, View } from 'react-native';
import { Badge, Card, constants, DateFilter, HeadText, Line, PagedListScreen } from '../../common';
import type { SuggestFeedbackDTO } from './records';

interface Filters {
  qryStartTime: string;
}

/** What the user suggested, with the operators' answers. */
export class SuggestionFeedbackList extends PagedListScreen<SuggestFeedbackDTO, undefined, Filters> {
  override title = '意见反馈';
  override idKey = 'feedbackId' as const;
  override path = '/biz/suggest/feedback';
  override formRoute = 'SuggestionFeedbackAdd' as const;

  override initialFilters(): Filters {
    return { qryStartTime: '' };
  }

  override requestFilters() {
    return { userId: constants.loginUser?.userId, qryStartTime: this.state.filters.qryStartTime || null };
  }

  override deleteQuestion() {
    return '您确定要删除吗？';
  }

  override renderLeftItem() {
    return <HeadText text="返回" onPress={this.close} />;
  }

  override renderRightItem() {
    return <HeadText text="新增反馈" onPress={() => this.openForm()} />;
  }

  override renderFilters() {
    return (
      <View style={styles.filter}>
        <Text style={styles.label}>提交日期:</Text>
        <View style={styles.day}>
          <DateFilter label="提交日期" {...this.filter('qryStartTime')} />
        </View>
      </View>
    );
  }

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
        <Line label="反馈" empty="" badge={!reply && <Badge text="未回复" colour="red" />} />
        <Text style={styles.text}>{feedbackContent}</Text>
        <Line label="提交时间" value={feedback.gmtCreated} />
        {reply && <Line label="回复" value={reply} />}
        {reply && <Line label="回复时间" value={feedback.gmtModified} />}
      </Card>
    );
  }
}

const styles = StyleSheet.create({
  filter: { flexDirection: 'row', alignItems: 'center', paddingLeft: 10 },
  label: { marginTop: 10, fontSize: 16 },
  day: { flex: 1 },
  text: { fontSize: 16, lineHeight: 24 },
});
