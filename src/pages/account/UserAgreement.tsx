import { constants } from '../../common';
import { PolicyPage } from './PolicyPage';

export class UserAgreement extends PolicyPage {
  override uri = constants.userAgreementUrl;
}
