/*
 * Adapts SuggestionFeedbackAdd with its own texts and look, and without a list route.
 */
import { SuggestionFeedbackAdd } from '../account/SuggestionFeedbackAdd';

export class Feedback extends SuggestionFeedbackAdd {
  override title = '意见反馈';
  override listRoute = undefined;
  override saveText = '保存';
  override isWhite = true;
  override hint = '必填 请输入';
}
