/*
 * Runs the picture helpers of src/common, and the pages that use them, from the choice of a
 * picture to its stored bytes. The native picker, camera, manipulator and album are mocks, while
 * uploads go to the test service, which records requests and serves the stored files. A test first
 * sets what the picker returns, then calls a helper or taps through a page, and last looks at
 * toasts, requests, the callback or the stored bytes. The mocks and the fake clock are shared by
 * all tests, so the hooks reset them around each one.
 */
import { readFileSync } from 'node:fs';
import { File } from 'expo-file-system';
import { ImageManipulator } from 'expo-image-manipulator';
import * as ImagePicker from 'expo-image-picker';
import { Asset, requestPermissionsAsync } from 'expo-media-library';
import { act, screen } from '@testing-library/react-native';
import { Alert, Image, Linking, Platform } from 'react-native';
import { accounts } from '../service/account/tables';
import { constants, saveImage, uploadCameraImage, uploadImageLibrary, uploadMultiImageLibrary } from '../src/common';
import { alertText, answer, idle, late, open, press, requests, service, shown, signIn, type, valueOf } from './harness';

// babel-jest lifts these factories above the imports, so the helpers get the mocks as well.
// CameraType needs a value here because the camera test expects 'back' among the launch options.
jest.mock('expo-image-picker', () => ({
  CameraType: { back: 'back' },
  launchImageLibraryAsync: jest.fn(),
  launchCameraAsync: jest.fn(),
  getCameraPermissionsAsync: jest.fn(),
  requestCameraPermissionsAsync: jest.fn(),
}));
// manipulate has no result of its own, so a test whose picture gets converted must first give it
// one.
jest.mock('expo-image-manipulator', () => ({
  SaveFormat: { JPEG: 'jpeg', PNG: 'png' },
  ImageManipulator: { manipulate: jest.fn() },
}));
jest.mock('expo-media-library', () => ({ Asset: { create: jest.fn() }, requestPermissionsAsync: jest.fn() }));

const album = jest.mocked(ImagePicker.launchImageLibraryAsync);
const camera = jest.mocked(ImagePicker.launchCameraAsync);
const multiPath = '/biz/upload/image/multi_image_upLoad';
const singlePath = '/biz/upload/image/single_image_upLoad';

const iconFile = (name: string) => `${__dirname}/../src/assets/icon/${name}.png`;
/**
 * The uri points to a real icon, which lets a test compare stored bytes with the file on disk. The
 * size is only what the picker claims, so a test can pass 3000 x 4000 without owning such a
 * picture.
 */
const picked = (name: string, size = { width: 300, height: 300 }): ImagePicker.ImagePickerAsset => ({
  uri: `file://${iconFile(name)}`,
  fileName: `${name}.png`,
  mimeType: 'image/png',
  ...size,
});
/**
 * The const assertion keeps canceled as the literal false, which the picker's result type needs to
 * tell a choice from a cancel.
 */
const pick = (...names: string[]) => ({ canceled: false, assets: names.map((name) => picked(name)) }) as const;

const uploads = () => requests.filter(({ call }) => call.includes('/upload/'));
/**
 * Reads the first upload of the test only. FormData gives its entries in the order they were
 * appended, so comparing this list also checks the order of the parts. A file is reduced to its
 * name.
 */
const sentParts = () =>
  [...(uploads()[0].body as FormData).entries()].map(([key, value]) => [
    key,
    typeof value === 'string' ? value : value.name,
  ]);
const storedPicture = async (compressFile: string) =>
  Buffer.from(await (await fetch(`${constants.image_addr}/${compressFile}`)).arrayBuffer());

/**
 * The first look at the permission finds it not granted, so the helper has to ask, and only the
 * answer to that differs. With granted and canAskAgain both false the camera is blocked for good.
 */
function allowCamera(granted: boolean, canAskAgain = true) {
  const status = (given: boolean) => ({ granted: given, canAskAgain }) as ImagePicker.CameraPermissionResponse;
  jest.mocked(ImagePicker.getCameraPermissionsAsync).mockResolvedValue(status(false));
  jest.mocked(ImagePicker.requestCameraPermissionsAsync).mockResolvedValue(status(granted));
}

beforeEach(async () => {
  // Clears recorded calls but keeps what the mocks return, so a test can't count on an unset
  // picker and sets its own result.
  jest.clearAllMocks();
  // The three that stay real let promises and the requests to the service go on while setTimeout
  // stands still.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await signIn('brick');
});

// The next test must not see this one's toasts.
afterEach(() => {
  // Pending timers belong to the fake clock, so they must run before the real one returns. act is
  // there because they change what is rendered.
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
});

// 0 and 7 lie just outside the allowed 1 to 6.
test.each<[toast: string, call: (callback: () => void) => Promise<void>]>([
  ['selectImageCountLimit cannot be empty', (callback) => uploadMultiImageLibrary(0, 'user_header', callback)],
  ['selectImageCountLimit max 6', (callback) => uploadMultiImageLibrary(7, 'user_header', callback)],
  ['ImageType cannot be empty', (callback) => uploadMultiImageLibrary(6, '', callback)],
  ['ImageType cannot be empty', (callback) => uploadImageLibrary('', '', callback)],
  ['ImageType cannot be empty', (callback) => uploadCameraImage('', '', callback)],
])('"%s" opens no picker', async (toast, call) => {
  // With the camera allowed, only the missing type can be what keeps it shut.
  allowCamera(true);
  await call(jest.fn());
  await idle();
  expect(shown(toast)).toBe(true);
  expect(album).not.toHaveBeenCalled();
  expect(camera).not.toHaveBeenCalled();
});

// The outcomes are functions so that a rejection arises only when the picker is called; one made
// in the table would go unhandled while the file loads. An error without a code is told as
// [others], one without a message gets a general text. The HEIC picture has no size to convert it
// by and is refused for its kind, while one of 300 x 300 is turned into a JPEG further down.
test.each<[toast: string, outcome: () => Promise<ImagePicker.ImagePickerResult>]>([
  ['Cancle', async () => ({ canceled: true, assets: null })],
  ['权限不足', () => Promise.reject({ code: 'ERR_USER_REJECTED_PERMISSIONS', message: 'User rejected permissions' })],
  ['[others]Unsupported file', () => Promise.reject(new Error('Unsupported file'))],
  ['[ERR_FAILED_TO_READ_FILE]No file', () => Promise.reject({ code: 'ERR_FAILED_TO_READ_FILE', message: 'No file' })],
  ['图片读取失败，请重试', () => Promise.reject({ code: 'ERR_UNEXPECTED' })],
  [
    '只能上传 PNG、JPEG、GIF 或 WebP 图片',
    async () => ({ canceled: false, assets: [{ ...picked('logo', { width: 0, height: 0 }), mimeType: 'image/heic' }] }),
  ],
])('a picker that ends with "%s" uploads nothing', async (toast, outcome) => {
  album.mockImplementation(outcome);
  const callback = jest.fn();
  await uploadImageLibrary('', 'user_header', callback);
  await idle();
  expect(shown(toast)).toBe(true);
  expect(uploads()).toEqual([]);
  expect(callback).not.toHaveBeenCalled();
});

test('uploads several pictures in one request, in the order picked', async () => {
  const names = ['logo', 'success', 'error'];
  // Four pictures come back for a limit of three, and the fourth must not be sent.
  album.mockResolvedValue(pick(...names, 'customer'));
  const callback = jest.fn();
  await uploadMultiImageLibrary(3, 'user_header', callback);

  expect(sentParts()).toEqual([...names.map((name) => ['files', `${name}.png`]), ['imageType', 'user_header']]);
  expect(uploads()).toHaveLength(1);
  const [{ code, data }] = callback.mock.lastCall!;
  expect(code).toBe(200);
  expect(data).toHaveLength(3);
  // The reply has to keep the order too: data[0] must lead to the bytes of logo, data[1] to those
  // of success.
  for (const [index, name] of names.entries()) {
    expect(await storedPicture(data[index].compressFile)).toEqual(readFileSync(iconFile(name)));
  }
});

test('uploads one picture of the album in place of the old one', async () => {
  // Two pictures come back, but this helper sends the first alone.
  album.mockResolvedValue(pick('logo', 'error'));
  const callback = jest.fn();
  await uploadImageLibrary('old.png', 'user_header', callback);
  const parts = [
    ['file', 'logo.png'],
    ['oldFile', 'old.png'],
    ['imageType', 'user_header'],
  ];
  expect(uploads()[0].call).toBe(`POST ${singlePath}`);
  expect(sentParts()).toEqual(parts);
  expect(await storedPicture(callback.mock.lastCall![0].data.compressFile)).toEqual(readFileSync(iconFile('logo')));
});

test('uploads a photo of the back camera', async () => {
  allowCamera(true);
  camera.mockResolvedValue(pick('logo'));
  const callback = jest.fn();
  await uploadCameraImage('', 'user_header', callback);
  expect(camera).toHaveBeenCalledWith(expect.objectContaining({ cameraType: 'back' }));
  expect(callback).toHaveBeenCalledWith(expect.objectContaining({ code: 200 }));
});

test('a camera refused just now is told, one blocked for good leads to the settings', async () => {
  const openSettings = jest.spyOn(Linking, 'openSettings').mockResolvedValue();
  allowCamera(false);
  await uploadCameraImage('', 'user_header', jest.fn());
  await idle();
  expect(shown('权限不足')).toBe(true);
  expect(Alert.alert).not.toHaveBeenCalled();

  // Asking again is now ruled out, so an alert with a way to the settings takes the place of the
  // toast. The check that no alert came up has to stand before this second try.
  allowCamera(false, false);
  await uploadCameraImage('', 'user_header', jest.fn());
  expect(alertText()).toBe('APP需要使用相机，请打开相机权限允许APP使用');
  await answer('设置');
  expect(openSettings).toHaveBeenCalled();
  expect(camera).not.toHaveBeenCalled();
});

// The bounds are 720 wide and 1280 high, and only the tighter side is passed, so the other follows
// in proportion. For 3000 x 4000 the width is 4.17 times too large and the height 3.13 times, so
// the width becomes 720. For 1000 x 4000 it is 1.39 against 3.13, so the height becomes 1280. A
// picture of exactly 720 x 1280 fits and stays as it is.
test.each([
  [3000, 4000, 'HEIC', { width: 720 }],
  [1000, 4000, 'HEIC', { height: 1280 }],
  [721, 100, 'HEIC', { width: 720 }],
  [720, 1280, 'JPEG', undefined],
])('a picture of %d x %d (%s) is resized to %j', async (width, height, kind, size) => {
  // The converted file is a different icon, so the stored bytes tell whether the conversion or the
  // original was uploaded.
  const saved = { uri: `file://${iconFile('success')}` };
  const image = { saveAsync: jest.fn().mockResolvedValue(saved), release: jest.fn() };
  const resize = jest.fn().mockReturnValue({ renderAsync: async () => image, release: jest.fn() });
  jest.mocked(ImageManipulator.manipulate).mockReturnValue({ resize } as never);
  album.mockResolvedValue({
    canceled: false,
    assets: [
      { ...picked('logo', { width, height }), fileName: `IMG_1.${kind}`, mimeType: `image/${kind.toLowerCase()}` },
    ],
  });
  const callback = jest.fn();
  await uploadImageLibrary('', 'user_header', callback);

  expect(resize.mock.calls).toEqual(size ? [[size]] : []);
  // A converted picture gets the ending jpg, an untouched one keeps its name down to the capitals.
  expect(sentParts()[0]).toEqual(['file', size ? 'IMG_1.jpg' : 'IMG_1.JPEG']);
  const stored = await storedPicture(callback.mock.lastCall![0].data.compressFile);
  expect(stored).toEqual(readFileSync(iconFile(size ? 'success' : 'logo')));
});

test.each(['gif', 'webp', 'heic'])('a small picture of the kind %s becomes a JPEG of its size', async (kind) => {
  const image = { saveAsync: async () => ({ uri: `file://${iconFile('success')}` }), release: jest.fn() };
  const resize = jest.fn().mockReturnValue({ renderAsync: async () => image, release: jest.fn() });
  jest.mocked(ImageManipulator.manipulate).mockReturnValue({ resize } as never);
  const photo = { ...picked('logo'), fileName: `photo.${kind}`, mimeType: `image/${kind}` };
  album.mockResolvedValue({ canceled: false, assets: [photo] });
  await uploadImageLibrary('', 'user_header', jest.fn());

  // Its own width is passed, so the picture is encoded anew without being enlarged to 720.
  expect(resize).toHaveBeenCalledWith({ width: 300 });
  expect(sentParts()[0]).toEqual(['file', 'photo.jpg']);
});

test.each(['page', 'broken'] as const)('an upload answered by a fault (%s) shows the error', async (fault) => {
  album.mockResolvedValue(pick('logo'));
  service.interfere(multiPath, fault);
  const callback = jest.fn();
  await uploadMultiImageLibrary(6, 'user_header', callback);
  await idle();
  expect(shown(/Error: /)).toBe(true);
  expect(callback).not.toHaveBeenCalled();
});

test('a fault of the caller shows the error too', async () => {
  album.mockResolvedValue(pick('logo'));
  // The callback runs inside the helper's error handling: the awaited call doesn't reject, and the
  // message becomes a toast.
  await uploadMultiImageLibrary(6, 'user_header', () => {
    throw new Error('no list to add to');
  });
  await idle();
  expect(shown('Error: no list to add to')).toBe(true);
});

test('an upload without an answer ends after ten seconds', async () => {
  album.mockResolvedValue(pick('logo'));
  const release = late(multiPath);
  const callback = jest.fn();
  const upload = uploadMultiImageLibrary(6, 'user_header', callback);
  // The clock may move only once the request has reached the service. The loop relies on
  // setImmediate being real.
  while (!service.held) await new Promise(setImmediate);
  // 9,999 ms and then one more pin the limit to exactly ten seconds.
  act(() => jest.advanceTimersByTime(9_999));
  await idle();
  expect(shown('上传超时')).toBe(false);

  act(() => jest.advanceTimersByTime(1));
  await upload;
  await idle();
  expect(shown('上传超时')).toBe(true);
  // The answer comes after the timeout was told and must no longer reach the callback.
  await release();
  expect(callback).not.toHaveBeenCalled();
});

test('a contract gathers pictures, and a setting replaces its own', async () => {
  album.mockResolvedValue(pick('logo', 'success'));
  await open('ContractAdd');
  const adder = () => press('添加图片');
  // Each press adds both picked pictures, so two presses make four, and one deletion leaves three.
  await adder();
  await adder();
  expect(screen.getAllByLabelText('查看图片')).toHaveLength(4);
  await press('删除图片', 1);
  expect(screen.getAllByLabelText('查看图片')).toHaveLength(3);
  await press('返回');

  await open('PortalTenantParamAdd');
  await press('图片');
  await adder();
  await adder();
  // The contract made the first two uploads. The setting's own two follow: the first replaces
  // nothing, the second names the picture that the first one stored.
  const [first, second] = uploads()
    .slice(2)
    .map(({ body }) => (body as FormData).get('oldFile'));
  expect([first, second]).toEqual(['', expect.stringContaining(`${constants.image_addr}/`)]);

  // The picture is still on its way when the setting changes to text, and its arrival must not
  // overwrite what was typed.
  const arrive = late(singlePath);
  await adder();
  await press('文本');
  type('请输入配置的值', '每人 100 元');
  await arrive();
  expect(valueOf('请输入配置的值')).toBe('每人 100 元');
});

test('the own photo is uploaded one at a time, and stays when the one before it is told late', async () => {
  album.mockResolvedValue(pick('logo'));
  // Both replies are held back. The second press finds an upload under way and sends nothing, and
  // the user's data, asked for before the upload, arrives after it and must not bring the former
  // photo back.
  const tellFormer = late('/biz/portal/user/get');
  const arrive = late(singlePath);
  await press('个人信息');
  await press('添加图片');
  await press('添加图片');
  expect(uploads()).toHaveLength(1);
  await arrive();
  await tellFormer();
  const { userPhoto } = service.db.rows(accounts).find(({ userCode }) => userCode === 'brick')!;
  const pictures = screen.UNSAFE_getAllByType(Image).map(({ props }) => props.source.uri);
  expect(pictures).toContain(`${constants.image_addr}/${userPhoto}`);
});

describe('saving to the photo album', () => {
  const permission = (granted: boolean) => jest.mocked(requestPermissionsAsync).mockResolvedValue({ granted } as never);
  const create = jest.mocked(Asset.create);

  beforeEach(() => {
    permission(true);
    create.mockResolvedValue({} as Asset);
    // A phone's downloads are native; this one keeps their rule that a refusal leaves no file.
    jest.spyOn(File, 'downloadFileAsync').mockImplementation(async (url, target) => {
      const response = await fetch(url);
      if (!response.ok) throw new Error(`response has status ${response.status}`);
      (target as File).write(new Uint8Array(await response.arrayBuffer()));
      return target as File;
    });
  });
  // Gives back the real download and the platform that the Android test replaces.
  afterEach(() => jest.restoreAllMocks());

  test('adds a copy that stays in the documents folder', async () => {
    await saveImage(`${constants.service_addr}/icon/logo.png`);
    expect(alertText()).toBe('提示 已保存到系统相册');
    const [copy] = create.mock.lastCall!;
    expect(copy).toMatch(/document\/\d+\.png$/);
    // Read after saveImage has ended, so this fails if the helper removes its copy.
    expect(Buffer.from(await new File(copy).bytes())).toEqual(readFileSync(iconFile('logo')));
  });

  test('tells when the album refuses', async () => {
    create.mockRejectedValue(new Error('Missing permission'));
    await saveImage(`${constants.service_addr}/icon/logo.png`);
    expect(alertText()).toBe('提示 保存失败！');
  });

  test('a picture that is gone saves and shows nothing', async () => {
    // The download rejects for the missing icon, so neither the album nor an alert is reached.
    await saveImage(`${constants.service_addr}/icon/none.png`);
    expect(create).not.toHaveBeenCalled();
    expect(Alert.alert).not.toHaveBeenCalled();
  });

  test('a permission refused on Android ends it without a word', async () => {
    jest.replaceProperty(Platform, 'OS', 'android');
    permission(false);
    await saveImage(`${constants.service_addr}/icon/logo.png`);
    // The permission is asked before the download, so a refusal costs no request and leaves no
    // file.
    expect(File.downloadFileAsync).not.toHaveBeenCalled();
    expect(Alert.alert).not.toHaveBeenCalled();
  });
});
