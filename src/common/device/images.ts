import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { Linking } from 'react-native';
import { constants } from '../constants';
import { getFailToastOpts, showToast } from '../pieces/overlay';
import type { ApiResponse, CompressFileDTO } from '../records';
import { addPicture, type Picture } from './pictureFiles';
import { showAlert } from './showAlert';

type Callback<T> = (reply: ApiResponse<T>) => void;

const MOST_PICTURES = 6;
const MAX_WIDTH = 720;
const MAX_HEIGHT = 1280;
const TIME_OUT = 10_000;

const photos = { mediaTypes: 'images', quality: 1 } as const;

const fail = (text: string) => showToast(getFailToastOpts(text));

/** Uploads up to `selectImageCountLimit` pictures of the album in one request. */
export async function uploadMultiImageLibrary(
  selectImageCountLimit: number,
  imageType: string,
  callback: Callback<CompressFileDTO[]>,
  onPicked?: () => void,
) {
  if (!selectImageCountLimit) return fail('selectImageCountLimit cannot be empty');
  if (selectImageCountLimit > MOST_PICTURES) return fail(`selectImageCountLimit max ${MOST_PICTURES}`);
  if (!imageType) return fail('ImageType cannot be empty');
  const many = { allowsMultipleSelection: true, orderedSelection: true, selectionLimit: selectImageCountLimit };
  const open = () => ImagePicker.launchImageLibraryAsync({ ...photos, ...many });
  const pictures = await pick(open, selectImageCountLimit, onPicked);
  if (!pictures) return;
  const files = pictures.map((picture): Part => ['files', picture]);
  await upload('/biz/upload/image/multi_image_upLoad', [...files, ['imageType', imageType]], callback);
}

/** Uploads one picture of the album in place of `oldFile`. */
export const uploadImageLibrary = (
  oldFile: string,
  imageType: string,
  callback: Callback<CompressFileDTO>,
  onPicked?: () => void,
) => uploadOne(() => ImagePicker.launchImageLibraryAsync(photos), oldFile, imageType, callback, onPicked);

/** Uploads a photo taken now in place of `oldFile`. */
export const uploadCameraImage = (oldFile: string, imageType: string, callback: Callback<CompressFileDTO>) =>
  uploadOne(openCamera, oldFile, imageType, callback);

async function uploadOne(
  open: Picker,
  oldFile: string,
  imageType: string,
  callback: Callback<CompressFileDTO>,
  onPicked?: () => void,
) {
  if (!imageType) return fail('ImageType cannot be empty');
  const pictures = await pick(open, 1, onPicked);
  if (!pictures) return;
  const parts: Part[] = [
    ['file', pictures[0]],
    ['oldFile', oldFile],
    ['imageType', imageType],
  ];
  await upload('/biz/upload/image/single_image_upLoad', parts, callback);
}

type Picker = () => Promise<ImagePicker.ImagePickerResult>;

async function openCamera() {
  const { granted, canAskAgain } = await ImagePicker.getCameraPermissionsAsync();
  if (!granted && !canAskAgain) throw pickerError('camera_unavailable');
  if (!(await ImagePicker.requestCameraPermissionsAsync()).granted) throw pickerError('permission');
  return ImagePicker.launchCameraAsync({ ...photos, cameraType: ImagePicker.CameraType.back });
}

const pickerError = (code: string) => Object.assign(new Error(), { code });

async function pick(open: Picker, limit: number, onPicked?: () => void) {
  try {
    const { assets } = await open();
    if (!assets) return showToast('Cancle');
    onPicked?.();
    const pictures: Picture[] = [];
    // One after the other: six large photos at once can exhaust a phone's memory. A browser's picker knows no limit.
    for (const asset of assets.slice(0, limit)) pictures.push(await shrink(asset));
    return pictures;
  } catch (error) {
    showPickerError(error as { code?: string; message?: string });
  }
}

/** What a browser's picker says of a file that is no picture to it, and `shrink` of one that can't be opened. */
const noPicture = 'Unsupported file type';

function showPickerError({ code = 'others', message = '' }: { code?: string; message?: string }) {
  // The second code is that of an Android device without a camera app.
  if (/camera_unavailable|MISSING_ACTIVITY/.test(code)) {
    showAlert('APP需要使用相机，请打开相机权限允许APP使用', undefined, [
      { text: '设置', onPress: () => void Linking.openSettings() },
      { text: '取消' },
    ]);
  } else if (/permission/i.test(code)) fail('权限不足');
  else if (message.startsWith(noPicture)) fail('只能上传 PNG、JPEG、GIF 或 WebP 图片');
  else fail(message ? `[${code}]${message}` : '图片读取失败，请重试');
}

/** Makes a picture fit; what is neither JPEG nor PNG becomes a JPEG, which opens and prints everywhere. */
async function shrink({ uri, width, height, fileName, mimeType = '' }: ImagePicker.ImagePickerAsset) {
  const name = fileName ?? uri.slice(uri.lastIndexOf('/') + 1);
  const fits = width <= MAX_WIDTH && height <= MAX_HEIGHT;
  if (fits && /jpeg|png/.test(mimeType)) return { uri, name, type: mimeType };
  // Most browsers can't open a HEIC picture, and so don't know its size.
  if (!width) throw new Error(noPicture);

  const largest = width / height > MAX_WIDTH / MAX_HEIGHT ? { width: MAX_WIDTH } : { height: MAX_HEIGHT };
  const size = fits ? { width } : largest;
  const context = ImageManipulator.manipulate(uri).resize(size);
  const image = await context.renderAsync();
  const format = mimeType === 'image/png' ? SaveFormat.PNG : SaveFormat.JPEG;
  const saved = await image.saveAsync({ format, compress: 1 });
  context.release();
  image.release();

  const type = `image/${format}`;
  return { uri: saved.uri, name: type === mimeType ? name : name.replace(/\.\w+$/, '.jpg'), type };
}

type Part = [name: string, value: string | Picture];

async function upload<T>(path: string, parts: Part[], callback: Callback<T>) {
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIME_OUT);
  try {
    const body = new FormData();
    for (const [name, value] of parts) {
      if (typeof value === 'string') body.append(name, value);
      else await addPicture(body, name, value);
    }
    // No Content-Type of our own: the platform's names the boundary between the parts.
    const response = await fetch(constants.service_addr + path, { method: 'POST', body, signal: controller.signal });
    callback(await response.json());
  } catch (error) {
    fail(controller.signal.aborted ? '上传超时' : `${error}`);
  } finally {
    clearTimeout(timer);
  }
}
