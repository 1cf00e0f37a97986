import { View } from 'react-native';
import { CommonStyles, HeadText, Screen, WebPage } from '../../common';

/** A document of the service as a web page under an untitled header. */
export abstract class PolicyBase extends Screen {
  abstract uri: string;

  override renderLeftItem() {
    return <HeadText text="返回" onPress={this.close} />;
  }

  override render() {
    return this.renderPage(
      '',
      <View style={CommonStyles.onlyContainHeaderContentViewStyle}>
        <WebPage uri={this.uri} />
      </View>,
    );
  }
}
