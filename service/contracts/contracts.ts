/*
 * Sets the rules for customers and payees, which share one table, and for sales and expenditure
 * contracts, which share another. `isExpense` steers the contract hooks, because the same fields
 * point to different tables: `partyA` and `partyB` are a customer and an enterprise in a sale, but
 * an enterprise and a supplier in an expenditure. `beforeSave` makes its checks, then `afterSave`
 * carries the customer to the orders and a new amount to `followAmount`. Deletion is refused while
 * certain other records still name the row.
 */
import type { ContractDTO, CustomerDTO } from '../../src/pages/contracts/records';
import { accounts } from '../account/tables';
import { paymentApplications } from '../audits/tables';
import { ensure, ensureFilled, isEmpty, type Call } from '../core/call';
import type { Db, Stored } from '../core/db';
import { ensureCounts } from '../core/numbers';
import { ownRecord, records, unique } from '../core/records';
import { orderFacts } from '../orders/facts';
import { orders } from '../orders/tables';
import { enterprises } from '../organisation/tables';
import { isInStock } from '../stock/facts';
import { isExpense, saleInForce } from './facts';
import { ensureCoversMoney, followAmount, invoicedOf, leaveContract } from './money';
import { contracts, customers, suppliers } from './tables';

/**
 * A payee can't be saved without bank details; a customer needs only a name.
 */
const ofPayee = {
  customerName: '请输入支付对象',
  bankAccountHolder: '请输入开户名',
  bankOfDeposit: '请输入开户银行',
  bankAccount: '请输入银行账号',
};

export const customerKind = records('/biz/tenant/customer', customers, {
  noun: '客户',
  search: ['customerName', 'customerConcat', 'customerTel'],
  byName: ['getCustomerByName', 'customerName'],
  // Without a type the list holds customers, not payees.
  matches: ({ customerType }, { body }) => (customerType ?? '') === String(body.customerType ?? ''),
  beforeSave: (customer, others) => {
    const isPayee = customer.customerType === 'P';
    ensureFilled(customer, isPayee ? ofPayee : { customerName: '请输入客户名称' });
    // Only rows of the same type compete, so a payee and a customer may share a name.
    const rivals = others.filter(({ customerType }) => customerType === customer.customerType);
    const noun = isPayee ? '支付对象' : '客户名称';
    unique<CustomerDTO>('customerName', `该${noun}已存在`)(customer, rivals);
  },
  beforeDelete: ({ customerId }, { db }) => {
    // Expenditure contracts are passed over because their `partyA` is the id of an enterprise: a 4
    // there doesn't mean customer 4.
    const isParty = db.rows(contracts).some((contract) => !isExpense(contract) && contract.partyA === customerId);
    ensure(!isParty, '该客户已有合同，不能删除');
    ensure(!isInStock(db, { customerId }), '该客户已有出库或预砌记录，不能删除');
    const isPaid = db.isNamed([paymentApplications], 'customerId', customerId);
    ensure(!isPaid, '该支付对象已有付款申请，不能删除');
  },
});

/**
 * '2024-05-01' gives 2024, and null gives 0 by way of the empty text. An undated contract thus
 * drops out once a start year is asked for, but stays if there is only an end year.
 */
const yearOf = (day: string | null) => Number((day ?? '').slice(0, 4));

function matches(contract: ContractDTO, { db, body }: Call) {
  const { contractType, signingTime, partyA } = contract;
  if ((contractType ?? '') !== String(body.contractType ?? '')) return false;
  if (!isEmpty(body.qryStartYear) && yearOf(signingTime) < Number(body.qryStartYear)) return false;
  // The end year itself is excluded: 2023 to 2025 keeps what was signed in 2023 and 2024.
  if (!isEmpty(body.qryEndYear) && yearOf(signingTime) >= Number(body.qryEndYear)) return false;
  if (!isEmpty(body.searchKeyWordEx)) {
    // These lookups are made for each row, but only when this keyword is given. It may stand
    // inside any one of the five texts, and a missing text simply doesn't match.
    const { parentContractName, partyAEnterpriseName, supplierName } = expenseFacts(contract, db);
    const texts = [parentContractName, contract.contractName, partyAEnterpriseName, supplierName, signingTime];
    if (!texts.some((text) => text?.includes(String(body.searchKeyWordEx)))) return false;
  }
  // Unlike the keyword above, the customer's name has to match in full.
  if (isEmpty(body.customerName)) return true;
  return db.find(customers, partyA)?.customerName === body.customerName;
}

/** The names behind the ids of an expenditure contract. */
function expenseFacts({ partyA, partyB, parentContractId }: ContractDTO, db: Db) {
  const enterprise = db.find(enterprises, partyA);
  // The parent is a contract of this same table, and its `partyA` is read as a customer, so the
  // name of the customer behind an expenditure takes two steps. Without a parent both names are
  // undefined.
  const parent = db.find(contracts, parentContractId);
  return {
    partyAEnterpriseName: enterprise?.enterpriseName,
    partyAEnterpriseAbbreviation: enterprise?.enterpriseAbbreviation,
    supplierName: db.find(suppliers, partyB)?.supplierName,
    parentContractName: parent?.contractName,
    parentContractCustomerName: db.find(customers, parent?.partyA)?.customerName,
  };
}

function saleFacts(contract: Stored<ContractDTO>, db: Db) {
  const enterprise = db.find(enterprises, contract.partyB);
  // The account may be of another tenant; its name is then held back and `userName` is null.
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
    ...invoicedOf(contract, db),
  };
}

/**
 * False for a new contract. Comparing as numbers keeps '100' and 100 from counting as a change,
 * and null equals 0 here.
 */
const hasNewAmount = (contract: ContractDTO, replaced?: ContractDTO) =>
  !!replaced && Number(contract.contractAmount) !== Number(replaced.contractAmount);

export const contractKind = records('/biz/contract', contracts, {
  noun: '合同',
  numbers: ['contractAmount', 'contractWeight', 'partyA', 'partyB', 'actualWeight', 'actualAmount', 'parentContractId'],
  filters: ['partyA', 'partyB', 'contractState'],
  matches,
  search: ['contractName', 'customerName', 'signingTime'],
  byName: ['getContractByName', 'contractName'],
  shown: (contract, { db }) => (isExpense(contract) ? expenseFacts(contract, db) : saleFacts(contract, db)),
  beforeSave: (contract, others, call, replaced) => {
    contract.contractState ??= '0AA';
    // The type can't change once a contract exists, as the meaning of both parties hangs on it. It
    // must be put back before `isExpense` picks the branch below.
    if (replaced) contract.contractType = replaced.contractType;
    ensureFilled(contract, { contractName: '请输入合同名称' });
    ensureCounts(contract, {
      contractAmount: '合同金额',
      contractWeight: '合同重量',
      actualWeight: '实结重量',
      actualAmount: '实结金额',
    });
    // Asked only when the amount of an existing contract changes, and before the save, while it
    // can still be refused. `afterSave` acts on the same condition.
    if (hasNewAmount(contract, replaced)) ensureCoversMoney(contract, call.db);
    if (isExpense(contract)) {
      saleInForce(contract.parentContractId, replaced?.parentContractId, call, '请选择总包合同');
      ownRecord(enterprises, contract.partyA, call, '请选择甲方');
      ownRecord(suppliers, contract.partyB, call, '请输入乙方');
    } else {
      ownRecord(customers, contract.partyA, call, '请选择甲方');
      ownRecord(enterprises, contract.partyB, call, '请输入乙方');
      ensureFilled(contract, { partyBContact: '请输入乙方联系人', partyBTel: '请输入乙方联系电话' });
    }
    // A sale and an expenditure may share a name or a code; only contracts of the same sort are
    // compared.
    const rivals = others.filter((other) => isExpense(other) === isExpense(contract));
    unique<ContractDTO>('contractName', '该合同名称已存在')(contract, rivals);
    // The public page of a sales contract is found by it.
    if (contract.contractCode) unique<ContractDTO>('contractCode', '该合同编号已存在')(contract, rivals);
  },
  afterSave: (contract, { db }, replaced) => {
    // The orders are set on every save, whether or not the customer changed, as writing the same
    // id again does no harm.
    const { contractId, partyA } = contract;
    // Its orders are for its customer, who can be corrected.
    for (const order of db.rows(orders)) if (order.contractId === contractId) order.customerId = partyA;
    // `replaced` still has the old amount, which is how the change is told after the save.
    if (hasNewAmount(contract, replaced)) followAmount(contract, db);
  },
  beforeDelete: ({ contractId }, { db }) => {
    ensure(!db.isNamed([orders], 'contractId', contractId), '该合同下还有订单，不能删除');
    const hasChildren = db.isNamed([contracts], 'parentContractId', contractId);
    ensure(!hasChildren, '该合同下还有外协合同，不能删除');
    ensure(!isInStock(db, { contractId }), '该合同已有出库或预砌记录，不能删除');
    // Comes after all three refusals, so a contract that can't be deleted keeps its money records
    // as they are.
    leaveContract(contractId, db);
  },
});
