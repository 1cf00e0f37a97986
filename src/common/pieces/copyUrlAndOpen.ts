import { setStringAsync } from 'expo-clipboard';
import { Linking } from 'react-native';
import { showAlert } from '../device/showAlert';
import { showToast } from './overlay';

interface Texts {
  /** The address as the user reads it, where it differs from the one that opens. */
  shown?: string;
  /** What stands after the address in the question. */
  end?: string;
  /** What the toast and the question call the address. */
  names?: readonly [toast: string, question: string];
}

const page = ['访问网址', '访问网址'] as const;

/** Puts the address of a page on the clipboard and offers to open it in the browser. */
export function copyUrlAndOpen(url: string, { shown = url, end = '', names: [told, asked] = page }: Texts = {}) {
  void setStringAsync(url);
  showToast(`${told}:已经复制到粘贴板,您可以在浏览器中直接粘贴访问\n${shown}`);
  showAlert('确认', `${asked}已复制到粘贴板，使用浏览器打开:\n${shown}${end}`, [
    { text: '不打开', onPress: () => showToast('点击了不打开') },
    {
      text: '打开',
      onPress: () => {
        showToast('点击了打开');
        void Linking.openURL(url);
      },
    },
  ]);
}
