import type { CompressFileDTO } from '../../common';
import type { OrderDTO } from '../orders/records';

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
  gmtCreated?: string;
}
