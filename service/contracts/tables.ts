import type {
  CollectMoneyActualDTO,
  CollectMoneyPlanDTO,
  CollectMoneyPointDTO,
  ContractDTO,
  ContractTrackDTO,
  CustomerDTO,
  SupplierDTO,
} from '../../src/pages/contracts/records';
import type { Table } from '../core/db';
import { sampleAllContracts, sampleCustomers } from './samples/contracts';
import { sampleActuals, samplePlans, samplePoints, sampleSuppliers, sampleTracks } from './samples/money';
import { samplePayees } from './samples/payees';

export const customers: Table<CustomerDTO> = {
  id: 'customerId',
  sample: () => [...samplePayees(), ...sampleCustomers()],
};

export const contracts: Table<ContractDTO> = { id: 'contractId', sample: sampleAllContracts };

/** Suppliers have a name each: expenditure contracts find them by it. */
export const suppliers: Table<SupplierDTO> = { id: 'supplierId', sample: sampleSuppliers };

// Each holds what comes in on sales contracts and what goes out on expenditure contracts.
export const moneyPoints: Table<CollectMoneyPointDTO> = { id: 'pointId', sample: samplePoints };
export const moneyPlans: Table<CollectMoneyPlanDTO> = { id: 'planId', sample: samplePlans };
export const moneyActuals: Table<CollectMoneyActualDTO> = { id: 'actualId', sample: sampleActuals };
export const contractTracks: Table<ContractTrackDTO> = { id: 'trackId', sample: sampleTracks };
