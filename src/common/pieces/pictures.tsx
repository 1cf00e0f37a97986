import { createContext, use, useEffect, useRef, useState } from 'react';
import {
  ActivityIndicator,
  Image,
  Pressable,
  StyleSheet,
  Text,
  View,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { constants } from '../constants';
import { uploadImageLibrary, uploadMultiImageLibrary } from '../device/images';
import type { ApiResponse, CompressFileDTO } from '../records';
import { CommonStyles, grey, red } from './CommonStyles';
import { Field, type LabelProps } from './fields';
import { Fold } from './Fold';
import { showToast } from './overlay';
import { showPictures, type ViewerOptions } from './PictureViewer';

/** Where a stored picture is found; a few replies name its whole address. */
export const pictureUrl = (file: string) => (/^https?:/.test(file) ? file : `${constants.image_addr}/${file}`);

const MOST_AT_ONCE = 6;
const KIND = 'user_header';

/** Tells the form around of each upload that begins or ends. */
export const UploadCount = createContext<(change: 1 | -1) => void>(() => {});

/** Runs an upload, which keeps the form from being saved without the picture, and tells whether one is on its way. */
function useUpload() {
  const countUpload = use(UploadCount);
  const [isRunning, setRunning] = useState(false);
  const run = async (upload: (onPicked: () => void) => Promise<void>) => {
    let hasBegun = false;
    await upload(() => {
      hasBegun = true;
      countUpload(1);
      setRunning(true);
    });
    if (!hasBegun) return;
    countUpload(-1);
    setRunning(false);
  };
  return [isRunning, run] as const;
}

interface ThumbnailProps {
  name: string;
  url?: string;
  style?: StyleProp<ImageStyle>;
  disabled?: boolean;
  onPress: () => void;
}

const Thumbnail = ({ name, url, style, disabled, onPress }: ThumbnailProps) => (
  <Pressable
    role="button"
    aria-label={name}
    disabled={disabled}
    style={disabled && CommonStyles.disableViewStyle}
    onPress={onPress}
  >
    <Image
      source={url ? { uri: url } : require('../../assets/icon/iconfont/add_photo.png')}
      resizeMode={url ? 'cover' : 'center'}
      style={[styles.thumbnail, !url && styles.adder, style]}
    />
  </Pressable>
);

const Uploading = () => (
  <View style={[styles.thumbnail, styles.adder, styles.none]}>
    <ActivityIndicator color={red} />
  </View>
);

interface PicturesProps {
  files?: readonly CompressFileDTO[] | null;
  /** Takes a picture out, by the mark at its corner. */
  onRemove?: (place: number) => void;
  onAdd?: () => void;
  /** Whether more are on their way. */
  isAdding?: boolean;
  /** Nothing can be added any more; the tile for it stays, dimmed. */
  fixed?: boolean;
  canSave?: boolean;
}

/** Pictures of a record; a tap shows them large. */
export function Pictures({ files, onRemove, onAdd, isAdding, fixed, canSave }: PicturesProps) {
  const urls = (files ?? []).map(({ compressFile }) => pictureUrl(compressFile));
  return (
    <View style={styles.row}>
      {urls.map((url, place) => (
        <View key={`${url}/${place}`}>
          <Thumbnail name="查看图片" url={url} onPress={() => showPictures(urls, place, { canSave })} />
          {onRemove && (
            <Pressable
              role="button"
              aria-label="删除图片"
              hitSlop={8}
              style={styles.mark}
              onPress={() => onRemove(place)}
            >
              <Image source={require('../../assets/icon/iconfont/remove.png')} style={styles.markIcon} />
            </Pressable>
          )}
        </View>
      ))}
      {isAdding ? <Uploading /> : onAdd && <Thumbnail name="添加图片" disabled={fixed} onPress={onAdd} />}
    </View>
  );
}

/** The pictures of a list row, which open on a tap. */
export const FoldingPictures = ({ files }: { files?: readonly CompressFileDTO[] | null }) => (
  <Fold label="附件" empty="无" isEmpty={!files?.length}>
    <Pictures files={files} />
  </Fold>
);

interface PicturesFieldProps extends LabelProps {
  value: CompressFileDTO[] | null;
  onChange: (files: CompressFileDTO[]) => void;
  /** Each upload takes the place of the pictures before it, so none is taken out by itself. */
  replaces?: boolean;
  /** The pictures stay as they are. */
  fixed?: boolean;
}

/** The pictures that a form attaches to its record. */
export function PicturesField({ value, onChange, replaces = false, fixed, ...label }: PicturesFieldProps) {
  const files = value ?? [];
  // An upload takes a while: it adds to the pictures of that moment.
  const latest = useRef(files);
  useEffect(() => {
    latest.current = files;
  });
  const [isAdding, upload] = useUpload();
  const keep = ({ code, message, data }: ApiResponse<CompressFileDTO[]>) => {
    if (code !== 200 || !data) return showToast(message);
    showToast('上传成功');
    onChange(replaces ? data : [...latest.current, ...data]);
  };
  const add = () => upload((onPicked) => uploadMultiImageLibrary(MOST_AT_ONCE, KIND, keep, onPicked));
  const remove = (place: number) => onChange(files.filter((_, other) => other !== place));
  return (
    <Field {...label}>
      <Pictures
        files={files}
        onRemove={replaces || fixed ? undefined : remove}
        onAdd={add}
        isAdding={isAdding}
        fixed={fixed}
      />
    </Field>
  );
}

interface PictureFieldProps extends LabelProps {
  /** The picture's stored name. */
  value: string | null;
  /** Without it the picture is only shown. */
  onChange?: (compressFile: string) => void;
}

/** Lets the user upload one picture in the place of another, and tells whether that is on its way. */
export function useReplacePicture(url: string, onChange?: (compressFile: string) => void) {
  const [isReplacing, upload] = useUpload();
  const keep = ({ code, message, data }: ApiResponse<CompressFileDTO>) => {
    if (code !== 200 || !data) return showToast(message);
    showToast('成功上传');
    onChange?.(data.compressFile);
  };
  const replace = () => upload((onPicked) => uploadImageLibrary(url, KIND, keep, onPicked));
  return [isReplacing, replace] as const;
}

/** A field that holds one picture; a tap uploads another in its place. */
export function PictureField({ value, onChange, ...label }: PictureFieldProps) {
  const url = value ? pictureUrl(value) : '';
  const [isReplacing, replace] = useReplacePicture(url, onChange);
  const picture = onChange ? <Thumbnail name="添加图片" url={url} onPress={replace} /> : <Picture file={value} />;
  return (
    <Field {...label}>
      <View style={styles.row}>{isReplacing ? <Uploading /> : picture}</View>
    </Field>
  );
}

/** Somebody's photo, in the round; a figure stands for none. */
export const Portrait = ({ file, size = 80 }: { file?: string | null; size?: number }) => (
  <Image
    source={file ? { uri: pictureUrl(file) } : require('../../assets/icon/iconfont/portrait.png')}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);

interface PortraitFieldProps {
  /** The photo's stored name. */
  value: string | null;
  onChange: (compressFile: string) => void;
  /** Stands under the photo. */
  caption: string;
}

/** A photo in the middle of a form; a tap uploads another in its place. */
export function PortraitField({ value, onChange, caption }: PortraitFieldProps) {
  const [isReplacing, replace] = useReplacePicture(value ? pictureUrl(value) : '', onChange);
  return (
    <Pressable role="button" disabled={isReplacing} style={styles.portrait} onPress={replace}>
      <Portrait file={value} />
      {isReplacing ? <ActivityIndicator color={red} /> : <Text>{caption}</Text>}
    </Pressable>
  );
}

interface PictureProps extends ViewerOptions {
  /** The picture's stored name. */
  file?: string | null;
  style?: StyleProp<ImageStyle>;
}

/** One picture of a record, which a tap shows large; a frame with 无 stands for none. */
export function Picture({ file, style, ...viewer }: PictureProps) {
  if (!file) {
    return (
      <View style={[styles.thumbnail, styles.none, style as StyleProp<ViewStyle>]}>
        <Text style={styles.noneText}>无</Text>
      </View>
    );
  }
  const url = pictureUrl(file);
  return <Thumbnail name="查看图片" url={url} style={style} onPress={() => showPictures([url], 0, viewer)} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingVertical: 5 },
  thumbnail: { width: 120, height: 150, borderRadius: 4 },
  adder: { borderWidth: 1, borderStyle: 'dashed', borderColor: '#b8bdc6' },
  portrait: { alignItems: 'center', gap: 8, paddingVertical: 15 },
  none: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: '#D9D9D9' },
  noneText: { color: grey, fontSize: 16 },
  mark: { position: 'absolute', top: -6, right: -6 },
  markIcon: { width: 24, height: 24 },
});
