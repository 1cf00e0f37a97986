import { Text, View } from 'react-native';
import { CommonHeadScreen, CommonStyles, Screen, WebPage } from '../../common';

/** A document of the service as a web page under an untitled header. */
export abstract class PolicyPage extends Screen {
  abstract uri: string;

  override renderLeftItem() {
    return (
      <Text role="button" style={CommonStyles.headLeftText} onPress={this.close}>
        返回
      </Text>
    );
  }

  override render() {
    return (
      <View style={{ flex: 1, backgroundColor: '#ffffff' }}>
        <CommonHeadScreen title="" leftItem={() => this.renderLeftItem()} rightItem={() => null} />
        <View style={CommonStyles.onlyContainHeaderContentViewStyle}>
          <WebPage uri={this.uri} />
        </View>
      </View>
    );
  }
}
