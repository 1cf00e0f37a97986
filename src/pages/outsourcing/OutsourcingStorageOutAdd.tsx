/*
 * Builds the form for a dispatch out of partner factories' stock on top of StorageOutAddBase. The
 * choices depend on each other: the customer opens the contracts, the contract opens the companies
 * and also proposes one. The lines are entered on a second screen, which gets the customer and a
 * callback that writes into this form's lines field. Checks and the saved body extend those of the
 * base class.
 */
import { hasTenantOption, Line, RecordField, showToast, type Check, type Routes } from '../../common';
import { contractWheel, customerWheel, type ContractOptions } from '../contracts/contractChoice';
import type { ContractDTO } from '../contracts/records';
import type { EnterpriseDTO } from '../organisation/records';
import type { StorageOutDetailDTO } from '../stock/records';
import { StorageOutAddBase, type DispatchFields } from '../stock/StorageOutAddBase';
import { OutsourcedLine } from './OutsourcedLine';

type Fields = DispatchFields<StorageOutDetailDTO>;

interface Options extends ContractOptions {
  companies: EnterpriseDTO;
}

/** Sends bricks to a customer out of the stock of partner factories. */
export class OutsourcingStorageOutAdd extends StorageOutAddBase<
  StorageOutDetailDTO,
  Routes['OutsourcingStorageOutAdd'],
  Options
> {
  override title = '新增出库';
  override path = '/biz/storage/out';
  override listRoute = 'OutsourcingStorageOutList' as const;
  override listTitle = '外协出库';
  override cancelQuestion = '您确定要取消吗？';
  override linesKey = 'spStorageOutDetailDTOList';
  override addText = '新增出库砖型';
  override hasPictures = false;

  /** Whether a company was picked since the contract, which brings its own. */
  private hasPickedCompany = false;

  override hasCarModels() {
    return hasTenantOption('customTenantId');
  }

  override loadChoices() {
    // The companies are requested at once, although their wheel stays empty until a contract is
    // chosen.
    this.loadOptions('companies', '/biz/enterprise/list');
    super.loadChoices();
  }

  override checks(dispatch: Fields): Check[] {
    // These follow the order of the fields on screen and come before the checks of the base class.
    return [
      [!dispatch.customerId, '请选择需货单位'],
      [!dispatch.contractId, '请选择需货合同'],
      [!dispatch.enterpriseId, '请选择所属公司'],
      ...super.checks(dispatch),
    ];
  }

  override saveBody(dispatch: Fields) {
    // The list of these dispatches filters by the same storageOutType "B", so a record saved with
    // another value would not match its request.
    return { ...super.saveBody(dispatch), enterpriseId: dispatch.enterpriseId, storageOutType: 'B' };
  }

  override openLines() {
    const { customerId } = this.state.fields;
    if (!customerId) return showToast('请先选择需货单位');
    // The second screen receives the onChange of the lines field as refresh, so the lines it hands
    // over replace the field's value here.
    const refresh = this.field('lines').onChange;
    this.open('OutsourcingStorageOutAddSelDetail', { customerId, refresh });
  }

  override renderLine(line: StorageOutDetailDTO) {
    return (
      <OutsourcedLine line={line}>
        <Line label="重量(吨)" value={line.outWeight} />
      </OutsourcedLine>
    );
  }

  private takeCompany = ({ partyB, enterpriseName = '' }: ContractDTO) => {
    // Fills in the contract's partyB as the company, unless the user has picked one since choosing
    // that contract; without the flag, a contract record that comes in later would overwrite that
    // pick.
    if (!this.hasPickedCompany) this.changeFields({ enterpriseId: partyB, enterpriseName });
  };

  private changeCompany = ({ enterpriseId, enterpriseName }: EnterpriseDTO) => {
    // Set before the fields change, so that takeCompany leaves this choice alone from now on.
    this.hasPickedCompany = true;
    this.changeFields({ enterpriseId, enterpriseName });
  };

  override renderParties() {
    // In the wheels below, rows: [] is spread after the wheel's own props and so replaces its rows
    // while the earlier choice is missing. Once that choice is made, the spread value is false and
    // adds nothing.
    const { customerId, contractId } = this.state.fields;
    const contract = contractWheel(this, this.takeCompany);
    // Replaces the wheel's own onPick, which it must therefore call itself. The flag is cleared
    // first, because a new contract may propose its company again even if the user had picked
    // another one for the former contract.
    const pickContract = (name: string) => {
      this.hasPickedCompany = false;
      this.forget('companies');
      contract.onPick(name);
    };
    return (
      <>
        <RecordField label="需货单位" required kind="Customer" noRows="请先添加客户" {...customerWheel(this)} />
        <RecordField
          label="需货合同"
          required
          kind="Contract"
          noRows={customerId ? '请先添加合同' : '请先选择需货单位'}
          {...contract}
          {...(!customerId && { rows: [] })}
          onPick={pickContract}
        />
        <RecordField
          label="所属公司"
          required
          kind="Enterprise"
          noRows={contractId ? '请先添加公司' : '请先选择需货合同'}
          {...this.named('companies', '/biz/enterprise/getEnterpriseByName', 'enterpriseName', this.changeCompany)}
          {...(!contractId && { rows: [] })}
        />
      </>
    );
  }
}
