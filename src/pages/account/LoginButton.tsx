/*
 * Draws a red button and hands its taps to the caller; it has no busy state, so holding back a
 * second tap is up to the caller.
 */
import { Pressable, StyleSheet, Text } from 'react-native';
import { red } from '../../common';
import { safeArea } from '../../common/device/safeArea';

/** The one button of a form before the login. */
export const LoginButton = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Pressable role="button" style={styles.button} onPress={onPress}>
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

/**
 * A bottom inset of 34 makes the lower margin 49.
 */
const styles = StyleSheet.create({
  button: {
    height: 45,
    margin: 15,
    marginBottom: 15 + safeArea.bottom,
    borderRadius: 6,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: red,
  },
  text: { color: '#ffffff', fontSize: 18 },
});
