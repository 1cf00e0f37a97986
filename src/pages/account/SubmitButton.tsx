import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native';
import { red } from '../../common';
import { safeArea } from '../../common/device/safeArea';

interface Props {
  text: string;
  /** Whether what it sends is on its way. */
  isBusy?: boolean;
  onPress: () => void;
}

/** The one button of a form before the login. */
export const SubmitButton = ({ text, isBusy, onPress }: Props) => (
  <Pressable role="button" aria-busy={isBusy} style={styles.button} onPress={onPress}>
    {isBusy && <ActivityIndicator color="#ffffff" />}
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    gap: 10,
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
