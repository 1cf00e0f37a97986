/*
 * Changes the password of the logged-in user. The form takes the current password once and the new
 * one twice, `checks` compares them, and `saveBody` picks what the server gets. A reply with code
 * 200 ends in a logout, so the user has to log in with the new password.
 */
import type { TextInputProps } from 'react-native';
import {
  getSuccessToastOpts,
  RecordFormScreen,
  showToast,
  TextField,
  type ApiResponse,
  type Check,
} from '../../common';
import { passwordChecks } from './passwords';

interface PasswordFields {
  oldUserPwd: string;
  userPwd: string;
  confirmUserPwd: string;
}

/** The login user's own password; a change ends the login. */
export class ResetPwd extends RecordFormScreen<PasswordFields> {
  override title = '修改密码';
  override path = '/biz/user/account/change/pwd';
  override saveText = '确定';
  override saveQuestion = '您确定要修改密码吗？';
  /** What the three inputs have in common. */
  inputs: TextInputProps = { secureTextEntry: true };

  override initialRecord(): PasswordFields {
    return { oldUserPwd: '', userPwd: '', confirmUserPwd: '' };
  }

  /**
   * The current password is only tested for being filled in; the shared checks then cover the new
   * one and its repetition.
   */
  override checks(passwords: PasswordFields): Check[] {
    return [[!passwords.oldUserPwd, '请输入当前密码'], ...passwordChecks(passwords)];
  }

  /**
   * The repetition has done its work in `checks` and isn't sent.
   */
  override saveBody({ oldUserPwd, userPwd }: PasswordFields) {
    return { oldUserPwd, userPwd };
  }

  /**
   * A refusal shows the server's message and returns early, which keeps the login alive.
   */
  override saveRecordCallBack(reply: ApiResponse) {
    if (reply.code !== 200) return showToast(reply.message);
    showToast(getSuccessToastOpts('密码修改完成，重新登录'));
    this.logout();
  }

  override renderFields() {
    return (
      <>
        <TextField label="当前密码" required {...this.inputs} {...this.field('oldUserPwd')} />
        <TextField label="新密码" required {...this.inputs} {...this.field('userPwd')} />
        <TextField label="确认新密码" required {...this.inputs} {...this.field('confirmUserPwd')} />
      </>
    );
  }
}
