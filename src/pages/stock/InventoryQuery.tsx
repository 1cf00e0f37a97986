/*
 * Shows the stock of each brick type, worked out on the screen as total in minus total out,
 * together with its weight. The picked type narrows both the list and the PDF export, but each
 * builds its own filters, so a new filter has to be added to `requestFilters` and `exportList`
 * alike.
 */
import { Card, exact, exportPdfFile, joinNames, Line, PagedListScreen, twoDecimals } from '../../common';
import { BrickTypeButton, type PickedType } from '../masterdata/BrickTypeButton';
import type { BrickTypeDTO } from '../masterdata/records';

interface Filters {
  type: PickedType | null;
}

/** The stock of each brick type by its running totals. */
export class InventoryQuery extends PagedListScreen<BrickTypeDTO, undefined, Filters> {
  override title = '库存查询';
  override idKey = 'brickTypeId' as const;
  override path = '/biz/brick/series/type';
  override pageSize = 6;
  override onPull = { resets: ['type'], asks: 'always' } as const;

  override initialFilters(): Filters {
    return { type: null };
  }

  override requestFilters() {
    return { isInventoryQuery: true, brickTypeId: this.state.filters.type?.brickTypeId ?? null };
  }

  override exportList(kind: string) {
    const { type } = this.state.filters;
    exportPdfFile(kind, { isInventoryQuery: true, brickTypeId: type?.brickTypeId ?? '' });
  }

  override renderFloating() {
    return (
      <>
        <BrickTypeButton {...this.pickedFilter('type')} />
        {this.exportButton('inventory_query')}
      </>
    );
  }

  override renderRow({ seriesName, brickTypeName, standardWeight, checkInAmount, checkOutAmount }: BrickTypeDTO) {
    // Missing totals count as 0. In 500 and out 120 leave 380, and at a standard weight of 2 the
    // line below shows 760 as the total weight. That weight is in kilograms, whereas the movement
    // list gives tonnes. `exact` is applied before the multiplication, so both lines start from
    // the same figure.
    const stock = exact((checkInAmount ?? 0) - (checkOutAmount ?? 0));
    return (
      <Card>
        <Line label="砖型" value={joinNames(seriesName, brickTypeName)} />
        <Line label="入库总数" value={checkInAmount} empty="" />
        <Line label="出库总数" value={checkOutAmount} empty="" />
        <Line label="现有库存" value={twoDecimals(stock)} />
        <Line label="库存总重(Kg)" value={twoDecimals(stock * Number(standardWeight ?? 0))} />
      </Card>
    );
  }
}
