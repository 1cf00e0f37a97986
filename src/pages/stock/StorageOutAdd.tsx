import { StyleSheet, View } from 'react-native';
import {
  ChipField,
  CommonStyles,
  constants,
  DateField,
  dayAfter,
  hasTenantOption,
  Line,
  PicturesField,
  RecordField,
  RecordFormScreen,
  RowButton,
  SearchField,
  showToast,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { ContractDTO, CustomerDTO } from '../contracts/records';
import { DispatchLine } from './DispatchLine';
import type { StorageOutDetailDTO, StorageOutDTO } from './records';

type DispatchFields = Omit<StorageOutDTO, 'storageOutId' | 'storageOutType' | 'customerId' | 'operator'> & {
  customerId: number | '' | null;
  customerName: string;
  contractName: string | null;
  spStorageOutDetailDTOList: StorageOutDetailDTO[];
};

interface Options {
  customers: CustomerDTO;
  contracts: ContractDTO;
}

const deliveryModes = [
  { value: 'T', label: '来车自提' },
  { value: 'E', label: '本厂车送' },
  { value: 'R', label: '火车运输' },
];

const carModels = [
  { value: 'A', label: '13米半挂' },
  { value: 'B', label: '4.2米' },
];

/** Dispatches bricks to a customer, or adds lines to a dispatch, whose head stays as it is. */
export class StorageOutAdd extends RecordFormScreen<DispatchFields, Routes['StorageOutAdd'], Options> {
  override noun = '出库';
  override idKey = 'storageOutId' as const;
  override path = '/biz/storage/out';
  override listRoute = 'StorageOutList' as const;
  override saveQuestion = '您确定要保存吗？';

  private hasCarModels = hasTenantOption('carModelTenantIdList');

  override get operate() {
    return this.recordId ? '继续' : '新增';
  }

  override componentDidMount() {
    this.loadOptions('customers', '/biz/tenant/customer/list', { pageSize: 100 });
    super.componentDidMount();
  }

  override initialRecord(): DispatchFields {
    return {
      customerId: '',
      customerName: '',
      contractId: '',
      contractName: '',
      checkOutTime: dayAfter(0),
      expectDeliveryTime: dayAfter(5),
      deliveryMode: 'T',
      carModels: hasTenantOption('carModelTenantIdList') ? 'A' : '',
      licensePlate: '',
      driverName: '',
      driveNameExt: '',
      driverTel: '',
      consignee: '',
      consigneeTel: '',
      remark: '',
      compressFileList: [],
      spStorageOutDetailDTOList: [],
    };
  }

  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    const expectDeliveryTime = fields.expectDeliveryTime || dayAfter(5);
    // Only the lines to add are entered and sent.
    return { ...fields, expectDeliveryTime, spStorageOutDetailDTOList: [] };
  }

  override checks(dispatch: DispatchFields): Check[] {
    return [
      [!dispatch.customerId, '请选择需货单位'],
      [!dispatch.checkOutTime, '请选择发货日期'],
      [!dispatch.licensePlate, '请输入运输车号'],
      [this.hasCarModels && !dispatch.carModels, '请选择车型'],
      [!dispatch.driverTel, '请输入联系电话'],
      [!dispatch.spStorageOutDetailDTOList.length, '至少出库一个产品'],
    ];
  }

  override savePath() {
    return `${this.path}/add`;
  }

  override saveBody({ customerName, contractName, ...dispatch }: DispatchFields) {
    const compressFileList = this.recordId ? null : dispatch.compressFileList;
    return { ...dispatch, compressFileList, operator: constants.loginUser?.userName };
  }

  private loadContracts = () => {
    const { customerId } = this.state.fields;
    if (customerId) this.loadOptions('contracts', '/biz/contract/list', { partyA: customerId });
  };

  private pickCustomer = ({ customerId, customerName }: CustomerDTO) => {
    if (customerId === this.state.fields.customerId) return;
    this.changeFields({ customerId, customerName, contractId: '', contractName: '' });
    this.dropOptions('contracts');
  };

  private pickContract = (contractName: string) => {
    this.changeFields({ contractId: '', contractName });
    this.lookUp(
      'contracts',
      '/biz/contract/getContractByName',
      { contractName },
      ({ contractId }) => this.changeFields({ contractId }),
      // The dispatch would be saved without the contract that the form shows.
      () => this.changeFields({ contractName: '' }),
    );
  };

  _loadFreshSpStorageOutDetailDTOList = (spStorageOutDetailDTOList: StorageOutDetailDTO[]) =>
    this.changeFields({ spStorageOutDetailDTOList });

  private openLines = () => {
    const { customerId, spStorageOutDetailDTOList } = this.state.fields;
    if (!customerId) return showToast('请先选择需货单位');
    const refresh = this._loadFreshSpStorageOutDetailDTOList;
    this.open('StorageOutAddSelDetail', { spStorageOutDetailDTOList, refresh });
  };

  private renderHeadFields() {
    const { customers, contracts } = this.state.options;
    const { customerId, contractName } = this.state.fields;
    return (
      <>
        <SearchField
          label="需货单位"
          required
          placeholder="选择需货单位"
          rows={customers}
          noun="需货单位"
          {...this.picked('customerId', 'customerName')}
          onPick={this.pickCustomer}
          onCancel={this.loadContracts}
          onConfirm={(close) => {
            this.loadContracts();
            close();
          }}
        />
        <RecordField
          label="客户合同"
          kind="Contract"
          rows={customerId ? contracts : []}
          noRows={customerId ? '请先添加合同' : '请先选择需货单位'}
          value={contractName}
          onPick={this.pickContract}
        />
        <DateField label="发货时间" required {...this.field('checkOutTime')} />
        <DateField label="预计送达时间" required {...this.field('expectDeliveryTime')} />
        <ChipField label="运输方式" required options={deliveryModes} {...this.field('deliveryMode')} />
        {this.hasCarModels && <ChipField label="车型" required options={carModels} {...this.field('carModels')} />}
        <TextField label="运输车号" required {...this.field('licensePlate')} />
        <TextField label="承运人" {...this.field('driverName')} />
        {this.hasCarModels && <TextField label="司机" {...this.field('driveNameExt')} />}
        <TextField label="联系电话" required numeric {...this.field('driverTel')} />
        <TextField label="收货人" {...this.field('consignee')} />
        <TextField label="收货人电话" numeric placeholder="请输入联系电话" {...this.field('consigneeTel')} />
        <TextField label="备注" {...this.field('remark')} />
      </>
    );
  }

  override renderFields() {
    const { spStorageOutDetailDTOList } = this.state.fields;
    const isFixed = !!this.recordId;
    return (
      <>
        <View style={isFixed && [CommonStyles.disableViewStyle, styles.fixed]}>{this.renderHeadFields()}</View>
        <PicturesField label="附件" replaces fixed={isFixed} {...this.field('compressFileList')} />
        <View style={CommonStyles.fieldBtnRowStyle}>
          <RowButton text="+ 出库产品" look="detail" onPress={this.openLines} />
        </View>
        {spStorageOutDetailDTOList.map((line, place) => (
          <DispatchLine key={place} line={line}>
            <Line label="重量(吨)" value={line.outWeight} />
          </DispatchLine>
        ))}
      </>
    );
  }
}

const styles = StyleSheet.create({ fixed: { pointerEvents: 'none' } });
