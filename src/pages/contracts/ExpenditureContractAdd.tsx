/*
 * Creates and edits a contract with a supplier that hangs under a sales contract. loadChoices
 * fetches the enterprises, suppliers and parent contracts that the three pickers offer. A pick
 * writes an id and a name into the fields together: the id is what gets checked and saved, the
 * name is only there to be shown. saveBody therefore drops the names and marks the contract with
 * type E, by which ExpenditureContractList finds it again.
 */
import {
  DateField,
  dayAfter,
  PicturesField,
  RecordField,
  RecordFormScreen,
  tellReason,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { EnterpriseDTO } from '../organisation/records';
import type { ContractDTO, SupplierDTO } from './records';

/**
 * Each party and the parent contract take two fields, an id and a name. An id is an empty text
 * before a pick and may be null in a stored record.
 */
type ExpenditureFields = Pick<
  ContractDTO,
  'contractName' | 'contractCode' | 'contractAmount' | 'signingTime' | 'compressFileList'
> & {
  parentContractId: number | '' | null;
  parentContractName: string | null;
  partyA: number | '' | null;
  partyAEnterpriseName: string | null;
  partyB: number | '' | null;
  supplierName: string | null;
};

/**
 * Row types of the lists that loadChoices fills; its first arguments are these keys.
 */
interface Options {
  enterprises: EnterpriseDTO;
  suppliers: SupplierDTO;
  parents: ContractDTO;
}

/** A contract with a supplier, placed under a sales contract. */
export class ExpenditureContractAdd extends RecordFormScreen<
  ExpenditureFields,
  Routes['ExpenditureContractAdd'],
  Options
> {
  override noun = '合同';
  override idKey = 'contractId' as const;
  override path = '/biz/contract';
  override listRoute = 'ExpenditureContractList' as const;
  override listTitle = '外协合同';

  /**
   * The lists are asked for independently of each other, so no picker may count on another's list
   * being there.
   */
  override loadChoices() {
    this.loadOptions('enterprises', '/biz/enterprise/list');
    this.loadOptions('suppliers', '/biz/supplier/list');
    // Limits the parents to one contract state, which is why the picker's message for an empty
    // list speaks of contracts in force.
    const inForce = { contractState: '0AA', qryContent: 'contract' };
    // Only this list passes tellReason for a refusal by the server; the other two keep the default
    // handling.
    this.loadOptions('parents', '/biz/contract/list', inForce, { whenRefused: tellReason });
  }

  override initialRecord(): ExpenditureFields {
    return {
      contractName: '',
      contractCode: '',
      parentContractId: '',
      parentContractName: '',
      partyA: '',
      partyAEnterpriseName: '',
      partyB: '',
      supplierName: '',
      contractAmount: '',
      signingTime: dayAfter(0),
      compressFileList: [],
    };
  }

  /**
   * The pickers are checked by id and not by name, since the ids are what is sent.
   */
  override checks(contract: ExpenditureFields): Check[] {
    return [
      [!contract.contractName, '请输入合同名称'],
      [!contract.parentContractId, '请选择总包合同'],
      [!contract.partyA, '请选择甲方'],
      [!contract.partyB, '请输入乙方'],
    ];
  }

  /**
   * Destructuring takes the three names out, so `contract` keeps the ids without them. A null
   * contract code is sent as an empty text.
   */
  override saveBody({ parentContractName, partyAEnterpriseName, supplierName, ...contract }: ExpenditureFields) {
    return { ...contract, contractCode: contract.contractCode ?? '', contractType: 'E' };
  }

  /**
   * Id and name change in one call here and in the two handlers below. Set apart, the form could
   * show one record's name and save another's id.
   */
  private changeParent = ({ contractId, contractName }: ContractDTO) =>
    this.changeFields({ parentContractId: contractId, parentContractName: contractName });

  private changeEnterprise = ({ enterpriseId, enterpriseName }: EnterpriseDTO) =>
    this.changeFields({ partyA: enterpriseId, partyAEnterpriseName: enterpriseName });

  private changeSupplier = ({ supplierId, supplierName }: SupplierDTO) =>
    this.changeFields({ partyB: supplierId, supplierName });

  override renderFields() {
    // The picked record calls its name contractName, but in this form that is the new contract's
    // own name. The option points to the form's field instead, and the same goes for
    // enterpriseName. A supplier's name has the same key on both sides and needs no option.
    const parentName = { field: 'parentContractName' } as const;
    const ownName = { field: 'partyAEnterpriseName' } as const;
    return (
      <>
        <TextField label="合同名称" required {...this.field('contractName')} />
        <TextField label="合同编号" {...this.field('contractCode')} />
        <RecordField
          label="总包合同"
          required
          kind="Contract"
          noRows="没有生效状态的合同，请确认"
          {...this.named('parents', '/biz/contract/getContractByName', 'contractName', this.changeParent, parentName)}
        />
        <RecordField
          label="甲方"
          required
          kind="Enterprise"
          noRows="请先添加公司"
          {...this.named(
            'enterprises',
            '/biz/enterprise/getEnterpriseByName',
            'enterpriseName',
            this.changeEnterprise,
            ownName,
          )}
        />
        <RecordField
          label="乙方"
          required
          kind="Supplier"
          noRows="请先添加供应商"
          {...this.named('suppliers', '/biz/supplier/getSupplierByName', 'supplierName', this.changeSupplier)}
        />
        <TextField label="合同金额" numeric {...this.field('contractAmount')} />
        <DateField label="签订日期" {...this.field('signingTime')} />
        <PicturesField label="附件" {...this.field('compressFileList')} />
      </>
    );
  }
}
