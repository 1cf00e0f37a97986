/*
 * Answers the two inventory queries by working stock out from the storage documents on each call,
 * so no balance is stored here. Both routes narrow `supplyMovements` through `movementsIn`; the
 * list then sums up per article, while the detail turns each movement into a row. The list names
 * its store by `inventoryFlag`, the detail by `storageOutFlag`.
 */
import type {
  HlMaterialInventoryDetailDTO,
  HlMaterialInventoryDTO,
  HlStorageOutDTO,
} from '../../src/pages/supplies/records';
import { isEmpty, same, type Call, type Routes } from '../core/call';
import { page } from '../core/records';
import { cameIn, wentOut, withStock } from '../core/stock';
import { storeOf, supplyMovements } from './facts';

/** The movements in one store, of one material where it is named. */
function movementsIn({ db, body, tenantId }: Call, storageOutFlag: unknown) {
  // With the flag `M` the department is ignored; otherwise department 2 gives the key `D/2`.
  const store = storeOf({ storageOutFlag, departmentId: body.departmentId });
  return supplyMovements(db).filter(
    (row) =>
      row.tenantId === tenantId &&
      row.store === store &&
      (isEmpty(body.materialId) || same(row.articleId, body.materialId)),
  );
}

/** What the store has of each material that it ever had. */
function inventory(call: Call) {
  const movements = movementsIn(call, call.body.inventoryFlag);
  const ids = [...new Set(movements.map(({ articleId }) => articleId))];
  return page(ids, call.body, (materialId): HlMaterialInventoryDTO => {
    const ofMaterial = movements.filter(({ articleId }) => articleId === materialId);
    return { materialId, storageInAmount: cameIn(ofMaterial), storageOutAmount: wentOut(ofMaterial) };
  });
}

function inventoryDetail(call: Call) {
  // Stock is worked out before paging, so the amounts on a later page still rest on all the
  // movements found.
  const rows = withStock(movementsIn(call, call.body.storageOutFlag));
  return page(rows, call.body, ({ document, ...movement }): HlMaterialInventoryDetailDTO => {
    const { recipient = null, carrier = null } = document as Partial<HlStorageOutDTO>;
    // `storageInId` holds the movement's ordinal, not a document's id. An amount of -20 shows as
    // 20 under `storageOutAmount` and as null under `storageInAmount`.
    return {
      storageInId: movement.ordinal,
      beforeInventoryAmount: movement.before,
      storageInAmount: movement.amount > 0 ? movement.amount : null,
      storageOutAmount: movement.amount < 0 ? -movement.amount : null,
      afterInventoryAmount: movement.after,
      bookKeeper: document.bookKeeper ?? null,
      recipient,
      carrier,
      operator: document.operator,
      gmtCreated: movement.gmtCreated,
    };
  });
}

export const inventoryRoutes: Routes = {
  'POST /biz/hl/material/inventory/list': inventory,
  'POST /biz/hl/material/inventory/detailList': inventoryDetail,
};
