/*
 * Hands the privacy document's address to the base's web page.
 */
import { constants } from '../../common';
import { PolicyBase } from './PolicyBase';

export class Privacy extends PolicyBase {
  override uri = constants.privacyUrl;
}
