/*
 * Answers the stock queries and their printed lists without storing anything: each call works its
 * figures out again from the movements. The list groups them by type and location, turns each
 * group into a row, then filters and pages the rows, while the detail follows a single type
 * through time. Both PDF routes feed the same list and the same columns to the table and differ in
 * their title. Corrections of totals play no part here, as they are kept per type and not per
 * location.
 */
import { exact } from '../../src/common/numbers';
import type { InventoryDetailDTO, InventoryDTO } from '../../src/pages/stock/records';
import { customers } from '../contracts/tables';
import { isEmpty, same, type Call, type Routes } from '../core/call';
import { membersOf } from '../core/links';
import { pdf, table } from '../core/pdf';
import { allRows, page } from '../core/records';
import { cameIn, withStock, wentOut } from '../core/stock';
import { brickTypes } from '../masterdata/tables';
import { lastChangeOf } from '../orders/stages';
import { producers } from '../organisation/tables';
import { goodsOf, movements, namesOf, type Movement } from './facts';
import { locationAreas } from './tables';

/** Whose stock is asked for: an area can be that of a tenant who produces for the own. */
function keeperOf({ db, body, tenantId }: Call) {
  const keeper = db.find(locationAreas, body.locationAreaId)?.tenantId;
  // An area of a tenant who isn't among the caller's producers opens nothing: the caller's own
  // stock is searched instead, with the area filter still applied below.
  return keeper && membersOf(db, producers, tenantId).includes(keeper) ? keeper : tenantId;
}

/** What each location has of each type. */
function inventory(call: Call) {
  const { db, body } = call;
  const tenantId = keeperOf(call);
  const groups = new Map<string, Movement[]>();
  for (const row of movements(db).filter((one) => one.tenantId === tenantId)) {
    const key = `${row.brickTypeId}/${row.locationId}`;
    // Rows are appended in the order of the movements, oldest first, so group[0] is the first
    // movement and its gmtCreated dates the row.
    groups.set(key, [...(groups.get(key) ?? []), row]);
  }
  // The inventoryId is a place in this result, given before the filters run; it isn't a stored key
  // and can shift when movements are deleted.
  const rows = [...groups.values()].map((group, i): InventoryDTO => {
    const { brickTypeId, locationId, gmtCreated } = group[0];
    const { seriesId, ...names } = namesOf(db, group[0]);
    return {
      inventoryId: i + 1,
      brickTypeId,
      locationId,
      ...names,
      standardWeight: Number(db.find(brickTypes, brickTypeId)?.standardWeight) || null,
      storageInAmount: cameIn(group),
      storageOutAmount: wentOut(group),
      gmtCreated,
      gmtModified: lastChangeOf(group) ?? null,
    };
  });
  // Only ids that the body fills in take part; the others don't narrow the list.
  const asked = (['brickTypeId', 'locationAreaId', 'locationId'] as const).filter((key) => !isEmpty(body[key]));
  const word = String(body.searchKeyWord ?? '');
  // The ids asked for must all match, while the keyword needs to occur in just one of type name
  // and size.
  const found = rows.filter(
    (row) =>
      asked.every((key) => same(row[key], body[key])) &&
      [row.brickTypeName, row.standardSize].some((text) => (text ?? '').includes(word)),
  );
  return page(found, body);
}

/** The movements of a type with its stock before and after each, the newest first. */
function inventoryDetail({ db, body, tenantId }: Call) {
  // Unlike the list, this looks at the caller's own stock alone, never at a producer's.
  const ofType = movements(db).filter((row) => row.tenantId === tenantId && same(row.brickTypeId, body.brickTypeId));
  // The sign picks the column: an amount of -30 gives 30 under storageOutAmount and null under
  // storageInAmount.
  return page(withStock(ofType), body, (row): InventoryDetailDTO => {
    const { locationName, locationAreaName } = namesOf(db, row);
    return {
      storageInId: row.ordinal,
      beforeInventoryAmount: row.before,
      storageInAmount: row.amount > 0 ? row.amount : null,
      storageOutAmount: row.amount < 0 ? -row.amount : null,
      afterInventoryAmount: row.after,
      locationName,
      locationAreaName,
      operatorName: row.operator,
      customerName: db.find(customers, row.customerId)?.customerName ?? null,
      gmtCreated: row.gmtCreated,
    };
  });
}

/**
 * Keys are the printed headings; a string names a field of the row, a function computes the cell.
 */
const stockColumns = {
  砖型: goodsOf,
  库区: 'locationAreaName',
  库位: 'locationName',
  入库总数: 'storageInAmount',
  出库总数: 'storageOutAmount',
  // Not a field of the row, so it is worked out here: 300 in and 120 out print 180.
  现有库存: (row: InventoryDTO) => exact(Number(row.storageInAmount) - Number(row.storageOutAmount)),
} as const;

export const inventoryRoutes: Routes = {
  'POST /biz/inventory/list': inventory,
  'POST /biz/inventory/detail': inventoryDetail,
  'POST /biz/generate/pdf/inventory_brick_type': pdf('库存清单', (call) => [
    table(allRows(inventory, call), stockColumns),
  ]),
  'POST /biz/generate/pdf/inventory_location': pdf('清点库存', (call) => [
    table(allRows(inventory, call), stockColumns),
  ]),
};
