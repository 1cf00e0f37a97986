/*
 * Enters the lines of a dispatch one by one: first the partner, then one of its orders, then the
 * quantity from that order's stock. Each choice clears what depended on the former one, both in
 * the fields and among the loaded options. Picking a partner loads its areas and orders, while
 * stock is loaded only once the order is confirmed. Finished entries become lines through lineOf.
 */
import { HeadText, Line, RecordField, SearchField, showToast, type Check, type Routes } from '../../common';
import type { OrderDTO } from '../orders/records';
import type { OutsourcingTenantDTO, TenantDTO } from '../organisation/records';
import { tellNoAreas } from '../stock/places';
import type { StorageOutDetailDTO } from '../stock/records';
import { StorageOutLineBase, type LineEntry, type LinePlaces } from '../stock/StorageOutLineBase';
import { OutsourcedLine } from './OutsourcedLine';

interface OutsourcedEntry extends LineEntry {
  /**
   * An empty string means that nothing is chosen yet, here and in orderId.
   */
  outsourcingTenantId: number | '';
  outsourcingTenantName: string;
  orderId: number | '';
  orderName: string;
}

/** A partner as the wheel lists it, and as it is found by its name there. */
type Partner = OutsourcingTenantDTO & Pick<TenantDTO, 'tenantId' | 'tenantName' | 'tenantAbbreviation'>;

interface Options extends LinePlaces {
  partners: Partner;
  orders: OrderDTO;
}

/**
 * Everything that hangs on the order, emptied together. It serves both a fresh entry and a change
 * of partner, so a field that depends on the order belongs here.
 */
const noOrder = { orderId: '', orderName: '', brickTypeId: '', brickTypeName: '', locationId: '' } as const;

/** Enters the lines of a dispatch out of the stock of partner factories. */
export class OutsourcingStorageOutAddSelDetail extends StorageOutLineBase<
  OutsourcedEntry,
  Routes['OutsourcingStorageOutAddSelDetail'],
  Options
> {
  override title = '新增出库砖型';
  override formRoute = 'OutsourcingStorageOutAdd' as const;

  override loadChoices() {
    // Only the partners can be loaded up front; areas and orders are requested for a given partner
    // in pickPartner.
    this.loadOptions('partners', '/biz/tenant/outsourcing/list');
  }

  override initialRecord(): OutsourcedEntry {
    return { ...this.newLine(), ...noOrder, outsourcingTenantId: '', outsourcingTenantName: '' };
  }

  /**
   * Starts the next line with partner and order empty, but keeps the packaging figures and goes
   * back to the first area. It needs areas to be loaded and not empty.
   */
  override nextEntry() {
    const { packageAmount, piecesPerPackage } = this.state.fields;
    const { locationAreaId } = this.options.areas![0];
    this.dropOptions('stock');
    return { ...this.initialRecord(), packageAmount, piecesPerPackage, locationAreaId };
  }

  override checks(entry: OutsourcedEntry): Check[] {
    return [[!entry.outsourcingTenantId, '请选择外协仓库'], [!entry.orderId, '请选择外协订单'], ...super.checks(entry)];
  }

  override lineOf(entry: OutsourcedEntry): StorageOutDetailDTO {
    const { outsourcingTenantName, orderName } = entry;
    // The cast to numbers turns an empty string into 0, so this relies on checks having refused an
    // entry without partner or order.
    const [outsourcingTenantId, orderId] = [entry.outsourcingTenantId, entry.orderId].map(Number);
    return { ...super.lineOf(entry), outsourcingTenantId, outsourcingTenantName, orderId, orderName };
  }

  private pickPartner = ({ tenantId, tenantAbbreviation, tenantName }: Partner) => {
    // Picking the same partner again must not wipe the order and quantity already chosen under it.
    if (tenantId === this.state.fields.outsourcingTenantId) return;
    const outsourcingTenantName = tenantAbbreviation || tenantName;
    this.changeFields({ outsourcingTenantId: tenantId, outsourcingTenantName, ...noOrder, locationAreaId: 0 });
    // The former partner's options go before the new ones are requested, so that they cannot be
    // offered under the new name in the meantime.
    this.dropOptions('areas', 'orders', 'stock');
    this.loadAreas({ operateTenantId: tenantId });
    const offered = { display: 'Y', excludeOrderStateListOther: ['A', 'K'], qryContent: 'order' };
    const whenEmpty = () => showToast('该外协厂没有要出库的订单，请重新选择');
    this.loadOptions('orders', '/biz/order/list', { ...offered, outsourcingTenantId: tenantId }, { whenEmpty });
  };

  private pickOrder = ({ orderId, orderName, brickTypeId, brickTypeName = '' }: OrderDTO) => {
    // The same order picked again keeps its location and its loaded stock.
    if (orderId === this.state.fields.orderId) return;
    this.changeFields({ orderId, orderName, brickTypeId, brickTypeName, locationId: '' });
    // Stock is dropped here but not requested again; that waits for confirmOrder, so browsing
    // through orders causes no requests.
    this.dropOptions('stock');
  };

  private confirmOrder = (close: () => void) => {
    // Three cases: areas with entries lead to loading the stock, an empty list brings a message,
    // and areas that are still undefined do neither. The chooser closes in all three.
    const { areas } = this.options;
    close();
    if (areas?.length) this.loadStock();
    else if (areas) tellNoAreas();
  };

  protected override areas() {
    return this.offered('areas', 'partners');
  }

  override renderRightItem() {
    return <HeadText text="完成" onPress={this.handBack} />;
  }

  override renderLine(line: StorageOutDetailDTO) {
    return (
      <OutsourcedLine line={line}>
        <Line label="重量" value={line.outWeight} unit="吨" />
      </OutsourcedLine>
    );
  }

  override renderFields() {
    // Orders that are still undefined are passed on as they are once a partner is chosen. Before
    // that they become an empty list, which goes with the hint to choose a partner first.
    const orders = this.offered('orders', 'partners');
    const { outsourcingTenantId } = this.state.fields;
    return (
      <>
        <RecordField
          label="外协仓库"
          required
          kind="OutsourcingTenant"
          noRows="请先添加外协仓库"
          {...this.named('partners', '/biz/tenant/getTenantByName', 'tenantName', this.pickPartner, {
            field: 'outsourcingTenantName',
          })}
        />
        <SearchField
          label="订单名称"
          required
          placeholder="选择外协订单"
          rows={outsourcingTenantId ? orders : (orders ?? [])}
          noRows={outsourcingTenantId ? '没有需要出库的外协订单' : '请先选择外协仓库'}
          keeps="list"
          {...this.picked('orderId', 'orderName')}
          onPick={this.pickOrder}
          onConfirm={this.confirmOrder}
        />
        {this.renderQuantity()}
      </>
    );
  }
}
