/*
 * Hands the user agreement's address to the base's web page.
 */
import { constants } from '../../common';
import { PolicyBase } from './PolicyBase';

export class UserAgreement extends PolicyBase {
  override uri = constants.userAgreementUrl;
}
