/*
 * Enters the lines of a dispatch one after another and limits each to the sets still in the yard.
 * Customer, contract and position together decide the stock, so a change to one of them resets the
 * figure, and it is asked for again once the contract is found or the position confirmed. Lines
 * already entered here are taken off the reply, because the server can't know of them before the
 * dispatch is saved.
 */
import {
  ChipField,
  exact,
  getFailToastOpts,
  isAbove0,
  isSame,
  labelOf,
  Line,
  LineEntryScreen,
  numberOf,
  RecordField,
  SearchField,
  showToast,
  TextField,
  withoutPageKeys,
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
import type { OrderPositionDTO } from '../masterdata/records';
import { packageStyles, type StorageLocationDTO } from '../stock/records';
import type { BlockworkInventoryDTO, BlockworkStorageOutDetailDTO } from './records';
import { SetLine } from './SetLine';

interface SetEntry extends ContractChoice {
  positionId: number | '';
  positionName: string;
  /** How many sets the yard has left; empty until they were first asked for. */
  stock: number | '';
  /**
   * Kept as typed text, so calculations and comparisons have to convert it first.
   */
  outSetNumber: string;
  outWeight: string;
  packageStyle: string;
}

interface Options extends ContractOptions {
  positions: OrderPositionDTO;
  /** What the yard has for the chosen place. */
  stock: BlockworkInventoryDTO;
}

/** Enters the lines of a dispatch of pre-laid sets, each against what the yard has for its place. */
export class BlockWorkStorageOutMgrAddDetail extends LineEntryScreen<
  BlockworkStorageOutDetailDTO,
  SetEntry,
  Routes['BlockWorkStorageOutMgrAddDetail'],
  Options
> {
  override title = '新增出库部位';
  override formRoute = 'BlockWorkStorageOutMgrAdd' as const;

  /**
   * The id found for the named storage location, sent along with each stock query. It is a plain
   * field since nothing on screen shows it, and it stays '' when the lookup fails.
   */
  private locationId: number | '' = '';

  override loadChoices() {
    this.fetchData<StorageLocationDTO>(
      '/biz/storage/location/getLocationByName',
      { locationName: '预砌库位' },
      ({ locationId }) => {
        this.locationId = locationId;
      },
      // The yard's stock is found without it.
      () => {},
    );
    this.loadOptions('customers', '/biz/tenant/customer/list', { pageSize: 100 });
    this.loadOptions('positions', '/biz/order/position/list', { pageSize: 10000 });
    // Reads the customer that initialRecord took from the params, so the contracts are ready for
    // the first line without a pick.
    loadContracts(this, this.state.fields.customerId);
  }

  private newLine(): SetEntry {
    const noPosition = { positionId: '', positionName: '', stock: '' } as const;
    return { ...noCustomer, ...noPosition, outSetNumber: '', outWeight: '', packageStyle: packageStyles[0].value };
  }

  /** The first line begins with the form's customer and contract. */
  override initialRecord(): SetEntry {
    // The params are spread last and win over the blanks, which stand in for keys that the params
    // lack.
    const { customerId, customerName, contractId, contractName } = { ...noCustomer, ...this.params };
    return { ...this.newLine(), customerId, customerName, contractId, contractName };
  }

  /**
   * Later lines begin without customer and contract. Their stock begins at 0 rather than '', as
   * the figure was on show before.
   */
  override nextEntry(): SetEntry {
    return { ...this.newLine(), stock: 0 };
  }

  /**
   * An empty stock compares as 0, because Number('') is 0. So until a stock was found, an amount
   * above 0 is refused. With a stock of 15, 15 sets pass and 16 don't.
   */
  override checks({ customerId, contractId, positionId, outSetNumber, outWeight, stock }: SetEntry): Check[] {
    return [
      [!customerId, '请选择客户名称'],
      [!contractId, '请选择合同名称'],
      [!positionId, '请选择使用部位'],
      [!isAbove0(outSetNumber), '请输入出库套数'],
      [!isAbove0(outWeight), '请输入重量'],
      [Number(outSetNumber) > Number(stock), `出库套数不能大于当前库存套数[${stock}]`],
    ];
  }

  /**
   * The stock only serves the check and is left out of the line. The label of the package style is
   * added for display.
   */
  override lineOf({ stock, ...entry }: SetEntry) {
    return { ...entry, packageStyleName: labelOf(packageStyles, entry.packageStyle) } as BlockworkStorageOutDetailDTO;
  }

  /** The figure belongs to one customer, contract and position. */
  private leaveStock = () => {
    this.dropOptions('stock');
    // An empty figure stays empty, as there is nothing outdated to reset. Otherwise 0 blocks the
    // line until the new stock arrives.
    if (this.state.fields.stock !== '') this.changeFields({ stock: 0 });
  };

  /**
   * `change` holds values that the state may not have yet, such as a contract picked a moment ago.
   */
  private loadStock = (change: Partial<SetEntry> = {}) => {
    const { customerId, contractId, positionId } = { ...this.state.fields, ...change };
    const place = { customerId, contractId, positionId };
    const show = ([row]: BlockworkInventoryDTO[]) => {
      // Lines for the same customer, contract and position use up the same stock. With 40 sets
      // stored, 15 sent out and lines of 4 and 6 entered, 40 - 15 - 10 leaves 15. Without a row in
      // the reply the stock is 0.
      const taken = this.lines
        .filter((line) => Object.entries(place).every(([key, id]) => isSame(line[key as keyof typeof place], id)))
        .reduce((sum, line) => sum + (numberOf(line.outSetNumber) ?? 0), 0);
      const stock = row ? exact((row.storageInSetNumber ?? 0) - (row.storageOutSetNumber ?? 0) - taken) : 0;
      this.changeFields({ stock });
    };
    const asked = { ...withoutPageKeys, ...place, locationId: this.locationId };
    this.loadLimit('stock', '/biz/blockwork/inventory/list', asked, show);
  };

  /**
   * Picking the same position again keeps its figure. A different one resets the stock, which is
   * loaded only when the choice is confirmed.
   */
  private pickPosition = ({ positionId, positionName }: OrderPositionDTO) => {
    if (positionId === this.state.fields.positionId) return;
    this.changeFields({ positionId, positionName });
    this.leaveStock();
  };

  /**
   * A chosen contract opens the positions at once. Without one, the toast is held back while
   * mustWait reports that something is still loading.
   */
  private withContract = (open: () => void) => {
    if (this.state.fields.contractId) open();
    else if (!this.mustWait()) showToast(getFailToastOpts('请选择合同名称'));
  };

  override renderLine(line: BlockworkStorageOutDetailDTO) {
    return (
      <SetLine line={line}>
        <Line label="重量" value={line.outWeight} unit="吨" />
      </SetLine>
    );
  }

  override renderFields() {
    const { customerId, stock } = this.state.fields;
    // The contract is passed on directly because the state may still hold the earlier one. The
    // reset comes before the query, so that the old contract's figure doesn't remain meanwhile.
    const findStock = ({ contractId }: { contractId: number }) => {
      this.leaveStock();
      // The position may have been chosen while the contract was looked up.
      if (this.state.fields.positionId) this.loadStock({ contractId });
    };
    return (
      <>
        <SearchField
          label="客户名称"
          required
          placeholder="选择客户名称"
          {...customerSearch(this, { clears: true, changed: this.leaveStock })}
        />
        <RecordField
          label="合同名称"
          required
          placeholder="请选择合同名称"
          kind="Contract"
          noRows={customerId ? '请先添加合同' : '请先选择客户名称'}
          {...contractWheel(this, findStock)}
          {...(!customerId && { rows: [] })}
        />
        <SearchField
          label="使用部位"
          required
          placeholder="选择使用部位"
          rows={this.options.positions}
          noun="使用部位"
          keeps="list"
          beforeOpen={this.withContract}
          {...this.picked('positionId', 'positionName')}
          onPick={this.pickPosition}
          onConfirm={(close) => {
            // By now the pick has put the position into the state, where loadStock reads it.
            this.loadStock();
            close();
          }}
        />
        <TextField label="库存套数" fixed placeholder="库存套数" value={stock} />
        <TextField label="出库套数" required numeric {...this.field('outSetNumber')} />
        <TextField label="重量(吨)" required numeric {...this.field('outWeight')} />
        <ChipField label="包装形式" required options={packageStyles} {...this.field('packageStyle')} />
      </>
    );
  }
}
