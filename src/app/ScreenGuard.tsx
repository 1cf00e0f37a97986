/*
 * Shows a notice in place of its children once drawing them has thrown: the error sets the state,
 * the state makes `render` take its other branch, and the link there hands over to `onLeave`.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

interface Props {
  children: ReactNode;
  onLeave: () => void;
}

/** Keeps a screen that fails while drawing from taking the whole app with it. */
export class ScreenGuard extends Component<Props, { hasFailed: boolean }> {
  /**
   * Nothing sets this back to false, so the notice stays until this instance is unmounted.
   */
  override state = { hasFailed: false };

  /**
   * React calls this for errors thrown while drawing, not for those in event handlers or promises.
   */
  static getDerivedStateFromError() {
    return { hasFailed: true };
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    return (
      <View style={styles.notice}>
        <Text style={styles.text}>这个页面出了点问题，暂时无法显示</Text>
        <Text role="button" style={styles.link} onPress={this.props.onLeave}>
          返回
        </Text>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 30, backgroundColor: '#ffffff' },
  text: { fontSize: 16, textAlign: 'center' },
  link: { fontSize: 18, color: '#CB4139', padding: 10 },
});
