/*
 * Records an amount of an order that a building site accepted or sent back, with its weights. One
 * class serves both routes: the route name selects the kind, which supplies the path, title,
 * labels and any extra data to save. Customers, contracts and orders arrive as one tree, and each
 * pick narrows the next and clears what was chosen below it. The order's position is looked up
 * separately. Editing leaves customer, contract and product fixed and changes only the figures.
 */
import {
  changeTwoDecimal,
  IconButton,
  numberOf,
  RecordField,
  RecordFormScreen,
  SearchField,
  tellTap,
  TextField,
  type Check,
  type RouteName,
  type Routes,
} from '../../common';
import type { ContractDTO, CustomerDTO } from '../contracts/records';
import { weigh } from '../masterdata/weights';
import type { OrderDTO } from '../orders/records';
import type { EngineeringAcceptanceDTO } from './records';
import { areLight, siteKindOf } from './siteKinds';

interface SiteFields extends Pick<EngineeringAcceptanceDTO, 'acceptanceAmount' | 'pieceWeight' | 'totalWeight'> {
  customerName: string;
  contractName: string;
  orderId: number | '';
  orderName: string;
  /** Absent until the chosen order's was found. */
  positionName?: string | null;
  /** The total weight as typed or computed; until then the stored one counts. */
  tonnes?: number | string;
}

interface Options {
  customers: CustomerDTO & { contractList: ContractDTO[] | null };
}

/**
 * Takes the place of the usual hints when someone tries to change the customer or contract in an
 * edit.
 */
const settled = '编辑只能编辑客户、合同、产品以外的信息';
/**
 * The null position means that nothing is being looked up, whereas undefined means that no answer
 * has come yet.
 */
const noOrder = { orderId: '', orderName: '', positionName: null } as const;

/** Records what a building site received of an order or sent back; its route tells which. */
class EngineeringMgrAdd extends RecordFormScreen<SiteFields, Routes['EngineeringAcceptanceMgrAdd'], Options> {
  /**
   * Must stay above `path` and `listTitle`, since field initialisers run in order and those two
   * read it.
   */
  private kind = siteKindOf(this.props.route.name);
  override noun = '';
  override idKey = 'acceptanceId' as const;
  override path = this.kind.path;
  /**
   * Derived from the route, so 'EngineeringBackMgrAdd' leads to 'EngineeringBackMgrList'. Both
   * routes must keep this naming.
   */
  override listRoute = this.props.route.name.replace(/Add$/, 'List') as RouteName;
  override listTitle = this.kind.title;
  /** Of the chosen contract: those that are planned and not closed. */
  private orders: OrderDTO[] = [];

  override loadChoices() {
    this.loadOptions('customers', '/biz/tenant/customer/getCustomerContractOrderTree');
  }

  /**
   * An edit is opened with the names and order id in its params; a new record gets the defaults. A
   * default replaces only undefined, so a null passed in stays null.
   */
  override initialRecord(): SiteFields {
    const { customerName = '', contractName = '', orderId = '', positionName = null } = this.params;
    const amounts = { acceptanceAmount: '', pieceWeight: '', totalWeight: '' };
    return { customerName, contractName, orderId, orderName: '', positionName, ...amounts };
  }

  /** The list knows whose bricks they are; the record tells the rest. */
  override fieldsOf(record: object) {
    const { orderName, acceptanceAmount, pieceWeight, totalWeight: stored } = super.fieldsOf(record);
    return { ...this.initialRecord(), orderName, acceptanceAmount, pieceWeight, totalWeight: stored };
  }

  /**
   * A total of 0 passes only if areLight confirms it for the amount and piece weight, as a few
   * light pieces can come to 0 tonnes. Any other missing or zero total is refused.
   */
  override checks(fields: SiteFields): Check[] {
    const total = numberOf(fields.tonnes ?? fields.totalWeight);
    return [
      [!fields.customerName, '请选择客户'],
      [!fields.contractName, '请选择合同'],
      [!fields.orderId, '请选择产品'],
      [!fields.acceptanceAmount, this.kind.amountHint],
      [!fields.pieceWeight, '请输入单重'],
      [!total && !(total === 0 && areLight(fields.acceptanceAmount, fields.pieceWeight)), '请输入总重'],
    ];
  }

  /**
   * As long as `tonnes` is undefined, the stored total goes back untouched, so saving an unrelated
   * change doesn't recompute it. The customer and contract are implied by the order and not sent.
   */
  override saveBody({ orderId, acceptanceAmount, pieceWeight, totalWeight: stored, tonnes }: SiteFields) {
    const total = tonnes === undefined ? stored : changeTwoDecimal(tonnes);
    return { orderId, acceptanceAmount, pieceWeight, totalWeight: total, ...this.kind.mark };
  }

  /**
   * Besides returning the blank order fields for the caller to spread into its change, this
   * empties the orders on offer and forgets the lookup of the old position.
   */
  private leaveOrder() {
    this.orders = [];
    this.forget('/biz/order/get');
    return noOrder;
  }

  /**
   * Looked up by name, as the form keeps no customer id. Among equal names the last one counts,
   * and without a match or before the tree has loaded there are no contracts.
   */
  private contracts() {
    const { customerName } = this.state.fields;
    return this.options.customers?.findLast((one) => one.customerName === customerName)?.contractList ?? [];
  }

  private pickCustomer = (customerName: string) => {
    if (customerName !== this.state.fields.customerName) {
      this.changeFields({ customerName, contractName: '', ...this.leaveOrder() });
    }
  };

  private pickContract = (contractName: string) => {
    if (contractName === this.state.fields.contractName) return;
    // This must run before `orders` is filled below, because leaveOrder empties it.
    this.changeFields({ contractName, ...this.leaveOrder() });
    const contract = this.contracts().findLast((one) => one.contractName === contractName);
    const closed = ['A', 'K', '0XX'];
    this.orders = (contract?.orderDTOList ?? []).filter(({ orderState }) => !closed.includes(orderState));
  };

  /**
   * The position is set to undefined until the reply comes. A reply without one turns it into
   * null, which lets positionHint tell "none" from "not known".
   */
  private chooseOrder = ({ orderId, orderName }: OrderDTO) => {
    this.changeFields({ orderId, orderName, positionName: undefined });
    const asked = { currentPage: 1, pageSize: 1000, orderId };
    const show = ({ positionName = null }: OrderDTO) => this.changeFields({ positionName });
    this.fetchData('/biz/order/get', asked, show, (reply) => {
      if (reply) this.showFailure(reply);
      // A failed lookup changes no field, so the hint would go on saying that it is loading
      // without a forced render.
      this.forceUpdate();
    });
  };

  private pickOrder = (order: OrderDTO) => {
    tellTap(order.orderName);
    this.chooseOrder(order);
  };

  /** The amount and the weight of a piece make the total. */
  private change(change: Partial<SiteFields>) {
    // The new value is laid over the state, which may not contain it yet. The result replaces a
    // total typed earlier, so a total of one's own has to be typed last.
    const { acceptanceAmount, pieceWeight } = { ...this.state.fields, ...change };
    this.changeFields({ ...change, tonnes: changeTwoDecimal(weigh(acceptanceAmount, pieceWeight)) });
  }

  private whyNoOrders() {
    const { customerName, contractName } = this.state.fields;
    if (!customerName) return '请先选择客户';
    return contractName ? '没有接收的订单' : '请先选择合同';
  }

  /**
   * Without an order it asks for one; a null position says that the order has none; undefined
   * means loading while the request is known, and failed after that.
   */
  private positionHint() {
    const { orderId, positionName } = this.state.fields;
    if (!orderId) return '请选择产品';
    if (positionName !== undefined) return '该订单未添加部位';
    return this.askedFor('/biz/order/get') ? '正在加载' : '加载失败';
  }

  /**
   * Only a kind with a mark gets its own button to the list; the other keeps the base class's
   * item.
   */
  override renderRightItem() {
    if (!this.kind.mark) return super.renderRightItem();
    const add = require('../../assets/icon/iconfont/add.png');
    return <IconButton name={this.listTitle} icon={add} onPress={() => this.openList()} />;
  }

  override renderFields() {
    const { customerName, contractName, orderName, positionName, tonnes, totalWeight: stored } = this.state.fields;
    // Spread last in the customer and contract fields to override their hints; for a new record it
    // is false and adds nothing.
    const fixed = !this.isNew && { noRows: settled, fixed: true };
    // The contract name as key makes React build the product search anew for another contract, so
    // nothing typed or preselected carries over. The amount and piece weight replace the plain
    // change handler to recompute the total, while typing a total leaves both alone.
    return (
      <>
        <RecordField
          label="客户名称"
          required
          placeholder="请选择客户"
          kind="Customer"
          rows={this.options.customers}
          noRows="请先添加客户"
          value={customerName}
          onPick={this.pickCustomer}
          {...fixed}
        />
        <RecordField
          label="合同名称"
          required
          placeholder="请选择合同"
          kind="Contract"
          rows={this.contracts()}
          noRows={customerName ? '请先添加合同' : '请先添加客户'}
          value={contractName}
          onPick={this.pickContract}
          {...fixed}
        />
        <SearchField
          key={contractName}
          label="产品名称"
          required
          placeholder="选择产品"
          rows={this.orders}
          noRows={this.whyNoOrders()}
          noun="产品"
          keeps="list"
          fixed={!this.isNew}
          {...this.picked('orderId', 'orderName')}
          name={orderName && `选择产品：${orderName}`}
          onPreselect={this.chooseOrder}
          onPick={this.pickOrder}
        />
        <TextField label="部位" fixed placeholder={this.positionHint()} value={positionName ?? ''} />
        <TextField
          label={this.kind.amountLabel}
          required
          numeric
          placeholder={this.kind.amountHint}
          {...this.field('acceptanceAmount')}
          onChange={(acceptanceAmount) => this.change({ acceptanceAmount })}
        />
        <TextField
          label="单重(Kg):"
          required
          numeric
          {...this.field('pieceWeight')}
          onChange={(pieceWeight) => this.change({ pieceWeight })}
        />
        <TextField
          label="总重(吨):"
          required
          numeric
          value={tonnes ?? stored}
          onChange={(typed) => this.changeFields({ tonnes: typed })}
        />
      </>
    );
  }
}

/**
 * Both names are the same class; which kind it handles depends on the route it is opened under,
 * not on the name imported.
 */
export { EngineeringMgrAdd as EngineeringAcceptanceMgrAdd, EngineeringMgrAdd as EngineeringBackMgrAdd };
