/*
 * Draws a modal alert as a sheet over the app and reports how it was closed. `alert` hands the
 * dialog to `openSheet` and keeps the function it returns; both ways out call that function first,
 * then the caller's callback. A pressed button runs its own `onPress`, a dismissal runs
 * `onDismiss` instead.
 */
import { Pressable, StyleSheet, Text, View, type AlertButton, type AlertOptions } from 'react-native';
import { openSheet } from '../../pieces/overlay';

interface DialogProps {
  title: string;
  message?: string;
  /**
   * The text also serves as the React key, so the buttons of one alert need different texts.
   */
  buttons: AlertButton[];
  onButton: (button: AlertButton) => void;
}

const Dialog = ({ title, message, buttons, onButton }: DialogProps) => (
  <View style={styles.shade}>
    <View role="alertdialog" aria-modal aria-label={title || message} style={styles.box}>
      {!!title && <Text style={styles.title}>{title}</Text>}
      {!!message && <Text style={styles.message}>{message}</Text>}
      <View style={styles.buttons}>
        {buttons.map((button) => (
          <Pressable key={button.text} role="button" style={styles.button} onPress={() => onButton(button)}>
            <Text style={styles.buttonText}>{button.text}</Text>
          </Pressable>
        ))}
      </View>
    </View>
  </View>
);

/** React Native's Alert for the browser, in the layer that leaves toasts in sight. */
export default class Alert {
  static alert(title: string, message?: string, buttons: AlertButton[] = [{ text: '确定' }], options?: AlertOptions) {
    // Without `cancelable` a dismissal does nothing and a button is the only way out, so an empty
    // `buttons` array needs `cancelable`.
    const dismiss = () => {
      if (!options?.cancelable) return;
      close();
      options.onDismiss?.();
    };
    const onButton = (button: AlertButton) => {
      close();
      button.onPress?.();
    };
    // Both handlers above use `close` before this line sets it, which works because they run only
    // after `openSheet` has returned.
    const close = openSheet(<Dialog title={title} message={message} buttons={buttons} onButton={onButton} />, dismiss);
  }
}

const styles = StyleSheet.create({
  shade: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.4)' },
  box: { width: 290, maxHeight: '80%', borderRadius: 12, backgroundColor: '#ffffff', overflow: 'hidden' },
  title: { paddingTop: 20, paddingHorizontal: 20, textAlign: 'center', fontSize: 17, fontWeight: '600' },
  message: { padding: 20, textAlign: 'center', fontSize: 15, lineHeight: 22 },
  buttons: { flexDirection: 'row', borderTopWidth: 1, borderTopColor: '#E0E0E0' },
  button: { flex: 1, padding: 14, alignItems: 'center' },
  buttonText: { color: '#1677ff', fontSize: 16 },
});
