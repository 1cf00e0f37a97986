import { EditDeleteTimeLock, Line, PagedListScreen, type Routes } from '../../common';

/** What kiln cars and machines have in common. */
interface WorkshopItem {
  productionLineId: number;
  productionLineName?: string;
  gmtCreated?: string;
  gmtModified?: string;
}

/** The cars or machines of one workshop, or of the whole tenant. */
export abstract class WorkshopItemListBase<Item extends WorkshopItem> extends PagedListScreen<
  Item,
  Routes['MachineMgrList']
> {
  private workshop = {
    productionLineId: this.params.productionLineId ?? null,
    operateTenantId: this.params.operateTenantId ?? null,
  };

  override requestFilters() {
    return this.workshop;
  }

  override formParams(item?: Item) {
    return { ...this.workshop, ...super.formParams(item) };
  }

  /** Only in one workshop's list do changes have their time. */
  isLocked(item: Item) {
    return !!this.workshop.productionLineId && EditDeleteTimeLock(item);
  }

  renderWorkshop(item: Item) {
    return !this.workshop.productionLineId && <Line label="车间名称" value={item.productionLineName} />;
  }
}
