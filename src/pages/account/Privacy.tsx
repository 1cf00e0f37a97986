import { constants } from '../../common';
import { PolicyPage } from './PolicyPage';

export class Privacy extends PolicyPage {
  override uri = constants.privacyUrl;
}
