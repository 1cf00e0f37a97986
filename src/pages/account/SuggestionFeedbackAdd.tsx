/*
 * Takes a suggestion as one multi-line text, for a new record or an existing one. The class
 * supplies the path, the wording, the check and the field, and leaves loading and saving to the
 * form base.
 */
import { RecordFormScreen, TextField, type Check, type RouteName, type Routes } from '../../common';

interface FeedbackFields {
  feedbackContent: string;
}

export class SuggestionFeedbackAdd extends RecordFormScreen<FeedbackFields, Routes['SuggestionFeedbackAdd']> {
  override noun = '意见反馈';
  override idKey = 'feedbackId' as const;
  override path = '/biz/suggest/feedback';
  override listRoute?: RouteName = 'SuggestionFeedbackList';
  override listTitle = '查看反馈';
  override saveText = '提交';
  override savedText = '提交完成';
  hint = '请输入意见反馈';

  /**
   * Empty for a new suggestion; an existing one gets the word for editing.
   */
  override get operate(): string {
    return this.isNew ? '' : '编辑';
  }

  override initialRecord(): FeedbackFields {
    return { feedbackContent: '' };
  }

  override checks(feedback: FeedbackFields): Check[] {
    return [[!feedback.feedbackContent, '请输入意见反馈']];
  }

  override renderFields() {
    const look = { placeholder: this.hint, style: { height: 255 } };
    return <TextField label="意见反馈" required multiline {...look} {...this.field('feedbackContent')} />;
  }
}
