import { Image, Pressable, StyleSheet, View } from 'react-native';
import { confirm, IconButton, Overlay, saveImage, showPictures } from '../../common';

interface Props {
  url: string;
  onClose: () => void;
}

/** Shows the ticket over the screen: a tap enlarges it, holding it offers to save it. */
export const AdmissionTicket = ({ url, onClose }: Props) => (
  <Overlay onBack={stayOpen}>
    <View style={styles.ground}>
      <Pressable
        role="button"
        aria-label="查看图片"
        style={styles.ticket}
        onPress={() => showPictures([url])}
        onLongPress={() => confirm('您确定要保存该准考证吗？', () => void saveImage(url))}
      >
        <Image source={{ uri: url }} resizeMode="contain" style={styles.picture} />
      </Pressable>
      <IconButton name="关闭" icon={require('../../assets/icon/iconfont/close.png')} onPress={onClose} />
    </View>
  </Overlay>
);

// Only its own button closes it.
const stayOpen = () => {};

const styles = StyleSheet.create({
  ground: { flex: 1, alignItems: 'center', paddingBottom: 40, backgroundColor: 'rgba(0, 0, 0, 0.85)' },
  ticket: { flex: 1, width: '100%', maxWidth: 720 },
  picture: { flex: 1 },
});
