/*
 * Shows the shared progress list under its own title, with cards and loading left as the base has
 * them.
 */
import { ContractProgressListBase } from './ContractProgressListBase';

export class ContractProgressQuery extends ContractProgressListBase {
  override title = '合同进度';
}
