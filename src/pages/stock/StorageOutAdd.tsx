import { StyleSheet, View } from 'react-native';
import {
  ChipField,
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
import {
  contractWheel,
  noCustomer,
  takeCustomer,
  type ContractChoice,
  type ContractOptions,
} from '../contracts/contractChoice';
import { DispatchLine } from './DispatchLine';
import { carModels, deliveryModes, type StorageOutDetailDTO, type StorageOutDTO } from './records';

type DispatchFields = ContractChoice &
  Omit<StorageOutDTO, keyof ContractChoice | 'storageOutId' | 'storageOutType' | 'operator'> & {
    spStorageOutDetailDTOList: StorageOutDetailDTO[];
  };

/** Dispatches bricks to a customer, or adds lines to a dispatch, whose head stays as it is. */
export class StorageOutAdd extends RecordFormScreen<DispatchFields, Routes['StorageOutAdd'], ContractOptions> {
  override noun = '出库';
  override idKey = 'storageOutId' as const;
  override path = '/biz/storage/out';
  override listRoute = 'StorageOutList' as const;
  override saveQuestion = '您确定要保存吗？';

  private hasCarModels = hasTenantOption('carModelTenantIdList');

  override get operate() {
    return this.recordId ? '继续' : '新增';
  }

  override loadChoices() {
    this.loadOptions('customers', '/biz/tenant/customer/list', { pageSize: 100 });
  }

  override initialRecord(): DispatchFields {
    return {
      ...noCustomer,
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

  _loadFreshSpStorageOutDetailDTOList = (spStorageOutDetailDTOList: StorageOutDetailDTO[]) =>
    this.changeFields({ spStorageOutDetailDTOList });

  private openLines = () => {
    const { customerId, spStorageOutDetailDTOList } = this.state.fields;
    if (!customerId) return showToast('请先选择需货单位');
    const refresh = this._loadFreshSpStorageOutDetailDTOList;
    this.open('StorageOutAddSelDetail', { spStorageOutDetailDTOList, refresh });
  };

  /** What a continued dispatch keeps. */
  private renderHeadFields() {
    const { customers } = this.options;
    const { customerId } = this.state.fields;
    const fixed = !!this.recordId;
    const typed = { editable: !fixed };
    return (
      <>
        <SearchField
          label="需货单位"
          required
          placeholder="选择需货单位"
          rows={customers}
          noun="需货单位"
          locked={fixed}
          {...this.picked('customerId', 'customerName')}
          onPick={(customer) => takeCustomer(this, customer)}
          onCancel={this.loadContracts}
          onConfirm={(close) => {
            this.loadContracts();
            close();
          }}
        />
        <RecordField
          label="客户合同"
          kind="Contract"
          noRows={customerId ? '请先添加合同' : '请先选择需货单位'}
          {...contractWheel(this)}
          {...(!customerId && { rows: [] })}
          {...(fixed && { rows: [], noRows: undefined, fixed })}
        />
        <DateField label="发货时间" required fixed={fixed} {...this.field('checkOutTime')} />
        <DateField label="预计送达时间" required fixed={fixed} {...this.field('expectDeliveryTime')} />
        <ChipField label="运输方式" required options={deliveryModes} disabled={fixed} {...this.field('deliveryMode')} />
        {this.hasCarModels && (
          <ChipField label="车型" required options={carModels} disabled={fixed} {...this.field('carModels')} />
        )}
        <TextField label="运输车号" required {...typed} {...this.field('licensePlate')} />
        <TextField label="承运人" {...typed} {...this.field('driverName')} />
        {this.hasCarModels && <TextField label="司机" {...typed} {...this.field('driveNameExt')} />}
        <TextField label="联系电话" required numeric {...typed} {...this.field('driverTel')} />
        <TextField label="收货人" {...typed} {...this.field('consignee')} />
        <TextField label="收货人电话" numeric placeholder="请输入联系电话" {...typed} {...this.field('consigneeTel')} />
        <TextField label="备注" {...typed} {...this.field('remark')} />
      </>
    );
  }

  override renderFields() {
    const { spStorageOutDetailDTOList } = this.state.fields;
    return (
      <>
        {this.renderHeadFields()}
        <PicturesField label="附件" replaces fixed={!!this.recordId} {...this.field('compressFileList')} />
        <View style={styles.add}>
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

const styles = StyleSheet.create({ add: { alignItems: 'flex-end' } });
