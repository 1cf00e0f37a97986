import {
  DateField,
  dayAfter,
  PicturesField,
  RecordField,
  RecordFormScreen,
  showToast,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { EnterpriseDTO } from '../organisation/records';
import type { ContractDTO, SupplierDTO } from './records';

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

  override componentDidMount() {
    this.loadOptions('enterprises', '/biz/enterprise/list');
    this.loadOptions('suppliers', '/biz/supplier/list');
    super.componentDidMount();
    const inForce = { contractState: '0AA', qryContent: 'contract' };
    this.loadOptions('parents', '/biz/contract/list', inForce, undefined, ({ message }) => showToast(message));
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

  override checks(contract: ExpenditureFields): Check[] {
    return [
      [!contract.contractName, '请输入合同名称'],
      [!contract.parentContractId, '请选择总包合同'],
      [!contract.partyA, '请选择甲方'],
      [!contract.partyB, '请输入乙方'],
    ];
  }

  override saveBody({ parentContractName, partyAEnterpriseName, supplierName, ...contract }: ExpenditureFields) {
    return { ...contract, contractCode: contract.contractCode ?? '', contractType: 'E' };
  }

  private pickParent = (contractName: string) =>
    this.fetchData<ContractDTO>(
      '/biz/contract/getContractByName',
      { contractName },
      (parent) => this.changeFields({ parentContractId: parent.contractId, parentContractName: parent.contractName }),
      (reply) => showToast(reply?.message),
    );

  private pickEnterprise = (enterpriseName: string) =>
    this.fetchData<EnterpriseDTO>('/biz/enterprise/getEnterpriseByName', { enterpriseName }, (enterprise) =>
      this.changeFields({ partyA: enterprise.enterpriseId, partyAEnterpriseName: enterprise.enterpriseName }),
    );

  private pickSupplier = (supplierName: string) =>
    this.fetchData<SupplierDTO>('/biz/supplier/getSupplierByName', { supplierName }, (supplier) =>
      this.changeFields({ partyB: supplier.supplierId, supplierName: supplier.supplierName }),
    );

  override renderFields() {
    const { enterprises, suppliers, parents } = this.state.options;
    const { parentContractName, partyAEnterpriseName, supplierName } = this.state.fields;
    return (
      <>
        <TextField label="合同名称" required {...this.field('contractName')} />
        <TextField label="合同编号" {...this.field('contractCode')} />
        <RecordField
          label="总包合同"
          required
          kind="Contract"
          rows={parents}
          noRows="没有生效状态的合同，请确认"
          value={parentContractName}
          onPick={this.pickParent}
        />
        <RecordField
          label="甲方"
          required
          kind="Enterprise"
          rows={enterprises}
          noRows="请先添加公司"
          value={partyAEnterpriseName}
          onPick={this.pickEnterprise}
        />
        <RecordField
          label="乙方"
          required
          kind="Supplier"
          rows={suppliers}
          noRows="请先添加供应商"
          value={supplierName}
          onPick={this.pickSupplier}
        />
        <TextField label="合同金额" numeric {...this.field('contractAmount')} />
        <DateField label="签订日期" {...this.field('signingTime')} />
        <PicturesField label="附件" {...this.field('compressFileList')} />
      </>
    );
  }
}
