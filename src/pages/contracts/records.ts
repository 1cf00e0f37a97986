import type { CompressFileDTO } from '../../common';
import type { OrderDTO, OrderStateRecordDTO } from '../orders/records';

export const invoiceTypes = [
  { value: 'P', label: '普通发票' },
  { value: 'V', label: '增值税专用发票' },
] as const;

/** The buyer of a sales contract, or a payee of the payment workflow. */
export interface CustomerDTO {
  customerId: number;
  customerName: string;
  customerConcat: string | null;
  customerTel: string | null;
  customerAddr: string | null;
  tin: string | null;
  bankAccountHolder: string | null;
  bankOfDeposit: string | null;
  bankAccount: string | null;
  /** "P" for a payee. */
  customerType?: string | null;
  gmtCreated?: string;
}

/** A firm that is paid under expenditure contracts. */
export interface SupplierDTO {
  supplierId: number;
  supplierName: string;
  supplierAbbreviation: string | null;
  supplierContact: string | null;
  supplierTel: string | null;
  supplierSort: number | string | null;
  address: string | null;
  taxpayerIdNumber: string | null;
  bankAccountRealName: string | null;
  openingAccountBank: string | null;
  bankAccount: string | null;
  gmtCreated?: string;
}

/** A stage at which money of a contract falls due. */
export interface CollectMoneyPointDTO {
  pointId: number;
  pointName: string;
  pointSort: number | string | null;
  /** "E" for the nodes of expenditure contracts. */
  pointType?: string | null;
}

/** "P" for an ordinary invoice, "V" for one of VAT. */
type InvoiceType = 'P' | 'V' | '' | null;

/** A planned share of a contract's amount, to receive or to pay. */
export interface CollectMoneyPlanDTO {
  planId: number;
  contractId: number;
  pointId: number;
  pointName?: string | null;
  /** In percent of the contract's amount. */
  planProportion: number | string;
  planAmount: number | string | null;
  planInvoiceAmount: number | string | null;
  planDate: string | null;
  /** Payments only. */
  invoiceType: InvoiceType;
  gmtCreated?: string;
}

/** Money received or paid on a contract. */
export interface CollectMoneyActualDTO {
  actualId: number;
  contractId: number;
  pointId: number;
  pointName?: string | null;
  /** In percent of the contract's amount. */
  actualProportion: number | string;
  actualAmount: number | string | null;
  actualInvoiceAmount: number | string | null;
  actualDate: string;
  invoiceType: InvoiceType;
  invoiceTypeName?: string | null;
  /** Payments only. */
  invoiceDate: string | null;
  /** Whether it was invoiced, and whether the money came: "Y" or "N". Receipts only, like the tax rate. */
  invoice: string | null;
  receipt: string | null;
  rate: number | string | null;
  /** What had moved on the contract up to this record. */
  accumulatedActualProportion?: number;
  accumulatedActualAmount?: number;
  gmtCreated?: string;
}

/** A note on how a sales contract is going. */
export interface ContractTrackDTO {
  trackId: number;
  contractId: number;
  trackRemark: string;
  /** The writer's name. */
  operator: string;
  gmtCreated?: string;
}

/** A sales contract; one of `contractType` "E" is an expenditure contract. */
export interface ContractDTO {
  contractId: number;
  contractName: string;
  contractCode: string | null;
  contractAmount: number | string | null;
  /** In tonnes. */
  contractWeight: number | string | null;
  signingTime: string | null;
  deliveryDate: string | null;
  /** The customer. */
  partyA: number;
  /** One of the tenant's own enterprises. */
  partyB: number;
  partyAContact: string | null;
  partyATel: string | null;
  /** A user of the tenant; old contracts can name anything here. */
  partyBContact: number | string;
  partyBTel: string;
  remark: string | null;
  actualWeight: number | string | null;
  actualAmount: number | string | null;
  compressFileList: CompressFileDTO[] | null;
  /** "0AA" in force, "0AB" closed. */
  contractState: string;
  contractType?: string | null;
  customerName?: string;
  enterpriseId?: number;
  enterpriseName?: string;
  enterpriseAbbreviation?: string | null;
  userName?: string | null;
  orderDTOList?: OrderDTO[] | null;
  /** What of the amount is invoiced, and what isn't yet. */
  actualInvoiceTotalAmount?: number | null;
  owedInvoiceTotalAmount?: number | null;
  /** The sales contract that an expenditure contract belongs to. */
  parentContractId?: number | null;
  parentContractName?: string | null;
  parentContractCustomerName?: string | null;
  partyAEnterpriseName?: string | null;
  partyAEnterpriseAbbreviation?: string | null;
  supplierName?: string | null;
  gmtCreated?: string;
}

/** An expenditure contract with its payments, below its sales contract. */
export interface SubContractDTO {
  contractId: number;
  contractName: string;
  planList?: (CollectMoneyPlanDTO & { invoiceTypeName?: string | null })[] | null;
  actualList?: CollectMoneyActualDTO[] | null;
}

/** How far a sales contract is; weights in tonnes. */
export interface ContractProgressDTO extends Omit<ContractDTO, 'orderDTOList'> {
  materialInfoList?: { detailId: number; materialName: string; materialWeight: number }[] | null;
  semiFinishedWeight?: number | null;
  semiFinishedOwedWeight?: number | null;
  goodsWeight?: number | null;
  storageOutWeight?: number | null;
  storageOutOwedWeight?: number | null;
  subContractList?: SubContractDTO[] | null;
  planList?: CollectMoneyPlanDTO[] | null;
  actualList?: CollectMoneyActualDTO[] | null;
  orderList?: ContractProgressOrderDTO[] | null;
}

/** An order of a contract with what was done for it at each stage. */
export interface ContractProgressOrderDTO extends Pick<
  OrderDTO,
  | 'orderId'
  | 'orderName'
  | 'brickTypeName'
  | 'positionName'
  | 'brickAmount'
  | 'orderWeight'
  | 'plannedProductionQuantity'
  | 'theorySingleWeight'
  | 'theoryTotalWeight'
  | 'schedulingProductionTime'
  | 'schedulingCompletedTime'
> {
  /** The state's name. */
  orderState: string;
  gmtOrderCreated: string;
  outSourcingTenantName: string;
  orderStateList?: OrderStateRecordDTO[] | null;
  orderCheckOutAmount?: number | null;
  orderGmtModified?: string | null;
  /** What the building site took in, and what it sent back. */
  acceptanceAmount?: number | null;
  acceptanceGmtModified?: string | null;
  backAmount?: number | null;
  backGmtModified?: string | null;
}
