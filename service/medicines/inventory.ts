/*
 * Answers what a pharmacy holds of one medicine and how it came to that. Both routes start from
 * `movementsOf`, which narrows the movements to the caller's tenant and the pharmacy and medicine
 * in the body; one sums them into a single row, the other lists them with the stock before and
 * after each. Nothing is written here.
 */
import type {
  HlMedicineInventoryDetailDTO,
  HlMedicineInventoryDTO,
  HlMedicineStorageInDTO,
  HlMedicineStorageOutDTO,
} from '../../src/pages/medicines/records';
import { same, type Call, type Routes } from '../core/call';
import { page } from '../core/records';
import { cameIn, wentOut, withStock } from '../core/stock';
import { doctors, pharmacies } from '../hospital/tables';
import { medicineMovements } from './facts';

/** The movements of one medicine in one pharmacy, which lies on one campus. */
const movementsOf = ({ db, body, tenantId }: Call) =>
  medicineMovements(db).filter(
    (row) => row.tenantId === tenantId && same(row.store, body.pharmacyId) && same(row.articleId, body.medicineId),
  );

/** What the pharmacy has of the medicine, if it ever had any. */
function inventory(call: Call) {
  const movements = movementsOf(call);
  // The first movement only lends its ids to the one row, while the sums run over all movements.
  // Without any movement the slice is empty, and so is the page, instead of showing a row of
  // zeros.
  return page(movements.slice(0, 1), call.body, ({ articleId, document }): HlMedicineInventoryDTO => ({
    medicineId: articleId,
    pharmacyId: document.pharmacyId,
    hospitalId: call.db.find(pharmacies, document.pharmacyId)!.hospitalId,
    storageInAmountDisplay: String(cameIn(movements)),
    storageOutAmountDisplay: String(wentOut(movements)),
  }));
}

function inventoryDetail(call: Call) {
  return page(withStock(movementsOf(call)), call.body, ({ document, ...movement }): HlMedicineInventoryDetailDTO => {
    // A movement's document is of either kind, so fields that only the other kind has come out
    // undefined and are sent as null below.
    const { bookKeeper, operator, doctorId } = document as Partial<HlMedicineStorageInDTO & HlMedicineStorageOutDTO>;
    // The sign picks the column: -5 shows as "5" going out and null coming in. `storageInId`
    // carries the movement's ordinal here, not the id of a document.
    return {
      storageInId: movement.ordinal,
      beforeInventoryAmountDisplay: String(movement.before),
      storageInAmountDisplay: movement.amount > 0 ? String(movement.amount) : null,
      storageOutAmountDisplay: movement.amount < 0 ? String(-movement.amount) : null,
      afterInventoryAmountDisplay: String(movement.after),
      bookKeeper: bookKeeper ?? null,
      operator: operator ?? null,
      doctorName: call.db.find(doctors, doctorId)?.doctorName ?? null,
      gmtCreated: movement.gmtCreated,
    };
  });
}

export const inventoryRoutes: Routes = {
  'POST /biz/hl/medicine/inventory/list': inventory,
  'POST /biz/hl/medicine/inventory/detailList': inventoryDetail,
};
