import { View } from 'react-native';
import { CommonHeadScreen, CommonStyles, HeadText, Screen, WebPage } from '../../common';

/** A document of the service as a web page under an untitled header. */
export abstract class PolicyPage extends Screen {
  abstract uri: string;

  override renderLeftItem() {
    return <HeadText text="返回" onPress={this.close} />;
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
