import { SuggestionFeedbackAdd } from '../account/SuggestionFeedbackAdd';

export class Feedback extends SuggestionFeedbackAdd {
  override saveText = '保存';
  override isWhite = true;
  override hint = '必填 请输入';

  override get operate() {
    return '';
  }

  override renderRightItem() {
    return null;
  }
}
