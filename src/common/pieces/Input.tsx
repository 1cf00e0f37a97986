import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { placeholderGrey } from './CommonStyles';

/**
 * An input as the whole app has it: no capital is put in by itself, since accounts and codes mind it; dark mode leaves
 * the text dark, and a large system font all of it in sight.
 */
export const Input = ({ style, ...input }: TextInputProps) => (
  <TextInput autoCapitalize="none" placeholderTextColor={placeholderGrey} {...input} style={[styles.input, style]} />
);

const styles = StyleSheet.create({ input: { paddingVertical: 0, color: '#000000' } });
