/*
 * Plans the production of an order: quantity, weights, dates, producing unit and workshop. For a
 * new plan the user goes from customer to contract to order, each step narrowing the next; an
 * existing one is read through `fieldsOf`. The unit decides which workshops are on offer, so every
 * change of unit loads them anew. Quantity and single weight fill in the total, which can still be
 * typed over. Saving sends the plan and the order's id, without the names shown beside them.
 */
import {
  changeTwoDecimal,
  ChipField,
  constants,
  DateField,
  dayAfter,
  isSame,
  isMistyped,
  RecordField,
  RecordFormScreen,
  SearchField,
  tell,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import { defaultWorkshop, workshopOptions } from '../organisation/workshops';
import {
  contractWheel,
  customerWheel,
  noCustomer,
  type ContractChoice,
  type ContractOptions,
} from '../contracts/contractChoice';
import type { ContractDTO } from '../contracts/records';
import { weigh } from '../masterdata/weights';
import type { OutsourcingTenantDTO, ProductionLineDTO } from '../organisation/records';
import type { OrderDTO } from './records';

interface SchedulingFields extends ContractChoice {
  orderId: number | '';
  orderName: string;
  brickTypeName: string;
  brickAmount: number | string | null;
  plannedProductionQuantity: number | string | null;
  theorySingleWeight: number | string | null;
  theoryTotalWeight: number | string | null;
  schedulingProductionTime: string;
  schedulingCompletedTime: string;
  /** Null for the own plant. */
  outsourcingTenantId: number | null;
  productionLineId: number | null;
}

interface Options extends ContractOptions {
  orders: OrderDTO;
  units: OutsourcingTenantDTO;
  workshops: ProductionLineDTO;
}

const settled = '编辑只能编辑客户、合同、订单名称及砖型以外的信息';

/** Plans an order: who makes it, when, and how much. */
export class OrderScheduling extends RecordFormScreen<SchedulingFields, Routes['OrderScheduling'], Options> {
  override noun = '排产';
  override idKey = 'orderId' as const;
  override path = '/biz/order';

  /** Whether the order came from another tenant, for which the own plant bears its id. */
  private isForOthers = false;

  override loadChoices() {
    this.loadOptions('customers', '/biz/tenant/customer/list');
    this.loadOptions('units', '/biz/tenant/outsourcing/list');
    // For an existing order the unit is not known yet; `fieldsOf` loads the workshops once the
    // record is there.
    if (this.isNew) this.loadWorkshops(null, defaultWorkshop);
  }

  /** Asks for the workshops of a unit, of which `first` says the one to begin with. */
  private loadWorkshops(unit: number | null, first?: (workshops: ProductionLineDTO[]) => number | null) {
    // Without `first` nothing is chosen when the list arrives, so the workshop saved with an
    // existing order stays.
    const choose =
      first && ((workshops: ProductionLineDTO[]) => this.changeFields({ productionLineId: first(workshops) }));
    // The own plant is null in the form, but the request needs a tenant: for a user of tenant 7,
    // null asks for the workshops of 7, while unit 12 asks for those of 12.
    const operateTenantId = unit ?? constants.loginUser?.tenantId;
    this.loadOptions('workshops', '/biz/production/line/list', { operateTenantId }, { choose });
  }

  private loadOrders = ({ contractId }: ContractDTO) => {
    // Picking the same contract again keeps its loaded orders. If there were none, the request is
    // repeated and the user is told again.
    if (isSame(contractId, this.state.fields.contractId) && this.options.orders?.length) return;
    // The former contract's orders must not stay on offer while the new ones load.
    this.dropOptions('orders');
    const waiting = { contractId, qryContent: 'order', orderState: 'A' };
    this.loadOptions('orders', '/biz/order/list', waiting, { whenEmpty: () => tell('没有需要排产的订单') });
  };

  override initialRecord(): SchedulingFields {
    // Later keys win, so the contract name from the params has to come after `noCustomer`. The
    // planned period runs from `dayAfter(0)` to `dayAfter(7)`.
    return {
      ...noCustomer,
      contractName: this.params.contractName ?? '',
      orderId: this.params.orderId ?? '',
      orderName: '',
      brickTypeName: '',
      brickAmount: '',
      plannedProductionQuantity: '',
      theorySingleWeight: '',
      theoryTotalWeight: '',
      schedulingProductionTime: dayAfter(0),
      schedulingCompletedTime: dayAfter(7),
      outsourcingTenantId: null,
      productionLineId: this.params.productionLineId ?? null,
    };
  }

  /**
   * Does more than map the record: it also sets `isForOthers` and starts loading the workshops,
   * since both depend on the unit that the record names.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    const { outsourcingTenantId } = fields;
    // Set before the fields are returned, because `units()` needs it to give the own plant a value
    // that matches them.
    this.isForOthers = isSame(outsourcingTenantId, constants.loginUser?.tenantId);
    this.loadWorkshops(outsourcingTenantId);
    // What the reply lacks, the list knew and handed over.
    const { contractName, productionLineId } = this.initialRecord();
    // `??` falls back for null and `undefined` alone; an empty contract name in the reply is kept.
    return {
      ...fields,
      contractName: fields.contractName ?? contractName,
      productionLineId: fields.productionLineId ?? productionLineId,
    };
  }

  /**
   * Customer and contract are tested by name, since a name can be there without its id: the params
   * bring just a contract name, and `pickOrder` sets just the customer's name. Unit and workshop
   * may stay null. The three figures may be left out but must be numbers when typed.
   */
  override checks(fields: SchedulingFields): Check[] {
    return [
      [!fields.customerName, '请选择客户'],
      [!fields.contractName, '请选择合同'],
      [!fields.orderId, '请选择订单'],
      [!fields.schedulingProductionTime, '请选择预计生产时间'],
      [!fields.schedulingCompletedTime, '请选择预计完成时间'],
      [isMistyped(fields.plannedProductionQuantity), '计划生产数量不是数字'],
      [isMistyped(fields.theorySingleWeight), '理论单重不是数字'],
      [isMistyped(fields.theoryTotalWeight), '理论总重不是数字'],
    ];
  }

  override savePath() {
    return `${this.path}/scheduling`;
  }

  override saveBody(fields: SchedulingFields) {
    // `orderId` is not among the names taken out, so it stays in `plan` and tells the server which
    // order is planned.
    const { customerId, customerName, contractId, contractName, orderName, brickTypeName, brickAmount, ...plan } =
      fields;
    // The total may have been typed by hand, so it passes through `changeTwoDecimal` here as well;
    // an empty or null one is sent as it is.
    return {
      ...plan,
      theoryTotalWeight: plan.theoryTotalWeight && changeTwoDecimal(plan.theoryTotalWeight),
    };
  }

  /**
   * Also takes the customer's name from the order, so the customer shown is the one the order
   * belongs to.
   */
  private pickOrder = ({ orderId, orderName, brickTypeName, brickAmount, customerName }: OrderDTO) =>
    this.changeFields({ orderId, orderName, brickTypeName, brickAmount, customerName });

  private changeUnit = (outsourcingTenantId: number | null) => {
    // The workshop belonged to the former unit, so it is emptied at once and not just when the new
    // list arrives.
    this.changeFields({ outsourcingTenantId, productionLineId: null });
    this.dropOptions('workshops');
    // The unit is passed on directly, as the state may not hold it yet. The first workshop of the
    // reply is chosen; an empty reply leaves null.
    this.loadWorkshops(outsourcingTenantId, ([first]) => first?.productionLineId ?? null);
  };

  /** The quantity and the weight of one make the total. */
  private change(change: Partial<SchedulingFields>) {
    // The change is laid over the state because the state still has the old value. With a quantity
    // of 2000 stored and '3.5' typed as single weight, `weigh` gets 2000 and '3.5'.
    const { plannedProductionQuantity, theorySingleWeight } = { ...this.state.fields, ...change };
    const theoryTotalWeight = changeTwoDecimal(weigh(plannedProductionQuantity, theorySingleWeight));
    // Both go in one update, so the total matches the figures; a total typed earlier is replaced.
    this.changeFields({ ...change, theoryTotalWeight });
  }

  private units() {
    // The chip is marked by comparing its value with `outsourcingTenantId`. An order from another
    // tenant carries the own tenant's id there, an own order null, so 本厂 has to take the matching
    // one. Choosing it again then restores the same value.
    const own = { value: this.isForOthers ? constants.loginUser!.tenantId : null, label: '本厂' };
    const others = this.options.units?.map((unit) => ({
      value: unit.outsourcingTenantId,
      label: unit.outsourcingAbbreviation || unit.outsourcingName,
    }));
    // Gives `undefined` until the units are loaded; a list that arrives empty still offers 本厂.
    return others && [own, ...others];
  }

  override renderFields() {
    const { workshops } = this.options;
    const orders = this.offered('orders', 'customers', 'contracts');
    const { customerName, contractName, orderId, brickTypeName, brickAmount } = this.state.fields;
    // Once an order is set, customer and contract are locked, after a pick in a new plan as well
    // as for a saved one. While `orderId` is '' the spread adds nothing.
    const fixed = orderId && { noRows: settled, fixed: true };
    return (
      <>
        <RecordField
          label="客户名称"
          required
          placeholder="请选择客户"
          kind="Customer"
          noRows="请先添加客户"
          {...customerWheel(this, () => this.dropOptions('orders'))}
          {...fixed}
        />
        <RecordField
          label="合同名称"
          required
          placeholder="请选择合同"
          kind="Contract"
          noRows={customerName ? '请先添加合同' : '请先添加客户'}
          {...contractWheel(this, this.loadOrders)}
          {...(!customerName && { rows: [] })}
          {...fixed}
        />
        <SearchField
          label="订单名称"
          required
          placeholder="选择订单"
          rows={contractName ? orders : []}
          noRows={contractName ? '没有需要排产的订单' : customerName ? '请先选择合同' : '请先选择客户'}
          noun="砖型"
          keeps="list"
          {...this.picked('orderId', 'orderName')}
          onPick={this.pickOrder}
        />
        <TextField label="砖型" required fixed placeholder="请选择订单" value={brickTypeName} />
        <TextField label="数量(吨/块)" fixed placeholder="请选择订单" value={brickTypeName ? brickAmount : ''} />
        <TextField
          label="计划生产数量"
          numeric
          {...this.field('plannedProductionQuantity')}
          onChange={(plannedProductionQuantity) => this.change({ plannedProductionQuantity })}
        />
        <TextField
          label="理论单重(Kg)"
          numeric
          {...this.field('theorySingleWeight')}
          onChange={(theorySingleWeight) => this.change({ theorySingleWeight })}
        />
        <TextField label="理论总重(吨)" numeric {...this.field('theoryTotalWeight')} />
        <DateField label="预计生产时间" {...this.field('schedulingProductionTime')} />
        <DateField label="预计完成时间" {...this.field('schedulingCompletedTime')} />
        <ChipField
          label="生产单位"
          options={this.units()}
          {...this.field('outsourcingTenantId')}
          onChange={this.changeUnit}
        />
        <ChipField label="生产车间" options={workshopOptions(workshops)} {...this.field('productionLineId')} />
      </>
    );
  }
}
