/*
 * Pages through the goods booked into the store, filtered by day and brick type. Each row opens in
 * one of two forms, depending on whether it belongs to an order, and the header offers both forms
 * for new records. Both receive this list's callback as their refresh parameter.
 */
import {
  Card,
  DayButton,
  dayAfter,
  EditDeleteTimeLock,
  HeadText,
  joinNames,
  Line,
  PagedListScreen,
  twoDecimals,
} from '../../common';
import { BrickTypeButton, type PickedType } from '../masterdata/BrickTypeButton';
import type { StorageInDTO } from './records';

interface Filters {
  gmtCreated: string;
  type: PickedType | null;
}

/** What was stored on one day. */
export class StorageInList extends PagedListScreen<StorageInDTO, undefined, Filters> {
  override title = '入库管理';
  override noun = '条入库记录';
  override idKey = 'storageInId' as const;
  override path = '/biz/storage/in';
  override pageSize = 6;
  override onPull = { resets: ['gmtCreated', 'type'], asks: 'always' } as const;

  /**
   * The list opens on the current day, with no brick type chosen.
   */
  override initialFilters(): Filters {
    return { gmtCreated: dayAfter(0), type: null };
  }

  /**
   * Only the id of the picked type is sent, and null when none is picked.
   */
  override requestFilters() {
    const { gmtCreated, type } = this.state.filters;
    return { gmtCreated, brickTypeId: type?.brickTypeId ?? null };
  }

  /** Order goods and stock goods have a form each. */
  override openForm(row: StorageInDTO) {
    // The area goes along so that the form loads the locations of the row's own area; without it
    // the form would take the first area. The workshop matters only to the order form, which
    // otherwise falls back to a default.
    const { storageInId, orderId, locationAreaId, productionLineId } = row;
    const params = { storageInId, locationAreaId, refresh: this.callBackFunction };
    if (orderId) this.open('StorageInAdd', { ...params, productionLineId });
    else this.open('InventoryStorageAdd', params);
  }

  override renderRightItem() {
    const refresh = this.callBackFunction;
    return (
      <>
        <HeadText text="库存品入库" onPress={() => this.open('InventoryStorageAdd', { refresh })} />
        <HeadText text="成品入库" onPress={() => this.open('StorageInAdd', { refresh })} />
      </>
    );
  }

  override renderFloating() {
    return (
      <>
        <DayButton {...this.filter('gmtCreated')} />
        <BrickTypeButton {...this.pickedFilter('type')} />
        {this.exportButton('storage_in')}
      </>
    );
  }

  override renderRow(row: StorageInDTO) {
    // Order goods show the order's name as their brick type, other goods series and type. A null
    // weight stays null, as dividing it would give 0 and look like a real weight; 12500 kg becomes
    // 12.5 tonnes.
    const { storageInTime, orderId, orderName, actualTotalWeight } = row;
    return (
      <Card buttons={this.rowButtons(row, EditDeleteTimeLock(row))}>
        {storageInTime && <Line label="入库日期" value={storageInTime} />}
        <Line label="砖型" value={orderId ? orderName : joinNames(row.seriesName, row.brickTypeName)} />
        <Line label="尺寸" value={row.standardSize} />
        <Line label="件数" value={row.packageAmount} />
        <Line label="入库数量" value={row.inAmount} />
        <Line label="实际单重(Kg)" value={row.actualSingleWeight} />
        <Line label="实际总重(吨)" value={actualTotalWeight === null ? null : twoDecimals(actualTotalWeight / 1000)} />
        <Line label="库区" value={row.locationAreaName} />
        <Line label="库位" value={row.locationName} />
        <Line label="备注" value={row.location} />
      </Card>
    );
  }
}
