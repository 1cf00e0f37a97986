import { View } from 'react-native';
import { CommonStyles, Screen, WebPage } from '../../common';

/** A document of the service as a web page under an untitled header. */
export abstract class PolicyBase extends Screen {
  abstract uri: string;

  protected override hasBackText = true;

  override render() {
    return this.renderPage(
      '',
      <View style={CommonStyles.onlyContainHeaderContentViewStyle}>
        <WebPage uri={this.uri} />
      </View>,
    );
  }
}
