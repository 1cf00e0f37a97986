/*
 * Shows the contact page, which is a web page, inside the app's own frame.
 */
import { constants, Screen, WebPage } from '../../common';

export class ZQContactUs extends Screen {
  override render() {
    return this.renderPage(
      '联系我们',
      <WebPage uri={`${constants.contactPageAddr}/html/lanxu-vararoz/contactUs.html`} />,
    );
  }
}
