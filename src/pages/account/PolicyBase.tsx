import { Screen, WebPage } from '../../common';

/** A document of the service as a web page under an untitled header. */
export abstract class PolicyBase extends Screen {
  abstract uri: string;

  protected override hasBackText = true;

  override render() {
    return this.renderPage('', <WebPage uri={this.uri} />);
  }
}
