/*
 * Draws the cancel and save buttons of a form and passes each tap straight to the caller, holding
 * no state of its own. While isSaving is set, a spinner takes the place of the save icon, in the
 * same image style.
 */
import { ActivityIndicator, Image, Pressable, Text, View } from 'react-native';
import { CommonStyles } from './CommonStyles';

interface Props {
  cancelText?: string;
  onCancel: () => void;
  saveText?: string;
  /**
   * Still called for a tap during isSaving, which changes the icon and aria-busy but doesn't
   * disable the button.
   */
  onSave: () => void;
  /** Whether a save is on its way. */
  isSaving?: boolean;
}

/** The two buttons that end a form. */
export const FormButtons = ({ cancelText = '取消', onCancel, saveText = '保存', onSave, isSaving }: Props) => (
  <View style={CommonStyles.btnRowStyle}>
    <Pressable role="button" style={CommonStyles.btnRowLeftCancelBtnView} onPress={onCancel}>
      <Image source={require('../../assets/icon/iconfont/cancel.png')} style={CommonStyles.image} />
      <Text style={CommonStyles.btnRowLeftCancelBtnText}>{cancelText}</Text>
    </Pressable>
    <Pressable role="button" aria-busy={isSaving} style={CommonStyles.btnRowRightSaveBtnView} onPress={onSave}>
      {isSaving ? (
        <ActivityIndicator color="#ffffff" style={CommonStyles.image} />
      ) : (
        <Image source={require('../../assets/icon/iconfont/save.png')} style={CommonStyles.image} />
      )}
      <Text style={CommonStyles.btnRowRightSaveBtnText}>{saveText}</Text>
    </Pressable>
  </View>
);
