/*
 * Holds what the dispatch forms share: starting values, checks, transport fields, the list of
 * lines and the body that is saved. A subclass says who receives the goods, how a line looks,
 * which screen enters lines and under which key they are sent. Lines live in the form's fields
 * like any other value, so they are checked and saved together with the head. Once a dispatch is
 * stored its transport fields are fixed, but the button for more lines remains.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import {
  ChipField,
  CommonStyles,
  constants,
  DateField,
  dayAfter,
  PicturesField,
  RecordFormScreen,
  RowButton,
  TextField,
  type Check,
} from '../../common';
import { noCustomer, type ContractChoice, type ContractOptions } from '../contracts/contractChoice';
import { carModels, deliveryModes, type DeliveryDTO } from './records';

/**
 * The contract keys are left out of DeliveryDTO because ContractChoice declares them itself;
 * otherwise the two declarations could clash.
 */
export interface DispatchFields<Line> extends ContractChoice, Omit<DeliveryDTO, keyof ContractChoice | Unentered> {
  /** The own company, where the form asks for it. */
  enterpriseId: number | '' | null;
  enterpriseName: string | null;
  lines: Line[];
}

/**
 * Keys of a delivery that the form does not hold as fields: saveBody adds the id and the operator,
 * and for transport and lorry the form keeps the code without its name.
 */
type Unentered = 'storageOutId' | 'operator' | 'deliveryModeName' | 'carModelsName' | 'gmtCreated';

/** Sends goods to a customer: who gets them, how they travel, and the lines that another screen enters. */
export abstract class StorageOutAddBase<
  Line extends object,
  Params extends object,
  Options extends ContractOptions = ContractOptions,
> extends RecordFormScreen<DispatchFields<Line>, Params, Options> {
  override saveQuestion = '您确定要保存吗？';

  /** The lines' key in the record. */
  abstract linesKey: string;
  /** What a dispatch needs at least one of. */
  lineNoun = '砖型';
  /** The button that leads to the lines. */
  abstract addText: string;
  /** Whether a dispatch tells the lorry's model and its driver; a method, since `initialRecord` needs it early. */
  abstract hasCarModels(): boolean;
  /**
   * A subclass that sets this to false hides the picture field; the fields still hold an empty
   * list.
   */
  hasPictures = true;

  /** Whom the goods go to. */
  abstract renderParties(): ReactNode;
  /**
   * Leads to the screen that enters lines. Its result has to end up in the lines field, since that
   * is what gets checked, shown and saved.
   */
  abstract openLines(): void;
  abstract renderLine(line: Line): ReactNode;

  override loadChoices() {
    this.loadOptions('customers', '/biz/tenant/customer/list', { pageSize: 100 });
  }

  /**
   * Dispatch is set to today and delivery to five days later. Without lorry models the model stays
   * empty, which the checks then accept.
   */
  override initialRecord(): DispatchFields<Line> {
    return {
      ...noCustomer,
      enterpriseId: '',
      enterpriseName: '',
      checkOutTime: dayAfter(0),
      expectDeliveryTime: dayAfter(5),
      deliveryMode: 'T',
      carModels: this.hasCarModels() ? 'A' : '',
      licensePlate: '',
      driverName: '',
      driveNameExt: '',
      driverTel: '',
      consignee: '',
      consigneeTel: '',
      remark: '',
      compressFileList: [],
      lines: [],
    };
  }

  /**
   * The lorry model is asked for only where the form shows it. An empty list of lines is refused,
   * also when an existing dispatch is continued.
   */
  override checks(dispatch: DispatchFields<Line>): Check[] {
    return [
      [!dispatch.checkOutTime, '请选择发货日期'],
      [!dispatch.licensePlate, '请输入运输车号'],
      [this.hasCarModels() && !dispatch.carModels, '请选择车型'],
      [!dispatch.driverTel, '请输入联系电话'],
      [!dispatch.lines.length, `至少出库一个${this.lineNoun}`],
    ];
  }

  /**
   * New and continued dispatches go to the same path; the id in the body tells them apart.
   */
  override savePath() {
    return `${this.path}/add`;
  }

  /**
   * Sends the remaining fields as they are, the lines under the subclass's key. A new dispatch has
   * an empty id.
   */
  override saveBody(fields: DispatchFields<Line>): object {
    // The names, the own company and the pictures are taken out here, so a subclass that wants to
    // send one of them must add it again, as StorageOutAdd does with the pictures.
    const { customerName, contractName, enterpriseId, enterpriseName, compressFileList, lines, ...dispatch } = fields;
    const storageOutId = this.recordId ?? '';
    return { storageOutId, ...dispatch, [this.linesKey]: lines, operator: constants.loginUser?.userName };
  }

  private renderTransport() {
    // Decides on both the lorry model and the separate driver field, which appear or vanish
    // together.
    const hasCarModels = this.hasCarModels();
    // A stored dispatch only gets more lines.
    const fixed = !this.isNew;
    return (
      <>
        <DateField label="发货时间" required fixed={fixed} {...this.field('checkOutTime')} />
        <DateField label="预计送达时间" required fixed={fixed} {...this.field('expectDeliveryTime')} />
        <ChipField label="运输方式" required options={deliveryModes} fixed={fixed} {...this.field('deliveryMode')} />
        {hasCarModels && (
          <ChipField label="车型" required options={carModels} fixed={fixed} {...this.field('carModels')} />
        )}
        <TextField label="运输车号" required fixed={fixed} {...this.field('licensePlate')} />
        <TextField label="承运人" fixed={fixed} {...this.field('driverName')} />
        {hasCarModels && <TextField label="司机" fixed={fixed} {...this.field('driveNameExt')} />}
        <TextField label="联系电话" required numeric fixed={fixed} {...this.field('driverTel')} />
        <TextField label="收货人" fixed={fixed} {...this.field('consignee')} />
        <TextField
          label="收货人电话"
          numeric
          placeholder="请输入联系电话"
          fixed={fixed}
          {...this.field('consigneeTel')}
        />
        <TextField label="备注" fixed={fixed} {...this.field('remark')} />
        {this.hasPictures && <PicturesField label="附件" replaces fixed={fixed} {...this.field('compressFileList')} />}
      </>
    );
  }

  /**
   * The button opens the line screen only if mustWait returns something falsy. Lines are keyed by
   * their place in the list, because this class knows no id for them.
   */
  override renderFields() {
    return (
      <>
        {this.renderParties()}
        {this.renderTransport()}
        <View style={CommonStyles.fieldBtnRowStyle}>
          <RowButton text={this.addText} look="detail" onPress={() => this.mustWait() || this.openLines()} />
        </View>
        {this.state.fields.lines.map((line, place) => (
          <View key={place}>{this.renderLine(line)}</View>
        ))}
      </>
    );
  }
}
