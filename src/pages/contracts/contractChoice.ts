import type { RecordFormScreen } from '../../common';
import type { ContractDTO, CustomerDTO } from './records';

/** What a form keeps of a customer and one of their contracts. */
export interface ContractChoice {
  customerId: number | '' | null;
  customerName: string | null;
  contractId: number | '' | null;
  contractName: string | null;
}

export interface ContractOptions {
  customers: CustomerDTO;
  contracts: ContractDTO;
}

export const noContract = { contractId: '', contractName: '' } as const;
export const noCustomer = { customerId: '', customerName: '', ...noContract } as const;

type Form = Pick<
  RecordFormScreen<ContractChoice, unknown, ContractOptions>,
  'state' | 'options' | 'named' | 'changeFields' | 'dropOptions' | 'loadOptions'
>;

/** Takes over a customer; another one than before clears the contract, and by `changed` what else hangs on it. */
export function takeCustomer(form: Form, { customerId, customerName }: CustomerDTO, changed = () => {}) {
  if (customerId === form.state.fields.customerId) return;
  form.changeFields({ customerId, customerName, ...noContract });
  form.dropOptions('contracts');
  changed();
}

/** Binds the wheel of the customers; the one picked brings the contracts on offer. */
export const customerWheel = (form: Form, changed?: () => void) =>
  form.named('customers', '/biz/tenant/customer/getCustomerByName', 'customerName', (customer) => {
    takeCustomer(form, customer, changed);
    if (form.options.contracts?.length) return;
    form.loadOptions('contracts', '/biz/contract/list', { partyA: customer.customerId, qryContent: 'contract' });
  });

/** Binds the wheel of the customer's contracts; `picked` hears also of the same one. */
export const contractWheel = (form: Form, picked: (contract: ContractDTO) => void = () => {}) =>
  form.named('contracts', '/biz/contract/getContractByName', 'contractName', (contract) => {
    const { contractId, contractName } = contract;
    picked(contract);
    form.changeFields({ contractId, contractName });
  });
