/*
 * Lists two documents as rows; a tap copies the document's address to the clipboard and asks the
 * system to open it.
 */
import { setStringAsync } from 'expo-clipboard';
import { Linking, StyleSheet, Text, View } from 'react-native';
import { BrowseRow, CommonStyles, constants, Screen } from '../../common';

/**
 * The addresses are functions, so constants is read at the tap and not when the module loads.
 */
const documents = [
  { title: '隐私服务', address: () => constants.privacyUrl },
  { title: '用户协议', address: () => constants.userAgreementUrl },
];

/** The service's documents, which open in the browser. */
export class HelpCenterList extends Screen {
  /**
   * Neither call is waited for, so opening doesn't depend on the copy.
   */
  private openDocument(url: string) {
    void setStringAsync(url);
    void Linking.openURL(url);
  }

  override render() {
    return this.renderPage(
      '帮助中心',
      <View style={CommonStyles.readableViewStyle}>
        {documents.map(({ title, address }) => (
          <BrowseRow key={title} onPress={() => this.openDocument(address())}>
            <Text style={styles.title}>{title}</Text>
          </BrowseRow>
        ))}
      </View>,
    );
  }
}

const styles = StyleSheet.create({ title: { paddingVertical: 5, fontSize: 16 } });
