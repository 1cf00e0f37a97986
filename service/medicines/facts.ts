import type { HlMedicineStorageInDTO, HlMedicineStorageOutDTO } from '../../src/pages/medicines/records';
import { stateOf, tasksOf } from '../audits/facts';
import type { Db, Stored } from '../core/db';
import { inOrder, type Movement } from '../supplies/ledger';
import { dispensings, medicineIns } from './tables';

type Document = HlMedicineStorageInDTO | HlMedicineStorageOutDTO;

interface MedicineMovement extends Movement {
  document: Document;
}

type Change = Pick<Movement, 'store' | 'articleId' | 'amount'>;

const changeOf = (pharmacyId: number, medicineId: number, amount: number): Change => ({
  store: String(pharmacyId),
  articleId: Number(medicineId),
  amount,
});

/** What a storage-in brings to its pharmacy. */
export const arrivalsOf = ({ pharmacyId, hlMedicineStorageInDetailDTOList: lines }: HlMedicineStorageInDTO) =>
  (lines ?? []).map(({ medicineId, amount }) => changeOf(pharmacyId, medicineId, Number(amount)));

/** What a dispensing takes from its pharmacy. */
export const departuresOf = ({ pharmacyId, hlMedicineStorageOutDetailDTOList: lines }: HlMedicineStorageOutDTO) =>
  (lines ?? []).map(({ medicineId, totalAmount }) => changeOf(pharmacyId, medicineId, -Number(totalAmount)));

export const undone = (changes: Change[]) => changes.map((change) => ({ ...change, amount: -change.amount }));

/** Every movement of medicines in all pharmacies: a storage-in counts from its filing, until it is rejected. */
export function medicineMovements(db: Db): MedicineMovement[] {
  const isRejected = ({ storageInId: auditItemId }: HlMedicineStorageInDTO) =>
    stateOf(tasksOf(db, { auditTypeCode: 'MEDICINE_STORAGE_IN', auditItemId })) === '4';
  const take = (document: Stored<Document>, changes: Change[]) =>
    changes.map((change) => ({ ...change, document, tenantId: document.tenantId, gmtCreated: document.gmtCreated }));
  const arrived = db.rows(medicineIns).filter((row) => !isRejected(row));
  return inOrder([
    ...arrived.flatMap((row) => take(row, arrivalsOf(row))),
    ...db.rows(dispensings).flatMap((row) => take(row, departuresOf(row))),
  ]);
}

/** What names records of the catalogues: the documents and their lines. Their campus is only that of the pharmacy. */
export const medicinesNaming = (db: Db): object[] =>
  [
    ...db.rows(medicineIns).flatMap((row) => [row, ...(row.hlMedicineStorageInDetailDTOList ?? [])]),
    ...db.rows(dispensings).flatMap((row) => [row, ...(row.hlMedicineStorageOutDetailDTOList ?? [])]),
  ].map((row) => ({ ...row, hospitalId: null }));
