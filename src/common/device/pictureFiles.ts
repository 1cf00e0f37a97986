import { File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { showAlert } from './showAlert';

export interface Picture {
  uri: string;
  name: string;
  type: string;
}

/** Adds a picture to a form; a phone reads the file itself when it sends the form. */
export async function addPicture(form: FormData, key: string, picture: Picture) {
  form.append(key, picture as unknown as Blob);
}

/** Saves the picture at `url` in the phone's photo album. */
export async function saveImage(url: string) {
  // Loaded when used: where its native part is missing, as under Jest, loading it throws.
  const { Asset, requestPermissionsAsync }: typeof import('expo-media-library') = require('expo-media-library');
  const { granted } = await requestPermissionsAsync(true);
  if (!granted && Platform.OS === 'android') return;

  const copy = new File(Paths.document, `${Date.now()}${Math.floor(Math.random() * 1e6)}.png`);
  const downloaded = await File.downloadFileAsync(url, copy).catch(() => undefined);
  if (!downloaded) return;
  const saved = await Asset.create(copy.uri).catch(() => undefined);
  showAlert('提示', saved ? '已保存到系统相册' : '保存失败！');
}
