/*
 * Adapts ResetPwd by overriding its button text, look and input props, which hide what is typed.
 */
import { ResetPwd } from '../account/ResetPwd';

export class ChangePassword extends ResetPwd {
  override saveText = '保存';
  override isWhite = true;
  override inputs = { secureTextEntry: true, placeholder: '必填 请输入' };
}
