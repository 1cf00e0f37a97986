/*
 * Defines customers and contracts as two record kinds and joins their routes. Each hands `records`
 * its hooks: how lists are narrowed, what must hold before a row is saved or deleted, and which
 * names are joined to a contract. The kinds lean on each other, as a contract names its customer
 * in `partyA`, which in turn bars that customer's deletion. `customers` can mention `contracts`
 * ahead of its definition because it does so inside a function.
 */
import type { ContractDTO, CustomerDTO } from '../src/pages/contracts/records';
import { accounts } from './account';
import { ensure, isEmpty, type Call, type Routes } from './call';
import { leaveContract } from './money';
import { orders, orderFacts } from './orders';
import { ownRecord, records, unique, type RecordKind } from './records';
import { sampleContracts, sampleCustomers } from './samples/contracts';
import { isInStock } from './stock';
import { enterprises } from './tenants';

export const customers: RecordKind<CustomerDTO> = records('/biz/tenant/customer', {
  id: 'customerId',
  noun: '客户',
  search: ['customerName', 'customerConcat', 'customerTel'],
  byName: ['getCustomerByName', 'customerName'],
  // Without a type the list holds customers, not payees.
  matches: ({ customerType }, { body }) => (customerType ?? '') === String(body.customerType ?? ''),
  beforeSave: (customer, others) => {
    ensure(!isEmpty(customer.customerName), '请填写客户名称');
    // Names must differ only within one type, so a payee may be called the same as a customer.
    const rivals = others.filter(({ customerType }) => customerType === customer.customerType);
    unique<CustomerDTO>('customerName', '该客户名称已存在')(customer, rivals);
  },
  beforeDelete: ({ customerId }, { db }) => {
    ensure(!db.rows(contracts).some(({ partyA }) => partyA === customerId), '该客户已有合同，不能删除');
    ensure(!isInStock(db, { customerId }), '该客户已有出库记录，不能删除');
  },
  sample: sampleCustomers,
});

/**
 * '2024-05-01' gives 2024. A missing day turns into the text 'null' or 'undefined' and then into
 * NaN, for which both year comparisons below are false.
 */
const yearOf = (day: unknown) => Number(String(day).slice(0, 4));

function matches({ contractType, signingTime, partyA }: ContractDTO, { db, body }: Call) {
  // A missing type counts as empty on both sides, so a query without one finds the contracts that
  // have none.
  if ((contractType ?? '') !== String(body.contractType ?? '')) return false;
  if (!isEmpty(body.qryStartYear) && yearOf(signingTime) < Number(body.qryStartYear)) return false;
  // The end year is left out: from 2023 to 2025 keeps contracts signed in 2023 and 2024.
  if (!isEmpty(body.qryEndYear) && yearOf(signingTime) >= Number(body.qryEndYear)) return false;
  if (isEmpty(body.customerName)) return true;
  // Here the whole name has to match, not a part of it.
  return db.find(customers, partyA)?.customerName === body.customerName;
}

export const contracts: RecordKind<ContractDTO> = records('/biz/contract', {
  id: 'contractId',
  noun: '合同',
  numbers: ['contractAmount', 'contractWeight', 'partyA', 'partyB', 'actualWeight', 'actualAmount'],
  filters: ['partyA', 'partyB', 'contractState'],
  matches,
  search: ['contractName', 'customerName', 'signingTime'],
  byName: ['getContractByName', 'contractName'],
  shown: (contract, call) => {
    const { db } = call;
    const enterprise = db.find(enterprises, contract.partyB);
    // The contact's name is shown only if the account is of the contract's own tenant; otherwise
    // `userName` is null.
    const contact = db.find(accounts, contract.partyBContact);
    return {
      customerName: db.find(customers, contract.partyA)?.customerName,
      enterpriseId: contract.partyB,
      enterpriseName: enterprise?.enterpriseName,
      enterpriseAbbreviation: enterprise?.enterpriseAbbreviation,
      userName: contact?.tenantId === contract.tenantId ? contact.userName : null,
      orderDTOList: db
        .rows(orders)
        .filter(({ contractId }) => contractId === contract.contractId)
        .map((order) => ({ ...order, ...orderFacts(order, db) })),
    };
  },
  beforeSave: (contract, others, call) => {
    // Fills in a state only where it is null or undefined, so one that was sent stays.
    contract.contractState ??= '0AA';
    ensure(!isEmpty(contract.contractName), '请输入合同名称');
    ownRecord(customers, contract.partyA, call, '请选择甲方');
    ownRecord(enterprises, contract.partyB, call, '请输入乙方');
    unique<ContractDTO>('contractName', '该合同名称已存在')(contract, others);
    // The contract's public page is found by it.
    if (contract.contractCode) unique<ContractDTO>('contractCode', '该合同编号已存在')(contract, others);
  },
  beforeDelete: ({ contractId }, { db }) => {
    ensure(!db.rows(orders).some((order) => order.contractId === contractId), '该合同下还有订单，不能删除');
    ensure(!isInStock(db, { contractId }), '该合同已有出库记录，不能删除');
    // Reached only when neither check above has refused, so a contract that stays keeps its money
    // records untouched.
    leaveContract(contractId, db);
  },
  sample: sampleContracts,
});

export const contractRoutes: Routes = { ...customers.routes, ...contracts.routes };
