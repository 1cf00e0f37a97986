/*
 * Lets the user choose a contract of one customer on the way to the stock of pre-laid sets. The
 * customer comes in the route params, narrows the request as partyA, and travels on with the
 * chosen contract to the list of positions.
 */
import { ChooserList, titleOf, type Routes } from '../../common';
import type { ContractDTO } from '../contracts/records';

export class InventoryBlockWorkContractList extends ChooserList<ContractDTO, Routes['InventoryBlockWorkContractList']> {
  override title = titleOf(this.params.customerName, '合同选择', ['[', ']']);
  override idKey = 'contractId' as const;
  override path = '/biz/contract';
  override label = '合同名称';
  override nameKey = 'contractName' as const;

  override canLoad() {
    const { customerId, customerName } = this.params;
    // An id of 0 or an empty name counts as missing too.
    return !!customerId && !!customerName;
  }

  override requestFilters() {
    return { partyA: this.params.customerId, qryContent: 'contract' };
  }

  override openNext({ contractId, contractName }: ContractDTO) {
    const { customerId, customerName } = this.params;
    this.open('InventoryBlockWorkPositionList', { customerId, customerName, contractId, contractName });
  }
}
