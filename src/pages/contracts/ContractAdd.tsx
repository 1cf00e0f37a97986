/*
 * Creates or edits a contract, filling related fields together as choices are made. A picked
 * customer brings contact and telephone, a picked user brings the telephone of party B, and a new
 * signing date moves the delivery date. A loaded record passes through fieldsOf, which also
 * decides whether the contact can still be changed; saveBody later turns the form's fields back
 * into what the server gets. The names are kept among the fields for display and checks, but are
 * left out of the saved body.
 */
import {
  DateField,
  dayAfter,
  PicturesField,
  RecordField,
  RecordFormScreen,
  SearchField,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { EnterpriseDTO, TenantStaffDTO } from '../organisation/records';
import type { ContractDTO, CustomerDTO } from './records';

/**
 * The form's own shape of a contract: ids can be '' while nothing is chosen, and party B is held
 * as enterpriseId until saveBody renames it.
 */
type ContractFields = Omit<
  ContractDTO,
  | 'contractId'
  | 'contractState'
  | 'contractType'
  | 'partyA'
  | 'partyB'
  | 'enterpriseId'
  | 'enterpriseAbbreviation'
  | 'orderDTOList'
  | 'gmtCreated'
> & {
  partyA: number | '';
  customerName: string;
  enterpriseId: number | '';
  enterpriseName: string;
  userName: string;
};

/**
 * The keys are the names under which loadChoices stores its lists and renderFields finds them
 * again.
 */
interface Options {
  customers: CustomerDTO;
  enterprises: EnterpriseDTO;
  users: TenantStaffDTO;
}

/**
 * Used for a new contract and again whenever the signing date changes, so both follow the same
 * term.
 */
const DELIVERY_DAYS = 30;

export class ContractAdd extends RecordFormScreen<ContractFields, Routes['ContractAdd'], Options> {
  override noun = '合同';
  override idKey = 'contractId' as const;
  override path = '/biz/contract';
  override listRoute = 'ContractList' as const;

  /** Who looks after a contract is settled with its first save, as long as that user exists. */
  private hasContact = false;

  override loadChoices() {
    this.loadOptions('enterprises', '/biz/enterprise/list');
    this.loadUserList('');
    this.loadOptions('customers', '/biz/tenant/customer/list');
  }

  /**
   * An arrow function, because SearchField receives it as a bare callback and it still needs this
   * form. The empty word makes the first request; later ones carry what was searched for.
   */
  private loadUserList = (searchKeyWord: string) =>
    this.loadOptions('users', '/biz/job/user/tenant_staff', { searchKeyWord });

  override initialRecord(): ContractFields {
    return {
      contractName: '',
      contractCode: '',
      partyA: '',
      customerName: '',
      enterpriseId: '',
      enterpriseName: '',
      contractAmount: '',
      contractWeight: '',
      deliveryDate: dayAfter(DELIVERY_DAYS),
      signingTime: dayAfter(0),
      partyAContact: '',
      partyATel: '',
      partyBContact: '',
      userName: '',
      partyBTel: '',
      actualWeight: '',
      actualAmount: '',
      remark: '',
      compressFileList: [],
    };
  }

  /**
   * The lock follows the record's own userName, and pickUser does not touch it, so a contact
   * picked on an unsaved form can still be replaced. With a userName, a contact of "17" becomes
   * 17; without one, converting plain text would give NaN.
   */
  override fieldsOf(record: object) {
    const contract = super.fieldsOf(record);
    const { partyBContact, userName } = contract;
    this.hasContact = !!userName;
    // A user's id can come as text; what names no user stays as it is.
    return userName ? { ...contract, partyBContact: Number(partyBContact) } : contract;
  }

  override checks(contract: ContractFields): Check[] {
    return [
      [!contract.contractName, '请输入合同名称'],
      [!contract.partyA, '请选择甲方'],
      [!contract.enterpriseName, '请输入乙方'],
      [!contract.partyBContact, '请输入乙方联系人'],
      [!contract.partyBTel, '请输入乙方联系电话'],
    ];
  }

  /**
   * Takes out the three names and enterpriseId, then sends the latter as partyB. For example,
   * enterpriseId 7 is saved as partyB 7, while partyA and partyBContact go out under their own
   * names.
   */
  override saveBody({ customerName, enterpriseId, enterpriseName, userName, ...contract }: ContractFields) {
    return { ...contract, partyB: enterpriseId };
  }

  /**
   * All four fields change in one step, so the contact on the form belongs to the customer shown.
   * A customer without contact or telephone empties these fields and does not leave those of the
   * customer before.
   */
  private changeCustomer = ({ customerId: partyA, customerName, customerConcat, customerTel }: CustomerDTO) =>
    this.changeFields({ partyA, customerName, partyAContact: customerConcat ?? '', partyATel: customerTel ?? '' });

  /**
   * The user's userNbr is what goes into the telephone field.
   */
  private pickUser = ({ userId, userName, userNbr }: TenantStaffDTO) =>
    this.changeFields({ partyBContact: userId, userName, partyBTel: userNbr });

  /**
   * Counts the term from the chosen day: signed on 1 March, the delivery falls on 31 March. This
   * replaces a delivery date entered earlier, whereas changing the delivery date alone leaves the
   * signing date as it is.
   */
  private changeSigningTime = (signingTime: string) =>
    this.changeFields({ signingTime, deliveryDate: dayAfter(DELIVERY_DAYS, signingTime) });

  override renderFields() {
    const { users } = this.options;
    // The contact's text is the userName if there is one, else the stored partyBContact, so a
    // contact that matches no user still shows.
    const { partyBContact, userName, signingTime } = this.state.fields;
    return (
      <>
        <TextField label="合同名称" required {...this.field('contractName')} />
        <TextField label="合同编号" {...this.field('contractCode')} />
        <RecordField
          label="客户"
          required
          kind="Customer"
          noRows="请先添加客户"
          {...this.named('customers', '/biz/tenant/customer/getCustomerByName', 'customerName', this.changeCustomer)}
        />
        <RecordField
          label="乙方"
          required
          kind="Enterprise"
          noRows="请先添加公司"
          {...this.named('enterprises', '/biz/enterprise/getEnterpriseByName', 'enterpriseName', 'enterpriseId')}
        />
        <TextField label="合同金额" numeric {...this.field('contractAmount')} />
        <TextField label="合同重量(吨)" numeric {...this.field('contractWeight')} />
        <DateField label="交付日期" placeholder="请选择交付时间" {...this.field('deliveryDate')} />
        <DateField label="签订时间" value={signingTime} onChange={this.changeSigningTime} />
        <TextField label="客户联系人" {...this.field('partyAContact')} />
        <TextField label="客户联系电话" numeric {...this.field('partyATel')} />
        <SearchField
          label="乙方联系人"
          required
          placeholder="选择乙方联系人"
          rows={users}
          idKey="userId"
          labelKey="userName"
          noun="乙方联系人"
          value={partyBContact}
          name={String(userName || partyBContact || '')}
          fixed={this.hasContact}
          onPick={this.pickUser}
          onSearch={this.loadUserList}
        />
        <TextField label="乙方联系电话" required numeric {...this.field('partyBTel')} />
        <TextField label="实结重量(吨)" numeric {...this.field('actualWeight')} />
        <TextField label="实结金额" numeric {...this.field('actualAmount')} />
        <TextField label="备注" multiline {...this.field('remark')} />
        <PicturesField label="附件" {...this.field('compressFileList')} />
      </>
    );
  }
}
