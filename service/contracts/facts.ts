import type { ContractDTO } from '../../src/pages/contracts/records';
import { ensure, type Call } from '../core/call';
import { ownRecord } from '../core/records';
import { contracts } from './tables';

/** Expenditure contracts share the table of the sales contracts, whose parties stand in other tables. */
export const isExpense = ({ contractType }: ContractDTO) => contractType === 'E';

/** A sales contract of the tenant: what orders, dispatches and expenditure contracts hang on. */
export function ownSale(contractId: unknown, call: Call, message: string) {
  const contract = ownRecord(contracts, contractId, call, message);
  ensure(!isExpense(contract), message);
  return contract;
}
