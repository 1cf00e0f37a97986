/*
 * Enters one check-out: the customer, the consignee, the time, the driver with phone and plate,
 * and how much of one order goes out. Picking a customer clears the order, drops the old order
 * choices and loads that customer's orders, of which the first is taken until the user picks
 * another. The order is held in the fields as a whole record, so that its name, brick type and
 * stock can be drawn without another request, and is cut down to its id on saving.
 */
import { View } from 'react-native';
import {
  ChipField,
  CommonStyles,
  DateField,
  dayAfter,
  getFailToastOpts,
  isSame,
  RecordField,
  RecordFormScreen,
  RowButton,
  showToast,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import type { CustomerDTO } from '../contracts/records';
import type { OrderDTO } from '../orders/records';
import type { CheckOutRecordDTO, ConsigneeDTO } from './records';

/**
 * `customerId` is '' and `consigneeId` is 0 until one is chosen. Both are falsy, which is what
 * `checks` tests for, so a new starting value must stay falsy too.
 */
type CheckOutFields = Pick<CheckOutRecordDTO, 'checkOutTime' | 'driverName' | 'driverTel' | 'licensePlate'> & {
  customerId: number | '';
  customerName: string;
  consigneeId: number;
  /** What goes out: the customer's first order, until another is picked. */
  order?: OrderDTO;
  orderCheckOutAmount: number | string;
};

interface Options {
  customers: CustomerDTO;
  consignees: ConsigneeDTO;
  orders: OrderDTO;
}

const noLine = '出库至少出库一个订单';
/**
 * Shared by the loading of a customer's orders and the search by order name, so that both offer
 * orders under the same stock condition.
 */
const withStock = { brickTypeInventory: 'YES' };

export class CheckOutAdd extends RecordFormScreen<CheckOutFields, Routes['CheckOutAdd'], Options> {
  override title = '新增出库';
  override path = '/biz/check/out/record/add';
  override listRoute = 'CheckOutList' as const;
  override listTitle = '出库管理';
  override saveText = '完成出库';
  override firstQuestion = '您确定要完成出库吗？';
  override cancelQuestion = '您确定要取消吗？';
  protected override hasBackText = true;

  /**
   * Orders aren't loaded here, since they depend on the customer. The first consignee is chosen
   * beforehand; an empty list would give 0, which `checks` reports as not chosen.
   */
  override loadChoices() {
    this.loadOptions('customers', '/biz/tenant/customer/list', { pageSize: 100 });
    const choose = ([first]: ConsigneeDTO[]) => this.changeFields({ consigneeId: first?.consigneeId ?? 0 });
    this.loadOptions('consignees', '/biz/consignee/list', { pageSize: 100 }, { choose });
  }

  override initialRecord(): CheckOutFields {
    return {
      customerId: '',
      customerName: '',
      consigneeId: 0,
      checkOutTime: dayAfter(0),
      driverName: '',
      driverTel: '',
      licensePlate: '',
      orderCheckOutAmount: 0,
    };
  }

  override checks(record: CheckOutFields): Check[] {
    return [
      [!record.customerId, '请选择客户'],
      [!record.consigneeId, '请选择运送人'],
      [!record.checkOutTime, '请选择出库时间'],
      [!record.driverName, '请输入驾驶员'],
      [!record.driverTel, '请输入联系电话'],
      [!record.licensePlate, '请输入车牌'],
      [!record.order, noLine],
    ];
  }

  /**
   * The customer's name is for show and stays out of the body, and the order becomes a detail list
   * with one line. Order 7 with an amount of 200 gives `[{ orderId: 7, orderCheckOutAmount: 200
   * }]` beside the other fields. The `!` leans on the last row of `checks`, which reports a
   * missing order.
   */
  override saveBody({ customerName, order, orderCheckOutAmount, ...record }: CheckOutFields) {
    return { ...record, spCheckOutDetailDTOList: [{ orderId: order!.orderId, orderCheckOutAmount }] };
  }

  /**
   * Picking the same customer again keeps the order and the amount typed for it, but only while
   * there is an order; without one the orders are looked up once more. For another customer, order
   * and amount are cleared before the request goes out, so the order of the former customer can't
   * be saved under the new one while the answer is awaited.
   */
  private changeCustomer = ({ customerId, customerName }: CustomerDTO) => {
    if (isSame(customerId, this.state.fields.customerId) && this.state.fields.order) return;
    this.changeFields({ customerId, customerName, order: undefined, orderCheckOutAmount: 0 });
    this.dropOptions('orders');
    const offered = { customerId, display: 'Y', excludeOrderStateList: ['A', 'K'], pageSize: 100, ...withStock };
    const choose = ([order]: OrderDTO[]) => this.changeFields({ order });
    const whenEmpty = () => showToast('该客户没有要出库的订单，请重新选择');
    this.loadOptions('orders', '/biz/order/list', offered, { choose, whenEmpty });
  };

  /**
   * The amount goes back to 0 because the one typed so far was meant for the order before.
   */
  private takeOrder = (order: OrderDTO) => this.changeFields({ order, orderCheckOutAmount: 0 });

  /**
   * Drawn only while an order is held. The search is tied to the picked customer through `under`,
   * and the field falls back to the held order's name when the wheel has no value of its own. Type
   * and stock are fixed, as they come from the order; only the amount can be typed.
   */
  private renderOrder({ orderName, brickTypeName, brickTypeStaticSum }: OrderDTO) {
    const wheel = this.named('orders', '/biz/order/getOrderByName', 'orderName', this.takeOrder, {
      filters: withStock,
      under: ['customers'],
    });
    return (
      <>
        <RecordField
          label="订单名称"
          placeholder="请选择订单"
          kind="Order"
          noRows="请先选择客户"
          {...wheel}
          value={wheel.value ?? orderName}
        />
        <TextField label="砖型" fixed placeholder="订单砖型" value={brickTypeName ?? ''} />
        <TextField label="库存数量" fixed placeholder="" value={brickTypeStaticSum ?? null} />
        <TextField label="出库数量" numeric {...this.field('orderCheckOutAmount')} />
      </>
    );
  }

  override renderFields() {
    const { consignees } = this.options;
    // While another customer is looked up, an amount would be typed for the order of the one before.
    const order = !this.askedFor('customers') && this.state.fields.order;
    return (
      <>
        <RecordField
          label="客户名称"
          required
          placeholder="请选择客户"
          kind="Customer"
          noRows="请先添加客户"
          {...this.named('customers', '/biz/tenant/customer/getCustomerByName', 'customerName', this.changeCustomer)}
        />
        <ChipField
          label="领料人"
          options={consignees?.map((one) => ({ value: one.consigneeId, label: one.consigneeName }))}
          {...this.field('consigneeId')}
        />
        <DateField label="出库时间" required {...this.field('checkOutTime')} />
        <TextField label="驾驶员" required {...this.field('driverName')} />
        <TextField label="联系电话" required numeric {...this.field('driverTel')} />
        <TextField label="货车车牌" required {...this.field('licensePlate')} />
        {order && this.renderOrder(order)}
        <View style={[CommonStyles.fieldBtnRowStyle, CommonStyles.disableViewStyle]}>
          <RowButton text="+新增砖型" look="detail" onPress={() => showToast('功能未开通')} />
          <RowButton text="-删除" look="delete" onPress={() => showToast(getFailToastOpts(noLine))} />
        </View>
      </>
    );
  }
}
