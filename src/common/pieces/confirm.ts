import { showAlert } from '../device/showAlert';
import { showToast } from './overlay';

/** Asks before a change. */
export const confirm = (question: string, onConfirm: () => void, confirmedText = '点击了确定') =>
  showAlert('确认', question, [
    { text: '取消', onPress: () => showToast('点击了取消') },
    {
      text: '确定',
      onPress: () => {
        showToast(confirmedText);
        onConfirm();
      },
    },
  ]);

/** Tells which choice was tapped, by its name if it has one. */
export const tellTap = (name: unknown) => showToast(`点击了${name ?? ''}`);

/** Tells what stands in the way; there is nothing to choose. */
export const tell = (text: string, title = '确认') =>
  showAlert(title, text, [{ text: '确定', onPress: () => showToast('点击了确定') }]);
