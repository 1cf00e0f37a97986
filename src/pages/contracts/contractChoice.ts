import { isSame, type RecordFormScreen } from '../../common';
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

const noContract = { contractId: '', contractName: '' } as const;
export const noCustomer = { customerId: '', customerName: '', ...noContract } as const;

type Form = Pick<
  RecordFormScreen<ContractChoice, unknown, ContractOptions>,
  'state' | 'options' | 'named' | 'picked' | 'changeFields' | 'dropOptions' | 'loadOptions'
>;

/** Asks for the contracts of a customer. */
export function loadContracts(form: Form, customerId: ContractChoice['customerId'], filters: object = {}) {
  if (customerId) form.loadOptions('contracts', '/biz/contract/list', { partyA: customerId, ...filters });
}

/** Takes over a customer; another one than before clears the contract, and by `changed` what else hangs on it. */
function takeCustomer(form: Form, { customerId, customerName }: CustomerDTO, changed = () => {}) {
  if (isSame(customerId, form.state.fields.customerId)) return;
  form.changeFields({ customerId, customerName, ...noContract });
  form.dropOptions('contracts');
  changed();
}

/** Binds the wheel of the customers; the one picked brings the contracts on offer. */
export const customerWheel = (form: Form, changed?: () => void) =>
  form.named('customers', '/biz/tenant/customer/getCustomerByName', 'customerName', (customer) => {
    takeCustomer(form, customer, changed);
    if (form.options.contracts?.length) return;
    loadContracts(form, customer.customerId, { qryContent: 'contract' });
  });

interface SearchOptions {
  /** What else hangs on the contract. */
  changed?: () => void;
  /** 确定 clears the contract, also for the same customer. */
  clears?: boolean;
  /** What else the contracts are asked for by. */
  filters?: object;
}

/** Binds a search for the customers; whichever button closes it, the one chosen brings the contracts on offer. */
export function customerSearch(form: Form, { changed = () => {}, clears, filters }: SearchOptions = {}) {
  const bringContracts = () => loadContracts(form, form.state.fields.customerId, filters);
  return {
    rows: form.options.customers,
    noun: '需货单位',
    ...form.picked('customerId', 'customerName'),
    onPick: (customer: CustomerDTO) => takeCustomer(form, customer, changed),
    onCancel: bringContracts,
    onConfirm: (close: () => void) => {
      if (clears) {
        form.changeFields(noContract);
        form.dropOptions('contracts');
        changed();
      }
      bringContracts();
      close();
    },
  };
}

/** Binds the wheel of the customer's contracts; `picked` hears also of the same one. */
export function contractWheel(form: Form, picked: (contract: ContractDTO) => void = () => {}) {
  const take = (contract: ContractDTO) => {
    const { contractId, contractName } = contract;
    picked(contract);
    form.changeFields({ contractId, contractName });
  };
  return form.named('contracts', '/biz/contract/getContractByName', 'contractName', take, { under: ['customers'] });
}
