/*
 * Keeps the two documents that move medicines through a pharmacy: storage-ins bring them,
 * dispensings hand them to patients. Stock is summed from the stored documents themselves, so a
 * save or delete first works out the difference it would make, and `ensureMedicines` puts that to
 * the ledger together with the tenant's movements. Storage-ins run through `auditedRecords` and
 * dispensings through plain `records`, but both share the checks and the display of their place.
 * The detail routes fetch one document and page its lines.
 */
import type { HlMedicineStorageInDTO, HlMedicineStorageOutDTO } from '../../src/pages/medicines/records';
import { auditedRecords } from '../audits/audited';
import { ensure, ensureFilled, type Call, type Routes } from '../core/call';
import type { Db } from '../core/db';
import { ownRecord, page, records } from '../core/records';
import { campusName, ensureSupplier } from '../hospital/facts';
import { doctors, hospitals, medicines, patients, pharmacies, suppliers } from '../hospital/tables';
import { documentAudit } from '../supplies/facts';
import { ensureLines, ensureStock } from '../supplies/ledger';
import { arrivalsOf, departuresOf, medicineMovements, undone } from './facts';
import { dispensings, medicineIns } from './tables';

type Place = Pick<HlMedicineStorageInDTO, 'hospitalId' | 'pharmacyId'>;

/**
 * Each id is looked up by itself first, so that the user hears which one is missing; only then are
 * they compared, as a pharmacy can belong to the tenant and still lie on another campus.
 */
function ensurePlace({ hospitalId, pharmacyId }: Place, call: Call) {
  const campus = ownRecord(hospitals, hospitalId, call, '请选择院区');
  const pharmacy = ownRecord(pharmacies, pharmacyId, call, '请选择药房');
  ensure(pharmacy.hospitalId === campus.hospitalId, '请选择该院区的药房');
}

/**
 * `placeOf` fills these in whenever a document is shown, so neither kind takes them from the
 * client.
 */
const placeKeys = ['hospitalName', 'pharmacyName', 'pharmacyAddr'] as const;

/**
 * The campus comes from the pharmacy, not from the document's own `hospitalId`. The `!` needs the
 * pharmacy to be still stored.
 */
function placeOf({ pharmacyId }: Place, db: Db) {
  const { hospitalId, pharmacyName, pharmacyAddr } = db.find(pharmacies, pharmacyId)!;
  return { hospitalId, hospitalName: campusName(db, hospitalId), pharmacyName, pharmacyAddr };
}

function ensureMedicines({ db, tenantId }: Call, changes: ReturnType<typeof undone>) {
  // `medicineMovements` reads the documents of all tenants, so the others' must go before anything
  // is summed.
  const movements = medicineMovements(db).filter((one) => one.tenantId === tenantId);
  ensureStock(movements, changes, (id) => db.find(medicines, id)?.medicineName);
}

const storageInKind = auditedRecords<HlMedicineStorageInDTO>(
  '/biz/hl/medicine/storage/in',
  medicineIns,
  {
    ...documentAudit,
    types: ['MEDICINE_STORAGE_IN'],
    itemKey: 'medicineStorageInDTOList',
    listPath: 'storageInList',
  },
  {
    noun: '药品入库单',
    numbers: ['supplierId', 'hospitalId', 'pharmacyId'],
    readOnly: ['selSupplierId', 'supplierName', ...placeKeys],
    shown: (storageIn, { db }) => ({
      supplierName: db.find(suppliers, storageIn.supplierId)?.supplierName,
      ...placeOf(storageIn, db),
    }),
    beforeSave: (storageIn, _, call, replaced) => {
      ensureSupplier(storageIn.supplierId, 'M', call);
      ensurePlace(storageIn, call);
      ensureFilled(storageIn, { operator: '请输入经办人' });
      ensureLines(storageIn.hlMedicineStorageInDetailDTOList, 'amount', medicines, call, '请选择药品');
      // A new storage-in only adds, so only an edit is checked. Cutting a line from 100 to 60
      // passes +60 and -100; if the pharmacy changed too, the -100 falls on the old one.
      if (replaced) ensureMedicines(call, [...arrivalsOf(storageIn), ...undone(arrivalsOf(replaced))]);
    },
    beforeDelete: (storageIn, call) => ensureMedicines(call, undone(arrivalsOf(storageIn))),
  },
);

const dispensingKind = records<HlMedicineStorageOutDTO>('/biz/hl/medicine/storage/out', dispensings, {
  noun: '出库单',
  numbers: ['sickPersonId', 'doctorId', 'hospitalId', 'pharmacyId'],
  readOnly: ['sickPersonName', 'gender', 'doctorName', ...placeKeys],
  shown: (dispensing, { db }) => {
    // A dispensing can't be shown without its patient, whereas a doctor who isn't found just
    // leaves the name out.
    const { sickPersonName, gender } = db.find(patients, dispensing.sickPersonId)!;
    const doctorName = db.find(doctors, dispensing.doctorId)?.doctorName;
    return { sickPersonName, gender, doctorName, ...placeOf(dispensing, db) };
  },
  beforeSave: (dispensing, _, call, replaced) => {
    ensureFilled(dispensing, { storageOutDate: '请选择出库日期' });
    ownRecord(patients, dispensing.sickPersonId, call, '请选择病患');
    ensureFilled(dispensing, { diagnosisResult: '请填写医疗诊断' });
    ownRecord(doctors, dispensing.doctorId, call, '请选择开立医生');
    ensurePlace(dispensing, call);
    const lines = dispensing.hlMedicineStorageOutDetailDTOList;
    ensureLines(lines, 'totalAmount', medicines, call, '请选择药品');
    for (const line of lines!) ensureFilled(line, { everyTimeAmount: '请输入每次用量', frequency: '请输入频率' });
    // Unlike a storage-in, a new dispensing is checked too, since it takes stock. Raising a line
    // from 5 to 8 passes -8 and +5, so only 3 more are needed.
    ensureMedicines(call, [...departuresOf(dispensing), ...(replaced ? undone(departuresOf(replaced)) : [])]);
  },
});

export const documentRoutes: Routes = {
  ...storageInKind.routes,
  ...dispensingKind.routes,
  'POST /biz/hl/medicine/storage/in/detail/list': (call) =>
    page(storageInKind.get(call).hlMedicineStorageInDetailDTOList ?? [], call.body),
  'POST /biz/hl/medicine/storage/out/detail/list': (call) =>
    page(dispensingKind.get(call).hlMedicineStorageOutDetailDTOList ?? [], call.body),
};
