import { Text, View } from 'react-native';
import { CommonStyles } from './CommonStyles';

/** Begins a section of a form or a report. */
export const FormHeading = ({ text }: { text: string }) => (
  <View style={CommonStyles.addItemSplitRowView}>
    <Text role="heading" style={CommonStyles.addItemSplitRowText}>
      {text}
    </Text>
  </View>
);
