/*
 * Records pre-laid sets put into storage for one customer, contract and position, with the
 * products used as lines. The choices depend on each other: a customer brings its contracts, and a
 * chosen contract brings the orders that lines can be made of. Once there are lines, customer and
 * contract are held, because the lines belong to that contract's orders. An edit goes through the
 * same fields, checks and save path, but with the customer and position locked.
 */
import {
  constants,
  getFailToastOpts,
  isAbove0,
  isEmpty,
  numberOf,
  RecordField,
  RecordFormScreen,
  SearchField,
  showToast,
  TextField,
  type Check,
  type Routes,
} from '../../common';
import {
  contractWheel,
  customerSearch,
  loadContracts,
  noCustomer,
  type ContractChoice,
  type ContractOptions,
} from '../contracts/contractChoice';
import type { ContractDTO } from '../contracts/records';
import type { OrderPositionDTO } from '../masterdata/records';
import { OrderLines } from '../orders/OrderLines';
import type { OrderDTO } from '../orders/records';
import type { BlockworkStorageInDetailDTO, BlockworkStorageInDTO } from './records';

/**
 * The ids and their names come together here for display; saveBody sends the ids and leaves the
 * names out.
 */
interface SetFields extends ContractChoice, Pick<BlockworkStorageInDTO, 'completedSetNumber' | 'blockworkWorker'> {
  positionId: number | '';
  positionName: string;
  /**
   * May be null, so read it through `lines`, which gives an empty array instead.
   */
  spBlockworkStorageInDetailDTOList: BlockworkStorageInDetailDTO[] | null;
}

interface Options extends ContractOptions {
  positions: OrderPositionDTO;
  orders: OrderDTO;
}

/** Stores sets that were laid out for a part of a customer's building. */
export class BlockWorkStorageInMgrAdd extends RecordFormScreen<SetFields, Routes['BlockWorkStorageInMgrAdd'], Options> {
  override noun = '预砌入库';
  override idKey = 'storageInId' as const;
  override path = '/biz/blockwork/storage/in';
  override listRoute = 'BlockWorkStorageInMgrList' as const;
  override listTitle = '预砌入库';
  override savedText = '预砌入库完成';

  override loadChoices() {
    this.loadOptions('customers', '/biz/tenant/customer/list', { pageSize: 100 });
    this.loadOptions('positions', '/biz/order/position/list', { pageSize: 10000 });
  }

  override initialRecord(): SetFields {
    return {
      ...noCustomer,
      positionId: '',
      positionName: '',
      spBlockworkStorageInDetailDTOList: [],
      completedSetNumber: '',
      blockworkWorker: '',
    };
  }

  /**
   * In an edit nobody picks the customer, so the stored customer's contracts have to be asked for
   * here.
   */
  override fieldsOf(record: object) {
    const fields = super.fieldsOf(record);
    loadContracts(this, fields.customerId);
    return fields;
  }

  private get lines() {
    return this.state.fields.spBlockworkStorageInDetailDTOList ?? [];
  }

  /**
   * The lines are read from the state through `lines`, so a null list counts as none. Each brick
   * amount must be above 0, whereas the number of sets may be 0: 0 passes, -1 and a missing number
   * don't.
   */
  override checks(fields: SetFields): Check[] {
    const sets = numberOf(fields.completedSetNumber);
    return [
      [!fields.customerId, '请选择客户名称'],
      [!fields.contractId, '请选择合同名称'],
      [!fields.positionId, '请选择使用部位'],
      [!this.lines.length, '至少指定一种产品'],
      [this.lines.some(({ brickAmount }) => !isAbove0(brickAmount)), '订单的数量不合法'],
      [sets === undefined || sets < 0, '请输入完成套数'],
      [isEmpty(fields.blockworkWorker), '请输入预砌工人'],
    ];
  }

  /** One path saves new records and changed ones. */
  override savePath() {
    return `${this.path}/add`;
  }

  /**
   * A line is cut down to its order and amount, so an order's name or other details shown on
   * screen are not sent with it.
   */
  override saveBody({ customerId, contractId, positionId, completedSetNumber, blockworkWorker }: SetFields) {
    return {
      customerId,
      contractId,
      positionId,
      spBlockworkStorageInDetailDTOList: this.lines.map(({ orderId, brickAmount }) => ({ orderId, brickAmount })),
      completedSetNumber,
      blockworkWorker,
      userId: constants.loginUser?.userId,
    };
  }

  /**
   * The old orders go first, so that those of the previous contract aren't on offer while the new
   * ones load.
   */
  private loadOrders = ({ contractId }: ContractDTO) => {
    this.dropOptions('orders');
    this.loadOptions('orders', '/biz/order/list', { contractId, qryContent: 'order' });
  };

  /** The lines hang on the customer and the contract. */
  private withoutLines = (open: () => void) =>
    this.lines.length ? showToast('请先将产品删除再进行客户的选择') : open();

  /**
   * Guards the opening of the order choice. Waiting is checked before the contract, since a
   * contract may already be chosen while its orders are still on their way.
   */
  private withContract = (open: () => void) => {
    // The orders on offer are still those of the contract before.
    if (this.mustWait()) return;
    if (this.state.fields.contractId) open();
    else showToast(getFailToastOpts('您还没有选择合同名称'));
  };

  /**
   * The reasons follow the cases in which the contract field gets no rows: existing lines come
   * first, then a customer without contracts, then no customer at all.
   */
  private whyNoContracts() {
    if (this.lines.length) return '请先将产品删除再进行合同的选择';
    return this.state.fields.customerId ? '请先添加合同' : '请先选择客户名称';
  }

  override renderFields() {
    const { positions, orders } = this.options;
    const { customerId } = this.state.fields;
    // In an edit the panels only show what there is.
    const lock = { fixed: !this.isNew, opensFixed: true };
    // The empty `rows` must be spread after contractWheel to override the contracts that it
    // supplies. With lines present or no customer, the wheel therefore has nothing to pick and
    // shows whyNoContracts instead. A change of customer drops the orders too, as they hang on the
    // contract.
    return (
      <>
        <SearchField
          label="客户名称"
          required
          placeholder="选择客户名称"
          beforeOpen={this.withoutLines}
          {...lock}
          {...customerSearch(this, { clears: true, changed: () => this.dropOptions('orders') })}
        />
        <RecordField
          label="合同名称"
          required
          placeholder="请选择合同名称"
          kind="Contract"
          noRows={this.whyNoContracts()}
          {...contractWheel(this, this.loadOrders)}
          {...((this.lines.length || !customerId) && { rows: [] })}
        />
        <SearchField
          label="使用部位"
          required
          placeholder="选择使用部位"
          rows={positions}
          noun="使用部位"
          {...lock}
          {...this.picked('positionId', 'positionName')}
        />
        <OrderLines
          noun="产品"
          amountHint="请输入产品的数量"
          orders={orders}
          picksFirst
          beforeOpen={this.withContract}
          {...this.field('spBlockworkStorageInDetailDTOList')}
        />
        <TextField label="完成套数" required numeric {...this.field('completedSetNumber')} />
        <TextField label="预砌工人" required {...this.field('blockworkWorker')} />
      </>
    );
  }
}
