/*
 * Shows payment pictures folded behind a reminder to pay. A tap unfolds them and another line
 * folds them again; without files a labelled line takes their place.
 */
import { Image, Pressable, StyleSheet, Text } from 'react-native';
import { Line, Pictures, useUntilNextPage } from '../../common';
import type { ExamApplyDTO } from './records';

/** The pictures by which an applicant pays; they open on a tap. */
export function PaymentPictures({ files }: { files: ExamApplyDTO['compressFileList'] }) {
  // Undefined at first, which counts as closed. The hook stands above the early returns because
  // React needs the same hooks in the same order on each render.
  const [isOpen, open] = useUntilNextPage<boolean>();
  // Covers both a missing list and an empty one.
  if (!files?.length) return <Line label="收款码" />;
  if (!isOpen) {
    return (
      <Pressable role="button" style={styles.closed} onPress={() => open(true)}>
        <Text style={styles.hint}>请及时付款</Text>
        <Image source={require('../../assets/icon/iconfont/open.png')} style={styles.icon} />
      </Pressable>
    );
  }
  // Each file's `paramValue` is renamed to `compressFile`, the key under which it is handed to
  // `Pictures`.
  return (
    <>
      <Text style={styles.hint}>请及时付款</Text>
      <Pictures files={files.map(({ paramValue }) => ({ compressFile: paramValue }))} canSave={false} />
      <Text role="button" style={[styles.hint, styles.close]} onPress={() => open(false)}>
        点击收起
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  closed: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  hint: { color: 'red', fontSize: 16, lineHeight: 28 },
  icon: { width: 18, height: 18 },
  close: { textAlign: 'center' },
});
