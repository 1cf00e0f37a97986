import type { ContractDTO } from '../../src/pages/contracts/records';
import { ensure, same, type Call } from '../core/call';
import { ownRecord } from '../core/records';
import { contracts, customers } from './tables';

/** Expenditure contracts share the table of the sales contracts, whose parties stand in other tables. */
export const isExpense = ({ contractType }: ContractDTO) => contractType === 'E';

/** A sales contract of the tenant: what orders, dispatches and expenditure contracts hang on. */
export function ownSale(contractId: unknown, call: Call, message: string) {
  const contract = ownRecord(contracts, contractId, call, message);
  ensure(!isExpense(contract), message);
  return contract;
}

/** Refuses a contract that isn't that of the customer beside it. */
export function ensureSaleTo(customerId: unknown, contractId: unknown, call: Call) {
  ownRecord(customers, customerId, call, '请选择客户');
  const contract = ownSale(contractId, call, '请选择合同');
  ensure(same(contract.partyA, customerId), '该合同不属于所选的客户');
}

/** The sales contract that a record is placed under: one in force, as forms offer them, or the one it had before. */
export function saleInForce(contractId: unknown, before: unknown, call: Call, message: string) {
  const contract = ownSale(contractId, call, message);
  const isOpen = contract.contractState === '0AA' || same(contractId, before);
  ensure(isOpen, `合同“${contract.contractName}”已关闭，请重新选择`);
  return contract;
}
