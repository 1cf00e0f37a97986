import { setStringAsync } from 'expo-clipboard';
import { Image, Linking, Pressable, StyleSheet, Text, View } from 'react-native';
import { constants, Screen } from '../../common';

const documents = [
  { title: '隐私服务', address: () => constants.privacyUrl },
  { title: '用户协议', address: () => constants.userAgreementUrl },
];

/** The service's documents, which open in the browser. */
export class HelpCenterList extends Screen {
  private openDocument(url: string) {
    void setStringAsync(url);
    void Linking.openURL(url);
  }

  override render() {
    return (
      <View style={styles.screen}>
        {this.renderHead('帮助中心')}
        {documents.map(({ title, address }) => (
          <Pressable key={title} role="link" style={styles.row} onPress={() => this.openDocument(address())}>
            <Text style={styles.title}>{title}</Text>
            <Image source={require('../../assets/icon/iconfont/next.png')} style={styles.arrow} />
          </Pressable>
        ))}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#ffffff' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    margin: 10,
    marginBottom: 0,
    padding: 15,
    borderWidth: 1,
    borderColor: '#E0E0E0',
    borderRadius: 6,
  },
  title: { fontSize: 16 },
  arrow: { width: 18, height: 18 },
});
