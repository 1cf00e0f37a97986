/*
 * Form that books finished bricks of an order into the store. The choices build on each other: a
 * workshop leads to its orders, or, where the tenant option is on, a customer leads to contracts
 * and a contract to orders. Changing an earlier choice clears the order and its list, so that no
 * order from the former choice is left in the fields. The picked order then supplies brick type,
 * weight and size, while quantities, place and total weight come from the base class. In an edit
 * the workshop, customer, contract and order are fixed.
 */
import { ChipField, hasTenantOption, isSame, RecordField, SearchField, type Check, type Routes } from '../../common';
import { defaultWorkshop, workshopOptions } from '../organisation/workshops';
import {
  contractWheel,
  customerWheel,
  noCustomer,
  type ContractChoice,
  type ContractOptions,
} from '../contracts/contractChoice';
import type { ContractDTO } from '../contracts/records';
import type { OrderDTO } from '../orders/records';
import type { ProductionLineDTO } from '../organisation/records';
import { recentOrderWindow } from '../production/recentOrderWindow';
import { StorageInAddBase, type Places, type StorageInFields } from './StorageInAddBase';

interface OrderGoodsFields extends StorageInFields, ContractChoice {
  orderId: number | '' | null;
  orderName: string;
}

interface Options extends Places, ContractOptions {
  workshops: ProductionLineDTO;
  orders: OrderDTO;
}

const settled = '只能编辑件数、块/件、数量、单重、总重';
/**
 * Covers the order and what picking it fills in. The quantities are not among these, so they
 * survive a change of workshop or contract.
 */
const noOrder = { orderId: '', orderName: '', brickTypeId: '', actualSingleWeight: '', actualSize: '' } as const;

/** Stores the bricks of an order. Some plants find it by its contract. */
export class StorageInAdd extends StorageInAddBase<OrderGoodsFields, Routes['StorageInAdd'], Options> {
  override title = '成品入库';

  private byContract = hasTenantOption('storageInByContractTenantIdList');
  /**
   * Kept outside the form's fields: it narrows the orders but is not part of what is saved.
   */
  private productionLineId = this.params.productionLineId ?? null;

  /**
   * Customers are asked for only in contract mode. Areas come from the base class.
   */
  override loadChoices() {
    if (this.byContract) this.loadOptions('customers', '/biz/tenant/customer/list', { pageSize: 10000 });
    super.loadChoices();
    const choose = (workshops: ProductionLineDTO[]) => {
      // A workshop handed over by the opening screen wins; the default only fills a null. The
      // orders are asked for afterwards because their request carries this id. In contract mode
      // they wait until a contract is chosen.
      this.productionLineId ??= defaultWorkshop(workshops);
      if (!this.byContract) this.loadOrders();
    };
    this.loadOptions('workshops', '/biz/production/line/list', {}, { choose });
  }

  override initialRecord(): OrderGoodsFields {
    return { ...this.newRecord(), ...noCustomer, orderId: '', orderName: '' };
  }

  /**
   * The customer and contract conditions are false outside contract mode and so raise no complaint
   * there. In contract mode the number of packages may stay empty, but the quantity may not.
   */
  override checks(goods: OrderGoodsFields): Check[] {
    return [
      [!goods.brickTypeId, '请选择要入库的产品'],
      [this.byContract && !goods.customerName, '请选择客户'],
      [this.byContract && !goods.contractName, '请选择合同'],
      [!goods.orderId, '请选择要入库的产品.'],
      ...this.quantityChecks(goods, this.byContract),
      [!goods.locationAreaId, '请选择库区'],
      [!goods.locationId, '请选择库位'],
    ];
  }

  /**
   * Customer and contract only serve to find the order, so just the order's id joins the shared
   * body.
   */
  override saveBody(goods: OrderGoodsFields) {
    return { ...super.saveBody(goods), orderId: goods.orderId };
  }

  /**
   * The contract can be passed in because changeContract does not itself put the new id into the
   * fields. Outside contract mode the request has no contract at all.
   */
  private loadOrders(contractId = this.state.fields.contractId) {
    this.loadOptions('orders', '/biz/order/list', {
      ...(this.byContract && { contractId }),
      display: 'Y',
      qryContent: 'order',
      productionLineId: this.productionLineId,
      excludeOrderStateList: ['A', 'B', 'C', 'K'],
      ...recentOrderWindow(),
      encastage: 'Y',
    });
  }

  /**
   * The member is set first, since loadOrders reads it. In contract mode the orders are asked for
   * again only if a contract is already chosen; otherwise changeContract does so later.
   */
  private pickWorkshop = (productionLineId: number) => {
    this.productionLineId = productionLineId;
    this.dropOrder();
    if (!this.byContract || this.state.fields.contractId) this.loadOrders();
  };

  /**
   * Clears the chosen order together with the list it came from, so that neither outlives the
   * other.
   */
  private dropOrder = () => {
    this.changeFields(noOrder);
    this.dropOptions('orders');
  };

  /**
   * Choosing the same contract again keeps the order already picked, provided orders are on offer.
   * With an empty or missing list it asks once more.
   */
  private changeContract = ({ contractId }: ContractDTO) => {
    if (isSame(contractId, this.state.fields.contractId) && this.options.orders?.length) return;
    this.dropOrder();
    this.loadOrders(contractId);
  };

  /** The first order on offer is chosen by opening the picker: its weight and size are left to the user. */
  private preselect = ({ orderId, orderName, brickTypeId }: OrderDTO) =>
    this.changeFields({ orderId, orderName, brickTypeId });

  /**
   * Goes further than preselect: it takes over the standard weight and size and empties the
   * quantity. The '' defaults stand in for undefined only; a null passes through as null.
   */
  private pickOrder = (order: OrderDTO) => {
    const { standardWeight = '', standardSize = '' } = order;
    this.preselect(order);
    this.changeFields({ actualSingleWeight: standardWeight, actualSize: standardSize, inAmount: '' });
  };

  private renderContractChoice() {
    const { customerName } = this.state.fields;
    // Spread last on both fields, so that in an edit it overrides their own noRows text. For a new
    // record it is false, and spreading that adds nothing.
    const fixed = !this.isNew && { noRows: settled, fixed: true };
    return (
      <>
        <RecordField
          label="客户"
          required
          kind="Customer"
          noRows="请先添加客户"
          {...customerWheel(this, this.dropOrder)}
          {...fixed}
        />
        <RecordField
          label="合同"
          required
          kind="Contract"
          noRows={customerName ? '请先添加合同' : '请先添加客户'}
          {...contractWheel(this, this.changeContract)}
          {...(!customerName && { rows: [] })}
          {...fixed}
        />
      </>
    );
  }

  /**
   * Names the earliest choice still missing, customer before contract, and blames an empty list
   * only when both are there or not needed.
   */
  private whyNoOrders() {
    const { customerName, contractName } = this.state.fields;
    if (this.byContract && !customerName) return '请先选择客户';
    return this.byContract && !contractName ? '请先选择合同' : '暂无需要入库的产品';
  }

  override renderFields() {
    const { workshops } = this.options;
    const orders = this.offered('orders', 'customers', 'contracts');
    const { orderName, contractName } = this.state.fields;
    // Forces an empty list while the contract is missing, so the picker shows the reason from
    // whyNoOrders.
    const needsContract = this.byContract && !contractName;
    return (
      <>
        {this.renderDay()}
        <ChipField
          label="生产车间"
          options={workshopOptions(workshops)}
          value={this.productionLineId}
          fixed={!this.isNew}
          onChange={this.pickWorkshop}
        />
        {this.byContract && this.renderContractChoice()}
        <SearchField
          label="产品"
          required
          placeholder="选择产品"
          rows={needsContract ? [] : orders}
          noRows={this.whyNoOrders()}
          noun="产品"
          fixed={!this.isNew}
          {...this.picked('orderId', 'orderName')}
          name={orderName && `选择产品：${orderName}`}
          onPreselect={this.preselect}
          onPick={this.pickOrder}
        />
        {this.renderGoods(this.byContract)}
      </>
    );
  }
}
