/*
 * Ties the route names of the medicine pages to their screens and, by type, to the params each one
 * takes. Every page sits behind a function with a `require` in it, so this map alone does not load
 * the pages. The params are then merged into the shared `Routes`, where a screen can look up its
 * own by route name.
 */
import { screen, type FormParams } from '../../common/routes';
import type { HistoryParams } from '../audits/AuditHistoryBase';
import type { HlMedicineDTO } from '../hospital/records';
import type { SavedLinesParams } from '../supplies/screens';
import type { HlMedicineStorageInDetailDTO, HlMedicineStorageOutDetailDTO } from './records';

/** The pharmacy whose medicines are entered or shown. */
interface InPharmacy {
  hospitalId: number;
  pharmacyId: number;
}

/**
 * Taken from the medicine's own type, so a field renamed there fails to compile here.
 */
type OfMedicine = Pick<HlMedicineDTO, 'medicineId' | 'medicineName' | 'unitName' | 'guidingPrice' | 'medicineSpec'>;

/** The area's screens by their route names, each with the params that it is opened with. */
export const medicinesScreens = {
  HLMedicineStorageInList: screen(() => require('./HLMedicineStorageInList')),
  HLMedicineStorageInAdd: screen<FormParams<'storageInId'>>(() => require('./HLMedicineStorageInAdd')),
  HLMedicineStorageInDetailAdd: screen<
    InPharmacy & {
      storageInId: number | '';
      hlMedicineStorageInDetailDTOList: HlMedicineStorageInDetailDTO[] | null;
      /**
       * Takes a whole array of lines, not just the one that was entered last.
       */
      refresh?: (lines: HlMedicineStorageInDetailDTO[]) => void;
    }
  >(() => require('./HLMedicineStorageInDetailAdd')),
  HLMedicineStorageInDetailList: screen<SavedLinesParams<'storageInId'>>(() =>
    require('./HLMedicineStorageInDetailList'),
  ),
  HLMedicineStorageInAudit: screen<FormParams<'recordId' | 'applyAuditId'>>(() =>
    require('./HLMedicineStorageInAudit'),
  ),
  HLMedicineStorageInAuditDetail: screen<HistoryParams>(() => require('./HLMedicineStorageInAuditDetail')),

  HLMedicineStorageOutList: screen(() => require('./HLMedicineStorageOutList')),
  HLMedicineStorageOutAdd: screen<{ refresh?: () => void }>(() => require('./HLMedicineStorageOutAdd')),
  HLMedicineStorageOutDetailAdd: screen<
    InPharmacy & {
      /**
       * The type allows nothing but an empty id, so a dispensing that already has a number cannot
       * be passed, unlike the storage-in above.
       */
      storageOutId: '';
      hlMedicineStorageOutDetailDTOList: HlMedicineStorageOutDetailDTO[];
      refresh?: (lines: HlMedicineStorageOutDetailDTO[]) => void;
    }
  >(() => require('./HLMedicineStorageOutDetailAdd')),
  HLMedicineStorageOutDetailList: screen<SavedLinesParams<'storageOutId'>>(() =>
    require('./HLMedicineStorageOutDetailList'),
  ),

  HLMedicineInventoryMList: screen(() => require('./HLMedicineInventoryMList')),
  HLMedicineInventoryDetailList: screen<InPharmacy & OfMedicine & { hospitalName: string; pharmacyName: string }>(() =>
    require('./HLMedicineInventoryDetailList'),
  ),
};

declare module '../../common/routes' {
  // Merging works with an interface, not with a type alias. The body can stay empty because the
  // members come from `medicinesScreens`; a screen added there is typed without a change here.
  interface Routes extends ParamsOf<typeof medicinesScreens> {}
}
