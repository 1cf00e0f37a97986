import type { CompressFileDTO } from '../../common';
import type { OrderDTO } from '../orders/records';

/** The buyer of a sales contract, or a payee of the payment workflow. */
export interface CustomerDTO {
  customerId: number;
  customerName: string;
  customerConcat: string;
  customerTel: string;
  customerAddr: string;
  tin: string;
  bankAccountHolder: string;
  bankOfDeposit: string;
  bankAccount: string;
  /** "P" for a payee. */
  customerType?: string;
  gmtCreated?: string;
}

/** A sales contract; one of `contractType` "E" is an expenditure contract. */
export interface ContractDTO {
  contractId: number;
  contractName: string;
  contractCode: string;
  contractAmount: number | string;
  /** In tonnes. */
  contractWeight: number | string;
  signingTime: string;
  deliveryDate: string;
  /** The customer. */
  partyA: number;
  /** One of the tenant's own enterprises. */
  partyB: number;
  partyAContact: string;
  partyATel: string;
  /** A user of the tenant; old contracts can name anything here. */
  partyBContact: number | string;
  partyBTel: string;
  remark: string;
  actualWeight: number | string;
  actualAmount: number | string;
  compressFileList: CompressFileDTO[] | null;
  /** "0AA" in force, "0AB" closed. */
  contractState: string;
  contractType?: string;
  customerName?: string;
  enterpriseId?: number;
  enterpriseName?: string;
  enterpriseAbbreviation?: string;
  userName?: string;
  orderDTOList?: OrderDTO[];
  gmtCreated?: string;
}
