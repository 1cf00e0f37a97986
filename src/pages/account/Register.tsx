/*
 * Registers a new account from a form that also has a code sent to the applicant's phone.
 * Everything typed or picked lands in `state.fields`, from which the checks, the request for the
 * code and the saved body are made. The tenant has to be picked and the phone number entered
 * before a code can be requested, and the code before the form can be saved. A successful
 * registration leads to the login screen.
 */
import {
  getFailToastOpts,
  isMobileNumber,
  RecordFormScreen,
  SearchField,
  showAlert,
  showToast,
  TextField,
  withoutPageKeys,
  type ApiResponse,
  type Check,
} from '../../common';
import { SubmitButton } from './SubmitButton';
import { passwordChecks } from './passwords';
import { SmsCodeField } from './SmsCodeField';

interface Tenant {
  tenantId: number;
  tenantName: string;
}

interface AccountFields {
  userCode: string;
  userPwd: string;
  confirmUserPwd: string;
  tenantId: number | null;
  tenantName: string;
  userName: string;
  userNbr: string;
  verificationCode: string;
  userEmail: string;
}

/** A stranger makes an account in a tenant, proven by a code that the phone gets. */
export class Register extends RecordFormScreen<AccountFields, unknown, { tenants: Tenant }> {
  protected override hasBackText = true;
  override title = '注册';
  override path = '/biz/user/register';
  override saveQuestion = '您确定要提交注册吗？';

  override loadChoices() {
    this.loadTenants('');
  }

  /**
   * Runs with an empty word when the choices load and again with each search in the tenant field.
   * The key `tenants` is the one under which `renderFields` reads the rows.
   */
  private loadTenants = (searchKeyWord: string) =>
    this.loadOptions('tenants', '/biz/tenant/register_show_tenant_list', { ...withoutPageKeys, searchKeyWord });

  override initialRecord(): AccountFields {
    return {
      userCode: '',
      userPwd: '',
      confirmUserPwd: '',
      tenantId: null,
      tenantName: '',
      userName: '',
      userNbr: '',
      verificationCode: '',
      userEmail: '',
    };
  }

  /**
   * Each entry pairs a condition that blocks the save with its message. The email has no entry and
   * may stay empty.
   */
  override checks(account: AccountFields): Check[] {
    return [
      [!account.userCode, '请输入登录账号'],
      ...passwordChecks(account),
      [!account.tenantId, '请选择租户'],
      [!account.userName, '请输入姓名'],
      [!account.userNbr, '请输入电话'],
      [!account.verificationCode, '请输入验证码'],
    ];
  }

  /**
   * The order matters, since `SmsCodeField` shows the first failure only: with a tenant picked and
   * no number typed, the user is asked for the number and not told that its format is wrong.
   */
  private smsChecks = (): Check[] => {
    const { tenantId, userNbr } = this.state.fields;
    return [
      [!tenantId, '请选择租户'],
      [!userNbr, '请输入电话'],
      [!isMobileNumber(userNbr), '电话格式错误'],
    ];
  };

  private smsRequest = () => {
    const { userNbr, tenantId } = this.state.fields;
    // The tenant can't be null here, because `SmsCodeField` calls this only after `smsChecks` has
    // passed.
    return { accNbr: userNbr, moduleCode: 'R' as const, tenantId: tenantId! };
  };

  /**
   * The repeated password and the tenant's name serve the form alone; the other seven fields are
   * sent.
   */
  override saveBody({ confirmUserPwd, tenantName, ...account }: AccountFields) {
    return account;
  }

  /**
   * Success takes both code 200 and data; a 200 without data is handled like a refusal. Only a
   * refusal calls `allowSave`, as the form is then needed for another try.
   */
  override saveRecordCallBack({ code, message, data }: ApiResponse) {
    if (code === 200 && data) {
      const openLogin = () => this.open('LoginView');
      return showAlert('确认', '注册成功，跳转到登录页面', [{ text: '确定', onPress: openLogin }]);
    }
    this.allowSave();
    // An empty or missing message is passed on as it is, without being wrapped in toast options.
    showToast(message && getFailToastOpts(message));
    if (code === 401) this.open('LoginView');
  }

  override renderButtons() {
    return <SubmitButton text={'注  册'} isBusy={this.isSaving} onPress={this.saveRecord} />;
  }

  override renderFields() {
    return (
      <>
        <TextField label="登录账号" required placeholder="登录账号，建议使用手机号" {...this.field('userCode')} />
        <TextField label="密码" required secureTextEntry {...this.field('userPwd')} />
        <TextField label="确认密码" required secureTextEntry {...this.field('confirmUserPwd')} />
        <SearchField
          label="租户"
          required
          placeholder="选择租户"
          rows={this.options.tenants}
          noun="租户"
          {...this.picked('tenantId', 'tenantName')}
          onSearch={this.loadTenants}
        />
        <TextField label="姓名" required {...this.field('userName')} />
        <TextField label="电话" required numeric {...this.field('userNbr')} />
        <SmsCodeField checks={this.smsChecks} request={this.smsRequest} {...this.field('verificationCode')} />
        <TextField label="邮箱" inputMode="email" {...this.field('userEmail')} />
      </>
    );
  }
}
