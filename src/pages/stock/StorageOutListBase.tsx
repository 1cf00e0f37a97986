/*
 * Shared base for lists of deliveries: it keeps a day and a customer as filters, turns them into
 * the request body and draws the floating buttons that change them. It also supplies pieces for a
 * subclass's rows, namely the PDF button and the transport lines. The two flags steer those
 * pieces, so a subclass adapts the list by overriding fields.
 */
import { DayButton, dayAfter, exportPdfFile, Line, PagedListScreen, RowButton } from '../../common';
import { CustomerButton, type PickedCustomer } from '../contracts/CustomerButton';
import type { DeliveryDTO } from './records';

interface Filters {
  checkOutTime: string;
  customer: PickedCustomer | null;
}

/** What left for customers since a day; a list may show that day alone. */
export abstract class StorageOutListBase<Dispatch extends DeliveryDTO> extends PagedListScreen<
  Dispatch,
  undefined,
  Filters
> {
  override noun = '条出库记录';
  override idKey = 'storageOutId' as const;
  override pageSize = 6;
  /**
   * Names customer alone, so the chosen day isn't among the filters that a pull resets.
   */
  override onPull = { resets: ['customer'] } as const;

  /** Whether dispatches tell the lorry's model and its driver. */
  hasCarModels = true;
  /** Whether the server writes them as a PDF. */
  isExported = true;

  override initialFilters(): Filters {
    // A subclass can spread this result and replace just the day, as StorageOutList does.
    return { checkOutTime: dayAfter(-31), customer: null };
  }

  override requestFilters(): object {
    const { checkOutTime, customer } = this.state.filters;
    // The filter holds the whole picked customer, but the request needs the id only. With nobody
    // picked it sends an explicit null, since JSON would drop an undefined key.
    return { customerId: customer?.customerId ?? null, checkOutTime };
  }

  override renderFloating() {
    return (
      <>
        <DayButton {...this.filter('checkOutTime')} />
        <CustomerButton {...this.pickedFilter('customer')} />
        {this.isExported && this.exportButton('storage_out')}
      </>
    );
  }

  /** Exports one dispatch. */
  protected pdfButton({ storageOutId }: Dispatch, locked: boolean, text = 'PDF') {
    // The question is handed to exportPdfFile as an option instead of being asked here.
    const question = '您确定要将该条出库信息导出为PDF文件吗？';
    return (
      <RowButton
        text={text}
        look="detail"
        icon={require('../../assets/icon/iconfont/export.png')}
        locked={locked}
        onPress={() => exportPdfFile('storage_out_detail', { storageOutId }, { question })}
      />
    );
  }

  /** How a dispatch travels. */
  protected renderTransport(dispatch: Dispatch) {
    // Draws seven lines, or five when hasCarModels is false. driverName stands under 承运人, the
    // carrier; the person driving is driveNameExt.
    return (
      <>
        <Line label="运输方式" value={dispatch.deliveryModeName} />
        <Line label="收货人" value={dispatch.consignee} />
        {this.hasCarModels && <Line label="车型" value={dispatch.carModelsName} />}
        <Line label="运输车号" value={dispatch.licensePlate} />
        <Line label="承运人" value={dispatch.driverName} />
        {this.hasCarModels && <Line label="司机" value={dispatch.driveNameExt} />}
        <Line label="联系电话" value={dispatch.driverTel} />
      </>
    );
  }
}
