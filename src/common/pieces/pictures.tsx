import { useEffect, useRef } from 'react';
import {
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
import { grey } from './CommonStyles';
import { Field, type LabelProps } from './fields';
import { Fold } from './Fold';
import { uploadImageLibrary, uploadMultiImageLibrary } from '../device/images';
import { showToast } from './overlay';
import { showPictures } from './PictureViewer';
import type { CompressFileDTO } from '../records';

/** Where a stored picture is found. */
export const pictureUrl = (compressFile: string) => `${constants.image_addr}/${compressFile}`;

const MOST_AT_ONCE = 6;
const KIND = 'user_header';

interface ThumbnailProps {
  name: string;
  url?: string;
  style?: StyleProp<ImageStyle>;
  onPress: () => void;
}

const Thumbnail = ({ name, url, style, onPress }: ThumbnailProps) => (
  <Pressable role="button" aria-label={name} onPress={onPress}>
    <Image
      source={url ? { uri: url } : require('../../assets/icon/iconfont/add_photo.png')}
      resizeMode={url ? 'cover' : 'center'}
      style={[styles.thumbnail, !url && styles.adder, style]}
    />
  </Pressable>
);

interface PicturesProps {
  files?: readonly CompressFileDTO[] | null;
  /** Takes a picture out, by the mark at its corner. */
  onRemove?: (place: number) => void;
  onAdd?: () => void;
  canSave?: boolean;
}

/** Pictures of a record; a tap shows them large. */
export function Pictures({ files, onRemove, onAdd, canSave }: PicturesProps) {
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
      {onAdd && <Thumbnail name="添加图片" onPress={onAdd} />}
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
}

/** The pictures that a form attaches to its record. */
export function PicturesField({ value, onChange, replaces = false, ...label }: PicturesFieldProps) {
  const files = value ?? [];
  // An upload takes a while: it adds to the pictures of that moment.
  const latest = useRef(files);
  useEffect(() => {
    latest.current = files;
  });
  const add = () =>
    uploadMultiImageLibrary(MOST_AT_ONCE, KIND, ({ code, message, data }) => {
      if (code !== 200 || !data) return showToast(message);
      showToast('上传成功');
      onChange(replaces ? data : [...latest.current, ...data]);
    });
  const remove = (place: number) => onChange(files.filter((_, other) => other !== place));
  return (
    <Field {...label}>
      <Pictures files={files} onRemove={replaces ? undefined : remove} onAdd={add} />
    </Field>
  );
}

interface PictureFieldProps extends LabelProps {
  /** The picture's stored name. */
  value: string | null;
  /** Without it the picture is only shown. */
  onChange?: (compressFile: string) => void;
}

/** A field that holds one picture; a tap uploads another in its place. */
export function PictureField({ value, onChange, ...label }: PictureFieldProps) {
  const url = value ? pictureUrl(value) : '';
  const replace = () =>
    uploadImageLibrary(url, KIND, ({ code, message, data }) => {
      if (code !== 200 || !data) return showToast(message);
      showToast('成功上传');
      onChange?.(data.compressFile);
    });
  return (
    <Field {...label}>
      <View style={styles.row}>
        {onChange ? <Thumbnail name="添加图片" url={url} onPress={replace} /> : <Picture file={value} />}
      </View>
    </Field>
  );
}

interface PictureProps {
  /** The picture's stored name. */
  file?: string | null;
  canSave?: boolean;
  style?: StyleProp<ImageStyle>;
}

/** One picture of a record, which a tap shows large; a frame with 无 stands for none. */
export function Picture({ file, canSave, style }: PictureProps) {
  if (!file) {
    return (
      <View style={[styles.thumbnail, styles.none, style as StyleProp<ViewStyle>]}>
        <Text style={styles.noneText}>无</Text>
      </View>
    );
  }
  const url = pictureUrl(file);
  return <Thumbnail name="查看图片" url={url} style={style} onPress={() => showPictures([url], 0, { canSave })} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10, paddingVertical: 5 },
  thumbnail: { width: 120, height: 150, borderRadius: 4 },
  adder: { borderWidth: 1, borderStyle: 'dashed', borderColor: '#b8bdc6' },
  none: { alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: '#D9D9D9' },
  noneText: { color: grey, fontSize: 16 },
  mark: { position: 'absolute', top: -6, right: -6 },
  markIcon: { width: 24, height: 24 },
});
