/*
 * Renders the input for a verification code beside the button that requests one. A tap runs the
 * owner's checks, disables the button and posts the owner's request. If the sending worked, a
 * countdown takes over the button's text and enables it again at zero; if not, the button is
 * enabled at once. The typed code itself belongs to the owner and passes through `value` and
 * `onChange`.
 */
import { Component } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import {
  CommonStyles,
  Field,
  getFailToastOpts,
  httpPost,
  Input,
  red,
  showToast,
  type ApiResponse,
  type Check,
} from '../../common';
import { CountdownTimer } from './CountdownTimer';

interface Props {
  value: string;
  onChange: (code: string) => void;
  /** What must hold before a code is asked for. */
  checks: () => Check[];
  /**
   * A function rather than a value, so the number is read at the moment of the tap, after `checks`
   * has passed.
   */
  request: () => { accNbr: string; moduleCode: 'R' | 'M'; tenantId?: number };
}

/**
 * In milliseconds, as it is added to `Date.now()`.
 */
const WAIT = 60_000;

/** The code that a text message brings, with the button that asks for it: once a minute at most. */
export class SmsCodeField extends Component<Props, { text: string; isEnabled: boolean }> {
  override state = { text: '获取验证码', isEnabled: true };
  private countdown = new CountdownTimer();

  /**
   * Without this the countdown could go on calling `tick` on a component that is gone.
   */
  override componentWillUnmount() {
    this.countdown.stop();
  }

  /**
   * Only the first failed check is reported, and nothing is sent then. The button is disabled
   * before the request, so a second tap can't ask for another code while the first is under way.
   */
  private ask = () => {
    const failed = this.props.checks().find(([fails]) => fails);
    if (failed) return showToast(getFailToastOpts(failed[1]));
    this.setState({ isEnabled: false });
    const path = '/biz/user/send_verification_sms_by_module_code';
    httpPost<boolean>(path, this.props.request(), this.answer, this.enable);
  };

  private enable = () => this.setState({ isEnabled: true });

  /**
   * After a success the button stays disabled, and `tick` enables it when the countdown ends. Code
   * 200 with false data counts as a failure.
   */
  private answer = ({ code, message, data }: ApiResponse<boolean>) => {
    if (code === 200 && data) {
      showToast('验证码已发送');
      return this.countdown.settimer(Date.now() + WAIT, this.tick);
    }
    // With code 200 the message tells that the call went well, not the sending.
    showToast((code !== 200 && message) || '验证码发送失败');
    this.enable();
  };

  /**
   * Minutes are folded into seconds: 1 minute and 0 seconds reads `60s`, 0 minutes and 59 seconds
   * reads `59s`. Zero ends the wait and offers to send again.
   */
  private tick = (left: ReturnType<CountdownTimer['getDateData']>) => {
    if (left === 0) this.setState({ text: '重新获取', isEnabled: true });
    else this.setState({ text: `${left.min * 60 + left.sec}s` });
  };

  override render() {
    const { value, onChange } = this.props;
    const { text, isEnabled } = this.state;
    return (
      <Field label="验证码" required>
        <View style={styles.row}>
          <Input
            style={[CommonStyles.inputTextStyleTextStyleNoWidth, styles.input]}
            placeholder="验证码"
            inputMode="numeric"
            value={value}
            onChangeText={onChange}
          />
          <Pressable
            role="button"
            disabled={!isEnabled}
            style={[styles.button, !isEnabled && styles.disabled]}
            onPress={this.ask}
          >
            <Text style={styles.text}>{text}</Text>
          </Pressable>
        </View>
      </Field>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  input: { width: '50%' },
  button: {
    flex: 1,
    height: 45,
    borderRadius: 5,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: red,
  },
  disabled: { opacity: 0.6 },
  text: { color: '#ffffff', fontSize: 16 },
});
