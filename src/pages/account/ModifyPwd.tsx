/*
 * Changes the password of a user whose login was answered with a demand for it. The login screen
 * passes the ids and the reserved phone number as params, and SmsCodeField gets its checks and its
 * request from here. After a successful save the user is logged out and has to log in with the new
 * password.
 */
import {
  getSuccessToastOpts,
  isMobileNumber,
  RecordFormScreen,
  showToast,
  TextField,
  type ApiResponse,
  type Check,
  type Routes,
} from '../../common';
import { SubmitButton } from './SubmitButton';
import { passwordChecks } from './passwords';
import { SmsCodeField } from './SmsCodeField';

interface PasswordFields {
  oldUserPwd: string;
  userPwd: string;
  confirmUserPwd: string;
  userNbr: string;
  verificationCode: string;
}

/** Shows enough of a phone number to recognise it. */
const masked = (number: string) => `${number.slice(0, -5)}****${number.slice(-1)}`;

/** The change of a password that is due before its user may log in. */
export class ModifyPwd extends RecordFormScreen<PasswordFields, Routes['ModifyPwd']> {
  protected override hasBackText = true;
  override title = '修改密码';
  override path = '/biz/user/account/change/pwd';
  override saveQuestion = '修改密码确认提交？';

  override initialRecord(): PasswordFields {
    return { oldUserPwd: '', userPwd: '', confirmUserPwd: '', userNbr: '', verificationCode: '' };
  }

  override checks(fields: PasswordFields): Check[] {
    // The userId names whose password changes, so a screen opened without it can't save.
    return [[!this.params.userId, '参数错误，请返回重新进入'], ...passwordChecks(fields)];
  }

  /**
   * Takes no fields but reads the state when called, so it sees the number as typed by then.
   */
  private smsChecks = (): Check[] => {
    const { userNbr } = this.state.fields;
    const { tenantId } = this.params;
    // The typed number is held against the reserved one only if that is a mobile number itself; a
    // missing or other one sets no limit. For 13812345678 the message shows 138123****8.
    const reserved = this.params.userNbr ?? '';
    return [
      [!tenantId, '请指定租户'],
      [!userNbr, '请输入电话'],
      [!isMobileNumber(userNbr), '电话格式错误'],
      [isMobileNumber(reserved) && reserved !== userNbr, `与预留的号码不一致(${masked(reserved)})`],
    ];
  };

  private smsRequest = () => {
    const { userNbr } = this.state.fields;
    // The const keeps the type at 'M' instead of widening it to string.
    return { accNbr: userNbr, moduleCode: 'M' as const, tenantId: this.params.tenantId };
  };

  override saveBody({ oldUserPwd, userPwd }: PasswordFields) {
    // The id comes from the params because loginCallBack opens this screen without setting
    // constants.loginUser.
    return { oldUserPwd, userPwd, modifyPWDUserId: this.params.userId };
  }

  override saveRecordCallBack(reply: ApiResponse) {
    // Any other code only shows its message, so the form stays open with what was typed.
    if (reply.code !== 200) return showToast(reply.message);
    showToast(getSuccessToastOpts('密码修改完成，使用新密码重新登录'));
    this.logout();
  }

  override renderButtons() {
    return <SubmitButton text="修改密码" isBusy={this.isSaving} onPress={this.saveRecord} />;
  }

  override renderFields() {
    return (
      <>
        <TextField label="当前密码" required secureTextEntry {...this.field('oldUserPwd')} />
        <TextField label="新密码" required secureTextEntry {...this.field('userPwd')} />
        <TextField label="确认密码" required secureTextEntry {...this.field('confirmUserPwd')} />
        <TextField label="电话" required numeric {...this.field('userNbr')} />
        <SmsCodeField checks={this.smsChecks} request={this.smsRequest} {...this.field('verificationCode')} />
      </>
    );
  }
}
